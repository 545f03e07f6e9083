-- Objects that the game puts into a stage: the tutorial's arrow, the burst of coins, and the decorations.

local objects = {
  ["UIPrefab/Bath/fx_jiantou"] = {
    { name="arrow", rot={ -40, 0, 0 }, Shape={ moving=true, shape=group{ slab{ { 0, -.08 }, { .5, .47 }, { -.5, .47 }, d=.1, at={ 0, 0, -.06 }, col="white" }, box{ .42, .5, .1, r=.03, at={ 0, .42, -.06 }, col="white" },
        slab{ { 0, .02 }, { .38, .42 }, { -.38, .42 }, d=.16, col="orange" }, box{ .28, .46, .16, r=.03, at={ 0, .38, 0 }, col="orange" } } },
      Animation={ default="bounce", playAutomatically=true, clips={ bounce={ loop=true, { "", "move", { 0, { 0, 0, 0 } }, { .4, { 0, .4, 0 }, "OutSine" }, { .8, { 0, 0, 0 }, "InSine" } } } } } } },
  ["UIPrefab/Bath/Fx_gold"] = { sparks(22, { colour "yellow", colour "lamp", colour "orange" }) },
}

---- Decorations: five looks each, richer with every one

local main_colours = { "wood", "aqua", "rose", "purple", "yellow" }
local second_colours = { "wood2", "teal", "pink", "pink", "orange" }

local function repeated(count, make) return add_each(group{}, count, make) end
local function leaf_ball(x, y, z, r, col) return ball{ r, r * .9, r, at={ x, y, z }, col=col or "leaf" } end
local function pot(a) return group{ cyl{ .16, .21, .28, r=.03, col=a }, cyl{ .18, .18, .02, r=.01, at={ 0, .27, 0 }, col="dark" } } end

-- Each from its main and second colour, and its level.
local decorations = {
  zs01 = function(a, b, level)  -- fern
    return group{ pot(a), repeated(6 + level, function(i)
      return group{ at={ 0, .34, 0 }, rot={ 0, i * 360 / (6 + level), 0 }, ball{ .27, .03, .07, at={ .2, .04, 0 }, rot={ 0, 0, i % 2 == 0 and 24 or -12 }, col=i % 2 == 0 and "leaf" or "leaf2" } }
    end), leaf_ball(0, .32, 0, .1, "leaf3") }
  end,
  zs02 = function(a, b)  -- red lantern
    return group{ light={ at={ 0, .8, 0 }, r=2.2 }, cyl{ .16, .14, .06, r=.02, col="wood3" }, cyl{ .03, .03, 1.3, at={ -.22, 0, 0 }, col="wood3" }, cyl{ .025, .025, .3, at={ -.22, 1.26, 0 }, rot={ 0, 0, -90 }, col="wood3" },
      ball{ .24, .21, .24, at={ .05, .68, 0 }, col="red", pat="glow" }, cyl{ .12, .12, .05, r=.01, at={ .05, 1.07, 0 }, col=a }, cyl{ .12, .12, .05, r=.01, at={ .05, .67, 0 }, col=a }, cyl{ .02, .035, .2, at={ .05, .46, 0 }, col=b } }
  end,
  zs03 = function(a, b) return group{ scale=.85, sofa(a), box{ .3, .22, .12, r=.05, at={ .25, .28, -.08 }, rot={ -20, -12, 0 }, col=b } } end,
  zs04 = function(a)  -- landscape on an easel
    return group{ rep={ 2, .5, 0, 0, cyl{ .025, .025, 1.1, at={ -.25, 0, -.06 }, rot={ -10, 0, 0 }, col="wood3" } }, group{ at={ 0, .42, .02 }, rot={ -18, 0, 0 }, box{ .9, .66, .06, r=.03, col=a }, box{ .78, .54, .03, r=.01, at={ 0, .06, .03 }, col="#bfe6f5" },
      box{ .78, .2, .02, r=.01, at={ 0, .06, .05 }, col="leaf" }, ball{ .15, .13, .02, at={ -.16, .17, .04 }, col="leaf3" }, ball{ .07, .07, .02, at={ .22, .38, .045 }, col="yellow" } } }
  end,
  zs05 = function(a, b)  -- mirror
    return group{ box{ .56, .08, .3, r=.03, col=b }, group{ at={ 0, .06, 0 }, rot={ -12, 0, 0 }, box{ .72, 1.15, .08, r=.07, col=a }, box{ .58, 1.0, .03, r=.05, at={ 0, .07, .04 }, col="#d3f1fb" }, box{ .08, .6, .02, r=.01, at={ -.12, .3, .06 }, rot={ 0, 0, -20 }, col="white" } } }
  end,
  zs06 = function(a, b) return group{ lathe{ { .1, .95 }, { .15, .9 }, { .08, .78 }, { .22, .5 }, { .2, .25 }, { .1, .05 }, { .15, 0 }, col=a }, torus{ .2, .025, at={ 0, .5, 0 }, col=b }, torus{ .15, .02, at={ 0, .3, 0 }, col="white" } } end,
  zs07 = function(a, b)  -- stone face
    return group{ box{ .5, .12, .42, r=.03, col=a }, box{ .4, .85, .34, r=.12, at={ 0, .1, 0 }, col="stone2" }, box{ .36, .09, .12, r=.03, at={ 0, .66, .14 }, col="stone2" }, box{ .11, .28, .14, r=.04, at={ 0, .4, .17 }, col="stone" },
      box{ .2, .05, .05, r=.02, at={ 0, .28, .17 }, col="pot" }, rep={ 2, .2, 0, 0, ball{ .035, .03, .02, at={ -.1, .57, .18 }, col="dark" } }, torus{ .2, .03, at={ 0, .93, 0 }, col=b } }
  end,
  zs08 = function(a, b)  -- fish tank
    return group{ light={ at={ 0, .7, .2 }, r=1.6 }, box{ .9, .36, .42, r=.03, col=a }, box{ .84, .46, .38, r=.03, at={ 0, .36, 0 }, col="#8fe0f2", pat="glow" }, box{ .9, .06, .44, r=.02, at={ 0, .82, 0 }, col=b },
      ball{ .07, .05, .02, at={ -.18, .5, .19 }, col="orange" }, ball{ .07, .05, .02, at={ .15, .62, .19 }, col="red" }, ball{ .05, .12, .02, at={ .3, .38, .19 }, col="leaf" } }
  end,
  zs09 = function(a, _, level)  -- lucky bamboo
    return group{ pot(a), repeated(3 + level // 2, function(i)
      local x, z = .08 * math.cos(i * 2.1), .08 * math.sin(i * 2.1)
      return group{ at={ x, .26, z }, cyl{ .03, .03, .5 + i * .06, col="leaf" }, torus{ .032, .01, at={ 0, .25, 0 }, col="leaf2" }, ball{ .12, .04, .05, at={ .08, .45 + i * .06, 0 }, rot={ 0, i * 80, 20 }, col="leaf2" } }
    end), torus{ .12, .02, at={ 0, .48, 0 }, col="red" } }
  end,
  zs010 = function(a, b)  -- wind chime
    return group{ cyl{ .18, .15, .06, r=.02, col="wood3" }, cyl{ .025, .025, 1.25, at={ 0, 0, -.2 }, col="wood3" }, ball{ .22, .16, .22, to=90, at={ 0, .88, 0 }, col=a },
      repeated(5, function(i) return cyl{ .022, .022, .2 + i % 3 * .07, at={ .14 * math.cos(i * 1.26), .74 - i % 3 * .07, .14 * math.sin(i * 1.26) }, col=i % 2 == 0 and "metal" or b } end) }
  end,
  zs011 = function(a, _, level)  -- flowers
    return group{ cyl{ .1, .16, .32, r=.03, col=a }, repeated(5 + level, function(i)
      local turn, r = i * 2.4, .05 * math.sqrt(i)
      return group{ at={ r * 1.6 * math.cos(turn), .4 + i % 3 * .07, r * 1.6 * math.sin(turn) }, ball{ .08, .065, .08, col=({ "rose", "yellow", "white", "purple" })[i % 4 + 1] }, ball{ .03, .025, .03, at={ 0, .09, 0 }, col="lamp" } }
    end), leaf_ball(0, .26, 0, .17) }
  end,
  zs012 = function(a, b)  -- cactus
    return group{ pot(a), cap{ .13, .62, at={ 0, .26, 0 }, col="leaf" }, cap{ .065, .26, at={ .22, .48, 0 }, col="leaf" }, cap{ .06, .22, at={ -.21, .58, 0 }, col="leaf" }, ball{ .09, .05, .06, at={ .13, .47, 0 }, col="leaf" }, ball{ .09, .05, .06, at={ -.13, .57, 0 }, col="leaf" }, flower(b), ball{ .07, .06, .07, at={ 0, .86, 0 }, col="rose" } }
  end,
  zs013 = function(a, b) return group{ box{ .56, .24, .5, r=.08, at={ 0, .1, 0 }, col=a }, box{ .58, .6, .16, r=.08, at={ 0, .14, -.24 }, col=a }, box{ .4, .1, .36, r=.05, at={ 0, .32, .03 }, col=b }, rep={ 2, .44, 0, 0, 2, 0, 0, .36, cyl{ .03, .03, .12, at={ -.22, 0, -.18 }, col="wood3" } } } end,
  zs014 = function(a, b)  -- clock
    return group{ box{ .44, .1, .34, r=.03, col=b }, box{ .36, 1.05, .26, r=.04, at={ 0, .08, 0 }, col=a }, box{ .46, .1, .34, r=.04, at={ 0, 1.1, 0 }, col=b }, cyl{ .14, .14, .03, r=.01, at={ 0, .9, .13 }, rot={ 90, 0, 0 }, col="white" }, box{ .02, .1, .02, r=.005, at={ 0, .9, .165 }, col="dark" },
      box{ .2, .42, .02, r=.01, at={ 0, .22, .13 }, col="cream" }, cyl{ .05, .05, .03, r=.01, at={ 0, .34, .14 }, rot={ 90, 0, 0 }, col="yellow" } }
  end,
  zs015 = function(a, b)  -- old television
    return group{ light={ at={ 0, .6, .4 }, r=1.4 }, rep={ 2, .44, 0, 0, cyl{ .025, .03, .3, at={ -.22, 0, 0 }, col="wood3" } }, box{ .74, .54, .42, r=.07, at={ 0, .28, 0 }, col=a }, box{ .46, .38, .04, r=.05, at={ -.08, .36, .2 }, col="#bfeeff", pat="glow" },
      rep={ 2, 0, .13, 0, cyl{ .04, .04, .04, r=.01, at={ .26, .48, .2 }, rot={ 90, 0, 0 }, col=b } }, cyl{ .012, .012, .34, at={ -.04, .8, 0 }, rot={ 0, 0, 28 }, col="metal" }, cyl{ .012, .012, .34, at={ .04, .8, 0 }, rot={ 0, 0, -28 }, col="metal" } }
  end,
  zs016 = function(a, b)  -- teddy bear
    local fur = a == "wood" and "wood2" or a
    return group{ ball{ .24, .24, .2, col=fur }, ball{ .14, .14, .05, at={ 0, .1, .17 }, col="cream" }, ball{ .2, .18, .18, at={ 0, .42, 0 }, col=fur }, rep={ 2, .28, 0, 0, group{ ball{ .07, .07, .04, at={ -.14, .68, 0 }, col=fur }, ball{ .09, .09, .14, at={ -.14, 0, .18 }, col=fur }, ball{ .07, .13, .07, at={ -.14 - .07, .22, .08 }, col=fur } } },
      ball{ .08, .06, .05, at={ 0, .49, .16 }, col="cream" }, ball{ .025, .02, .02, at={ 0, .56, .2 }, col="dark" }, rep={ 2, .14, 0, 0, ball{ .022, .024, .02, at={ -.07, .62, .155 }, col="dark" } }, box{ .16, .07, .05, r=.02, at={ 0, .38, .18 }, col=b } }
  end,
  zs018 = function(a, b, level)  -- wishing tree
    return group{ pot(a), cyl{ .05, .035, .55, at={ 0, .24, 0 }, col="wood3" }, leaf_ball(0, .66, 0, .26), leaf_ball(.18, .82, .04, .18, "leaf2"), leaf_ball(-.17, .86, .02, .18),
      repeated(4 + level, function(i) return box{ .06, .16, .02, r=.01, at={ .26 * math.cos(i * 2.4), .64 + i % 3 * .14, .24 * math.abs(math.sin(i * 2.4)) + .05 }, col=i % 2 == 0 and "red" or b } end) }
  end,
  zs019 = function(a, b)  -- swan
    return group{ cyl{ .34, .34, .06, r=.02, col=a }, ball{ .27, .17, .19, at={ 0, .05, 0 }, col="white" }, ball{ .16, .1, .05, at={ -.06, .16, .16 }, rot={ 0, 0, 18 }, col="cream" }, cyl{ .05, .04, .4, at={ .2, .22, 0 }, rot={ 0, 0, -8 }, col="white" }, ball{ .09, .075, .07, at={ .28, .58, 0 }, col="white" },
      cone{ .035, .1, at={ .35, .655, 0 }, rot={ 0, 0, -95 }, col="orange" }, torus{ .05, .018, at={ .21, .3, 0 }, col=b } }
  end,
  zs020 = function(a, b)  -- nesting dolls
    local function doll(x, size, col) return group{ at={ x, 0, 0 }, scale=size, ball{ .2, .25, .18, col=col }, ball{ .14, .14, .14, at={ 0, .4, 0 }, col=col }, ball{ .1, .1, .04, at={ 0, .44, .11 }, col="#ffe2c6" }, ball{ .1, .12, .03, at={ 0, .12, .165 }, col="white" }, ball{ .035, .035, .02, at={ 0, .2, .19 }, col="rose" },
      rep={ 2, .07, 0, 0, ball{ .014, .016, .01, at={ -.035, .54, .145 }, col="dark" } } } end
    return group{ doll(-.3, 1.1, a == "wood" and "red" or a), doll(.08, .85, b), doll(.36, .6, "yellow") }
  end,
  zs021 = function(a, b)  -- wicker basket
    return group{ cyl{ .24, .32, .26, r=.03, col="wood", pat="check", ps=.08 }, torus{ .31, .035, at={ 0, .27, 0 }, col=a }, torus{ .26, .025, at={ 0, .3, 0 }, rot={ 90, 0, 0 }, col="wood2" }, repeated(5, function(i) return ball{ .09, .085, .09, at={ .15 * math.cos(i * 1.26), .22, .15 * math.sin(i * 1.26) }, col=({ "red", "orange", "yellow", "leaf2", b })[i] } end) }
  end,
  zs026 = function(a, b)  -- washbasin
    return group{ box{ .66, .5, .42, r=.04, col=a }, box{ .72, .08, .48, r=.03, at={ 0, .5, 0 }, col="white" }, cyl{ .19, .19, .02, at={ 0, .57, .03 }, col="aqua" }, cyl{ .025, .025, .2, at={ 0, .57, -.17 }, col="metal" }, cyl{ .02, .02, .14, at={ 0, .76, -.18 }, rot={ 90, 0, 0 }, col="metal" }, ball{ .05, .035, .04, at={ .26, .57, .08 }, col=b },
      rep={ 2, .3, 0, 0, box{ .26, .36, .02, r=.015, at={ -.15, .07, .21 }, col="white" } } }
  end,
  zs027 = function(a, b)  -- lucky dragon
    local skin = a == "wood" and "leaf" or a
    return group{ cyl{ .3, .27, .1, r=.03, col="red" }, ball{ .2, .2, .18, at={ 0, .09, 0 }, col=skin }, ball{ .13, .13, .05, at={ 0, .15, .15 }, col="cream" }, ball{ .19, .16, .18, at={ 0, .43, .02 }, col=skin }, ball{ .1, .07, .08, at={ 0, .45, .18 }, col="cream" },
      rep={ 2, .2, 0, 0, group{ cone{ .04, .16, at={ -.1, .7, 0 }, col="yellow" }, ball{ .035, .04, .02, at={ -.1 + .02, .6, .17 }, col="dark" }, ball{ .06, .1, .06, at={ -.1 - .07 + .0, .18, .12 }, col=skin } } }, ball{ .09, .09, .09, at={ 0, .17, .22 }, col="yellow", pat="glow" }, ball{ .07, .22, .05, at={ .2, .1, -.1 }, rot={ 0, 0, -30 }, col=b } }
  end,
  zs028 = function(a, b)  -- teapot
    return group{ side_table(b), group{ at={ 0, .41, 0 }, ball{ .2, .16, .2, col=a }, cyl{ .09, .07, .04, r=.01, at={ 0, .3, 0 }, col=b }, ball{ .03, .03, .03, at={ 0, .33, 0 }, col="yellow" }, cyl{ .045, .025, .2, at={ .16, .14, 0 }, rot={ 0, 0, -50 }, col=a }, torus{ .09, .022, at={ -.2, .17, 0 }, rot={ 90, 0, 0 }, col=b } } }
  end,
  zs029 = function(a, b)  -- flamingo
    return group{ cyl{ .26, .24, .06, r=.02, col=a }, rep={ 2, .1, 0, 0, cyl{ .018, .018, .42, at={ -.05, .05, 0 }, col="rose" } }, ball{ .2, .14, .14, at={ 0, .42, 0 }, col="pink" }, ball{ .13, .07, .05, at={ -.06, .5, .12 }, rot={ 0, 0, 14 }, col="rose" }, cyl{ .035, .03, .38, at={ .15, .58, 0 }, rot={ 0, 0, -6 }, col="pink" },
      ball{ .075, .065, .06, at={ .21, .92, 0 }, col="pink" }, cone{ .03, .1, at={ .27, .98, 0 }, rot={ 0, 0, -120 }, col="dark" }, ball{ .05, .04, .04, at={ -.2, .5, 0 }, col=b } }
  end,
}

-- What every level adds: a rug, a pedestal, gold, lights.
local function decorated(make, level)
  local a, b = main_colours[level], second_colours[level]
  local all = group{ group{ at={ 0, level >= 3 and .1 or level == 2 and .05 or 0, 0 }, make(a, b, level) } }
  if level >= 2 then all[#all + 1] = cyl{ .52, .52, .05, r=.02, sides=20, col=level == 2 and "white" or b } end
  if level >= 3 then all[#all + 1] = cyl{ .46, .44, .1, r=.02, sides=20, col="cream" } end
  if level >= 4 then all[#all + 1] = torus{ .5, .035, at={ 0, .05, 0 }, col="yellow" } end
  if level == 5 then
    all[#all + 1] = repeated(6, function(i) return ball{ .045, .045, .045, at={ .5 * math.cos(i * 1.047), .07, .5 * math.sin(i * 1.047) }, col="lamp", pat="glow" } end)
    all.light = { at={ 0, .6, .3 }, r=1.6 }
  end
  return all
end

for name, make in pairs(decorations) do
  for level = 1, 5 do
    objects["prefabs/bath_decoration/" .. name .. "_lv0" .. level] = function()
      return { Shape={ shape=decorated(make, level), shader="FX/Fresnel" }, node_with(sparks(14), { name="burst", at={ 0, .5, 0 } }) }
    end
  end
end
return objects
