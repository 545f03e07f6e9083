-- The camera of each stage. Places are points of the ground that the camera looks at: `opens_at` when the stage opens,
-- and from `west` to `east` and `north` to `south` as far as the player may go. A new room can widen that to the east
-- and to the north.

local pitch, yaw, distance = math.rad(47), math.rad(170), 82

-- Where the camera stands when it looks at the point.
local function above(x, z)
    local flat = distance * math.cos(pitch)
    return { x - flat * math.sin(yaw), distance * math.sin(pitch), z - flat * math.cos(yaw) }
end

local function stage_camera(area)
    return {
        {
            name = "camera", at = above(table.unpack(area.opens_at)), rot = { 47, 170, 0 },
            Camera = { halfHeight = 14.5 },
            EasyCameraMove = {
                DistanceToGround = distance,
                transCameraMinXMinZ = "../marks/min", transCameraMaxXMaxZ = "../marks/max", cameraFoucs = "../marks/focus",
            },
            EasyCameraZoom = { Camera = "", _zoom = { 14.5, 6 }, cameraMovement = "" },
            EasyCameraTrace = { camMove = "" },
        },
        {
            name = "marks", EasyCameraParam = {},
            { name = "min", at = above(area.west, area.north) },
            { name = "max", at = above(area.east, area.south) },
            { name = "focus", at = { area.opens_at[1], 0, area.opens_at[2] } },
        },
    }
end

return {
    ["prefabs/EasyCamera_0"] = stage_camera{ west = -11, east = 2, north = -7, south = 12, opens_at = { -4.5, 2.6 } },
    ["prefabs/EasyCamera_1"] = stage_camera{ west = -10, east = 5, north = -32, south = 11, opens_at = { -5.6, 3 } },
    ["prefabs/EasyCamera_2"] = stage_camera{ west = -15, east = 12, north = -34, south = 7, opens_at = { -10, -3 } },
    ["prefabs/EasyCamera_3"] = stage_camera{ west = -22, east = 7, north = -29, south = 6, opens_at = { -7.5, -4 } },
    ["prefabs/EasyCamera_4"] = stage_camera{ west = -11, east = 11, north = -35, south = 1, opens_at = { -6.5, -11 } },
    ["prefabs/EasyCamera_5"] = stage_camera{ west = -11, east = 11, north = -40, south = 1, opens_at = { -6.5, -11 } },
    ["prefabs/EasyCamera_6"] = stage_camera{ west = -21, east = 11, north = -40, south = 1, opens_at = { -6.5, -11 } },
}
