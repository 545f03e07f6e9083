-- A stage of the cross-road game. Its roads are loaded for each; here is what all of them share.
local zoo = library "zoo"

local pitch, turn, distance = math.rad(47), math.rad(350), 60
local flat = distance * math.cos(pitch)

return {
  -- The leader waits at the origin: below him the picture has room for the longest column, above him for six lanes.
  { name="Camera", at={ -.8 - flat * math.sin(turn), distance * math.sin(pitch), 5.4 - flat * math.cos(turn) }, rot={ 47, 350, 0 },
    Camera={ halfHeight=18, front=180 }, CrossRoadCameraController={} },
  -- All have turned to the way again before the camera stops.
  { name="CrossRoadStageManager", CrossRoadStageManager={ rotateSpeed=720, carStartOffsetX=zoo.reach }, CrossRoadGameAnimalControl={} },
  { name="StartPos" },
  { name="StandardAnimalBox", Collider={ size={ 1, 1, zoo.animal_length } } },
  { name="BackGate", zoo.still(zoo.open_back_gate(), { at={ 0, 0, -4 }, rot={ 0, 180, 0 } }) },
}
