-- Props of the bath house: one function each. They stand on the origin and face +z, towards the player.

---- Building

-- Between two corners, as flat as a carpet.
function floor_area(x0, z0, x1, z1, col, pattern, cell, height)
  return box{ x1 - x0, height or .03, z1 - z0, r=.012, at={(x0 + x1) / 2, 0, (z0 + z1) / 2}, col=col, pat=pattern, ps=cell }
end

-- A low wall with a cap, along x or z.
function wall(x0, z0, x1, z1, height, col, cap_col)
  local w, d, h = math.max(math.abs(x1 - x0), .2), math.max(math.abs(z1 - z0), .2), height or .62
  return group{ at={(x0 + x1) / 2, 0, (z0 + z1) / 2},
    box{ w, h, d, r=.02, col=col or "cream" },
    box{ w + .12, .11, d + .12, r=.045, at={0, h, 0}, col=cap_col or "cap" } }
end

-- A raised tub around a water surface; x0 to z1 is the water.
function pool(x0, z0, x1, z1, south)
  local w, d, x, z = x1 - x0, z1 - z0, (x0 + x1) / 2, (z0 + z1) / 2
  south = south or .34
  local function side(sx, sz, sw, sd) return box{ sw, .36, sd, r=.07, at={sx, .03, sz}, col="rim", pat="tile", ps=.5 } end
  local function step(sx) return box{ .34, .14, d, r=.03, at={sx, .05, z}, col="teal", pat="mosaic", ps=.22 } end
  return group{ water={x0, z0, x1, z1, .30},
    box{ w + .26, .05, d + .14, at={x, .03, z}, col="aqua", pat="mosaic", ps=.22 },
    side(x0 - .17, z + south / 2 - .17, .34, d + .3 + south), side(x1 + .17, z + south / 2 - .17, .34, d + .3 + south),
    side(x, z0 - .17, w + .06, .34), side(x, z1 + south / 2, w + .06, south),
    step(x0 + .15), step(x1 - .15) }
end

---- Plants

function plant(size, col)
  return group{ scale=size or 1, cyl{ .17, .22, .3, r=.03, col="pot" }, cyl{ .19, .19, .02, r=.01, at={0, .29, 0}, col="dark" },
    ball{ .26, .24, .26, at={0, .28, 0}, col=col or "leaf" }, ball{ .2, .2, .2, at={.14, .46, .05}, col="leaf2" },
    ball{ .17, .17, .17, at={-.13, .52, .02}, col=col or "leaf" } }
end

function palm(size)
  local tree = group{ scale=size or 1, cyl{ .2, .26, .34, r=.04, col="white" }, cyl{ .045, .035, .7, at={0, .3, 0}, col="wood2" } }
  return add_each(tree, 7, function(i)
    return group{ at={0, .98, 0}, rot={0, i * 51 - 43, 0}, ball{ .3, .035, .1, at={.26, -.06, 0}, rot={0, 0, -24}, col=i % 2 == 1 and "leaf" or "leaf2" } }
  end)
end

function bush(size, col)
  return group{ scale=size or 1, ball{ .34, .3, .32, at={0, -.08, 0}, col=col or "leaf" },
    ball{ .26, .24, .26, at={.3, -.06, .08}, col="leaf2" }, ball{ .24, .22, .24, at={-.28, -.06, .05}, col=col or "leaf3" } }
end

function tree(size, col, col2)
  col, col2 = col or "leaf", col2 or "leaf2"
  return group{ scale=size or 1, cyl{ .13, .08, 1.0, col="wood3" }, ball{ .62, .5, .6, at={0, .75, 0}, col=col },
    ball{ .46, .4, .46, at={.36, .95, .12}, col=col2 }, ball{ .42, .38, .42, at={-.34, 1.05, .1}, col=col }, ball{ .36, .32, .36, at={.02, 1.4, 0}, col=col2 } }
end

function hedge(col) return box{ 1.5, .55, .5, r=.2, col=col or "leaf3" } end

function flower(col)
  return group{ cyl{ .012, .012, .16, col="leaf3" }, ball{ .055, .04, .055, at={0, .13, 0}, col=col }, ball{ .022, .022, .022, at={0, .175, 0}, col="yellow" } }
end

-- Grass and flowers that grow over the edge of a pavement, along x or z.
function overgrown(x0, z0, x1, z1)
  local length = math.max(math.abs(x1 - x0), math.abs(z1 - z0))
  local count = math.floor(length / .38)
  return add_each(group{}, count, function(i)
    local share, size = (i - .5) / count, 1 + .35 * math.sin(i * 12.99)
    local tuft = group{ at={x0 + (x1 - x0) * share, -.02, z0 + (z1 - z0) * share}, ball{ .25 * size, .035, .17 * size, rot={0, i * 73, 0}, col="grass", pat="grass" } }
    if i % 5 == 2 then tuft[2] = group{ at={0, .04, 0}, flower(i % 2 == 0 and "white" or "yellow") } end
    return tuft
  end)
end

-- `first` shifts the colours of the row.
function planter(first)
  local cols = { "rose", "yellow", "white", "purple" }
  local trough = group{ box{ 1.3, .26, .4, r=.04, col="wood2", pat="plank", ps=.13 }, box{ 1.2, .03, .3, r=.01, at={0, .25, 0}, col="leaf3" } }
  return add_each(trough, 7, function(i)
    return group{ at={-.665 + i * .165, .22, (i - 1) % 2 * .12 - .06}, flower(cols[(i - 1 + first) % 4 + 1]), ball{ .08, .07, .08, col="leaf" } }
  end)
end

-- Dark soil with rows of `crop`, a prop of about .3.
function garden_bed(width, depth, crop)
  local across, along = math.floor(width / .34), math.floor(depth / .34)
  return group{ box{ width + .1, .18, depth + .1, r=.06, col="wood3" },
    rep={ across, .34, 0, 0, along, 0, 0, .34, put(crop, -.17 * (across - 1), -.17 * (along - 1), 0, .16) } }
end

-- Water lilies in a ring of stones.
function pond()
  local water = group{ cyl{ 1.15, 1.15, .12, r=.05, sides=22, col="stone2" }, cyl{ .98, .98, .02, sides=22, at={0, .11, 0}, col="aqua", pat="mosaic", ps=.3 } }
  add_each(water, 9, function(i) return put(ball{ .17, .12, .15, col=i % 2 == 1 and "stone" or "stone2" }, 1.1 * math.cos(i * .7 - .7), 1.1 * math.sin(i * .7 - .7), i * 40, .04) end)
  return add_each(water, 3, function(i) return put(group{ cyl{ .14, .14, .015, col="leaf" }, ball{ .05, .04, .05, col=i == 2 and "white" or "blossom" } }, i * .35 - .7, i % 2 * -.5 + .2, 0, .13) end)
end

function picnic()
  return group{ box{ 1.7, .03, 1.3, r=.012, col="rose", pat="check", ps=.24 }, put(bucket(), .5, -.3, 0, .03),
    group{ at={-.25, .03, .1}, cyl{ .16, .16, .02, r=.008, col="white" }, ball{ .08, .06, .08, at={.03, .01, 0}, col="orange" } }, group{ at={.25, .03, .2}, cyl{ .14, .14, .02, r=.008, col="white" }, ball{ .07, .05, .07, col="red" } },
    put(parasol "yellow", -.7, -.5) }
end

---- Lights

function lamp_post(size)
  return group{ scale=size or 1, light={ at={0, 1.2, 0}, r=3.4 },
    cyl{ .13, .1, .08, r=.02, col="wood3" }, cyl{ .04, .035, 1.2, col="wood3" }, cyl{ .08, .1, .05, r=.01, at={0, 1.16, 0}, col="wood3" },
    ball{ .18, .18, .18, at={0, 1.19, 0}, col="lamp", pat="glow" }, ball{ .05, .04, .05, at={0, 1.53, 0}, col="wood3" } }
end

-- For the end of a low wall, beside a door.
function wall_lamp()
  return group{ light={ at={0, .3, 0}, r=2.4 }, cyl{ .1, .08, .06, r=.02, col="wood3" }, ball{ .13, .13, .13, at={0, .04, 0}, col="lamp", pat="glow" } }
end

function stone_lantern(size)
  return group{ scale=size or 1, light={ at={0, .5, 0}, r=2.6 },
    box{ .34, .12, .34, r=.03, col="stone2" }, box{ .16, .3, .16, r=.02, at={0, .1, 0}, col="stone" },
    box{ .3, .22, .3, r=.03, at={0, .38, 0}, col="lamp", pat="glow" }, cone{ .34, .2, sides=4, at={0, .6, 0}, rot={0, 45, 0}, col="stone2" } }
end

-- A cable with bulbs, along x or z.
function festoon(x0, z0, x1, z1, gaps)
  local w, d = math.abs(x1 - x0), math.abs(z1 - z0)
  local cable = box{ math.max(w, .025), .02, math.max(d, .025), r=0, at={(x0 + x1) / 2, 1.52, (z0 + z1) / 2}, col="wood3", pat="glow" }
  return add_each(group{ cable }, gaps - 1, function(i)
    local share, cols = i / gaps, { "lamp", "#ffd0a0", "#fff0c0" }
    return group{ at={x0 + (x1 - x0) * share, 1.37, z0 + (z1 - z0) * share}, light=i % 3 == 1 and { r=1.7 } or nil,
      ball{ .062, .078, .062, col=cols[i % 3 + 1], pat="glow" } }
  end)
end

---- Changing and washing

function locker(col)
  local function door(y, h) return box{ .43, h, .03, r=.012, at={0, y, .15}, col="white" } end
  local function knob(y) return box{ .05, .09, .03, r=.01, at={.14, y, .165}, col="orange" } end
  return group{ box{ .5, 1.05, .32, r=.03, at={0, 0, -.01}, col=col }, door(.53, .46), door(.06, .42), knob(.7), knob(.2) }
end

function bench(width, col)
  local function leg(x) return box{ .08, .25, .3, r=.015, at={x, 0, 0}, col="wood3" } end
  return group{ box{ width, .07, .34, r=.03, at={0, .24, 0}, col=col or "wood", pat="plank", ps=.17 }, leg(.15 - width / 2), leg(width / 2 - .15) }
end

function stool(col) return cyl{ .13, .15, .16, r=.03, col=col or "yellow" } end

function bucket()
  return group{ cyl{ .09, .11, .13, r=.012, col="wood" }, torus{ .105, .012, at={0, .07, 0}, col="wood3" }, cyl{ .09, .09, .01, at={0, .125, 0}, col="aqua" } }
end

function towels()
  local function towel(y, col) return box{ .3, .07, .22, r=.03, at={0, y, 0}, col=col } end
  return group{ towel(0, "white"), towel(.07, "pink"), towel(.14, "aqua") }
end

-- Stands against a wall behind it; the water falls on the origin.
function shower()
  local function tap(x, col) return ball{ .05, .05, .05, at={x, .95, -.45}, col=col } end
  return group{ box{ .36, .5, .05, r=.02, at={0, .75, -.5}, col="white" }, cyl{ .022, .022, 1.5, at={0, .2, -.46}, col="metal" },
    cyl{ .022, .022, .36, at={0, 1.68, -.46}, rot={90, 0, 0}, col="metal" }, cyl{ .13, .07, .07, r=.02, at={0, 1.6, -.1}, col="metal" },
    tap(-.1, "red"), tap(.1, "blue"), cyl{ .16, .16, .012, at={0, .02, 0}, col="teal2" } }
end

function rubber_duck()
  return group{ light={ at={0, .3, 0}, r=1 }, ball{ .12, .08, .1, col="yellow" }, ball{ .065, .065, .065, at={.07, .1, 0}, col="yellow" }, cone{ .025, .05, at={.13, .15, 0}, rot={0, 0, -90}, col="orange" } }
end

---- Rest, food and money

-- Along x, the pillow at -x.
function massage_bed(col)
  return group{ box{ 1.62, .1, .7, r=.03, at={0, .3, 0}, col="wood2" }, box{ 1.56, .13, .64, r=.06, at={0, .39, 0}, col=col or "pink" },
    box{ .34, .1, .42, r=.05, at={-.58, .5, 0}, col="white" }, box{ .62, .03, .67, r=.014, at={.42, .51, 0}, col="white", pat="stripe", ps=.12 },
    rep={ 2, 1.36, 0, 0, 2, 0, 0, .5, box{ .09, .3, .09, r=.015, at={-.68, 0, -.25}, col="wood3" } } }
end

function sofa(col)
  local function arm(x) return box{ .18, .36, .5, r=.07, at={x, .06, 0}, col=col } end
  return group{ box{ 1.1, .24, .5, r=.08, at={0, .06, 0}, col=col }, box{ 1.16, .44, .18, r=.08, at={0, .08, -.24}, col=col }, arm(-.52), arm(.52),
    box{ .26, .2, .12, r=.05, at={-.25, .28, -.08}, rot={-20, 15, 0}, col="white" } }
end

function parasol(col)
  local function ring(y, r, h, c) return cone{ r, h, sides=12, at={0, 1.28 + y, 0}, col=c } end
  return group{ cyl{ .2, .18, .08, r=.02, col="stone2" }, cyl{ .025, .025, 1.5, col="wood" }, ball{ .05, .06, .05, at={0, 1.62, 0}, col="yellow" },
    cyl{ .3, .3, .04, r=.015, at={0, .42, 0}, col="wood" }, ring(0, .78, .36, col), ring(.137, .5, .235, "white"), ring(.262, .25, .122, col) }
end

function pouf(col) return group{ box{ .3, .08, .28, r=.035, at={0, .22, 0}, col=col or "red" }, cyl{ .12, .1, .22, col="wood3" } } end

function chair(col)
  return group{ cyl{ .17, .13, .2, col="wood3" }, box{ .5, .09, .46, r=.04, at={0, .2, 0}, col=col or "red" }, box{ .5, .34, .1, r=.045, at={0, .24, -.26}, col=col or "red" } }
end

function laid_table(col)
  local function dish(x, z, food, h)
    return group{ at={x, .48, z}, cyl{ .13, .13, .02, r=.008, col="white" }, ball{ .07, h, .07, col=food } }
  end
  return group{ light={ at={0, .8, 0}, r=2.0 }, cyl{ .2, .16, .04, r=.01, col="wood3" }, cyl{ .05, .05, .42, col="wood3" },
    cyl{ .42, .42, .06, r=.025, at={0, .42, 0}, col=col or "wood" }, dish(-.14, .12, "orange", .05), dish(.08, -.18, "rose", .045),
    cyl{ .04, .05, .1, r=.01, at={.16, .48, .1}, col="teal" }, ball{ .045, .06, .045, at={-.02, .49, 0}, col="lamp", pat="glow" } }
end

function cash_register()
  return group{ light={ at={0, .5, 0}, r=1.3 }, box{ .26, .13, .3, r=.03, col="white" }, box{ .03, .16, .24, r=.012, at={.06, .12, 0}, rot={0, 0, -18}, col="teal2" },
    box{ .1, .03, .2, r=.01, at={-.06, .12, 0}, col="yellow" } }
end

function vending_machine()
  return group{ light={ at={0, .8, .8}, r=1.8 }, box{ .72, 1.3, .5, r=.06, col="red" }, box{ .5, .74, .03, r=.02, at={-.06, .48, .25}, col="lamp", pat="glow" },
    box{ .12, .3, .03, r=.015, at={.28, .7, .25}, col="white" }, box{ .5, .14, .04, r=.02, at={-.06, .16, .25}, col="dark" },
    rep={ 3, .16, 0, 0, 3, 0, .23, 0, cyl{ .045, .045, .16, r=.012, at={-.22, .52, .29}, col="teal" } } }
end

-- Glowing stones in an iron basket.
function sauna_stove()
  return group{ light={ at={0, .5, .3}, r=1.6 }, box{ .6, .4, .5, r=.04, col="dark" }, box{ .3, .14, .03, at={0, .1, .25}, col="orange", pat="glow" },
    rep={ 4, .13, 0, 0, 3, 0, 0, .13, ball{ .085, .07, .08, at={-.2, .36, -.13}, col="stone2" } } }
end

function fountain()
  return group{ light={ at={0, .7, 0}, r=2.6 }, cyl{ 1.0, .95, .34, r=.06, sides=22, col="stone" }, cyl{ .82, .82, .02, sides=22, at={0, .33, 0}, col="aqua", pat="mosaic", ps=.25 },
    cyl{ .16, .12, .75, r=.03, col="stone2" }, cyl{ .12, .42, .14, r=.03, sides=14, at={0, .72, 0}, col="stone" }, cyl{ .36, .36, .02, sides=14, at={0, .855, 0}, col="aqua" },
    ball{ .1, .13, .1, at={0, .85, 0}, col="white" } }
end

function round_carpet(radius, col)
  return group{ cyl{ radius * 1.12, radius * 1.12, .05, r=.02, sides=24, col="white" }, cyl{ radius, radius, .06, r=.02, sides=24, col=col } }
end

-- The entrance: red posts, a tiled roof, a sign and a curtain.
function gate()
  local post = group{ cyl{ .17, .15, 1.75, r=.04, at={-1.85, 0, 0}, col="red" }, cyl{ .24, .24, .16, r=.04, at={-1.85, 0, 0}, col="dark" } }
  local roof = group{
    slab{ {-2.45, .1}, {-2.2, 0}, {2.2, 0}, {2.45, .1}, {2.15, .24}, {-2.15, .24}, d=.62, at={0, 1.75, 0}, col="teal" },
    rep={ 13, .34, 0, 0, cap{ .035, .62, at={-2.04, 1.99, -.31}, rot={90, 0, 0}, col="teal2" } }, box{ 4.4, .09, .16, r=.04, at={0, 1.98, 0}, col="teal2" } }
  local sign = group{ at={0, 1.9, .36}, rot={-32, 0, 0}, box{ 1.5, .8, .1, r=.06, col="wood2" }, box{ 1.36, .66, .05, r=.03, at={0, .07, .05}, col="cream" },
    box{ .52, .09, .03, r=.012, at={0, .16, .1}, col="red" }, rep={ 2, .52, 0, 0, box{ .09, .14, .03, r=.012, at={-.26, .17, .1}, col="red" } },
    group{ rep={ 3, .15, 0, 0, cap{ .032, .3, at={-.15, .32, .1}, col="red" } } } }
  local flap = group{ at={-1.5, 0, 0}, box{ .56, .42, .04, r=.015, at={0, 1.02, .02}, col="navy" }, ball{ .09, .09, .02, at={0, 1.14, .05}, col="cream" } }
  return group{ light={ at={0, 1, 1.2}, r=3.4 }, rep={ 2, 3.7, 0, 0, post }, box{ 4.5, .16, .2, r=.05, at={0, 1.42, 0}, col="red" }, roof, sign, group{ rep={ 6, .6, 0, 0, flap } } }
end

function side_table(col)
  return group{ cyl{ .2, .16, .04, r=.01, col="wood3" }, cyl{ .04, .04, .36, col="wood3" }, cyl{ .34, .34, .05, r=.02, at={0, .36, 0}, col=col or "white" },
    cyl{ .04, .05, .12, r=.01, at={.1, .41, .06}, col="rose" }, cyl{ .04, .05, .12, r=.01, at={-.1, .41, -.04}, col="teal" }, ball{ .07, .05, .07, at={0, .41, .14}, col="orange" } }
end

function speaker()
  local function cone_at(y, r) return group{ cyl{ r, r, .03, r=.01, at={0, y, .2}, rot={90, 0, 0}, col="purple" }, cyl{ r * .5, r * .5, .05, r=.01, at={0, y, .2}, rot={90, 0, 0}, col="pink" } } end
  return group{ box{ .5, 1.0, .42, r=.05, col="navy" }, cone_at(.3, .18), cone_at(.72, .11) }
end

function towel_shelf()
  return group{ rep={ 2, 0, .34, 0, box{ .8, .05, .34, r=.015, at={0, .2, 0}, col="wood" } }, group{ rep={ 2, .74, 0, 0, box{ .05, .78, .34, r=.015, at={-.37, 0, 0}, col="wood3" } } },
    put(towels(), -.17, 0, 0, .25), put(towels(), .17, 0, 0, .59), put(bucket(), .2, 0, 0, .25) }
end
