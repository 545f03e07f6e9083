-- A car has hit somebody: another try, or home.

local function owned(name, x, icon) return counter(name, { x, 20, 220, 60 }, icon, 34, "Text") end

return card_page(254, 726, { title = "#road_lost", close = false }, {
    node("MoneyGroup", { 0, 0, 720, 100, to = { 0.5, 1 } }, { owned("Money_1", 36, "🪙"), owned("Money_2", 344, "💎") }),
    picture("", { 270, 430, 180, 180, to = { 0.5, 0.5 } }, glyph("🚗")),
    picture("", { 120, 480, 120, 120, to = { 0.5, 0.5 } }, glyph("🐰")), picture("", { 480, 480, 120, 120, to = { 0.5, 0.5 } }, glyph("💫")),
    section("ButtonGroup", {
        section("AgainButton", { with(text_button("Button", { 64, 700, 592, 112 }, "green", "#road_again", 42), { pointing_hand("TipsHand", 470, 40) }) }),
        section("ReturnButton", { text_button("Button", { 120, 844, 480, 92 }, "plain", "#road_home", 32) }),
    }),
})
