-- The new animal turns in the middle, where the preview camera shows it.

return layer("UIReceive", {
    layer("RawImage", { Graphic = { raycast = true } }),
    layer("ReceiveBg", {
        panel("", { 110, 190, 500, 110, to = { 0.5, 1 } }, "looks/banner"),
        label("", { 130, 190, 460, 110, to = { 0.5, 1 } }, "#zoo_new_animal", with(types.heading, { size = 44, align = "centre", wrap = false })),
        node("Fx_Glow", { 360, 188, 1, 1, to = { 0.5, 1 } }, thrown("looks/spark", 22, 15, 200, true)),
        text_button("CloseButton", { 120, 1090, 480, 112, to = { 0.5, 0 } }, "green", "#ok_button", 40),
    }),
})
