-- How the interface looks: colours by what they mean, panels, buttons, icons. src/engine/paint/Painter.h says what the
-- fields of a look are.

colours = {
    text = "#4E332B", second = "#80604F", warning = "#DA3841", bonus = "#DB4A0D",
    card = "#FFF7E8", panel = "#FFFFFF", pill = "#FFFDF8", locked = "#FBF1DF",
    line = "#F1DDBF", track = "#E9D5B8", dark = "#4E332B", onDark = "#FFF3DF",
    heading = "#147881", next = "#8ADB52", dot = "#FF4B3E", built = "#347F1B", tick = "#57BC31",
    gold = { "#FFD65A", "#FFB020" }, curtain = { "#43C6C7", "#27AEB4" }, flap = "#27AEB4",
    darkFlap = "#1F9BA3",
}

local round = 1000 -- half the height of any panel
local function shade(percent) return string.format("#4E332B%02X", math.floor(percent * 2.55 + 0.5)) end

-- The first table with the fields of the others over it; list parts are joined.
function with(...)
    local all = {}
    for _, part in ipairs({ ... }) do
        for _, element in ipairs(part) do table.insert(all, element) end
        for name, value in pairs(part) do
            if type(name) ~= "number" then all[name] = value end
        end
    end
    return all
end

-- Marks ------------------------------------------------------------------------------------------------------------

local function bar(turn, colour) return { width = 36, height = 10, corners = round, fill = colour, turn = turn } end
function cross(colour) return { bar(45, colour), bar(-45, colour) } end

function tick(colour) return { points = { 0.06, 0.55, 0.35, 0.85, 0.94, 0.2, 0.8, 0.06, 0.35, 0.54, 0.2, 0.4 }, fill = colour } end

function arrow(colour, toLeft)
    return { points = toLeft and { 0, 0.5, 1, 0, 1, 1 } or { 0, 0, 1, 0.5, 0, 1 }, round = 1, fill = colour }
end

local starPoints = {}
for i = 0, 9 do
    local angle, reach = i * math.pi / 5, i % 2 == 0 and 0.5 or 0.22
    table.insert(starPoints, 0.5 + reach * math.sin(angle))
    table.insert(starPoints, 0.53 - reach * math.cos(angle))
end
function star(fields) return with({ points = starPoints, fill = "#FFE15A", border = { 2.4, "#6B3F2A" } }, fields) end

-- The sign of an advert: a plate with a triangle.
function play_sign(plate, triangle)
    return { size = { 35, 28 }, corners = 7, fill = plate,
        { width = 13.5, height = 14.5, move = { 1, 0 }, points = { 0, 0, 1, 0.5, 0, 1 }, fill = triangle } }
end

-- Buttons ----------------------------------------------------------------------------------------------------------

-- Four layers: shadow and lip, face, gloss; what stands on the button is painted by its children. A held button is 4
-- lower and has a lip of 2.
local function button(top, bottom, lip, depth)
    return {
        { inset = { 0, depth, 0, -depth }, corners = 24, shadow = depth > 2 and { 4, 12, shade(25) } },
        { at = { 0.5, 1 }, height = 48, move = { 0, depth }, corners = { 0, 0, 24, 24 }, fill = lip },
        { corners = 24, fill = { top, bottom } },
        { inset = { 6, 5, 6, 0 }, at = { 0.5, 0 }, height = 0.43, corners = 19, fill = "#FFFFFF33" },
    }
end

buttons = {
    green = { "#8ADB52", "#57BC31", lip = "#3E9422", outline = "#347F1B" },
    blue = { "#63BFFB", "#3797EA", lip = "#2374BF", outline = "#1F65A8" },
    orange = { "#FFB93F", "#FF9023", lip = "#D96C0E", outline = "#B85706" },
    teal = { "#4CCBCB", "#27AEB4", lip = "#178891", outline = "#12737B" },
    grey = { "#E3D8C8", "#D5C8B5", lip = "#BDAE99" },
}

-- Text ---------------------------------------------------------------------------------------------------------------

types = {
    title = { size = 40, extra = true, colour = "#FFFFFF", outline = { 3.5, "#147881" }, wrap = false },
    heading = { size = 29, extra = true, colour = colours.text, align = "left" },
    value = { size = 27, extra = true, colour = colours.text, wrap = false },
    amount = { size = 56, extra = true, colour = colours.text, wrap = false },
    coins = { size = 38, extra = true, colour = colours.text, align = "left", wrap = false },
    text = { size = 22, colour = colours.second, align = "upper left", running = true },
    lines = { size = 22, colour = colours.second, align = "left", running = true }, -- one or two, in the middle of their place
    caption = { size = 19, extra = true, colour = colours.text, wrap = false },
    section = { size = 24, extra = true, colour = colours.heading, align = "left", wrap = false },
    income = { size = 25, extra = true, colour = colours.built, align = "left", wrap = false },
    tab = { size = 25, extra = true, colour = colours.second, wrap = false },
    tab_now = { size = 25, extra = true, colour = "#FFFFFF", outline = { 2.5, "#12737B" }, wrap = false },
    count = { size = 22, extra = true, colour = "#FFFFFF", wrap = false },
}

-- The text on a button of that colour.
function button_type(kind, size)
    local outline = buttons[kind].outline
    return { size = size or 29, extra = true, wrap = false, colour = outline and "#FFFFFF" or "#67553F", outline = outline and { 2.5, outline } }
end

-- Panels -------------------------------------------------------------------------------------------------------------

-- The nine flaps of the curtain: first their shadows, so that none falls on a neighbour.
local flaps = { inset = { 0, 60, 0, 0 } }
for i = 0, 17 do
    local flap = { width = 1 / 9, at = { i % 9 / 8, 0 }, corners = { 0, 0, 20, 20 } }
    if i < 9 then flap.shadow = { 3, 6, shade(20) } else flap.fill = i % 2 == 1 and colours.flap or colours.darkFlap end
    table.insert(flaps, flap)
end

local function lined(fill)
    return {
        { at = { 0.5, 1 }, height = 52, move = { 0, 3 }, corners = { 0, 0, 26, 26 }, fill = colours.line },
        { corners = 26, fill = fill },
    }
end

-- Eight drops in a ring, each paler than the one before.
local function drops()
    local ring = { size = { 110, 110 } }
    for i = 0, 7 do
        local angle = i * math.pi / 4
        table.insert(ring, { width = 22, height = 22, corners = round, move = { 42 * math.sin(angle), -42 * math.cos(angle) },
            fill = string.format("#27AEB4%02X", 255 - (7 - i) * 30) })
    end
    return ring
end

looks = {
    dim = { fill = "#3A201EA3" },
    card = { corners = 40, fill = colours.card, shadow = { 14, 40, shade(45) } },
    panel = lined(colours.panel),
    panel_next = { inset = -5, corners = 31, border = { 5, colours.next }, fill = colours.panel },
    next = { inset = -5, corners = 31, border = { 5, colours.next } },
    panel_locked = lined(colours.locked),
    plain_card = { fill = colours.card },
    plain_panel = { corners = 26, fill = colours.panel },
    -- The curtain is the upper 110 of a card: flaps under a band.
    curtain = {
        flaps,
        { height = 84, at = { 0.5, 0 }, corners = { 40, 40, 0, 0 }, fill = colours.curtain },
    },
    awning = { flaps, { height = 84, at = { 0.5, 0 }, fill = colours.curtain } },
    pill = { corners = round, fill = colours.pill, shadow = { 4, 12, shade(28) } },
    income = { corners = round, fill = "#E3F6D4", shadow = { 4, 12, shade(28) } },
    built = { corners = round, fill = "#E3F6D4" },
    chip = { corners = round, fill = colours.dark },
    dark_panel = { corners = 26, fill = colours.dark },
    bonus = { corners = round, fill = { "#FF8F78", "#F4604F" } },
    prize = { corners = round, border = { 5, "#FFC247" }, fill = colours.pill, shadow = { 4, 12, shade(28) } },
    banner = { corners = round, border = { 5, "#FFFFFF" }, fill = { "#FFDC68", "#FFBE3A" }, shadow = { 5, 12, shade(32) } },
    dock = { corners = { 40, 40, 0, 0 }, fill = colours.card, shadow = { -4, 16, shade(25) } },
    stamp = { turn = 4, corners = 24, border = { 5, "#FFC247" }, fill = "#FFF6DA", { text = "MAX", type = { size = 34, extra = true, colour = "#A8650A" } } },

    bar_track = { corners = round, fill = colours.track },
    bar_fill = { grows = true, corners = round, fill = colours.gold,
        { inset = { 8, 4, 8, 0 }, at = { 0.5, 0 }, height = 0.275, corners = round, fill = "#FFFFFF80" } },
    tabs = { corners = round, fill = "#EBD9BC" },
    tab = { corners = round, fill = { "#4CCBCB", "#27AEB4" } },
    toggle_on = { corners = round, fill = "#57BC31", inner = { 3, 6, shade(25) } },
    toggle_off = { corners = round, fill = "#D5C8B5", inner = { 3, 6, shade(25) } },
    -- HUD: a picture on a white-framed badge, its caption below, and the button that is raised out of the dock.
    hud_badge = { corners = 28, border = { 5, "#FFFFFF" }, fill = { "#FFE9A8", "#FFC95C" }, shadow = { 5, 12, shade(32) } },
    hud_caption = { corners = round, fill = colours.pill, shadow = { 2, 6, shade(28) } },
    hud_round = { corners = round, border = { 5, "#FFFFFF" }, fill = { "#FFF9EE", "#F6E5D0" }, shadow = { 4, 12, shade(28) } },
    hud_build = {
        { inset = { 0, 6, 0, -6 }, corners = 36, fill = "#3E9422", shadow = { 5, 12, shade(32) } },
        { corners = 36, border = { 6, "#FFFFFF" }, fill = { "#8ADB52", "#57BC31" } },
        { inset = { 12, 11, 12, 0 }, at = { 0.5, 0 }, height = 42, corners = 19, fill = "#FFFFFF33" },
    },
    task = { corners = 36, fill = colours.pill, shadow = { 4, 12, shade(28) } },
    -- The dim of a page begins below the coins and diamonds, which stay bright.
    page_dim = { { inset = { 0, 134, 0, 0 }, height = 70, at = { 0.5, 0 }, fill = { "#3A201E00", "#3A201EA3" } }, { inset = { 0, 204, 0, 0 }, fill = "#3A201EA3" } },
    round_button = {
        { inset = { 0, 4, 0, -4 }, corners = round, fill = "#178891" },
        { corners = round, fill = { "#4CCBCB", "#27AEB4" } },
        { inset = { 6, 5, 6, 0 }, at = { 0.5, 0 }, height = 0.43, corners = 19, fill = "#FFFFFF33" },
    },
    knob = { corners = round, fill = "#FFFFFF", shadow = { 2, 6, shade(35) } },
    dot = { corners = round, border = { 4, "#FFFFFF" }, fill = colours.dot, shadow = { 2, 6, shade(32) } },
    -- A particle of a page, to be coloured.
    puff = { size = { 64, 64 }, { inset = 22, corners = round, fill = "#FFFFFF", shadow = { 0, 16, "#FFFFFF" } } },
    page_dot = { corners = round, fill = "#E2CDAD" },
    page_dot_now = { corners = round, fill = "#FFA61A" },
    scroll_bar = { corners = round, fill = "#DFCBAA" },
    -- Over the icon of a level that is not reached; it also covers the corners of the icon's foot.
    veil = { corners = { 0.5, 0.5, 0.2, 0.2 }, fill = "#FFFFFF94" },
    rays = { rays = 12, fill = { "#FFE3A0", "#FFE3A000" } },
    -- Around the thing to be touched: everything else is dim.
    hole = {
        { corners = 44, around = 4000, fill = "#3A201EA3" }, { inset = -6, corners = 50, border = { 6, "#FFFFFF" } },
    },

    close = {
        { inset = { 0, 5, 0, -5 }, corners = round, fill = "#CC4436", shadow = { 4, 12, shade(32) } },
        { corners = round, border = { 5, "#FFFFFF" }, fill = { "#FF8F78", "#F4604F" } },
        cross("#FFFFFF"),
    },
    tick = tick(colours.tick),
    play_white = play_sign("#FFFFFF", "#FF9023"),
    play_orange = play_sign("#FF9023", "#FFFFFF"),
    waiting = drops(),
    left = arrow("#FFFFFF", true),
    right = arrow("#FFFFFF"),
}
for name, kind in pairs(buttons) do
    looks["button_" .. name] = button(kind[1], kind[2], kind.lip, 6)
    looks["button_" .. name .. "_held"] = with(button(kind[1], kind[2], kind.lip, 2), { move = { 0, 4 } })
end

-- Icons --------------------------------------------------------------------------------------------------------------

local tiers = {
    { "#C8895A", "#9E6238" }, { "#6CCB7A", "#3FA457" }, { "#5DB4F5", "#2F84CF" },
    { "#B98AEF", "#8955CC" }, { "#FFCF4A", "#EE9E14" }, { "#FF7B78", "#DB3F4C" },
}
local iconShadow = { 4, 9, shade(28) }

-- A picture alone.
function glyph(picture, fields) return with({ size = { 136, 128 }, glyph = picture }, fields) end

-- A picture on a square with round corners.
function badge(picture, ground, fields)
    return with({ size = { 100, 100 }, corners = 26, fill = ground, { width = 0.68, glyph = picture } }, fields)
end

-- A round medal: ring, ground and picture; `marks` lie over it.
function medal(picture, ground, ring, marks)
    return {
        size = { 100, 100 }, corners = round, border = { 8, ring }, fill = "#FFFFFF", shadow = iconShadow,
        { inset = 10.5, corners = round, fill = ground },
        { width = 0.65, move = { 0, -1.3 }, glyph = picture },
        marks,
    }
end

local services = {
    shower = { { "#D9F7FA", "#9FE3EA" }, "🚿", "🧼", "🧴", "🛁", "⛲", "🌈" },
    scrubbing = { { "#FFE9D2", "#FFC998" }, "🧽", "🧤", "🪥", "🫧", "🧖", "✨" },
    sauna = { { "#FFE3D0", "#F9B68C" }, "♨️", "🪵", "🪨", "🔥", "🌋", "☀️" },
    dining = { { "#FFE2DA", "#FFB3A0" }, "🍜", "🥟", "🍱", "🍣", "🍲", "🦞" },
    massage = { { "#EFE6FF", "#CDB6F3" }, "💆", "👐", "🦶", "🛏️", "🕯️", "🪷" },
    arcade = { { "#E0E9FF", "#AEC3F7" }, "🕹️", "🎯", "👾", "🎮", "🎰", "🏆" },
    dance = { { "#FFE0EE", "#F9AFCF" }, "💃", "🎭", "🎺", "🩰", "🎪", "🌟" },
    bar = { { "#FFF0C9", "#F8D27A" }, "🍹", "🍺", "🍷", "🍸", "🥃", "🍾" },
    cinema = { { "#DDE4F2", "#A9B8D6" }, "🍿", "🎟️", "📽️", "🎬", "🎥", "🌌" },
    club = { { "#E9DDFB", "#BCA0EB" }, "🪩", "📻", "💿", "🎧", "🎛️", "🎆" },
    karaoke = { { "#FFDDE6", "#F7A6BC" }, "🎤", "🎵", "🔊", "🎸", "🎹", "👑" },
}

-- Level band 1 to 24 of a service: the tier gives ring and picture, the step within it the white dots at the foot.
function band(service, level)
    local tier, step = (level - 1) // 4 + 1, (level - 1) % 4 + 1
    local ring, ground = tiers[tier], services[service][1]
    local foot = { at = { 0.5, 1 }, width = 0.74, height = 0.18, corners = 9, fill = ring[2] }
    for i = 1, 4 do
        foot[i] = { width = 12, height = 12, corners = round, move = { (i - 2.5) * 15.8, 0 }, fill = i <= step and "#FFFFFF" or "#00000038" }
    end
    return medal(services[service][tier + 1], ground, ring, foot)
end

-- The sign of a service in lists.
function service_badge(service, fields) return badge(services[service][2], services[service][1], fields) end

slotGrounds = { { "#E5F7E4", "#B4E3B4" }, { "#E0F1FF", "#A9D5F6" }, { "#F2E6FF", "#D2B5F5" }, { "#FFF1CF", "#FFD57C" } }

-- A decoration: frame and stars tell its look 1 to 5, the ground its slot 0 to 3.
function decoration(picture, slot, look)
    local icon = {
        size = { 100, 100 }, corners = 28, border = { 6.6, tiers[look] }, fill = slotGrounds[slot + 1], shadow = iconShadow,
        { width = 0.68, move = { 0, -5 }, glyph = picture },
    }
    local size, step = table.unpack(look < 4 and { 20, 19.3 } or look == 4 and { 17.5, 16 } or { 16.5, 14.9 })
    for i = 1, look do
        table.insert(icon, star({ width = size, height = size, at = { 0.5, 1 }, move = { (i - (look + 1) / 2) * step, -1 } }))
    end
    return icon
end
