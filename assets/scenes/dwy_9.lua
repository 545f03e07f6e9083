-- The zoo. Pens, their grounds and their animals are loaded for each save; here is what always stands there, and the nodes
-- that the game looks up.
local zoo = library "zoo"

local pitch, turn, distance = math.rad(47), math.rad(260), 130
-- Where the camera stands when it looks at a point of the ground.
local function above(x, z)
  local flat = distance * math.cos(pitch)
  return { x - flat * math.sin(turn), distance * math.sin(pitch), z - flat * math.cos(turn) }
end
local function range(name) return { name=name, { name="leftdown", at=above(155, 66) }, { name="leftup", at=above(-36, 66) }, { name="rightup", at=above(-36, -51) },
  { name="rightdown", at=above(155, -51) } } end

return with(zoo.always_there(), {
  { name="Camera",
    { name="main_camera", at=above(66, -38), rot={ 47, 260, 0 }, Camera={ halfHeight=30, unit=2, front=90 }, ZooCamera={ minOrthographicSize=18, pinchSensitivity=4 }, TraceCamera={} },
    { name="RotationCamera", active=false, Camera={ halfHeight=20, unit=2, front=90 }, RotationCamera={ skewingVector={ 90, 90, 0 }, RotationSpeed=12 } },
    -- Where no other camera looks: its meadow is there from the start, so that it never comes later than the animal.
    { name="AnimalShowCamera", at={ 0, 500, 900 }, rot={ 12, 270, 0 }, Camera={ unit=2, front=90, main=false }, ShowAnimelCamera={},
      { name="Plane", at={ 0, -1.44, 12 }, rot={ 12, 180, 0 } }, { name="Meadow", Shape={ shape=zoo.show_meadow(), moving=true }, at={ 0, -1.44, 12 }, rot={ 12, 180, 0 }, scale=.7 } } },
  { name="camer_range", { name="cross_point" }, { name="try_point" }, { name="moveto_point" }, range "editor_pos_range", range "game_pos_range" },
  { name="parking", at={ 160.5, 0, 10 } },
  { name="pens" },
  with(zoo.end_piece(), { name="end" }),
  { name="start", { name="liwu01", at={ 66, 0, -18 }, zoo.gift("yellow", "red", 12) }, { name="liwu02", at={ 66, 0, -9 }, zoo.gift("#ffb3c6", "white", -8) },
    { name="liwu03", at={ 56, 0, -14 }, zoo.selling_stall() } },
  { name="SceneClick" },
  { name="SceneUIMountPoint", { name="MountPointGameObject", { name="LittleZooMountPoint" }, { name="TicketMountPoint" } } },
})
