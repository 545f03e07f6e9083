-- Chests with fragments of decorations: buying them, opening them one by one, and what ten of them held.

local middle = { 0.5, 0.5 }
local round = 1000

-- Paper and ribbon of the gift of each house: bamboo, porcelain, silk, pearl, gold, and the dragon's.
local papers = {
    { { "#C4E28C", "#86BA52" }, { "#FFE07A", "#FFB93A" } }, { { "#FFFFFF", "#D5E6F8" }, { "#6DB6F7", "#3480D2" } },
    { { "#F59CCB", "#CF5FA2" }, { "#FFF0F7", "#FFC9E2" } }, { { "#FBF7FF", "#D3C7F0" }, { "#C09AF3", "#8D5FD3" } },
    { { "#FFE27C", "#F0A61C" }, { "#FF8A78", "#E04A3F" } }, { { "#F56A58", "#C12F30" }, { "#FFE27C", "#F0A61C" } },
}

-- A gift of 240 x 250 whose lid can fly off. The page shows the one of its house, in "body" and in "lid".
local function gift(name, x, y, size, more)
    local bodies, lids = node("body", { 20, 96, 200, 132 }), node("lid", { 4, 56, 232, 54 })
    for i, paper in ipairs(papers) do
        local face, ribbon = table.unpack(paper)
        local function loop(x, turn) return panel("", { x, -52, 92, 62 }, { turn = turn, corners = round, fill = ribbon[2], border = { 17, ribbon[1] } }) end
        bodies[i] = panel(tostring(i), { 0, 0, 200, 132 }, { corners = { 0, 0, 18, 18 }, fill = face }, {
            active = i == 1,
            panel("", { 76, 0, 48, 132 }, { fill = ribbon }), panel("", { 0, 0, 200, 10 }, { fill = "#4E332B33" }),
        })
        lids[i] = node(tostring(i), { 0, 0, 232, 54 }, {
            active = i == 1,
            loop(30, -16), loop(110, 16),
            panel("", { 0, 0, 232, 54 }, { corners = 18, fill = face, shadow = { 4, 8, "#4E332B40" } }),
            panel("", { 10, 6, 212, 14 }, { corners = round, fill = "#FFFFFF4D" }),
            panel("", { 88, 0, 56, 54 }, { fill = ribbon }), panel("", { 92, -34, 48, 46 }, { corners = 20, fill = ribbon[1] }),
        })
    end
    return node(name, { x, y, 240, 250 }, with({ scale = size, panel("", { 4, 216, 232, 28 }, { corners = round, fill = "#4E332B40" }), bodies, lids }, more or {}))
end

---- Buying

local function sample(x, y, sprite) return picture("", { x, y, 100, 100 }, "UIAtlas/Bath_zs_icon/" .. sprite) end

local function offer(x, title, coins, diamonds)
    local function price(name, y, kind) return pay_button(name, { x + 20, y, 266, 92, to = middle, text = 36 }, kind) end
    return {
        panel("", { x, 712, 306, 296, to = middle }, "looks/panel", {
            row("", { 8, 16, 290, 44 }, 8, {
                picture("", { 0, 0, 40, 44 }, glyph("🎁")), label("", { 0, 0, 0, 44, fit = true }, title, with(types.heading, { align = "centre", wrap = false })),
            }),
        }),
        price(coins, 782, "coin"), price(diamonds, 894, "diamond"),
    }
end

local function chip(name, place, text, size)
    return label(name, with(place, { fit = true }), text, { size = size, extra = true, colour = colours.onDark, wrap = false },
        { Panel = { look = { inset = { -34, 0, -34, 0 }, looks.chip } } })
end

local buying = card_page(196, 930, { title = "", close = false }, with({
    name = "diamondreward",
    section("offer", {
        shine({ 24, 306, 672, 400 }),
        sample(76, 346, "zs02_lv02"), sample(54, 480, "zs01_lv01"), sample(544, 346, "zs03_lv04"), sample(566, 480, "zs04_lv05"),
        gift("gift", 240, 358, 0.98, { Animation = { default = "wait", playAutomatically = true, clips = { wait = { loop = true, length = 3,
            { "", "turn", { 0, 0 }, { 0.1, 4 }, { 0.25, -4 }, { 0.4, 3 }, { 0.5, 0 }, { 3, 0 } },
            { "lid", "move", { 0, { 0, 0 } }, { 0.2, { 0, 9 }, "OutQuad" }, { 0.45, { 0, 0 }, "InSine" }, { 3, { 0, 0 } } },
        } } } }),
        chip("", { 120, 1042, 480, 52 }, "#chest_tips", 23),
    }),
    chip("tips1", { 220, 626, 280, 60, to = middle }, "", 28),
    node("Image", { 100, 202, 520, 84, to = middle }, { label("title", { 0, 0, 520, 84 }, "", types.title) }),
    close_button("close", 196),
}, offer(46, "#chest_open1", "m1xButton", "d1xButton"), offer(368, "#chest_open10", "m10xButton", "d10xButton")))

-- Another draw for an advert.
local function reroll(y) return advert_button("Button_re", { 46, y, 300, 104, to = middle }, "#chest_button1") end

---- Opening

-- Behind the card when it turns over: the rarer, the more. The page switches one of them on.
local rarities = {
    [0] = { "#9BE07C", rays = 0, sparks = 12 }, { "#6CC0FF", rays = 420, sparks = 20 }, { "#C79BFF", rays = 620, sparks = 34 }, { "#FFD23F", rays = 900, sparks = 60 },
}
local function feast(slot)
    local rare = rarities[slot]
    local all = node(tostring(slot), { 360, 450, 1, 1 }, {
        active = false,
        Animation = { default = "shine", playAutomatically = true, clips = { shine = {
            { "rays", "scale", { 0, 0.1 }, { 0.25, 1.12, "OutQuad" }, { 0.4, 1, "InOutSine" } },
            { "rays", "turn", { 0, 0 }, { 20, -240 } },
        } } },
        panel("rays", { -rare.rays / 2, -rare.rays / 2, rare.rays, rare.rays }, { rays = 12, fill = { rare[1], rare[1] .. "00" } }),
        node("", { 0, -60, 1, 1 }, { Particles = { kind = "sparks", burst = rare.sparks, life = 0.9, speed = 300 + 110 * slot, size = 11 + 2 * slot,
            spread = { 130, 160, 0 }, picture = "looks/spark", loop = false, playOnAwake = true } }),
    })
    if slot >= 2 then
        table.insert(all, node("", { 0, -40, 1, 1 }, { Particles = { kind = "sparks", burst = slot == 3 and 70 or 30, life = 1.5, speed = 720, size = 11, spread = { 160, 40, 0 },
            colour = { "#FF5F6D", "#FFC93C", "#35BFC0", "#8ADB52", "#B98AEF", "#FF8FB8" }, picture = "looks/paper", loop = false, playOnAwake = true } }))
    end
    return all
end

-- The card leaves the gift with its back to the player and turns over at `turn`.
local function opening(from, turn)
    return {
        { "zswcard", "move", { from, { 0, -440 } }, { turn, { 0, 0 }, "OutBack" } },
        { "zswcard", "scale", { from, { 0, 0, 1 } }, { from + 0.01, { 0.3, 0.3, 1 } }, { turn - 0.05, { 1, 1, 1 }, "OutQuad" }, { turn + 0.05, { 0.03, 1.06, 1 }, "InSine" },
            { turn + 0.16, { 1.12, 1.12, 1 }, "OutSine" }, { turn + 0.26, { 1, 1, 1 }, "InOutSine" } },
        { "zswcard/back", "active", { turn + 0.05, true }, { turn + 0.05, false } },
        { "feast", "active", { turn + 0.06, false }, { turn + 0.06, true } },
        { "chestbg/chest/lid", "move", { from - 0.05, { 0, 0 } }, { from + 0.1, { 0, 130 }, "OutQuad" }, { turn + 0.25, { 0, 0 }, "InSine" } },
        { "chestbg/chest/lid", "turn", { from - 0.05, 0 }, { from + 0.1, 16 }, { turn + 0.25, 0 } },
    }
end
local squeezed, jumps = { 1.14, 0.84, 1 }, { 0.9, 1.16, 1 }
local first, later = opening(0.5, 0.74), opening(0.16, 0.36)
table.insert(first, { "chestbg/chest", "scale", { 0, { 0.6, 0.6, 1 } }, { 0.12, { 1, 1, 1 }, "OutBack" }, { 0.24, squeezed }, { 0.32, jumps }, { 0.42, { 1.2, 0.76, 1 } }, { 0.52, jumps, "OutQuad" }, { 0.7, { 1, 1, 1 } } })
table.insert(first, { "chestbg/chest", "turn", { 0.1, 0 }, { 0.18, 7 }, { 0.26, -7 }, { 0.34, 8 }, { 0.42, 0 } })
table.insert(later, { "chestbg/chest", "scale", { 0, { 1, 1, 1 } }, { 0.1, squeezed }, { 0.18, jumps, "OutQuad" }, { 0.34, { 1, 1, 1 } } })

-- A card gives one fragment.
local function plus_one(width)
    local k = width / 158
    return panel("", { 108 * k, 4 * k, 46 * k, 32 * k }, { corners = round, fill = buttons.green }, { label("", { 0, 0, 46 * k, 32 * k }, "+1", with(types.count, { size = 22 * k })) })
end

local card = picture("zswcard", { 210, 250, 300, 391, to = middle }, "UIAtlas/bath_chest/0", with(decoration_facts(300), {
    plus_one(300),
    panel("back", { 0, 0, 300, 391 }, { corners = 40, border = { 10, "#FFFFFF" }, fill = { "#43C6C7", "#1F9BA3" }, shadow = { 6, 18, "#00000055" } }, {
        picture("", { 90, 130, 120, 120 }, glyph("🎁")),
    }),
}))

local dim = { fill = { "#3A201EF2", "#54302CF2" } }
local open = layer("chestopen", {
    active = false, Panel = { look = dim, raycast = true }, Animator = { clips = { UIchest_1 = first, UIchest_2 = later } },
    section("", {
        -- A glow is two sets of rays, one in the gaps of the other.
        panel("", { 60, 140, 600, 600 }, { rays = 10, fill = { "#FFD98A40", "#FFD98A00" } }),
        panel("", { 60, 140, 600, 600 }, { rays = 10, fill = { "#FFD98A40", "#FFD98A00" } }, { rot = { 0, 0, 18 } }),
        panel("", { -90, -10, 900, 900 }, { rays = 14, fill = { "#FFE3A02E", "#FFE3A000" } }, {
            Animation = { default = "turn", playAutomatically = true, clips = { turn = { loop = true, { "", "turn", { 0, 0 }, { 30, -360 } } } } },
        }),
    }),
    section("feast", { active = false, feast(0), feast(1), feast(2), feast(3) }),
    section("chestbg", {
        gift("chest", 240, 730, 1, { panel("numberbg", { 178, 62, 72, 60 }, "looks/dot", { label("number", { 0, 0, 72, 60 }, "", with(types.count, { size = 38 })) }) }),
    }),
    card,
    label("tips", { 110, 1010, 500, 40, to = middle }, "#chest_tips1", { size = 24, extra = true, colour = colours.onDark }, { active = false }),
    -- One chest is claimed; ten can be skipped, wherever the player taps.
    node("Button", { 374, 1080, 300, 104, to = middle }, {
        Button = {},
        panel("claim", { 0, 0, 300, 104 }, "looks/button_green", {
            Panel = { look = "looks/button_green", held = "looks/button_green_held", raycast = true },
            label("", { 12, 0, 276, 104 }, "#chest_button", button_type("green", 36)),
        }),
        node("skip", { -1374, -2080, 3048, 4264 }, { Graphic = { raycast = true }, chip("", { 1154, 2106, 412, 60 }, "#chest_tips2", 26) }),
    }),
    reroll(1080),
})

---- What ten chests held

local cell = picture("card", { 0, 0, 148, 193 }, "UIAtlas/bath_chest/0", with(decoration_facts(148), { plus_one(148) }))
cell.Animation = { default = "pop", playAutomatically = true, clips = { pop = { { "", "scale", { 0, 0.4 }, { 0.22, 1.08, "OutQuad" }, { 0.32, 1, "InOutSine" } } } } }
local held = list({ 36, 320, 648, 650 }, { cell })
held[1][1].Layout = { cell = { 148, 193 }, columns = 4, fit = true, spacing = { 11, 14 }, padding = { 11, 10, 11, 30 } }

return layer("UIchest_Bath", {
    buying, open,
    card_page(196, 930, { title = "#chest_got", close = false }, {
        name = "chestfinish", active = false,
        held,
        reroll(992),
        button("okButton", { 374, 992, 300, 104, to = middle }, "green", { label("", { 12, 0, 276, 104 }, "#chest_button", button_type("green", 36)) }),
    }),
})
