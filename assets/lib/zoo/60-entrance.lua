-- Ticket windows, signs, gates and the car park.

-- Places for digits, leaning back: "gewei" shows the units, "shiwei" the tens. Each holds the nodes "0" to "9", of which
-- the game shows one; none before it has counted.
function digits(names, shown)
  local places, list = digit_board(0, 0, 0), { rot={ -38, 0, 0 } }
  for i, name in ipairs(names) do
    local place = places[i]
    place.name, place.at = name, { (#names + 1) / 4 - i * .5, .17, .12 }
    for n, digit in ipairs(place) do digit.active = shown ~= nil and n - 1 == shown // 10 ^ (i - 1) % 10 end
    list[i] = place
  end
  return list
end

local kiosk_colours = { "rose", "yellow", "teal", "purple", "rose", "yellow", "teal", "purple" }

-- One of eight, beside its queue: so narrow that people pass on both sides. Its sign shows how many more may join.
local function kiosk(col, is_open)
  local awning = group{ at={ 0, 1.3, .72 }, rot={ 26, 0, 0 } }
  add_each(awning, 4, function(i) return box{ .25, .06, .46, r=.02, at={ i * .25 - .625, 0, 0 }, col=i % 2 == 1 and col or "white" } end)
  return group{ light={ at={ 0, .8, .8 }, r=2.4 }, box{ .82, .62, 1.2, r=.05, col="cream" }, box{ .84, .1, 1.22, r=.03, col="cap" }, box{ .94, .08, 1.34, r=.03, at={ 0, .6, .02 }, col="wood" },
    is_open and group{ rep={ 2, .74, 0, 0, 2, 0, 0, 1.1, box{ .08, 1.3, .08, r=.02, at={ -.37, 0, -.55 }, col="white" } } } or box{ .8, .7, 1.16, r=.03, at={ 0, .66, 0 }, col=col, pat="stripe", ps=.12 },
    box{ 1.04, .12, 1.4, r=.05, at={ 0, 1.3, 0 }, col="white" }, ball{ .48, .36, .62, to=90, at={ 0, 1.04, -.06 }, col=col }, is_open and awning or nil,
    ball{ .08, .1, .08, at={ 0, 1.74, -.06 }, col="yellow" }, is_open and put(cash_register(), .14, .4, 90, .68) or nil }
end

-- `number` 1 to 8, `free` places in its queue. The node stands where the head of the queue stands.
function entry_gate(number, is_open, free)
  local col = kiosk_colours[number]
  local sign = digits({ "gewei" }, free or 8)
  sign.rot, sign[1].at, sign[1].rot = nil, { -1, 1.5, .62 }, { -38, 0, 0 }
  local barrier = group{ cyl{ .06, .05, .62, col="white" }, rep={ 5, .3, 0, 0, box{ .3, .13, .06, r=.02, at={ .1, .44, 0 }, col="white" } } }
  add_each(barrier, 3, function(i) return box{ .2, .135, .07, r=.02, at={ i * .44 - .3, .44, 0 }, col="red" } end)
  return { name="entry_gate_" .. number - 1,
    { name="jinzhitongxing", active=not is_open, still(group{ put(kiosk(col, false), -1, 0), put(barrier, -.5, .5) }, {}) },
    with(sign, { name="damen_shoufei", active=is_open, still(group{ put(kiosk(col, true), -1, 0), group{ at={ -1, 1.44, .54 }, rot={ -38, 0, 0 }, box{ .5, .78, .07, r=.05, col="teal2" } } }, {}),
      person("cashier", "serve", -1, -.05, 40, number) }) }
end

-- Where visitors would leave behind the last pens: the sign shows the free places of the queue.
function exit_gate(name, is_open, free)
  local board = digits({ "gewei", "shiwei" }, free)
  for i, place in ipairs(board) do place.at, place.rot = { -.75 - i * .42 + .63, 1.22, .4 }, { -38, 0, 0 } end
  board.rot = nil
  local booth = group{ light={ at={ 0, .8, .8 }, r=2.2 }, box{ .9, .9, .9, r=.05, col="cream" }, box{ .92, .12, .92, r=.03, col="teal" }, box{ 1.06, .1, 1.06, r=.04, at={ 0, .9, 0 }, col="white" },
    group{ at={ 0, 1.12, .34 }, rot={ -38, 0, 0 }, box{ 1.0, .8, .07, r=.05, col="teal2" } }, ball{ .4, .26, .3, to=90, at={ 0, .84, -.2 }, col="rose" } }
  return with(board, { name=name, still(put(booth, -.75, 0), {}),
    { name="ggchezhan_03", active=not is_open, still(group{ box{ 1, .14, .07, r=.02, at={ .35, .42, .1 }, col="red" }, cyl{ .06, .05, .6, at={ .85, 0, .1 }, col="white" } }, {}) } })
end

-- Toy letters on an arch from side to side of the way in, `wide`.
function zoo_arch(wide)
  local z = group{ col="red", box{ .8, .22, .24, r=.07, at={ 0, .72, 0 } }, box{ .8, .22, .24, r=.07 },
    box{ .24, .88, .23, r=.07, at={ -.27, .1, 0 }, rot={ 0, 0, -40 } } }
  local function o(x, col) return torus{ .36, .14, at={ x, .47, 0 }, rot={ 90, 0, 0 }, col=col } end
  local post = group{ cyl{ .44, .36, 2.6, r=.05, col="white" }, cyl{ .6, .6, .3, r=.05, col="cap" }, ball{ .44, .42, .44, at={ 0, 2.5, 0 }, col="yellow" },
    group{ rep={ 4, 0, .5, 0, cyl{ .425, .415, .2, r=.02, at={ 0, .45, 0 }, col="rose" } } } }
  local arch = group{ group{ rep={ 3, 5, 0, 0, group{ at={ -5, 0, 0 }, light={ at={ 0, 1, .4 }, r=4 } } } }, group{ rep={ 2, wide, 0, 0, put(post, -wide / 2, 0) } }, box{ wide, .3, .46, r=.1, at={ 0, 2.16, 0 }, col="teal" },
    box{ wide - .4, .12, .54, r=.05, at={ 0, 2.26, 0 }, col="aqua" },
    group{ at={ 0, 2.42, .1 }, rot={ -24, 0, 0 }, scale=2.2, group{ at={ -1.02, 0, 0 }, z }, o(0, "yellow"), o(1.02, "blue") } }
  local cols = { "rose", "yellow", "teal", "purple", "orange" }
  for i = 0, math.floor(wide / .62) do
    local x = .5 - wide / 2 + i * .62
    if math.abs(x) > 3.4 and x < wide / 2 - .3 then arch[#arch + 1] = slab{ { 0, -.34 }, { .22, .06 }, { -.22, .06 }, d=.04, at={ x, 2.14, .26 }, rot={ -12, 0, 0 }, col=cols[i % 5 + 1] } end
  end
  for _, side in ipairs{ -1, 1 } do arch[#arch + 1] = group{ at={ side * (wide / 2 - 1.4), 2.3, 0 }, scale=1.3, balloons(.7, 5) } end
  return arch
end

-- The sign of the car park with its free places.
function parking_sign(free)
  local board = digits({ "gewei", "shiwei" }, free)
  table.insert(board, still(group{ box{ 2.0, 1.0, .1, r=.08, at={ -.3, 0, 0 }, col="white" },
    box{ 1.14, .82, .05, r=.04, at={ 0, .08, .05 }, col="teal2" }, box{ .62, .82, .05, r=.05, at={ -.93, .08, .05 }, col="#3f8fe0" },
    group{ at={ -.93, .2, .09 }, col="white", box{ .09, .56, .04, r=.02, at={ -.12, 0, 0 } },
      torus{ .12, .045, at={ -.01, .42, 0 }, rot={ 90, 0, 0 } } } }, {}))
  return board
end
