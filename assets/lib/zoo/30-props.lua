-- Props of the zoo. They face +z like all others, and are made for people of height 1.

---- Small things

-- The print of a paw, lying on the ground or, turned by 90 about x, on a board.
function paw(size, col)
  local print = group{ scale=size, col=col, ball{ .2, .025, .17, at={ 0, 0, .04 } } }
  return add_each(print, 4, function(i) return ball{ .075, .025, .095, at={ (i - 2.5) * .15, 0, i % 3 == 1 and -.12 or -.22 } } end)
end

function balloon(col, height)
  return group{ cyl{ .008, .008, height, sides=4, col="white" }, ball{ .19, .23, .19, at={ 0, height, 0 }, col=col },
  ball{ .06, .05, .03, at={ .07, height + .27, .12 }, col="white" } }
end

function balloons(height, count)
  local cols = { "rose", "yellow", "teal", "purple", "orange", "blue" }
  return add_each(group{}, count or 5, function(i)
    local turn, r = i * 2.4, .13 * math.sqrt(i)
    return group{ at={ r * 1.5 * math.cos(turn), 0, r * 1.5 * math.sin(turn) }, balloon(cols[i % 6 + 1], height - r * .7 + i % 2 * .1) }
  end)
end

function bow(col)
  local function loop(side) return group{ ball{ .3, .2, .13, at={ side * .28, -.04, 0 }, rot={ 0, 0, side * 18 }, col=col },
    ball{ .13, .08, .14, at={ side * .3, .08, .02 }, rot={ 0, 0, side * 18 }, col="#b83a35" },
    box{ .15, .5, .05, r=.02, at={ side * .17, -.44, .03 }, rot={ 0, 0, side * 16 }, col=col } } end
  return group{ loop(1), loop(-1), ball{ .13, .13, .15, at={ 0, 0, .03 }, col=col } }
end

-- The animal as a figure of one colour: a hedge cut to its shape, or gold.
function statue(kind, col)
  local places, standing = {}, group{ col=colour(col) }
  for _, part in ipairs(member(kind, 1).figure) do
    local balls = group{ at=part.at }
    for i = 2, #part do
      local b = part[i]
      if type(b) == "table" then balls[#balls + 1] = ball{ b[1], b[2], b[3], at=b.at, rot=b.rot, sides=10 } end
    end
    places[part[1]] = balls
    table.insert(places[part[2]] or standing, balls)
  end
  return standing
end

function flag(col)
  return group{ cyl{ .16, .13, .5, r=.04, sides=10, col="white" }, cyl{ .035, .03, 2.1, sides=6, col="white" },
    ball{ .08, .08, .08, at={ 0, 2.08, 0 }, col="yellow" }, box{ .78, .42, .05, r=.02, at={ .42, 1.6, 0 }, rot={ 0, 0, -5 }, col=col },
    box{ .78, .12, .06, r=.02, at={ .42, 1.75, 0 }, rot={ 0, 0, -5 }, col="white" } }
end

---- Plants and rocks

function rock(size, col)
  return group{ scale=size or 1, ball{ .5, .36, .42, at={ 0, -.12, 0 }, sides=11, col=col or "stone2" },
    ball{ .34, .28, .32, at={ .4, -.1, .14 }, sides=10, col=col or "stone" },
    ball{ .26, .2, .24, at={ -.36, -.08, .18 }, sides=9, col=col or "stone" } }
end

function palm_tree(size)
  local tree = group{ scale=size or 1 }
  for i = 0, 4 do tree[i + 1] = cyl{ .12 - i * .012, .09 - i * .01, .34, r=.02, at={ i * i * .018, i * .31, 0 }, rot={ 0, 0, -i * 4 },
    col=i % 2 == 0 and "wood2" or "wood" } end
  add_each(tree, 8, function(i) return group{ at={ .34, 1.6, 0 }, rot={ 0, i * 45, 0 },
      ball{ .46, .05, .15, at={ .38, -.08, 0 }, rot={ 0, 0, -26 }, col=i % 2 == 0 and "leaf" or "leaf3" } } end)
  return add_each(tree, 3, function(i) return ball{ .075, .075, .075, at={ .34 + .11 * math.cos(i * 2.1), 1.44, .11 * math.sin(i * 2.1) },
      col="orange" } end)
end

function acacia(size)
  return group{ scale=size or 1, cyl{ .1, .07, .9, at={ 0, 0, 0 }, rot={ 0, 0, 10 }, col="wood3" },
    cyl{ .06, .05, .7, at={ -.12, .7, 0 }, rot={ 0, 0, -28 }, col="wood3" }, cyl{ .06, .05, .6, at={ -.12, .74, 0 }, rot={ 0, 0, 30 }, col="wood3" },
    ball{ .72, .17, .6, at={ .2, 1.26, 0 }, col="#9cc250" }, ball{ .5, .15, .46, at={ -.5, 1.14, .1 }, col="#84b045" },
      ball{ .4, .12, .36, at={ .1, 1.48, -.05 }, col="#b4d365" } }
end

function pine(size)
  local tree = group{ scale=size or 1, cyl{ .1, .08, .4, col="wood3" } }
  return add_each(tree, 4, function(i) return ball{ .6 - i * .11, .3 - i * .02, .6 - i * .11, at={ 0, i * .31 - .12, 0 }, sides=12,
      col=i % 2 == 0 and "#58a878" or "#459068" } end)
end

function reeds(size)
  return add_each(group{ scale=size or 1, ball{ .2, .1, .2, at={ 0, -.05, 0 }, col="leaf3" } }, 6, function(i)
    local turn = i * 1.3
    return group{ at={ .11 * math.cos(turn), 0, .11 * math.sin(turn) }, rot={ 0, 0, 14 * math.cos(turn) },
      cyl{ .016, .012, .5 + i % 3 * .12, sides=5, col="leaf" }, i % 2 == 0 and cap{ .035, .17, at={ 0, .46 + i % 3 * .12, 0 }, col="wood3" } or nil }
  end)
end

function dry_grass(size) return add_each(group{ scale=size or 1 }, 5,
  function(i) return ball{ .05, .2, .05, at={ .1 * math.cos(i * 1.26), -.04, .1 * math.sin(i * 1.26) },
    rot={ 22 * math.sin(i * 1.26), 0, -22 * math.cos(i * 1.26) }, sides=6, col=i % 2 == 0 and "#d9b04e" or "#efd076" } end) end

---- Ground and fence

-- A floor with round corners.
function round_floor(width, depth, radius, col, pat, cell, height)
  local w, d, h = width / 2 - radius, depth / 2 - radius, height or .04
  return group{ col=col, pat=pat, ps=cell, box{ width, h, d * 2, r=.01 }, box{ w * 2, h, depth, r=.01 },
    rep={ 2, w * 2, 0, 0, 2, 0, 0, d * 2, cyl{ radius, radius, h, r=.01, sides=20, at={ -w, 0, -d } } } }
end

-- Places {x, z, turn} on the border of such a floor, each about `gap` from the next.
function border(width, depth, radius, gap)
  local w, d, quarter = width / 2 - radius, depth / 2 - radius, radius * math.pi / 2
  local sides = { { w * 2, quarter, 0 }, { d * 2, quarter, 90 }, { w * 2, quarter, 180 }, { d * 2, quarter, 270 } }
  local total = 4 * (w + d + quarter)
  local count, list = math.floor(total / gap + .5), {}
  for i = 0, count - 1 do
    local along = i * total / count
    for _, side in ipairs(sides) do
      if along < side[1] + side[2] then
        -- Along the front edge from right to left, then on around the corner.
        local turn, half, reach = math.rad(side[3]), side[1] / 2, (side[3] % 180 == 0 and d or w)
        local x, z, more = half - along, reach + radius, 0
        if along > side[1] then
          more = (along - side[1]) / radius
          x, z = -half - radius * math.sin(more), reach + radius * math.cos(more)
        end
        list[#list + 1] = { x * math.cos(turn) - z * math.sin(turn), x * math.sin(turn) + z * math.cos(turn), -side[3] - math.deg(more) }
        break
      end
      along = along - side[1] - side[2]
    end
  end
  return list, total / count
end

---- Water

-- A pool without straight lines: its shore covers the edges of the water.
function waterhole(width, depth, shore, stone)
  local bank, stones = group{ copies={}, ball{ .34, .1, .26, sides=10, at={ 0, -.03, 0 }, col=shore } }, {}
  for i, col in ipairs{ "stone", stone or "stone2" } do stones[i] = group{ copies={}, ball{ .22, .17, .19, sides=9, at={ 0, -.02, 0 }, col=col } } end
  for i, at in ipairs((border(width + .1, depth + .1, math.min(width, depth) * .36, .42))) do
    table.insert(bank.copies, { at[1], at[2], at[3], .9 + i % 3 * .13 })
    if i % 3 ~= 1 then table.insert(stones[i % 2 + 1].copies, { at[1] * 1.02, at[2] * 1.02, i * 50, .72 + i % 4 * .16 }) end
  end
  local hole = group{ water={ -width / 2, -depth / 2, width / 2, depth / 2, .085 }, box{ width, .06, depth, r=.01, col="#58c3c6" }, bank, stones[1], stones[2] }
  for _, corner in ipairs{ { -1, -1 }, { 1, -1 }, { -1, 1 }, { 1, 1 } } do hole[#hole + 1] = ball{ width * .17, .13, depth * .17,
    at={ corner[1] * width * .47, -.03, corner[2] * depth * .47 }, sides=12, col=shore } end
  return hole
end

-- Falls over two steps into whatever lies before it. 1.7
function waterfall()
  local function fall(y, z, width, height)
    local water = group{ at={ 0, y, z }, box{ width, height, .34, r=.14, col="#8fdfea" } }
    return add_each(water, 5, function(i) return box{ width * .09, height + .012, .36, r=.05, at={ (i - 3) * width * .2, 0, 0 },
        col=i % 2 == 0 and "white" or "#c9f3f6" } end)
  end
  return group{ put(rock(1.5, "#b9a9b8"), -1.25, -.35, 20), put(rock(1.6, "#a998ab"), 1.3, -.4, -30), put(rock(1.9, "#c7b8c2"), .1, -1.5, 70),
    box{ 1.5, 1.05, .7, r=.2, at={ 0, 0, -.75 }, col="#b3a3b4" }, fall(.3, -.42, .95, .84), fall(0, -.02, 1.3, .5),
    ball{ .85, .08, .3, at={ 0, .07, .26 }, col="white" }, ball{ .52, .06, .2, at={ 0, .47, -.14 }, col="white" }, put(bush(.75), -1.7, .45),
      put(flowers("rose", "yellow"), 1.1, .75), put(bush(.5, "leaf2"), -.62, -.85, 0, .98) }
end

---- Houses

-- Where the animals sleep. 1.3
function shelter(roof, size)
  return group{ scale=size or 1, light={ at={ 0, .5, 1.2 }, r=2 }, cyl{ 1.0, .96, .95, r=.03, sides=18, col="cream" },
    cyl{ 1.2, 1.16, .12, r=.05, sides=18, at={ 0, .92, 0 }, col="white" }, ball{ 1.1, .95, 1.1, to=90, sides=16, at={ 0, .08, 0 }, col=roof },
    ball{ .15, .17, .15, at={ 0, 1.94, 0 }, col="yellow" },
    cyl{ .4, .4, .1, r=.02, sides=16, at={ 0, .42, .92 }, rot={ 90, 0, 0 }, col="dark" }, box{ .8, .42, .1, r=0, at={ 0, 0, .97 }, col="dark" },
      cyl{ .55, .55, .04, r=0, sides=14, at={ 0, 0, 1.45 }, col="#f2cf74" } }
end

---- What the animals have in their pens

function fallen_trunk()
  return group{ cyl{ .3, .26, 2, r=.04, sides=12, at={ 1, .28, 0 }, rot={ 0, 0, 90 }, col="wood3" }, cyl{ .21, .21, .06, r=.01, sides=12, at={ 1.03, .28, 0 }, rot={ 0, 0, 90 }, col="#efcf9c" },
    cyl{ .12, .09, .5, r=.02, sides=8, at={ -.3, .4, 0 }, rot={ 24, 0, 26 }, col="wood3" }, ball{ .3, .12, .24, at={ -.5, .46, .02 }, col="leaf2" }, ball{ .2, .1, .2, at={ .35, .48, .04 }, col="leaf" } }
end

function manger(fruit)
  local full = group{ box{ 1.6, .4, .9, r=.07, col="wood", pat="plank", ps=.2 }, box{ 1.7, .1, 1, r=.04, at={ 0, .34, 0 }, col="wood2" }, ball{ .7, .26, .38, at={ 0, .28, 0 }, col="#f2cf74" } }
  return add_each(full, 4, function(i) return ball{ .17, .17, .17, at={ i * .32 - .8, .44, i % 2 * .24 - .1 }, sides=9, col=i % 2 == 0 and "red" or fruit } end)
end

function play_ball(col)
  return group{ ball{ .42, .42, .42, col=col }, group{ at={ 0, .42, 0 }, rot={ 0, 0, 24 }, torus{ .39, .07, at={ 0, -.07, 0 }, col="white" } }, ball{ .13, .06, .13, at={ -.16, .74, 0 }, rot={ 0, 0, 24 }, col="white" } }
end

---- Landmarks, one for each habitat: about 2 wide and 1.6 deep

function stone_face()
  return group{ box{ 1.7, .3, 1.1, r=.06, col="stone2" }, box{ 1.3, 1.5, .8, r=.2, at={ 0, .25, 0 }, col="#c2b59b" }, box{ 1.46, .26, .96, r=.08, at={ 0, 1.6, 0 }, col="#a9b276" },
    box{ 1.1, .16, .3, r=.05, at={ 0, 1.28, .34 }, col="#a99b80" }, rep={ 2, .56, 0, 0, box{ .3, .2, .1, r=.05, at={ -.28, 1.04, .38 }, col="#5c6a4c" } },
    box{ .26, .44, .3, r=.08, at={ 0, .76, .38 }, col="#d3c6ac" }, box{ .6, .13, .1, r=.04, at={ 0, .5, .39 }, col="#8d7f68" },
    ball{ .3, .2, .26, at={ .55, 1.72, 0 }, col="leaf" }, ball{ .22, .5, .1, at={ -.66, .9, .3 }, col="leaf3" }, put(bush(.7, "leaf3"), -.95, .5) }
end

function toadstools()
  local function one(x, z, size) return group{ at={ x, 0, z }, scale=size, cyl{ .09, .07, .26, col="cream" }, ball{ .2, .16, .2, to=95, at={ 0, .14, 0 }, col="red" },
    ball{ .045, .02, .045, at={ .08, .27, .08 }, col="white" }, ball{ .045, .02, .045, at={ -.08, .28, .04 }, col="white" } } end
  return group{ one(0, 0, 1.3), one(.32, .12, .9), one(-.26, .16, .75) }
end

function hollow_stump()
  return group{ cyl{ .85, .7, 1.25, r=.06, sides=16, col="#9c6a44" }, cyl{ .6, .6, .04, r=0, sides=16, at={ 0, 1.24, 0 }, col="#e9bf8d" }, cyl{ .34, .34, .05, r=0, sides=14, at={ 0, 1.25, 0 }, col="#d6a36d" },
    ball{ .34, .46, .2, at={ .05, .05, .66 }, col="dark" }, cyl{ .14, .09, .7, at={ .6, .7, .1 }, rot={ 0, 0, -50 }, col="#9c6a44" }, ball{ .34, .28, .32, at={ 1.2, 1.0, .12 }, col="leaf" },
    ball{ .4, .12, .3, at={ -.5, 1.12, .2 }, col="leaf2" }, put(toadstools(), -.85, .55), put(toadstools(), .8, .75, 120) }
end

function baobab()
  local tree = group{ cyl{ .62, .46, 1.5, r=.12, sides=14, col="#b98a62" }, cyl{ .4, .3, .5, r=.05, sides=12, at={ 0, 1.35, 0 }, col="#b98a62" } }
  return add_each(tree, 6, function(i) return group{ at={ 0, 1.55, 0 }, rot={ 0, i * 60 + 15, 0 }, cyl{ .13, .07, .75, rot={ 0, 0, -52 }, col="#a87a54" },
    ball{ .44, .2, .4, at={ .7, .38, 0 }, col=i % 2 == 0 and "#84b045" or "#9cc250" } } end)
end

function pyramid()
  local steps = group{}
  add_each(steps, 5, function(i) return box{ 2.3 - i * .38, .32, 2.1 - i * .36, r=.03, at={ 0, (i - 1) * .31, 0 }, col=i % 2 == 0 and "#f0c67c" or "#f7d596" } end)
  return group{ steps, cone{ .3, .34, sides=4, at={ 0, 1.55, 0 }, rot={ 0, 45, 0 }, col="yellow" }, box{ .5, .5, .12, r=.03, at={ 0, 0, .9 }, col="#a8703c" }, box{ .34, .4, .14, r=.02, at={ 0, 0, .91 }, col="dark" } }
end

function red_rock()
  return group{ ball{ 1.15, .75, .7, at={ 0, -.3, 0 }, sides=14, col="#d9683f" }, ball{ .7, .66, .55, at={ -.45, -.05, -.1 }, sides=12, col="#e07f50" }, ball{ .62, .5, .5, at={ .55, -.05, .05 }, sides=11, col="#c65a38" },
    box{ 1.5, .09, 1.06, r=.04, at={ -.05, .42, 0 }, col="#ee9a68" }, put(dry_grass(1.4), .95, .6), put(dry_grass(1.2), -1, .5) }
end

function water_pavilion()
  return group{ light={ at={ 0, 1, .4 }, r=2.6 }, cyl{ .95, .9, .22, r=.05, sides=18, col="white" }, cyl{ .8, .8, .03, sides=18, at={ 0, .21, 0 }, col="wood", pat="plank", ps=.2 },
    rep={ 2, 1.1, 0, 0, 2, 0, 0, 1.1, cyl{ .06, .05, 1.1, at={ -.55, .2, -.55 }, col="white" } }, ball{ 1.0, .62, 1.0, to=90, at={ 0, .68, 0 }, sides=18, col="blue" },
    ball{ .13, .2, .13, at={ 0, 1.9, 0 }, col="yellow" }, ball{ .09, .09, .09, at={ 0, 1.0, 0 }, col="lamp", pat="glow" } }
end

function eyrie()
  local nest = group{ at={ 0, 1.72, 0 }, torus{ .46, .15, at={ 0, .06, 0 }, col="wood2" }, cyl{ .42, .42, .08, col="wood3" }, ball{ .13, .17, .13, at={ -.12, .06, .05 }, col="cream" }, ball{ .13, .17, .13, at={ .14, .06, -.03 }, col="white" } }
  add_each(nest, 9, function(i) return group{ rot={ 0, i * 40, 0 }, cyl{ .025, .02, .5, at={ .45, .1, -.2 }, rot={ 84, 20, 0 }, col=i % 2 == 0 and "wood" or "wood3" } } end)
  return group{ ball{ .95, .72, .8, at={ 0, -.25, 0 }, sides=12, col="#a998ab" }, ball{ .7, .66, .62, at={ .08, .5, -.05 }, sides=11, col="#c0b0bf" }, ball{ .45, .4, .42, at={ -.05, 1.15, 0 }, sides=10, col="#b3a3b4" }, nest }
end

function rose_arch()
  local arch = group{ rep={ 2, 1.7, 0, 0, box{ .12, 1.1, .5, r=.04, at={ -.85, 0, 0 }, col="white" } } }
  for i = 0, 12 do
    local x, y = .87 * math.cos(math.pi * i / 12), .87 * math.sin(math.pi * i / 12)
    arch[#arch + 1] = ball{ .21, .18, .27, sides=9, at={ x, 1.0 + y, 0 }, col=i % 2 == 0 and "leaf" or "leaf3" }
    arch[#arch + 1] = ball{ .11, .1, .1, sides=8, at={ x * 1.08, 1.12 + y * 1.08, .17 }, col=({ "rose", "white", "yellow" })[i % 3 + 1] }
  end
  for i = 0, 3 do for side = -1, 1, 2 do arch[#arch + 1] = ball{ .12, .1, .11, sides=8, at={ side * .9, .15 + i * .27, .22 }, col=i % 2 == 0 and "rose" or "leaf" } end end
  return group{ arch, put(bench(1.2, "white"), 0, -.1) }
end

function hay()
  return group{ cyl{ .5, .5, .7, r=.05, sides=16, at={ 0, .5, -.35 }, rot={ 90, 0, 0 }, col="#f2cf74" }, cyl{ .3, .3, .74, r=.02, sides=14, at={ 0, .5, -.37 }, rot={ 90, 0, 0 }, col="#e0b558" }, ball{ .55, .08, .5, at={ 0, -.03, 0 }, col="#f2cf74" } }
end

function barn()
  return group{ light={ at={ 0, .8, 1.2 }, r=2.2 }, box{ 1.9, 1.0, 1.3, r=.03, col="red", pat="plank", ps=.22 }, slab{ { -1.12, 0 }, { 1.12, 0 }, { .7, .62 }, { 0, .86 }, { -.7, .62 }, d=1.5, at={ 0, .96, 0 }, col="white" },
    slab{ { -.95, 0 }, { .95, 0 }, { .6, .5 }, { 0, .7 }, { -.6, .5 }, d=1.54, at={ 0, .98, 0 }, col="#b83a35" }, box{ .86, .78, .08, r=.02, at={ 0, 0, .65 }, col="white" }, box{ .7, .7, .1, r=.01, at={ 0, 0, .66 }, col="dark" },
    cyl{ .17, .17, .06, r=.01, at={ 0, 1.28, .76 }, rot={ 90, 0, 0 }, col="white" }, put(hay(), -1.3, .6, 20), put(group{ scale=.8, hay() }, 1.35, .5, -30) }
end
