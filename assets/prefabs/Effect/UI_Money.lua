-- Sparks where a reward arrives.
return { Rect = { size = { 1, 1 } }, Particles = { kind = "sparks", burst = 12, life = 0.5, speed = 220, size = 18,
    colour = { "#FFFFFF", "#FFE15A", "#FFB020" }, loop = false, playOnAwake = true } }
