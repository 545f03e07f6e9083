-- A car has hit somebody: no reward, but another try, or home.

local function owned(name, x, icon) return counter(name, { x, 20, 220, 60 }, icon, 34, "Text") end

return card_page(214, 806, { title = "#road_lost", close = false }, {
    node("MoneyGroup", { 0, 0, 720, 100, to = { 0.5, 1 } }, { owned("Money_1", 36, "🪙"), owned("Money_2", 344, "💎") }),
    picture("", { 270, 374, 180, 180, to = { 0.5, 0.5 } }, glyph("🚗")),
    picture("", { 120, 424, 120, 120, to = { 0.5, 0.5 } }, glyph("🐰")),
    picture("", { 480, 424, 120, 120, to = { 0.5, 0.5 } }, glyph("💫")),
    section("Reward", {
        panel("RewardGold", { 240, 600, 240, 88 }, "looks/panel", {
            amount("Text", { 0, 0, 240, 88 }, "diamond", with(types.amount, { size = 44 })),
        }),
    }),
    section("ButtonGroup", {
        section("AgainButton", {
            with(text_button("Button", { 64, 756, 592, 112 }, "green", "#road_again", 42), {
                pointing_hand("TipsHand", 470, 40),
            }),
        }),
        section("ReturnButton", { text_button("Button", { 120, 900, 480, 92 }, "plain", "#road_home", 32) }),
    }),
})
