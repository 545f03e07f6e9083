-- Welcome back: what the house earned meanwhile.

local function coin(x, y, size) return picture("", { x, y, size, size }, glyph("🪙")) end

return card_page(214, 880, { title = "#offline_title", close = false }, {
    section("info_group", {
        node("", { 24, 324, 672, 354 }, {
            Mask = {}, -- the rays stay below the curtain
            node("", { 26, -172, 620, 620 }, {
                Panel = { look = "looks/rays" },
                Animation = { default = "turn", playAutomatically = true, clips = { turn = { loop = true, { "", "turn", { 0, 0 }, { 20, -360 } } } } },
            }),
        }),
        label("", { 60, 336, 600, 40 }, "#offline_tips", with(types.text, { size = 27, align = "centre", colour = colours.text })),
        coin(226, 392, 40), coin(204, 443, 64), coin(241, 498, 48), coin(472, 390, 38), coin(465, 436, 68), coin(452, 502, 50),
        picture("", { 286, 386, 148, 152 }, glyph("💰")),
        panel("jindutiaobg", { 150, 558, 420, 92 }, "looks/prize", {
            row("content", { 20, 0, 380, 92 }, 18, {
                picture("", { 0, 0, 62, 92 }, glyph("🪙")), label("Text", { 0, 0, 0, 92, fit = true }, "", types.amount),
            }),
        }),
        advert_button("2xButton", { 64, 852, 592, 104 }, "#offline_reward"),
    }),
    panel("tipsbg", { 64, 678, 592, 140, to = { 0.5, 0.5 } }, "looks/dark_panel", {
        label("offlinetime", { 24, 12, 544, 78 }, "#offline_time", { size = 24, colour = colours.onDark }),
        label("offlinetimetips", { 24, 94, 544, 34 }, "#offline_tips1", { size = 20, colour = "#E9C9A4", wrap = false }),
    }),
    with(text_button("Button", { 180, 982, 360, 80, to = { 0.5, 0.5 } }, "green", "#ok_button", 33), { Button = { back = true } }),
})
