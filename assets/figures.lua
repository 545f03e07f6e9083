-- Bathers: parts made of balls, and the clips that move them.
-- A part is {name, parent, at=pivot, slot=which colour, when=worn with this hair, wear or hat, bare=not under a hat,
-- balls...}. A ball can be cut below `lo` and above `hi` of its own height (-1..1); one with `near` is seen from close by
-- only.

local function pair(name, parent, x, y, ...)  -- left and right
  return { name .. "L", parent, at={x, y, 0}, slot="skin", ... }, { name .. "R", parent, at={-x, y, 0}, slot="skin", ... }
end
local leg_l, leg_r = pair("leg", "hips", .085, .03, ball{ .078, .20, .085, at={0, -.335, 0} }, ball{ .075, .05, .11, at={0, -.335, .035}, near=1 })
local arm_l, arm_r = pair("arm", "body", .15, .35, ball{ .06, .175, .06, at={0, -.31, 0} })

local figure = {
  { "hips", at={0, .30, 0} },
  leg_l, leg_r,
  { "body", "hips", at={0, -.04, 0}, slot="top", ball{ .172, .25, .148, at={0, -.04, 0} } },
  { "wrap", "hips", at={0, -.12, 0}, slot="cloth", when="towel", ball{ .21, .30, .18, at={0, -.24, 0}, lo=-.16, hi=.62 } },
  { "gown", "hips", at={0, -.14, 0}, slot="cloth", when="gown", ball{ .225, .50, .19, at={0, -.5, 0}, lo=0 } },
  arm_l, arm_r,
  { "head", "body", at={0, .37, 0}, slot="skin", ball{ .235, .215, .22, face=1 } },

  { "hairShort", "head", slot="hair", when="short", ball{ .253, .238, .243, at={0, -.01, -.014}, rot={-28, 0, 0}, lo=.10 } },
  { "hairBun", "head", slot="hair", when="bun", ball{ .253, .238, .243, at={0, -.01, -.014}, rot={-28, 0, 0}, lo=.06 }, ball{ .1, .1, .1, at={0, .36, -.12} } },
  { "hairLong", "head", slot="hair", when="long", ball{ .255, .238, .245, at={0, -.01, -.014}, rot={-30, 0, 0}, lo=.04 }, ball{ .21, .22, .1, at={0, -.14, -.17} } },
  { "hairTuft", "head", slot="hair", when="tuft", ball{ .248, .23, .24, at={0, -.005, -.014}, rot={-34, 0, 0}, lo=.22 } },
  { "tufts", "head", slot="hair", when="tuft", bare=1,
    ball{ .045, .11, .05, at={.03, .38, .03}, rot={18, 0, -22} }, ball{ .045, .1, .05, at={-.04, .37, .03}, rot={18, 0, 26}, near=1 } },
  { "hairPony", "head", slot="hair", when="pony", ball{ .253, .238, .243, at={0, -.01, -.014}, rot={-28, 0, 0}, lo=.06 }, ball{ .085, .15, .085, at={0, .06, -.3}, rot={24, 0, 0} } },
  { "hairTails", "head", slot="hair", when="tails", ball{ .253, .238, .243, at={0, -.01, -.014}, rot={-28, 0, 0}, lo=.06 },
    ball{ .08, .1, .08, at={.26, .12, -.06} }, ball{ .08, .1, .08, at={-.26, .12, -.06} } },
  { "hairCurls", "head", slot="hair", when="curls", ball{ .25, .235, .24, at={0, -.01, -.014}, rot={-30, 0, 0}, lo=.06 },
    ball{ .1, .09, .1, at={.12, .27, .05} }, ball{ .1, .09, .1, at={-.12, .27, .05} }, ball{ .11, .1, .11, at={0, .29, -.09} },
    ball{ .1, .09, .1, at={.17, .17, -.1}, near=1 }, ball{ .1, .09, .1, at={-.17, .17, -.1}, near=1 } },
  { "sunHat", "head", slot="cloth2", when="sun", ball{ .38, .03, .36, at={0, .29, -.09}, rot={-24, 0, 0} }, ball{ .265, .26, .255, at={0, .05, -.05}, rot={-24, 0, 0}, lo=.12 } },
  { "cap", "head", slot="cloth2", when="cap", ball{ .264, .245, .256, at={0, -.01, -.012}, rot={-20, 0, 0}, lo=.22 }, ball{ .15, .025, .14, at={0, .14, -.27}, rot={-14, 0, 0} } },
  { "flower", "head", slot="cloth2", when="flower", ball{ .085, .085, .06, at={.17, .25, .1}, rot={-20, 30, 0} }, ball{ .035, .035, .03, at={.195, .3, .15}, col="#ffe08a", near=1 } },
  { "foldedTowel", "head", slot="cloth2", when="folded", ball{ .17, .07, .13, at={0, .385, -.02}, lo=-.6, hi=.75 }, ball{ .15, .05, .11, at={0, .43, -.02} } },
  { "turban", "head", slot="cloth2", when="turban", ball{ .27, .235, .26, at={0, .04, -.02}, rot={-24, 0, 0}, lo=-.02 }, ball{ .13, .09, .13, at={0, .39, -.07} } },
  { "chefHat", "head", slot="cloth2", when="chef", ball{ .2, .12, .2, at={0, .33, -.03}, lo=-.5 }, ball{ .21, .13, .2, at={0, .43, -.03} }, ball{ .13, .09, .13, at={.08, .52, 0}, near=1 } },
  { "helmet", "head", slot="cloth2", when="helmet", ball{ .27, .24, .26, at={0, .01, -.014}, rot={-8, 0, 0}, lo=.22 }, ball{ .3, .05, .3, at={0, .27, .02} } },
  { "headphones", "head", slot="cloth2", when="headphones", ball{ .07, .1, .1, at={.24, .1, 0} }, ball{ .07, .1, .1, at={-.24, .1, 0} }, ball{ .25, .06, .06, at={0, .4, -.02} } },
}

-- {len=seconds, keys...}; a key is {time 0..1, part={swing x, turn y, spread z} in degrees}. `move` shifts the whole
-- figure, `lean` turns it.
local clips = {
  idle = { len=2.4, { 0, armL={4, 0, 8}, armR={4, 0, -8} }, { .5, armL={-4, 0, 11}, armR={-4, 0, -11}, body={2, 0, 0}, move={0, -.008, 0} } },
  walk = { len=.62,
    { 0, legL={34, 0, 0}, legR={-34, 0, 0}, armL={-38, 0, 10}, armR={38, 0, -10}, body={4, 6, 0} },
    { .25, move={0, .045, 0}, head={0, 0, 3}, armL={0, 0, 12}, armR={0, 0, -12} },
    { .5, legL={-34, 0, 0}, legR={34, 0, 0}, armL={38, 0, 10}, armR={-38, 0, -10}, body={4, -6, 0} },
    { .75, move={0, .045, 0}, head={0, 0, -3}, armL={0, 0, 12}, armR={0, 0, -12} } },
  -- In the pool.
  soak = { len=3.2,
    { 0, move={0, -.17, 0}, legL={-80, 0, 10}, legR={-80, 0, -10}, armL={-20, 0, 62}, armR={-20, 0, -62}, body={-8, 0, 0}, head={6, 0, 4} },
    { .5, move={0, -.145, 0}, legL={-74, 0, 10}, legR={-84, 0, -10}, armL={-14, 0, 70}, armR={-26, 0, -56}, body={-8, 0, 0}, head={2, 12, -4} } },
  soak_wave = { len=1.6,
    { 0, move={0, -.15, 0}, legL={-80, 0, 10}, legR={-80, 0, -10}, armL={-158, 0, 20}, armR={-20, 0, -62}, head={0, 0, -8} },
    { .25, armL={-150, 0, 52} }, { .5, move={0, -.12, 0}, armL={-158, 0, 20}, head={0, 10, 6} }, { .75, armL={-150, 0, 52} } },
  soak_splash = { len=1.2,
    { 0, move={0, -.16, 0}, legL={-60, 0, 10}, legR={-92, 0, -10}, armL={-70, 0, 34}, armR={-30, 0, -34}, body={4, 8, 0}, head={0, 0, 6} },
    { .5, move={0, -.12, 0}, legL={-92, 0, 10}, legR={-60, 0, -10}, armL={-30, 0, 34}, armR={-70, 0, -34}, body={4, -8, 0}, head={0, 0, -6} } },
  wash = { len=1.1,
    { 0, armL={-150, 0, 34}, armR={-138, 0, -30}, head={-6, 0, 6}, body={0, 6, 0} },
    { .5, armL={-138, 0, 30}, armR={-150, 0, -34}, head={-6, 0, -6}, body={0, -6, 0} } },

  -- On a bed, whose middle is where the bather was put.
  lie = { len=4,
    { 0, move={0, .64, .55}, lean={-90, 0, 0}, armL={0, 0, 28}, armR={0, 0, -28}, head={-14, 24, 0} },
    { .5, move={0, .652, .55}, lean={-90, 0, 0}, armL={0, 0, 32}, armR={0, 0, -32}, head={-14, -10, 0} } },
  lie_front = { len=4,
    { 0, move={0, .66, .55}, lean={90, 180, 0}, armL={-168, 0, 34}, armR={-168, 0, -34}, head={16, 50, 0}, legL={0, 0, 4}, legR={0, 0, -4} },
    { .5, move={0, .672, .55}, lean={90, 180, 0}, armL={-164, 0, 38}, armR={-164, 0, -38}, head={16, 56, 0}, legL={14, 0, 4}, legR={0, 0, -4} } },

  -- On a seat.
  sit = { len=3,
    { 0, legL={-82, 0, 6}, legR={-82, 0, -6}, armL={-34, 0, 6}, armR={-34, 0, -6} },
    { .5, legL={-80, 0, 6}, legR={-84, 0, -6}, head={4, 10, 0}, armL={-30, 0, 6}, armR={-38, 0, -6} } },
  sit_eat = { len=1.5,
    { 0, legL={-82, 0, 6}, legR={-82, 0, -6}, armL={-52, 0, 4}, armR={-62, 0, 6}, body={8, 0, 0} },
    { .3, armR={-128, 0, 26}, body={2, 0, 0}, head={8, 0, 4} },
    { .5, armR={-128, 0, 26}, head={2, 0, -4} },
    { .8, armR={-62, 0, 6}, body={8, 0, 0}, head={0, 0, 4} } },
  sit_drink = { len=3.4,
    { 0, legL={-82, 0, 6}, legR={-60, 0, -6}, armL={-44, 0, 4}, armR={-64, 0, 0}, head={0, 14, 0} },
    { .45, armR={-64, 0, 0}, head={0, -12, 0} },
    { .6, armR={-132, 0, 24}, head={-20, 0, 0}, body={-8, 0, 0} },
    { .75, armR={-132, 0, 24}, head={-24, 0, 0}, body={-8, 0, 0} },
    { .9, armR={-64, 0, 0}, head={0, 8, 0}, body={0, 0, 0} } },
  sit_watch = { len=4.5,
    { 0, legL={-84, 0, 8}, legR={-84, 0, -8}, armL={-20, 0, 50}, armR={-58, 0, 8}, body={-12, 0, 0}, head={4, 0, 6} },
    { .35, armR={-58, 0, 8}, head={0, 0, -6} }, { .5, armR={-124, 0, 26}, head={6, 0, 0} }, { .65, armR={-58, 0, 8}, head={0, 0, 6} } },
  play = { len=.7,
    { 0, legL={-78, 0, 8}, legR={-82, 0, -8}, armL={-74, 0, 4}, armR={-64, 0, -4}, body={12, 5, 4}, head={-6, 0, 6} },
    { .25, armR={-78, 0, -4}, move={0, .015, 0} },
    { .5, legL={-82, 0, 8}, legR={-78, 0, -8}, armL={-66, 0, 12}, armR={-64, 0, -4}, body={12, -5, -4}, head={-6, 0, -6} },
    { .75, armR={-78, 0, -4}, move={0, .015, 0} } },

  -- On their feet.
  dance = { len=1.0,
    { 0, move={.03, 0, 0}, lean={0, 14, 7}, armL={-150, 0, 52}, armR={-30, 0, -70}, legL={-18, 0, 12}, legR={0, 0, -4}, head={0, 0, -12} },
    { .25, move={0, .07, 0} },
    { .5, move={-.03, 0, 0}, lean={0, -14, -7}, armL={-30, 0, 70}, armR={-150, 0, -52}, legL={0, 0, 4}, legR={-18, 0, -12}, head={0, 0, 12} },
    { .75, move={0, .07, 0} } },
  dance_swing = { len=1.6,
    { 0, move={-.07, 0, 0}, lean={0, -30, 0}, armL={-92, 0, 30}, armR={-92, 0, -30}, legL={0, 0, 14}, legR={-24, 0, -4}, body={6, -12, 6} },
    { .25, move={0, .03, .04}, armL={-120, 0, 20}, armR={-120, 0, -20}, body={-4, 0, 0} },
    { .5, move={.07, 0, 0}, lean={0, 30, 0}, armL={-92, 0, 30}, armR={-92, 0, -30}, legL={-24, 0, 4}, legR={0, 0, -14}, body={6, 12, -6} },
    { .75, move={0, .03, .04}, armL={-120, 0, 20}, armR={-120, 0, -20}, body={-4, 0, 0} } },
  sing = { len=2.2,
    { 0, lean={0, -12, 3}, armR={-122, 0, 30}, armL={-30, 0, 40}, head={-8, 0, 8}, body={-4, 0, 0} },
    { .3, armL={-110, 0, 70}, head={-22, 0, 0}, move={0, .03, 0} },
    { .5, lean={0, 12, -3}, armR={-122, 0, 30}, armL={-130, 0, 60}, head={-26, 0, -6}, body={-12, 0, 0} },
    { .8, armL={-60, 0, 50}, head={0, 0, 4} } },
  cheer = { len=.7,
    { 0, armL={-165, 0, 30}, armR={-165, 0, -30}, legL={0, 0, 4}, legR={0, 0, -4} },
    { .3, move={0, .16, 0}, armL={-150, 0, 60}, armR={-150, 0, -60}, legL={-14, 0, 10}, legR={-14, 0, -10}, head={-10, 0, 0} },
    { .65, move={0, 0, 0} } },
  walk_cheer = { len=.62,
    { 0, legL={34, 0, 0}, legR={-34, 0, 0}, armL={-165, 0, 30}, armR={-150, 0, -50}, body={4, 6, 0} }, { .25, move={0, .07, 0} },
    { .5, legL={-34, 0, 0}, legR={34, 0, 0}, armL={-150, 0, 50}, armR={-165, 0, -30}, body={4, -6, 0} }, { .75, move={0, .07, 0} } },
  wave = { len=.8,
    { 0, armL={-150, 0, 62}, armR={0, 0, -10}, head={0, 0, -8} },
    { .5, armL={-150, 0, 30}, armR={0, 0, -10}, head={0, 0, 4} } },

  -- At work.
  knead = { len=.9,
    { 0, armL={-70, 0, -8}, armR={-48, 0, 8}, body={16, 4, 0} },
    { .5, armL={-48, 0, -8}, armR={-70, 0, 8}, body={16, -4, 0} } },
  serve = { len=2.6,
    { 0, armL={-56, 0, 8}, armR={-56, 0, -8}, body={4, 0, 0} },
    { .2, armL={-72, 0, 0}, armR={-44, 0, -8}, head={10, 0, 0} }, { .35, armL={-50, 0, 0}, armR={-70, 0, 0}, head={10, 0, 0} },
    { .55, armL={-56, 0, 8}, armR={-56, 0, -8}, body={16, 0, 0}, head={6, 0, 0} }, { .75, body={0, 0, 0}, head={-4, 0, 8} } },
}

local function colours(names)
  for i, name in ipairs(names) do names[i] = colour(name) end
  return names
end

return {
  figure=figure, clips=clips,
  -- What bathers are dressed from.
  skins=colours{ "#ffd9b8", "#ffcda6", "#f6bd92", "#d99a6c", "#a86f48", "#ffe2c6" },
  hairs=colours{ "#5a3a2e", "#3c2f38", "#c98a3c", "#8a4b2c", "#e8b45a", "#d8674a" },
  cloths=colours{ "white", "aqua", "pink", "yellow", "#b9d8f5", "#f6a26c", "#c9b3ea" },
  staff=colour "teal",
}
