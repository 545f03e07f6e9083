-- A short message that rises over everything.
return { Rect = { size = { 640, 80 } }, Panel = { look = "looks/pill" },
    label("", { 28, 0, 584, 80 }, "", with(types.value, { wrap = true })),
}
