-- A new pen, seen from near.

return layer("UIBuildShow", {
    Graphic = { raycast = true },
    layer("UIBg", {
        layer("Effect"),
        layer("UIShowGroup", {
            panel("", { 90, 190, 540, 110, to = { 0.5, 1 } }, "looks/banner"),
            label("Title", { 110, 190, 500, 110, to = { 0.5, 1 } }, "", with(types.heading, { size = 44, align = "centre", wrap = false })),
            button("OkButton", { 120, 1090, 480, 112, to = { 0.5, 0 } }, "green", {
                label("ButtonText", { 12, 0, 456, 112 }, "#ok_button", button_type("green", 40)), node("effectNode", { 240, 56, 1, 1 }),
            }),
        }),
    }),
})
