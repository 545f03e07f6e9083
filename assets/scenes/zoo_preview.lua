-- The whole zoo on a good day, for scene_gallery: all pens in one step or another, with animals, visitors and cars. The
-- game itself builds this from a save.
local zoo = library "zoo"
local scene = {}
local function add(node, x, z, turn, clip)
  node.at, node.rot = { x, node.Collider and #node > 2 and .1 or 0, z }, { 0, turn or 0, 0 }
  local player = node.Animation or node[1] and node[1].Animation
  if clip then player.default = clip end
  scene[#scene + 1] = node
end

for _, root in ipairs(zoo.always_there()) do scene[#scene + 1] = root end
local shift = 0
for group = 1, 8 do
  scene[#scene + 1] = { at={ -shift, 0, 0 }, table.unpack(zoo.pen_ground(group)) }
  shift = shift + (group > 6 and 106 or 53)
end
scene[#scene + 1] = with(zoo.end_piece(), { at={ -shift, 0, 0 } })

-- Each with its place, and which of the family live there: one of the first kind, some of the second.
for i, pen in ipairs{
  { "tiger", 57.7, -40.8, 5, 1 }, { "wolf", 51.4, 14.9, 5, 1 }, { "lion", 51, 63.7, 2, 1 }, { "bear", .2, -33.4, 4, 1 }, { "swan", 1, 58.2, 2, 1 }, { "kangaroo", -52.6, -50.2, 5, 1 },
  { "monkey", -52.8, -2.6, 5, 1 }, { "deer", -53.2, 55.2, 1, 2 }, { "rhinoceros", -105.8, -35.5, 4, 1 }, { "raccoon", -105.3, 45.3, 5, 2 }, { "peacock", -160.3, -48.2, 3, 1 },
  { "stork", -158.5, 4.5, 5, 2 }, { "eagle", -158.7, 58, 3, 1 }, { "ostrich", -211.6, -47.4, 2, 1 }, { "rabbit", -211.7, 55.3, 1, 3 }, { "elephant", -291.8, -28.7, 2, 1 },
  { "camel", -294.4, 43.6, 3, 2 }, { "horse", -397, -18.2, 3, 1 }, { "giraffe", -397.3, 56.1, 5, 2 },
} do
  local family, x, z, first, others = table.unpack(pen)
  local step, is_large = ({ 5, 4, 3, 2, 1, 3, 0 })[i % 7 + 1], i > 15
  add(zoo.pen_model(family, step), x, z)
  for k = 0, step > 0 and step + 2 or -1 do
    local far, turn = math.sqrt((k + .5) / 13), k * 2.4
    add(zoo.animal_model(family, k == 0 and first or others), x + 1 + (is_large and 18 or 8) * far * math.cos(turn), z + (is_large and 10 or 9) * far * math.sin(turn), k * 77 + 60,
      ({ "walk", "idle", "pose" })[k % 3 + 1])
  end
  for k = 0, step - 1 do add(zoo.visitors_model((i * 3 + k) % 10 + 1), x + (is_large and 25.6 or 14.6), z - 9 + k * 7 % 10 * 2, -90) end
end
for i = 1, 12 do
  add(zoo.visitors_model(i % 10 + 1), 75 - i * 7, 34 + i % 3 * 1.6, i % 2 * 180 + 90, "walk")
  add(zoo.visitors_model(i * 7 % 10 + 1), 92 + i // 4 * 1.3, 6 + i % 4 * 4 - 10, -90)
end
for i = 0, 35 do
  if i % 5 > 0 then add(zoo.car_model(i % 24 + 1), 148 + i % 6 * 5, ({ -7.5, 6.5, 13.5, 27.5, -14.5, 34.5 })[i // 6 + 1], i % 2 * 180) end
end
return scene
