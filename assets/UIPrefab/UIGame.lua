-- Across the road: how far the team has come, and the button that starts it.

local function tips(name, text, handX, more)
    return node(name, { 60, 1002, 600, 76, to = { 0.5, 0 } }, with({
        panel("", { 0, 0, 600, 76 }, "looks/pill"), label("", { 30, 0, 540, 76 }, text, with(types.value, { size = 30 })),
        pointing_hand("TipsHand", handX, 130),
    }, more or {}))
end

return layer("UIGame", {
    layer("UIBackgroundImage", { Panel = { look = { fill = { "#3A201E33", "#3A201E80" } }, raycast = true },
        with(text_button("ReturnButton", { 24, 178, 300, 88, to = { 0, 1 } }, "plain", "#road_home", 27), { Button = { back = true } }),
    }),
    node("UP", { 0, 0, 720, 170, to = { 0.5, 1 } }, {
        panel("MoneyGroup", { 250, 16, 220, 60 }, "looks/tab", {
            label("NumberText", { 16, 0, 188, 60 }, "", with(types.tab_now, { size = 31 })),
        }),
        panel("", { 60, 92, 600, 60 }, "looks/pill"),
        panel("", { 110, 102, 500, 40 }, "looks/bar_track"),
        bar("ScheduleSlider", { 110, 102, 500, 40 }, {
            node("FillArea", { 0, 0, 500, 40 }, { label("ValueText", { 0, 0, 500, 40 }, "", types.value) }),
        }),
        picture("", { 34, 82, 76, 76 }, glyph("🐰")), picture("", { 612, 84, 72, 72 }, glyph("🏁")),
    }),
    text_button("ReviveButton", { 64, 1102, 592, 124, to = { 0.5, 0 } }, "green", "#road_start", 46),
    tips("TipsGroup", "#road_tips", 470),
    tips("HoldAgainGroup", "#road_hold_again", 245, { active = false }),
})
