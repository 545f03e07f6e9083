-- What floats over the scene: rings, amounts, faces. They stand in the world and face the camera.

local function sign(unit, order, children)
  children.Canvas = { world=true, unit=unit, order=order }
  children.Rect = { size={ 100, 100 } }
  return children
end

local function face(picture)
  return sign(.0062, -10, {
    { name="bubble", Rect={ size={ 84, 84 } }, Panel={ look={ corners=1000, fill="#FFFDF8", shadow={ 3, 8, "#4E332B44" } } } },
    { name="face", Rect={ size={ 62, 62 } }, Panel={ look={ glyph=picture } } },
  })
end

local rooms = { name="WorldUI" }
for _, id in ipairs{ 1003, 1004, 1006, 1007, 1008, 1009, 1010, 1011, 1012, 1013, 1014, 1080 } do rooms[#rooms + 1] = { name=tostring(id) } end

return {
  ["UIPrefab/Bath/WorldUI"] = rooms,
  ["UIPrefab/Bath/CycleProgress"] = sign(.005, -20, {
    { name="ground", Rect={ size={ 78, 78 } }, Panel={ look={ corners=1000, fill="#FFFDF8", shadow={ 3, 8, "#4E332B66" }, { inset=9, corners=1000, fill="#DCC3A0" } } } },
    { name="Img_Cycle", Rect={ size={ 60, 60 } }, Image={ sprite={ size={ 60, 60 }, corners=1000, fill="#FF9A1F" }, fill="ring" } },
    { name="middle", Rect={ size={ 28, 28 } }, Panel={ look={ corners=1000, fill="#FFFDF8" } } },
  }),
  -- To the right of who takes the money, where it hides neither the line in front nor the next one.
  ["UIPrefab/Bath/UIFlutterText"] = sign(.0085, -5, {
    { name="amount", Rect={ size={ 300, 60 } }, CanvasGroup={},
      Animator={ clips={ UINumber={
        { "", "position", { 0, { 150, -75, 0 } }, { .5, { 170, -57, 0 }, "OutQuad" } },
        { "", "alpha", { 0, 1 }, { .8, 1 }, { 1.1, 0 } } } } },
      { name="coin", Rect={ min={ 0, .5 }, max={ 0, .5 }, pos={ 60, 0 }, size={ 46, 46 } }, Image={ sprite="UIAtlas/Bath_Main/lobby_icon1" } },
      { name="text", Rect={ min={ 0, .5 }, max={ 0, .5 }, pivot={ 0, .5 }, pos={ 90, 0 }, size={ 200, 54 } },
        Text={ style={ size=42, extra=true, colour="#FFFFFF", outline={ 3.5, "#B85706" }, align="left", wrap=false } } } } }),
  ["UIPrefab/Bath/Angry_0"] = function() return face("😤") end,
  ["UIPrefab/Bath/Angry_1"] = function() return face("😞") end,
  ["UIPrefab/Bath/Happy_0"] = function() return face("😊") end,
  ["UIPrefab/Bath/Happy_1"] = function() return face("😄") end,
  ["UIPrefab/Bath/Happy_2"] = function() return face("🥰") end,
}
