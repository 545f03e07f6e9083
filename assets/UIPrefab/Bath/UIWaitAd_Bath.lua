-- An advert is on its way.

return layer("UIWaitAd_Bath", {
    layer("bg", {
        Panel = { look = "looks/dim", raycast = true },
        picture("rotImg", { 300, 540, 120, 120, to = { 0.5, 0.5 } }, glyph("🌀"), {
            Animation = { default = "turn", playAutomatically = true, clips = { turn = { loop = true, { "", "turn", { 0, 0 }, { 1.6, -360 } } } } },
        }),
        label("", { 60, 690, 600, 50, to = { 0.5, 0.5 } }, "#ad_loading", { size = 29, extra = true, colour = colours.onDark }),
    }),
})
