-- An animal of the collection, which turns in the middle, and what is known about it.

return layer("UICollectWindow", {
    Graphic = { raycast = true },
    panel("", { 110, 190, 500, 110, to = { 0.5, 1 } }, "looks/banner"),
    label("TitleText", { 130, 190, 460, 110, to = { 0.5, 1 } }, "", with(types.heading, { size = 44, align = "centre", wrap = false })),
    panel("CloseButton", { 620, 207, 76, 76, to = { 0.5, 1 } }, "looks/close", { Panel = { look = "looks/close", raycast = true }, Button = {} }),
    node("WordText", { 40, 1066, 640, 170, to = { 0.5, 0 } }, {
        panel("WordBg", { 0, 0, 640, 170 }, "looks/card", {
            node("Scroll View", { 24, 16, 592, 138 }, { ScrollRect = { content = "Viewport/Content" }, Graphic = { raycast = true },
                node("Viewport", { 0, 0, 592, 138, pivot = { 0.5, 1 } }, {
                    label("Content", { 0, 0, 592, 138, pivot = { 0.5, 1 } }, "", with(types.text, { size = 27, align = "centre" })),
                }),
            }),
        }),
    }),
})
