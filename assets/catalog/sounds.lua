-- Short sounds, in the key of the music, so that they never quarrel with it.
local track, pitch = music.track, music.pitch

return {
    -- A finger on a wooden tub. Held buttons repeat it.
    ["music/button"] = { gain = 1.25, tracks = { track("wood", { { 0, pitch "a4" } }) } },

    -- A few coins drop into the till.
    ["music/SceneMoneyMusic"] = {
        gain = 1.4, reverb = { 0.6, 0.1 },
        tracks = { track("glint", { { 0, pitch "c6", 0, 0.5 }, { 0.055, pitch "f6", 0, 0.6 }, { 0.12, pitch "a6", 0, 0.8 } }) },
    },

    -- The gate of a new pen swings open.
    ["music/BuildOpenMusic"] = {
        gain = 0.5, reverb = { 1.2, 0.2 },
        tracks = {
            track("drum", { { 0, pitch "f3" } }),
            track("marimba", { { 0, pitch "f4" }, { 0.08, pitch "a4" }, { 0.16, pitch "c5" }, { 0.24, pitch "f5" } }),
            track("glint", { { 0.32, pitch "c6", 0, 0.3 }, { 0.40, pitch "f6", 0, 0.4 } }),
        },
    },
}
