-- What moves by itself around a house. Each takes a little time in every frame while it is seen.

-- A node that goes round and round {x, z}, `radius` away, and looks ahead; `seconds` a turn, the other way if negative.
function circling(prop, x, z, radius, seconds, y)
  local way = seconds < 0 and -1 or 1
  return { name="circling", at={ x, y or 0, z }, rot={ -90, 0, 0 },
    Animation={ default="round", playAutomatically=true, clips={ round={ loop=true, { "ring", "turn", { 0, 0 }, { math.abs(seconds), 360 * way } } } } },
    { name="ring", { name="animal", at={ radius, 0, 0 }, rot={ 90, 0, 0 }, Shape={ shape=group{ rot={ 0, 90 - 90 * way, 0 }, prop }, moving=true } } } }
end

-- Leaps out of the water and dives in again, along x.
function leaping(prop, x, z, turn, seconds)
  return { name="leaping", at={ x, -1.45, z }, rot={ 0, turn, 0 },
    Animation={ default="leap", playAutomatically=true, clips={ leap={ loop=true, { "ring", "turn", { 0, 100 }, { seconds * .4, -100 }, { seconds, -260 } } } } },
    { name="ring", { name="animal", at={ 0, 1.7, 0 }, Shape={ shape=prop, moving=true } } } }
end

-- Rises and sinks by `height`, as a balloon does on its rope.
function floating(prop, x, z, height, seconds, y)
  return { name="floating", at={ x, y or 0, z }, Animation={ default="float", playAutomatically=true, clips={ float={ loop=true, { "thing", "move", { 0, { 0, 0, 0 } }, { seconds / 2, { .12, height, .05 }, "InOutSine" },
    { seconds, { 0, 0, 0 }, "InOutSine" } } } } }, { name="thing", Shape={ shape=prop, moving=true } } }
end

---- Who moves

function duck(col)
  return group{ ball{ .1, .085, .17, at={ 0, -.04, 0 }, col=col or "white" }, ball{ .07, .07, .07, at={ 0, .1, .12 }, col=col == "white" and "white" or "leaf3" }, ball{ .03, .014, .05, at={ 0, .15, .2 }, col="orange" },
    cone{ .05, .12, sides=6, at={ 0, .06, -.13 }, rot={ -50, 0, 0 }, col=col or "white" } }
end

-- A mother and her children in a row.
function duck_family()
  local row = group{ duck "white" }
  return add_each(row, 3, function(i) return group{ at={ .012 * i * i, .02, -.12 - .22 * i }, rot={ 0, i * 7, 0 }, ball{ .05, .045, .08, at={ 0, -.03, 0 }, col="yellow" }, ball{ .038, .038, .038, at={ 0, .035, .05 }, col="yellow" } } end)
end

function butterflies(cols)
  return add_each(group{}, 3, function(i)
    return group{ at={ i * .4 - .8, i % 2 * .3, i * .37 % .5 }, rot={ 0, i * 70, 0 }, group{ rep={ 2, .09, 0, 0, ball{ .055, .012, .075, sides=6, at={ -.045, 0, 0 }, col=cols[i % #cols + 1] } } } }
  end)
end

-- In the air, wings spread.
function gull(size)
  local function wing(side)
    return group{ rot={ 0, side * -16, side * 14 }, ball{ .23, .03, .13, sides=8, at={ side * .2, .02, 0 }, col="white" }, ball{ .09, .031, .08, sides=6, at={ side * .4, .02, -.02 }, col="stone" } }
  end
  return group{ scale=size or 1, ball{ .1, .09, .23, sides=8, col="white" }, ball{ .075, .07, .08, sides=8, at={ 0, .03, .24 }, col="white" },
    cone{ .035, .09, sides=5, at={ 0, .05, .3 }, rot={ 90, 0, 0 }, col="orange" }, wing(1), wing(-1) }
end
