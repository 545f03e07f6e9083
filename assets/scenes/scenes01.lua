-- The first bath house: a garden with a pool. Only changing rooms, pool, showers and one counter stand at the start.
local function alternate(i, even, odd) return i % 2 == 0 and even or odd end

-- All that the function puts, as one model.
local function scenery(fill)
  local model = group{}
  fill(function(prop, x, z, turn, y) model[#model + 1] = x and put(prop, x, z, turn, y) or prop end)
  return model
end

---- The house, and what never changes

local house = scenery(function(add)
  for _, floor in ipairs{
    { -12.35, 7.7, -2.4, 13.4, "stone", "cobble", .45, .028 }, { -12.3, -7.3, -.1, 7.8, "tile", "tile", .62, .03 },
    { -10.4, -4.15, -4.6, 3.35, "wood", "plank", .3, .045 }, { -12.2, 4.6, -8.8, 7.6, "blue", "check", .4, .045 }, { -6.4, 4.6, -2.8, 7.6, "pink", "check", .4, .045 },
    { -12.2, -7.2, -3.3, -5.2, "aqua", "mosaic", .2, .045 },
  } do add(floor_area(table.unpack(floor))) end
  for _, line in ipairs{
    { -12.35, -7.3, -12.35, 7.8 }, { -12.45, 7.75, -11.9, 7.75 }, { -10.3, 7.75, -8.65, 7.75 }, { -8.75, 4.6, -8.75, 5.2 }, { -8.75, 7.1, -8.75, 7.75 }, { -12.45, 4.5, -8.65, 4.5 },
    { -6.55, 4.5, -2.6, 4.5 }, { -6.45, 4.5, -6.45, 5.6 }, { -6.45, 7.0, -6.45, 7.75 }, { -6.55, 7.75, -5.2, 7.75 }, { -3.8, 7.75, -2.6, 7.75 }, { -2.7, 4.5, -2.7, 7.75 },
  } do add(wall(line[1], line[2], line[3], line[4], .5)) end

  add(floor_lamps({ { -12.35, 7.7, -2.4, 13.4 }, { -12.3, -5, -.1, 4.6 }, { -3.3, -7.3, -.1, -5 }, { -2.6, 4.6, -.1, 7.8 }, { -10.2, 13.4, -5.4, 17 }, { -24, 17, 18, 20.4 } }, {}, { { -10.4, -4.3, -4.3, 3.4 } }))

  -- a runner that leads to the rooms
  add(floor_area(-2.65, -6.7, -1.4, .9, "white", nil, nil, .034))
  add(floor_area(-2.55, -6.6, -1.5, .8, "#f5b08a", "check", .35, .038))

  -- pool
  add(pool(-9.45, -3.32, -5.21, 2.42))
  add(group{ box{ .5, .5, .4, r=.08, col="stone2" }, box{ .34, .3, .34, r=.06, at={ .02, .45, 0 }, col="stone" }, cyl{ .06, .06, .4, at={ 0, .55, .15 }, rot={ 80, 0, 0 }, col="wood" } }, -7.33, -3.55)
  for _, duck in ipairs{ { -7.1, .9, 30 }, { -7.7, -1.4, 200 }, { -6.9, -.5, 110 } } do add(rubber_duck(), duck[1], duck[2], duck[3], .29) end
  for i = 0, 3 do add(bucket(), -9.62, -2.2 + i * 1.1, 0, .39) end
  add(towels(), -5.04, -2.0, 90, .39)
  add(towels(), -5.04, 1.2, 90, .39)
  add(pool_lights(-9.45, -3.32, -5.21, 2.42))
  add(palm(1.1), -11.7, -2.6)
  add(palm(1.1), -11.7, 2.6)
  add(bench(1.8), -11.6, 0, 90)

  -- the wall of the showers
  add(box{ 9.2, 1.15, .2, r=.03, at={ -7.65, 0, -7.25 }, col="aqua", pat="mosaic", ps=.25 })
  add(box{ 9.3, .1, .3, r=.04, at={ -7.65, 1.15, -7.25 }, col="white" })
  for _, x in ipairs{ -3.2, -4.94, -6.66, -8.38, -10.13, -11.95 } do
    add(box{ .1, .85, .7, r=.035, at={ x, 0, -6.85 }, col="white" })
    add(box{ .13, .07, .75, r=.03, at={ x, .84, -6.85 }, col="teal" })
  end
  for _, x in ipairs{ -4.9, -8.4 } do add(group{ at={ x, 1.3, -7.1 }, light={ at={ 0, 0, .8 }, r=3.2 }, ball{ .12, .12, .12, col="lamp", pat="glow" } }) end

  -- changing rooms
  for i = 0, 5 do
    add(locker(alternate(i, "teal", "orange")), -11.85 + i * .56, 4.82)
    add(locker(alternate(i, "rose", "yellow")), -5.95 + i * .56, 4.82)
  end
  for _, prop in ipairs{ { bench(1.3), -9.75, 5.7 }, { towels(), -10.0, 5.7, 0, .31 }, { bench(1.1), -5.74, 5.5 }, { bucket(), -5.4, 5.5, 0, .31 }, { plant(.8), -9.1, 7.4 }, { plant(.8), -3.05, 7.35 }, { stool "yellow", -3.1, 6.3 } } do
    add(table.unpack(prop))
  end

  for _, at in ipairs{ { -8.75, 5.1 }, { -6.45, 5.5 }, { -6.45, 7.1 }, { -2.7, 6.9 }, { -2.7, 5.2 } } do add(wall_lamp(), at[1], at[2], 0, .61) end

  -- behind the counters
  add(box{ .2, 1.0, 3.1, r=.03, at={ -3.3, 0, 10.9 }, col="wood", pat="plank", ps=.25 })
  for i = 0, 3 do
    for j = 0, 1 do add(cyl{ .06, .07, .2, r=.02, col=({ "rose", "teal", "yellow", "purple" })[(i + j) % 4 + 1] }, -3.3, 9.7 + i * .8 + j * .35, 0, 1.0) end
  end
  for _, prop in ipairs{ { palm(1), -3.4, 13.0 }, { plant(1), -3.3, 8.85 }, { lamp_post(1), -4.3, 13.0 } } do add(table.unpack(prop)) end

  -- a corner to sit in
  add(cyl{ 1.2, 1.2, .05, r=.02, sides=26, at={ -1.95, 0, 3.0 }, col="white" })
  add(cyl{ 1.08, 1.08, .06, r=.02, sides=26, at={ -1.95, 0, 3.0 }, col="teal" })
  add(cyl{ .8, .8, .065, r=.02, sides=24, at={ -1.95, 0, 3.0 }, col="aqua" })
  for _, prop in ipairs{ { sofa "yellow", -1.9, 2.2 }, { sofa "rose", -1.05, 3.1, -90 }, { side_table "red", -2, 3.2 }, { plant(1), -3.3, .9 }, { palm(1), -.7, 5.2 }, { plant(1), -.65, 1.6 } } do add(table.unpack(prop)) end

  -- entrance
  for _, prop in ipairs{ { fountain(), -10.9, 11.7 }, { gate(), -7.9, 14.6 }, { stone_lantern(1.2), -10.6, 15.6 }, { stone_lantern(1.2), -5.2, 15.6 },
    { planter(0), -3.4, 13.9 }, { planter(1), -11.6, 13.75 }, { planter(2), -10.1, 13.75 } } do add(table.unpack(prop)) end
  add(group{ box{ .7, .95, .06, r=.03, rot={ -14, 0, 0 }, col="wood2" }, box{ .58, .78, .03, r=.015, at={ 0, .1, .035 }, rot={ -14, 0, 0 }, col="dark" },
    rep={ 4, 0, .14, -.035, box{ .4, .035, .02, r=.008, at={ 0, .26, .03 }, rot={ -14, 0, 0 }, col="white" } } }, -6.16, 8.12, -8)
end)

---- The land around it

-- A leafy head with something bright on top.
local function cabbage(col) return group{ ball{ .14, .09, .14, at={ 0, -.03, 0 }, col="leaf" }, ball{ .08, .07, .08, at={ 0, .06, 0 }, col=col } } end

-- Flowers as dense as they grow by themselves, thinning out from the middle.
local function flowers(add, count, x, z)
  for i = 0, count - 1 do
    local turn, r = i * 2.399, .35 * math.sqrt(i)
    add(flower(({ "white", "rose", "yellow", "purple" })[i % 4 + 1]), x + r * 1.17 * math.cos(turn), z + r * .9 * math.sin(turn))
  end
end

local land = scenery(function(add)
  add(plane{ 120, 110, at={ -4, -.05, 2 }, col="grass", pat="grass" })
  add(floor_area(-62, 17.0, 54, 20.4, "stone2", "cobble", .5, .02))
  add(floor_area(-10.2, 13.2, -5.4, 17.1, "stone", "cobble", .45, .025))
  for _, edge in ipairs{
    { -12.35, 7.9, -12.35, 13.4 }, { -12.35, 13.4, -10.2, 13.4 }, { -2.4, 7.9, -2.4, 13.4 }, { -5.4, 13.4, -2.4, 13.4 }, { -2.4, 7.8, -.1, 7.8 }, { -.1, 6.0, -.1, 7.8 },
    { -10.2, 13.4, -10.2, 17 }, { -5.4, 13.4, -5.4, 17 }, { -24, 17, -10.2, 17 }, { -5.4, 17, 14, 17 }, { -24, 20.4, 14, 20.4 },
  } do add(overgrown(table.unpack(edge))) end
  for i = 0, 2 do add(hedge(), -11.2 - i * 1.6, 14.6) end
  for i = 0, 8 do add(hedge(alternate(i, "leaf3", "leaf")), -4.6 + i * 1.6, 14.6) end

  -- the front garden: a pond, blossoms, a path of stones
  add(pond(), .9, 8.5)
  for _, prop in ipairs{
    { tree(1.15, "blossom", "rose"), 1.9, 11.3 }, { tree(1.0), -1.1, 9.5 }, { tree(.95), 3.5, 13.2 }, { tree(1.1, "leaf3", "leaf"), -1.6, 12.7 }, { bench(1.5), .5, 10.4 }, { bush(1), 3.1, 7.9 },
    { bush(.9), -1.9, 11.0 }, { bush(1), .6, 13.4 }, { stone_lantern(1), 2.6, 9.3 },
  } do add(table.unpack(prop)) end
  flowers(add, 41, 1.7, 11.0)
  for i = 0, 12 do add(ball{ .2, .04, .16, col=alternate(i, "stone", "stone2") }, .1 + .35 * math.sin(i * .9) + i * .19, 14.2 - i * .42, i * 50, -.02) end

  -- a quiet place behind the sauna
  for _, prop in ipairs{
    { bench(1.5), 2.4, -10.6 }, { tree(1.1, "blossom", "rose"), 1.5, -9.0 }, { bush(1.1), .3, -8.4 }, { bush(.9), 3.7, -8.7 }, { stone_lantern(1.1), .4, -10.6 },
  } do add(table.unpack(prop)) end

  -- the park behind the house
  for _, prop in ipairs{
    { pond(), -6.6, -20.2 }, { bench(1.5), -6.4, -22.2 }, { stone_lantern(1.1), -8.4, -20.9 }, { tree(1.15, "blossom", "rose"), -4.6, -21.4 }, { bush(1), -8.5, -19.2 }, { picnic(), -1.6, -19.4, 15 },
    { tree(1.1, "blossom", "rose"), -11.2, -20.4 }, { picnic(), -11.0, -23.0, -20 }, { tree(1.1), 1.4, -20.6 }, { bush(1.1, "leaf3"), -3.6, -24.4 }, { tree(1.15, "leaf3", "leaf"), -8.6, -24.6 }, { tree(1, "blossom", "rose"), .4, -23.6 },
  } do add(table.unpack(prop)) end
  flowers(add, 30, -4.2, -18.9)
  flowers(add, 30, -9.9, -18.4)
  flowers(add, 30, -1.5, -22.6)

  -- the farm: who lives there is never far from the bath
  for _, prop in ipairs{
    { hen_house(), 2.6, -13.6 }, { picket_fence(4.5, -6.6, 13.4, 6.6), 0, 0 }, { sheep(), 5.6, -4.9, 60 }, { sheep "wood3", 6.5, -3.6, -40 }, { sheep(), 5.3, .6, 150 }, { group{ scale=.7, sheep() }, 5.9, .1, 120 }, { sheep(), 5.5, 3.2, 20 }, { sheep(), 9.4, -4.2, 20 },
    { sheep "wood3", 11.2, 3.4, 200 }, { cow(), 8.9, 2.8, -60 }, { cow(), 11.4, -1.4, 30 }, { cow(), 6.9, 4.6, 100 }, { apple_tree(1.2), 12, 5.4 }, { apple_tree(1.3), 10.2, .4 }, { hay_bale(10), 12.4, -4.6 }, { hay_bale(80), 11.6, -4.4 },
    { windmill(), 6.3, -9.8 }, { field(5.6, -25, 13.4, -18.6, "#f3cf5e", .42), 0, 0 }, { beehives(), -15.9, -7.6 }, { stone_lantern(1.1), -14.4, -9.4 },
    { field(-24, 23.2, -10, 30.8, "#a98fd6"), 0, 0 }, { field(-7.4, 23.2, 3.4, 30.8, "#f3cf5e", .42), 0, 0 }, { field(6, 23.2, 18, 30.8, "#a98fd6"), 0, 0 }, { field(-30, -30, -18.4, -22, "#f3cf5e", .42), 0, 0 },
    { field(-13, -35, 3, -28.4, "#a98fd6"), 0, 0 }, { hay_bale(30), 2.4, 22 }, { hay_bale(-20), -8.6, 22 },
  } do add(table.unpack(prop)) end
  local sunflowers, apples = group{ sunflower(), copies={} }, group{ apple_tree(1.15), copies={} }
  for i = 0, 69 do table.insert(sunflowers.copies, { 5.8 + i % 14 * .56 + .1 * math.sin(i * 5), -16.9 + i // 14 * .95 + .1 * math.sin(i * 3), math.sin(i) * 20, .95 + i % 3 * .1 }) end
  for i = 0, 14 do table.insert(apples.copies, { -23.4 + i % 3 * 2.9, -4 + i // 3 * 2.9, i * 50, .95 + i % 3 * .08 }) end
  add(floor_area(5.5, -17.4, 13.5, -12.6, "#b98a56", "grass", nil, .012))
  add(sunflowers)
  add(apples)
  local farm = { { 4.6, -26, 14.2, 7.6 }, { -25.4, -5.6, -15.4, 9 }, { -18, -9, -13.8, -6.6 }, { -25, 21.4, 19, 31.6 }, { -31, -31, -17.4, -21 }, { -14, -36, 4, -27.4 } }

  add(far_meadow({ -46, -44, 38, 40 }, { { -14, -16, 4.4, 21 }, { -62, 16, 54, 21.4 }, table.unpack(farm) }, { "white", "yellow", "rose", "#c7e58c" }))

  -- woods
  for i = 0, 13 do
    add(i % 3 == 0 and tree(1.0 + i % 2 * .2) or bush(1.1), -13.9 - i % 2 * .7, -26 + i * 3.0, i * 50)
  end
  for i = 0, 8 do
    add(alternate(i, tree(1.1), bush(1.2)), -12 + i * 2.1, -16.9 - i % 2 * .6, i * 40)
  end
  for i = 0, 200 do
    local x, z = -24 + i * .618 % 1 * 40 + math.sin(i * 12.99), -30 + i * .7549 % 1 * 62 + math.sin(i * 78.23)
    local is_house, is_park, is_street = x > -14.9 and x < 6.6 and z > -18.4 and z < 22.6, x > -13 and x < 3 and z > -25.5 and z < -18, z > 16.2 and z < 21.4
    if not (is_house or is_park or is_street or is_within(farm, x, z, .6)) then
      if i % 3 == 0 then add(tree(1 + i % 5 * .08, table.unpack(i % 12 == 0 and { "blossom", "rose" } or { alternate(i // 3, "leaf", "leaf3"), alternate(i // 3, "leaf2", "leaf") })), x, z, i * 30)
      elseif i % 3 == 1 then add(bush(1 + i % 3 * .1), x, z, i * 50)
      else for j = 0, 2 do add(flower(({ "white", "yellow", "rose" })[i // 3 % 3 + 1]), x + j * .17, z + j % 2 * .2) end end
    end
  end
end)

---- Rooms, and their places before they are built

local massage, sauna, restaurant = { -.15, -2.95, 3.45, 5.75 }, { -.7, -7.2, 3.45, -2.95 }, { -12.35, -15.2, -.8, -7.4 }

-- A planter wall that ends the hall where a room will open.
local function closed(x0, z0, x1, z1)
  local long = math.abs(x1 - x0) + math.abs(z1 - z0)
  local row = group{ wall(x0, z0, x1, z1, .5) }
  for i = 1, math.floor(long / .5) do
    local share = (i - .3) / (long / .5)
    row[#row + 1] = put(group{ ball{ .16, .13, .15, col=alternate(i, "leaf", "leaf2") }, put(flower(alternate(i, "rose", "yellow")), 0, 0, 0, .12) }, x0 + (x1 - x0) * share, z0 + (z1 - z0) * share, 0, .58)
  end
  return row
end
-- Where the restaurant will cook, its vegetables grow already.
local kitchen_garden = scenery(function(add)
  local tomato = group{ cyl{ .015, .015, .42, col="wood" }, ball{ .1, .16, .1, col="leaf" }, ball{ .045, .045, .045, at={ .07, .16, .05 }, col="red" }, ball{ .04, .04, .04, at={ -.05, .24, .07 }, col="red" } }
  for i, crop in ipairs{ cabbage "leaf2", tomato, cabbage "yellow", cabbage "purple", cabbage "orange", cabbage "leaf2" } do
    add(garden_bed(2.4, 1.3, crop), -10.6 + (i - 1) % 3 * 3.1, -9.5 - (i - 1) // 3 * 2.5)
  end
  for i = 0, 5 do add(bush(.8, alternate(i, "leaf", "leaf3")), -11.6 + i * 2.1, -14.3, i * 60) end
  for _, prop in ipairs{ { bench(1.3), -2.0, -11.9 }, { tree(1.05, "blossom", "rose"), -1.9, -13.4 }, { bucket(), -9.0, -10.7 }, { bucket(), -8.75, -10.8 }, { stone_lantern(1), -2.2, -9.4 }, { tree(.9), -11.9, -13.2 } } do add(table.unpack(prop)) end
end)
local corridor_end = closed(-3.2, -7.46, -.7, -7.46)

local places = nodes(
  -- until 1004 is built
  still(closed(-.15, -2.95, -.15, 5.75), { name="scenes01_fz01_wall01" }),
  still(closed(-.15, 5.75, 3.45, 5.75), { name="scenes01_fz01_wall02" }),
  still(group{ closed(-.65, -7.2, -.65, -2.95), garden(sauna, 3) }, { name="scenes01_fz02_wall" }),
  effect("fx_unlock1", { building_site(massage, 1004, { -.15, 1.6 }), still(group{ kitchen_garden, corridor_end }) }),
  -- then until 1006
  effect("fx_unlock2", { building_site(sauna, 1006, { -.7, -4.95 }), still(group{ kitchen_garden, corridor_end, closed(-.65, -7.2, -.65, -2.95) }) }),
  -- then until 1007
  effect("fx_unlock3", building_site(restaurant, 1007)),
  still(corridor_end, { name="scenes01_fz03_wall01" }))

local sauna_props = group{ put(stool "wood2", 1.15, -6.65), put(towels(), 1.15, -6.65, 0, .16), group{ light={ at={ 1.2, .7, -5 }, r=2.3 } } }

return nodes(
  { name="Camera" },
  { name="land", Shape={ shape=land } },
  { name="house", SceneFade={}, { name="building", Shape={ shape=house, material="tx_xiyuzhongxin_w" } } },
  places,
  tap_target(tap.changing_room, 1001, { -12.3, 4.6, -8.8, 7.7 }, .9),
  tap_target(tap.changing_room, 1005, { -6.4, 4.6, -2.8, 7.6 }, .9),
  tap_target(tap.pool, 1002, { -9.6, -3.5, -5.0, 2.6 }, .5),
  { name="task_1001", at={ -10.5, .5, 6 }, BathSceneEffectTag={ building=1001 } },
  { name="task_1002", at={ -7.3, .5, -.4 }, BathSceneEffectTag={ building=1002 } },
  node_with(steam(6, { 2, 0, 2.6 }, 3), { name="steam", at={ -7.3, .5, -.4 } }),
  digit_board(-9.5, .62, 7.85),
  counters(.73),
  vending_corner(),
  service(1003, { area={ -12.2, -7.2, -3.3, -5.3 } }),
  service(1004, { area={ -.27, massage[2], massage[3], massage[4] }, shell="scenes01_fz03", doors={ { -.27, -.1, 3.3 } } }),
  service(1006, { area=sauna, shell="scenes01_fz04", doors={ { -.7, -4.95, 2 } }, corners={ bucket(), sauna_stove() } }),
  circling(duck_family(), .9, 8.5, .62, -14, .15), circling(butterflies{ "yellow", "white", "rose" }, 1.9, 11, 1.1, 12, 1), mill_sails(6.3, -9.8),
  still(sauna_props, { name="s01_sangna", active=false }),
  effect("fx_sauna", node_with(steam(3, { 1.5, 0, 1.2 }, 4), { at={ 1.2, .4, -5 } })),
  service(1007, { area=restaurant, doors={ { -1.8, -7.4, 2.3, .8, .65 } }, corners={ palm(1), plant(.9), group{}, plant(1) }, dressing=group{ floor_area(-3.0, -15.1, -.9, -7.2, "tile", "tile", .62, .048), wall(-2.95, -8.6, -2.95, -7.3, .5), put(wall_lamp(), -2.95, -8.5, 0, .61) } }))
