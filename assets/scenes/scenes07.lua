-- The last bath house, a palace in gold and red: the grand plan with everything, karaoke rooms too.
return in_colours({ cap="#f0ad2e", grass="#93cf78", grass2="#7fbf68", stone="#f1e4d8", stone2="#dccabb", tile="#fdf4e6", teal="#d0453f", teal2="#b23a36", wood2="#a5532f" }, function()
  local function beside(name, prop, x, z, active) return still(prop, { name=name, at={ x, 0, z }, active=active }) end
  local dj = person("dj", "dance", .6, -59.5)
  dj.name = "npc_dj_01"

  local woods = { tree(1.1, "leaf3", "leaf"), bush(1.1, "rose"), tree(1.1, "blossom", "rose"), topiary(1.3), tree(1.05, "#f6c445", "#ffdc77"), flowers("red", "yellow") }
  local roses = { "red", "white", "rose" }
  local sweets = group{ ball{ .07, .07, .07, col="rose" }, ball{ .07, .07, .07, at={ .13, 0, 0 }, col="white" }, ball{ .07, .07, .07, at={ .06, .1, 0 }, col="yellow" } }
  local court = group{ put(group{ scale=1.1, fountain() }, 0, 0), put(topiary(.9), -1.5, -.7), put(topiary(.9), 1.5, -.7) }

  return grand_bath_house(1014, {
    star={ "red", "yellow" }, woods=woods,
    pieces={
      centre={ lucky_cat() }, lounge={ lounge("red", "#f6cf7a"), lounge("yellow", "#e88a80") }, table={ cafe_table("red", "#f6cf7a"), stall("red", sweets), cafe_table("yellow", "white") },
      tree={ tree_ring(topiary(1.05), "white", roses), tree_ring(tree(.9, "blossom", "rose"), "white", roses) }, light={ lamp_corner(column_light(), "rose"), lamp_corner(paper_lantern "#ff6a55", "rose") },
      park={ pavilion "cap", court, tree_ring(group{ scale=.6, lucky_cat() }, "yellow", roses), bridge_pond(), group{ put(topiary(1.2), -1, 0), put(topiary(1.2), 1, 0), put(bench(1.3), 0, .1), put(cat "yellow", .3, .8, 20) } },
    },
  }, {
    -- what comes next: the cinemas, the disco, the karaoke rooms
    effect("fx_unlock8", inactive(building_site{ 24.4, -42, 29, -36.4 })), effect("fx_unlock9", inactive(building_site{ -4.2, -60, 5.2, -49.3 })),
    effect("fx_unlock10", building_site{ -24.4, -37, -18, -31.4 }),
    effect("fx_unlock1", { still(bush(1)), at={ -20, 0, -10 } }),
    effect("fx_unlock2", { still(bush(1)), at={ -19, 0, -12 } }),
    effect("fx_unlock3", { still(bush(1)), at={ -20, 0, -14 } }),
    effect("fx_unlock4", { still(bush(1)), at={ -19, 0, -16 } }),
    effect("fx_unlock5", { still(bush(1)), at={ -20, 0, -18 } }),
    effect("fx_unlock6", { still(bush(1)), at={ -19, 0, -20 } }),
    effect("fx_unlock7", { still(bush(1)), at={ -20, 0, -22 } }),
    beside("s05_fj09", tree(1.1, "blossom", "rose"), 31.4, -33.5, false), beside("s06_fj10_01", tree(1.1, "blossom", "rose"), -5.6, -56, false),
    beside("s04_zhuangshi05", stone_lantern(1.2), 10, -48), beside("s05_fj01_zhuangshi01", planter(1), -6, -50), beside("s06_fj10_02", group{ box{ 2.2, .7, .7, r=.05, col="purple" }, put(speaker(), -1.6, 0), put(speaker(), 1.6, 0), rep={ 2, 1, 0, 0, cyl{ .26, .26, .05, r=.01, at={ -.5, .7, 0 }, col="dark" } } }, .6, -58.9),
    dj, { name="s05_fj10", node_with(notes(nil, { 3.5, .3, 4 }, 12), { name="effect", at={ .5, .5, -54.5 } }) },
  })
end)
