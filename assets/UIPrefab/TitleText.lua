-- A short message that rises over everything.
return { Rect = { size = { 640, 80 } }, Panel = { look = "looks/pill" }, CanvasGroup = { alpha = 0 },
    label("", { 28, 0, 584, 80 }, "", with(types.value, { wrap = true })),
}
