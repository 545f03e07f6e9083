-- Fireworks over a new pen, again and again while it is shown.

-- Rings of sparks around a middle, as one picture that grows.
local function flower(colours)
    local picture = { size = { 420, 420 }, { rays = 16, fill = { colours[1], colours[2] .. "00" } } }
    for ring, reach in ipairs({ 190, 128, 66 }) do
        local count, size = 16 - 4 * (ring - 1), 40 - 6 * ring
        for i = 1, count do
            local angle = (i + ring / 2) * 2 * math.pi / count
            table.insert(picture, { width = size, height = size, at = { 0.5, 0.5 }, move = { reach * math.cos(angle), reach * math.sin(angle) },
                corners = 1000, fill = colours[(i + ring) % #colours + 1], border = { 4, "#FFFFFF" } })
        end
    end
    return picture
end

local clip, sky = { loop = true, length = 2.6 }, { Rect = { size = { 720, 1280 } }, CanvasGroup = {} }
for i, shell in ipairs({
    { 60, 300, { "#FF6B8A", "#FFD65A" } }, { 300, 330, { "#FFFFFF", "#FFC93C" } }, { 170, 520, { "#6FE3F0", "#FFFFFF" } },
    { 380, 560, { "#C59BFF", "#FF8FC0" } }, { -40, 600, { "#9BE86B", "#FFF3A0" } },
}) do
    local x, y, colours = table.unpack(shell)
    local name, t = "flower" .. i, 0.44 * (i - 1)
    local at = { x - 60, y - 40, 420, 420, to = { 0.5, 0.5 } }
    table.insert(sky, picture("rocket" .. i, { x + 141, y + 160, 18, 44, to = { 0.5, 0.5 } }, { size = { 18, 44 }, corners = 9, fill = { "#FFFFFF", "#FFC93C00" } }))
    table.insert(sky, picture(name, at, flower(colours)))
    for _, track in ipairs({
        { "rocket" .. i, "move", { t, { 0, -620 } }, { t + 0.34, { 0, 0 }, "OutSine" } },
        { "rocket" .. i, "alpha", { t, 0 }, { t + 0.05, 1 }, { t + 0.33, 1 }, { t + 0.34, 0 } },
        { name, "scale", { t + 0.33, 0 }, { t + 0.34, 0.1 }, { t + 0.75, 1, "OutQuad" }, { t + 1.3, 1.12 } },
        { name, "alpha", { t + 0.33, 1 }, { t + 0.8, 1 }, { t + 1.3, 0 } },
        { name, "move", { t + 0.7, { 0, 0 } }, { t + 1.3, { 0, -50 }, "InSine" } },
    }) do table.insert(clip, track) end
end
sky.Animation = { default = "fly", playAutomatically = true, clips = { fly = clip } }
return sky
