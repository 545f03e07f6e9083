-- A gift for an advert: hearts out of a box or coins out of the balloon. Below it the bonus for watching many.

return card_page(236, 800, { title = "", close = false }, {
    close_button("CloseButton", 236),
    label("AdvertName", { 100, 242, 520, 84, to = { 0.5, 0.5 } }, "", types.title),
    label("WordText", { 60, 364, 600, 66, to = { 0.5, 0.5 } }, "", with(types.text, { size = 26, align = "centre" })),
    section("UIPage", { section("AdvertInfoGroup", {
        section("AdvertGroup", {
            shine({ 24, 440, 672, 230 }),
            picture("RewardIcon", { 290, 450, 140, 132 }, ""),
            panel("", { 170, 590, 380, 88 }, "looks/prize"), label("Text_2", { 190, 590, 340, 88 }, "", with(types.amount, { size = 50 })),
            advert_button("ReceiveButton", { 64, 880, 592, 108 }, "#quickmoney_yes"),
        }),
        section("RewardGroup", {
            panel("", { 46, 704, 628, 150 }, "looks/panel"),
            label("Text_1", { 74, 716, 350, 42 }, "#zoo_bonus", with(types.heading, { size = 25, wrap = false })),
            label("Text_2", { 74, 762, 350, 34 }, "", with(types.text, { align = "left", wrap = false })),
            panel("", { 74, 806, 350, 24 }, "looks/bar_track"), bar("Slider", { 74, 806, 350, 24 }),
            node("ReceiveButton", { 440, 734, 214, 90 }, { amount("NumberText", { 0, 0, 214, 90 }, "coin", with(types.value, { size = 32 })) }),
        }),
    }) }),
})
