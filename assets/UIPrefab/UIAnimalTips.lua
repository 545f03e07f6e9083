-- What it takes to raise an animal.

return card_page(376, 500, { title = "#zoo_animals", close = false }, {
    section("UpButtonGroup", {
        close_button("CloseButton", 376),
        label("", { 60, 500, 600, 44 }, "#zoo_animal_tips", with(types.text, { size = 26, align = "centre" })),
        section("GameObject", {
            panel("", { 210, 560, 300, 130 }, "looks/prize"), label("RewardText", { 230, 560, 260, 130 }, "", with(types.amount, { size = 76 })),
        }),
        text_button("AdvertPalyButton", { 64, 730, 592, 112 }, "green", "#ok_button", 40),
    }),
})
