-- The whole team has crossed: the reward, then the next stage or home.

local wait = 1.3 -- while the team is seen under its confetti

local function owned(name, x, icon) return counter(name, { x, 20, 220, 60 }, icon, 34, "Text") end

return card_page(214, 806, { title = "#road_won", close = false }, {
    Animation = { default = "open", playAutomatically = true, clips = { open = {
        { "", "scale", { 0, 0 }, { wait, 0 }, { wait + 0.01, 0.9 }, { wait + 0.18, 1, "OutBack" } },
        { "dim", "alpha", { wait, 0 }, { wait + 0.15, 1 } },
        { "stars", "active", { 0, false }, { wait, false }, { wait + 0.1, true } },
    } } },
    node("up", { 0, 0, 720, 100, to = { 0.5, 1 } }, { owned("coinBg", 36, "🪙"), owned("diamondBg", 344, "💎") }),
    shine({ 24, 324, 672, 400, to = { 0.5, 0.5 } }, {
        picture("", { 246, 40, 180, 180 }, glyph("🏆")),
        picture("", { 116, 110, 104, 104 }, glyph("🐰")), picture("", { 452, 110, 104, 104 }, glyph("🐯")),
    }),
    node("stars", { 360, 430, 1, 1, to = { 0.5, 0.5 } }, thrown("looks/spark", 24, 19, 100, true)),
    section("Reward", {
        panel("RewardGold", { 190, 574, 340, 116 }, "looks/prize", {
            amount("Text", { 0, 0, 340, 116 }, "diamond", with(types.amount, { size = 66 })),
        }),
    }),
    section("ButtonGroup", {
        text_button("ReceiveButton", { 64, 756, 592, 112 }, "green", "#road_next", 42),
        text_button("ReturnButton", { 120, 900, 480, 92 }, "plain", "#road_home", 32),
    }),
})
