-- The third bath house, on a lagoon: rooms among palms, boardwalks, and a dance arena by the sea.
return in_colours({ cap="#2fb3b8", grass="#9ed87f", stone="#e3b983", stone2="#d3a46c", tile="#f8ecd0", wood2="#c58a52", leaf="#4fb870", leaf2="#8fd66a", leaf3="#3a9f72" }, function()
  local function dancer(name, x, z, turn, number)
    local node = person("dancer", number % 2 == 0 and "dance" or "dance_swing", x, z, turn, number)
    node.name, node.at[2] = name, .3
    return node
  end
  local stage_floor = group{ box{ 6, .3, 2.2, r=.05, col="purple" }, box{ 5.8, .02, 2, r=.01, at={ 0, .3, 0 }, col="pink", pat="check", ps=.5 }, put(speaker(), -2.6, -.6, 20, .3), put(speaker(), 2.6, -.6, -20, .3) }

  local function beach(x0, z0, x1, z1) return floor_area(x0, z0, x1, z1, "#f6dfa4", "grass", nil, .012) end
  local function sea(x0, z0, x1, z1)
    return group{ floor_area(x0 - .4, z0 - .4, x1 + .4, z1 + .4, "white", "grass", nil, .017), floor_area(x0, z0, x1, z1, "#57c6cf", "grass", nil, .022) }
  end
  local function boat(col)
    return group{ ball{ .95, .34, .42, at={ 0, -.3, 0 }, col=col, to=180 }, box{ 1.3, .05, .56, r=.02, at={ 0, .2, 0 }, col="wood" }, cyl{ .03, .03, 1.5, at={ .1, .2, 0 }, col="wood3" }, slab{ { 0, 0 }, { .8, 0 }, { 0, 1.1 }, d=.03, at={ .16, .5, 0 }, col="white" }, slab{ { -.5, 0 }, { 0, 0 }, { 0, .9 }, d=.03, at={ .04, .5, 0 }, col="rose" } }
  end
  local jungle = { coconut_palm(), coconut_palm(1.25), bush(1.1), bamboo(), coconut_palm(1.1), tree(1.05, "leaf3", "leaf"), flowers("orange", "rose") }
  local coconuts = group{ ball{ .09, .09, .09, col="wood3" }, cyl{ .05, .04, .14, at={ .14, 0, 0 }, col="yellow" } }
  local flamingos = group{ put(flamingo(), 0, 0, 30), put(flamingo(), .5, .3, -50), put(flamingo(), -.4, .5, 110) }

  return bath_house{
    sights={ -28, -67, 45, 28 }, woods=jungle, paving={ "stone", "plank", .42 },
    clear={ { 5.5, -21.6, 17, -15.4 }, { 6.5, -6, 18.6, 4.6 }, { 9, -40, 15.4, -36.2 }, { -28, -13, -20.6, -4 }, { -19.6, 1.4, -12, 6.6 }, { -28, -70, 45, -57.5 }, { 36.5, -70, 48, 30 } },
    places={
      lounge={ { -12.4, -4.9 }, { .5, -7.2 }, { 1.4, -13.8 }, { .6, -20.6 }, { 25.6, -19.6 }, { .6, -30.4 } },
      table={ { 26.2, -1 }, { 26.2, -5.2 }, { 26.4, -9.4 }, { 26.4, -13.4 }, { -5.8, -11.2 }, { -7.7, -6.9 }, { -.8, -1.3 }, { 23.4, -41.7 }, { 23.4, -47.5 }, { -6.4, 2.9 } },
      tree={ { -6.2, -23.5 }, { 20.8, -4.9 }, { 24.6, -24.9 }, { 23.3, -37.2 }, { 23.3, -44.7 } },
      light={ { -6.2, -26.8 }, { 1.6, -24.5 }, { 1.6, -27.4 }, { -.7, -17 }, { -8.8, -12.2 }, { -8.8, -9.2 }, { 3.3, -5.1 }, { -2.8, -34.3 }, { 6.9, -34.3 }, { 16.1, -34.3 }, { 20.4, -32.3 }, { 23.8, -13.9 }, { 23.6, -5.9 }, { 20.8, -22.9 }, { -6.8, 5.2 } },
      park={ { 5, 7.5 }, { 16.6, -28 }, { -13, -20.6 }, { -22, -22 }, { 33.5, -20.5 }, { -15.5, -34 }, { 9.5, 9 }, { 3.4, -39 }, { -12.6, 8.6 } },
    },
    pieces={
      lounge={ lounge("teal", "#a9e0da"), lounge("yellow", "#f7d9a0") }, table={ deck_chairs "teal", deck_chairs "orange", stall("teal", coconuts), cafe_table("yellow", "aqua") }, tree={ tree_ring(coconut_palm(1.1), "white", { "orange", "yellow", "rose" }) },
      light={ lamp_corner(lamp_post(1)), lamp_corner(paper_lantern "#ffd27a", "orange") },
      park={ group{ surfboards(), put(coconut_palm(1.2), -1.3, -.5), put(deck_chairs "rose", .4, 1.4) }, pavilion "teal", pond_garden(flamingos), group{ picnic(), put(coconut_palm(1.2), 1.2, -.8) } },
    },
    paved={ { -19.8, -16.8, 4, -.6, "tile" }, { -7.5, -34.8, 2.4, -16.8, "tile" }, { 2.4, -27.6, 7.8, -24.7, "tile" }, { -7.5, -34.8, 24, -32, "stone" }, { 20.2, -51, 24, -32, "stone" }, { 20.2, -32, 28.2, 2.4, "stone" }, { 18.8, -50.6, 20.2, -47.2, "stone" },
      { -10.8, -.6, 1.4, 9.4, "stone" } },
    ways={ { { -7.7, 9 }, { -7.5, 14.1 }, { -5.3, 17.8 }, { -4.5, 23.6 }, { -7.6, 25 }, { -7.4, 31.1 }, { -3, 33.8 }, { 24, 33.8 } } },
    water={ { -16.95, -12.95, -10.2, -7.68 } },
    changing={ area={ -9.7, -5.2, -6, -2.6 }, doors={ { -8.75, -2.6, 1.7 }, { -6, -4.2, 1.4 } } },
    dressing={ area={ -4.5, -5.2, -1.6, -2.6 }, doors={ { -2.75, -2.6, 1.4 }, { -4.2, -5.2, 1.4 }, { -4.5, -4.3, 1.4 } } },
    counters={ {-0.423, 6.958}, {-0.411, 6.328}, {-0.394, 5.672}, {-0.385, 5.011}, {-0.406, 4.356}, {-0.402, 3.685}, {-0.367, 3.011} }, reach=1.5, vending={ -1.12, -14.5 }, board={ -6.9, .62, -2.5 }, gate={ -7.6, 10.4 },
    props={ { lake{ { 11, -18.3, 2.3 }, { 14.4, -18.9, 1.7 }, { 8, -19.2, 1.5 } }, 0, 0 }, { lake{ { 10.6, -2.2, 2.8 }, { 14.8, -.4, 3 }, { 10.4, 1.6, 2.2 } }, 0, 0 }, { lake{ { 11, -38.1, 1.3 }, { 13.4, -38, 1.1 } }, 0, 0 }, { lake{ { -24, -7.4, 2.6 }, { -25.4, -10, 2.4 } }, 0, 0 },
      { lake{ { -14.6, 3.6, 1.9 }, { -17.4, 4.6, 1.7 } }, 0, 0 }, { flamingos, -14.8, 3.4 }, { boat "yellow", -17.6, 4.8, 30 }, { coconut_palm(1.2), -19.6, 2.4 }, { coconut_palm(1.1), -12.2, 5.6 }, { flamingos, 11, -18.6 }, { flamingos, 13.6, 1 }, { flamingos, -23, -8 }, { boat "rose", 10.8, -1.8, 25 }, { coconut_palm(1.3), 17, -3.6 }, { coconut_palm(1.2), 7.3, .4 }, { coconut_palm(1.25), 12.6, -15.3 }, { coconut_palm(1.1), 16.8, -20.6 },
      { beach(-60, -95, 75, -57.5), 0, 0 }, { beach(37, -58, 75, 60), 0, 0 }, { sea(-60, -95, 75, -61), 0, 0 }, { sea(40.5, -62, 75, 60), 0, 0 }, { boat "red", 12, -63.5, 20 }, { boat "yellow", 30, -64.5, -30 }, { boat "teal", -8, -64, 10 }, { boat "orange", 43.4, -40, 70 }, { boat "red", 43.6, -12, 110 },
      { deck_chairs "rose", 4, -59 }, { deck_chairs "yellow", 18, -59.2 }, { deck_chairs "teal", 26, -59 }, { coconut_palm(1.3), 8, -58.6 }, { coconut_palm(1.2), 22, -58.4 }, { coconut_palm(1.4), 34, -58.8 }, { deck_chairs "orange", 38.6, -30, -80 }, { deck_chairs "rose", 38.6, -20, -80 }, { coconut_palm(1.3), 38.4, -25 }, { coconut_palm(1.2), 38.6, -8 }, { surfboards(), 12, -58.6 },
      { medallion(1.6, "teal", "yellow"), -4.2, -18.6 }, { medallion(1.5, "teal", "orange"), -3.2, 6.4 }, { fountain(), -9.4, 4.5 }, { palm(1.1), -19, -8 }, { palm(1.1), -19, -12 }, { bench(1.8), -19, -10, 90 }, { sofa "yellow", 1.4, -4.2 }, { parasol "red", .6, -3 },
      { bench(1.8), -14, -2.2 }, { palm(1.1), -17, -2 }, { palm(1.1), -11, -1.6 }, { planter(0), -15.4, -1.2 }, { planter(1), -12.6, -1.2 }, { lamp_post(1.1), 3.4, -16.2 }, { lamp_post(1.1), -7, -22 }, { lamp_post(1.1), 4, -34.4 }, { lamp_post(1.1), 12, -34.4 },
      { lamp_post(1.1), 20.6, -30 }, { lamp_post(1.1), 20.6, -22 }, { lamp_post(1.1), 20.6, -8 }, { lamp_post(1.1), 23.6, -40 }, { bench(1.8), 20.8, -11, 90 }, { planter(2), 24, 1.9 }, { stone_lantern(1.2), -10.2, 11 }, { stone_lantern(1.2), -5, 11 } },
    sites=true,
    rooms={
      { 1003, area={ -19.8, -16.3, -8.2, -14.4 },
        seats={ { -9.35, -15.63, 0 }, { -11.63, -15.63, 0 }, { -13.94, -15.63, 0 }, { -16.28, -15.63, 0 }, { -18.63, -15.63, 0 } } },
      { 1004, area={ 4, -13.2, 15.8, -8.9 }, shell="s03_fj03", doors={ { 4, -10, 1.8 } },
        seats={ { 5.34, -11.16, 180 }, { 7.45, -11.13, 180 }, { 9.65, -11.07, 180 }, { 11.89, -11.1, 180 }, { 14.15, -11.08, 180 } } },
      { 1006, area={ 7.8, -28.6, 13, -23.3 }, shell="s03_fj04", doors={ { 7.8, -26, 2.4 } },
        seats={ { 9.26, -24.83, 180 }, { 11.19, -24.83, 180 }, { 11.59, -26.08, -90 }, { 11.19, -27.04, 0 }, { 9.26, -27.04, 0 } } },
      { 1007, area={ -18.7, -29.4, -7.6, -24.9 }, shell="s03_fj05", doors={ { -7.6, -28.3, 1.6 } },
        seats={ { -17.18, -26.33, 180 }, { -15.31, -26.33, 180 }, { -13.38, -26.33, 180 }, { -11.44, -26.33, 180 }, { -9.5, -26.33, 180 } } },
      { 1008, area={ 28.2, -18, 31.3, 1.6 },
        seats={ { 29.67, -16.47, 90 }, { 29.67, -12.43, 90 }, { 29.67, -8.3, 90 }, { 29.67, -4.11, 90 }, { 29.67, 0.09, 90 } } },
      { 1009, area={ 26.4, -31.7, 33, -23.2 }, doors={ { 26.4, -28, 5.6 } },
        seats={ { 28.31, -29.11, 90 }, { 28.31, -26.17, 90 }, { 31.76, -29.99, -90 }, { 31.78, -27.47, -90 }, { 31.81, -24.77, -90 } } },
      { 1010, area={ 7.2, -53, 18.8, -41.2 }, doors={ { 18.8, -48.8, 2 } },
        seats={ { 11.38, -45.75, 180 }, { 14.99, -45.75, 180 }, { 9.93, -42.89, 180 }, { 13.17, -42.89, 180 }, { 16.11, -42.89, 180 } } },
    },
    more={
      named("s03_fj06", coconut_palm(1.2), 33, 0), named("s03_fj05_tree", tree(1.1), -20, -27), named("s03_fj06_tree", tree(1.1), 33, -10), named("s03_fj07_tree", tree(1.2), 6, -46), named("s03_fj03_tree02", coconut_palm(1.1), 17, -11, false),
      named("s03_fj01_tree", tree(1.1), 17.2, -9.6), named("s03_fj01_wall01", planter(1), 10, -7.8), named("s03_fj03_tree", tree(1.1), 14.4, -25), named("s03_fj04_tree", tree(1.1), -20.2, -25), named("s01_sangna", towel_shelf(), 8.5, -23.8, false),
      effect("fx_sauna", node_with(steam(3, { 1.8, 0, 1.6 }, 4), { at={ 10.4, .4, -26 } })),
      { name="s03_fj07", dancer("npc_dance_01", 10.6, -51, 0, 1), dancer("npc_dance_01 (1)", 12.2, -51.2, 0, 2), dancer("npc_dance_02", 13.8, -51.2, 0, 3), dancer("npc_dance_02 (1)", 15.4, -51, 0, 4),
        still(stage_floor, { name="effect", at={ 13, 0, -51.2 }, node_with(notes(nil, { 2.6, .2, .8 }, 8), { name="lights", at={ 0, .5, 0 } }) }) },
    },
  }
end)
