-- Places as on a page of 720 x 1280, from the upper left corner.
local function at(x, y, w, h, node)
  node.Rect = { min={0, 1}, max={0, 1}, pivot={.5, .5}, pos={x + w / 2, -y - h / 2}, size={w, h} }
  return node
end
local function target(name, x, y, w, h, node)
  node = at(x, y, w, h, node or {})
  node.name, node.Graphic = name, { raycast=true, colour="#00000000" }
  return node
end

return {
  { name="low", Canvas={ order=0 },
    target("behind", 0, 0, 720, 400) },
  { name="page", Canvas={ order=10 },
    target("button", 0, 0, 100, 100, { Button={}, target("face", 10, 10, 80, 80) }),
    target("hidden", 0, 0, 100, 100, { active=false }),
    at(100, 0, 100, 100, { name="window", Mask={}, target("wide", 0, 0, 300, 50) }),
    target("first", 400, 0, 100, 100),
    target("turned", 400, 0, 100, 100, { rot={0, 180, 0} }),
    target("holed", 500, 0, 100, 100, { HitFilter={} }),
    target("dim", 600, 0, 100, 100, { target("lifted", 0, 0, 50, 100, { Canvas={ order=100 } }) }),
    target("list", 0, 400, 200, 200, { ScrollRect={ content="content" },
      { name="content", Rect={ min={0, 1}, max={0, 1}, pivot={0, 1}, pos={0, 0}, size={200, 0} }, Layout={ vertical=true, spacing={0, 10}, fit=true },
        target("row", 0, 0, 200, 90, { Button={} }) } }) },
  { name="top", Canvas={ order=20 },
    target("cover", 620, 20, 20, 20) },
}
