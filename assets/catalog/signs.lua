-- What floats over the scene: rings, amounts, faces. They stand in the world and face the camera.

local rooms = { name="WorldUI" }
for _, id in ipairs{ 1003, 1004, 1006, 1007, 1008, 1009, 1010, 1011, 1012, 1013, 1014, 1080 } do rooms[#rooms + 1] = { name=tostring(id) } end

return {
  ["UIPrefab/Bath/WorldUI"] = rooms,
  ["UIPrefab/Bath/CycleProgress"] = floating_sign(.005, -20, {
    { name="ground", Rect={ size={ 78, 78 } }, Panel={ look={ corners=1000, fill="#FFFDF8", shadow={ 3, 8, "#4E332B66" }, { inset=9, corners=1000, fill="#DCC3A0" } } } },
    { name="Img_Cycle", Rect={ size={ 60, 60 } }, Image={ sprite={ size={ 60, 60 }, corners=1000, fill="#FF9A1F" }, fill="ring" } },
    { name="middle", Rect={ size={ 28, 28 } }, Panel={ look={ corners=1000, fill="#FFFDF8" } } },
  }),
  -- To the right of who takes the money, where it hides neither the line in front nor the next one.
  ["UIPrefab/Bath/UIFlutterText"] = floating_sign(.0085, -5, {
    { name="amount", Rect={ size={ 300, 60 } }, CanvasGroup={},
      Animator={ clips=rising_amount },
      { name="coin", Rect={ min={ 0, .5 }, max={ 0, .5 }, pos={ 60, 0 }, size={ 46, 46 } }, Image={ sprite="UIAtlas/Bath_Main/lobby_icon1" } },
      { name="text", Rect={ min={ 0, .5 }, max={ 0, .5 }, pivot={ 0, .5 }, pos={ 90, 0 }, size={ 200, 54 } },
        Text={ style=amount_style } } } }),
  ["UIPrefab/Bath/Angry_0"] = function() return face_sign("😤") end,
  ["UIPrefab/Bath/Angry_1"] = function() return face_sign("😞") end,
  ["UIPrefab/Bath/Happy_0"] = function() return face_sign("😊") end,
  ["UIPrefab/Bath/Happy_1"] = function() return face_sign("😄") end,
  ["UIPrefab/Bath/Happy_2"] = function() return face_sign("🥰") end,
}
