-- Tunes and sounds as notes. A line of notes is a text with one sign for each half beat:
--
--   c5  bb4  f#4   a note      c4+e4   several at once     x   a stroke of something without pitch
--   -   holds what sounds      .       nothing             |   between bars, which must be equally long
--
-- ' after a note makes it louder, , softer. Times are in beats until music.tune turns them into seconds.
music = {}

-- Harmonics of a plucked string: the place of the pluck colours it, the high ones die first.
local function string_partials(count, place, ring)
    local partials = {}
    for n = 1, count do
        partials[n] = { n, math.abs(math.sin(math.pi * n * place)) / n ^ 1.4 * 2, ring / (1 + 0.45 * (n - 1)) }
    end
    return partials
end

-- Every harmonic twice, a little apart, one to each side.
local function wide_partials(gains, apart)
    local partials = {}
    for n, gain in ipairs(gains) do
        partials[#partials + 1] = { n * (1 - apart / n), gain, 60, -0.7 }
        partials[#partials + 1] = { n * (1 + apart / n), gain, 60, 0.7 }
    end
    return partials
end

music.instruments = {
    marimba = {
        gain = 0.36, pan = -0.15,
        partials = { { 1, 1, 1.5 }, { 3.93, 0.22, 0.32 }, { 9.4, 0.05, 0.1 } },
        noise = { 800, 2, 0.5, 0.03 },
    },
    koto = { gain = 0.18, pan = 0.3, room = 1.3, partials = string_partials(9, 0.21, 2.2), bend = { 0.2, 0.03 } },
    bass = {
        gain = 0.24, room = 0.15, attack = 0.008, release = 0.15,
        partials = { { 1, 1, 1.1 }, { 2, 0.55, 0.7 }, { 3, 0.25, 0.4 } },
    },
    pad = {
        gain = 0.024, room = 1.5, attack = 1.1, release = 1.6,
        partials = wide_partials({ 1, 0.45, 0.2, 0.08, 0.03 }, 0.0016),
    },
    flute = {
        gain = 0.12, pan = 0.1, room = 1.6, attack = 0.09, release = 0.2, vibrato = { 0.16, 4.6 },
        partials = { { 1, 1, 60 }, { 2, 0.16, 60 }, { 3, 0.07, 60 } },
        noise = { 900, 1.5, 0.05, 3 },
    },
    shaker = { gain = 0.45, pan = 0.35, room = 0.5, attack = 0.018, noise = { 4200, 1.2, 1, 0.11 } },
    drum = {
        gain = 0.22, pan = -0.05, room = 0.5, bend = { 5, 0.03 },
        partials = { { 1, 1, 0.28 }, { 1.59, 0.3, 0.14 } }, noise = { 400, 2, 0.3, 0.03 },
    },
    drop = {
        gain = 0.15, pan = -0.45, room = 2.5, attack = 0.004, bend = { -10, 0.035 },
        partials = { { 1, 1, 0.3 }, { 2, 0.1, 0.1 } },
    },
    wood = {
        gain = 0.42, bend = { 1.5, 0.012 },
        partials = { { 1, 1, 0.11 }, { 1.52, 0.35, 0.07 }, { 2.76, 0.3, 0.05 }, { 5.4, 0.08, 0.025 } },
        noise = { 1300, 1.5, 1.5, 0.03 },
    },
    glint = { gain = 0.3, partials = { { 1, 1, 0.7 }, { 2.76, 0.32, 0.35 }, { 5.4, 0.07, 0.15 } } },
}

local steps = { c = 0, d = 2, e = 4, f = 5, g = 7, a = 9, b = 11 }
local shifts = { [""] = 0, b = -1, ["#"] = 1 }
local marks = { [""] = 0.75, ["'"] = 1, [","] = 0.45 }

-- Semitones of a name such as "bb4"; 69 is a4.
function music.pitch(name)
    local step, shift, octave = name:match("^([a-g])([b#]?)(%d)$")
    if not step then error("no note: " .. name, 2) end
    return 12 * (octave + 1) + steps[step] + shifts[shift]
end

-- The notes of a text, as { beat, pitch, beats, loudness }, and how many beats it lasts.
function music.line(text)
    local notes, sounding, at, bar, first = { beats = 0 }, {}, 0, 0, nil
    for sign in (text .. " |"):gmatch("%S+") do
        if sign == "|" then
            if bar > 0 then
                first = first or bar
                if bar ~= first then error("a bar of " .. bar .. " signs after bars of " .. first .. ": " .. text, 2) end
            end
            bar = 0
        else
            if sign ~= "-" then sounding = {} end
            for name, mark in sign:gmatch("([%w#]+)([',]?)") do
                local note = { at, name == "x" and 69 or music.pitch(name), 0, marks[mark] }
                notes[#notes + 1], sounding[#sounding + 1] = note, note
            end
            for _, note in ipairs(sounding) do note[3] = note[3] + 0.5 end
            at, bar = at + 0.5, bar + 1
        end
    end
    notes.beats = at
    return notes
end

-- One bar for each chord: the pattern's numbers choose among the chord's notes.
function music.over(chords, pattern)
    local bars = {}
    for chord in chords:gmatch("[^|]+") do
        local names = {}
        for name in chord:gmatch("%S+") do names[#names + 1] = name end
        bars[#bars + 1] = pattern:gsub("%d", function(number) return names[tonumber(number)] end)
    end
    return music.line(table.concat(bars, " | "))
end

-- A track for the synthesizer: the instrument with its notes, in seconds.
function music.track(instrument, notes)
    local track = { notes = notes }
    for name, value in pairs(music.instruments[instrument] or error("no instrument " .. instrument, 2)) do track[name] = value end
    return track
end

-- A looping tune: { tempo, swing, gain, reverb, parts = { { instrument = notes, ... }, ... } }. A part lasts as long as
-- its longest line; every second half beat comes late by `swing`, and no two strokes are quite alike.
function music.tune(tune)
    local seconds, lines, start, chance = 60 / tune.tempo, {}, 0, 1
    local function wobble(size)
        chance = chance * 16807 % 2147483647
        return (chance / 2147483647 * 2 - 1) * size
    end
    local instruments = {}
    for name in pairs(music.instruments) do instruments[#instruments + 1] = name end
    table.sort(instruments)
    for _, part in ipairs(tune.parts) do
        local beats = 0
        for _, name in ipairs(instruments) do
            local line = part[name] or { beats = 0 }
            beats = math.max(beats, line.beats)
            lines[name] = lines[name] or {}
            for _, note in ipairs(line) do
                local late = note[1] % 1 == 0.5 and tune.swing or 0
                table.insert(lines[name], {
                    math.max((start + note[1] + late) * seconds + wobble(0.006), 0), note[2], note[3] * seconds,
                    note[4] * (1 + wobble(0.1)),
                })
            end
        end
        start = start + beats
    end
    local tracks = {}
    for _, name in ipairs(instruments) do
        if #lines[name] > 0 then tracks[#tracks + 1] = music.track(name, lines[name]) end
    end
    return { gain = tune.gain, reverb = tune.reverb, loop = start * seconds, tracks = tracks }
end
