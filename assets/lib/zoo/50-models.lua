-- What walks and drives in the zoo, as the game makes it from templates. They face +z. People are 2 high here.

local animal_size, people_size, car_size = 4.4, 2.1, 2.43

-- An effect in the measures of the zoo that waits for the code to start it.
function zoo_effect(effect, name, y)
  return node_with(on_call(effect), { name=name, at={ 0, y or 0, 0 }, scale=2 })
end

---- Animals

local clips = { idle={ pose="idle" }, walk={ pose="walk" }, pose={ pose="pose" } }

-- The half of a length `a` that is turned by so many degrees towards where `b` was.
local function turned(a, b, degrees)
  local turn = math.rad(degrees)
  return math.sqrt((a * math.cos(turn)) ^ 2 + (b * math.sin(turn)) ^ 2)
end

-- How much room it takes in a picture that is almost twice as high as wide, while it stands and turns, seen from a little
-- above.
local function room_of(kind)
  local places, room = {}, 0
  for _, part in ipairs(kind.figure) do
    local around = places[part[2]] or { 0, 0, 0 }
    local x, y, z = part.at[1] + around[1], part.at[2] + around[2], part.at[3] + around[3]
    places[part[1]] = { x, y, z }
    for _, one in ipairs(part) do
      if type(one) == "table" then
        local rot = one.rot or { 0, 0, 0 }
        local high, deep = turned(one[2], one[3], rot[1]), turned(one[3], one[2], rot[1])
        local wide, far = turned(one[1], high, rot[3]), math.sqrt((x + one.at[1]) ^ 2 + (z + one.at[3]) ^ 2)
        local top = y + one.at[2] + one[2] + turned(high, one[1], rot[3])
        room = math.max(room, 1.05 * (top + .2 * far), 2 * (far + math.max(wide, deep)))
      end
    end
  end
  return room
end

-- What it stands on when it is shown alone.
function show_meadow()
  local meadow = group{ cyl{ 2.3, 2.1, .3, r=.08, sides=40, at={ 0, -.34, 0 }, col="white" }, cyl{ 2, 2, .05, r=.01, sides=40, at={ 0, -.05, 0 }, col="leaf2", pat="grass" } }
  return add_each(meadow, 14, function(i)
    local turn = i * 2 * math.pi / 14
    return put(i % 3 == 0 and bush(.55) or flowers("rose", "yellow", "white"), 1.85 * math.sin(turn), 1.85 * math.cos(turn), i * 40, -.03)
  end)
end

-- Thrown up by a car, it comes down on its back, rocks and paddles with its legs.
local function hit_clip(high)
  return { pose="walk", length=4,
    { "", "move", { 0, { 0, 0, 0 } }, { .25, { 0, high + 5, 0 }, "OutSine" }, { .5, { 0, high, 0 }, "InSine" },
      { .6, { 0, high + 1, 0 }, "OutSine" }, { .7, { 0, high, 0 }, "InSine" } },
    { "", "turn", { 0, 0 }, { .5, 540 }, { .8, 556, "InOutSine" }, { 1.2, 526, "InOutSine" },
      { 1.6, 552, "InOutSine" }, { 2, 534, "InOutSine" }, { 2.4, 540, "InOutSine" } } }
end

-- One large star where it happens, and small ones around the head.
local function hit_stars()
  local function stars(count, size, life, speed, reach)
    return { Particles={ kind="stars", burst=count, life=life, speed=speed, size=size, spread={ reach, reach, reach },
      colour={ "#ffd23c", "#ffb02e" }, loop=false, playOnAwake=false } }
  end
  return { name="ColliderEffect", at={ 0, 1.6, 0 }, scale=2, stars(1, 1.8, .22, 0, 0), stars(9, .42, 1.4, 4.6, .7) }
end

-- Collider and effects are for the way over the road: dust while it walks, stars when a car hits it.
function animal_model(family, number)
  local kind = member(family, number)
  local body, size, dust = kind.body, animal_size * (families[family].large or 1), steam(.7, { .2, 0, .2 }, 7)
  dust.Particles.size, dust.Particles.speed, dust.Particles.colour = .14, .25, colour "cream"
  return {
    { name="body", at={ 0, .1, 0 }, Figure={ kind="animals/" .. family .. "_" .. number, size=size },
      Animation={ clips=with(clips, { hit=hit_clip(body[3] * size) }), default="idle", playAutomatically=true } },
    { name="Room", at={ 0, room_of(kind) * size, 0 } },
    { name="Collider", active=false, Collider={ centre={ 0, body[3] * size / 2, 0 },
      size={ body[1] * 2 * size, body[3] * size, (body[2] * 2 + .2) * size } } },
    { name="Effect", scale=size / 2.8, zoo_effect(dust, "MoveEffect"), hit_stars() },
  }
end

---- Visitors

local shirts = { "rose", "yellow", "teal", "white", "orange", "#8fc7ef", "purple", "#9bd17a", "red", "aqua" }
local skins = { "#ffd9b8", "#ffcda6", "#f6bd92", "#d99a6c", "#ffe2c6", "#a86f48" }
local hairs = { "#5a3a2e", "#3c2f38", "#c98a3c", "#8a4b2c", "#e8b45a", "#d8674a" }

-- Numbers give different people: shirt and trousers or a dress, some with a straw hat.
local function visitor(number, x, z, size)
  local function pick(list, step) return colour(list[number * step % #list + 1]) end
  local has_hat = number % 7 < 2
  return { name="visitor", at={ x, .06, z }, Figure={ size=people_size * size, ahead=number * .37 % 1,
    look={ hair=has_hat and "short" or ({ "short", "bun", "long", "tuft" })[number % 4 + 1], wear=number % 4 % 3 == 0 and "towel" or "gown",
      hat=has_hat and "helmet" or "", hairColour=pick(hairs, 5), skin=pick(skins, 7), top=pick(shirts, 3),
      cloth=pick(shirts, number % 4 % 3 == 0 and 7 or 3), cloth2=number % 2 == 0 and "#f6dc93" or "#f7a39b" } } }
end

-- Who comes together: one walks on the way itself, the others beside or behind, close enough for a queue. {x, z, size}
local companies = {
  { { 0, 0, 1.04 }, { .95, -.1, .66 } }, { { 0, 0, 1 }, { -.95, .1, 1.05 } }, { { 0, 0, 1.05 }, { .9, 0, .7 }, { -.85, -.2, .6 } }, { { 0, 0, 1 } },
  { { 0, 0, .98 }, { -.9, 0, .74 } }, { { 0, 0, 1.05 }, { .95, .1, 1 }, { .45, -.9, .62 } }, { { 0, 0, 1 }, { .9, .1, .6 } }, { { 0, 0, 1.08 } },
  { { 0, 0, .96 }, { -.95, -.1, .98 } }, { { 0, 0, 1.02 }, { -.9, .1, .68 }, { .85, 0, .72 } },
}

function visitors_model(number)
  local company = { Animation={ default="idle", playAutomatically=true,
    clips={ idle={ pose="idle" }, walk={ pose="walk" }, pose01={ pose="wave", length=2.4 }, pose02={ pose="serve", length=2.6 } } } }
  for i, place in ipairs(companies[number]) do company[i] = visitor(number * 3 + i * 7, table.unpack(place)) end
  if number % 3 == 1 then  -- a child's balloon
    local x, z = table.unpack(companies[number][#companies[number]])
    company[#company + 1] = { name="balloon", at={ x + .35, 1, z }, scale=2, Shape={ moving=true, shape=balloon(({ "rose", "yellow", "teal" })[number % 3 + 1], .75) } }
  end
  return company
end

---- Cars

-- A toy car, 1.25 by 2.2, that looks where it drives: eyes on the bonnet. `cabin` and `back` are length and place of the
-- upper part, `on` stands on the roof or the bed.
local function car(col, t)
  local cabin, back, roof, high = t.cabin or 1.1, t.back or -.22, t.roof or "white", t.high or .4
  local function eye(x) return group{ at={ x, .54, .72 }, ball{ .2, .2, .16, sides=7, col="white" },
    ball{ .11, .12, .07, at={ 0, .12, .11 }, sides=6, col="dark" } } end
  return group{ box{ 1.16, .46, 2.16, r=.17, at={ 0, .15, 0 }, col=col }, box{ .98, high, cabin, r=.14, at={ 0, .56, back }, col=roof },
    box{ 1.0, high * .56, cabin - .22, r=.04, at={ 0, .62, back }, col="#8fd0e6" },
    box{ .76, high * .56, cabin + .03, r=.04, at={ 0, .62, back }, col="#8fd0e6" },
    box{ .62, .09, .06, r=.03, at={ 0, .27, 1.06 }, col="white" }, rep={ 2, 1.13, 0, 0, 2, 0, 0, 1.3,
      cyl{ .22, .22, .17, r=.03, sides=8, at={ -.48, .22, -.65 }, rot={ 0, 0, 90 }, col="dark" } }, eye(-.3), eye(.3),
    t.on and group{ at={ 0, .56 + high, back }, t.on } or nil }
end

local function on_holiday() return group{ box{ .8, .05, .8, r=.02, col="wood3" }, box{ .5, .22, .3, r=.05, at={ -.08, .05, .18 }, col="rose" },
  box{ .6, .18, .32, r=.05, at={ .04, .05, -.18 }, col="orange" }, box{ .36, .16, .26, r=.05, at={ -.05, .27, .16 }, col="yellow" } } end
local function surfboard(col) return group{ at={ .12, .05, .1 }, rot={ 90, 0, 8 }, ball{ .2, .95, .05, at={ 0, -.9, 0 }, col="cream" },
  ball{ .05, .9, .06, at={ 0, -.86, 0 }, col=col } } end
local function fruit(col, col2)
  local function one(x, z, y, c) return put(ball{ .26, .24, .25, col=c }, x, z, 0, y) end
  return group{ at={ 0, -.5, -.85 }, box{ 1.1, .2, .95, r=.04, col="wood2" }, one(-.24, -.14, .1, col), one(.24, -.1, .1, col2), one(0, .22, .12, col) }
end
local function ice_cream(col) return group{ cone{ .2, .42, sides=10, at={ 0, .42, 0 }, rot={ 180, 0, 0 }, col="wood" },
  ball{ .24, .2, .24, at={ 0, .36, 0 }, col="white" }, ball{ .18, .16, .18, at={ 0, .6, 0 }, col=col } } end
local function taxi_sign() return group{ box{ .5, .17, .2, r=.05, col="white" }, box{ .34, .09, .22, r=.03, at={ 0, .04, 0 }, col="dark" } } end
local function blue_lights() return group{ box{ .5, .06, .16, r=.02, col="white" }, ball{ .1, .1, .1, at={ -.15, .04, 0 }, col="blue" }, ball{ .1, .1, .1, at={ .15, .04, 0 }, col="red" } } end

-- The first is the bus.
local cars = {
  { "orange", { cabin=1.75, back=-.14, high=.62, roof="#ffd89a" } }, { "red", {} }, { "yellow", { on=taxi_sign } }, { "teal", { on=surfboard, with="red" } },
  { "blossom", { cabin=1.5, back=-.3, high=.72, on=ice_cream, with="rose" } }, { "leaf", { cabin=.62, back=.2, on=fruit, with="leaf3" } }, { "blue", { on=on_holiday } },
  { "white", { roof="red", high=.34, on=blue_lights } }, { "purple", {} }, { "rose", { on=on_holiday } }, { "cream", { roof="teal" } }, { "orange", { on=surfboard, with="teal" } },
  { "blue", { roof="cream" } }, { "#8fd6a8", {} }, { "yellow", { cabin=.62, back=.2, on=fruit, with="orange" } }, { "red", { roof="cream", on=on_holiday } },
  { "aqua", { cabin=1.5, back=-.3, high=.72, on=ice_cream, with="yellow" } }, { "white", { roof="blue" } }, { "teal", { roof="yellow" } }, { "purple", { on=surfboard, with="yellow" } },
  { "leaf2", {} }, { "rose", { roof="cream" } }, { "cap", {} }, { "#7f9fe8", { on=taxi_sign } },
}

function car_shape(number)
  local col, t = table.unpack(cars[number])
  return car(col, with(t, { on=t.on and t.on(t.with, "leaf2") }))
end

-- As large as the zoo needs it; on the way over the road cars are 1 / 1.9 of that.
function car_model(number)
  return {
    Animation={ default="drive", playAutomatically=true, clips={ drive={ loop=true, { "car", "move", { 0, { 0, 0, 0 } }, { .16, { 0, .07, 0 } }, { .32, { 0, 0, 0 } } } } } },
    { name="car", at={ 0, .06, 0 }, scale=car_size, Shape={ moving=true, shape=car_shape(number) } },
    { name="Collider", active=false, Collider={ centre={ 0, 1.2, 0 }, size={ 3, 2.4, 5.3 } } },
  }
end

---- Ship and train

function ship_model()
  local hull = group{ box{ 2.4, .9, 5.6, r=.35, col="white" }, box{ 2.44, .3, 5.64, r=.14, at={ 0, .5, 0 }, col="teal" }, box{ 2.0, .05, 5, r=.02, at={ 0, .9, 0 }, col="wood", pat="plank", ps=.3 }, box{ 1.5, .8, 2.4, r=.12, at={ 0, .92, -.5 }, col="cream" },
    box{ 1.54, .34, 2, r=.04, at={ 0, 1.18, -.5 }, col="#8fd0e6" }, box{ 1.7, .12, 2.6, r=.05, at={ 0, 1.7, -.5 }, col="rose" }, cyl{ .3, .26, .8, r=.03, at={ 0, 1.8, -1 }, col="red" }, cyl{ .31, .31, .16, r=.02, at={ 0, 2.3, -1 }, col="white" },
    put(flag "yellow", 0, 2.3, 0, .9), group{ rep={ 2, 2.3, 0, 0, 4, 0, 0, 1.2, torus{ .2, .07, at={ -1.15, .78, -1.8 }, rot={ 0, 0, 90 }, col="orange" } } } }
  return { Animation={ default="rock", playAutomatically=true, clips={ rock={ loop=true, { "ship", "turn", { 0, { 0, 0, 2 } }, { 1.5, { 0, 0, -2 }, "InOutSine" }, { 3, { 0, 0, 2 }, "InOutSine" } } } } },
    { name="ship", scale=2, Shape={ shape=hull, moving=true } } }
end

function train_model()
  local function wheels(z) return group{ rep={ 2, 1.0, 0, 0, 3, 0, 0, .6, cyl{ .24, .24, .12, r=.02, sides=12, at={ -.44, .24, z - .6 }, rot={ 0, 0, 90 }, col="dark" } } } end
  local train = group{ wheels(0), box{ 1.0, .3, 2.1, r=.08, at={ 0, .3, 0 }, col="red" }, cyl{ .42, .42, 1.3, r=.05, at={ 0, .9, -.2 }, rot={ 90, 0, 0 }, col="teal" }, box{ 1.1, 1, .8, r=.07, at={ 0, .5, -.66 }, col="yellow" }, box{ 1.3, .12, 1, r=.05, at={ 0, 1.5, -.66 }, col="red" },
    cyl{ .12, .2, .5, r=.03, at={ 0, 1.2, .75 }, col="dark" }, ball{ .15, .15, .12, at={ -.2, .9, 1.06 }, col="white" }, ball{ .15, .15, .12, at={ .2, .9, 1.06 }, col="white" }, ball{ .07, .08, .05, at={ -.2, .97, 1.17 }, col="dark" }, ball{ .07, .08, .05, at={ .2, .97, 1.17 }, col="dark" } }
  for i, col in ipairs{ "rose", "aqua", "yellow" } do
    train[#train + 1] = group{ at={ 0, 0, -i * 2.4 }, wheels(0), box{ 1.1, .6, 2, r=.08, at={ 0, .34, 0 }, col=col }, group{ rep={ 2, .94, 0, 0, 2, 0, 0, 1.7, cyl{ .05, .05, .9, at={ -.47, .9, -.85 }, col="white" } } }, box{ 1.3, .12, 2.1, r=.05, at={ 0, 1.76, 0 }, col="white" } }
  end
  return { Animation={ default="roll", playAutomatically=true, clips={ roll={ loop=true, { "train", "move", { 0, { 0, 0, 0 } }, { .2, { 0, .05, 0 } }, { .4, { 0, 0, 0 } } } } } }, { name="train", scale=2, Shape={ shape=train, moving=true } } }
end
