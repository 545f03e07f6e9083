-- The country around the first house: fields, a pasture, an orchard and who lives there.

-- White pickets around {x0, z0, x1, z1}.
function picket_fence(x0, z0, x1, z1)
  local function side(ax, az, bx, bz)
    local length, number = math.abs(bx - ax) + math.abs(bz - az), 0
    number = math.floor(length / .42)
    local rail = box{ math.max(bx - ax, .04), .05, math.max(bz - az, .04), r=0, col="white" }
    return group{ rep={ number + 1, (bx - ax) / number, 0, (bz - az) / number, box{ .1, .5, .1, r=.03, at={ ax, -.05, az }, col="white" } },
      group{ rep={ 2, 0, .17, 0, group{ at={ (ax + bx) / 2, .12, (az + bz) / 2 }, rail } } } }
  end
  return group{ side(x0, z0, x1, z0), side(x0, z1, x1, z1), side(x0, z0, x0, z1), side(x1, z0, x1, z1) }
end

-- Furrows with a crop of this colour, along x.
function field(x0, z0, x1, z1, col, height)
  local rows = math.floor((z1 - z0) / .8)
  return group{ floor_area(x0 - .2, z0 - .2, x1 + .2, z1 + .2, "#b98a56", "grass", nil, .012),
    rep={ rows, 0, 0, (z1 - z0) / rows, box{ x1 - x0, height or .34, .5, r=.14, at={ (x0 + x1) / 2, -.05, z0 + .4 }, col=col, pat="grass" } } }
end

function sunflower()
  return group{ cyl{ .025, .02, .75, sides=5, col="leaf3" }, ball{ .12, .02, .07, sides=6, at={ .1, .3, 0 }, rot={ 0, 0, 20 }, col="leaf" }, ball{ .12, .02, .07, sides=6, at={ -.1, .42, 0 }, rot={ 0, 0, -20 }, col="leaf" },
    group{ at={ 0, .76, .03 }, rot={ 50, 0, 0 }, cyl{ .2, .17, .03, r=0, sides=9, col="yellow" }, cyl{ .1, .1, .05, r=0, sides=8, col="wood3" } } }
end

function sheep(face)
  return group{ ball{ .2, .17, .27, at={ 0, .1, 0 }, sides=10, col="white" }, ball{ .12, .11, .12, sides=8, at={ 0, .27, .22 }, col="white" }, ball{ .075, .09, .1, sides=8, at={ 0, .24, .32 }, col=face or "dark" },
    group{ rep={ 2, .2, 0, 0, 2, 0, 0, .26, cyl{ .025, .025, .16, sides=5, at={ -.1, 0, -.13 }, col="dark" } } } }
end

function cow()
  return group{ box{ .36, .36, .74, r=.13, at={ 0, .24, 0 }, col="white" }, ball{ .14, .12, .16, sides=8, at={ .09, .4, -.12 }, col="wood3" }, ball{ .13, .1, .13, sides=8, at={ -.1, .43, .16 }, col="wood3" },
    box{ .23, .22, .3, r=.08, at={ 0, .48, .48 }, col="white" }, box{ .2, .13, .1, r=.05, at={ 0, .47, .64 }, col="pink" }, group{ rep={ 2, .3, 0, 0, ball{ .08, .03, .04, sides=6, at={ -.15, .62, .42 }, col="wood3" } } },
    group{ rep={ 2, .24, 0, 0, 2, 0, 0, .5, cyl{ .045, .045, .28, sides=6, at={ -.12, 0, -.25 }, col="cream" } } } }
end

function hen(col)
  return group{ ball{ .1, .1, .13, sides=8, at={ 0, .05, 0 }, col=col or "white" }, ball{ .055, .06, .055, sides=7, at={ 0, .2, .1 }, col=col or "white" }, cone{ .02, .05, sides=5, at={ 0, .25, .15 }, rot={ 90, 0, 0 }, col="orange" },
    ball{ .015, .035, .04, sides=5, at={ 0, .3, .1 }, col="red" }, cone{ .06, .14, sides=6, at={ 0, .17, -.1 }, rot={ -40, 0, 0 }, col=col or "white" } }
end

-- A red house for hens, with its run: 1.5
function hen_house()
  local yard = group{ picket_fence(-1.5, -.7, 1.5, 1.3), floor_area(-1.4, -.6, 1.4, 1.2, "#e6c890", "grass", nil, .01), group{ at={ -.7, .2, -.1 }, box{ .9, .55, .7, r=.02, col="red", pat="plank", ps=.12 },
    slab{ { -.5, 0 }, { .5, 0 }, { 0, .38 }, d=1.06, at={ 0, .55, 0 }, rot={ 0, 90, 0 }, col="cream" }, box{ .24, .3, .04, r=.01, at={ 0, .04, .35 }, col="dark" },
    box{ .24, .03, .5, r=0, at={ 0, -.08, .56 }, rot={ 22, 0, 0 }, col="wood" } } }
  for i, at in ipairs{ { .3, .3, 40 }, { .9, -.1, 200 }, { .8, .8, 100 }, { -.2, .9, -60 } } do yard[#yard + 1] = put(hen(i % 2 == 0 and "#d98a4c" or "white"), table.unpack(at)) end
  return yard
end

-- Three hives under small roofs.
function beehives()
  return add_each(group{}, 3, function(i)
    return group{ at={ i * .75 - 1.5, 0, i % 2 * .2 }, rot={ 0, i * 9 - 18, 0 }, rep={ 3, 0, .19, 0, box{ .4, .17, .4, r=.03, at={ 0, .12, 0 }, col=({ "yellow", "white", "aqua" })[i] } }, box{ .5, .06, .5, r=.02, at={ 0, .69, 0 }, col="wood2" },
      box{ .5, .12, .06, r=0, at={ 0, 0, 0 }, col="wood3" }, box{ .2, .035, .02, r=0, at={ 0, .17, .2 }, col="dark" } }
  end)
end

-- A tree with apples in it.
function apple_tree(size)
  local loaded = group{ scale=size or 1, tree() }
  return add_each(loaded, 9, function(i) return ball{ .07, .07, .07, sides=7, at={ .56 * math.cos(i * 2.4), .95 + i % 4 * .2, .35 + .3 * math.sin(i * 2.4) }, col="red" } end)
end

-- White, with a red cap; its sails are `mill_sails`, 2.3 up and .9 ahead. 1
function windmill()
  return group{ light={ at={ 0, .8, 1.4 }, r=3 }, cyl{ 1, .68, 2, r=0, sides=14, col="cream" }, cyl{ 1.08, 1.08, .16, r=.03, sides=14, col="stone2" }, cone{ .86, .8, sides=14, at={ 0, 1.98, 0 }, col="cap" },
    box{ .5, .9, .1, r=.03, at={ 0, .1, .92 }, col="wood2" }, box{ .3, .3, .08, r=.02, at={ 0, 1.3, .74 }, col="lamp", pat="glow" } }
end

function mill_sails(x, z)
  local sails = group{ cyl{ .1, .1, .3, sides=8, at={ 0, 0, -.2 }, rot={ 90, 0, 0 }, col="wood3" } }
  for i = 0, 3 do
    sails[#sails + 1] = group{ rot={ 0, 0, i * 90 + 20 }, box{ .07, 1.7, .05, r=0, col="wood3" }, box{ .4, 1.25, .03, r=0, at={ .2, .4, 0 }, col="white" }, group{ rep={ 3, 0, .4, 0, box{ .4, .04, .04, r=0, at={ .2, .55, .01 }, col="wood2" } } } }
  end
  return { name="mill", at={ x, 2.15, z + .95 }, Animation={ default="round", playAutomatically=true, clips={ round={ loop=true, { "sails", "turn", { 0, 0 }, { 16, -360 } } } } },
    { name="sails", Shape={ shape=sails, moving=true } } }
end
