-- Asks whether the game is fun, and thanks for a yes with diamonds.

-- Both questions stand on the same card, each under its own title.
local function part(name, title, text, yes, y, more)
    return section(name, with({
        label("", { 100, 282, 520, 84 }, title, types.title),
        shine({ 24, 386, 672, y - 406 }),
        label("", { 60, 390, 600, 72 }, text, with(types.text, { size = 27, align = "centre", colour = colours.text })),
        text_button("2xButton", { 64, y, 592, 108 }, "green", yes, 38),
        close_button("close", 276),
    }, more))
end

return card_page(276, 680, { title = "", close = false }, {
    part("info_group", "#comment_title", "#comment_tips", "#comment_btn", 716, {
        picture("", { 150, 532, 92, 92 }, glyph("🛁")), picture("", { 478, 532, 92, 92 }, glyph("💬")),
        picture("", { 268, 472, 184, 174 }, glyph("🦦")),
        text_button("Button", { 180, 846, 360, 88 }, "plain", "#comment_no", 30),
    }),
    part("diamondreward", "#comment_rewardtitle", "#comment_rewardtips", "#comment_rewardbtn", 778, {
        active = false,
        picture("diamond", { 250, 476, 220, 206 }, glyph("💎"), {
            label("number", { -40, 124, 300, 110 }, "", { size = 84, extra = true, colour = "#FFFFFF", outline = { 6, "#1F65A8" }, wrap = false }),
        }),
    }),
})
