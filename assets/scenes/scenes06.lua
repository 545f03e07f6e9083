-- The sixth bath house, an oasis: the grand plan with a disco.
return in_colours({ cap="#8d62b8", grass="#f2d596", grass2="#e3c07a", stone="#e7b98a", stone2="#cf9a6c", tile="#f9ead2", leaf="#5fae5c", leaf2="#9ac95a", leaf3="#479a62", teal="#7a55ad", teal2="#60408f" }, function()

  local woods = { cactus(1.1), ball{ .9, .24, .6, at={ 0, -.12, 0 }, col="grass2" }, coconut_palm(1.1), flowers("rose", "orange"), coconut_palm(1.3), group{}, ball{ .3, .24, .26, at={ 0, -.06, 0 }, col="stone2" }, cactus(.8) }
  local spring = group{ lake{ { 0, 0, 1.2 }, { .8, .3, .8 } }, put(coconut_palm(1.2), -1.1, -.8), put(coconut_palm(1), 1.3, -.7), put(flower "rose", -1.2, .7) }
  local caravan = group{ put(camel(), -.7, 0, 25), put(camel(), .7, .3, -30) }
  local spices = group{ cyl{ .1, .08, .07, r=.01, col="wood2" }, cone{ .08, .11, at={ 0, .07, 0 }, col="orange" } }

  return grand_bath_house(1013, {
    star={ "purple", "orange" }, woods=woods, plant=coconut_palm(1.2),
    pieces={
      centre={ spring }, lounge={ lounge("purple", "#f2c58a"), lounge("orange", "#c9b1e0") }, table={ cushions "#c9b1e0", stall("purple", spices), cushions "#f2b9a0", cafe_table("orange", "#f2c58a") },
      tree={ tree_ring(coconut_palm(1), "#f6d9b4", { "rose", "purple", "orange" }) }, light={ lamp_corner(paper_lantern "#ffb14e"), lamp_corner(paper_lantern "#d79bff") },
      park={ group{ caravan, put(cactus(.9), 1.6, -.9), put(paper_lantern "#ffb14e", -1.5, -.4) }, tent "purple", spring, group{ cushions "#f2b9a0", put(paper_lantern "#ffb14e", -1.2, -.5) }, tent "orange", group{ cactus(1.2), put(cactus(.8), .9, .3), put(bench(1.2), 0, 1) } },
    },
  })
end)
