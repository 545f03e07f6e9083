-- The land of the zoo, in the measures of the game: it grows towards -x, which is up on the screen; +z is to the left. All
-- pieces are modelled where the first group of pens lies, from x 80 down, and moved by the game.

-- Where pens stand, which ground holds them, and where visitors cross it.
local grounds = {
  { pens={ { 57.7, -40.8, true }, { 51.4, 14.9 }, { 51, 63.7 } } },
  { pens={ { 53.2, -33.4 }, { 54, 58.2, true } } },
  { pens={ { 53.4, -50.2 }, { 53.2, -2.6 }, { 52.8, 55.2 } } },
  { avenue=25, pens={ { 53.2, -35.5 }, { 53.7, 45.3 } } },
  { avenue=25, pens={ { 51.7, -48.2 }, { 53.5, 4.5 }, { 53.3, 58 } } },
  { avenue=25, pens={ { 53.4, -47.4 }, { 53.3, 55.3 } } },
  { avenue=25, length=106, pens={ { 26.2, -28.7 }, { 23.6, 43.6 } } },
  { avenue=25, length=106, pens={ { 27, -18.2 }, { 26.7, 56.1 } } },
}
local lane_low, lane_high = -70, 82

-- Models of props stand in a node that is turned to the player and twice as large.
function zoo_model(shape, node) return still(shape, with({ rot={ 0, 90, 0 }, scale=2 }, node or {})) end
local function at(prop, x, z, turn, size) return put(size and group{ scale=size, prop } or prop, -z / 2, x / 2, turn) end
local function area(x0, z0, x1, z1, ...) return floor_area(-z1 / 2, x0 / 2, -z0 / 2, x1 / 2, ...) end

local paving, kerb = { "stone", "cobble", .5 }, "white"
-- A paved area with a pale border; `level` keeps areas that cross apart.
local function paved(x0, z0, x1, z1, level, col, pattern, cell)
  return group{ area(x0 - .5, z0 - .5, x1 + .5, z1 + .5, kerb, nil, nil, .014 + level * .0007), area(x0, z0, x1, z1, col or paving[1], pattern or paving[2], cell or paving[3], .022 + level * .0007) }
end

-- What lies outside the promenade on both sides: woods at low z; at high z the shuttle's road, a beach and the sea.
local function surroundings(front, back)
  local middle, long = (front + back) / 2, front - back
  local land = group{ area(back, -130, front, 98, "grass", "grass", nil, .002), area(back, 98, front, 104, "#f8e3ae", "grass", nil, .004), area(back, 103, front, 106, "white", nil, nil, .001),
    area(back, 104.6, front, 160, "#58c6d2", nil, nil, .0025), area(back, 112, front, 160, "#4fb6c6", nil, nil, .003),
    area(back, 85.4, front, 96.6, "cream", nil, nil, .012), area(back, 85.9, front, 96.1, "#c5b4b8", nil, nil, .017) }
  land[#land + 1] = group{ rep={ long // 5.3, 0, 0, 2.65, box{ .1, .021, 1.2, r=0, at={ -45.5, 0, back / 2 + 1.3 }, col="white" } } }
  return land
end

-- Whether a prop of some radius may stand there. Ways are {x0, z0, x1, z1}; high things hide what lies up to `height` behind.
local function is_free(blocked, x, z, radius, height)
  for _, b in ipairs(blocked) do
    if x > b[1] - radius and x - (height or 0) < b[3] + radius and z > b[2] - radius and z < b[4] + radius then return false end
  end
  return true
end

local lawn_plants = {
  { function() return tree(1.15) end, 2.4, 4 }, { function() return low_bush(1.2) end, 1.2, 0 }, { function() return tree(1.1, "blossom", "rose") end, 2.4, 4 },
  { function() return flowers("white", "yellow", "rose") end, 1, 0 }, { function() return tree(1.2, "leaf3", "leaf") end, 2.4, 4 }, { function() return low_bush(1, "leaf3") end, 1.2, 0 },
}
-- Trees, bushes and flowers all over what is left of a piece of land.
local function planted(front, back, blocked, from, to)
  local wood, i = group{}, 0
  for k, plant in ipairs(lawn_plants) do wood[k] = group{ plant[1](), copies={} } end
  for x = back + 3, front - 1, 5.4 do
    for z = from or -122, to or 96, 5.4 do
      i = i + 1
      local px, pz, kind = x + 2 * math.sin(i * 12.99), z + 2 * math.sin(i * 78.23), math.floor(1000 + 1000 * math.sin(i * 91.7)) % #lawn_plants + 1
      if z < -78 and kind % 2 == 0 then kind = kind - 1 end  -- a wood
      local plant = lawn_plants[kind]
      if is_free(blocked, px, pz, plant[2], plant[3]) then table.insert(wood[kind].copies, { -pz / 2, px / 2, i * 40, .92 + i % 4 * .07 }) end
    end
  end
  for k = #wood, 1, -1 do if #wood[k].copies == 0 then table.remove(wood, k) end end
  return wood
end

-- The ground of a group of pens: its ways, lawns and what stands on them.
function pen_ground(number)
  local ground = grounds[number]
  local front, back, avenue, street = 80, 80 - (ground.length or 53), ground.avenue or 35, 77
  local land, ways = group{ surroundings(front, back) }, {}
  local function way(x0, z0, x1, z1, level, ...)
    land[#land + 1] = paved(x0, z0, x1, z1, level, ...)
    ways[#ways + 1] = { x0, z0, x1, z1 }
  end
  way(back, lane_low - 3, front, lane_low + 3, 1)
  way(back, lane_high - 3, front, lane_high + 3, 2)
  way(back, avenue - 3.4, front, avenue + 4, 3, "#f6c9a4", "check", 1.1)
  way(street - 3.4, lane_low - 3, street + 2.4, lane_high + 3, 4)
  local blocked = { { back, 84, front, 130 } }
  for _, pen in ipairs(ground.pens) do
    local x, z, long = pen[1], pen[2], ground.length and 24 or 13
    blocked[#blocked + 1] = { x - long - 1, z - 15.5, x + long + 2, z + 15.5 }
    way(x + long + .2, z - 12.5, x + long + 5.4, z + 12.5, 5, "#ffe9c9", "tile", .7)
    if x + long + 5.4 < street - 3 then way(x + long + 5, z - 2.6, street - 3, z + 2.6, 6) end
    if pen[3] then for _, side in ipairs{ -1, 1 } do way(x - 12, z + side * 15.8 - 1.6, x + 12, z + side * 15.8 + 1.6, 5, "#ffe9c9", "tile", .7) end end
  end
  for _, w in ipairs(ways) do blocked[#blocked + 1] = w end
  for _, thing in ipairs(attractions[number] or {}) do
    local prop, x, z, radius, turn, size = table.unpack(thing)
    land[#land + 1] = at(prop(), x, z, turn, size)
    blocked[#blocked + 1] = { x - radius, z - radius, x + radius, z + radius }
  end
  -- lamps and benches along the avenue
  for i = 0, (front - back) // 13 - 1 do
    land[#land + 1] = at(i % 2 == 0 and lamp_post(1.2) or put(bench(1.5, "teal"), 0, 0), back + 8 + i * 13, avenue - 4.6, i % 2 == 0 and 0 or -90)
    blocked[#blocked + 1] = { back + 7 + i * 13, avenue - 6, back + 9 + i * 13, avenue - 4 }
  end
  for z = lane_low + 12, lane_high - 10, 19 do
    if is_free(ways, street - 4.4, z, .4) then land[#land + 1] = at(lamp_post(1.2), street - 4.4, z) end
  end
  land[#land + 1] = planted(front, back, blocked)
  return land
end
attractions = {}

---- The end of the promenade

-- Eight gates that are still closed, and a site where the next pens will stand.
function end_piece()
  local front, back = 80, -70
  local land, ways = group{ surroundings(front, back) }, { { 40, -32, front, 54 }, { 44, -8, 56, 98 } }
  land[#land + 1] = paved(52, lane_low - 3, front, lane_high + 3, 1)
  land[#land + 1] = group{ area(44, 5, 55, 92, "cream", nil, nil, .024), area(44.6, 5.6, 54.4, 92, "#c5b4b8", nil, nil, .027) }
  for z = lane_low + 2, lane_high - 8, 3.2 do
    if z < -16 or z > 36 then land[#land + 1] = at(hedge(z % 2 < 1 and "leaf3" or "leaf"), 52, z, 90) end
  end
  for _, z in ipairs{ -16, 36 } do land[#land + 1] = at(tree_ring(tree(.9, "blossom", "rose"), "white", { "rose", "yellow", "white" }), 66, z * 1.5 - 5, 0, 1.2) end
  for _, thing in ipairs(building_yard) do land[#land + 1] = at(thing[1](), thing[2], thing[3], thing[4], thing[5]) end
  land[#land + 1] = planted(front, back, { { 36, -34, front, 56 }, { 40, -75, front, 85 }, { back, 84, front, 130 }, { -6, -46, 42, 60 } })
  local gates = { name="ggchezhan" }
  for k = 1, 8 do
    local name = k == 1 and "ggchezhan_01" or "ggchezhan_01 (" .. k - 1 .. ")"
    gates[k] = with(exit_gate(name, false), { at={ 63, 0, 10 + 5 * (k - 4.5) }, rot={ 0, 90, 0 }, scale=2 })
  end
  return { zoo_model(land), gates }
end

---- Before the zoo: the car park, and the plaza with the ticket windows

local aisles = { -.5, 20.5, -21.5, 41.5 }

-- Everything before the first ground, from the road to the wall.
function forecourt()
  local front, back = 262, 80
  local land = group{ surroundings(front, back) }
  local function tar(x0, z0, x1, z1, level) land[#land + 1] = group{ area(x0 - .6, z0 - .6, x1 + .6, z1 + .6, "cream", nil, nil, .012 + level * .001), area(x0, z0, x1, z1, "#c5b4b8", nil, nil, .02 + level * .001) } end
  land[#land + 1] = paved(83, -30, 136.4, 84, 1)
  tar(137.4, -33, 184, 53, 1)
  tar(137.6, -45.4, front, -35.6, 0)  -- in and out
  tar(137.6, -45.4, 142.4, -30, 2)
  tar(178.6, -40.4, 183.4, -30, 3)
  tar(189.6, -60, 194.4, -19, 4)
  land[#land + 1] = group{ rep={ 22, 0, 0, 2.7, box{ .1, .026, 1.2, r=0, at={ 20.25, 0, 73 }, col="white" } } }
  -- spaces: lines on both sides of each aisle
  for _, z in ipairs(aisles) do
    for _, side in ipairs{ -1, 1 } do
      for i = 0, 6 do land[#land + 1] = area(145.4 + i * 5, z + side * 7 - 3.3, 145.6 + i * 5, z + side * 7 + 3.3, "white", nil, nil, .026) end
    end
    for i = 0, 5 do land[#land + 1] = at(group{ box{ .1, .026, .5, r=0, col="white" }, box{ .34, .026, .1, r=0, at={ 0, 0, .25 }, col="white" } }, 146 + i * 5.4, z, 0) end
  end
  -- a walk from the car park, and flowers between it and the plaza
  for i, gap in ipairs{ { -30, -24 }, { -19, -3 }, { 2, 18 }, { 23, 39 }, { 44, 52 } } do
    land[#land + 1] = area(136.2, gap[1], 137.6, gap[2], "leaf3", nil, nil, .1)
    for z = gap[1] + 1, gap[2] - 1, 2 do land[#land + 1] = at(flowers("rose", "yellow", "white"), 136.9, z, z * 40, 1.1) end
  end
  -- wall, arch and turnstile
  for _, side in ipairs{ { -72, -7.6 }, { 28.6, 33.6 }, { 40.4, 84 } } do
    local long = side[2] - side[1]
    land[#land + 1] = at(group{ box{ long / 2, .62, .34, r=.05, col="cream" }, box{ long / 2, .12, .5, r=.05, at={ 0, .6, 0 }, col="cap" } }, 84, (side[1] + side[2]) / 2, 0)
    for z = side[1] + 1.5, side[2] - 1, 5.4 do land[#land + 1] = at(group{ box{ .5, .84, .5, r=.06, col="white" }, ball{ .24, .24, .24, at={ 0, .82, 0 }, col="yellow" } }, 84, z) end
    for z = side[1] + 2, side[2] - 2, 3.1 do land[#land + 1] = at(bush(1, z % 2 < 1 and "leaf" or "leaf3"), 86, z, z * 50) end
  end
  land[#land + 1] = at(zoo_arch(17.6), 84, 10.5)
  land[#land + 1] = at(group{ rep={ 2, 2.6, 0, 0, cyl{ .14, .12, .8, at={ -1.3, 0, 0 }, col="teal" } }, cyl{ .1, .1, .7, at={ 0, 0, 0 }, col="metal" },
    rep={ 2, 1.9, 0, 0, box{ .7, .08, .08, r=.03, at={ -.95, .5, 0 }, col="rose" } } }, 84, 37)
  for k = 1, 8 do land[#land + 1] = area(93.5, 10 + 4 * (k - 4.5) - .8, 106, 10 + 4 * (k - 4.5) + .8, "#ffe9c9", "tile", .4, .0275) end
  for _, thing in ipairs(plaza) do land[#land + 1] = at(thing[1](), thing[2], thing[3], thing[4], thing[5]) end
  land[#land + 1] = planted(front, 84, { { 82, -32, 187, 86 }, { 135, -48, front, -33 }, { 186, -63, 197, -16 }, { back, 84, front, 130 } })
  return land
end

-- The steps below the ground, for visitors whose car stands there.
local function stairs() return group{ box{ 3.5, .34, 2.9, r=.06, col="cream" }, box{ 2.7, .36, 2.4, r=0, at={ 0, 0, -.1 }, col="dark" },
  group{ rep={ 6, 0, .05, .34, box{ 2.6, .06, .36, r=.01, at={ 0, .1, -1.1 }, col="stone2" } } },
  group{ at={ -1.5, .3, 1.2 }, cyl{ .05, .05, 1.1, col="white" }, group{ at={ 0, 1, .05 }, rot={ -25, 0, 0 }, box{ .66, .66, .07, r=.06, col="#3f8fe0" },
    box{ .09, .4, .04, r=.02, at={ -.1, .13, .05 }, col="white" }, torus{ .1, .04, at={ 0, .42, .05 }, rot={ 90, 0, 0 }, col="white" } } } } end

plaza = {
  { stairs, 120, -33.5, 180 }, { stairs, 120, 51.5, 180 },
  { function() return fountain() end, 99, 62, 0, 1.9 },
  { function() return tree_ring(group{ scale=1.05, statue("elephant", "leaf") }, "white", { "rose", "yellow", "white" }) end, 121, 68, 25, 1.3 },
  { function() return tree_ring(group{ scale=1.3, statue("giraffe", "leaf") }, "white", { "rose", "yellow", "white" }) end, 101, -22, 20, 1.1 },
  { function() return stall("rose", ice_cone()) end, 92, 48.5, 10, 1.2 }, { function() return stall("teal", ball{ .07, .07, .07, col="orange" }) end, 91, 76, -8, 1.2 },
  { function() return balloons(1.9, 7) end, 105, 47, 0, 1.1 }, { function() return cafe_table("yellow", "teal") end, 92, 56, 0, 1.1 }, { function() return cafe_table("rose", "yellow") end, 92, 68.5, 0, 1.1 },
  { function() return bench(1.6, "teal") end, 106, 56, 90, 1.1 }, { function() return bench(1.6, "teal") end, 106, 68, 90, 1.1 },
  { function() return lamp_post(1.3) end, 108, 44 }, { function() return lamp_post(1.3) end, 108, 76 }, { function() return lamp_post(1.3) end, 92, -16 }, { function() return lamp_post(1.3) end, 132, -12 },
  { function() return lamp_post(1.3) end, 132, 10 }, { function() return lamp_post(1.3) end, 132, 31 }, { function() return lamp_post(1.3) end, 132, 62 },
  { function() return flag "teal" end, 88, -9, 0, 1.4 }, { function() return flag "rose" end, 88, 30.5, 0, 1.4 },
}

function ice_cone() return group{ cone{ .06, .16, rot={ 180, 0, 0 }, at={ 0, .16, 0 }, col="wood" }, ball{ .08, .08, .08, at={ 0, .14, 0 }, col="blossom" } } end

-- What grows between the rows of cars, more with each level.
function parking_scenery(level)
  local scenery = group{}
  local function add(prop, x, z, turn, size) scenery[#scenery + 1] = at(prop, x - 160.5, z - 10, turn, size) end
  for i, z in ipairs{ -11, 10, 31 } do
    for _, x in ipairs{ 143.9, 177.1 } do
      add(group{ box{ 1.6, .16, 1.1, r=.07, col="white" }, box{ 1.4, .18, .9, r=.05, col="leaf3" } }, x, z)
      add(level > 1 and tree(.8, table.unpack(i % 2 == 0 and { "blossom", "rose" } or {})) or bush(.8), x, z, i * 50)
    end
    if level > 2 then for k = 1, level - 2 do add(k % 2 == 0 and lamp_post(1.1) or bush(.55), 143 + k * 5.2, z, k * 40) end end
  end
  if level > 4 then for i = 0, level - 5 do add(group{ rep={ 2, 0, 0, 4.4, cyl{ .07, .07, 1.5, at={ 0, 0, -2.2 }, col="white" } }, box{ 1.6, .09, 5.4, r=.03, at={ 0, 1.5, 0 }, rot={ 0, 0, 10 }, col=i % 2 == 0 and "teal" or "rose" } }, 160, -11 + i % 3 * 21, 90) end end
  if level > 7 then for _, z in ipairs{ -30, 50 } do add(flag "yellow", 140, z, 0, 1.5) end end
  return scenery
end

building_yard = {}
