-- A reward bursts out of the middle; then the page lets its pieces fly to their counter.

local burst, pieces = {}, { name = "UIHuoBi", Rect = { size = { 0, 0 } } }
for i = 0, 9 do
    local angle, reach = i * 2.4, 60 + 11 * i
    local x, y = reach * math.cos(angle), reach * math.sin(angle)
    local name, begin = "piece" .. i, 0.012 * i
    table.insert(pieces, { name = name, Rect = { size = { 84, 84 } }, Image = { sprite = "UIAtlas/Bath_Main/lobby_icon1" } })
    table.insert(burst, { name, "scale", { begin, 0 }, { begin + 0.2, 1, "OutBack" } })
    table.insert(burst, { name, "position", { begin, { 0, 0 } }, { begin + 0.3, { x, y }, "OutQuad" } })
end
burst.length = 0.6
pieces.Animator = { clips = { UIHuoBi = burst } }

return layer("UIMoneyEffect", { pieces })
