-- The customers: eight people, each dressed (_1), in a swimsuit (_2) and in a towel (_3). All play the same clips.

local people = {
  man_01   = { hair="short", skin="#ffd9b8", hairColour="#3c2f38", shirt="#35aaa8", suit="#3d4f78" },
  man_02   = { hair="tuft",  skin="#f6bd92", hairColour="#5a3a2e", shirt="#ffcd57", suit="#e2564a" },
  man_03   = { hair="short", skin="#a86f48", hairColour="#3c2f38", shirt="#f79a3e", suit="#35aaa8" },
  man_04   = { hair="short", skin="#ffe2c6", hairColour="#d8674a", shirt="#a88bd0", suit="#ffcd57" },
  woman_01 = { hair="bun",   skin="#ffe2c6", hairColour="#8a4b2c", shirt="#ee7f86", suit="#f7a39b" },
  woman_02 = { hair="long",  skin="#ffcda6", hairColour="#3c2f38", shirt="#8fe0dc", suit="#a88bd0" },
  woman_03 = { hair="bun",   skin="#d99a6c", hairColour="#3c2f38", shirt="#ffcd57", suit="#f79a3e" },
  woman_04 = { hair="long",  skin="#ffd9b8", hairColour="#e8b45a", shirt="#f7a39b", suit="#35aaa8" },
}

-- clip name of the game = pose, seconds (nil: the pose's own), once
local clips = {
  walk={pose="walk"}, idle={pose="idle"}, bianshen={pose="wave", length=1.1, once=true},
  bath_1={pose="soak"}, bath_2={pose="soak_wave"}, bath_3={pose="soak_splash"}, shower={pose="wash"},
  tang={pose="lie"}, pa={pose="lie_front"}, set_sauna={pose="sit"}, set_eat={pose="sit_eat"}, jieji={pose="play"},
  hejiu={pose="sit_drink"}, kandianying={pose="sit_watch"}, dance_02={pose="dance"}, dance_03={pose="dance_swing"}, sing={pose="sing"},
}

local function outfit(person, number)
  local look = { hair=person.hair, skin=person.skin, hairColour=person.hairColour }
  if number == 1 then look.wear, look.top, look.cloth = "gown", person.shirt, person.shirt
  elseif number == 2 then look.wear, look.top, look.cloth = "towel", person.skin, person.suit
  else look.wear, look.top, look.cloth = "towel", person.skin, "#fffaf0" end
  return look
end

local function bather(person, number)
  return {
    Figure={ look=outfit(person, number), size=person.size or 1.05 },
    Animation={ clips=clips, default="idle", playAutomatically=true },
    { name="Eff", { name="fx_fog", active=false, steam(1.2) }, { name="fx_shower", active=false, falling_water() } },
  }
end

local all = {}
for name, person in pairs(people) do
  for number = 1, 3 do all["prefabs/bather_actor/role_" .. name .. "_" .. number] = function() return bather(person, number) end end
end
return all
