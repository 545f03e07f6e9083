-- Two cameras look at one place on a floor, where red things take turns.
local function red(name, isMoving)
    return { name = name, active = false, Shape = { moving = isMoving, shape = { s = "box", 3, 3, 3, col = "#ff0000", pat = "glow" } } }
end

-- Its model takes longer than a frame.
local detailed = red("detailed thing", false)
detailed.Shape.shape.rep = { 5000, 0, 0, 0, { s = "box", 1, 1, 1 } }

return {
    { name = "camera", at = { 0, 40, 40 }, rot = { 45, 180, 0 }, Camera = { halfHeight = 8 } },
    { name = "other camera", active = false, at = { 40, 40, 0 }, rot = { 45, 270, 0 }, Camera = { halfHeight = 4 } },
    { name = "floor", Shape = { shape = { s = "plane", 30, 30, col = "#ffffff" } } },
    red("copy", true), red("thing", false), red("other thing", false), detailed,
}
