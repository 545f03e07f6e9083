-- A button moves a box in the stage; the button stands in a page, half covered by a lid.
return {
    { name = "stage camera", at = { 0, 0, 10 }, rot = { 0, 180, 0 }, Camera = { halfHeight = 5, near = -50, far = 200 } },
    { name = "ui camera", at = { 0, 0, 100 }, rot = { 0, 180, 0 }, Camera = { halfHeight = 5, near = -50, far = 200, main = false } },
    { name = "box", at = { 0, 0, 0 } },
    { name = "UIBox", scale = 10 / 1280, RectTransform = { size = { 720, 1280 } },
        { name = "row", RectTransform = { pos = { 0, 200 }, size = { 600, 100 } },
            { name = "push", RectTransform = { pos = { -200, 0 }, size = { 100, 80 } }, Pusher = { way = { -1, 0, 0 } } },
            { name = "push", RectTransform = { pos = { 200, 0 }, size = { 100, 80 } }, Pusher = { way = { 1, 0, 0 } } } },
        { name = "lid", active = false, RectTransform = { pos = { 200, 200 }, size = { 200, 200 } }, Pusher = {} } },
}
