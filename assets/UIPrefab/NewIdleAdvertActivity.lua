-- Welcome back: what the zoo earned meanwhile, and how much of the time counted.

local function earned(name, y, icon)
    return panel("", { 150, y, 420, 88 }, "looks/prize"), picture("", { 178, y + 14, 60, 60 }, glyph(icon)),
        label(name, { 250, y, 290, 88 }, "", with(types.amount, { size = 48 }))
end
local coin, coins, gold = earned("GoldNumber", 540, "🪙")
local heart, hearts, love = earned("LoveNumber", 640, "💗")
local caption = { size = 24, colour = colours.onDark, wrap = false, align = "left" }

return card_page(214, 880, { title = "#offline_title", close = false }, {
    section("UIAdvertUpper", { section("UiBg", { section("TextGroup", {
        shine({ 24, 324, 672, 200 }),
        picture("", { 290, 376, 140, 140 }, glyph("💰")),
        label("", { 60, 330, 600, 40 }, "#zoo_away", with(types.text, { size = 27, align = "centre", colour = colours.text })),
        coin, coins, gold, heart, hearts, love,
    }) }) }),
    section("UIAdvertLower", { section("UiBg", {
        panel("", { 64, 744, 592, 92 }, "looks/dark_panel"),
        section("TextGroup", {
            label("TitleText", { 92, 750, 200, 40 }, "", caption),
            label("", { 300, 750, 220, 40 }, "#zoo_away_longest", with(caption, { align = "right" })),
            label("TimeText", { 530, 750, 110, 40 }, "", caption),
        }),
        section("Schedule", { panel("", { 92, 796, 536, 22 }, "looks/bar_track"), bar("Slider", { 92, 796, 536, 22 }) }),
    }) }),
    section("ButtonGroup", {
        advert_button("ADButton", { 64, 852, 592, 104 }, "#offline_reward"),
        with(text_button("DrawButton", { 180, 974, 360, 90 }, "green", "#ok_button", 33), { Button = { back = true } }),
    }),
})
