-- The fourth bath house, in autumn: a round of halls and lanes under maples, with a bar at the end of the longest.
return in_colours({ cap="#b5523b", grass="#d3c673", grass2="#bfae58", stone="#d9cdbd", stone2="#b7a897", tile="#f3dfc0", leaf="#ec8f3d", leaf2="#f6ba4e", leaf3="#d65a3a", teal="#8a4a3c", teal2="#6f3a32", wood2="#a9683a" }, function()
  local function dancer(name, x, z, turn, number)
    local node = person("dancer", number % 2 == 0 and "dance" or "dance_swing", x, z, turn, number)
    node.name, node.at[2] = name, .3
    return node
  end
  local stage_floor = group{ box{ 6, .3, 1.8, r=.05, col="purple" }, box{ 5.8, .02, 1.6, r=.01, at={ 0, .3, 0 }, col="pink", pat="check", ps=.5 }, put(speaker(), -2.6, -.4, 20, .3), put(speaker(), 2.6, -.4, -20, .3) }

  local function maple(size, red) return tree(size, red and "leaf3" or "leaf", red and "leaf" or "leaf2") end
  local woods = { maple(1), maple(1.1, true), bush(1.1), maple(1.05), tree(1.05, "#c9b23c", "#e0cb55"), pumpkins(), maple(1, true) }
  local function fallen_leaves(size)
    return add_each(group{}, size * 9, function(i) return ball{ .07, .012, .05, at={ .3 * math.sqrt(i) * math.cos(i * 2.4), .036, .3 * math.sqrt(i) * math.sin(i * 2.4) }, rot={ 0, i * 50, 0 }, col=({ "leaf", "leaf2", "leaf3" })[i % 3 + 1] } end)
  end
  local chestnuts = group{ ball{ .07, .06, .07, col="wood3" }, ball{ .06, .05, .06, at={ .11, 0, .03 }, col="wood3" }, ball{ .06, .06, .06, at={ .04, .05, .02 }, col="wood2" } }
  local resting_place = group{ put(maple(1.1, true), -1, -.6), put(stone_lantern(1.2), .9, -.5), put(bench(1.4), 0, .2), put(pumpkins(), 1, .6), put(fallen_leaves(3), 0, .6) }

  return bath_house{
    sights={ -34, -75, 50, 27 }, woods=woods, clear={ { -34, -62.8, 50, -54 }, { 34.5, -58, 43.5, 28 } },
    places={
      centre={ { -6.9, -.4, 0 } }, lounge={ { .1, -7.9 }, { 15.9, -47.2 }, { -1.6, -28.2 } },
      table={ { -14.4, -7.8 }, { -8.9, -9.6 }, { -7.5, 4 }, { 16.6, -40.2 }, { 23.4, -45.4 }, { 1.4, -30.8 }, { -12.1, -9.4 } },
      tree={ { .4, -14 }, { -2.8, -12.3 }, { 13.9, -24.6 }, { 16.6, -43.5 }, { 16.8, -21.2 } },
      light={ { -1.6, -4.4 }, { -3.8, -9.2 }, { 2.8, -19.8 }, { 1.8, -17 }, { -1.6, -16.6 }, { -3.4, 2.9 }, { .4, .1 }, { -5.4, -28.1 }, { -5.4, -32 }, { 1.5, -25.8 }, { -19.4, -26.9 }, { -22.8, -24.6 }, { 8.7, -31.4 }, { 8.7, -36 }, { 8.7, -41.1 }, { 8.7, -45.6 }, { 14.2, -42.5 }, { 20.4, -44.6 }, { 16.5, -29.1 } },
      park={ { -13, -32.6 }, { -13.6, -41 }, { 3.4, -37.6 }, { 2.6, -45 }, { 21.2, -11 }, { 22, -4 }, { -19.6, -9.6 }, { -20, -18 }, { 8, 3.6 }, { 12.6, 4.4 }, { -16.6, 1.6 }, { 21.4, -38 }, { -6, -47.6 }, { 29, -36 }, { 30, -28 } },
    },
    pieces={
      centre={ hot_spring() }, lounge={ lounge("red", "#e9b27c"), lounge("orange", "#d98f6c") }, table={ cafe_table("red", "#e9b27c"), stall("red", chestnuts), cafe_table("orange", "#d98f6c") },
      tree={ tree_ring(maple(.95, true), "stone2", { "orange", "yellow", "red" }), tree_ring(maple(.95), "stone2", { "red", "yellow" }) },
      light={ lamp_corner(stone_lantern(1.1), "leaf"), lamp_corner(paper_lantern "#ff9a5c", "leaf3") },
      park={ hot_spring(), pavilion "cap", resting_place, group{ bridge_pond(), put(fallen_leaves(2), 0, 1.9) } },
    },
    paved={ { -16, -24, 7.5, -4, "tile" }, { -25.4, -27.9, 10.2, -24, "stone" }, { -9.6, -34.3, 5, -27.9, "stone" }, { 8.3, -49, 10.2, -27.9, "stone" }, { 4.8, -24, 17.7, -20, "stone" }, { 13.6, -48.4, 17.7, -24, "stone" }, { 17.7, -48.4, 25.4, -44, "stone" },
      { 7.5, -18.6, 8.6, -14.8, "tile" }, { -12.8, -4, 4.6, 9.4, "stone" } },
    ways={ { { -8.6, 9 }, { -8.6, 15.5 }, { -8.2, 23.4 }, { -4.3, 23.4 }, { -3, 33.8 }, { 24, 33.8 } } },
    water={ { -14.4, -16.85, -6.28, -11.55 } },
    changing={ area={ -12.4, -8, -9.2, -4.9 }, doors={ { -10.7, -4.9, 1.4 }, { -9.2, -6.4, 1.4 } } },
    dressing={ area={ -5.9, -8, -2.9, -4.9 }, doors={ { -4.3, -4.9, 1.4 }, { -5.9, -6.7, 1.4 } } },
    counters={ {1.3, 6.51}, {1.27, 5.801}, {1.28, 5.075}, {1.27, 4.338}, {1.25, 3.591}, {1.25, 2.866}, {1.29, 2.168}, {1.29, 1.421} }, reach=1.6, vending={ -3.81, -19.44 }, board={ -7.6, .62, -4.6 }, gate={ -8.7, 12.6 },
    props={ { town_street(-34, -56, 68.4), 0, 0 }, { town_street(36.5, -58.1, 84.1, -90), 0, 0 }, { medallion(1.7, "cap", "orange"), .8, -21.8 }, { medallion(1.5, "cap", "yellow"), 4.6, -11.6 }, { fallen_leaves(4), -9.6, 7 }, { fallen_leaves(4), 2, -22.4 }, { fallen_leaves(5), 15.6, -35 }, { fallen_leaves(4), -2, -32 },
      { fountain(), -11, 1.5 }, { palm(1.1), -15.4, -12 }, { palm(1.1), -15.4, -16 }, { sofa "yellow", 3, -6 }, { parasol "red", 2.2, -5 }, { bench(1.8), -13.6, -5 },
      { lamp_post(1.1), 7, -23.4 }, { lamp_post(1.1), -12, -24.4 }, { lamp_post(1.1), -20, -24.4 }, { lamp_post(1.1), 14, -30 }, { lamp_post(1.1), 14, -38 }, { lamp_post(1.1), 20, -48 }, { bench(1.8), 17.2, -35, -90 }, { palm(1), 17.2, -33 }, { palm(1), 17.2, -37 },
      { stone_lantern(1.2), -11.3, 13.2 }, { stone_lantern(1.2), -6.1, 13.2 }, { planter(0), -11.6, 9 }, { planter(1), 1, 9 }, { planter(2), 3, 9 } },
    sites=true,
    rooms={
      { 1003, area={ -16, -23, -5.4, -21.1 },
        seats={ { -6.52, -22.21, 0 }, { -8.53, -22.23, 0 }, { -10.54, -22.25, 0 }, { -12.5, -22.26, 0 }, { -14.65, -22.28, 0 } } },
      { 1004, area={ 7.5, -10.6, 18, -1.6 }, shell="s04_fj03", doors={ { 7.5, -7.3, 1.8 } },
        seats={ { 12.62, -8.06, 180 }, { 15.99, -8.12, 180 }, { 9.45, -2.97, 180 }, { 12.72, -2.93, 180 }, { 16.02, -2.9, 180 } } },
      { 1006, area={ 8.6, -19.4, 18.8, -13 }, shell="s04_fj04", doors={ { 8.6, -16.7, 2 } },
        seats={ { 10.85, -17.8, 0 }, { 13.66, -17.8, 0 }, { 17.08, -17.8, 0 }, { 12.04, -14.5, 180 }, { 15.56, -14.49, 180 } } },
      { 1007, area={ -9.6, -42.3, -.4, -34.3 }, shell="s04_fj05", doors={ { -5.6, -34.3, 4.4 } },
        seats={ { -7.95, -39.45, 180 }, { -4.89, -39.48, 180 }, { -1.88, -39.41, 180 }, { -6.68, -36.29, 180 }, { -3.67, -36.24, 180 } } },
      { 1008, area={ 10.2, -49.2, 13.4, -25.6 },
        seats={ { 11.81, -27.13, 90 }, { 11.81, -32.24, 90 }, { 11.81, -37.34, 90 }, { 11.81, -42.49, 90 }, { 11.81, -47.69, 90 } } },
      { 1009, area={ 17.7, -31, 25.8, -21.9 }, shell="s04_fj07_wall02", doors={ { 17.7, -25.7, 2 } },
        seats={ { 19.03, -27.97, 180 }, { 21.69, -27.97, 180 }, { 24.24, -27.97, 180 }, { 20.16, -23.48, 180 }, { 23.12, -23.48, 180 } } },
      { 1010, area={ -25.2, -38.6, -17, -27.9 }, shell="s04_fj08", doors={ { -21.6, -27.9, 5 } },
        seats={ { -23.74, -29.51, 180 }, { -21.27, -29.51, 180 }, { -18.51, -29.51, 180 }, { -21.28, -33.15, 180 }, { -18.52, -33.21, 180 } } },
      { 1011, area={ 25.4, -50.6, 31, -45.6 }, doors={ { 25.4, -46.9, 1.6 } },
        seats={ { 26.57, -47.35, 180 }, { 27.37, -47.35, 180 }, { 28.19, -47.35, 180 }, { 29.04, -47.35, 180 }, { 29.81, -47.35, 180 } } },
    },
    more={
      named("s04_fj06", maple(1.1, true), 12, -51), named("s04_fj07_wall", tree(1), -26.6, -30), named("s04_fj07_wall01", planter(1), 21, -20.9), named("s04_fj05_wall01", tree(1.1), -26.6, -34), named("s04_fj04_wall02", bush(1.1), -26.6, -36),
      named("s04_fj07_wall03", bush(1.2), 28, -44), named("s04_fj04_wall01", bush(1.2), 12, -24.6 - 26), named("s04_fj03_wall02", bush(1.2), -11, -37), named("s04_fj01_wall02", planter(0), 12, -.6), named("s04_fj03_wall01", planter(2), 13, -12),
      named("s04_ditan01", bush(1.1), -11, -39), named("s04_ditan02", planter(1), 21, -18), named("s04_ditan03", tree(1), -16, -31), named("s04_ditan04", maple(1.1, true), 27.2, -24),
      named("s01_sangna", towel_shelf(), 9.3, -13.5, false), named("s01_sangna (1)", towel_shelf(), 14, -18.9, false), { name="hot_spring", at={ -6.9, .3, -.4 }, node_with(steam(4, { 1, 0, 1 }, 3), { name="steam" }) }, effect("fx_sauna", node_with(steam(3, { 3.5, 0, 2 }, 5), { at={ 13.7, .4, -16.2 } })),
      { name="s04_fj07", dancer("npc_dance_01", -23.4, -37.2, 0, 1), dancer("npc_dance_01 (1)", -21.8, -37.4, 0, 2), dancer("npc_dance_02", -20.2, -37.4, 0, 3), dancer("npc_dance_02 (1)", -18.8, -37.2, 0, 4),
        still(stage_floor, { name="effect", at={ -21.1, 0, -37.4 }, node_with(notes(nil, { 2.6, .2, .8 }, 8), { name="lights", at={ 0, .5, 0 } }) }) },
    },
  }
end)
