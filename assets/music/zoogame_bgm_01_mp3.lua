-- The bath house on a quiet afternoon: a marimba tune, answered by a koto, with a dreamy end that leads back.
local line, over = music.line, music.over

-- A bass note and four notes above it, one chord a bar.
local away = [[f2 a3 c4 e4 g4 | d3 f3 a3 c4 e4 | bb2 a3 c4 d4 f4 | c3 bb3 d4 f4 g4
             | f2 a3 c4 e4 g4 | a2 g3 c4 e4 g4 | bb2 a3 c4 d4 f4 | c3 bb3 d4 f4 g4]]
local home = [[f2 a3 c4 e4 g4 | d3 f3 a3 c4 e4 | bb2 a3 c4 d4 f4 | a2 g3 c4 e4 g4
             | d3 f3 a3 c4 e4 | g2 g3 bb3 d4 f4 | c3 bb3 d4 f4 g4 | f2 a3 c4 d4 g4]]
local garden = [[bb2 a3 d4 f4 a4 | a2 g3 c4 e4 g4 | g2 g3 bb3 d4 f4 | c3 g3 bb3 d4 f4
               | bb2 a3 d4 f4 a4 | a2 g3 c4 e4 g4 | g2 g3 bb3 d4 f4 | c3 bb3 d4 f4 g4]]
local steam = [[d3 f3 a3 c4 e4 | g2 f3 b3 d4 e4 | bb2 a3 c4 d4 f4 | a2 a3 c4 e4 g4
              | g2 g3 bb3 d4 f4 | bb2 g3 bb3 db4 f4 | c3 a3 c4 f4 g4 | c3 bb3 d4 f4 g4]]

local long = "2+3+4+5 - - - - - - -"
local stroll = "1' - - . 1, - 1 -"
local rest = "1 - - - - - . ."
local shake = ("x, . x . x, . x x, | "):rep(8)
local hush = (". . x, . . . x, . | "):rep(8)
local heart = ("c3 . . . . c3, . . | "):rep(8)

return music.tune {
    tempo = 84, swing = 0.07, gain = 0.8, reverb = { 1.7, 0.20 },
    parts = {
        {
            marimba = line [[a4' . c5 a4 . g4 f4 . | . f4 a4 . c5' - . . | d5' . c5 d5 . c5 a4 . | . g4 a4 . g4 - . .
                           | a4' . c5 a4 . g4 f4 . | . g4 c5 . e5' - d5 c5 | d5 - . c5 a4 . c5 . | g4' - . . . c4, f4, g4]],
            koto = over(away, ". . 3, . . 5, . 4,"),
            bass = over(away, stroll), pad = over(away, long), shaker = line(hush),
            drop = line [[. . . . . . . . | . . . . . . . . | . . . . . . . . | . . . . . . c6 .
                        | . . . . . . . . | . . . . . . . . | . . . . . . . . | . . . f5 . c6, . .]],
        },
        {
            marimba = line [[a4' . c5 a4 . g4 f4 . | . f4 a4 . c5' - d5 . | f5' . d5 c5 . d5 c5 . | . c5 a4 . g4 - . .
                           | f4 . a4 f4 . a4 c5' . | d5' - c5 bb4 . a4 g4 . | c5 . a4 g4 . d4, . g4 | f4' - - . . . . .]],
            koto = line [[. . . . . . . . | . . . . . . a4, c5, | . . . . . . . . | . . . . . . e5, g5,
                        | . . . . . . . . | . . . . . . . . | . . . . . . . . | . . f4, a4, c5, d5 f5 -]],
            bass = over(home, stroll), pad = over(home, long), shaker = line(shake), drum = line(heart),
            wood = line(("| . . . . . . . . "):rep(7) .. "| . . . . . . . c5,"),
        },
        {
            koto = line [[f5' - - d5 c5 - . . | e5' - - c5 a4 - . . | d5 - - bb4 a4 - g4 - | a4 . g4 a4 c5' - . .
                        | f5' - - d5 c5 - d5 f5 | g5' - e5 c5 - . . . | f5 - d5 - bb4 - a4 - | g4 - - - . . . .]],
            marimba = over(garden, "2, . 4, 3, . 5, . 3,"),
            bass = over(garden, "1' - - - . 1, - ."), pad = over(garden, long), shaker = line(shake), drum = line(heart),
        },
        {
            marimba = line [[a4' . c5 a4 f4, g4 f4 . | . f4 a4 . c5' . d5 c5 | d5' . c5 d5 . f5 d5 . | . c5 a4 . g4 - a4, g4,
                           | f4 . a4 f4 . a4 c5' . | d5' - c5 bb4 . a4 g4 . | c5 . a4 g4 . d4, . g4 | f4' - - . . . . .]],
            flute = line [[. . . . . . . . | . . . . . . . . | f4, - - - - - - - | e4, - - - - - . .
                         | a4, - - - - - - - | bb4, - - - - - a4, - | g4, - - - - - - - | a4, - - - - . . .]],
            koto = over(home, ". . . 4, . . 5, ."),
            bass = over(home, stroll), pad = over(home, long), shaker = line(shake), drum = line(heart),
            wood = line(("| . . . . . . . . "):rep(7) .. "| . . . . . c5, . ."),
        },
        {
            flute = line [[a4 - - - c5 - d5 - | b4 - - - - - g4, - | d5 - - - c5 - a4 - | c5 - - - - - . .
                         | bb4 - - - a4, - bb4 - | db5 - - - c5 - bb4 - | a4 - - - g4 - f4 - | g4 - - - - . . .]],
            marimba = over(steam, "2, . . 4, . . 5, ."),
            koto = line [[. . . . . . . . | . . . . . d5, f5, a5, | . . . . . . . . | . . . . e5, . g5, .
                        | . . . . . . . . | . . . . . . . . | . . . . . . . . | . . . c5, d5, f5, g5, .]],
            bass = over(steam, rest), pad = over(steam, long),
            shaker = line(("| . . . . . . . . "):rep(4) .. ("| . . x, . . . x, . "):rep(4)),
            drop = line [[. . . . . . f5 . | . . . . . . . . | . . . . . . . c6 | . . . . . . . .
                        | . . . g5 . . . . | . . . . . . . . | . . . . . . c6 . | . . . . . . . .]],
        },
    },
}
