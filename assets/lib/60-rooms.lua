-- What stages are built from: nodes with a model, rooms with their seats, and the places of rooms that are still to come.
-- A seat is {x, z, turn}: all that belongs to it stands in the seat's own frame, in which the customer sits at the
-- origin and looks towards +z. An area is {x0, z0, x1, z1}, north-west corner first.

---- Nodes

function still(shape, node)
  node = node or {}
  node.Shape = { shape=shape }
  return node
end

-- A list of nodes in which lists of nodes may stand in place of one.
function nodes(...)
  local flat = {}
  local function add(entry)
    if entry.Shape or entry.name or entry.Figure then flat[#flat + 1] = entry
    else for _, inner in ipairs(entry) do add(inner) end end
  end
  add{ ... }
  return flat
end

-- Effects are looked up as "effect/name".
function effect(name, node)
  node.name = name
  return { name="effect", node }
end

-- Until the game shows it.
function inactive(node)
  node.active = false
  return node
end

-- A prop that the game finds by its name.
function named(name, prop, x, z, active) return still(prop, { name=name, at={ x, 0, z }, active=active }) end

local function middle(area) return (area[1] + area[3]) / 2, (area[2] + area[4]) / 2 end

-- Who taps the area means this building; the tutorial's arrow points to its middle.
function tap_target(kind, building, area, height)
  local x, z = middle(area)
  return { name="tap_" .. building, at={ x, 0, z }, Collider={ centre={ 0, (height or .7) / 2, 0 }, size={ area[3] - area[1], height or .7, area[4] - area[2] } },
    BathSceneClickTag={ clickedType=kind, building=building }, { name="centerPoint", at={ 0, .6, 0 } } }
end
tap = { service=0, check_out=1, changing_room=2, pool=3, reward=4 }

-- What plays over a building while its staff works faster; also where the camera looks for it.
function speed_up(building, x, z)
  return { name="speed_up_" .. building, at={ x, .9, z }, BathSceneEffectTag={ building=building },
    node_with(on_call(notes(nil, { 1.2, .3, 1.2 }, 9)), { name="lights" }) }
end

---- Walls

-- Low walls around an area. A door is a point {x, z} on its border, with an opening of 1.5 around it. `open` names sides
-- without a wall: "n", "s", "w", "e".
function walls(area, doors, open, height, cap_col)
  local parts = group{}
  local function side(name, x0, z0, x1, z1)
    if open and open:find(name) then return end
    local along_x, cuts = z0 == z1, {}
    for _, door in ipairs(doors or {}) do
      local across, along = door[along_x and 2 or 1], door[along_x and 1 or 2]
      if math.abs(across - (along_x and z0 or x0)) < .4 then cuts[#cuts + 1] = { along - (door[3] or 1.5) / 2, along + (door[3] or 1.5) / 2 } end
    end
    table.sort(cuts, function(a, b) return a[1] < b[1] end)
    local from, to = along_x and x0 or z0, along_x and x1 or z1
    cuts[#cuts + 1] = { to, to }
    for _, cut in ipairs(cuts) do
      local stop = math.min(cut[1], to)
      if stop - from > .15 then
        parts[#parts + 1] = along_x and wall(from, z0, stop, z0, height or .5, nil, cap_col) or wall(x0, from, x0, stop, height or .5, nil, cap_col)
      end
      from = math.max(from, cut[2])
    end
  end
  side("n", area[1] - .1, area[2], area[3] + .1, area[2])  -- square corners
  side("s", area[1] - .1, area[4], area[3] + .1, area[4])
  side("w", area[1], area[2], area[1], area[4])
  side("e", area[3], area[2], area[3], area[4])
  return parts
end

---- Places of rooms to come

local function scattered(area, i, inset)  -- even, but without rows
  local w, d = area[3] - area[1] - 2 * inset, area[4] - area[2] - 2 * inset
  return area[1] + inset + i * .618 % 1 * w, area[2] + inset + i * .7549 % 1 * d
end

-- A garden where a room will stand one day.
function garden(area, seed)
  local w, d = area[3] - area[1], area[4] - area[2]
  local x, z = middle(area)
  local green = group{}
  local function add(...) green[#green + 1] = put(...) end
  local blossom = { "blossom", "rose" }
  for i = 1, math.max(2, math.floor(w * d / 9)) do
    local tx, tz = scattered(area, i + seed, .7)
    if i % 3 == 0 then add(tree(.9 + i % 2 * .15, table.unpack(i % 2 == 0 and blossom or {})), tx, tz, i * 70)
    elseif i % 3 == 1 then add(bush(.9 + i % 4 * .08), tx, tz, i * 50)
    else
      for j = 0, 6 do
        add(flower(({ "white", "rose", "yellow", "purple" })[(i + j) % 4 + 1]), tx + .3 * math.cos(j * 2.4) * math.sqrt(j) * .6, tz + .3 * math.sin(j * 2.4) * math.sqrt(j) * .6)
      end
    end
  end
  add(bench(1.3), x, z, 0)
  return green
end

-- Blossoms so low that the floor of the room will cover them.
local function meadow(area)
  local green = group{}
  for i = 1, math.floor((area[3] - area[1]) * (area[4] - area[2]) / 5) do
    local x, z = scattered(area, i, .6)
    for j = 0, 5 do
      green[#green + 1] = ball{ .075, .016, .075, at={ x + .2 * math.sqrt(j) * math.cos(j * 2.4), 0, z + .2 * math.sqrt(j) * math.sin(j * 2.4) }, col=({ "white", "rose", "yellow", "purple" })[(i + j // 3) % 4 + 1] }
    end
  end
  return green
end

local function sign_board()
  return group{ cyl{ .045, .045, .9, at={ -.4, 0, 0 }, col="wood3" }, cyl{ .045, .045, .9, at={ .4, 0, 0 }, col="wood3" },
    group{ at={ 0, .62, .04 }, rot={ -30, 0, 0 }, box{ 1.3, .78, .08, r=.05, col="wood2" }, box{ 1.16, .64, .04, r=.03, at={ 0, .07, .04 }, col="yellow" },
      -- a hammer
      group{ at={ 0, .4, .08 }, rot={ 0, 0, 35 }, box{ .07, .42, .04, r=.015, at={ 0, -.24, 0 }, col="wood3" }, box{ .3, .14, .06, r=.02, at={ 0, .12, 0 }, col="navy" } } } }
end

local function barrier(length)
  return group{ box{ length, .13, .05, r=.02, at={ 0, .34, 0 }, col="white" }, rep={ 2, length - .2, 0, 0, box{ .07, .5, .2, r=.02, at={ .1 - length / 2, 0, 0 }, col="orange" } },
    group{ rep={ math.max(1, math.floor(length / .4)), .4, 0, 0, box{ .17, .14, .06, r=.02, at={ .25 - length / 2, .335, 0 }, col="red" } } } }
end

local function wheelbarrow()
  return group{ torus{ .13, .04, at={ 0, .13, .42 }, rot={ 0, 0, 90 }, col="dark" }, box{ .44, .2, .6, r=.06, at={ 0, .2, .05 }, col="teal" }, ball{ .2, .14, .26, at={ 0, .28, .05 }, col="stone2" },
    rep={ 2, .34, 0, 0, cyl{ .022, .022, .5, at={ -.17, .28, -.2 }, rot={ -80, 0, 0 }, col="wood3" } } }
end

local function scaffold()
  return group{ rep={ 2, 1.2, 0, 0, 2, 0, 0, .5, cyl{ .03, .03, 1.3, at={ -.6, 0, -.25 }, col="metal" } }, box{ 1.4, .05, .62, r=.015, at={ 0, .72, 0 }, col="wood", pat="plank", ps=.15 },
    group{ rep={ 2, 0, .5, 0, cyl{ .02, .02, 1.2, at={ -.6, .3, .25 }, rot={ 0, 0, -90 }, col="metal" } } },
    cyl{ .11, .13, .18, at={ .3, .77, 0 }, col="teal" }, cyl{ .11, .11, .01, at={ .3, .945, 0 }, col="cream" } }
end

-- The next room, in the making: its ground, what will be its walls, tools, and a builder who is proud of it.
function building_site(area)
  local x, z = middle(area)
  local w, d = area[3] - area[1], area[4] - area[2]
  local site = group{ floor_area(area[1], area[2], area[3], area[4], "#e6c08c", "cobble", 1.4, .04),
    floor_area(area[1] + .5, area[2] + .5, area[3] - .5, area[4] - .5, "#efd2a2", "plank", .9, .046) }
  local function add(...) site[#site + 1] = put(...) end
  -- the first courses of the walls
  for i = 0, math.floor((w - .3) / .5) do add(box{ .44, .14 + (i * 7 % 3) * .12, .2, r=.03, col=i % 2 == 0 and "cap" or "pot" }, area[1] + .35 + i * .5, area[2] + .15) end
  for i = 1, math.floor((d - .3) / .5) do add(box{ .2, .14 + (i * 5 % 3) * .12, .44, r=.03, col=i % 2 == 0 and "cap" or "pot" }, area[3] - .15, area[2] + .35 + i * .5) end
  add(scaffold(), x + w * .18, area[2] + .75)
  add(sign_board(), x, z + d * .22)
  add(wheelbarrow(), x - w * .26, z + .1, 50)
  add(group{ rep={ 3, 0, .1, 0, 3, .24, 0, 0, box{ .22, .09, .42, r=.02, at={ -.24, 0, 0 }, col="cap" } } }, x + w * .28, z + d * .08, 15)  -- bricks
  add(group{ rep={ 4, .02, .06, .03, box{ 1.3, .05, .2, r=.012, col="wood" } } }, x - w * .2, area[2] + .9, 8)                             -- planks
  add(ball{ .42, .26, .36, at={ 0, -.1, 0 }, col="stone" }, x - w * .32, z + d * .3)                                                   -- sand
  add(barrier(1.2), x + w * .24, area[4] - .35)
  add(barrier(1.2), x - w * .2, area[4] - .35)
  return still(site, { person("builder", "wave", x + math.min(w * .3, 1.1), z + d * .24, 0) })
end

---- Seats: what stands at each, as {shape, people...}

local bed_colours = { "pink", "aqua", "yellow", "purple", "pink" }
local function cycle(list, k) return list[k % #list + 1] end

-- A person lies along z, with the head towards -z.
local function bed(k) return put(massage_bed(cycle(bed_colours, k)), 0, 0, -90) end

local function night_table(x, z)
  return put(group{ light={ at={ 0, .6, 0 }, r=1.5 }, box{ .3, .34, .3, r=.03, col="wood2" }, cyl{ .04, .05, .12, r=.01, at={ 0, .34, 0 }, col="rose" },
    ball{ .05, .05, .05, at={ .08, .34, .06 }, col="lamp", pat="glow" } }, x, z)
end

local function arcade_machine(k)
  local body, screen = cycle({ "rose", "teal", "yellow", "purple", "orange" }, k), cycle({ "#8fe8ff", "#ffe08a", "#ffb0c8", "#b8f09a", "#cdb8ff" }, k)
  return group{ light={ at={ 0, .9, .5 }, r=1.6 }, box{ .72, .62, .6, r=.05, col=body }, box{ .72, .7, .4, r=.05, at={ 0, .6, -.1 }, col=body },
    box{ .56, .42, .04, r=.02, at={ 0, .74, .1 }, rot={ -12, 0, 0 }, col=screen, pat="glow" }, box{ .68, .16, .14, r=.03, at={ 0, 1.2, .04 }, col="lamp", pat="glow" },
    box{ .7, .06, .34, r=.02, at={ 0, .56, .2 }, rot={ 12, 0, 0 }, col="white" }, cyl{ .02, .02, .12, at={ -.16, .6, .24 }, col="dark" }, ball{ .045, .045, .045, at={ -.16, .7, .24 }, col="red" },
    rep={ 3, .1, 0, 0, cyl{ .032, .032, .03, at={ .04, .6, .26 }, col="yellow" } } }
end

local function bar_stool(col) return group{ cyl{ .12, .1, .04, col="metal" }, cyl{ .025, .025, .24, col="metal" }, cyl{ .15, .16, .07, r=.025, at={ 0, .22, 0 }, col=col } } end

local function screen(width, picture)
  return group{ light={ at={ 0, .8, .8 }, r=2.6 }, box{ width + .16, width * .56 + .16, .1, r=.04, at={ 0, .35, 0 }, col="navy" }, box{ width, width * .56, .04, r=.02, at={ 0, .43, .05 }, col=picture, pat="glow" },
    box{ width * .5, .35, .22, r=.03, col="wood3" } }
end

-- A cabin of its own for one seat; the customer comes in from behind. `length` is how far it reaches ahead.
local function cabin(length, col, pattern, cap_col)
  return group{ floor_area(-1.4, -1.5, 1.4, length, col, pattern, .5, .045), wall(1.4, -1.5, 1.4, length, .62, nil, cap_col), wall(-1.4, length, 1.4, length, .62, nil, cap_col),
    length < 4 and wall(-1.4, length - 1, -1.4, length, .3, nil, cap_col) or group{}, put(lamp_post(.8), 1.15, -1.2) }
end

local seats = {
  [1003] = function() return group{ shower(), put(stool(), .52, .11), put(bucket(), .5, .46) } end,
  [1004] = function(k)
    return group{ bed(k), night_table(.1, 1.05) }, person("masseur", { idle="idle", massage="knead" }, .62, -.1, -90, k)
  end,
  [1006] = function(k)
    return group{ box{ .95, .26, .55, r=.03, at={ 0, 0, -.1 }, col="wood", pat="plank", ps=.16 }, box{ .95, .5, .1, r=.03, at={ 0, .2, -.42 }, col="wood", pat="plank", ps=.16 },
      box{ .42, .03, .4, r=.012, at={ 0, .26, -.05 }, col=cycle({ "white", "aqua", "pink" }, k) } }
  end,
  [1007] = function(k)
    local rug, cloth, seat = cycle({ "#f0a58f", "#9fd3c4" }, k), cycle({ "wood", "white" }, k), cycle({ "red", "teal" }, k)
    return group{ put(round_carpet(.95, rug), 0, .65), put(laid_table(cloth), 0, 1.05), chair(seat) }, person("cook", "serve", -.45, 1.6, 160, k)
  end,
  [1009] = function(k) return group{ put(arcade_machine(k), 0, .92, 180), bar_stool(cycle({ "yellow", "rose", "teal" }, k)) } end,
  [1010] = function(k)
    return group{ put(round_carpet(.85, cycle({ "#b9a3dd", "#f4a9b8" }, k)), 0, .4), put(laid_table(cycle({ "white", "rose" }, k)), 0, .84), pouf(cycle({ "purple", "teal" }, k)) }
  end,
  [1011] = function(k)
    return group{ bar_stool(cycle({ "rose", "teal", "yellow" }, k)), cyl{ .045, .03, .12, at={ .12, .68, .5 }, col=cycle({ "orange", "aqua", "rose" }, k), pat="glow" } }, person("bartender", "serve", 0, 1.2, 180, k)
  end,
  [1013] = function(k)
    local col = cycle({ "#ff9ac0", "#8fe8ff", "#ffe08a", "#cdb8ff", "#b8f09a" }, k)
    return group{ light={ at={ 0, .6, 0 }, r=2.2 }, cyl{ .75, .75, .05, r=.02, sides=20, col="white" }, cyl{ .62, .62, .06, r=.01, sides=20, col=col, pat="glow" } }
  end,
  [1008] = function(k)
    return group{ cabin(1.5, "#f6c9c4", "check", "rose"), bed(k), put(round_carpet(.5, "rose"), -.85, .9), night_table(.3, 1.1), put(plant(.7, "blossom"), -1.05, 1.15) },
      person("masseur", "knead", .72, -.1, -90, k + 2)
  end,
  [1012] = function(k)
    return group{ cabin(1.9, "#b9a9d8", "check", "purple"), put(sofa(cycle({ "red", "teal", "purple" }, k)), 0, -.05), put(screen(1.3, cycle({ "#bfe9ff", "#ffe2b0", "#ffc4d4" }, k)), .55, 1.35, 212),
      put(stool "yellow", -.85, .5), put(cyl{ .08, .11, .16, r=.01, col="white", pat="stripe", ps=.05 }, -.85, .5, 0, .16) }
  end,
  [1014] = function(k)
    return group{ cabin(4.1, "#c3b1e6", "check", "rose"), put(sofa(cycle({ "rose", "teal", "yellow" }, k)), .95, .2, -90), put(sofa(cycle({ "teal", "yellow", "rose" }, k)), .95, 1.6, -90),
      put(side_table(), .1, 1.7), put(screen(1.5, cycle({ "#ffc4d4", "#bfe9ff", "#ffe2b0" }, k)), .5, 3.55, 215), put(speaker(), -.95, 3.6, 200),
      put(cyl{ .6, .6, .06, r=.02, sides=18, col=cycle({ "#ff9ac0", "#8fe8ff", "#ffe08a" }, k) }, 0, 0) }
  end,
}

---- Rooms

-- Floor {colour, pattern, cell}, what stands in the corners, and the effect of a seat that serves.
local styles = {
  [1003] = { effect=falling_water },
  [1004] = { floor={ "mat", "plank", .55 }, corners={ palm(1), plant(1), plant(.9, "leaf3") } },
  [1006] = { floor={ "wood2", "plank", .24 }, corners={ sauna_stove(), bucket(), stool() } },
  [1007] = { floor={ "#f3d3a0", "check", .7 }, corners={ palm(1.1), palm(1.1), plant(1), plant(1) } },
  [1008] = { effect=function() return steam(2) end },
  [1009] = { floor={ "#b5c4ec", "check", .6 }, corners={ plant(1), lamp_post(.9), plant(1) } },
  [1010] = { floor={ "#e9bccb", "check", .8 }, corners={ palm(1.1), speaker(), speaker(), palm(1) } },
  [1011] = { floor={ "wood2", "plank", .3 }, corners={ palm(1), lamp_post(.9), lamp_post(.9) } },
  [1012] = { effect=function() return notes({ "#bfe9ff", "#ffe2b0" }, { .4, .1, .4 }, 3) end },
  [1013] = { floor={ "#8d7cc4", "check", .6 }, corners={ speaker(), speaker(), lamp_post(.9), speaker() }, effect=function() return notes() end },
  [1014] = { effect=function() return notes({ colour "rose", colour "yellow" }, { .4, .1, .4 }, 4) end },
}

-- The names under which the game finds them: seat 0 to 4, its effect, and decoration slot 0 to 3.
local names = {
  [1003] = { "linyu_", "water_", "linyuzs_" }, [1004] = { "massage_", nil, "tuibeizs_" }, [1006] = { "s01_table03_", nil, "sangnazs_" }, [1007] = { "cook_", nil, "cantingzs_" },
  [1008] = { "fj05_bed_", "pink_", "anmozs_" }, [1009] = { "s02_jieji_", nil, "jiejizs_" }, [1010] = { "s03_wutaitable_", nil, "wutaizs_" }, [1011] = { "npc_bartender_", nil, "jiubazs_" },
  [1012] = { "film_", "kandianying_", "sirenzs_" }, [1013] = { "disco_", "fx_dance_", "yedianzs_" }, [1014] = { "ktv_", "fx_ktv_", "ktvzs_" },
}

local function corner(area, i, inset)
  return area[({ 1, 3, 3, 1 })[i]] + inset * ({ 1, -1, -1, 1 })[i], area[({ 2, 2, 4, 4 })[i]] + inset * ({ 1, 1, -1, -1 })[i]
end

-- What makes an area the room of this service: floor, walls, corners.
function room_shell(id, area, doors, open, corners)
  local style = styles[id]
  local shell = group{ floor_area(area[1], area[2], area[3], area[4], style.floor[1], style.floor[2], style.floor[3], .045), walls(area, doors, open) }
  for i, prop in ipairs(corners or style.corners) do
    local x, z = corner(area, i, .5)
    shell[#shell + 1] = put(prop, x, z)
  end
  return shell
end

-- A room that sells a service.
--   area, doors, open   as in `walls`; what is tapped, too
--   seats               five of them
--   shell               name of the node that the game shows when the room is built; without one, the first seat brings
--                       floor and walls along
--   corners             props from the north-west corner on, in place of the usual ones
--   dressing            more that stands in the shell
--   slots               four places {x, z} for decorations; `false` where the stage has none
function service(id, room)
  local name, style, list = names[id], styles[id], {}
  local shell = style.floor and group{ room_shell(id, room.area, room.doors, room.open, room.corners), room.dressing }
  if room.shell then list[1] = still(shell, { name=room.shell }) end
  for k, seat in ipairs(room.seats) do
    local node = { name=name[1] .. k - 1, at={ seat[1], 0, seat[2] }, rot={ 0, seat[3], 0 } }
    local shape, staff = seats[id](k - 1)
    still(shape, node)
    node[1] = staff
    if k == 1 and shell and not room.shell then
      local turn = math.rad(-seat[3])  -- back into the stage's own frame
      node[#node + 1] = still(shell, { name="room", at={ -seat[1] * math.cos(turn) - seat[2] * math.sin(turn), 0, seat[1] * math.sin(turn) - seat[2] * math.cos(turn) }, rot={ 0, -seat[3], 0 } })
    end
    list[#list + 1] = node
    if name[2] then list[#list + 1] = effect(name[2] .. k - 1, node_with(style.effect(), { at={ seat[1], id == 1003 and 1.6 or 1, seat[2] } })) end
  end
  local x, z = middle(room.area)
  list[#list + 1] = tap_target(tap.service, id, room.area)
  list[#list + 1] = speed_up(id, x, z)
  if room.slots ~= false then
    for i = 1, 4 do
      local root = { name=name[3] .. i - 1 }
      if style.floor or id == 1003 then
        local slot = room.slots and room.slots[i] or { corner(room.area, i, 1.1) }
        root.at = { slot[1], 0, slot[2] }
      else  -- one for each cabin
        local first, spot = room.seats[1], ({ { 1.1, -.6 }, { 1.1, 1.0 }, { -1.1, 1.1 }, { -1.1, .2 } })[i]
        root.at = { first[1] + spot[2], 0, first[2] - spot[1] }
        for k, seat in ipairs(room.seats) do root[k] = { name=tostring(k - 1), at={ seat[1] - first[1], 0, seat[2] - first[2] } } end
      end
      list[#list + 1] = root
    end
  end
  return list
end

---- Check-out, machines and boards

-- The cashiers behind their desks; {x, z} is the cashier, who looks towards -x, where the customer stands `reach` away.
function counters(places, reach)
  local list = {}
  for k, place in ipairs(places) do
    local gap = k < #places and math.abs(places[k + 1][2] - place[2]) or math.abs(place[2] - places[k - 1][2])
    local depth = math.min(.62, reach - .5)
    local desk = group{ at={ 0, 0, reach / 2 + .02 }, box{ gap + .02, .56, depth - .1, r=.03, col="wood2", pat="plank", ps=.2 }, box{ gap + .04, .08, depth, r=.03, at={ 0, .56, 0 }, col="cream" },
      put(cash_register(), 0, 0, -90, .64) }
    list[k] = still(desk, { name="casher_" .. k - 1, at={ place[1], 0, place[2] }, rot={ 0, -90, 0 }, person("cashier", "serve", 0, 0, 0, k) })
  end
  local first, last = places[1], places[#places]
  local area = { first[1] - reach, math.min(first[2], last[2]) - .4, first[1] + .4, math.max(first[2], last[2]) + .4 }
  return nodes(list, tap_target(tap.check_out, 1080, area, .9), speed_up(1080, first[1] - reach / 2, (first[2] + last[2]) / 2))
end

-- Money waits over the vending machine from time to time.
function vending_corner(x, z)
  local coin = group{ rot={ -40, 0, 0 }, pat="glow", cyl{ .34, .34, .08, r=.03, sides=24, rot={ 90, 0, 0 }, col="orange" }, cyl{ .28, .28, .1, r=.02, sides=24, rot={ 90, 0, 0 }, col="yellow" },
    box{ .09, .3, .03, r=.015, at={ 0, -.15, .1 }, col="white" } }
  return nodes(still(vending_machine(), { name="vending_machine", at={ x, 0, z } }),
    { name="s01_qian", at={ x, 1.85, z }, Collider={ centre={ 0, 0, 0 }, size={ 1, 1, .8 } }, BathSceneClickTag={ clickedType=tap.reward, building=1079 },
      Animation={ default="bob", playAutomatically=true, clips={ bob={ loop=true, { "coin", "move", { 0, { 0, 0, 0 } }, { .7, { 0, .18, 0 }, "InOutSine" }, { 1.4, { 0, 0, 0 }, "InOutSine" } } } } },
      { name="coin", Shape={ shape=coin, moving=true } } })
end

-- Free places of the changing room: hundreds, tens and units, each a node with all ten digits.
function digit_board(x, y, z)
  local bars = { top={ .3, .07, 0, .6 }, middle={ .3, .07, 0, .3 }, bottom={ .3, .07, 0, 0 }, left_up={ .07, .3, -.15, .335 }, left_down={ .07, .3, -.15, .035 }, right_up={ .07, .3, .15, .335 }, right_down={ .07, .3, .15, .035 } }
  local lit = { [0]="top bottom left_up left_down right_up right_down", "right_up right_down", "top right_up middle left_down bottom", "top middle bottom right_up right_down", "left_up middle right_up right_down",
    "top left_up middle right_down bottom", "top left_up left_down middle right_down bottom", "top right_up right_down", "top middle bottom left_up left_down right_up right_down", "top middle bottom left_up right_up right_down" }
  local function digit(number)
    local shape = group{ col="#ffe27a", pat="glow" }
    for bar in lit[number]:gmatch "%S+" do
      local size = bars[bar]
      shape[#shape + 1] = box{ size[1], size[2], .03, r=.02, at={ size[3], size[4], 0 } }
    end
    return { name=tostring(number), Shape={ shape=shape, moving=true } }
  end
  local board = { name="jishupai_01", at={ x, y, z }, rot={ -38, 0, 0 } }
  still(group{ box{ 1.75, 1.0, .1, r=.06, col="wood2" }, box{ 1.6, .86, .05, r=.04, at={ 0, .07, .05 }, col="teal2" },
    group{ rot={ 38, 0, 0 }, rep={ 2, 1.2, 0, 0, cyl{ .05, .05, y + .1, at={ -.6, -y, -.06 }, col="wood3" } } } }, board)
  for bit = 0, 2 do
    local place = { name="bit_" .. bit, at={ .5 - bit * .5, .17, .15 } }
    for number = 0, 9 do place[number + 1] = digit(number) end
    board[bit + 1] = place
  end
  return board
end

---- Whole stages

-- A winding way through {x, z} points, of stones or of another {colour, pattern, cell}.
function path(points, width, paving)
  local way = group{ col=paving and paving[1] or "stone", pat=paving and paving[2] or "cobble", ps=paving and paving[3] or .45 }
  for i, from in ipairs(points) do
    way[#way + 1] = cyl{ width / 2, width / 2, .028, r=0, sides=20, at={ from[1], 0, from[2] } }
    local to = points[i + 1]
    if to then
      local dx, dz = to[1] - from[1], to[2] - from[2]
      way[#way + 1] = put(box{ width, .028, math.sqrt(dx * dx + dz * dz), r=0 }, from[1] + dx / 2, from[2] + dz / 2, math.deg(math.atan(dx, dz)))
    end
  end
  return way
end

-- Grass as far as one sees, with `woods`, a list of plants, wherever none of the `free` areas lies.
function country(area, free, woods)
  local land = group{ plane{ area[3] - area[1] + 50, area[4] - area[2] + 50, at={ (area[1] + area[3]) / 2, -.05, (area[2] + area[4]) / 2 }, col="grass", pat="grass" } }
  local function is_free(x, z)
    for _, keep in ipairs(free) do
      if x > keep[1] - 1 and x < keep[3] + 1 and z > keep[2] - .8 and z < keep[4] + 1.2 then return false end
    end
    return true
  end
  for i, plant in ipairs(woods) do land[i + 1] = group{ plant, copies={} } end  -- one shape each
  local count = math.floor((area[3] - area[1]) * (area[4] - area[2]) / 6)
  for i = 1, count do
    local x, z = scattered(area, i, 0)
    x, z = x + 1.6 * math.sin(i * 12.99), z + 1.6 * math.sin(i * 78.23)
    local kind = math.floor(1000 + 1000 * math.sin(i * 37.7)) % #woods  -- neighbours of `scattered` would show rows
    if is_free(x, z) then table.insert(land[kind + 2].copies, { x, z, i * 40, .95 + i % 4 * .07 }) end
  end
  return land
end

local function changing_room(area, doors, cols, floor)
  local room = group{ floor_area(area[1], area[2], area[3], area[4], floor, "check", .4, .045), walls(area, doors) }
  local count = math.floor((area[3] - area[1] - .5) / .56)
  for i = 1, count do
    local x, is_free = area[1] + .45 + (i - 1) * .56, true
    for _, door in ipairs(doors) do is_free = is_free and (door[2] > area[2] + .1 or math.abs(x - door[1]) > door[3] / 2 + .2) end
    if is_free then room[#room + 1] = put(locker(cols[i % 2 + 1]), x, area[2] + .32) end
  end
  return room
end

-- The tiled wall behind a row of showers, and what parts them.
function shower_row(seats)
  local first, last = seats[1], seats[#seats]
  local x0, x1, z = math.min(first[1], last[1]) - 1, math.max(first[1], last[1]) + 1, first[2] - .64
  local row = group{ floor_area(x0, z, x1, z + 2.1, "aqua", "mosaic", .2, .045), box{ x1 - x0, 1.15, .2, r=.03, at={ (x0 + x1) / 2, 0, z }, col="aqua", pat="mosaic", ps=.25 },
    box{ x1 - x0 + .1, .1, .3, r=.04, at={ (x0 + x1) / 2, 1.15, z }, col="white" } }
  local function partition(x)
    row[#row + 1] = group{ at={ x, 0, z + .42 }, box{ .1, .85, .7, r=.035, col="white" }, box{ .13, .07, .75, r=.03, at={ 0, .84, 0 }, col="teal" } }
  end
  partition(x0 + .1)
  partition(x1 - .1)
  for i = 2, #seats do partition((seats[i][1] + seats[i - 1][1]) / 2) end
  for i = 1, 2 do row[#row + 1] = group{ at={ x0 + (x1 - x0) * i / 3, 1.3, z + .15 }, light={ at={ 0, 0, .5 }, r=2.6 }, ball{ .12, .12, .12, col="lamp", pat="glow" } } end
  return row
end

-- A stage of rooms in a park.
--   paved      {x0, z0, x1, z1, "tile" or "stone"} areas, first the hall
--   ways       lists of points, through the park to the street
--   water      lists for `pool`
--   changing, dressing   {area=, doors=}
--   counters, reach, vending, board, gate
--   rooms      {id, fields of `service`...} in the order in which they are built
--   sites      true: the next room is a building site, the later ones gardens, as nodes "effect/fx_unlock1" and on;
--              otherwise all are meadows until the first seat brings the room
--   props      {prop, x, z, turn} more of the house
--   places, pieces   what stands between the ways: see `furnish`
--   sights     the area that the camera may ever show
--   woods      what grows there, as in `country`; `clear` are areas that stay without
--   paving     {colour, pattern, cell} in place of the usual stones
--   more       nodes
function bath_house(stage)
  local free, house = {}, group{}
  for i, area in ipairs(stage.paved) do
    local tiled = area[5] == "tile"
    local floor = tiled and { "tile", "tile", .62 } or stage.paving or { "stone", "cobble", .45 }
    house[#house + 1] = floor_area(area[1], area[2], area[3], area[4], floor[1], floor[2], floor[3], tiled and .03 or .026)
    free[#free + 1] = area
  end
  for _, way in ipairs(stage.ways) do
    house[#house + 1] = path(way, 2.6, stage.paving)
    for i = 2, #way do
      for step = 0, 10 do
        local x, z = way[i - 1][1] + (way[i][1] - way[i - 1][1]) * step / 10, way[i - 1][2] + (way[i][2] - way[i - 1][2]) * step / 10
        free[#free + 1] = { x - 1.6, z - 1.6, x + 1.6, z + 1.6 }
      end
    end
  end
  for _, water in ipairs(stage.water) do
    house[#house + 1] = floor_area(water[1] - 1, water[2] - .8, water[3] + 1, water[4] + .9, "wood", "plank", .3, .045)
    house[#house + 1] = pool(table.unpack(water))
    house[#house + 1] = put(rubber_duck(), (water[1] + water[3]) / 2 + .4, (water[2] + water[4]) / 2, 40, .29)
  end
  house[#house + 1] = pool_lights(table.unpack(stage.water[1]))
  house[#house + 1] = changing_room(stage.changing.area, stage.changing.doors, { "teal", "orange" }, "blue")
  house[#house + 1] = changing_room(stage.dressing.area, stage.dressing.doors, { "rose", "yellow" }, "pink")
  for _, prop in ipairs(stage.props) do house[#house + 1] = put(table.unpack(prop)) end
  for _, area in ipairs(stage.clear or {}) do free[#free + 1] = area end
  house[#house + 1] = furnish(stage.places, stage.pieces)
  for _, place in ipairs(stage.places.park) do free[#free + 1] = { place[1] - 1.4, place[2] - 1.4, place[1] + 1.4, place[2] + 1.4 } end
  house[#house + 1] = put(gate(), table.unpack(stage.gate))

  local rooms = {}
  for i, room in ipairs(stage.rooms) do
    rooms[i] = service(room[1], room)
    free[#free + 1] = room.area
    if room[1] == 1003 then house[#house + 1] = shower_row(room.seats)
    elseif not stage.sites then house[#house + 1] = (styles[room[1]].floor and parterre or meadow)(room.area) end
  end
  if stage.sites then
    for i = 2, #stage.rooms do
      local gardens = group{}
      for later = i + 1, #stage.rooms do gardens[#gardens + 1] = garden(stage.rooms[later].area, later) end
      rooms[#rooms + 1] = effect("fx_unlock" .. i - 1, { building_site(stage.rooms[i].area), still(gardens) })
    end
  end
  local water, changing = stage.water[1], stage.changing.area
  local water_x, water_z = middle(water)
  local changing_x, changing_z = middle(changing)
  return nodes(
    { name="Camera" },
    { name="land", Shape={ shape=country(stage.sights, free, stage.woods) } },
    { name="house", SceneFade={}, { name="building", Shape={ shape=house, material="tx_xiyuzhongxin_w" } } },
    tap_target(tap.changing_room, 1001, changing, .9), tap_target(tap.pool, 1002, water, .5),
    { name="task_1001", at={ changing_x, .5, changing_z }, BathSceneEffectTag={ building=1001 } },
    { name="task_1002", at={ water_x, .5, water_z }, BathSceneEffectTag={ building=1002 }, node_with(steam(6, { (water[3] - water[1]) / 2, 0, (water[4] - water[2]) / 2 }, 3), { name="steam" }) },
    digit_board(table.unpack(stage.board)), counters(stage.counters, stage.reach), vending_corner(table.unpack(stage.vending)), rooms, stage.more)
end
