-- The customers: eight kinds of people, each dressed (_1), in a swimsuit (_2) and in a towel (_3). All play the same
-- clips. Of the lists each customer has one entry of his own, the same in all his clothes.

local skins = { "#ffd9b8", "#ffcda6", "#f6bd92", "#ffe2c6", "#ffd9b8", "#d99a6c", "#a86f48", "#8a5a3c" }
local hairs = { "#3c2f38", "#5a3a2e", "#8a4b2c", "#c98a3c", "#f2b93f", "#e8643c", "#f08fa0", "#3c2f38", "#b5512f", "#e9dcc8" }
local shirts = { "#35aaa8", "#ffcd57", "#f79a3e", "#a88bd0", "#ee7f86", "#8fe0dc", "#f7a39b", "#6f9fe0", "#8ccf6a", "#fff3df" }
local trousers = { "#3d4f78", "#5b7fb5", "#7a5a48", "#e2564a", "#4f8f86", "#f3e3c4" }
local suits = { "#e2564a", "#3d4f78", "#35aaa8", "#ffcd57", "#f7a39b", "#a88bd0", "#f79a3e", "#5cc3e8", "#7fc75f", "#ff8fb0" }
local towels = { "#8fe0dc", "#fffaf0", "#ffd76b", "#f7a39b", "#b9d8f5", "#ff9d86" }
local sizes = { 1, 1.04, .95, 1.07, .98, 1.02, .93, 1, .76 }  -- the last is a child

local men = { hair={ "short", "tuft", "short" }, hats={ "", "", "cap", "", "sun" } }
local women = { hair={ "bun", "long", "pony", "tails", "curls" }, hats={ "", "flower", "", "sun", "" } }
local people = { man_01=men, man_02=men, man_03=men, man_04=men, woman_01=women, woman_02=women, woman_03=women, woman_04=women }

-- clip name of the game = pose, seconds (nil: the pose's own), once
local clips = {
  walk={pose="walk"}, idle={pose="idle"}, bianshen={pose="wave", length=1.1, once=true},
  bath_1={pose="soak"}, bath_2={pose="soak_wave"}, bath_3={pose="soak_splash"}, shower={pose="wash"},
  tang={pose="lie"}, pa={pose="lie_front"}, set_sauna={pose="sit"}, set_eat={pose="sit_eat"}, jieji={pose="play"},
  hejiu={pose="sit_drink"}, kandianying={pose="sit_watch"}, dance_02={pose="dance"}, dance_03={pose="dance_swing"}, sing={pose="sing"},
}

local function outfit(person, number)
  local is_man = person == men
  local look = { hair=person.hair, skin=skins, hairColour=hairs, cloth2=towels, size=sizes, wear="towel" }
  if number == 1 then look.wear, look.top, look.cloth, look.hat = is_man and "towel" or "gown", shirts, is_man and trousers or shirts, person.hats
  elseif number == 2 then look.top, look.cloth, look.hat = is_man and skins or suits, suits, { "", "folded", "", "turban", "" }
  else look.top, look.cloth = is_man and skins or "#fffaf0", "#fffaf0" end
  return look
end

local function bather(person, number)
  return {
    Figure={ look=outfit(person, number), size=1.05 },
    Animation={ clips=clips, default="idle", playAutomatically=true },
    { name="Eff", node_with(cloud(1.9), { name="fx_fog", active=false }), { name="fx_shower", active=false, falling_water() } },
  }
end

local all = {}
for name, person in pairs(people) do
  for number = 1, 3 do all["prefabs/bather_actor/role_" .. name .. "_" .. number] = function() return bather(person, number) end end
end
return all
