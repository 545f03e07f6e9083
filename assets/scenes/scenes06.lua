-- The sixth bath house: the grand plan with a disco.

local function beside(name, prop, x, z, active) return still(prop, { name=name, at={ x, 0, z }, active=active }) end
local dj = person("dj", "dance", .6, -59.5)
dj.name = "npc_dj_01"

return grand_bath_house(1013, {
  -- what comes next: the cinemas, the disco
  effect("fx_unlock8", inactive(building_site{ 24.4, -42, 29, -36.4 })), effect("fx_unlock9", inactive(building_site{ -4.2, -60, 5.2, -49.3 })),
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
