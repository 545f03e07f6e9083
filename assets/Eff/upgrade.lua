-- Coins that jump off a button with every purchase.
return { Rect = { size = { 1, 1 } }, Particles = { kind = "sparks", burst = 4, life = 0.6, speed = 260, size = 30,
    picture = "UIAtlas/Bath_Main/lobby_icon1", spread = { 60, 10, 0 }, loop = false, playOnAwake = false } }
