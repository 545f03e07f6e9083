-- The cross-road game: roads, the three places that lie between them, where the team sets out and the feast at the end.
-- All of them stand on their middle; the animals walk along x = 0 at height 0, away from the player. Beside a road
-- nothing is high enough to hide a car: what is 1 high stands at least 1 before it.

animal_length = 1.2    -- what one animal takes in the column
strip_depth = 19       -- the longest column, fifteen animals, takes 15.3 lengths; the rest keeps it clear of the cars behind
lane_depth = 2
reach = 38             -- half the length of a road, more than a window of 16:9 shows
local far = 60         -- plain ground goes on for those who have a wider one
local half = strip_depth / 2

function road_depth(lanes) return lanes * lane_depth end

-- Copies of one prop at {x, z, turn, scale}.
local function each(places, prop) return group{ copies=places, prop } end

-- Places along a road, `gap` apart from `first` to its end on both sides, more or less at z. Further ones may be given.
local function row(z, gap, first, spread, seed, more)
  local places = more or {}
  for i = 0, math.floor((reach - first) / gap) do
    for side = -1, 1, 2 do
      local n = i * 2.3 + side * 1.7 + seed
      places[#places + 1] = { side * (first + i * gap + gap * .3 * math.sin(n)), z + spread * math.sin(n * 2.1), n * 70, 1 + .16 * math.sin(n * 3) }
    end
  end
  return places
end

-- Single pieces: what, x, z, turn, size.
local function furnish_strip(strip, height, pieces)
  for _, piece in ipairs(pieces) do
    strip[#strip + 1] = put(group{ scale=piece[5], piece[1] }, piece[2], piece[3], piece[4], height)
  end
end

---- Roads

-- At both ends of a road: where cars come and go they are out of sight, however wide the window is.
local function garage(depth, col)
  local long, high, wide = 4.4, 2.9, depth + .7
  local house = group{ box{ long, high, wide, r=.08, col="cream" }, box{ long + .5, .3, wide + .5, r=.12, at={ 0, high, 0 }, col=col },
    box{ long + .04, .5, wide + .04, r=.02, at={ 0, high - .55, 0 }, col="white" }, box{ long + .02, high - .8, depth - .1, r=0, col="#5b4f66" } }
  for side = -1, 1, 2 do house[#house + 1] = group{ rep={ 3, 1.3, 0, 0, box{ .8, .8, .1, r=.03, at={ -1.3, 1.1, side * wide / 2 }, col="#8fd0e6" } } } end
  return house
end

-- Of 1 to 6 equal lanes. The team waits before the red line; paws show the way over.
function crossing_road(lanes)
  local depth = road_depth(lanes)
  local road = group{ box{ far * 2, .02, depth, r=0, at={ 0, -.01, 0 }, col="grass", pat="grass" },
    put(garage(depth, "teal"), -reach, 0), put(garage(depth, "rose"), reach, 0),
    box{ reach * 2, .04, depth, r=0, at={ 0, -.01, 0 }, col="#a595a8" },
    group{ rep={ 2, 0, 0, depth - .14, box{ reach * 2, .046, .14, r=0, at={ 0, -.01, .07 - depth / 2 }, col="white" } } },
    box{ 2.5, .045, depth, r=0, at={ 0, -.01, 0 }, col="#bdafbc" },
    box{ 2.5, .052, .22, r=0, at={ 0, -.01, depth / 2 - .11 }, col="red" } }
  for lane = 1, lanes - 1 do road[#road + 1] = group{ rep={ reach // 2 - 1, 2, 0, 0, 2, reach + 1, 0, 0,
    box{ 1, .045, .1, r=0, at={ 1.5 - reach, -.008, lane * lane_depth - depth / 2 }, col="#f4ecdf" } } } end
  for i = 0, lanes * 2 - 1 do
    road[#road + 1] = put(paw(1.25, "white"), i % 2 * .8 - .4, depth / 2 - .6 - i * (depth - 1.1) / (lanes * 2 - 1), i % 2 * 16 - 8, -.004)
  end
  return road
end

local function pavement(z) return box{ far * 2, .05, .55, r=.01, at={ 0, -.004, z }, col="cream", pat="tile", ps=.55 } end

local function crossing_sign()
  return group{ cyl{ .05, .04, 1, col="white" }, group{ at={ 0, .8, .05 }, rot={ -25, 0, 0 }, box{ .74, .74, .07, r=.06, col="white" },
    box{ .62, .62, .05, r=.05, at={ 0, .06, .03 }, col="#3f8fe0" }, group{ at={ 0, .34, .07 }, rot={ 90, 0, 0 }, paw(1, "white") } } }
end

---- Between the roads

-- Ground with the way of the animals over it: always paler than they are.
local function ground(col, way, pattern, cell)
  return group{ box{ far * 2, .04, strip_depth, r=0, at={ 0, -.02, 0 }, col=col, pat="grass" },
    box{ 2.7, .046, strip_depth, r=0, at={ 0, -.012, 0 }, col=way, pat=pattern, ps=cell } }
end

local function flower_ribbon(col, col2, length)
  return group{ box{ length, .07, .7, r=.03, at={ 0, -.02, 0 }, col="#c98f62" },
    group{ rep={ length // .3, .3, 0, 0, 2, .12, 0, .3, ball{ .14, .13, .14, sides=8, at={ .2 - length / 2, .02, -.15 }, col=col } } },
    group{ rep={ length // .6, .6, 0, 0, ball{ .12, .14, .12, sides=8, at={ .35 - length / 2, .06, 0 }, col=col2 } } } }
end

-- A walk through a park, with a band stand, a picnic and a fountain.
local function park()
  local strip = ground("grass", "#f9e3bd", "cobble", .45)
  for side = -1, 1, 2 do
    strip[#strip + 1] = group{ rep={ 2, 0, 0, 8.4, box{ .42, .3, 5.4, r=.13, at={ side * 1.75, -.03, -3.9 }, col="leaf" } } }
    strip[#strip + 1] = group{ rep={ 3, 0, 0, 5, put(lamp_post(1.1), side * 2.2, -3.2) } }
    strip[#strip + 1] = box{ far - 1.4, .044, 1.5, r=0, at={ side * (far + 1.3) / 2, -.012, .3 }, col="#f9e3bd", pat="cobble", ps=.45 }
    strip[#strip + 1] = put(flower_ribbon(side < 0 and "red" or "yellow", "white", 7.2), side * 6.6, -6.9)
    strip[#strip + 1] = put(flower_ribbon(side < 0 and "purple" or "rose", "yellow", 7.2), side * 6.6, -6)
  end
  furnish_strip(strip, 0, { { pavilion "rose", 7.4, 4.4, -8, 1.3 }, { picnic(), -5, -2.6, 12, 1.5 }, { fountain(), -6.2, 5, 0, 1.5 },
    { balloons(2, 6), 3.5, -2.2, 0, 1.2 }, { stall("teal", balloon("rose", .3)), 5.3, -2.2, -8, 1.3 },
    { bench(1.5, "red"), -4, 1.8, 0, 1.2 }, { bench(1.5, "red"), 4, 1.8, 0, 1.2 } })
  strip[#strip + 1] = each(row(6, 4.6, 12, 1.4, 0, { { -9.6, 2.6, 0, 1.5 }, { -3.6, 7.2, 60, 1.3 }, { 11.6, 1.9, 90, 1.5 },
    { -9, -2.2, 50, 1.4 }, { 4, 7.6, 130, 1.2 } }), tree())
  strip[#strip + 1] = each(row(-2.6, 5.2, 13, 1.2, 2, { { 10, -3, 20, 1.4 } }), tree(1, "leaf3", "leaf"))
  strip[#strip + 1] = each(row(-4.7, 3.1, 3.6, .3, 1), bush(.8))
  return strip
end

local function boat(col)
  return group{ box{ 1, .42, 2.3, r=.2, col=col }, box{ .74, .04, 1.95, r=.02, at={ 0, .4, 0 }, col="#f7dcb0", pat="plank", ps=.4 },
    rep={ 2, 0, 0, .8, box{ .84, .06, .26, r=.02, at={ 0, .45, -.4 }, col="wood2" } } }
end

-- A river with boats and a long wooden bridge.
local function river()
  local bank, water = 2.6, -.34
  local wide = strip_depth - bank * 2
  local strip = group{ water={ -far, -wide / 2 - .4, far, wide / 2 + .4, water },
    box{ far * 2, .05, wide + 1, r=0, at={ 0, -.6, 0 }, col="#4fbcc6" } }
  for side = -1, 1, 2 do
    local shore = side * wide / 2
    strip[#strip + 1] = box{ far * 2, .6, bank, r=.02, at={ 0, -.58, side * (half - bank / 2) }, col="grass", pat="grass" }
    strip[#strip + 1] = box{ 2.7, .046, bank, r=0, at={ 0, -.012, side * (half - bank / 2) }, col="#f9e3bd", pat="cobble", ps=.45 }
    strip[#strip + 1] = each(row(shore, 1.15, 2.2, .2, side), ball{ .62, .34, .42, at={ 0, -.5, 0 }, sides=10, col="stone2" })
    strip[#strip + 1] = each(row(shore - side * .25, 2.7, 3, .25, side * 2), group{ at={ 0, water, 0 }, reeds(1.5) })
    strip[#strip + 1] = group{ rep={ 8, 0, 0, 1.9, group{ at={ side * 1.4, 0, -6.65 }, cyl{ .1, .09, 1.2, at={ 0, -.6, 0 }, col="wood3" },
      ball{ .15, .15, .15, at={ 0, .54, 0 }, col="lamp", pat="glow" } } } }
    strip[#strip + 1] = box{ .08, .08, wide + .2, r=.03, at={ side * 1.4, .4, 0 }, col="wood2" }
  end
  strip[#strip + 1] = group{ rep={ 35, 0, 0, .4, box{ 2.9, .1, .37, r=.03, at={ 0, -.06, -6.8 }, col="#f7dcb0", pat="plank", ps=.9 } } }
  furnish_strip(strip, -.5, { { boat "red", 5.4, 1.6, 62, 1.2 }, { boat "teal", -6.6, -1.6, -70, 1.2 }, { boat "yellow", 9.6, -3.6, 80, 1.2 },
    { rubber_duck(), -4.2, 3, 40, 5 }, { rubber_duck(), -5.7, 3.9, 60, 3 }, { rubber_duck(), 3.9, -3.4, -40, 3.4 },
    { flamingo(), 3.4, 5.6, -30, 1.6 }, { flamingo(), 4.7, 5.2, 70, 1.5 }, { flamingo(), -8.6, 5.4, 20, 1.6 } })
  strip[#strip + 1] = each(row(3.4, 3.3, 2.8, 2, 5, row(-2.4, 2.9, 3, 2.2, 3)), group{ at={ 0, water, 0 },
    cyl{ .42, .42, .05, r=0, sides=12, at={ 0, .02, 0 }, col="leaf" }, ball{ .16, .14, .16, at={ .06, .04, 0 }, col="blossom" } })
  strip[#strip + 1] = each(row(half - 1.5, 2.2, 3, .3, 2), bush(.9, "leaf3"))
  strip[#strip + 1] = each(row(1.6 - half, 1.7, 2.8, .3, 4), flowers("white", "purple", "yellow"))
  return strip
end

-- Cherry trees in blossom around two ponds, and somebody in the hot spring.
local function blossoms()
  local strip = ground("#b9d97c", "#fff0da", "tile", .9)
  local koi = group{ at={ 0, .045, 0 }, ball{ .1, .03, .26, sides=8, col="orange" }, ball{ .07, .035, .1, sides=8, at={ 0, 0, .06 }, col="white" },
    ball{ .09, .02, .07, sides=6, at={ 0, 0, -.26 }, col="orange" } }
  local lily = group{ at={ 0, .03, 0 }, cyl{ .3, .3, .02, r=0, sides=12, col="leaf" }, ball{ .13, .12, .13, at={ .04, 0, 0 }, col="white" } }
  for side = -1, 1, 2 do
    local x, z = side * 7.1, -1 - side * 1.4
    strip[#strip + 1] = lake({ { x, z, 2 }, { x + side * 2.3, z - 1, 1.7 }, { x - side * 1.7, z - 1.1, 1.3 } }, "#d4e59a")
    strip[#strip + 1] = each({ { x - .6, z + .7, 40 }, { x + .5, z - .3, 110 }, { x - 1.4, z - 1.3, 200 }, { x + 1.4, z - 1.2, 300 } }, koi)
    strip[#strip + 1] = each({ { x + 1, z + .9, 0 }, { x - 1.9, z - .3, 90, 1.2 }, { x + .3, z - 1.5, 50, .9 } }, lily)
    strip[#strip + 1] = group{ rep={ 4, 0, 0, 4.2, put(stone_lantern(1.25), side * 1.95, -6.2) } }
  end
  local cherries, petals = row(-4, 4.8, 14, 1, 2, row(4, 4.8, 14, 2, 0, { { -3.7, 7.4, 0, 1.4 }, { -9.4, 5.6, 70, 1.6 }, { -4.4, -4, 30, 1.3 },
    { -10, -4.6, 100, 1.4 }, { 3.9, 1, 60, 1.3 }, { 11.4, 1.6, 10, 1.5 }, { 3.7, -5, 140, 1.15 }, { 10.6, -5.4, 80, 1.2 } })), {}
  for i, at in ipairs(cherries) do petals[i] = { at[1] + .3, at[2] + .2, at[3], at[4] } end
  strip[#strip + 1] = each(cherries, tree(1, "blossom", "#fbd3dc"))
  strip[#strip + 1] = each(petals, group{ at={ 0, -.005, 0 }, col="#fbd8d3", pat="grass", cyl{ .85, .85, .03, r=0, sides=16 },
    cyl{ .5, .5, .029, r=0, sides=12, at={ .7, 0, .4 } }, cyl{ .4, .4, .028, r=0, sides=12, at={ -.7, 0, .5 } } })
  furnish_strip(strip, 0, { { hot_spring(), 6.3, 5.3, 0, 1.25 }, { paper_lantern(), 9.2, 5.2, 180, 1.3 }, { cushions "white", -6.6, 4.3, 0, 1.1 } })
  strip[#strip + 1] = each(row(-6.9, 1.9, 2.9, .3, 1), bush(.8, "rose"))
  return strip
end

-- `number` is 1 to 3.
function walk_strip(number)
  local strip = ({ park, river, blossoms })[number]()
  for side = -1, 1, 2 do
    strip[#strip + 1] = pavement(side * (half - .275))
    strip[#strip + 1] = put(crossing_sign(), side * 1.75, 1.75 - half)
  end
  return strip
end

---- Start and finish

-- Behind the first strip: somebody has forgotten to shut the zoo. 8 deep.
function open_back_gate()
  local yard = group{ box{ far * 2, .04, 8, r=0, at={ 0, -.02, 0 }, col="grass", pat="grass" },
    box{ 2.7, .046, 8, r=0, at={ 0, -.012, 0 }, col="stone", pat="cobble", ps=.45 } }
  for side = -1, 1, 2 do
    yard[#yard + 1] = group{ rep={ 18, side * 1.55, 0, 0, put(hedge(), side * 2.8, -3.3) } }
    yard[#yard + 1] = put(group{ cyl{ .24, .2, 1.5, r=.04, col="white" }, ball{ .28, .26, .28, at={ 0, 1.45, 0 }, col="yellow" } }, side * 1.75, -3.3)
    yard[#yard + 1] = put(box{ 1.5, .9, .1, r=.04, at={ .75, .1, 0 }, col="teal", pat="plank", ps=.26 }, side * 1.75, -3.3, side > 0 and 60 or 120)
  end
  yard[#yard + 1] = each(row(0, 3.4, 4, 1, 0), tree(1.3))
  return yard
end

-- Where the team ends up: the first ten fill two rows, the others the wings, the last one the front, so that nobody has
-- to walk through somebody who already stands. They gather under the arch of balloons.
finish_depth, finish_gather, finish_places = 20, { 0, 5.4 }, {}
for back = 0, 1 do
  for i = -2, 2 do finish_places[#finish_places + 1] = { i * 1.9, -4.7 + back * 2.8 + .14 * i * i } end
end
for _, at in ipairs{ { -7.4, -2.8 }, { 7.4, -2.8 }, { -5.8, -.4 }, { 5.8, -.4 }, { 0, 1 } } do finish_places[#finish_places + 1] = at end

local function cake()
  local tiers = group{ cyl{ 1.5, 1.4, .5, r=.1, sides=26, col="white" } }
  for i, col in ipairs{ "blossom", "cream", "rose" } do
    local r, y, berries = 1.6 - i * .35, i * .62 - .14, 14 - i * 2
    tiers[#tiers + 1] = cyl{ r, r * .97, .62, r=.09, sides=24, at={ 0, y, 0 }, col=col }
    add_each(tiers, berries, function(n)
      local turn = n * 2 * math.pi / berries
      return ball{ .13, .12, .13, sides=8, at={ r * .93 * math.cos(turn), y + .52, r * .93 * math.sin(turn) }, col=n % 2 == 0 and "red" or "white" }
    end)
  end
  return add_each(tiers, 5, function(n) return group{ at={ .3 * math.cos(n * 1.26), 2.3, .3 * math.sin(n * 1.26) },
    cyl{ .04, .04, .34, sides=6, col=n % 2 == 0 and "teal" or "yellow" }, ball{ .05, .09, .05, at={ 0, .35, 0 }, col="lamp", pat="glow" } } end)
end

-- An arch of balloons, a carpet for the team, and a cake.
function finish()
  local cols = { "rose", "orange", "yellow", "leaf2", "teal", "blue", "purple" }
  local arch = group{ light={ at={ 0, 1.6, .8 }, r=4 } }
  for i = 0, 26 do
    local x, y = math.cos(math.pi * i / 26), math.sin(math.pi * i / 26)
    arch[#arch + 1] = ball{ .34, .34, .34, sides=11, at={ 2.9 * x, 2.7 * y - .05, i % 2 * .16 }, col=cols[i // 2 % 7 + 1] }
    if i % 2 == 0 then arch[#arch + 1] = ball{ .22, .22, .22, sides=9, at={ 2.62 * x, 2.42 * y, .2 }, col="white" } end
  end
  local meadow = group{ box{ far * 2, .04, 50, r=0, at={ 0, -.02, finish_depth / 2 - 25 }, col="grass", pat="grass" },
    pavement(finish_depth / 2 - .275), box{ 2.7, .046, 4.4, r=0, at={ 0, -.012, 7.6 }, col="stone", pat="cobble", ps=.45 },
    cyl{ 9, 9, .025, r=0, sides=44, at={ 0, 0, -2.4 }, col="white" },
    cyl{ 8.7, 8.7, .03, r=0, sides=44, at={ 0, 0, -2.4 }, col="#fbdcb4", pat="check", ps=1.2 } }
  for i, place in ipairs(finish_places) do meadow[#meadow + 1] = put(group{ cyl{ .74, .74, .037, r=0, sides=20, col=cols[i % 7 + 1] },
    put(paw(1.4, "white"), 0, 0, 180, -.021) }, place[1], place[2]) end
  furnish_strip(meadow, 0, { { arch, finish_gather[1], finish_gather[2], 0, 1 }, { balloons(2.2, 6), -4.2, 5.6, 0, 1.2 },
    { balloons(2.2, 6), 4.2, 5.6, 0, 1.2 }, { flag "rose", -7.2, 5.2, 0, 1.3 }, { flag "teal", 7, 5.2, 0, 1.3 }, { cake(), 0, -8.3, 0, 1.25 },
    { stall("rose", balloon("yellow", .3)), -4.6, -9, 12, 1.3 }, { stall("teal", balloon("orange", .3)), 4.6, -9, -12, 1.3 },
    { tent "purple", -9.2, -8.6, 30, 1.3 }, { tent "orange", 9.2, -8.6, -30, 1.3 }, { hot_air_balloon(), -5.2, -17.5, 0, 1.3 },
    { tree(1, "blossom", "rose"), -9.4, 3.6, 0, 1.5 }, { tree(), 9.6, 3.4, 40, 1.5 } })
  for i = 1, 11 do meadow[#meadow + 1] = put(flowers(cols[i % 7 + 1], "white", "yellow"), 9.6 * math.cos(i * .57 + 3.1),
    9.6 * math.sin(i * .57 + 3.1) - 2.4) end
  meadow[#meadow + 1] = each(row(-13, 3.6, 1.6, 1.2, 0), tree(1.5))
  meadow[#meadow + 1] = each(row(-18, 3.9, 2.6, 1.6, 2), tree(1.6, "blossom", "rose"))
  return meadow
end

---- Templates: the player looks along +z, as the team walks

-- A road or a strip with the box that tells its size.
function way_model(shape, depth)
  return { Collider={ size={ reach * 2, .1, depth } }, still(shape, { name="ground", rot={ 0, 180, 0 } }) }
end

-- Where everybody gathers and stops, in the order of the team.
function finish_model()
  local model, stops = way_model(finish(), finish_depth), { name="AnimalStopSpot" }
  for i, place in ipairs(finish_places) do stops[i] = { name="stop_" .. i - 1, at={ -place[1], 0, -place[2] } } end
  local x, z = -finish_gather[1], -finish_gather[2]
  local confetti = { name="EndEffectNodeName", at={ x, 0, z } }  -- from the arch, and from behind the team
  for i, place in ipairs{ { -2.6, 2.6, 0 }, { 2.6, 2.6, 0 }, { -6, 1, 9 }, { 6, 1, 9 } } do
    confetti[i] = { at=place, scale=3, Particles={ kind="paper", burst=34, life=1.7, speed=4, size=.08,
      spread={ .2, .1, .1 }, colour={ "#ff5f6d", "#ffc93c", "#35bfc0", "#ffffff", "#b98aef", "#ff8fb8" },
      loop=false, playOnAwake=false } }
  end
  return with(model, { stops, { name="AnimalGatherSpot", at={ x, 0, z } }, confetti })
end
