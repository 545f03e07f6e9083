-- The fifth bath house, in the snow: the first on the grand plan, with private cinemas.
return in_colours({ cap="#4f7fc0", grass="#efeeff", grass2="#dbe6f1", stone="#d5d9e6", stone2="#b4bdd0", tile="#f6e2c2", leaf="#5aa77a", leaf2="#8cc79a", leaf3="#3f8a6b", teal="#3f6fb0", teal2="#315a94" }, function()

  local woods = { fir(1), fir(1.25), ball{ .6, .22, .5, at={ 0, -.1, 0 }, col="white" }, fir(1.1), tree(1, "white", "#dfe9f5"), fir(1.35) }
  local ice = group{ light={ at={ 0, .7, 0 }, r=3 }, cyl{ 1.75, 1.75, .06, r=0, sides=28, col="white" }, cyl{ 1.55, 1.55, .065, r=0, sides=28, col="#cfe6fa" }, group{ scale=1.35, put(penguin(), -.5, .1, 40, .04), put(penguin(), .2, -.45, -20, .04), put(penguin(), .45, .4, 60, .04) } }
  local soup = group{ cyl{ .09, .11, .1, r=.01, col="red" }, ball{ .08, .03, .08, at={ 0, .08, 0 }, col="orange" } }

  return grand_bath_house(1012, {
    star={ "cap", "yellow" }, woods=woods, plant=fir(1.2),
    pieces={
      centre={ group{ ice, put(fir(.9), -1.5, -1.1) } }, lounge={ lounge("red", "#a9c4e6"), lounge("blue", "#f0d3b2") }, table={ cafe_table("red", "#a9c4e6"), stall("blue", soup), cafe_table("blue", "white") },
      tree={ tree_ring(fir(.95), "white", { "red", "white" }) }, light={ lamp_corner(fire_bowl(), "leaf3"), lamp_corner(lamp_post(1), "leaf3") },
      park={ group{ snowman(), put(fir(1.2), -1.1, -.6), put(fir(.9), 1.1, -.4) }, ice, pavilion "cap", hot_spring(), group{ fire_bowl(), put(bench(1.2), 0, -.95), put(bench(1.1), 1, .2, -90), put(snowman(), -1.1, .2, 40) } },
    },
  })
end)
