-- A stage loads: the front of the bath house, and a bar.

return layer("UILoading", bath_front(with(loading_parts(medal("🛀", { "#D9F7FA", "#9FE3EA" }, colours.curtain), "#upgrade_tab"), {
    layer("goodbye", {
        active = false,
        picture("", { 210, 350, 300, 300, to = { 0.5, 0.5 } }, with(medal("👋", { "#D9F7FA", "#9FE3EA" }, colours.curtain), { size = { 300, 300 } }), {
            Animation = { default = "wave", playAutomatically = true, clips = { wave = { loop = true,
                { "", "turn", { 0, 0 }, { 0.14, 18, "InOutSine" }, { 0.42, -18, "InOutSine" }, { 0.56, 0, "InOutSine" } },
            } } },
        }),
        label("", { 60, 700, 600, 120, to = { 0.5, 0.5 } }, "#moving_house", with(types.title, { size = 44 })),
    }),
})))
