-- A stage loads: the closed door curtain, and a bar.

return layer("UILoading", {
    Panel = { look = { fill = { "#FFF7E8", "#FBE3BF" } }, raycast = true },
    panel("", { -1000, 0, 2720, 110, to = { 0.5, 1 } }, "looks/curtain"),
    picture("title", { 235, 380, 250, 250, to = { 0.5, 0.5 } }, with(medal("🛀", { "#D9F7FA", "#9FE3EA" }, colours.curtain), { size = { 250, 250 } })),
    node("Slider", { 110, 800, 500, 44, to = { 0.5, 0.5 } }, {
        Panel = { look = "looks/bar_track" },
        bar("bar", { 0, 0, 500, 44 }),
        node("FillArea", { 0, 0, 500, 44 }, { label("ValueText", { 0, 0, 500, 44 }, "", types.value) }),
    }),
    label("AlertText", { 60, 860, 600, 60, to = { 0.5, 0.5 } }, "#newcity_tips1", with(types.text, { size = 24, align = "centre" })),
})
