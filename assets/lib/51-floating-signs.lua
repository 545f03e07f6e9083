-- Signs that float over the scene and face the camera. `unit` is the size of a reference pixel in the world; higher orders
-- lie on top.
function floating_sign(unit, order, children)
  children.Canvas = { world=true, unit=unit, order=order }
  children.Rect = children.Rect or { size={ 100, 100 } }
  return children
end

function face_sign(picture, unit)
  return floating_sign(unit or .0062, -10, {
    { name="bubble", Rect={ size={ 84, 84 } }, Panel={ look={ corners=1000, fill="#FFFDF8", shadow={ 3, 8, "#4E332B44" } } } },
    { name="face", Rect={ size={ 62, 62 } }, Panel={ look={ glyph=picture } } },
  })
end

-- An amount that rises beside its coin, once, when the code plays "UINumber".
rising_amount = { UINumber={
  { "", "position", { 0, { 150, -75, 0 } }, { .5, { 170, -57, 0 }, "OutQuad" } },
  { "", "alpha", { 0, 1 }, { .8, 1 }, { 1.1, 0 } }, { "icon", "alpha", { 0, 1 }, { .8, 1 }, { 1.1, 0 } } } }
amount_style = { size=42, extra=true, colour="#FFFFFF", outline={ 3.5, "#B85706" }, align="left", wrap=false }
