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

-- A paved area with a pale border, which vanishes where areas meet; `level` keeps areas that cross apart.
local function paved(x0, z0, x1, z1, level, col, pattern, cell)
  return group{ area(x0 - .5, z0 - .5, x1 + .5, z1 + .5, "white", nil, nil, .013 + level * .0005), area(x0, z0, x1, z1, col or "stone", pattern or "cobble", cell or .5, .022 + level * .0007) }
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

-- A tree that is light enough for woods.
local function park_tree(size, col, col2)
  local function crown(r, h, x, y, z, shade) return ball{ r, h, r, sides=13, at={ x, y, z }, col=shade } end
  return group{ scale=size, cyl{ .13, .08, 1, r=0, sides=7, col="wood3" }, crown(.62, .5, 0, .75, 0, col), crown(.46, .4, .36, .95, .12, col2), crown(.42, .38, -.34, 1.05, .1, col), crown(.36, .32, .02, 1.4, 0, col2) }
end

-- Flowers among high grass.
local function meadow(...)
  local cols, patch = { ... }, group{}
  for i = 0, 8 do patch[#patch + 1] = put(group{ scale=1.2, flower(cols[i % #cols + 1]) }, .3 * math.sqrt(i) * math.cos(i * 2.4), .26 * math.sqrt(i) * math.sin(i * 2.4)) end
  for i = 0, 3 do patch[#patch + 1] = ball{ .05, .16, .05, sides=5, at={ .45 * math.cos(i * 1.7), -.04, .4 * math.sin(i * 1.7) }, rot={ 16, i * 80, 0 }, col=i % 2 == 0 and "leaf2" or "leaf" } end
  return patch
end

-- Each with the room it needs, and how far it hides what lies behind it.
local lawn_plants = {
  { function() return park_tree(1.15, "leaf", "leaf2") end, 2.4, 4 }, { function() return low_bush(1.2) end, 1.2, 0 }, { function() return park_tree(1.1, "blossom", "rose") end, 2.4, 4 },
  { function() return meadow("white", "yellow", "rose") end, 1, 0 }, { function() return park_tree(1.2, "leaf3", "leaf") end, 2.4, 4 }, { function() return low_bush(1, "leaf3") end, 1.2, 0 },
  { function() return meadow("purple", "white", "blossom") end, 1, 0 }, { function() return meadow("yellow", "orange", "white") end, 1, 0 },
}

-- Trees, bushes and flowers all over what is left of a piece of land.
local function planted(front, back, blocked)
  local wood, i = group{}, 0
  for k, plant in ipairs(lawn_plants) do wood[k] = group{ plant[1](), copies={} } end
  for x = back + 3, front - 1, 4.8 do
    for z = -110, 96, 4.8 do
      i = i + 1
      local px, pz, kind = x + 2 * math.sin(i * 12.99), z + 2 * math.sin(i * 78.23), math.floor(1000 + 1000 * math.sin(i * 91.7)) % #lawn_plants + 1
      if z < -78 and kind % 2 == 0 then kind = kind % 6 + 1 end  -- a wood
      local plant = lawn_plants[kind]
      if is_free(blocked, px, pz, plant[2], plant[3]) then table.insert(wood[kind].copies, { -pz / 2, px / 2, i * 40, .92 + i % 4 * .07 }) end
    end
  end
  for k = #wood, 1, -1 do if #wood[k].copies == 0 then table.remove(wood, k) end end
  return wood
end

local attractions

-- Somebody at work.
function keeper(role, x, z, turn)
  local person = person(role, "serve", x, z, turn, math.floor(x + z) % 7)
  person.at[2], person.Figure.size = .08, 2.1
  return person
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
  way(street - 3.4, lane_low - 3, number == 1 and 80 or street + 2.4, lane_high + 3, 4)
  local blocked = { { back, 84, front, 130 } }
  for _, pen in ipairs(ground.pens) do
    local x, z, long = pen[1], pen[2], ground.length and 24 or 13
    blocked[#blocked + 1] = { x - long - 5, z - 15.5, x + long + 2, z + 15.5 }
    local edge = x + long + 5.4
    way(x + long + .2, z - 12.5, street - edge < 6 and street - 3.2 or edge, z + 12.5, 5, "#ffe9c9", "tile", .7)
    if street - edge >= 6 then way(edge - .4, z - 2.8, street - 3, z + 2.8, 6) end
    if pen[3] then for _, side in ipairs{ -1, 1 } do way(x - 12, z + side * 15.8 - 1.6, x + 12, z + side * 15.8 + 1.6, 5, "#ffe9c9", "tile", .7) end end
  end
  for _, w in ipairs(ways) do blocked[#blocked + 1] = w end
  for _, thing in ipairs(attractions[number]) do
    local prop, x, z, radius, turn, size = table.unpack(thing)
    land[#land + 1] = at(prop(), x, z, turn, size)
    blocked[#blocked + 1] = { x - radius, z - radius, x + radius, z + radius }
  end
  for i = 0, (front - back) // 13 - 1 do  -- lamps and benches along the avenue
    local x, z = back + 8 + i * 13, avenue - 4.8
    if is_free(ways, x + 6, avenue + 5.2, .5) then land[#land + 1] = at(lamp_post(1.2), x + 6, avenue + 5.2) end
    if is_free(ways, x, z, 1) then
      land[#land + 1] = at(i % 2 == 0 and lamp_post(1.2) or bench(1.5, "teal"), x, z, i % 2 == 0 and 0 or -90)
      blocked[#blocked + 1] = { x - 1, z - 1.4, x + 1, z + .8 }
    end
  end
  for z = lane_low + 12, lane_high - 10, 19 do
    if is_free(ways, street - 4.4, z, .4) then land[#land + 1] = at(lamp_post(1.2), street - 4.4, z) end
  end
  land[#land + 1] = planted(front, back, blocked)
  local nodes = { zoo_model(land) }
  for _, thing in ipairs(attractions[number]) do
    for _, node in ipairs(thing.alive or {}) do nodes[#nodes + 1] = { at={ thing[2], 0, thing[3] }, node() } end
  end
  nodes[#nodes + 1] = birds(number)
  return nodes
end

---- What moves by itself

-- A few birds that cross the sky.
function birds(number)
  local flock = group{ rot={ 0, 90, 0 } }
  for i = 0, 4 do
    local side, back = i % 2 * 2 - 1, (i + 1) // 2
    flock[#flock + 1] = group{ at={ side * back * .9, back % 2 * .15, -back * .8 }, ball{ .1, .09, .24, sides=8, col="white" }, group{ rep={ 2, .44, 0, 0, ball{ .26, .03, .11, sides=7, at={ -.22, .09, 0 }, col="white" } } } }
  end
  local from, to, wait = { 130, 0, -90 }, { -90, 0, 90 + number * 4 }, number * 7 % 23
  return { name="birds", at={ 40, 13, 0 }, rot={ 0, 135, 0 }, Animation={ default="fly", playAutomatically=true, clips={ fly={ loop=true, length=48 + number,
    { "flock", "move", { 0, from }, { wait, from }, { wait + 22, to } } } } }, { name="flock", scale=2, Shape={ shape=flock, moving=true } } }
end

-- Ducks that swim to and fro on a lake `size` times as large as usual.
local function ducks(size) return function()
  return { name="ducks", Animation={ default="swim", playAutomatically=true, clips={ swim={ loop=true, { "brood", "move", { 0, { 0, 0, 0 } }, { 9, { 0, 0, 3.6 * size }, "InOutSine" }, { 18, { 0, 0, 0 }, "InOutSine" } },
    { "brood", "turn", { 0, { 0, 270, 0 } }, { 8.6, { 0, 270, 0 } }, { 9.4, { 0, 90, 0 }, "InOutSine" }, { 17.6, { 0, 90, 0 } }, { 18, { 0, 270, 0 }, "InOutSine" } } } } },
    { name="brood", at={ .4 * size, .06, -2.4 * size }, scale=2.4, Shape={ moving=true, shape=group{ rubber_duck(), put(group{ scale=.7, rubber_duck() }, -.34, .1 ), put(group{ scale=.7, rubber_duck() }, -.62, -.06) } } } }
end end
local function seller(z, col) return function() return keeper("cashier", -1.5, z, 90) end end

---- What stands on the lawns between the pens: {prop, x, z, radius, turn, size, alive=}

-- What a bubble of the lawns floats over: it can be tapped like the bubble, and a gift is there as long as that.
function gift(col, ribbon, turn)
  return zoo_model(group{ box{ 1.3, .85, 1.3, r=.06, col=col }, box{ 1.42, .24, 1.42, r=.06, at={ 0, .8, 0 }, col=col }, box{ .28, 1.06, 1.44, r=.03, col=ribbon }, box{ 1.44, 1.06, .28, r=.03, col=ribbon },
    group{ at={ 0, 1.16, 0 }, scale=1.1, bow(ribbon) } }, { name="thing", at={ 0, .08, 0 }, rot={ 0, 90 + turn, 0 }, Collider={ centre={ 0, .8, 0 }, size={ 2, 1.6, 2 } } })
end
function selling_stall() return { name="thing", Collider={ centre={ 0, 2.5, 0 }, size={ 5, 5, 7 } } } end
local function gift_plate()
  return group{ cyl{ 1.25, 1.2, .05, r=.02, sides=24, col="white" }, cyl{ 1.02, 1, .06, r=.01, sides=24, col="#f9c9bd" }, put(paw(1.5, "white"), 0, .08, 0, .045), light={ at={ 0, 1, 1 }, r=2.4 } }
end
local function shop() return group{ stall("purple", balloon("yellow", .3)), put(balloons(1.7, 6), 1.25, .2), put(balloons(1.5, 5), -1.25, .2) } end

function carousel()
  local ride = group{ light={ at={ 0, 1, 1 }, r=4 }, cyl{ 2.3, 2.25, .22, r=.05, sides=26, col="white" }, cyl{ 2.1, 2.1, .04, r=0, sides=26, at={ 0, .21, 0 }, col="rose", pat="check", ps=.5 }, cyl{ .34, .34, 2.1, sides=14, col="cream" },
    cyl{ 2.2, 2.2, .16, r=.05, sides=26, at={ 0, 2.0, 0 }, col="white" }, cone{ 2.3, .95, sides=20, at={ 0, 2.12, 0 }, col="red" }, ball{ .2, .24, .2, at={ 0, 3.0, 0 }, col="yellow" } }
  local kinds = { "lion", "zebra", "rabbit", "swan", "bear", "giraffe" }
  add_each(ride, 10, function(i) return group{ rot={ 0, i * 36, 0 }, slab{ { 0, 0 }, { 2.28, 0 }, { 0, .95 }, d=.3, at={ 0, 2.14, 0 }, col="cream" }, ball{ .07, .07, .07, at={ 2.22, 1.95, 0 }, col="lamp", pat="glow" } } end)
  return add_each(ride, 6, function(i)
    local turn, kind = i * math.pi / 3, kinds[i]
    return group{ at={ 1.55 * math.cos(turn), .25, 1.55 * math.sin(turn) }, rot={ 0, -math.deg(turn), 0 }, cyl{ .035, .035, 1.8, col="yellow" },
      group{ at={ 0, .12 + i % 2 * .18, 0 }, scale=.62, statue(kind == "zebra" and "horse" or kind, ({ "yellow", "white", "rose", "aqua", "purple", "orange" })[i]) } }
  end)
end

function playground()
  return group{ cyl{ 2.6, 2.6, .03, r=.01, sides=26, col="#f8e3ae" }, box{ 1.1, .1, 1.1, r=.03, at={ -.9, .95, -.5 }, col="wood" }, rep={ 2, .96, 0, 0, 2, 0, 0, .96, cyl{ .06, .06, 1.7, at={ -1.38, 0, -.98 }, col="wood3" } },
    cone{ .95, .62, sides=4, at={ -.9, 1.66, -.5 }, rot={ 0, 45, 0 }, col="teal" }, box{ .62, .07, 1.75, r=.03, at={ -.9, .5, .72 }, rot={ 34, 0, 0 }, col="yellow" },
    group{ rep={ 2, .6, 0, 0, box{ .07, .22, 1.75, r=.03, at={ -1.2, .5, .72 }, rot={ 34, 0, 0 }, col="orange" } } },
    group{ at={ 1.2, 0, -.4 }, rot={ 0, 20, 0 }, box{ 2, .09, .1, r=.03, at={ 0, 1.5, 0 }, col="red" }, group{ rep={ 2, 1.9, 0, 0, cyl{ .06, .05, 1.5, at={ -.95, 0, 0 }, col="red" } } },
      group{ rep={ 2, .8, 0, 0, group{ at={ -.4, 0, 0 }, box{ .4, .05, .22, r=.02, at={ 0, .4, 0 }, col="wood" }, group{ rep={ 2, .34, 0, 0, cyl{ .012, .012, 1.1, sides=4, at={ -.17, .42, 0 }, col="white" } } } } } } },
    put(group{ ball{ .3, .16, .3, col="aqua" }, ball{ .12, .12, .12, at={ 0, .2, 0 }, col="rose" } }, .9, 1.4) }
end

-- The balloon hovers over it.
function landing_place()
  local place = group{ cyl{ 3, 3, .024, r=0, sides=40, col="white" }, cyl{ 2.8, 2.8, .03, r=0, sides=40, col="#f7a39b" }, cyl{ 2, 2, .034, r=0, sides=36, col="white" }, cyl{ 1.85, 1.85, .038, r=0, sides=36, col="#8fe0dc" }, put(paw(3, "white"), 0, .1, 0, .02) }
  return add_each(place, 8, function(i) return put(group{ cyl{ .05, .04, .7, col="wood3" }, ball{ .12, .12, .12, at={ 0, .66, 0 }, col="lamp", pat="glow" } }, 3.2 * math.cos(i * .785 + .4), 3.2 * math.sin(i * .785 + .4)) end)
end

local function duck_lake(size) return function() return group{ scale=size, lake({ { 0, 0, 2 }, { 2, .5, 1.5 }, { -1.9, .4, 1.4 }, { .6, -1.2, 1.5 } }, "#f8e3ae"), put(reeds(1.5), -2.8, 1.2), put(reeds(1.3), 3.1, -.2), put(flamingo(), 2.4, .2, 30, .02),
  put(flamingo(), 2.9, .9, -50, .02), put(rock(.8), -3, -.4), put(bush(1), -2.9, -1.4) } end end
local function stalls(col, col2) return function() return group{ put(stall(col, ice_cone()), -1.1, 0, 6), put(stall(col2, ball{ .07, .07, .07, col="orange" }), 1.1, 0, -6) } end end
local function hedge_animal(family) return function() return tree_ring(group{ scale=1.1, statue(family, "leaf") }, "white", { "rose", "yellow", "white" }) end end
local function roofed_bench() return pavilion "teal" end
local function camp() return group{ put(tent "orange", -1.4, 0, 20), put(tent "teal", 1.4, -.2, -20), put(fire_bowl(), 0, 1.4) } end

attractions = {
  { { gift_plate, 66, -18, 3 }, { gift_plate, 66, -9, 3 }, { shop, 56, -14, 4, 0, 1.15, alive={ seller(0) } }, { duck_lake(1.2), 35, -12, 8, alive={ ducks(1.2) } }, { hedge_animal "giraffe", 36, 62, 4, 20, 1.2 },
    { roofed_bench, 35, -44, 4, 0, 1.2 } },
  { { landing_place, 69, 4.4, 8 }, { duck_lake(1.5), 45, 8, 10, alive={ ducks(1.5) } }, { carousel, 56, -9, 6, 0, 1.1 }, { stalls("rose", "yellow"), 66, 23, 5, alive={ seller(-2.2), seller(2.2) } }, { picnic, 38, -8, 4, -20, 1.2 }, { picnic, 34, 62, 4, 30, 1.2 } },
  { { stalls("teal", "rose"), 63, -26.4, 5, alive={ seller(-2.2), seller(2.2) } }, { playground, 56, 22, 6, 0, 1.1 }, { hedge_animal "elephant", 48, -26.4, 4, 30, 1.2 }, { bridge_pond, 35, -30, 6, 0, 1.2 }, { picnic, 34, 10, 4, 10, 1.2 } },
  { { carousel, 60, 4, 6, 0, 1.25 }, { playground, 44, -8, 6, 0, 1.2 }, { stalls("purple", "yellow"), 66, -12, 5, alive={ seller(-2.2), seller(2.2) } }, { duck_lake(1.1), 38, 10, 8, alive={ ducks(1.1) } }, { hedge_animal "lion", 66, 16, 4, 20, 1.1 } },
  { { duck_lake(1.1), 56, -22, 7, alive={ ducks(1.1) } }, { stalls("yellow", "teal"), 64, 33, 5, alive={ seller(-2.2), seller(2.2) } }, { roofed_bench, 36, -26, 4, 0, 1.2 }, { hedge_animal "rabbit", 50, 35, 3, 20, 1.1 } },
  { { duck_lake(2), 50, 0, 14, alive={ ducks(2) } }, { roofed_bench, 66, -14, 4, 0, 1.3 }, { stalls("rose", "teal"), 67, 14, 5, alive={ seller(-2.2), seller(2.2) } }, { hedge_animal "peacock", 36, -16, 4, 30, 1.2 } },
  { { duck_lake(2), 30, 5, 14, alive={ ducks(2) } }, { carousel, 62, 8, 6, 0, 1.25 }, { camp, 4, 6, 6, 0, 1.2 }, { stalls("orange", "teal"), 68, -8, 5, alive={ seller(-2.2), seller(2.2) } }, { hedge_animal "giraffe", 62, -20, 4, 20, 1.3 }, { playground, 62, 66, 6, 0, 1.2 }, { baobab, -12, -20, 4, 0, 1.6 } },
  { { playground, 60, 9, 6, 0, 1.2 }, { camp, 34, 9, 6, 0, 1.2 }, { duck_lake(1.2), 6, 10, 8, alive={ ducks(1.2) } }, { stalls("rose", "yellow"), 68, -12, 5, alive={ seller(-2.2), seller(2.2) } }, { hedge_animal "elephant", 62, -24, 4, 30, 1.3 }, { baobab, -14, 20, 4, 0, 1.6 }, { carousel, 62, 66, 6, 0, 1.2 } },
}

---- The end of the promenade

-- A toy digger.
local function digger()
  return group{ rep={ 2, .8, 0, 0, box{ .3, .3, 1.5, r=.14, at={ -.4, 0, 0 }, col="dark" } }, box{ 1.0, .42, 1.1, r=.1, at={ 0, .3, -.1 }, col="yellow" }, box{ .56, .56, .6, r=.08, at={ -.18, .68, 0 }, col="white" },
    box{ .58, .3, .5, r=.04, at={ -.18, .8, .02 }, col="#8fd0e6" }, box{ .6, .08, .66, r=.03, at={ -.18, 1.22, 0 }, col="yellow" }, box{ .16, .9, .16, r=.04, at={ .28, .5, .5 }, rot={ 40, 0, 0 }, col="orange" },
    box{ .14, .8, .14, r=.04, at={ .28, 1.14, 1.06 }, rot={ 150, 0, 0 }, col="orange" }, box{ .44, .3, .34, r=.08, at={ .28, .3, 1.4 }, col="metal" },
    ball{ .15, .15, .12, at={ -.3, .5, .46 }, col="white" }, ball{ .15, .15, .12, at={ .02, .5, .46 }, col="white" }, ball{ .07, .08, .05, at={ -.3, .57, .56 }, col="dark" }, ball{ .07, .08, .05, at={ .02, .57, .56 }, col="dark" } }
end

-- Where a pen will stand: sand between stakes, earth, planks and a crate that somebody is curious in.
local function building_plot()
  local copies, gap = border(11.6, 10.8, 1.7, 1.9)
  local plot = group{ round_floor(11.6, 10.8, 1.7, "#f1dfb6", "grass", nil, .02), group{ copies=copies, cyl{ .06, .05, .55, sides=7, col="wood" }, box{ gap, .04, .03, r=0, at={ 0, .42, 0 }, col="red" } },
    put(digger(), 1.6, .6, -35), ball{ 1.2, .6, .9, at={ 3.4, -.15, 1.6 }, sides=14, col="#c98f62" }, ball{ .8, .45, .7, at={ 4.2, -.1, .8 }, sides=12, col="#b9784f" }, cyl{ 1.3, 1.3, .03, r=0, sides=24, at={ 2.6, 0, 2.4 }, col="#d9a676" } }
  for i = 0, 3 do plot[#plot + 1] = box{ 1.9, .09, .34, r=.02, at={ -3.4 + i % 2 * .1, i * .09, -2.6 }, rot={ 0, i * 5 - 6, 0 }, col=i % 2 == 0 and "wood" or "wood2" } end
  for i = 0, 5 do plot[#plot + 1] = cyl{ .17, .17, 1.3, r=.03, sides=10, at={ -3.9 + i % 3 * .36, .17 + i // 3 * .3, 2.4 }, rot={ 90, 0, 0 }, col="leaf2" } end
  plot[#plot + 1] = put(travelling_crate(), -.8, -1.2, 14)
  plot[#plot + 1] = put(group{ rep={ 2, .8, 0, 0, cyl{ .05, .05, .58, at={ -.4, 0, 0 }, col="wood3" } }, group{ at={ 0, .5, .04 }, rot={ -24, 0, 0 }, box{ 1.2, .78, .09, r=.05, col="yellow" }, box{ 1.05, .64, .05, r=.03, at={ 0, .07, .045 }, col="cream" },
    group{ at={ 0, .35, .09 }, rot={ 90, 0, 0 }, paw(1.05, "orange") } } }, 0, 6)
  return plot
end

-- Gates that are still closed, and behind them the site of the next pens.
function end_piece()
  local front, back = 80, -30
  local land = group{ surroundings(front, back), paved(front - 6, lane_low - 3, front, lane_high + 3, 1), paved(54.6, -16, front - 5, 36, 2, "#ffe9c9", "tile", .7),
    group{ area(44, 5, 55.6, 92, "cream", nil, nil, .024), area(44.6, 5.6, 55, 92, "#c5b4b8", nil, nil, .027) } }
  for z = lane_low, lane_high - 8, 3.1 do
    if z < -17 or z > 38 then land[#land + 1] = at(hedge(z % 2 < 1 and "leaf3" or "leaf"), 72, z, 0) end
  end
  for _, z in ipairs{ -13, 33 } do land[#land + 1] = at(tree_ring(tree(.9, "blossom", "rose"), "white", { "rose", "yellow", "white" }), 67, z) end
  for _, plot in ipairs{ { 24, -36 }, { 16, 24 }, { 20, 64 } } do land[#land + 1] = at(building_plot(), plot[1], plot[2], 0, 2.2 / 2) end
  land[#land + 1] = planted(front, back, { { 56, -18, front, 38 }, { 70, -75, front, 85 }, { 43, 3, 58, 98 }, { back, 84, front, 130 }, { 8, -52, 40, -20 }, { 0, 8, 32, 40 }, { 4, 48, 36, 80 } })
  local gates = { name="ggchezhan" }
  for k = 1, 8 do
    local name = k == 1 and "ggchezhan_01" or "ggchezhan_01 (" .. k - 1 .. ")"
    gates[k] = with(exit_gate(name, false), { at={ 63, 0, 10 + 5 * (k - 4.5) }, rot={ 0, 90, 0 }, scale=2 })
  end
  return { zoo_model(land), gates, keeper("builder", 18, -32, 60), keeper("builder", 24, 28, 150), keeper("builder", 22, 70, 20) }
end

---- Before the zoo: the car park, and the plaza with the ticket windows

local arrow_on_tar = group{ col="white", box{ .13, .026, .8, r=0 }, box{ .13, .0262, .46, r=0, at={ -.13, 0, .32 }, rot={ 0, 40, 0 } }, box{ .13, .0262, .46, r=0, at={ .13, 0, .32 }, rot={ 0, -40, 0 } } }
local aisles = { -.5, 20.5, -21.5, 41.5 }

-- Everything before the first ground, from the road to the wall.
function forecourt()
  local front, back = 262, 80
  -- The first bush stands where the zoo will end one day: so light and shade have room for all of it from the beginning,
  -- and the picture doesn't halt when it grows.
  local land = group{ surroundings(front, back), at(bush(1), -556, -100) }
  local function tar(x0, z0, x1, z1, level) land[#land + 1] = group{ area(x0 - .6, z0 - .6, x1 + .6, z1 + .6, "cream", nil, nil, .012 + level * .001), area(x0, z0, x1, z1, "#c5b4b8", nil, nil, .02 + level * .001) } end
  land[#land + 1] = paved(85, -30, 136.4, 84, 1)
  land[#land + 1] = group{ area(79, -7.4, 85.2, 28.4, "stone", "cobble", .5, .0235), area(79, 33.6, 85.2, 40.4, "stone", "cobble", .5, .0235) }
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
    for i = 0, 2 do land[#land + 1] = at(arrow_on_tar, 148 + i * 12, z) end
  end
  -- a hedge between cars and people, open at the aisles
  for _, gap in ipairs{ { -30, -26 }, { -17, -5 }, { 4, 16 }, { 25, 37 }, { 46, 52.5 } } do
    local long = (gap[2] - gap[1]) / 2
    land[#land + 1] = at(group{ box{ long, .24, .62, r=.05, col="white" }, box{ long - .16, .5, .46, r=.16, col="leaf3" }, rep={ long // .5, .5, 0, 0, group{ at={ .3 - long / 2, .44, .1 }, ball{ .1, .08, .1, sides=7, col="rose" }, ball{ .08, .07, .08, sides=7, at={ .24, 0, -.12 }, col="yellow" } } } },
      137, (gap[1] + gap[2]) / 2)
  end
  -- a paw in the paving, and beds where nobody walks
  land[#land + 1] = at(group{ at={ 0, .024, 0 }, cyl{ 5.4, 5.4, .003, r=0, sides=44, col="white" }, cyl{ 5.15, 5.15, .005, r=0, sides=44, col="#f6c9a4", pat="check", ps=.7 }, cyl{ 4.3, 4.3, .007, r=0, sides=40, col="cream", pat="tile", ps=.7 },
    group{ at={ 0, .006, .5 }, col="cap", cyl{ 1.5, 1.5, .004, r=0, sides=30, at={ .45, 0, .5 } }, cyl{ 1.5, 1.5, .004, r=0, sides=30, at={ -.45, 0, .5 } }, cyl{ 1.5, 1.5, .004, r=0, sides=30, at={ 0, 0, .2 } },
      cyl{ .62, .62, .004, r=0, sides=24, at={ -2.2, 0, -1.1 } }, cyl{ .72, .72, .004, r=0, sides=24, at={ -.8, 0, -2.2 } }, cyl{ .72, .72, .004, r=0, sides=24, at={ .8, 0, -2.2 } }, cyl{ .62, .62, .004, r=0, sides=24, at={ 2.2, 0, -1.1 } } } }, 117, 10)
  for i = 0, 13 do  -- lights in the ground around it
    local turn = i * math.pi / 7
    land[#land + 1] = at(group{ light=i % 2 == 0 and { at={ 0, .5, 0 }, r=2.6 } or nil, cyl{ .13, .13, .036, r=0, sides=10, col="lamp", pat="glow" } }, 117 + 11.3 * math.cos(turn), 10 + 11.3 * math.sin(turn))
  end
  for i, z in ipairs{ -8, 10, 28 } do land[#land + 1] = at(tree_ring(group{ scale=i == 2 and 1.1 or 1.6, statue(({ "lion", "elephant", "rabbit" })[i], i == 2 and "leaf" or "leaf2") }, "white", { "rose", "yellow", "white" }), 131, z, 15) end
  -- wall, arch and turnstile
  for _, side in ipairs{ { -72, -7.6 }, { 28.6, 33.6 }, { 40.4, 84 } } do
    local long = side[2] - side[1]
    land[#land + 1] = at(group{ box{ long / 2, .62, .34, r=.05, col="cream" }, box{ long / 2, .12, .5, r=.05, at={ 0, .6, 0 }, col="cap" } }, 84, (side[1] + side[2]) / 2, 0)
    for z = side[1] + 1.5, side[2] - 1, 5.4 do land[#land + 1] = at(group{ box{ .5, .84, .5, r=.06, col="white" }, ball{ .24, .24, .24, at={ 0, .82, 0 }, col="yellow" } }, 84, z) end
    for z = side[1] + 2, side[2] - 2, 3.1 do land[#land + 1] = at(bush(1, z % 2 < 1 and "leaf" or "leaf3"), 86, z, z * 50) end
  end
  land[#land + 1] = at(zoo_arch(17.6), 84, 10.5)
  land[#land + 1] = at(group{ rep={ 2, 3.1, 0, 0, group{ at={ -1.55, 0, 0 }, cyl{ .14, .12, .8, col="teal" }, ball{ .15, .15, .15, at={ 0, .76, 0 }, col="yellow" } } }, box{ 1.9, .026, 1.2, r=0, col="teal2" } }, 84, 37)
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
  { stairs, 121.4, -33.5, 180 }, { stairs, 121.4, 51.5, 180 },
  { function() return fountain() end, 99, 62, 0, 1.9 },
  { function() return tree_ring(group{ scale=1.05, statue("elephant", "leaf") }, "white", { "rose", "yellow", "white" }) end, 121, 68, 25, 1.3 },
  { function() return tree_ring(group{ scale=1.3, statue("giraffe", "leaf") }, "white", { "rose", "yellow", "white" }) end, 101, -22, 20, 1.1 },
  { function() return stall("rose", ice_cone()) end, 92, 48.5, 10, 1.2 }, { function() return stall("teal", ball{ .07, .07, .07, col="orange" }) end, 91, 76, -8, 1.2 },
  { function() return balloons(1.9, 7) end, 105, 47, 0, 1.1 }, { function() return cafe_table("yellow", "teal") end, 92, 56, 0, 1.1 }, { function() return cafe_table("rose", "yellow") end, 92, 68.5, 0, 1.1 },
  { function() return bench(1.6, "teal") end, 106, 56, 90, 1.1 }, { function() return bench(1.6, "teal") end, 106, 68, 90, 1.1 },
  { function() return lamp_post(1.3) end, 108, 44 }, { function() return lamp_post(1.3) end, 108, 76 }, { function() return lamp_post(1.3) end, 92, -16 },
  { function() return lamp_post(1.3) end, 132, 62 },
  { function() return flag "teal" end, 88, -9, 0, 1.4 }, { function() return flag "rose" end, 88, 30.5, 0, 1.4 },
}

function ice_cone() return group{ cone{ .06, .16, rot={ 180, 0, 0 }, at={ 0, .16, 0 }, col="wood" }, ball{ .08, .08, .08, at={ 0, .14, 0 }, col="blossom" } } end

-- What stands between the rows of cars, more with each level.
function parking_scenery(level)
  local scenery = group{}
  local function add(prop, x, z, turn, size) scenery[#scenery + 1] = at(prop, x - 160.5, z - 10, turn, size) end
  local function island(x, z, plant)
    add(group{ box{ 1.7, .18, 1.1, r=.07, col="white" }, box{ 1.5, .2, .9, r=.05, col="leaf3" }, put(plant, 0, 0, 0, .18) }, x, z)
    if level > 3 then add(flowers("rose", "yellow", "white"), x + .5, z + 1.2, 0, 1.1) end
  end
  for i, z in ipairs{ -11, 10, 31 } do
    for k, x in ipairs{ 143.6, 177.4 } do
      island(x, z, level < 2 and bush(.8) or level > 6 and group{ scale=.8, statue(({ "bear", "rabbit", "lion", "elephant", "swan", "deer" })[i * 2 + k - 2], "leaf") } or (i + k) % 2 == 0 and tree(.85, "blossom", "rose") or tree(.85))
    end
    for k = 0, 2 do if level > k + 2 then add(lamp_post(1.3), 150.5 + k * 10, z) end end
    if level > 5 then
      local function high(x) return { -(z - 10) / 2, 1.75, (x - 160.5) / 2 } end
      for k = 0, 1 do scenery[#scenery + 1] = light_string(high(150.5 + k * 10), high(160.5 + k * 10), "wood3", { ball{ .06, .08, .06, at={ 0, -.12, 0 }, col="lamp", pat="glow" }, ball{ .06, .08, .06, at={ 0, -.12, 0 }, col="#ffd0a0", pat="glow" } }, .6, true) end
    end
  end
  if level > 7 then for _, z in ipairs{ -31.4, 51.4 } do for _, x in ipairs{ 144, 177 } do add(flag(x < 150 and "rose" or "teal"), x, z, 0, 1.6) end end end
  return scenery
end

-- The roots of the scene that stand there whatever the save holds: land, ticket windows and signs.
function always_there()
  local gates = { name="gates" }
  for number = 1, 8 do gates[number] = with(entry_gate(number, number == 1), { at={ 92, 0, 10 + 4 * (number - 4.5) }, rot={ 0, 90, 0 }, scale=2 }) end
  local sign = with(parking_sign(48), { name="parking_01", at={ 43, 2.6, -42 }, rot={ -38, 90, 0 }, scale=2.2 }, { { name="Center" } })
  return { { name="land", zoo_model(forecourt()) }, gates, { name="damen", at={ 92, 0, 10 }, { name="damen_02", { name="Center" } }, { name="west_damen", { name="Center" } }, sign } }
end
