-- The guide of the zoo: Momo speaks, or a finger taps a control in a hole of the dark. At the end it gets black.

return layer("UIGuide", {
    layer("UiBg", { Graphic = { raycast = true }, HitFilter = {}, Button = {} }),
    guide_speech("MainMesh", "#Guide_Text_1"),
    guide_finger("FingerObj", "CircleShaderController"),
    layer("Image", { active = false, Panel = { look = { fill = "#000000" }, raycast = true } }),
})
