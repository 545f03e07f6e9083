-- What floats over the zoo: coins and hearts to tap, amounts, marks and the balloon. Sizes are those of the game's world.

local function coin()
  return group{ rot={ -40, 0, 0 }, pat="glow", cyl{ .34, .34, .08, r=.03, sides=24, rot={ 90, 0, 0 }, col="orange" }, cyl{ .28, .28, .1, r=.02, sides=24, rot={ 90, 0, 0 }, col="yellow" },
    box{ .09, .3, .03, r=.015, at={ 0, -.15, .1 }, col="white" } }
end
function heart(col)
  return group{ rot={ -40, 0, 0 }, pat="glow", col=col or "#ff5f7e", group{ rep={ 2, .3, 0, 0, ball{ .2, .2, .1, at={ -.15, -.05, 0 } } } },
    slab{ { 0, -.34 }, { .13, -.24 }, { .31, .04 }, { .2, .2 }, { -.2, .2 }, { -.31, .04 }, { -.13, -.24 }, d=.14, at={ 0, 0, -.07 } }, ball{ .05, .06, .02, at={ -.17, .16, .1 }, col="white" } }
end

local floats = { bob={ loop=true, { "", "move", { 0, { 0, 0, 0 } }, { .7, { 0, .8, 0 }, "InOutSine" }, { 1.4, { 0, 0, 0 }, "InOutSine" } } } }
local function floating(name, shape, size)
  return { name=name, rot={ 0, 90, 0 }, scale=size, Shape={ shape=shape, moving=true }, Animation={ default="bob", playAutomatically=true, clips=floats } }
end

-- Points at what the guide wants to have tapped.
function guide_arrow(name, y)
  return { name=name, active=false, floating("arrow", group{ pat="glow", at={ 0, y, 0 }, rot={ -40, 0, 0 }, slab{ { 0, -.08 }, { .5, .47 }, { -.5, .47 }, d=.1, at={ 0, 0, -.06 }, col="white" },
    box{ .42, .5, .1, r=.03, at={ 0, .42, -.06 }, col="white" }, slab{ { 0, .02 }, { .38, .42 }, { -.38, .42 }, d=.16, col="orange" }, box{ .28, .46, .16, r=.03, at={ 0, .38, 0 }, col="orange" } }, 4) }
end

local function amount(name, picture)
  return { name=name, Rect={ size={ 200, 54 } }, Text={ style=amount_style }, Animator={ clips=rising_amount },
    picture and { name="icon", Rect={ min={ 0, .5 }, max={ 0, .5 }, pos={ -26, 0 }, size={ 46, 46 } }, Image={ sprite=picture } } or nil }
end
local icons = { coin="UIAtlas/Bath_Main/lobby_icon1", heart={ size={ 46, 46 }, glyph="❤️" } }

-- A bubble that pays: what is tapped, and the amount that rises when it has paid. With `slider` it also shows how far a pen
-- has earned the next coins. The code moves all parts by themselves.
function pay_bubble(kind, slider)
  local bits = kind == "coin" and { colour "yellow", colour "lamp", colour "orange" } or { "#ff5f7e", "#ffa6b8", "#ffffff" }
  return {
    { name=kind == "coin" and "Fx_jinbi_Modle" or "Fx_aixin_Modle", Collider={ size={ 6, 6, 6 } }, floating("picture", kind == "coin" and coin() or heart(), 6.4),
      guide_arrow("effectNode", 1) },
    floating_sign(.019, -5, { name="SceneButton", amount("FlutterText", icons[kind]), zoo_effect(sparks(14, bits), "moneyeffect"),
      slider and floating_sign(.019, -8, { name="Slider", Rect={ size={ 132, 26 } }, Panel={ look="looks/bar_track" }, bar("bar", { 0, 0, 132, 26 }),
        { name="income", Rect={ size={ 200, 40 }, pos={ 0, 34 } }, Text={ style=with(amount_style, { size=30, align="centre" }) } } }) or nil }),
  }
end

function amount_sign(path, icon)
  local names, inner = {}, amount(path:match "[^/]+$", icons[icon])
  for name in path:gmatch "[^/]+" do names[#names + 1] = name end
  for i = #names - 1, 1, -1 do inner = { name=names[i], Rect={ size={ 100, 100 } }, inner } end
  return floating_sign(.019, -5, { inner })
end

-- A seat's time, as a ring that runs out.
function seat_ring()
  return floating_sign(.014, -20, {
    { name="ground", Rect={ size={ 78, 78 } }, Panel={ look={ corners=1000, fill="#FFFDF8", shadow={ 3, 8, "#4E332B66" }, { inset=9, corners=1000, fill="#DCC3A0" } } } },
    { name="Image_Skill", Rect={ size={ 60, 60 } }, Image={ sprite={ size={ 60, 60 }, corners=1000, fill="#FF9A1F" }, fill="ring" } }, { name="Text_UI", Rect={ size={ 60, 60 } } } })
end

-- Over a pen that can be opened now, beside the animal in its crate.
function open_mark()
  local sign = group{ rot={ -40, 0, 0 }, pat="glow",
    ball{ .42, .42, .1, at={ 0, -.42, 0 }, col="white" }, ball{ .35, .35, .1, at={ 0, -.35, .05 }, col="orange" },
    box{ .13, .3, .06, r=.03, at={ 0, -.06, .14 }, col="white" },
    ball{ .08, .08, .04, at={ 0, -.26, .14 }, col="white" } }
  local lights = notes({ colour "yellow", colour "white" }, { 1.4, .4, 1.4 }, 6)
  return { { name="place", at={ 0, 3.6, 4.7 }, floating("mark", sign, 7.5) },
    node_with(lights, { name="lights", scale=2 }) }
end

-- Plays once beside somebody: a picture that swells, and lights.
function popping(shape, size, cols)
  local picture = floating("picture", shape, size)
  picture.Animation = { default="pop", playAutomatically=true, clips={ pop={ { "", "scale", { 0, .1 }, { .25, size * 1.1, "OutBack" }, { 1.3, size }, { 1.6, .01, "InSine" } }, { "", "move", { 0, { 0, 0, 0 } }, { 1.6, { 0, 2, 0 }, "OutQuad" } } } } }
  return { picture, node_with(sparks(10, cols), { name="lights", scale=2 }) }
end

function camera_flash()
  return group{ rot={ -40, 0, 0 }, box{ .6, .4, .2, r=.06, col="navy" }, cyl{ .14, .14, .12, at={ 0, .2, .08 }, rot={ 90, 0, 0 }, col="metal" }, ball{ .1, .1, .05, at={ 0, .1, .19 }, col="aqua" }, box{ .16, .1, .14, r=.03, at={ .16, .38, 0 }, col="red" },
    ball{ .08, .08, .05, at={ -.2, .25, .1 }, col="white", pat="glow" } }
end

---- The balloon

function hot_air_balloon()
  local flight = group{ ball{ 2, 2.3, 2, at={ 0, 2.3, 0 }, sides=24, col="red" }, ball{ .75, .2, .75, at={ 0, 6.62, 0 }, col="yellow" },
    box{ .9, .6, .9, r=.12, col="wood" }, rep={ 2, .8, 0, 0, 2, 0, 0, .8, cyl{ .03, .03, 2.2, sides=5, at={ -.4, .5, -.4 }, col="wood3" } } }
  return add_each(flight, 3, function(i) return ball{ 2.04, 2.33, .56, at={ 0, 2.27, 0 }, rot={ 0, i * 60, 0 }, sides=24, col="cream" } end)
end

-- Flies in from the sea, floats over its lawn, and leaves upwards.
function free_balloon()
  return { Collider={ centre={ 0, 6, 0 }, size={ 8, 13, 8 } },
    { name="flight", Animator={ default="HotAirBalloon_Idle", clips={
      HotAirBalloon_Idle={ loop=true, { "", "move", { 0, { 0, 0, 0 } }, { 1.6, { 0, .9, 0 }, "InOutSine" }, { 3.2, { 0, 0, 0 }, "InOutSine" } }, { "", "turn", { 0, { 0, 90, 2 } }, { 1.6, { 0, 90, -2 }, "InOutSine" }, { 3.2, { 0, 90, 2 }, "InOutSine" } } },
      HotAirBalloon_Come={ { "", "move", { 0, { -30, 34, 60 } }, { 4, { 0, 0, 0 }, "OutQuad" } } },
      HotAirBalloon_Leave={ { "", "move", { 0, { 0, 0, 0 } }, { 3.5, { -40, 60, -10 }, "InSine" } } } } },
      { name="balloon", scale=1.9, Shape={ shape=hot_air_balloon(), moving=true } } } }
end
