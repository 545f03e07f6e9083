-- The second bath house, among cherry trees: a long corridor with a restaurant, private massage cabins and a game room at
-- its end.
return in_colours({ cap="#ef7f92", tile="#fbe6d2", stone="#ecdccb", stone2="#d6c2ae", grass="#b4da86", teal="#3fa9a0", wood2="#b5694a" }, function()

  local function cherry(size) return tree(size or 1, "blossom", "rose") end
  local orchard = { cherry(), cherry(1.1), flowers("white", "rose"), bamboo(), cherry(1.05), bush(1.1, "blossom"), tree(1.05) }

  return bath_house{
    sights={ -22, -53, 18, 32 }, woods=orchard,
    places={
      table={ { -1.9, 2.5 }, { -2.9, -30.6 }, { -1.4, -33.5 }, { -7.0, 7.9 } },
      tree={ { 1.2, -14.9 }, { 1.2, -18.1 }, { 1.2, -21.3 }, { 1.2, -24.5 } },
      light={ { -2.8, -6.1 }, { -3.2, -9.2 }, { .9, -11.9 }, { -4.6, 1.9 }, { -.8, 5.8 }, { -2.8, -13.9 }, { -2.8, -23.8 }, { -4.1, -.8 }, { -9.6, 7.4 } },
      park={ { -8.4, -13.2, 0 }, { -6.5, -32.5 }, { -6.2, -26.6 }, { -11.4, -29.4 }, { 8.8, -19 }, { 8.6, -3 }, { -15.2, -3.4 }, { -14.6, -19 }, { 6, 9.6 }, { -16, 9.4 }, { 8.8, -29.5 } },
    },
    pieces={
      table={ cafe_table("rose", "blossom"), stall("rose", group{ ball{ .08, .06, .08, col="blossom" }, ball{ .07, .05, .07, at={ .12, 0, 0 }, col="leaf2" } }), cafe_table("yellow", "blossom"), cafe_table("red", "white") },
      tree={ tree_ring(cherry(.9), "white", { "white", "rose", "yellow" }) }, light={ lamp_corner(paper_lantern(), "blossom"), lamp_corner(paper_lantern "#ffc06a") },
      park={ bridge_pond(), pavilion "rose", group{ picnic(), put(cherry(1.2), -1.2, -1.0), put(cat "white", .9, .5, -30) }, pond_garden(cherry(1.1)), group{ put(stone_lantern(1.3), 0, 0), put(bamboo(), -1, -.4), put(cherry(1), 1.1, -.4), put(bench(1.4), 0, .9) } },
    },
    paved={ { -12.3, -11.6, 0, 7.8, "tile" }, { -3.5, -35, 2.6, -11.6, "tile" }, { 0, -11.6, .3, -5.7, "tile" }, { -12.3, 7.8, .8, 13, "stone" }, { -44, 13.6, 40, 18.2, "stone" } },
    ways={ { { -8, 12.5 }, { -8, 14.5 } } },
    water={ { -10.25, -6.35, -6.62, -.85 } },
    changing={ area={ -11.9, 3, -8.5, 6.3 }, doors={ { -11.05, 6.3, 1.6 }, { -8.5, 4.2, 1.4 } } },
    dressing={ area={ -6.7, 3, -3.7, 6.3 }, doors={ { -5.2, 6.3, 1.5 }, { -6.7, 4.3, 1.4 } } },
    counters={ {-1.09, 11.28}, {-1.09, 10.7}, {-1.09, 10.19}, {-1.09, 9.74}, {-1.09, 9.15}, {-1.09, 8.53} }, reach=1.62, vending={ -3.28, 1.266 }, board={ -9.4, .62, 6.4 }, gate={ -8, 13.3 },
    props={ { fountain(), -11, 10.8 }, { palm(1.1), -11.8, -1 }, { palm(1.1), -11.8, -5.5 }, { bench(1.8), -11.7, -3.2, 90 }, { lamp_post(1.1), -3.4, -4 },
      { sofa "rose", -1.4, 4.2 }, { parasol "teal", -2.4, 5.2 }, { plant(1), -.5, 3.4 }, { palm(1), -.5, 7.2 }, { planter(0), -11, 13.2 }, { planter(1), -4.6, 13.2 }, { planter(2), -3, 13.2 }, { lamp_post(1.1), -.2, 12.6 },
      { lamp_post(1), 2.2, -11.9 }, { lamp_post(1), -3.2, -24.5 }, { lamp_post(1), -3.2, -29 }, { runner(-1.2, -34.4, -.2, -11.9, "#f3a9b4"), 0, 0, 0 }, { medallion(1.5, "rose", "yellow"), -5.4, 10.4, 0 }, { palm(1), -3, -34.3 }, { bench(1.6), -3.1, -26.8, 90 }, { stone_lantern(1.2), -10.4, 14.3 }, { stone_lantern(1.2), -5.6, 14.3 } },
    sites=true,
    rooms={
      { 1003, area={ -12, -11.3, -3.5, -9.2 },
        seats={ { -4.48, -10.63, 0 }, { -6.07, -10.64, 0 }, { -7.67, -10.65, 0 }, { -9.33, -10.66, 0 }, { -11., -10.66, 0 } } },
      { 1004, area={ 0, -3.7, 4.4, 4.9 }, shell="s02_fj03", doors={ { 0, 1, 2.2 } },
        seats={ { 2.4, -2.68, 90 }, { 2.4, -1.16, 90 }, { 2.4, 0.44, 90 }, { 2.4, 2.08, 90 }, { 2.4, 3.73, 90 } } },
      { 1006, area={ .3, -10.7, 5.3, -5.7 }, shell="s02_fj04", doors={ { .3, -7.9, 2.6 } },
        seats={ { 1.96, -6.62, 180 }, { 3.65, -6.64, 180 }, { 4.36, -8.23, -90 }, { 3.65, -9.78, 0 }, { 1.94, -9.77, 0 } } },
      { 1007, area={ -10.7, -23.2, -3.5, -15.2 }, shell="s02_fj05", doors={ { -3.5, -19.5, 2 } },
        seats={ { -9.18, -20.69, 180 }, { -7.2, -20.69, 180 }, { -5.12, -20.69, 180 }, { -8.38, -17.89, 0 }, { -5.9, -17.88, 0 } } },
      { 1008, area={ 2.6, -28.2, 5.7, -12.4 },
        seats={ { 4.14, -13.86, 90 }, { 4.1, -17.12, 90 }, { 4.07, -20.31, 90 }, { 4.02, -23.53, 90 }, { 3.97, -26.76, 90 } } },
      { 1009, area={ .2, -34.9, 5.5, -28.1 }, doors={ { .2, -31.6, 2.2 } },
        seats={ { 1.56, -32.18, 90 }, { 1.42, -30.39, 90 }, { 3.93, -32.84, -90 }, { 3.49, -31.08, -90 }, { 3.91, -29.23, -90 } } },
    },
    more={
      named("s02_fj02", planter(1), -1.3, 7.1), named("s02_dt01", round_carpet(.8, "teal"), -2.4, 5.2), named("s02_fj06", tree(1.1, "blossom", "rose"), 6.8, -13),
      named("s02_fz01_wall02", bush(1.1), 5.6, 2), named("s02_fz01_wall01", tree(1), 5.7, 3.6, false), named("s02_fz02_wall01", bush(1.2), 6.4, -7, false), named("s02_fz03_wall01", planter(2), -11.9, -18),
      named("s02_fz04_wall01", bush(1.2), 6.9, -16), named("s02_fj05_03", bush(1.2), 6.7, -30), named("s02_dt02", stone_lantern(1.1), 6.2, -9), named("s01_sangna", towel_shelf(), 1, -6.2, false),
      effect("fx_sauna", node_with(steam(3, { 1.8, 0, 1.6 }, 4), { at={ 2.8, .4, -8.2 } })),
    },
  }
end)
