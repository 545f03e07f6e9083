-- A stage loads: the front of the bath house, and a bar.

return layer("UILoading", bath_front {
    node("", { 60, 200, 600, 600, to = { 0.5, 0.5 } }, { Panel = { look = "looks/rays" } }),
    picture("title", { 210, 350, 300, 300, to = { 0.5, 0.5 } }, with(medal("🛀", { "#D9F7FA", "#9FE3EA" }, colours.curtain), { size = { 300, 300 } })),
    node("Slider", { 110, 800, 500, 44, to = { 0.5, 0.5 } }, {
        Panel = { look = "looks/bar_track" },
        bar("bar", { 0, 0, 500, 44 }),
        node("FillArea", { 0, 0, 500, 44 }, { label("ValueText", { 0, 0, 500, 44 }, "", types.value) }),
    }),
    label("AlertText", { 60, 860, 600, 60, to = { 0.5, 0.5 } }, "#upgrade_tab", with(types.text, { size = 26, align = "centre" })),
    layer("goodbye", {
        active = false,
        picture("", { 210, 350, 300, 300, to = { 0.5, 0.5 } }, with(medal("👋", { "#D9F7FA", "#9FE3EA" }, colours.curtain), { size = { 300, 300 } }), {
            Animation = { default = "wave", playAutomatically = true, clips = { wave = { loop = true,
                { "", "turn", { 0, 0 }, { 0.14, 18, "InOutSine" }, { 0.42, -18, "InOutSine" }, { 0.56, 0, "InOutSine" } },
            } } },
        }),
        label("", { 60, 700, 600, 120, to = { 0.5, 0.5 } }, "#moving_house", with(types.title, { size = 44 })),
    }),
    label("versions", { 360, 1226, 340, 40, to = { 1, 0 } }, "#set_version", { size = 20, align = "right", colour = colours.onDark }),
})
