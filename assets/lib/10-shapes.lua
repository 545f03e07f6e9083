-- The shape language of models (docs/scenery.md): numbers are the size, tables are children, named fields do the rest.

palette = {
  grass="#a8d070", grass2="#8fbf5c", stone="#ecd9b4", stone2="#d9bf94", cream="#fff3dc", cap="#ef9a72",
  wood="#dba268", wood2="#b9783f", wood3="#8a5530", tile="#f8e2bf", aqua="#8fe0dc", teal="#35aaa8", teal2="#2b8c93",
  rim="#fff3da", white="#fffaf0", pink="#f7a39b", rose="#ee7f86", red="#e2564a", yellow="#ffcd57", orange="#f79a3e",
  navy="#3d4f78", blue="#6fa8dc", purple="#a88bd0", leaf="#6cb955", leaf2="#97d35e", leaf3="#4fa45a",
  blossom="#f9b4c4", pot="#cf7148", lamp="#fff0b0", metal="#c7d0d6", dark="#4a3b3f", mat="#cfd88a",
}

-- A colour of the palette, or "#rrggbb" itself.
function colour(name)
  if name:sub(1, 1) == "#" then return name end
  return palette[name] or error("no colour " .. name, 2)
end

local function shape(kind)
  return function(t)
    t.s = kind
    if t.col then t.col = colour(t.col) end
    return t
  end
end

box = shape "box"      -- {width, height, depth, r=bevel}
cyl = shape "cyl"      -- {radius below, radius above, height, r=bevel}
cone = shape "cone"    -- {radius, height}
ball = shape "ball"    -- {radius x, y, z, to=degrees from the top}
cap = shape "cap"      -- {radius, height, r1=radius below}
torus = shape "torus"  -- {radius, thickness}
plane = shape "plane"  -- {width, depth}
slab = shape "slab"    -- {{x, y}, ..., d=depth}, convex and counter-clockwise
lathe = shape "lathe"  -- {{radius, y}, ...} from top to bottom
group = shape "group"

-- A prop at a place of the ground, turned about y.
function put(prop, x, z, turn, y)
  return group{ at={x, y or 0, z}, rot={0, turn or 0, 0}, prop }
end

-- The list with f(i) for each i from 1 to n appended.
function add_each(list, n, f)
  for i = 1, n do list[#list + 1] = f(i) end
  return list
end
