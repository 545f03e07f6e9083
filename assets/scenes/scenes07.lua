-- The last bath house, a palace in gold and red: the grand plan with everything, karaoke rooms too.
return in_colours({ cap="#f0ad2e", grass="#93cf78", grass2="#7fbf68", stone="#f1e4d8", stone2="#dccabb", tile="#fdf4e6", teal="#d0453f", teal2="#b23a36", wood2="#a5532f" }, function()

  local woods = { tree(1.1, "leaf3", "leaf"), bush(1.1, "rose"), tree(1.1, "blossom", "rose"), topiary(1.3), tree(1.05, "#f6c445", "#ffdc77"), flowers("red", "yellow") }
  local roses = { "red", "white", "rose" }
  local sweets = group{ ball{ .07, .07, .07, col="rose" }, ball{ .07, .07, .07, at={ .13, 0, 0 }, col="white" }, ball{ .07, .07, .07, at={ .06, .1, 0 }, col="yellow" } }
  local court = group{ put(group{ scale=1.1, fountain() }, 0, 0), put(topiary(.9), -1.5, -.7), put(topiary(.9), 1.5, -.7) }

  return grand_bath_house(1014, {
    star={ "red", "yellow" }, woods=woods, plant=tree(1.1, "blossom", "rose"),
    pieces={
      centre={ lucky_cat() }, lounge={ lounge("red", "#f6cf7a"), lounge("yellow", "#e88a80") }, table={ cafe_table("red", "#f6cf7a"), stall("red", sweets), cafe_table("yellow", "white") },
      tree={ tree_ring(topiary(1.05), "white", roses), tree_ring(tree(.9, "blossom", "rose"), "white", roses) }, light={ lamp_corner(column_light(), "rose"), lamp_corner(paper_lantern "#ff6a55", "rose") },
      park={ pavilion "cap", court, tree_ring(group{ scale=.6, lucky_cat() }, "yellow", roses), bridge_pond(), group{ put(topiary(1.2), -1, 0), put(topiary(1.2), 1, 0), put(bench(1.3), 0, .1), put(cat "yellow", .3, .8, 20) } },
    },
  })
end)
