-- The world of the zoo: five islands with five places each, the first island at the foot of the page. `earned` are the
-- coins of the kinds of money.

local islands = {
    { { "#FFF3CF", "#F7DC9C" }, "🐯", "🦜", "🐢", "🐬", "🦀" },
    { { "#EEF2FA", "#C3CFE4" }, "🦚", "🐿️", "🦝", "🦢", "🐈" },
    { { "#FFE0A6", "#F3B96A" }, "🐫", "🦎", "🦂", "🐍", "🦅" },
    { { "#C9F0A8", "#8ACF68" }, "🦒", "🦓", "🐘", "🦩", "🦛" },
    { { "#FFE0EE", "#F3A9CC" }, "🦋", "🐝", "🐰", "🦄", "🐞" },
}
local middle, upper = { 0.5, 0.5 }, { 0.5, 1 }
local step = 138 -- from one place to the next
local function down(number) return number % 2 * 26 end -- the places lie in a gentle wave

-- As wide as its figure.
local function stars(place, size)
    local height = place[4]
    return panel("StarBg", place, "looks/chip", {
        Layout = { fit = true, spacing = { 4, 0 }, padding = { 7, 0, 11, 0 } },
        picture("StarIcon", { 0, 0, height - 10, height }, glyph("⭐")),
        label("StarNum", { 0, 0, 0, height, fit = true }, "", { size = size, extra = true, colour = colours.onDark, wrap = false }),
    })
end

-- A place: a round picture with its name below. The picture is the sprite of the whole node, which takes the touches.
local function place(region, number)
    local round = { corners = 1000, border = { 6, "#FFFFFF" }, fill = islands[region][1], shadow = { 5, 10, "#14788173" } }
    local sign = { width = 104, height = 104, at = { 0.5, 0 }, round, { width = 0.64, glyph = islands[region][number + 1] } }
    local name = "Scene_" .. (region - 1) * 5 + number - 1
    return picture(name, { 18 + step * (number - 1), 6 + down(number), 132, 140 }, "", {
        Image = { sprite = { size = { 132, 140 }, sign }, raycast = true }, Button = {},
        label("MapName", { -6, 106, 144, 32 }, "", with(types.caption, { size = 20, colour = "#FFFFFF", outline = { 3, "#12737B" } })),
        stars({ 16, 76, 100, 30 }, 18),
        panel("LockIcon", { 86, -4, 44, 44 }, "looks/knob", { picture("", { 8, 8, 28, 28 }, glyph("🔒")) }),
        node("TipsBubbleNode", { 66, 4, 1, 1 }),
        label("Perfecttext", { 10, 76, 112, 32 }, "#zoo_complete", with(types.count, { size = 20 }), {
            active = false, Panel = { look = "looks/tab" },
        }),
    })
end

-- An island has a hill below each place, on a pale shore. While it is closed, clouds lie over it.
local function island(region)
    local ground = islands[region][1]
    local group = node("SceneGroup_" .. region, { 0, 856 - 174 * (region - 1), 720, 174, to = middle })
    for shore = 12, 0, -12 do
        for number = 1, 5 do
            local hill = { 14 + step * (number - 1) - shore, 14 + down(number) - shore, 140 + 2 * shore, 116 + 2 * shore }
            table.insert(group, panel("", hill, { corners = 58 + shore, fill = shore > 0 and "#FFFFFF4D" or ground[2] }))
        end
    end
    for number = 1, 5 do table.insert(group, place(region, number)) end

    local clouds = { size = { 720, 172 }, { corners = 40, fill = ground }, { corners = 40, fill = "#D9F3F2D0" } }
    for _, number in ipairs({ 1, 2, 4, 5 }) do
        local shade = { glyph = islands[region][number + 1], grey = true, alpha = 0.3 }
        table.insert(clouds, with(shade, { width = 88, height = 83, at = { 0, 0.5 }, move = { 40 + step * (number - 1), 0 } }))
    end
    table.insert(group, picture("BigLock", { 0, 1, 720, 172 }, clouds, {
        active = false, picture("", { 325, 20, 70, 70 }, glyph("🔒")), stars({ 286, 98, 148, 50 }, 33),
    }))
    return group
end

-- Signs that the page copies to places: a bubble that hops, and coins that were earned there.
local function bubble(name, text, fill, colour)
    local tip = { width = 20, height = 14, at = { 0.5, 1 }, move = { 0, 12 }, points = { 0, 0, 1, 0, 0.5, 1 }, fill = fill }
    return label(name, { 300, 640, 120, 40, to = middle, fit = true }, text, { size = 23, extra = true, colour = colour, wrap = false }, {
        active = false, Panel = { look = { inset = { -16, 0, -16, 0 }, { corners = 1000, fill = fill }, tip } },
        Animation = { default = "hop", playAutomatically = true, clips = { hop = { loop = true,
            { "", "move", { 0, { 0, 0 } }, { 0.45, { 0, 10 }, "InOutSine" }, { 0.9, { 0, 0 }, "InOutSine" } },
        } } },
    })
end
local function earned(name)
    return node(name, { 300, 640, 120, 60, to = middle }, with(thrown("looks/spark", 10, 9, 20, true), {
        active = false,
        node("UIFlutterText", { 0, 0, 120, 60 }, {
            label("Text", { 0, 0, 120, 60 }, "", button_type("orange", 28), { Animator = { clips = { UINumber = {
                { "", "move", { 0, { 0, 0 } }, { 0.9, { 0, 50 }, "OutQuad" } }, { "", "alpha", { 0, 1 }, { 0.7, 1 }, { 0.9, 0 } },
            } } } }),
        }),
    }))
end

return layer("UIMap", {
    layer("MapBg", {
        Panel = { look = { fill = { "#7FE0E0", "#2FB3BD" } }, raycast = true },
        wide_curtain(0, upper),
        node("MoneyGroup", { 0, 0, 720, 170, to = upper }, {
            counter("Money_1", { 36, 20, 240, 60 }, "🪙", 34, "Text", {
                panel("", { 0, 70, 190, 42 }, "looks/income"),
                label("MText", { 16, 70, 158, 42 }, "", with(types.income, { align = "centre" })),
                picture("GoldIcon", { -22, -8, 76, 76 }, glyph("🪙")),
            }),
            counter("Money_2", { 320, 20, 130, 60 }, "⭐", 27, "Text"), counter("Money_3", { 494, 20, 130, 60 }, "💎", 27, "Text"),
        }),
        panel("CloseButton", { 634, 12, 76, 76, to = { 1, 1 } }, "looks/close", { Panel = { look = "looks/close", raycast = true }, Button = {} }),
        text_button("GetIntoButton", { 64, 1156, 592, 104, to = middle }, "green", "#zoo_map_go", 38),
        island(1), island(2), island(3), island(4), island(5),
    }),
    panel("SceneInfo", { 110, 1096, 500, 104, to = middle }, "looks/card", {
        CanvasGroup = {},
        label("NameText", { 20, 8, 460, 46 }, "", with(types.value, { size = 32 })),
        label("SceneTipsText", { 20, 50, 460, 48 }, "", with(types.text, { align = "centre" })),
    }),
    bubble("TipsBubble", "#zoo_new", "#FF6B55", "#FFFFFF"), bubble("TipsPointer", "#zoo_here", "#FFD65A", colours.text),
    picture("Shadow", { 300, 640, 132, 140, to = middle }, { size = { 132, 140 }, { width = 104, height = 104, at = { 0.5, 0 }, corners = 1000, fill = "#FFFFFF" } }, { active = false }),
    earned("CoinEffect"), earned("CoinEffect_3"), earned("CoinEffect_2"), earned("CoinEffect_4"), earned("CoinEffect_5"),
})
