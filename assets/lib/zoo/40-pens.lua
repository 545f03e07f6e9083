-- Pens: a landscape for each family, closed and in five steps. A pen stands on its middle and faces +z, where its visitors
-- stand in a row; it is 11.6 wide and 10.8 deep, that of a large animal 20. The animals stroll in an oval yard, which
-- stays free; see `is_yard`.

---- Habitats

-- Soil and its patches; what grows there, high things first; the roof of the shelter; the landmark of the fourth step.
local habitats = {
  jungle = { "#9ed069", "#86bf55", { function() return palm_tree(1.25) end, function() return bamboo() end },
    { function() return bush(1, "leaf3") end, function() return flowers("rose", "orange") end }, "leaf", function() return stone_face() end },
  forest = { "#a4cf72", "#c9c97a", { function() return pine(1.25) end, function() return tree(1.05, "leaf3", "leaf") end },
    { function() return bush(.9) end, function() return toadstools() end }, "rose", function() return hollow_stump() end },
  savanna = { "#f3d488", "#e5bf6a", { function() return acacia(1.3) end, function() return rock(1.1, "#d9a676") end },
    { function() return dry_grass(1.6) end, function() return rock(.6, "#d9a676") end }, "orange", function() return baobab() end },
  desert = { "#fdeabf", "#f6d79b", { function() return palm_tree(1.15) end, function() return cactus(1.1) end },
    { function() return rock(.7, "#e0a873") end, function() return dry_grass(1.2) end }, "teal", function() return pyramid() end },
  outback = { "#fbe0bb", "#f1bd8d", { function() return tree(1.05, "#8fb672", "#a9c987") end, function() return rock(1.1, "#cf7f58") end },
    { function() return dry_grass(1.5) end, function() return bush(.6, "#8fb672") end }, "red", function() return red_rock() end },
  river = { "#a9d474", "#dcc98a", { function() return tree(1.05) end, function() return reeds(1.8) end },
    { function() return reeds(1.4) end, function() return flowers("yellow", "white") end }, "blue", function() return water_pavilion() end },
  cliff = { "#b5cf86", "#cfc5bd", { function() return pine(1.15) end, function() return rock(1.5, "#b3a5b5") end },
    { function() return rock(.8, "#c6b9c4") end, function() return flowers("purple", "white") end }, "purple", function() return eyrie() end },
  prairie = { "#bcdc82", "#dfd78c", { function() return tree(1.1) end, function() return hay() end },
    { function() return dry_grass(1.5) end, function() return flowers("yellow", "white") end }, "red", function() return barn() end },
  garden = { "#a6d873", "#bfe48c", { function() return tree(1.05, "blossom", "rose") end, function() return topiary(1) end },
    { function() return bush(.8) end, function() return flowers("rose", "yellow", "white", "purple") end }, "pink", function() return rose_arch() end },
}
local homes = { tiger="jungle", wolf="forest", lion="savanna", bear="forest", swan="river", elephant="savanna", camel="desert", horse="prairie",
  giraffe="savanna", kangaroo="outback", monkey="jungle", deer="forest", rhinoceros="savanna", raccoon="forest", peacock="garden", stork="river",
  eagle="cliff", ostrich="savanna", rabbit="garden" }

function soil_of(family) return habitats[homes[family]][1] end

local width, corner = 11.6, 1.7
local function depth_of(family) return families[family].large and 20 or 10.8 end

-- Whether the animals walk there, or within `room` of it.
local function is_yard(family, x, z, room)
  local across, along = table.unpack(families[family].large and { 4.2, 7.5 } or { 3.75, 3.35 })
  return (x / (across + room)) ^ 2 + ((z - .4) / (along + room)) ^ 2 < 1
end

---- Fences

-- One field of a fence, g wide, for each step; the first is the ribbon around a pen that is still closed.
local fences = { [0]=
  function(g) return { cyl{ .075, .065, .56, r=.015, sides=8, col="white" }, ball{ .1, .09, .1, at={ 0, .52, 0 }, sides=8, col="yellow" },
    box{ g, .17, .035, r=.015, at={ 0, .26, 0 }, col="red" } } end,
  function(g) return { cyl{ .075, .065, .5, r=.015, sides=8, col="wood3" }, ball{ .085, .06, .085, at={ 0, .46, 0 }, sides=8, col="wood2" },
    group{ rep={ 2, 0, .19, 0, box{ g, .07, .05, r=.02, at={ 0, .15, 0 }, col="wood" } } } } end,
  function(g) return { box{ .15, .6, .15, r=.04, col="white" }, ball{ .1, .1, .1, at={ 0, .58, 0 }, sides=8, col="cap" },
    box{ g, .07, .06, r=.02, at={ 0, .42, 0 }, col="white" }, ball{ g * .44, .17, .17, at={ g / 2, -.04, 0 }, sides=9, col="leaf" },
    ball{ g * .3, .15, .15, at={ 0, -.02, .08 }, sides=8, col="leaf2" } } end,
  function(g) return { box{ g + .06, .3, .26, r=.06, col="cream" }, box{ g + .06, .08, .34, r=.035, at={ 0, .29, 0 }, col="cap" },
    box{ .24, .5, .3, r=.05, col="white" } } end,
  function(g) return { box{ g + .06, .3, .26, r=.06, col="cream" }, box{ g + .06, .08, .36, r=.035, at={ 0, .29, 0 }, col="teal" },
    ball{ .17, .13, .15, at={ g / 2, .3, 0 }, sides=8, col="leaf2" }, ball{ .09, .08, .09, at={ g / 2, .48, .02 }, sides=7, col="rose" },
    box{ .26, .56, .32, r=.05, col="white" }, ball{ .15, .15, .15, at={ 0, .54, 0 }, sides=10, col="yellow" } } end,
  function(g) return { box{ g + .06, .34, .3, r=.06, col="white" }, box{ g + .06, .09, .4, r=.035, at={ 0, .33, 0 }, col="#ffd257" },
    ball{ .17, .13, .15, at={ g / 2, .35, 0 }, sides=8, col="leaf2" }, ball{ .1, .09, .1, at={ g / 2, .54, .02 }, sides=7, col="red" },
    box{ .3, .62, .36, r=.05, col="white" }, ball{ .17, .17, .17, at={ 0, .62, 0 }, sides=10, col="lamp", pat="glow" } } end,
}
local function fence(depth, step)
  local copies, gap = border(width, depth, corner, step > 2 and 1.3 or 1.05)
  return group{ copies=copies, table.unpack(fences[step](gap)) }
end

-- What lies under a pen, and the pavement around it.
local pavements = { [0]={ .4, "stone", "cobble" }, { .4, "stone", "cobble" }, { .5, "stone", "tile" }, { .7, "#ffe9c9", "tile" },
  { .9, "#ffe0c0", "tile" }, { .9, "#ffe27a", "check" } }
local function floors(depth, step, soil)
  local edge, col, pattern = table.unpack(pavements[step])
  return group{ round_floor(width + edge, depth + edge, corner + edge / 2, col, pattern, .5, .027), round_floor(width, depth, corner, soil, "grass", nil, .035) }
end

-- A patch of ground without a clear outline.
local function patch(x, z, r, col)
  local circles = group{ at={ x, 0, z }, col=col, pat="grass" }
  return add_each(circles, 4, function(i) return cyl{ r * (1.15 - i * .1), r * (1.15 - i * .1), .04, r=0, sides=16,
    at={ r * .8 * math.cos(x * 9 + i * 1.9), 0, r * .62 * math.sin(x * 9 + i * 1.9) } } end)
end
local function patches(depth, col)
  local count = depth > 12 and 12 or 7
  return add_each(group{}, count, function(i) return patch(3.9 * math.sin(i * 2.1), (depth / 2 - 1.7) * math.cos(i * 1.37), .5 + i % 3 * .25, col) end)
end

---- What stands in a pen

-- Blossoms all over the yard, or pebbles where it is dry: so flat that the animals walk over them.
local dry = { savanna=true, desert=true, outback=true }
local function strewn(family, depth)
  local cols, bits = dry[homes[family]] and { "#fff6dd", "#e3ac6b" } or { "white", "yellow", "white", "rose" }, group{ copies={} }
  add_each(bits, 6, function(i) return ball{ .1, .035, .1, at={ .3 * math.sin(i * 2.2), 0, .24 * math.cos(i * 1.7) }, sides=7, col=cols[i % #cols + 1] } end)
  for i = 1, depth > 12 and 22 or 13 do
    table.insert(bits.copies, { 4.6 * math.sin(i * 2.4), (depth / 2 - 1.3) * math.sin(i * 1.31 + .6), i * 70, .8 + i % 3 * .2 })
  end
  return group{ at={ 0, .03, 0 }, bits }
end

-- Plants along the fence, more in every step: high ones at the back, where they hide no animal. Nothing grows on `taken`
-- places {x, z, radius}, of which the first is the water.
local function planting(family, depth, step, land, taken)
  local all = group{}
  for _, make in ipairs(land[3]) do all[#all + 1] = group{ at={ 0, .03, 0 }, copies={}, make() } end
  for _, make in ipairs(land[4]) do all[#all + 1] = group{ at={ 0, .03, 0 }, copies={}, make() } end
  local function plant(kind, x, z, turn, size) table.insert(all[kind].copies, { x, z, turn, size }) end
  for i, at in ipairs((border(width - 1.5, depth - 1.5, corner - .6, 1.05))) do
    local x, z = at[1], at[2]
    local is_high = z < 1 - depth / 2 + 1.4 or depth > 12 and z < depth / 2 - 4 and i % 3 == 0
    local is_free = i * 3 % 7 < step + 3 and not is_yard(family, x, z, is_high and .5 or .1)
    for _, place in ipairs(taken) do is_free = is_free and (x - place[1]) ^ 2 + (z - place[2]) ^ 2 > (place[3] + (is_high and .6 or .3)) ^ 2 end
    if is_free then plant((is_high and 1 or 3) + i % 2, x, z, i * 67, is_high and 1.15 or 1.3 + step * .06) end
  end
  for i = 0, step > 1 and step + 1 or -1 do  -- a wood behind the fence
    local x = i * 10.8 / (step + 1) - 5.4
    if math.abs(x - taken[1][1]) > 1.7 or step < 3 then plant(1 + i % 2, x, -depth / 2 - .95 - i % 2 * .5, i * 50, 1.1 + i % 3 * .1) end
  end
  for kind = #all, 1, -1 do if #all[kind].copies == 0 then table.remove(all, kind) end end
  return all
end

-- The name board: a paw on wood, then over flowers, then the animal in gold.
local function sign(family, step)
  if step > 3 then
    local size = 1.04 / (member(family, 1).body[2] + .45)
    return group{ light={ at={ 0, 1, .6 }, r=3 }, cyl{ .6, .56, .3, r=.06, sides=20, col="white" },
      cyl{ .48, .45, .22, r=.05, sides=18, at={ 0, .28, 0 }, col=step == 5 and "red" or "cap" },
      group{ at={ 0, .49, 0 }, scale=size * (step == 5 and .92 or .7), rot={ 0, 24, 0 }, statue(family, step == 5 and "#ffc93f" or "#d9e0ea") } }
  end
  local board = group{ rep={ 2, .8, 0, 0, cyl{ .05, .05, .58, at={ -.4, 0, 0 }, col="wood3" } },
    group{ at={ 0, .5, .04 }, rot={ -24, 0, 0 }, box{ 1.1, .72, .09, r=.05, col=step == 1 and "wood2" or "teal" },
      box{ .95, .58, .05, r=.03, at={ 0, .07, .045 }, col="cream" },
      group{ at={ 0, .33, .09 }, rot={ 90, 0, 0 }, paw(1, step == 1 and "wood3" or "orange") } } }
  if step > 1 then board[#board + 1] = group{ scale=.8, put(planter(1), 0, .34) } end
  return board
end

-- Where the animals have walked: prints across the yard.
local function trails(depth, step, col)
  local prints = group{ paw(.62, col), copies={} }
  for trail = 1, step + 1 do
    local turn = trail * 1.9
    local x, z, bend = 2.6 * math.cos(turn), (depth / 2 - 2.6) * math.sin(turn * 1.7), turn * 2.2
    for i = 0, 9 do
      table.insert(prints.copies, { x + (i % 2 - .5) * .3 * math.cos(bend), z + (i % 2 - .5) * .3 * math.sin(bend), 180 - math.deg(bend), 1 })
      x, z, bend = x + .36 * math.sin(bend), z - .36 * math.cos(bend), bend + .16
      if math.abs(x) > 4.6 or math.abs(z) > depth / 2 - 1 then break end
    end
  end
  return group{ at={ 0, .027, 0 }, prints }
end

-- An open pen in step 1 to 5: the landscape, and a list of things {prop, x, z, turn} that stand on it.
local function open_pen(family, step)
  local land, depth = habitats[homes[family]], depth_of(family)
  local side, back, front = #family % 2 * 2 - 1, -depth / 2, depth / 2  -- neighbours are not alike
  local full, taken = group{ floors(depth, step, land[1]), patches(depth, land[2]), strewn(family, depth), trails(depth, step, land[2]), fence(depth, step) }, {}
  local function pond(wide, deep, x, z)
    full[#full + 1] = put(waterhole(wide, deep, land[1]), x, z, 0, .03)
    taken[1] = { x, z, math.min(wide / 2, 3) }
  end
  if family == "swan" or family == "stork" then pond(8.2, 7.3, 0, .35)
  else pond(2 + step * .24, 1.35 + step * .1, side * (4.1 - step * .12), back + 1.4) end

  local things = { { sign(family, step), -5, front + .55 } }
  local function stand(prop, x, z, radius, turn)
    things[#things + 1] = { prop, x, z, turn }
    taken[#taken + 1] = { x, z, radius }
  end
  stand(fallen_trunk(), side * 4.1, front - 1.15, 1.1, side * 38)
  stand(manger(land[5]), side * -4.2, front - 1.25, 1, side * -34)
  stand(play_ball(land[5]), side * -2.5, front - .75, .5, 30)
  if step > 1 then stand(shelter(land[5], .62 + step * .06), side * -4.1, back + 1.45, 1.2, side * 24) end
  if step > 2 then stand(group{ scale=.85, waterfall() }, side * 3.4, back + .35, 1.6) end
  if step > 3 then stand(land[6](), side * -1.2, back + .8, 1.1) end
  full[#full + 1] = planting(family, depth, step, land, taken)

  for z = back + 4.6, front - 3, 5.6 do  -- so that the animals are seen at night, and who looks at them
    for side = -1, 1, 2 do full[#full + 1] = group{ light={ at={ side * 1.9, 2.4, z + side * .6 }, r=5 } } end
  end
  for side = -1, 1, 2 do full[#full + 1] = group{ light={ at={ side * 2.6, 1.6, front + .9 }, r=2.8 } } end
  if step > 1 then full[#full + 1] = put(lamp_post(step > 3 and 1.15 or .95), 5.4, front + .4) end
  if step > 2 then full[#full + 1] = put(group{ scale=.72, planter(0) }, 4.7, front + .45) end
  if step > 4 then
    for i = 0, 3 do full[#full + 1] = put(flag(land[5]), i % 2 * 11.1 - 5.55, (i // 2 * 2 - 1) * (front - .45), 0, .1) end
    full[#full + 1] = festoon(-5.5, back + .45, 5.5, back + .45, 16)
  end
  return full, things
end

-- What stands in a pen hops for joy when the game plays "build"; until then nothing of it moves. The copies that hop are
-- first under the ground for a moment, where their models get ready.
local function joyful(things)
  local from, to = .3, 1.6
  local all, clip = group{}, { { "things", "active", { 0, true }, { from, true }, { from, false }, { to, false }, { to, true } } }
  local event = { name="event", Animation={ clips={ build=clip } }, still(all, { name="things" }) }
  for i, thing in ipairs(things) do
    local prop, x, z, turn = table.unpack(thing)
    local name, t = "thing" .. i, from + i * .09
    all[i] = put(prop, x, z, turn, .03)
    event[#event + 1] = { name=name, active=false, at={ x, .03, z }, rot={ 0, turn or 0, 0 }, Shape={ shape=prop, moving=true } }
    for _, track in ipairs{
      { "active", { 0, true }, { from / 2, true }, { from / 2, false }, { from, false }, { from, true }, { to, true }, { to, false } },
      { "move", { 0, { 0, -4, 0 } }, { from / 2, { 0, -4, 0 } }, { from / 2, { 0, 0, 0 } }, { t, { 0, 0, 0 } }, { t + .2, { 0, .9, 0 }, "OutSine" }, { t + .42, { 0, 0, 0 }, "InSine" } },
      { "scale", { t, { 1, 1, 1 } }, { t + .1, { 1.15, .75, 1.15 }, "OutQuad" }, { t + .24, { .9, 1.2, .9 }, "InOutSine" }, { t + .42, { .95, 1.1, .95 } }, { t + .5, { 1.2, .7, 1.2 }, "OutQuad" },
        { t + .64, { .94, 1.1, .94 }, "InOutSine" }, { t + .78, { 1, 1, 1 }, "InOutSine" } },
    } do
      table.insert(track, 1, name)
      clip[#clip + 1] = track
    end
  end
  return event
end

function travelling_crate()
  return group{ scale=1.3, box{ 2, .95, 1.7, r=.05, col="wood", pat="plank", ps=.24 },
    group{ rep={ 2, 1.86, 0, 0, 2, 0, 0, 1.56, box{ .2, 1.05, .2, r=.03, at={ -.93, 0, -.78 }, col="wood2" } } },
    ball{ .82, .14, .66, at={ 0, .84, 0 }, col="#f2cf74" }, rep={ 4, .42, 0, 0, put(dry_grass(.8), -.64, .5, 0, .9) },
    group{ at={ 0, .5, .87 }, rot={ 90, 0, 0 }, cyl{ .36, .36, .03, r=.01, sides=18, col="cream" }, group{ at={ 0, .03, 0 }, paw(.95, "red") } },
    box{ 1.9, .1, 1.5, r=.04, at={ 1.35, 0, -.1 }, rot={ 0, 0, 62 }, col="wood2", pat="plank", ps=.24 } }
end

-- A pen that waits to be opened: a parcel with a bow, and somebody looks out of the travelling crate.
function closed_pen(family)
  local soil, depth = soil_of(family), depth_of(family)
  local full = group{ floors(depth, 0, "#f1dfb6"), patches(depth, soil), fence(depth, 0), travelling_crate(),
    group{ light={ at={ 0, 1.8, 1.4 }, r=4 } }, group{ light={ at={ 0, 1.2, depth / 2 + .6 }, r=3 } } }
  for i = 0, 4 do full[#full + 1] = put(paw(1.1, "#cfa76c"), .28 * (i % 2 * 2 - 1) + .3 * math.sin(i), 2 + i * .6, 8 * (i % 2 * 2 - 1), .035) end
  for _, at in ipairs{ { -3.6, -2.7 }, { 3.7, -2.5 }, { -3.9, 1.5 }, { 3.8, 1.7 } } do  -- saplings on sticks
    full[#full + 1] = put(group{ ball{ .4, .09, .36, col="wood2" }, cyl{ .025, .025, .75, col="wood" },
      ball{ .19, .2, .19, at={ .04, .5, 0 }, col="leaf2" }, box{ .1, .06, .1, r=.02, at={ 0, .36, 0 }, col="rose" } }, at[1], at[2] * depth / 10.8, 0, .03)
  end
  full[#full + 1] = put(group{ scale=2.4, bow "red" }, 0, depth / 2 + .12, 0, .5)
  for _, x in ipairs{ -2.1, 2.1 } do full[#full + 1] = put(group{ scale=1.25, balloons(1.3, 5) }, x, depth / 2 + .1) end
  return full
end

-- Hangs on the ribbon until the player has the money.
function padlock()
  return group{ rot={ -30, 0, 0 }, torus{ .3, .075, at={ 0, .62, 0 }, rot={ 90, 0, 0 }, col="metal" }, box{ .92, .74, .3, r=.12, col="yellow" },
    box{ .66, .48, .05, r=.05, at={ 0, .13, .14 }, col="orange" }, ball{ .1, .1, .04, at={ 0, .3, .17 }, col="dark" }, box{ .09, .2, .04, r=.02, at={ 0, .17, .18 }, col="dark" } }
end

local function guest(family)
  return { name="guest", at={ 0, math.max(.52, 1.45 - member(family, 1).body[3] * .65), .1 }, Figure={ kind="animals/" .. family .. "_1", size=1.8 },
    Animation={ clips={ idle={ pose="idle" } }, default="idle", playAutomatically=true } }
end

-- The pen as the game loads it, 2.4 times as large, with its visitors at +x. Its place is .1 above the ground.
function pen_model(family, step)
  local depth, party = depth_of(family), { colour "yellow", colour "rose", colour "aqua", colour "white" }
  local function place(node) return with({ at={ 0, -.1, 0 }, rot={ 0, 90, 0 }, scale=2.4 }, node) end
  local function burst(name, count)
    local bits = sparks(count, party)
    bits.Particles.spread, bits.Particles.speed = { 3, 0, 3 }, 5
    return zoo_effect(bits, name)
  end
  local model = { Collider={ centre={ 0, 1, 0 }, size={ depth * 2.4, 2, width * 2.4 } },
    { name="effect_node", at={ 0, 1, 0 }, burst("Fx_BuildUp", 70), burst("Fx_WeiLan_Up_01", 50), guide_arrow("Fx_Ui_Hand", 2) } }
  if step == 0 then
    return with(model, { place{ name="ground", still(closed_pen(family)), guest(family) }, place{ name="animation", still(padlock(), { name="close", at={ 0, 0, depth / 2 + .95 } }) } })
  end
  local landscape, things = open_pen(family, step)
  return with(model, { place(joyful(things)), place{ name="ground", still(landscape) } })
end
