-- The names under which the zoo finds its models. Nothing is made, and no file of lib/zoo is read, before a name is asked for.

local assets = {}
local function add(path, make) assets[path] = function() return make(library "zoo") end end

-- Each family with the number of its pictures and models, the letters of its five members, and the number of its pen's models.
for family, names in pairs{
  tiger={ "001", "bcdea", 1001 }, wolf={ "008", "ebdca", 1002 }, lion={ "003", "bdace", 1003 }, bear={ "004", "abced", 1004 },
  swan={ "020", "abdce", 1005 }, kangaroo={ "007", "bcade", 1006 }, monkey={ "013", "baced", 1007 }, deer={ "010", "cebda", 1008 },
  rhinoceros={ "006", "acdbe", 1009 }, raccoon={ "025", "aecbd", 1010 }, peacock={ "011", "ebadc", 1011 }, stork={ "019", "bcdea", 1012 },
  eagle={ "005", "dbcea", 1013 }, ostrich={ "014", "aecdb", 1014 }, rabbit={ "028", "abcde", 1015 }, elephant={ "002", "bdcea", 1016 },
  camel={ "024", "aebcd", 1017 }, horse={ "023", "abedc", 1018 }, giraffe={ "022", "adebc", 1019 },
} do
  for number = 1, 5 do
    add("animals/" .. family .. "_" .. number, function(zoo) return zoo.member(family, number) end)
    add("prefabs/Animal/animal_" .. names[1] .. names[2]:sub(number, number), function(zoo) return zoo.animal_model(family, number) end)
  end
  for number = 6, 9 do  -- those that join a family later have a name instead of a letter
    add("animals/" .. family .. "_" .. number, function(zoo) return zoo.member(family, number) end)
    add("prefabs/Animal/" .. family .. "_" .. number, function(zoo) return zoo.animal_model(family, number) end)
  end
  for step = 0, 5 do add("prefabs/Probe/xweilan_" .. names[3] .. "_" .. step, function(zoo) return zoo.pen_model(family, step) end) end
end

for number = 1, 10 do add(string.format("prefabs/people/npc_%02d", number), function(zoo) return zoo.visitors_model(number) end) end
for number = 1, 24 do add(string.format("prefabs/Probe/Car_bus_%03d", number), function(zoo) return zoo.car_model(number) end) end

-- Grounds for groups 1 to 8 of pens, and the end of the promenade. Other towns look the same.
for _, town in ipairs{ "", "city_scene/city", "west_scene/west_" } do
  for group, file in ipairs{ "08", "07", "01", "02", "03", "04", "05", "06" } do
    add("prefabs/Probe/" .. town .. "kuozhan_" .. file, function(zoo) return zoo.pen_ground(group) end)
  end
  add("prefabs/Probe/" .. (town == "city_scene/city" and town .. "_" or town) .. "end", function(zoo) return zoo.end_piece() end)
end
for level = 1, 8 do add("prefabs/Probe/parking_lvl_" .. level, function(zoo) return { zoo.zoo_model(zoo.parking_scenery(level)) } end) end
add("prefabs/Probe/boat", function(zoo) return zoo.ship_model() end)
add("prefabs/Probe/west_scene/west_huoche05", function(zoo) return zoo.train_model() end)
add("prefabs/Probe/Animal_1", function(zoo) return zoo.animal_model("tiger", 1) end)

-- The way over the roads.
for lanes = 1, 6 do add("prefabs/Little_scene_prefabs/chedao_0" .. lanes, function(zoo) return zoo.way_model(zoo.crossing_road(lanes), zoo.road_depth(lanes)) end) end
for strip, file in ipairs{ "", "_02", "_03" } do add("prefabs/Little_scene_prefabs/Little_water" .. file, function(zoo) return zoo.way_model(zoo.walk_strip(strip), zoo.strip_depth) end) end
add("prefabs/Little_scene_prefabs/Little_end", function(zoo) return zoo.finish_model() end)

return assets
