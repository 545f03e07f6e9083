-- A furnished stage with its crowd, for looking at the renderer.
local stills = {}
local function add(prop) stills[#stills + 1] = prop end
local function place(...) add(put(...)) end
local function each(list, f) for i, entry in ipairs(list) do f(i, table.unpack(entry)) end end
local function alternate(i, even, odd) return i % 2 == 0 and even or odd end

---- Ground and floors
add(plane{ 60, 70, at={-4, -.05, 2}, col="grass", pat="grass" })
each({
  { -30, 17.0, 20, 20.4, "stone2", "cobble", .5, .02 }, { -10.2, 8.0, -5.4, 17.1, "stone", "cobble", .45, .025 },
  { -12.3, 7.7, -2.4, 13.0, "stone", "cobble", .45, .028 }, { -12.3, -7.3, 3.4, 7.8, "tile", "tile", .62, .03 },
  { -3.0, -15.0, -.9, -7.2, "tile", "tile", .62, .03 }, { -12.2, -14.9, -2.9, -7.3, "#f3d3a0", "check", .7, .035 },
  { -10.4, -4.4, -4.5, 3.35, "wood", "plank", .3, .045 }, { 0, -2.7, 3.3, 5.6, "mat", "plank", .55, .045 },
  { -.6, -6.9, 3.3, -3.2, "wood2", "plank", .24, .045 }, { -12.2, 4.6, -8.8, 7.6, "blue", "check", .4, .045 },
  { -6.4, 4.6, -2.8, 7.6, "pink", "check", .4, .045 }, { -12.2, -7.2, -3.3, -5.2, "aqua", "mosaic", .2, .045 },
}, function(_, ...) add(floor_area(...)) end)

---- Walls
each({
  { -12.35, -15, -12.35, 7.8 }, { -12.35, -15.0, -.8, -15.0 }, { -.8, -15, -.8, -7.3 }, { -2.95, -12.1, -2.95, -7.3 }, { 3.45, -7.2, 3.45, 5.8 },
  { -.8, -7.2, 3.45, -7.2 }, { -.7, -2.95, 3.45, -2.95 }, { -.15, 1.0, -.15, 5.7 }, { -.15, 5.75, 3.45, 5.75 }, { -.15, -2.9, -.15, -1.5 },
  { -.7, -7.2, -.7, -5.6 }, { -.7, -4.3, -.7, -2.95 }, { -12.35, 7.75, -11.8, 7.75 }, { -10.5, 7.75, -8.8, 7.75 }, { -8.75, 4.6, -8.75, 5.3 },
  { -8.75, 7.1, -8.75, 7.75 }, { -12.3, 4.5, -8.7, 4.5 }, { -6.45, 4.5, -2.7, 4.5 }, { -6.45, 4.5, -6.45, 5.6 }, { -6.45, 7.0, -6.45, 7.75 },
  { -6.45, 7.75, -5.2, 7.75 }, { -3.8, 7.75, -2.7, 7.75 }, { -2.7, 4.5, -2.7, 7.75 },
}, function(_, x0, z0, x1, z1) add(wall(x0, z0, x1, z1, .5)) end)

---- Pool
add(pool(-9.45, -3.38, -5.21, 2.48))
place(group{ box{ .5, .5, .4, r=.08, col="stone2" }, box{ .34, .3, .34, r=.06, at={.02, .45, 0}, col="stone" }, cyl{ .06, .06, .4, at={0, .55, .15}, rot={80, 0, 0}, col="wood" } }, -7.33, -3.55)
place(rubber_duck(), -7.1, .9, 30, .38)
place(rubber_duck(), -7.7, -1.4, 200, .38)
for i = 0, 3 do place(bucket(), -9.62, -2.9 + i * 1.7, 0, .39) end
place(towels(), -5.04, -2.9, 90, .39)
place(towels(), -5.04, 2.2, 90, .39)
each({ { -10.75, 3.55, -3.7, 3.55, 16 }, { -10.75, -4.2, -3.7, -4.2, 16 }, { -10.75, -4.2, -10.75, 3.55, 17 }, { -3.7, -4.2, -3.7, 3.55, 17 } },
  function(_, ...) add(festoon(...)) end)
each({ { -10.75, 3.55 }, { -3.7, 3.55 }, { -10.75, -4.2 }, { -3.7, -4.2 } }, function(_, x, z) place(lamp_post(1.08), x, z) end)
place(palm(1.1), -11.7, -2.6)
place(palm(1.1), -11.7, 2.6)
place(bench(1.8), -11.6, 0, 90)
place(plant(.9), -3.3, -3.0)

---- Showers
add(box{ 9.2, 1.15, .2, r=.03, at={-7.65, 0, -7.25}, col="aqua", pat="mosaic", ps=.25 })
add(box{ 9.3, .1, .3, r=.04, at={-7.65, 1.15, -7.25}, col="white" })
for i, x in ipairs{ -4.07, -5.81, -7.51, -9.26, -11.01 } do
  place(shower(), x, -6.61)
  place(stool(alternate(i, "pink", "yellow")), x + .52, -6.5)
  place(bucket(), x + .5, -6.15)
end
for _, x in ipairs{ -3.2, -4.94, -6.66, -8.38, -10.13, -11.95 } do
  add(box{ .1, .85, 1.15, r=.035, at={x, 0, -6.62}, col="white" })
  add(box{ .13, .07, 1.2, r=.03, at={x, .84, -6.62}, col="teal" })
end
for _, x in ipairs{ -4.9, -8.4 } do add(group{ at={x, 1.3, -7.1}, light={ at={0, 0, .5}, r=2.4 }, ball{ .12, .12, .12, col="lamp", pat="glow" } }) end

---- Massage room
for i, z in ipairs{ -1.78, -.27, 1.35, 2.93, 4.49 } do
  place(massage_bed(({ "pink", "aqua", "yellow", "purple", "pink" })[i]), 1.62, z)
  place(group{ light={ at={-.2, .6, 0}, r=1.5 }, box{ .3, .34, .3, r=.03, col="wood2" }, cyl{ .04, .05, .12, r=.01, at={0, .34, 0}, col="rose" },
    ball{ .05, .05, .05, at={.08, .34, .06}, col="lamp", pat="glow" } }, 2.95, z - .2)
end
place(palm(1), 3.0, 5.3)
place(plant(1), .25, 5.3)
place(plant(.9, "leaf3"), .3, -2.55)
place(lamp_post(.9), 3.05, -2.5)
place(lamp_post(.9), .2, 2.1)

---- Sauna
each({ { 3.5, .5, 1.4, -6.55 }, { .5, 2.6, 3.0, -5.0 }, { 2.6, .45, 1.2, -3.5 } },
  function(_, w, d, x, z) add(box{ w, .28, d, r=.03, at={x, 0, z}, col="wood", pat="plank", ps=.16 }) end)
place(sauna_stove(), -.2, -6.4)

---- Restaurant
each({ { -10.05, -13.0 }, { -10, -10.1 }, { -7.4, -12.9 }, { -7.4, -10.2 }, { -4.75, -10.2 } },
  function(i, x, z) place(round_carpet(1, alternate(i, "#9fd3c4", "#f0a58f")), x, z) end)
each({ { -10.01, -12.46, -10.07, -13.6 }, { -10.01, -9.52, -10, -10.7 }, { -7.43, -12.37, -7.4, -13.5 }, { -7.41, -9.62, -7.4, -10.75 }, { -4.83, -9.58, -4.7, -10.75 } },
  function(i, seat_x, seat_z, x, z)
    place(laid_table(alternate(i, "white", "wood")), x, z + .3)
    place(chair(alternate(i, "teal", "red")), seat_x, seat_z)
    place(chair(alternate(i, "teal", "red")), x + .75, z + .2)
  end)
each({ { palm(1.1), -11.8, -14.4 }, { palm(1.1), -3.5, -14.4 }, { plant(1), -11.8, -8.0 }, { plant(1), -3.4, -7.9 }, { lamp_post(1), -8.7, -14.4 }, { lamp_post(1), -11.7, -11.2 } },
  function(_, ...) place(...) end)

---- Changing rooms
for i = 0, 5 do
  place(locker(alternate(i, "teal", "orange")), -11.85 + i * .56, 4.82)
  place(locker(alternate(i, "rose", "yellow")), -5.95 + i * .56, 4.82)
end
each({ { bench(1.5), -9.9, 5.75 }, { towels(), -10.2, 5.75, 0, .31 }, { bench(1.4), -5.6, 5.7 }, { bucket(), -5.2, 5.7, 0, .31 },
  { plant(.8), -9.05, 7.4 }, { plant(.8), -3.05, 7.35 }, { stool "pink", -3.1, 6.3 } }, function(_, ...) place(...) end)

---- Check-out
add(box{ .5, .56, 3.3, r=.05, at={-4.8, 0, 10.9}, col="wood2", pat="plank", ps=.2 })
add(box{ .62, .08, 3.42, r=.035, at={-4.8, .56, 10.9}, col="cream" })
for _, z in ipairs{ 11.949, 11.256, 10.461, 9.778 } do place(cash_register(), -4.78, z, 0, .64) end
add(box{ .2, 1.0, 3.1, r=.03, at={-3.3, 0, 10.9}, col="wood", pat="plank", ps=.25 })
for i = 0, 3 do
  for j = 0, 1 do place(cyl{ .06, .07, .2, r=.02, col=({ "rose", "teal", "yellow", "purple" })[(i + j) % 4 + 1] }, -3.3, 9.7 + i * .8 + j * .35, 0, 1.0) end
end
each({ { palm(1), -3.4, 13.0 }, { plant(1), -4.8, 8.75 }, { lamp_post(1), -4.9, 13.1 }, { vending_machine(), -3.28, 1.55 }, { plant(1), -.65, 3.9 } },
  function(_, ...) place(...) end)

---- Lounge, fountain, flower beds
add(cyl{ 1.2, 1.2, .05, r=.02, sides=26, at={-1.95, 0, 2.75}, col="white" })
add(cyl{ 1.08, 1.08, .06, r=.02, sides=26, at={-1.95, 0, 2.75}, col="teal" })
add(cyl{ .8, .8, .065, r=.02, sides=24, at={-1.95, 0, 2.75}, col="aqua" })
each({ { sofa "yellow", -1.95, 1.95 }, { sofa "rose", -1.1, 2.9, -90 }, { parasol "red", -2.35, 3.0 }, { fountain(), -10.9, 11.7 },
  { planter(0), -3.4, 13.9 }, { planter(1), -11.6, 13.75 }, { planter(2), -9.9, 13.75 }, { plant(1), -3.3, .3 }, { palm(1), -.6, 5.3 }, { plant(1), -.65, 1.4 } },
  function(_, ...) place(...) end)
place(group{ box{ .7, .95, .06, r=.03, rot={-14, 0, 0}, col="wood2" }, box{ .58, .78, .03, r=.015, at={0, .1, .035}, rot={-14, 0, 0}, col="dark" },
  rep={ 4, 0, .14, -.035, box{ .4, .035, .02, r=.008, at={0, .26, .03}, rot={-14, 0, 0}, col="white" } } }, -6.0, 8.35, -8)

---- Gate and hedges
each({ { gate(), -7.9, 14.6 }, { stone_lantern(1.2), -10.6, 15.6 }, { stone_lantern(1.2), -5.2, 15.6 }, { stone_lantern(1), 2.4, 8.6 } }, function(_, ...) place(...) end)
for i = 0, 2 do place(hedge(), -11.2 - i * 1.6, 14.6) end
for i = 0, 8 do place(hedge(alternate(i, "leaf3", "leaf")), -4.6 + i * 1.6, 14.6) end

---- Garden
each({ { tree(1.15, "blossom", "rose"), 1.7, 11.2 }, { tree(1.0), -1.2, 8.9 }, { tree(.95), 3.3, 13.2 }, { tree(1.1, "leaf3", "leaf"), -1.6, 12.9 },
  { bench(1.5), .4, 9.9 }, { bush(1), 3.1, 7.2 }, { bush(.9), -1.9, 10.6 }, { bush(1), .6, 13.4 }, { bench(1.5), 2.3, -10.7 }, { tree(1.1, "blossom", "rose"), 1.8, -9.3 },
  { bush(1.2), .3, -8.6 }, { stone_lantern(1.1), .5, -10.6 }, { tree(1), 2.4, -12.3 }, { bush(1), .6, -13.2 } }, function(_, ...) place(...) end)
add(cyl{ 1.15, 1.15, .12, r=.05, sides=22, at={.3, 0, 7.4}, col="stone2" })
add(cyl{ .98, .98, .02, sides=22, at={.3, .11, 7.4}, col="aqua", pat="mosaic", ps=.3 })
for i = 0, 8 do place(ball{ .17, .12, .15, col=alternate(i, "stone", "stone2") }, .3 + 1.1 * math.cos(i * .7), 7.4 + 1.1 * math.sin(i * .7), i * 40, .04) end
for i = 0, 40 do
  local turn, r = i * 2.399, .35 * math.sqrt(i)
  place(flower(({ "white", "rose", "yellow", "purple" })[i % 4 + 1]), 1.6 + r * 1.17 * math.cos(turn), 10.0 + r * 1.2 * math.sin(turn))
end
for i = 0, 14 do place(ball{ .2, .04, .16, col=alternate(i, "stone", "stone2") }, .2 + .35 * math.sin(i * .9) + i * .19, 14.2 - i * .46, i * 50, -.02) end
place(group{ box{ 2.2, .18, 1.2, r=.06, col="wood3" }, rep={ 6, .34, 0, 0, 3, 0, 0, .32, group{ at={-.85, .1, -.32}, flower "rose" } } }, 1.2, -11.5)

---- Around the house
for i = 0, 9 do
  place(i % 3 == 0 and tree(1.0 + i % 2 * .2) or bush(1.1), -13.6 - i % 2 * .7, -13 + i * 3.1, i * 50)
  place(alternate(i, tree(1.05), bush(1.2)), 4.6 + i % 3 * .7, -13 + i * 3.0, i * 50)
end
for i = 0, 7 do
  place(alternate(i, tree(1.1), bush(1.2)), -12 + i * 2.3, -16.4 - i % 2 * .6, i * 40)
  place(alternate(i, bush(1.1), tree(.9)), -13 + i * 2.7, 21.6 + i % 2 * .5, i * 30)
end
for i = 0, 60 do
  local x, z = -16 + i * 7.31 % 25, -18 + i * 11.7 % 42
  if x < -12.9 or x > 4 or z < -15.6 or z > 21 then
    for j = 0, 2 do place(flower(({ "white", "yellow", "rose" })[i % 3 + 1]), x + j * .17, z + j % 2 * .2) end
  end
end

---- Crowd: {x, z, towards x, towards z, clip, y, soaking=, lying=, showering=, staff=}
local crowd = {}
local function person(x, z, to_x, to_z, clip, y, more)
  local one = more or {}
  one.at, one.to, one.clip = { x, y or .04, z }, { to_x, to_z }, clip
  crowd[#crowd + 1] = one
end
each({
  { -5.62, -2.53, -6.27, -2.46 }, { -5.62, -1.44, -6.4, -1.42 }, { -5.62, -.37, -6.56, -.36 }, { -5.62, .69, -6.42, .72 }, { -5.62, 1.67, -6.35, 1.65 },
  { -6.04, 2.13, -6.03, 1.63 }, { -9.03, -2.71, -7.97, -2.66 }, { -9.03, -1.64, -8.03, -1.6 }, { -9.03, -.54, -7.92, -.52 }, { -9.03, .59, -7.97, .6 },
  { -8.99, 1.69, -7.96, 1.66 }, { -8.34, 2.13, -8.33, 1.63 }, { -7.14, 2.13, -7.12, 1.63 }, { -6.51, -3.01, -6.48, -2.4 }, { -8.07, -3.01, -8.03, -2.4 },
}, function(i, x, z, to_x, to_z) person(x, z, to_x, to_z, i == 4 and "wave" or "soak", i == 4 and -.02 or .05, { soaking=true }) end)
for _, x in ipairs{ -4.07, -5.81, -7.51, -9.26, -11.01 } do person(x, -6.61, x, -7.6, "wash", .05, { showering=true }) end
for i, z in ipairs{ -1.78, -.27, 1.35, 2.93, 4.49 } do
  person(2.2, z, 9, z, "lie", .41, { lying=true })
  if i ~= 2 then person(1.75, z + .56, 1.75, z - 1, "knead", .04, { staff=true }) end
end
for i, z in ipairs{ 11.949, 11.256, 10.461, 9.778 } do
  person(-4.0, z, -9, z, i == 3 and "wave" or "idle", .04, { staff=true })
  person(-5.45, z, 9, z, "idle")
end
each({ { -6.1, 11.949, 9, 11.949 }, { -6.1, 10.461, 9, 10.461 }, { -6.8, 11.949, 9, 11.949 }, { -11.21, 7.234, -11.2, 0 }, { -11.19, 8.07, -11.2, 0 }, { -11.17, 8.97, -11.2, 0 },
  { -10.51, 9.14, -12, 9.1 }, { -9.92, 9.13, -12, 9.1 }, { -4, -4.57, 9, -4.57 }, { -4.93, -4.55, 9, -4.57 }, { -5.86, -4.54, 9, -4.57 }, { -1.03, .08, -1.03, 9 }, { -1.03, -.92, -1.03, 9 } },
  function(_, x, z, to_x, to_z) person(x, z, to_x, to_z, "idle") end)
person(-10.803, 6.555, -10.8, 9, "dance")
each({ { .34, -3.888, 1.4, -5 }, { 1.93, -3.997, 1.9, -5 }, { 2.67, -5.05, 1.4, -5 }, { 1.95, -6.109, 1.9, -5 }, { .35, -6.103, .4, -5 }, { -10.01, -12.46, -10.07, -13.92 },
  { -10.012, -9.52, -10, -10.9 }, { -7.43, -12.37, -7.4, -13.7 }, { -4.827, -9.58, -4.7, -10.97 } },
  function(i, x, z, to_x, to_z) person(x, z, to_x, to_z, "sit", i < 6 and .06 or .02) end)

-- Ways, and how far along them walkers begin.
local ways = {
  { points={ {-8.48, 19.42}, {-8.1, 17.6}, {-7.55, 12.16}, {-8.86, 9.55}, {-9.3, 9.11} }, walkers={ 1.0, 3.4, 6.2, 8.9 } },
  { points={ {7.03, 18.22}, {-2.44, 18.22}, {-7.34, 19.43} }, walkers={ 2, 6.2, 9.5 } },
  { points={ {-5.6, 13.0}, {-7.0, 13.02}, {-7.95, 17.57}, {-7.34, 19.43}, {-2.44, 18.22}, {7.03, 18.22} }, walkers={ 2.2, 4.3 } },
  { points={ {-9.28, 6.55}, {-8.16, 6.0}, {-7.83, 3.51} }, walkers={ 1.2, 2.9 } },
  { points={ {-8.37, -4.06}, {-4.18, -4.06}, {-4.2, 3.0}, {-7.6, 3.1}, {-7.6, 6.3}, {-4.45, 6.35} }, walkers={ 1.6, 6.1, 8.8, 12.6, 15.0 } },
  { points={ {-4.18, -4.2}, {-1.79, -4.06}, {-1.78, -7.79}, {-1.82, -13.18}, {-5.16, -13.18} }, walkers={ 1.8, 5.5, 10 } },
  { points={ {-4.34, 6.28}, {-4.5, 8.3}, {-6.48, 8.85}, {-7.3, 11.5} }, walkers={ 1.5, 4.6 } },
}

return { stills=stills, crowd=crowd, ways=ways }
