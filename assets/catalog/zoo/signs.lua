-- What floats over the zoo, and its effects; see lib/zoo/55-bubbles.lua.

local assets = {}
local function add(path, make) assets["prefabs/" .. path] = function() return make(library "zoo") end end

add("SceneClickPrefabs/SceneUI_GiftBox_Coin", function(zoo) return zoo.pay_bubble "coin" end)
add("SceneClickPrefabs/SceneUI_GiftBox_Heart", function(zoo) return zoo.pay_bubble "heart" end)
add("SceneClickPrefabs/SceneUI_GiftBox_Coin_Slider", function(zoo) return zoo.pay_bubble("coin", true) end)
add("ScenePrefabs/SceneUI_Build", function(zoo) return zoo.amount_sign "SceneButton/FlutterText" end)
add("ScenePrefabs/SceneUI_AnimalLvUp", function(zoo) return zoo.amount_sign "SceneButton/FlutterText" end)
add("SceneFlutterText", function(zoo) return zoo.amount_sign("SceneFlutterText01", "coin") end)
add("VisitSeatGB", function(zoo) return zoo.seat_ring() end)
add("Expression/AngerExpression", function() return face_sign("😤", .004) end)  -- shown 8 to 10 times as large

add("Effect/Fx_tanhao", function(zoo) return zoo.open_mark() end)
add("Effect/Fx_Love", function(zoo) return zoo.popping(zoo.heart(), 3, { "#ff5f7e", "#ffa6b8" }) end)
add("Effect/Fx_Camera", function(zoo) return zoo.popping(zoo.camera_flash(), 3, { "#ffffff", colour "lamp" }) end)
add("Effect/HotAirBalloon", function(zoo) return zoo.free_balloon() end)
assets["configs/free_item_ad_config"] = {
  balloonTmpl="prefabs/Effect/HotAirBalloon", balloonViewportPos={ .5, .5, 1 },
}

-- Thrown up once when the code asks for it: name = number, colours.
for name, bits in pairs{
  Fx_AnimalUp={ 24, "yellow", "white", "leaf2" }, Fx_BuildUp={ 60, "yellow", "rose", "aqua", "white" }, Fx_WeiLan_Up_01={ 40, "yellow", "lamp", "orange" },
  Fx_ParkingUp={ 50, "aqua", "white", "yellow" }, Fx_gold={ 16, "yellow", "lamp", "orange" },
} do add("Effect/" .. name, function(zoo) return { zoo.zoo_effect(sparks(bits[1], { colour(bits[2]), colour(bits[3]), colour(bits[4]) }), "bits", .5) } end) end

return assets
