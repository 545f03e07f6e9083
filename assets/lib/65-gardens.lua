-- What gives the later bath houses their character: a mood of colours, furniture for their halls and parks, and the trees
-- and animals around them. A piece of furniture is round: it fits into a circle between the customers' ways.

-- The result of `build`, in which names of the palette mean other colours.
function in_colours(mood, build)
  local usual = {}
  for name, col in pairs(mood) do usual[name], palette[name] = palette[name], col end
  local done, result = pcall(build)
  for name in pairs(mood) do palette[name] = usual[name] end
  return done and result or error(result, 0)
end

-- What stands between the ways, by the room that it needs: `centre` and `lounge` 1.8 around its middle, `table` and
-- `tree` 1.2, `light` .7, and `park`, on grass, 2. `places` are {x, z, turn} of each kind, `pieces` what stands there in
-- turn. The number over a prop below is its own radius.
local kinds = { "centre", "lounge", "table", "tree", "light", "park" }
function furnish(places, pieces)
  local furniture = group{}
  for _, kind in ipairs(kinds) do
    for i, place in ipairs(places[kind] or {}) do
      furniture[#furniture + 1] = put(pieces[kind][(i - 1) % #pieces[kind] + 1], place[1], place[2], place[3] or i * 37 % 30 - 15)
    end
  end
  return furniture
end

-- f(i) for each of `count` places on a circle, turned outwards.
local function around(list, count, radius, f)
  return add_each(list, count, function(i)
    local turn = i * 2 * math.pi / count
    return put(f(i), radius * math.cos(turn), radius * math.sin(turn), -math.deg(turn) + 90)
  end)
end

---- Flat: everybody walks over it

-- A flower of stone in the floor.
function medallion(radius, col, col2)
  local star = group{ cyl{ radius, radius, .036, r=0, sides=28, col=col }, cyl{ radius * .9, radius * .9, .039, r=0, sides=28, col="white" } }
  around(star, 8, radius * .48, function(i) return cyl{ radius * .24, radius * .24, .042, r=0, sides=12, col=i % 2 == 0 and col or col2 } end)
  star[#star + 1] = cyl{ radius * .34, radius * .34, .045, r=0, sides=16, col=col2 }
  return star
end

-- A carpet with a border, along x or z.
function runner(x0, z0, x1, z1, col, border)
  return group{ floor_area(x0, z0, x1, z1, border or "white", nil, nil, .035), floor_area(x0 + .12, z0 + .12, x1 - .12, z1 - .12, col, "check", .4, .039) }
end

-- A carpet of flowers between stone strips, so low that the floor of a room will cover it.
function parterre(area)
  local x, z, w, d = (area[1] + area[3]) / 2, (area[2] + area[4]) / 2, area[3] - area[1], area[4] - area[2]
  local cols, radius = { "rose", "yellow", "white", "purple" }, math.min(w, d) / 2 - .9
  local beds = group{ floor_area(area[1] + .3, area[2] + .3, area[3] - .3, area[4] - .3, "stone", "cobble", .45, .012),
    floor_area(area[1] + .75, area[2] + .75, area[3] - .75, area[4] - .75, "grass2", "grass", nil, .018),
    floor_area(x - .4, area[2] + .3, x + .4, area[4] - .3, "stone", "cobble", .45, .022), floor_area(area[1] + .3, z - .4, area[3] - .3, z + .4, "stone", "cobble", .45, .022),
    cyl{ radius * .62, radius * .62, .026, r=0, sides=24, at={ x, 0, z }, col="stone", pat="cobble", ps=.45 }, cyl{ radius * .42, radius * .42, .03, r=0, sides=20, at={ x, 0, z }, col="leaf3" } }
  for ring = 1, 3 do
    for i = 1, ring * 6 do
      local turn, r = i * math.pi / 3 / ring, radius * .12 * ring
      beds[#beds + 1] = ball{ .11, .016, .11, at={ x + r * math.cos(turn), .008, z + r * math.sin(turn) }, col=cols[ring] }
    end
  end
  for i = 0, 3 do
    local bed_x, bed_z = x + (i % 2 * 2 - 1) * (w / 4 + .1), z + (i // 2 * 2 - 1) * (d / 4 + .1)
    for j = 0, 13 do
      beds[#beds + 1] = ball{ .12, .016, .12, at={ bed_x + .2 * math.sqrt(j) * math.cos(j * 2.4), .008, bed_z + .2 * math.sqrt(j) * math.sin(j * 2.4) }, col=cols[(i + j // 5) % 4 + 1] }
    end
  end
  return beds
end

---- Furniture for halls and parks

-- A round bed with a rim to sit on. 1.25
function tree_ring(what, col, blossoms)
  local bed = group{ light={ at={ 0, .5, 0 }, r=2.2 }, cyl{ 1.22, 1.18, .28, r=.06, sides=22, col=col }, cyl{ .98, .98, .02, r=0, sides=20, at={ 0, .275, 0 }, col="leaf3" }, put(what, 0, 0, 0, .26) }
  around(bed, 6, 1.09, function() return ball{ .055, .055, .055, at={ 0, .27, 0 }, col="lamp", pat="glow" } end)
  return around(bed, 12, .78, function(i) return put(group{ scale=1.3, flower(blossoms[i % #blossoms + 1]), ball{ .09, .07, .09, col="leaf3" } }, 0, 0, 0, .27) end)
end

-- Sofas around a table. 1.8
function lounge(col, carpet)
  return group{ cyl{ 1.75, 1.75, .04, r=.01, sides=28, col="white" }, cyl{ 1.6, 1.6, .046, r=.01, sides=28, col=carpet }, put(sofa(col), 0, -1.05), put(sofa(col), 1.08, .15, -90), put(sofa(col), -1.08, .15, 90),
    put(side_table(), 0, .05), put(lamp_post(.95), 1.05, -1.05), put(plant(.85), -1.05, -1.05) }
end

-- 1.15
function cafe_table(col, carpet)
  return group{ light={ at={ 0, .7, 0 }, r=1.8 }, round_carpet(.95, carpet), parasol(col), put(pouf(col), -.66, .1, 90), put(pouf(col), .66, .1, -90), cyl{ .04, .05, .12, r=.01, at={ .14, .46, .1 }, col="orange" }, cyl{ .04, .05, .12, r=.01, at={ -.14, .46, .08 }, col="teal" } }
end

-- A stall with a striped awning; `wares` is a prop of about .2. 1.2
function stall(col, wares)
  local awning = group{ at={ 0, 1.42, .1 }, rot={ 16, 0, 0 } }
  add_each(awning, 6, function(i) return box{ .29, .05, 1.15, r=.015, at={ i * .29 - 1.015, 0, 0 }, col=i % 2 == 0 and "white" or col } end)
  return group{ light={ at={ 0, 1, .5 }, r=2 }, box{ 1.6, .56, .62, r=.03, col="wood", pat="plank", ps=.2 }, box{ 1.72, .07, .74, r=.025, at={ 0, .56, 0 }, col="cream" }, box{ 1.3, .16, .03, r=.01, at={ 0, .24, .32 }, col=col },
    rep={ 2, 1.5, 0, 0, 2, 0, -.16, .9, cyl{ .03, .03, 1.5, at={ -.75, 0, -.4 }, col="wood3" } }, group{ rep={ 4, .36, 0, 0, 2, 0, 0, .26, put(wares, -.54, -.12, 0, .63) } }, awning }
end

-- Four posts and a roof over a bench. 1.7
function pavilion(roof)
  return group{ light={ at={ 0, .9, 0 }, r=3 }, box{ 2.3, .12, 2.1, r=.04, col="wood", pat="plank", ps=.25 }, group{ rep={ 2, 1.9, 0, 0, 2, 0, 0, 1.7, cyl{ .06, .06, 1.5, at={ -.95, .1, -.85 }, col="red" } } },
    put(bench(1.4), 0, -.3, 0, .12), cone{ 1.85, .75, sides=4, at={ 0, 1.55, 0 }, rot={ 0, 45, 0 }, col=roof }, cone{ .7, .42, sides=4, at={ 0, 2.1, 0 }, rot={ 0, 45, 0 }, col=roof }, ball{ .11, .13, .11, at={ 0, 2.46, 0 }, col="yellow" } }
end

-- Still water with a wavy shore: circles {x, z, radius}.
function lake(circles, shore, water)
  local basin = group{}
  for i, ring in ipairs{ { .55, .02, shore }, { .12, .026, "white" }, { 0, .032, water or "#62cdd0" } } do
    for _, circle in ipairs(circles) do
      local radius = circle[3] + ring[1]
      basin[#basin + 1] = cyl{ radius, radius, ring[2] + .02, r=0, sides=26, at={ circle[1], -.02 + i * .0004, circle[2] }, col=ring[3], pat="grass" }
    end
  end
  return basin
end

-- A bridge along x over a pond. 1.9
function bridge_pond()
  local garden = group{ group{ scale=1.5, pond() } }
  add_each(garden, 9, function(i)
    local x = i * .42 - 2.1
    return box{ .44, .08, .8, r=.02, at={ x, .34 - x * x * .085 + .1, 0 }, rot={ 0, 0, -x * 9.5 }, col="red" }
  end)
  return add_each(garden, 10, function(i)
    local x = (i + 1) // 2 * .75 - 2.25
    return group{ at={ x, .4 - x * x * .085, i % 2 * .76 - .38 }, cyl{ .035, .035, .42, col="red" }, ball{ .055, .055, .055, at={ 0, .4, 0 }, col="yellow" } }
  end)
end

-- Steaming water among rocks, with capybaras in it. 1.9
function hot_spring()
  local spring = group{ light={ at={ 0, .6, 0 }, r=3 }, cyl{ 1.5, 1.5, .16, r=0, sides=24, col="#5fc4c2", pat="grass" } }
  around(spring, 15, 1.52, function(i) return ball{ .27 + i % 3 * .06, .24 + i % 4 * .05, .24, at={ 0, -.08, 0 }, rot={ 0, i * 40, 0 }, col=i % 2 == 0 and "stone2" or "#8d8791" } end)
  for i, at in ipairs{ { -.5, -.3, 30 }, { .45, -.1, -40 }, { -.1, .7, 10 } } do spring[#spring + 1] = put(group{ scale=1.35, capybara(i ~= 2) }, at[1], at[2], at[3], -.08) end
  return spring
end

-- 1.3
function pond_garden(what) return group{ pond(), put(what, -1, -.8) } end

-- A light with flower pots at its foot. .7
function lamp_corner(light, col) return group{ light, put(plant(.62, col), .36, .1), put(plant(.5, "leaf2"), -.3, .22) } end

---- Animals

function capybara(with_orange)
  return group{ ball{ .2, .17, .3, at={ 0, .05, 0 }, col="#b98253" }, box{ .2, .2, .26, r=.08, at={ 0, .27, .26 }, col="#c08a5a" }, box{ .16, .13, .1, r=.045, at={ 0, .28, .38 }, col="#8f6140" },
    group{ rep={ 2, .15, 0, 0, ball{ .035, .045, .03, at={ -.075, .44, .18 }, col="#8f6140" } } }, group{ rep={ 2, .2, 0, 0, ball{ .018, .022, .018, at={ -.1, .37, .34 }, col="dark" } } },
    with_orange and group{ ball{ .075, .07, .075, at={ 0, .46, .24 }, col="orange" }, ball{ .03, .012, .02, at={ .02, .59, .24 }, col="leaf3" } } or nil }
end

function cat(col)
  return group{ ball{ .15, .17, .17, col=col }, ball{ .13, .115, .115, at={ 0, .24, .06 }, col=col }, group{ rep={ 2, .14, 0, 0, cone{ .05, .09, at={ -.07, .42, .05 }, col=col } } },
    group{ rep={ 2, .1, 0, 0, ball{ .018, .024, .014, at={ -.05, .34, .165 }, col="dark" } } }, ball{ .02, .014, .012, at={ 0, .32, .175 }, col="rose" }, cap{ .035, .34, at={ .12, .04, -.1 }, rot={ 0, 0, -70 }, col=col } }
end

function flamingo()
  return group{ cyl{ .014, .014, .36, col="rose" }, ball{ .13, .1, .18, at={ 0, .34, 0 }, col="pink" }, cap{ .032, .34, at={ 0, .46, .14 }, rot={ 8, 0, 0 }, col="pink" },
    ball{ .055, .05, .07, at={ 0, .75, .2 }, col="pink" }, cone{ .025, .1, at={ 0, .8, .25 }, rot={ 120, 0, 0 }, col="dark" } }
end

function penguin()
  return group{ ball{ .15, .21, .14, col="navy" }, ball{ .115, .17, .1, at={ 0, .015, .055 }, col="white" }, ball{ .1, .095, .1, at={ 0, .36, .01 }, col="navy" }, cone{ .03, .08, at={ 0, .45, .09 }, rot={ 90, 0, 0 }, col="orange" },
    group{ rep={ 2, .12, 0, 0, ball{ .05, .02, .08, at={ -.06, 0, .09 }, col="orange" } } }, torus{ .1, .03, at={ 0, .35, .01 }, col="red" } }
end

function camel()
  return group{ group{ rep={ 2, .22, 0, 0, 2, 0, 0, .6, cyl{ .05, .06, .6, at={ -.11, 0, -.3 }, col="#c9935a" } } }, ball{ .24, .2, .46, at={ 0, .52, 0 }, col="#d9a56a" }, ball{ .15, .19, .16, at={ 0, .78, -.18 }, col="#d9a56a" }, ball{ .15, .19, .16, at={ 0, .78, .14 }, col="#d9a56a" },
    box{ .52, .05, .34, r=.02, at={ 0, .88, -.02 }, col="red" }, cap{ .07, .6, at={ 0, .62, .4 }, rot={ 24, 0, 0 }, col="#d9a56a" }, ball{ .1, .09, .16, at={ 0, 1.1, .72 }, col="#d9a56a" } }
end

function snowman()
  return group{ ball{ .32, .28, .32, at={ 0, -.04, 0 }, col="white" }, ball{ .23, .21, .23, at={ 0, .44, 0 }, col="white" }, ball{ .16, .15, .16, at={ 0, .8, 0 }, col="white" }, cone{ .035, .18, at={ 0, .95, .14 }, rot={ 90, 0, 0 }, col="orange" },
    torus{ .17, .05, at={ 0, .83, 0 }, col="red" }, cyl{ .17, .17, .03, at={ 0, 1.07, 0 }, col="dark" }, cyl{ .11, .11, .17, at={ 0, 1.09, 0 }, col="dark" }, group{ rep={ 2, .12, 0, 0, ball{ .02, .022, .02, at={ -.06, .99, .14 }, col="dark" } } } }
end

-- It brings luck, and customers. 1.25
function lucky_cat()
  local gold, limb = "#ffc53d", "#ffd468"
  local function pair(x, part) return group{ rep={ 2, 2 * x, 0, 0, group{ at={ -x, 0, 0 }, part } } } end
  return group{ light={ at={ 0, 1, .6 }, r=3 }, cyl{ 1.1, 1.05, .2, r=.05, sides=22, col="red" }, cyl{ .85, .8, .2, r=.05, sides=22, at={ 0, .18, 0 }, col="white" },
    ball{ .52, .46, .46, at={ 0, .32, 0 }, col=gold }, ball{ .3, .32, .2, at={ 0, .4, .32 }, col="white" }, ball{ .48, .37, .4, at={ 0, 1.08, .06 }, col=gold }, torus{ .36, .055, at={ 0, 1.08, .05 }, col="red" }, ball{ .1, .1, .08, at={ 0, .95, .45 }, col="yellow" },
    pair(.29, group{ cone{ .17, .36, at={ 0, 1.66, .02 }, col=gold }, cone{ .1, .25, at={ 0, 1.7, .08 }, col="rose" } }), pair(.17, ball{ .05, .07, .03, at={ 0, 1.46, .4 }, col="dark" }), ball{ .17, .1, .1, at={ 0, 1.26, .38 }, col="white" }, ball{ .05, .035, .04, at={ 0, 1.4, .46 }, col="rose" },
    cap{ .13, .95, at={ .56, .8, .12 }, col=limb }, ball{ .16, .14, .15, at={ .56, 1.62, .16 }, col="white" }, cap{ .13, .45, at={ -.42, .5, .34 }, rot={ 40, 0, 0 }, col=limb }, pair(.3, ball{ .17, .1, .24, at={ 0, .34, .44 }, col=limb }) }
end

---- Trees

function coconut_palm(size)
  local tree = group{ scale=size or 1, cyl{ .11, .09, .7, col="wood2" }, cyl{ .09, .07, .75, at={ 0, .66, 0 }, rot={ 0, 0, -8 }, col="wood" }, group{ rep={ 2, .16, 0, .06, ball{ .08, .08, .08, at={ .02, 1.28, .06 }, col="wood3" } } } }
  return add_each(tree, 7, function(i)
    return group{ at={ .1, 1.42, 0 }, rot={ 0, i * 51, 0 }, ball{ .46, .045, .15, at={ .4, -.08, 0 }, rot={ 0, 0, -20 }, col=i % 2 == 1 and "leaf" or "leaf2" } }
  end)
end

function fir(size)
  return group{ scale=size or 1, cyl{ .1, .08, .3, col="wood3" }, cone{ .62, .75, sides=9, at={ 0, .22, 0 }, col="leaf3" }, cone{ .5, .6, sides=9, at={ 0, .68, 0 }, col="leaf" }, cone{ .36, .55, sides=9, at={ 0, 1.1, 0 }, col="white" } }
end

function bamboo()
  return add_each(group{}, 6, function(i)
    local x, z, height = .24 * math.cos(i * 2.4) * math.sqrt(i) * .7, .24 * math.sin(i * 2.4) * math.sqrt(i) * .7, 1.3 + i % 3 * .25
    return group{ at={ x, 0, z }, cyl{ .035, .03, height, col="leaf2" }, ball{ .2, .12, .2, at={ .05, height - .1, 0 }, col="leaf" }, ball{ .14, .09, .14, at={ -.08, height - .4, .05 }, col="leaf2" } }
  end)
end

function cactus(size)
  return group{ scale=size or 1, cap{ .15, 1.05, at={ 0, -.1, 0 }, col="leaf3" }, cap{ .085, .42, at={ .3, .36, 0 }, col="leaf3" }, cyl{ .07, .07, .26, at={ .05, .44, 0 }, rot={ 0, 0, -90 }, col="leaf3" }, cap{ .075, .34, at={ -.28, .54, 0 }, col="leaf" },
    cyl{ .06, .06, .24, at={ -.05, .6, 0 }, rot={ 0, 0, 90 }, col="leaf3" }, ball{ .07, .05, .07, at={ 0, .92, 0 }, col="rose" } }
end

-- Clipped to balls, in a golden pot.
function topiary(size)
  return group{ scale=size or 1, cyl{ .22, .27, .32, r=.04, col="yellow" }, cyl{ .035, .035, 1.1, at={ 0, .3, 0 }, col="wood3" }, ball{ .3, .26, .3, at={ 0, .36, 0 }, col="leaf3" }, ball{ .22, .2, .22, at={ 0, .92, 0 }, col="leaf" }, ball{ .14, .13, .14, at={ 0, 1.34, 0 }, col="leaf2" } }
end

function flowers(...)
  local cols = { ... }
  return add_each(group{}, 5, function(i) return put(flower(cols[i % #cols + 1]), i * .19, i % 2 * .22) end)
end

---- Lights and small things

function paper_lantern(col)
  return group{ light={ at={ 0, .9, 0 }, r=2.6 }, cyl{ .1, .08, .06, r=.01, col="wood3" }, cyl{ .03, .03, 1.25, col="wood3" }, box{ .5, .04, .04, r=.01, at={ .2, 1.22, 0 }, col="wood3" }, ball{ .16, .2, .16, at={ .36, .76, 0 }, col=col or "#ff9c7a", pat="glow" },
    cyl{ .07, .07, .04, at={ .36, 1.14, 0 }, col="wood3" } }
end

-- Lamps on the corners of a pool's rim, and bulbs between them.
function pool_lights(x0, z0, x1, z1)
  x0, z0, x1, z1 = x0 - .17, z0 - .17, x1 + .17, z1 + .17
  local function post(x, z) return put(lamp_post(.9), x, z, 0, .38) end
  return group{ post(x0, z0), post(x1, z0), post(x0, z1), post(x1, z1),
    festoon(x0, z0, x1, z0, 14), festoon(x0, z1, x1, z1, 14), festoon(x0, z0, x0, z1, 12), festoon(x1, z0, x1, z1, 12) }
end

function fire_bowl()
  return group{ light={ at={ 0, .7, 0 }, r=3.2 }, cyl{ .2, .14, .28, col="stone2" }, cyl{ .22, .36, .2, r=.03, at={ 0, .26, 0 }, col="stone2" }, cyl{ .31, .31, .02, r=0, at={ 0, .45, 0 }, col="orange", pat="glow" },
    add_each(group{}, 5, function(i) return cone{ .12, .3 + i % 2 * .16, sides=7, at={ .13 * math.cos(i * 1.26), .46, .13 * math.sin(i * 1.26) }, col=i % 2 == 0 and "yellow" or "#ffb638", pat="glow" } end) }
end

-- 1.2
function deck_chairs(col)
  local chair = group{ box{ .52, .09, 1.0, r=.03, at={ 0, .2, .12 }, col="white" }, box{ .52, .09, .55, r=.03, at={ 0, .24, -.52 }, rot={ -38, 0, 0 }, col="white" }, box{ .42, .03, .96, r=.012, at={ 0, .285, .12 }, col=col, pat="stripe", ps=.14 },
    group{ rep={ 2, .4, 0, 0, 2, 0, 0, .8, cyl{ .03, .03, .22, at={ -.2, 0, -.28 }, col="wood3" } } } }
  return group{ light={ at={ 0, .7, 0 }, r=1.8 }, put(chair, -.6, .1), put(chair, .6, .1), put(parasol(col), 0, -.35) }
end

function surfboards()
  return group{ box{ 1.5, .07, .2, r=.02, at={ 0, .5, -.1 }, col="wood3" }, group{ rep={ 2, 1.4, 0, 0, cyl{ .04, .04, .62, at={ -.7, 0, -.1 }, col="wood3" } } },
    add_each(group{}, 3, function(i) return group{ at={ i * .44 - .88, .02, .12 }, rot={ -12, 0, 0 }, ball{ .17, .66, .035, col=({ "rose", "yellow", "teal" })[i] }, ball{ .05, .6, .045, at={ 0, .06, 0 }, col="white" } } end) }
end

function pumpkins()
  local function pumpkin(size) return group{ scale=size, ball{ .2, .16, .2, col="orange" }, ball{ .14, .165, .2, col="#ffb054" }, cyl{ .025, .02, .08, at={ 0, .3, 0 }, col="leaf3" } } end
  return group{ put(pumpkin(1.2), 0, 0), put(pumpkin(.85), .4, .16, 40), put(pumpkin(.7), -.32, .2, 80) }
end

function cushions(col)
  local rug = group{ round_carpet(1.05, col), put(side_table "yellow", 0, 0, 0, -.1) }
  return around(rug, 5, .72, function(i) return group{ cyl{ .23, .23, .16, r=.07, at={ 0, .06, 0 }, col=({ "rose", "purple", "teal", "orange", "yellow" })[i] } } end)
end

-- A round tent of cloth. 1.5
function tent(col)
  local cloth = group{ light={ at={ 0, .7, 1 }, r=2.6 }, cyl{ 1.2, 1.2, .9, r=0, sides=12, col="cream" }, cone{ 1.45, .95, sides=12, at={ 0, .88, 0 }, col=col }, cone{ .75, .5, sides=12, at={ 0, 1.36, 0 }, col="white" }, ball{ .09, .11, .09, at={ 0, 1.82, 0 }, col="yellow" },
    box{ .7, .72, .1, r=.02, at={ 0, 0, 1.15 }, col="lamp", pat="glow" } }
  return around(cloth, 12, 1.2, function(i) return ball{ .13, .1, .05, at={ 0, .76, 0 }, col=i % 2 == 0 and col or "yellow" } end)
end

function column_light() return group{ light={ at={ 0, 1.1, 0 }, r=3 }, box{ .36, .14, .36, r=.03, col="white" }, cyl{ .13, .11, .86, r=.01, at={ 0, .12, 0 }, col="white" }, box{ .32, .09, .32, r=.025, at={ 0, .96, 0 }, col="yellow" }, ball{ .16, .16, .16, at={ 0, 1.04, 0 }, col="lamp", pat="glow" } } end

---- The town around

function town_house(i)
  local width, height, walls = 2.6 + i % 3 * .5, 1.5 + i % 2 * .7, ({ "cream", "#ffe0c4", "#e9f0e4", "#fbd9d0", "#e6e2f2" })[i % 5 + 1]
  local home = group{ box{ width, height, 2.2, r=.03, col=walls }, slab{ { -1.4, 0 }, { 1.4, 0 }, { 0, 1.05 }, d=width + .4, at={ 0, height, 0 }, rot={ 0, 90, 0 }, col=({ "cap", "teal", "rose", "wood2" })[i % 4 + 1] },
    box{ .5, .9, .06, r=.02, at={ -width / 4, 0, 1.1 }, col="wood2" }, box{ .3, .6, .3, r=.02, at={ width / 4, height + .55, -.4 }, col="stone2" }, put(planter(i), width / 4, 1.4), light={ at={ 0, .8, 1.6 }, r=2.6 } }
  return add_each(home, height > 2 and 3 or 1, function(j) return box{ .52, .48, .06, r=.02, at={ j == 3 and -width / 4 or width / 4, j == 1 and .6 or 1.45, 1.1 }, col="lamp", pat="glow" } end)
end

local function parked_car(col)
  return group{ box{ 1.5, .32, .74, r=.1, at={ 0, .14, 0 }, col=col }, box{ .85, .32, .64, r=.1, at={ -.08, .42, 0 }, col="white" }, box{ .7, .2, .66, r=.03, at={ -.08, .48, 0 }, col="#9fd6e8" },
    group{ rep={ 2, .9, 0, 0, 2, 0, 0, .7, cyl{ .15, .15, .08, at={ -.45, .15, -.39 }, rot={ 90, 0, 0 }, col="dark" } } }, box{ .05, .08, .5, r=.01, at={ .74, .24, 0 }, col="lamp", pat="glow" } }
end

-- A street with houses behind it, from {x, z} so far along its own x.
function town_street(x, z, length, turn)
  local street = group{ floor_area(0, -1.5, length, 1.5, "stone2", "cobble", .5, .02), floor_area(0, -2.1, length, -1.5, "stone", "tile", .5, .05), floor_area(0, 1.5, length, 2.1, "stone", "tile", .5, .05) }
  for i = 1, length // 4.2 do
    local along = i * 4.2 - 2.1
    street[#street + 1] = put(town_house(i), along, -4)
    if i % 2 == 0 then street[#street + 1] = put(lamp_post(1.2), along + 2.1, -1.8) end
    if i % 3 == 1 then street[#street + 1] = put(parked_car(({ "rose", "yellow", "teal" })[i % 7 % 3 + 1]), along + 1, i % 2 == 0 and .85 or -.85, i % 2 * 180) end
  end
  return put(street, x, z, turn)
end
