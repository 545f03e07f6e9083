-- What the game finds by name: building sites, and what comes with a room.
local function named_nodes(last_room, plant)
  local nodes = {
    effect("fx_unlock8", inactive(building_site{ 24.4, -42, 29, -36.4 })),
    named("s05_fj09", plant, 31.4, -33.5, false),
  }
  local standing = last_room == 1012 and 6 or 7 -- sites of rooms that the stage opens with
  for i = 1, standing do nodes[#nodes + 1] = effect("fx_unlock" .. i, { still(bush(1)), at={ i % 2 == 0 and -19 or -20, 0, -8 - 2 * i } }) end
  if last_room == 1012 then
    nodes[#nodes + 1] = effect("fx_unlock7", building_site{ 25.4, -35.4, 29.8, -32 })
    return nodes
  end

  nodes[#nodes + 1] = effect("fx_unlock9", inactive(building_site{ -4.2, -60, 5.2, -49.3 }))
  if last_room == 1014 then nodes[#nodes + 1] = effect("fx_unlock10", building_site{ -24.4, -37, -18, -31.4 }) end
  local desk = group{ box{ 2.2, .7, .7, r=.05, col="purple" }, put(speaker(), -1.6, 0), put(speaker(), 1.6, 0), rep={ 2, 1, 0, 0, cyl{ .26, .26, .05, r=.01, at={ -.5, .7, 0 }, col="dark" } } }
  local dj = person("dj", "dance", .6, -59.5)
  dj.name = "npc_dj_01"
  for _, node in ipairs{
    named("s06_fj10_01", plant, -5.6, -56, false), named("s06_fj10_02", desk, .6, -58.9), dj,
    named("s04_zhuangshi05", stone_lantern(1.2), 10, -48), named("s05_fj01_zhuangshi01", planter(1), -6, -50),
    { name="s05_fj10", node_with(notes(nil, { 3.5, .3, 4 }, 12), { name="effect", at={ .5, .5, -54.5 } }) },
  } do nodes[#nodes + 1] = node end
  return nodes
end

-- The last three bath houses share one ground plan; each has a room more than the one before. `look` is what each has of
-- its own: `woods` and `pieces` as in `bath_house`, `star`, the colours of the medallions, and `plant`, which stands
-- beside the bar and the disco.
function grand_bath_house(last_room, look)
  local rooms = {
    { 1003, area={ -15.6, -26.3, -4.2, -24.4 },
      seats={ { -5.47, -25.58, 0 }, { -7.64, -25.57, 0 }, { -9.82, -25.57, 0 }, { -12.02, -25.58, 0 }, { -14.31, -25.59, 0 } } },
    { 1004, area={ 11.4, -11.6, 22.2, -4.3 }, doors={ { 11.4, -7.3, 2 } },
      seats={ { 17.35, -9.47, -90 }, { 20.74, -9.53, -90 }, { 13.98, -5.84, -90 }, { 17.36, -5.88, -90 }, { 20.71, -5.91, -90 } } },
    { 1006, area={ 11.6, -22.2, 20.6, -14 }, doors={ { 11.6, -18.3, 2 } },
      seats={ { 14.78, -20.98, 0 }, { 17.71, -21.03, 0 }, { 13.16, -15.46, 180 }, { 16.16, -15.7, 180 }, { 19.08, -15.71, 180 } } },
    { 1007, area={ -3.8, -40, 5, -31.5 }, doors={ { 5, -34.4, 6 }, { 4.3, -40, 1.8 } }, corners={ palm(1.1), group{}, group{}, plant(1) },
      seats={ { -1.9, -37.14, 180 }, { 1., -37.12, 180 }, { -2.12, -32.83, 180 }, { 0.78, -32.88, 180 }, { 3.46, -32.9, 180 } } },
    { 1008, area={ 14.6, -60.2, 17.8, -29 },
      seats={ { 16.14, -30.58, 90 }, { 16.14, -37.55, 90 }, { 16.14, -44.7, 90 }, { 16.14, -51.61, 90 }, { 16.14, -58.65, 90 } } },
    { 1009, area={ 24.4, -22.6, 33.4, -14.8 }, doors={ { 25.6, -22.6, 2 } },
      seats={ { 26.86, -19.82, 180 }, { 30.75, -19.85, 180 }, { 25.84, -16.47, 180 }, { 28.91, -16.48, 180 }, { 31.8, -16.5, 180 } } },
    { 1010, area={ -14.9, -42.4, -6.4, -31.6 }, doors={ { -10.4, -31.6, 5 } },
      seats={ { -13.22, -33.08, 180 }, { -8.12, -33.68, 180 }, { -13.22, -36.05, 180 }, { -8.12, -37.62, 180 }, { -13.2, -39.03, 180 } } },
    { 1011, area={ 25.4, -35.4, 29.8, -32 }, doors={ { 27.5, -32, 4 } },
      seats={ { 26.36, -32.93, 180 }, { 26.88, -32.94, 180 }, { 27.43, -32.91, 180 }, { 28.01, -32.89, 180 }, { 28.62, -32.87, 180 } } },
    { 1012, area={ 24.2, -59.2, 27.8, -36.1 },
      seats={ { 25.69, -37.72, 90 }, { 25.72, -42.67, 90 }, { 25.72, -47.6, 90 }, { 25.74, -52.61, 90 }, { 25.76, -57.62, 90 } } },
    { 1013, area={ -4.2, -60, 5.2, -49.3 }, doors={ { 5.2, -57.2, 2 } },
      seats={ { 2.03, -54.23, 180 }, { 2.03, -51.23, 90 }, { -1.27, -57.02, 90 }, { -1.26, -54.18, -90 }, { -1.19, -51.22, 90 } } },
    { 1014, area={ -24.6, -54, -18, -31.2 },
      seats={ { -23.03, -32.72, 90 }, { -23.04, -37.66, 90 }, { -23.07, -42.64, 90 }, { -23.08, -47.71, 90 }, { -23.02, -52.51, 90 } } },
  }
  while rooms[#rooms][1] > last_room do rooms[#rooms] = nil end
  local paved = { { -16.5, -27, 11.4, -8.6, "tile" }, { 5, -8.6, 11.4, -4.4, "tile" }, { -16.5, -31.5, 14.6, -27, "stone" }, { 5, -38, 10, -31.5, "stone" }, { 11, -60.4, 14.6, -31.5, "stone" }, { 11.4, -26, 27.4, -22.7, "stone" },
    { 17.8, -47.6, 21, -26, "stone" }, { 21, -32, 30, -29.4, "stone" }, { 21, -59.2, 24.2, -36.2, "stone" }, { -9, -8.6, 6.6, 4.4, "stone" } }
  local ways = { { { -6.4, 4 }, { -6.1, 20 }, { -16.4, 24.2 }, { -30, 29 } }, { { -6.1, 17.6 }, { 3.1, 20.4 }, { 28, 20.8 } } }
  if last_room >= 1013 then paved[#paved + 1] = { 5.2, -59.6, 9, -38, "stone" } end
  if last_room >= 1014 then
    paved[#paved + 1] = { -27.4, -54, -24.6, -26, "stone" }
    paved[#paved + 1] = { -24.6, -31.2, -16.5, -27, "stone" }
    ways[3] = { { 5.5, -48.8 }, { -15.9, -43 }, { -15.9, -31 } }
  end
  local places = {
    centre={ { -5.8, -1.6, 0 } }, lounge={ { -3.3, -16.7 }, { 5.2, -6.8 }, { -12.4, -11.8 } },
    table={ { 6.7, -14.4 }, { 3.6, -10.2 }, { 10.4, -30.2 }, { 22, -37 }, { 9.4, -34.3 }, { 13.2, -26.4 }, { 6, -2.4 } },
    tree={ { 13.7, -40.5 }, { 13.7, -33.4 }, { 13.7, -47.5 }, { 13.8, -54.8 }, { 20.4, -39.8 }, { 21.7, -47.5 }, { 21.7, -54.2 }, { -.2, -26 }, { 8.6, -51.5 }, { 8.6, -46.8 }, { -26.8, -47.8 }, { -26.8, -37.8 }, { -26.8, -43.8 }, { -26.8, -33.8 } },
    light={ { -1.2, -13.8 }, { 7.8, -11.8 }, { -6.2, 1.7 }, { 2.1, 2.7 }, { -8.4, 3.4 }, { -15.7, -27.5 }, { -11.5, -29.5 }, { 10.6, -26.8 }, { -3.6, -25.3 }, { 11.4, -44.7 }, { 11.4, -51.7 }, { 11.4, -37.8 }, { 20.4, -33.8 }, { 20.4, -29.6 }, { 27.2, -29.9 }, { 23.6, -29.9 }, { 8.6, -41.8 }, { 8.6, -55 } },
    park={ { -13.6, -2 }, { -20.4, -21.6 }, { -12, -53.6 }, { 1, -44.4 }, { -20.6, -14 }, { 10.6, 1 }, { 16.6, -.4 }, { -19.6, -5 }, { 25.2, -11 }, { 31.4, -11 }, { 24, -3 }, { 31.4, -48.6 }, { 33, -42 }, { 32.8, -28 }, { 22.8, -33.7 }, { 19.3, -52 }, { 9.8, -63.4 }, { 30, -63 } },
  }
  local props = { { fountain(), -3.6, -5 }, { town_street(-34, -69, 71.9), 0, 0 }, { town_street(40, -71.1, 94.1, -90), 0, 0 },
    { medallion(1.9, look.star[1], look.star[2]), 2.6, -21 }, { medallion(1.6, look.star[2], look.star[1]), .4, -29.2 }, { medallion(1.6, look.star[1], look.star[2]), 1, -3 }, { medallion(1.5, look.star[2], look.star[1]), 19.2, -28 },
    { palm(1.1), -15.8, -12 }, { palm(1.1), -15.8, -22 }, { bench(1.8), -15.7, -17, 90 }, { lamp_post(1.1), -3.2, -19.2 },
    { bench(1.8), -12, -9.4 }, { palm(1.1), -10, -9.4 }, { palm(1.1), -14, -9.4 }, { lamp_post(1.1), 10.8, -12.4 }, { lamp_post(1.1), 10.8, -14 }, { lamp_post(1.1), 11, -22 }, { lamp_post(1.1), 22, -23.2 }, { lamp_post(1.1), 14.2, -35 }, { lamp_post(1.1), 14.2, -42 },
    { lamp_post(1.1), 14.2, -49 }, { lamp_post(1.1), 20.6, -35 }, { lamp_post(1.1), 21.4, -50 }, { lamp_post(1.1), 21.4, -56 }, { sofa "yellow", 5.6, -9.2 }, { planter(0), -2, 4 }, { planter(1), 0, 4 }, { planter(2), 2, 4 },
    { stone_lantern(1.2), -8.9, 6 }, { stone_lantern(1.2), -3.7, 6 } }
  return bath_house{
    paved=paved, ways=ways, water={ { -13.95, -20.4, -7.4, -14.3 }, { -7.0, -21.8, -4.42, -19.4 } },
    changing={ area={ -7.6, -12.4, -4.5, -9.4 }, doors={ { -5.8, -9.4, 1.4 }, { -4.5, -11, 1.4 } } }, dressing={ area={ -1, -12.4, 2, -9.4 }, doors={ { .8, -9.4, 1.4 }, { .8, -12.4, 1.4 } } },
    counters={ {4.9, 0.91}, {4.86, 0.201}, {4.88, -0.525}, {4.86, -1.262}, {4.84, -2.009}, {4.85, -2.734}, {4.88, -3.432}, {4.88, -4.179} }, reach=1.64, vending={ 2.95, -23.47 }, board={ -2.8, .62, -9 }, gate={ -6.3, 5.4 },
    props=props, places=places, pieces=look.pieces, woods=look.woods,
    sights={ -33, -82, 53, 23 }, clear={ { -33, -75.8, 53, -67 }, { 38, -70, 47, 24 } },
    rooms=rooms, more=named_nodes(last_room, look.plant),
  }
end
