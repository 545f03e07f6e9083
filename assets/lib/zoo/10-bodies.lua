-- Animals: bodies of balls that walk like the bathers (assets/figures.lua), each kind from a few proportions and colours.
-- `four_legs`, `two_legs` and `bird` return what a Figure needs: parts, clips and the size of the shadow. All of them
-- know the clips idle, walk and pose. Lengths are radii; one unit is about the height of a person. "fur" is the colour
-- of the animal that is being made.

-- A ball around its middle, with the other fields of a ball.
local function blob(x, y, z, rx, ry, rz, fields)
  local result = ball{ rx, ry, rz, at={ x, y - ry, z } }
  for name, value in pairs(fields or {}) do
    if type(name) == "string" then result[name] = value end
  end
  if result.col then result.col = colour(result.col) end
  if result.col2 then result.col2 = colour(result.col2) end
  return result
end

-- The same part left and right: f(side) gives its balls for a side of 1 or -1.
local function both(parts, name, parent, x, y, z, f)
  for i, letter in ipairs{ "L", "R" } do
    local side = 3 - 2 * i
    parts[#parts + 1] = { name .. letter, parent, at={ side * x, y, z }, table.unpack(f(side)) }
  end
end

-- What stands on a head of radius r, each from its colour.
local ears = {
  round = function(r, side, col) return { blob(side * r * .16, r * .1, 0, r * .37, r * .37, r * .17, { col=col }) } end,
  point = function(r, side, col) return { blob(side * r * .08, r * .24, 0, r * .25, r * .5, r * .15, { col=col, rot={ 0, 0, side * -16 } }) } end,
  tall = function(r, side, col) return { blob(side * r * .04, r * .5, 0, r * .22, r * .72, r * .13, { col=col, rot={ 0, 0, side * -12 } }) } end,
  hare = function(r, side, col, inner) return { blob(side * r * .02, r * .72, -r * .1, r * .27, r * .95, r * .15, { col=col, rot={ -14, 0, side * -12 } }),
    blob(side * r * .03, r * .74, 0, r * .15, r * .74, r * .1, { col=inner, rot={ -14, 0, side * -12 }, near=1 }) } end,
  long = function(r, side, col) return { blob(side * r * .3, r * .26, 0, r * .16, r * .48, r * .12, { col=col, rot={ 0, 0, side * -38 } }) } end,
  flap = function(r, side, col, inner) return { blob(side * r * .72, -r * .3, -r * .1, r * .78, r * .86, r * .13,
      { col=col, rot={ 0, side * 24, 0 } }),
    blob(side * r * .74, -r * .32, 0, r * .56, r * .64, r * .1, { col=inner, rot={ 0, side * 24, 0 }, near=1 }) } end,
}

local function add_head(parts, t, parent, at, r, s)
  local width, height, length = table.unpack(t.head or { 1, .92, .95 })
  local muzzle = t.muzzle or {}
  local mw, mh, ml = table.unpack(muzzle.size or { .52, .38, .42 })
  parts[#parts + 1] = { "head", parent, at=at,
    blob(0, r * .35, r * .35, r * width, r * height, r * length, { col=t.face or t.col, coat=t.face_coat and t.face_coat[1],
        col2=t.face_coat and t.face_coat[2], eyes=t.eyes or .46 }),
    blob(0, r * (muzzle.y or .1), r * (muzzle.z or 1.12), r * mw, r * mh, r * ml, { col=muzzle.col or muzzle[1] or "white" }),
    blob(0, r * ((muzzle.y or .1) + mh * .62), r * ((muzzle.z or 1.12) + ml * .72), r * .15, r * .11, r * .1, { col=muzzle.nose or "dark", near=1 }) }
  if t.mane then
    local wide = t.mane[2] or 1.42
    table.insert(parts[#parts], 3, blob(0, r * .3, r * .02, r * wide, r * wide * .96, r * .8, { col=t.mane[1] }))
  end
  local ear = t.ears or { "round" }
  both(parts, "ear", "head", r * .54, r * 1.08, r * .22, function(side) return ears[ear[1]](r * (ear[3] or 1), side, ear[2] or t.col,
      ear[4] or "pink") end)
end

-- Further parts as a list of { name, parent, place, balls... }; a ball is its middle and radii {x, y, z, rx, ry, rz} with
-- the other fields of a ball, and `twice` puts it on both sides.
local function add_more(parts, more, s)
  for _, part in ipairs(more or {}) do
    local place, balls = part[3], { part[1], part[2] }
    balls.at = { place[1] * s, place[2] * s, place[3] * s }
    for i = 4, #part do
      local b = part[i]
      for _, side in ipairs(b.twice and { 1, -1 } or { 1 }) do
        local one = blob(b[1] * s * side, b[2] * s, b[3] * s, b[4] * s, b[5] * s, b[6] * s, b)
        if b.rot then one.rot = { b.rot[1], b.rot[2] * side, b.rot[3] * side } end
        balls[#balls + 1] = one
      end
    end
    parts[#parts + 1] = balls
  end
end

---- Four legs

-- What an animal does when it stops for a while; its hind hips are `behind` its middle and `high`.
local poses = {
  rear = function(behind, high)  -- stands up and paws
    local up = { 0, behind * .72 + high * .31, high * .72 + behind * .2 }
    return { len=2.1,
      { 0, lean={ 0, 0, 0 }, move={ 0, 0, 0 }, hindL={ 0, 0, 0 }, hindR={ 0, 0, 0 }, foreL={ 0, 0, 0 }, foreR={ 0, 0, 0 }, head={ 0, 0, 0 } },
      { .22, lean={ -46, 0, 0 }, move=up, hindL={ 46, 0, 0 }, hindR={ 46, 0, 0 }, foreL={ -30, 0, 8 }, foreR={ 10, 0, -8 }, head={ 34, 0, 0 },
        tail={ 30, 20, 0 } },
      { .38, foreL={ 10, 0, 8 }, foreR={ -30, 0, -8 } }, { .54, foreL={ -30, 0, 8 }, foreR={ 10, 0, -8 }, head={ 34, 0, 10 }, tail={ 30, -20, 0 } },
      { .7, lean={ -46, 0, 0 }, move=up, hindL={ 46, 0, 0 }, hindR={ 46, 0, 0 }, foreL={ 10, 0, 8 }, foreR={ -30, 0, -8 }, head={ 30, 0, 0 } },
      { .9, lean={ 0, 0, 0 }, move={ 0, 0, 0 }, hindL={ 0, 0, 0 }, hindR={ 0, 0, 0 }, foreL={ 0, 0, 0 }, foreR={ 0, 0, 0 } } }
  end,
  roar = function()  -- lifts its head and shakes it
    return { len=1.8,
      { 0, head={ 0, 0, 0 } }, { .25, head={ 22, 0, 0 }, body={ 5, 0, 0 }, tail={ -20, 0, 0 }, trunk={ 10, 0, 0 } },
        { .45, head={ -30, 0, 14 }, body={ -7, 0, 0 }, tail={ 30, 0, 0 }, trunk={ -95, 0, 0 } },
      { .58, head={ -34, 0, -14 }, earL={ 0, 30, 0 }, earR={ 0, -30, 0 } },
        { .7, head={ -30, 0, 14 }, earL={ 0, -10, 0 }, earR={ 0, 10, 0 }, trunk={ -110, 0, 0 } }, { .9, body={ 0, 0, 0 }, trunk={ 0, 0, 0 } } }
  end,
  graze = function(_, _, lean)  -- bends down to the grass
    local down = 108 - lean
    return { len=3,
      { 0, neck={ 0, 0, 0 }, head={ 0, 0, 0 } }, { .25, neck={ down, 0, 0 }, head={ -40, 0, 0 }, tail={ 0, 20, 0 } },
        { .4, head={ -28, 0, 8 }, tail={ 0, -20, 0 } }, { .55, head={ -40, 0, -8 }, tail={ 0, 20, 0 } },
      { .7, neck={ down, 0, 0 }, head={ -28, 0, 0 } }, { .95, neck={ 0, 0, 0 }, head={ 0, 0, 0 }, tail={ 0, 0, 0 } } }
  end,
}

local function four_legged_clips(hop, pose, ...)
  return {
    idle = { len=2.8,
      { 0, head={ 0, 12, 0 }, tail={ 0, 22, 0 }, earL={ 0, 0, 0 }, earR={ 0, 0, 0 } }, { .25, body={ 1.5, 0, 0 }, tail={ 0, -22, 0 } },
      { .5, head={ 4, -16, 4 }, tail={ 0, 22, 0 }, earL={ 0, 0, -14 } }, { .75, body={ -1.5, 0, 0 }, tail={ 0, -22, 0 }, earR={ 0, 0, 14 } } },
    walk = hop and { len=.54,
      { 0, foreL={ -20, 0, 0 }, foreR={ -20, 0, 0 }, hindL={ 34, 0, 0 }, hindR={ 34, 0, 0 }, lean={ 6, 0, 0 }, earL={ 0, 0, 0 }, earR={ 0, 0, 0 } },
      { .4, move={ 0, hop, 0 }, foreL={ -44, 0, 0 }, foreR={ -44, 0, 0 }, hindL={ -30, 0, 0 }, hindR={ -30, 0, 0 }, lean={ -10, 0, 0 },
        earL={ -30, 0, 0 }, earR={ -30, 0, 0 } }, { .85, move={ 0, 0, 0 } } } or { len=.66,
      { 0, foreL={ 30, 0, 0 }, hindR={ 30, 0, 0 }, foreR={ -30, 0, 0 }, hindL={ -30, 0, 0 }, body={ 0, 0, 3 }, head={ 3, 0, -3 }, tail={ 6, 16, 0 },
        neck={ 3, 0, 0 } },
      { .25, move={ 0, .035, 0 }, neck={ -3, 0, 0 } },
      { .5, foreL={ -30, 0, 0 }, hindR={ -30, 0, 0 }, foreR={ 30, 0, 0 }, hindL={ 30, 0, 0 }, body={ 0, 0, -3 }, head={ 3, 0, 3 }, tail={ 6, -16, 0 },
        neck={ 3, 0, 0 } },
      { .75, move={ 0, .035, 0 }, neck={ -3, 0, 0 } } },
    pose = poses[pose or "rear"](...),
  }
end

--   col, coat={ name, colour }        fur and its pattern: stripes, bands, spots, patches, saddle, mask, fan, scales
--   size; body={ width, height, length }; legs={ length, radius, colour of the feet, of the legs }
--   neck={ length, radius, lean }     between body and head
--   head={ width, height, length }    of its radius `skull`; face, face_coat, eyes (how far apart), mane={ colour, size }
--   muzzle={ colour, size=, y=, z=, nose= }; ears={ kind, colour, size, inside }
--   tail={ length, radius, lift, colour of the tip }, tail_coat; pose; hop: how high it jumps as it walks; more
function four_legs(t)
  palette.fur = colour(t.col)
  local s = t.size or 1
  local width, height, length = table.unpack(t.body or { .21, .20, .33 })
  local leg, thick, feet = table.unpack(t.legs or { .2, .075 })
  width, height, length, leg, thick = width * s, height * s, length * s, leg * s, thick * s
  local middle, r = leg + height * .72, (t.skull or .235) * s
  local coat = t.coat or {}
  local parts = { { "hips", at={ 0, middle, 0 } }, { "body", "hips", at={ 0, 0, 0 },
      blob(0, 0, 0, width, height, length, { col=t.col, coat=coat[1], col2=coat[2] }) } }
  for i, name in ipairs{ "fore", "hind" } do
    local top = leg + height * .2
    both(parts, name, "hips", width * .62, top - middle, (3 - 2 * i) * length * .62, function()
      return { blob(0, -top / 2, 0, thick, top / 2 + thick * .3, thick * 1.1, { col=t.legs and t.legs[4] or t.col }),
        feet and blob(0, thick * .5 - top, thick * .15, thick * 1.1, thick * .6, thick * 1.25, { col=feet, near=1 }) or nil }
    end)
  end
  local parent, at = "body", { 0, height * .42, length * .72 }
  if t.neck then
    local long, wide, lean = t.neck[1] * s, t.neck[2] * s, math.rad(t.neck[3] or 20)
    local y, z = math.cos(lean) * long, math.sin(lean) * long
    parts[#parts + 1] = { "neck", "body", at={ 0, height * .25, length * .68 },
      blob(0, y * .5, z * .5, wide, wide * 1.1, long * .5 + wide, { rot={ math.deg(lean) - 90, 0, 0 }, col=t.col, coat=coat[1], col2=coat[2] }) }
    if t.crest then table.insert(parts[#parts], blob(0, y * .62, z * .5 - wide * .75, wide * .3, long * .5 + wide, wide * .6,
        { rot={ math.deg(lean), 0, 0 }, col=t.crest })) end
    parent, at = "neck", { 0, y, z }
  end
  add_head(parts, t, parent, at, r)
  local tail = t.tail or { .2, .05 }
  local long, wide, lift = tail[1] * s, tail[2] * s, math.rad(tail[3] or 30)
  local y, z, tip = math.sin(lift) * long, -math.cos(lift) * long, wide + .02 * s
  parts[#parts + 1] = { "tail", "body", at={ 0, height * .3, -length * .86 },
    blob(0, y * .5, z * .5, wide, wide, long * .5 + wide, { rot={ math.deg(lift), 0, 0 }, col=t.col, coat=t.tail_coat,
        col2=t.tail_coat and tail[4] }),
    tail[4] and not t.tail_coat and blob(0, y, z, tip, tip, tip * 1.4, { rot={ math.deg(lift), 0, 0 }, col=tail[4] }) or nil }
  add_more(parts, t.more, s)
  return { body={ width * 1.15, length * 1.25, middle + height }, figure=parts,
    clips=four_legged_clips(t.hop, t.pose, length * .62, leg + height * .2, t.neck and t.neck[3] or 20) }
end

---- Two legs and a tail: kangaroo, monkey

--   as above; body is upright, arms={ length, radius }
function two_legs(t)
  palette.fur = colour(t.col)
  local s = t.size or 1
  local width, height, length = table.unpack(t.body or { .2, .27, .19 })
  local leg, thick = table.unpack(t.legs or { .16, .08 })
  local long, thin = table.unpack(t.arms or { .13, .05 })
  width, height, length, leg, thick, long, thin = width * s, height * s, length * s, leg * s, thick * s, long * s, thin * s
  local parts = { { "hips", at={ 0, leg + height * .35, 0 } }, { "body", "hips", at={ 0, 0, 0 },
      blob(0, height * .45, 0, width, height, length, { rot={ 12, 0, 0 }, col=t.col }),
      blob(0, height * .38, length * .3, width * .74, height * .76, length * .82, { rot={ 12, 0, 0 }, col=t.chest or t.col }) } }
  both(parts, "hind", "hips", width * .7, height * -.05, 0, function()
    return { blob(0, -leg * .2, 0, thick, leg * .7, thick * 1.2, { col=t.col }),
      blob(0, thick * .45 - leg - height * .3, thick * 1.1, thick * .8, thick * .5, thick * 1.9, { col=t.feet or t.col }) }
  end)
  both(parts, "fore", "body", width * .85, height * .85, length * .3,
    function(side) return { blob(side * thin * .4, -long * .8, thin, thin, long, thin, { col=t.col }) } end)
  add_head(parts, t, "body", { 0, height * 1.25, length * .35 }, (t.skull or .22) * s)
  local tail = t.tail or { .4, .07, -14 }
  local far, wide, lift = tail[1] * s, tail[2] * s, math.rad(tail[3] or 0)
  parts[#parts + 1] = { "tail", "hips", at={ 0, 0, -length * .6 }, blob(0, math.sin(lift) * far * .5, -math.cos(lift) * far * .5, wide, wide,
      far * .5 + wide, { rot={ math.deg(lift), 0, 0 }, col=t.col }) }
  add_more(parts, t.more, s)
  local hop = t.hop or 0
  return { body={ width * 1.2, length * 1.6, height * 2 }, figure=parts, clips={
    idle = { len=2.4, { 0, head={ 0, 14, 0 }, foreL={ -30, 0, 6 }, foreR={ -30, 0, -6 }, tail={ 0, 12, 0 } },
      { .5, head={ 4, -14, 4 }, foreL={ -40, 0, 10 }, foreR={ -24, 0, -6 }, body={ 3, 0, 0 }, tail={ 0, -12, 0 } } },
    walk = hop > 0 and { len=.62,
      { 0, hindL={ 24, 0, 0 }, hindR={ 24, 0, 0 }, body={ 12, 0, 0 }, foreL={ -50, 0, 0 }, foreR={ -50, 0, 0 }, tail={ 10, 0, 0 } },
        { .35, move={ 0, hop, 0 }, hindL={ -34, 0, 0 }, hindR={ -34, 0, 0 }, body={ 20, 0, 0 }, tail={ -16, 0, 0 } },
        { .8, move={ 0, 0, 0 }, body={ 8, 0, 0 } } }
      or { len=.6, { 0, hindL={ 34, 0, 0 }, hindR={ -34, 0, 0 }, foreL={ -60, 0, 10 }, foreR={ 20, 0, -10 }, body={ 8, 8, 4 }, tail={ 0, 20, 0 } },
        { .25, move={ 0, .05, 0 } },
        { .5, hindL={ -34, 0, 0 }, hindR={ 34, 0, 0 }, foreL={ 20, 0, 10 }, foreR={ -60, 0, -10 }, body={ 8, -8, -4 }, tail={ 0, -20, 0 } },
          { .75, move={ 0, .05, 0 } } },
    -- Jumps with its arms up.
    pose = { len=1.4, { 0, foreL={ -30, 0, 6 }, foreR={ -30, 0, -6 }, body={ 10, 0, 0 } },
      { .2, move={ 0, .2, 0 }, foreL={ -160, 0, 24 }, foreR={ -160, 0, -24 }, body={ -6, 0, 0 }, head={ 0, 0, 10 } },
      { .4, move={ 0, 0, 0 }, body={ 10, 0, 0 } },
      { .6, move={ 0, .2, 0 }, foreL={ -160, 0, 40 }, foreR={ -160, 0, -40 }, body={ -6, 0, 0 }, head={ 0, 0, -10 } },
        { .8, move={ 0, 0, 0 }, body={ 10, 0, 0 }, foreL={ -60, 0, 6 }, foreR={ -60, 0, -6 } } },
  } }
end

---- Birds

--   body; legs={ length, radius, colour }; neck={ length, radius, lean }, neck_col; skull, face
--   beak={ colour, length }, hook: colour of its tip; wings={ colour, tip }, spread by so many degrees; rise: how far the
--   body is upright; tail={ length, colour }; crest; more
function bird(t)
  palette.fur = colour(t.col)
  local s = t.size or 1
  local width, height, length = table.unpack(t.body or { .19, .18, .27 })
  local leg, thick, skin = table.unpack(t.legs or { .16, .028, "orange" })
  width, height, length, leg, thick = width * s, height * s, length * s, leg * s, thick * s
  local middle, r = leg + height * .85, (t.skull or .15) * s
  local parts = { { "hips", at={ 0, middle, 0 } }, { "body", "hips", at={ 0, 0, 0 },
      blob(0, 0, 0, width, height, length, { rot={ -(t.rise or 12), 0, 0 }, col=t.col, coat=t.coat and t.coat[1], col2=t.coat and t.coat[2] }) } }
  both(parts, "hind", "hips", width * .45, -height * .5, 0, function()
    local top = middle - height * .5
    return { blob(0, -top / 2, 0, thick, top / 2, thick, { col=skin }),
      blob(0, thick * .6 - top, thick * 1.6, thick * 2, thick * .7, thick * 3, { col=skin }) }
  end)
  local long, wide, lean = (t.neck and t.neck[1] or .1) * s, (t.neck and t.neck[2] or .08) * s, math.rad(t.neck and t.neck[3] or 16)
  local y, z = math.cos(lean) * long, math.sin(lean) * long
  parts[#parts + 1] = { "neck", "body", at={ 0, height * .35, length * .7 },
    blob(0, y * .5, z * .5, wide, long * .5 + wide, wide, { rot={ math.deg(lean), 0, 0 }, col=t.neck_col or t.col }) }
  parts[#parts + 1] = { "head", "neck", at={ 0, y, z }, blob(0, r * .4, r * .2, r, r * .95, r, { col=t.face or t.neck_col or t.col, eyes=.55 }),
    blob(0, r * .22, r * (1.05 + t.beak[2] * .5), r * .28, r * .24, r * (.3 + t.beak[2] * .6), { rot={ t.beak[3] or 8, 0, 0 }, col=t.beak[1] }) }
  if t.hook then table.insert(parts[#parts], blob(0, r * .02, r * (1.25 + t.beak[2]), r * .17, r * .3, r * .16, { col=t.hook })) end
  if t.crest then for i = -1, 1 do table.insert(parts[#parts], blob(r * .45 * i, r * 1.5, r * -.1, r * .16, r * .5, r * .16,
      { rot={ -10, 0, i * -24 }, col=t.crest, near=i ~= 0 and 1 or nil })) end end
  both(parts, "wing", "body", width * .82, height * .3, length * .25, function(side)
    if t.spread then  -- half open
      local turn = { 0, side * t.spread, side * 16 }
      return { blob(side * length * .5, height * .16, -length * .16, length * .66, height * .16, length * .44, { rot=turn, col=t.wings[1] }),
        blob(side * length * 1.06, height * .36, -length * .4, length * .46, height * .13, length * .36, { rot=turn, col=t.wings[2] }) }
    end
    return { blob(side * width * .08, -height * .15, -length * .4, width * .26, height * .72, length * .86, { rot={ -14, 0, 0 }, col=t.wings[1] }),
      t.wings[2] and blob(side * width * .06, -height * .2, -length * 1.0, width * .22, height * .42, length * .5,
        { rot={ -14, 0, 0 }, col=t.wings[2] }) or nil }
  end)
  local tail = t.tail or { .16, t.col }
  parts[#parts + 1] = { "tail", "body", at={ 0, height * .1, -length * .8 },
    blob(0, 0, -tail[1] * s * .6, width * .5, height * .22, tail[1] * s, { rot={ 14, 0, 0 }, col=tail[2] }) }
  add_more(parts, t.more, s)
  return { body={ width * 1.1, length * 1.2, middle + height }, figure=parts, clips={
    idle = { len=2.4, { 0, neck={ 0, 14, 0 }, head={ 0, 10, 0 } }, { .3, neck={ 8, 0, 0 }, head={ -8, 0, 8 } },
      { .5, neck={ 0, -14, 0 }, head={ 0, -16, 0 }, wingL={ 0, 0, 8 }, wingR={ 0, 0, -8 } }, { .8, tail={ 0, 14, 0 } } },
    walk = { len=.56, { 0, hindL={ 32, 0, 0 }, hindR={ -32, 0, 0 }, neck={ 10, 0, 0 }, head={ -10, 0, 0 }, body={ 0, 0, 4 } },
      { .25, move={ 0, .03, 0 }, neck={ -6, 0, 0 }, head={ 6, 0, 0 } },
      { .5, hindL={ -32, 0, 0 }, hindR={ 32, 0, 0 }, neck={ 10, 0, 0 }, head={ -10, 0, 0 }, body={ 0, 0, -4 } },
        { .75, move={ 0, .03, 0 }, neck={ -6, 0, 0 }, head={ 6, 0, 0 } } },
    -- Beats its wings.
    pose = { len=1.5, { 0, wingL={ 0, 0, 0 }, wingR={ 0, 0, 0 } }, { .18, wingL={ 0, -30, 110 }, wingR={ 0, 30, -110 }, body={ -16, 0, 0 },
        move={ 0, .06, 0 } }, { .32, wingL={ 0, -30, 50 }, wingR={ 0, 30, -50 } },
      { .46, wingL={ 0, -30, 115 }, wingR={ 0, 30, -115 }, neck={ -14, 0, 0 }, move={ 0, .1, 0 } },
        { .6, wingL={ 0, -30, 50 }, wingR={ 0, 30, -50 } }, { .74, wingL={ 0, -30, 110 }, wingR={ 0, 30, -110 }, body={ -16, 0, 0 } },
        { .95, body={ 0, 0, 0 }, move={ 0, 0, 0 } } },
  } }
end
