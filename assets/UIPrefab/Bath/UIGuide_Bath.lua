-- The tutorial: Momo speaks, time passes behind a black curtain, or a finger taps a control in a hole of the dark.

local centre = { 0.5, 0.5 }

return layer("UIGuide_Bath", {
    layer("UiBg", { Graphic = { raycast = true }, HitFilter = {}, Button = {} }),
    guide_speech("MainMesh", "#Guide_name"),
    layer("ImageBlack", {
        CanvasGroup = {}, Animation = { default = "dusk", playAutomatically = true, clips = { dusk = { { "", "alpha", { 0, 0 }, { 0.25, 1 } } } } },
        { name = "", Rect = { min = { 0, 0 }, max = { 1, 1 }, size = { 200, 200 } }, Panel = { look = { fill = "#20110F" } } },
        picture("", { 290, 470, 140, 140, to = centre }, glyph("⏳")),
        label("GuideWaitText", { 60, 630, 600, 80, to = centre }, "", { size = 44, extra = true, colour = colours.onDark, wrap = false }),
    }),
    guide_finger("FingerObj", "GuideHighlightMask"),
})
