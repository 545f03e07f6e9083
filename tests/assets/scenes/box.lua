-- Buttons of a page move a box in the stage; a lid covers one of them, and a long list hides others.
local function button(x, name, way)
    return { name = name, Rect = { pos = { x, 0 }, size = { 100, 80 } }, Graphic = { raycast = true }, Button = {}, Pusher = { way = way } }
end

local list = { name = "content", Rect = { min = { 0, 1 }, max = { 1, 1 }, pivot = { 0.5, 1 }, size = { 0, 3000 } } }
for i = 0, 29 do
    list[i + 1] = { name = "line", Rect = { min = { 0.5, 1 }, max = { 0.5, 1 }, pos = { 0, -50 - i * 100 }, size = { 400, 90 } },
        Graphic = { raycast = true }, Button = {}, Pusher = { way = { 0, i / 10, 0 } } }
end

return {
    { name = "stage camera", at = { 0, 0, 10 }, rot = { 0, 180, 0 }, Camera = { halfHeight = 5, near = -50, far = 200 } },
    { name = "box" },
    { name = "UIBox", Canvas = {}, Rect = {},
        { name = "title", Rect = { pos = { 0, 500 }, size = { 400, 60 } }, Text = { text = "Move <color=#ff0000>the box</color>" } },
        { name = "row", Rect = { pos = { 0, 200 }, size = { 600, 100 } },
            button(-200, "push", { -1, 0, 0 }), button(200, "push", { 1, 0, 0 }), button(0, "under", {}) },
        { name = "lid", Rect = { pos = { 0, 200 }, size = { 60, 60 } }, Graphic = { raycast = true } },
        { name = "list", Rect = { pos = { 0, -400 }, size = { 500, 350 } }, Graphic = { raycast = true }, ScrollRect = { content = "content" }, list },
        { name = "secret", active = false, Rect = {} } },
}
