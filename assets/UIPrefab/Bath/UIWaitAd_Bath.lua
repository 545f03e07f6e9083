-- An advert is on its way.

return layer("UIWaitAd_Bath", {
    layer("bg", {
        Panel = { look = "looks/dim", raycast = true },
        panel("", { 150, 500, 420, 260, to = { 0.5, 0.5 } }, "looks/card"),
        picture("rotImg", { 305, 534, 110, 110, to = { 0.5, 0.5 } }, "looks/waiting", {
            Animation = { default = "turn", playAutomatically = true, clips = { turn = { loop = true, { "", "turn", { 0, 0 }, { 1.2, -360 } } } } },
        }),
        label("", { 170, 670, 380, 56, to = { 0.5, 0.5 } }, "#ad_loading", types.value),
    }),
    label("titleText", { 60, 400, 600, 50, to = { 0.5, 0.5 } }, "", types.title),
})
