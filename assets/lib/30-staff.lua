-- People of a stage who are no customers: staff at their work.

-- How they are dressed.
staff_looks = {
  cashier = { hair="bun", wear="gown", hairColour="#5a3a2e", cloth="teal", top="white", skin="#ffd9b8" },
  masseur = { hair="short", wear="gown", hairColour="#3c2f38", cloth="teal", top="white", skin="#f6bd92" },
  cook = { hair="short", hat="chef", wear="gown", hairColour="#8a4b2c", cloth="white", cloth2="white", top="white", skin="#ffcda6" },
  builder = { hair="short", hat="helmet", wear="gown", hairColour="#5a3a2e", cloth="navy", cloth2="yellow", top="orange", skin="#f6bd92" },
  bartender = { hair="tuft", wear="gown", hairColour="#3c2f38", cloth="navy", top="white", skin="#ffd9b8" },
  dancer = { hair="long", wear="gown", hairColour="#d8674a", cloth="rose", top="rose", skin="#ffcda6" },
  dj = { hair="tuft", hat="headphones", wear="gown", hairColour="#8a4b2c", cloth="purple", cloth2="dark", top="yellow", skin="#d99a6c" },
}
local hair_colours = { "#5a3a2e", "#3c2f38", "#c98a3c", "#8a4b2c", "#e8b45a", "#d8674a" }
local skins = { "#ffd9b8", "#ffcda6", "#f6bd92", "#d99a6c", "#ffe2c6", "#a86f48" }

-- One person, who plays `pose` all the time, or the clips { name=pose, ... } of which "idle" comes first. `number` tells
-- colleagues apart.
function person(role, pose, x, z, turn, number)
  local look = {}
  for part, value in pairs(staff_looks[role]) do
    look[part] = (part == "cloth" or part == "cloth2" or part == "top") and colour(value) or value
  end
  if number then
    look.hairColour, look.skin = hair_colours[number % 6 + 1], skins[number * 5 % 6 + 1]
    if not look.hat then look.hair = ({ "bun", "short", "long", "tuft" })[number % 4 + 1] end
  end
  local clips = {}
  for name, clip_pose in pairs(type(pose) == "table" and pose or { idle=pose }) do clips[name] = { pose=clip_pose } end
  return { name=role, at={ x or 0, 0, z or 0 }, rot={ 0, turn or 0, 0 }, Figure={ look=look, size=1.05 },
    Animation={ clips=clips, default="idle", playAutomatically=true }, Staff={} }
end
