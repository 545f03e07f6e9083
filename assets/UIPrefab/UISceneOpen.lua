-- The stars have opened a scene of the zoo's world.

return card_page(306, 640, { title = "#zoo_new", close = false }, {
    section("ReceiveBg", { section("SortCanvas", {
        shine({ 24, 420, 672, 280 }),
        label("TipsText", { 60, 430, 600, 40 }, "#zoo_new_scene", with(types.text, { size = 26, align = "centre" })),
        picture("GoldIcon", { 176, 500, 180, 170 }, ""),
        label("NumText", { 350, 540, 220, 100 }, "", with(types.amount, { size = 76 })),
        label("NameText", { 60, 690, 600, 60 }, "", with(types.heading, { size = 42, align = "centre", wrap = false })),
        text_button("CloseButton", { 64, 784, 592, 116 }, "green", "#ok_button", 40),
    }) }),
})
