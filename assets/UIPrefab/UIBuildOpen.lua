-- A closed pen that was tapped: what it brings, and what it costs to open.

return card_page(306, 640, { title = "#zoo_new_pen", close = false }, {
    section("UpButtonGroup", {
        close_button("CloseButton", 306),
        shine({ 24, 420, 672, 250 }),
        picture("TouristIcon", { 280, 466, 160, 150 }, ""),
        label("TitleText", { 60, 424, 600, 46 }, "", with(types.heading, { size = 36, align = "centre", wrap = false })),
        label("WordText", { 60, 630, 600, 40 }, "#zoo_new_pen_tips", with(types.text, { size = 25, align = "centre" })),
        section("GameObject", {
            panel("", { 220, 688, 280, 62 }, "looks/built"), picture("RewardIcon", { 240, 698, 42, 42 }, ""),
            label("RewardText", { 292, 688, 200, 62 }, "", with(types.income, { size = 32 })),
        }),
        pay_button("AdvertPalyButton", { 64, 784, 592, 124 }, "coin", "NeedNumText", { "#zoo_open", name = "OpenButtonText" }, { node("effectNode", { 296, 62, 1, 1 }) }),
    }),
})
