-- The fifth bath house: the first on the grand plan, with private cinemas.

local function beside(name, prop, x, z, active) return still(prop, { name=name, at={ x, 0, z }, active=active }) end

return grand_bath_house(1012, {
  -- what comes next: the bar, then the cinemas
  effect("fx_unlock7", building_site{ 25.4, -35.4, 29.8, -32 }),
  effect("fx_unlock8", inactive(building_site{ 24.4, -42, 29, -36.4 })),
  effect("fx_unlock1", { still(bush(1)), at={ -20, 0, -10 } }),
  effect("fx_unlock2", { still(bush(1)), at={ -19, 0, -12 } }),
  effect("fx_unlock3", { still(bush(1)), at={ -20, 0, -14 } }),
  effect("fx_unlock4", { still(bush(1)), at={ -19, 0, -16 } }),
  effect("fx_unlock5", { still(bush(1)), at={ -20, 0, -18 } }),
  effect("fx_unlock6", { still(bush(1)), at={ -19, 0, -20 } }),
  beside("s05_fj09", tree(1.1, "blossom", "rose"), 31.4, -33.5, false),
})
