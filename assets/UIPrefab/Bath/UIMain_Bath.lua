-- The main page: counters on top, offers at the sides, the task and the dock below.

local upperRight, lowerLeft, lowerRight, lowerMiddle = { 1, 1 }, { 0, 0 }, { 1, 0 }, { 0.5, 0 }

local function dot(x, y) return panel("TipsRed", { x, y, 30, 30 }, "looks/dot", { active = false }) end
-- What is left for today: up to 120 gift boxes.
local function count(x)
    return panel("TipsRed", { x, -14, 36, 34 }, "looks/dot", {
        Layout = { fit = true, padding = { 12, 0, 12, 0 } },
        label("Text1", { 0, 0, 0, 34, fit = true }, "", types.count),
    })
end

-- A square at the edge of the screen, with a caption that hangs over its foot.
local function caption(name, text)
    return label(name, { 0, 72, 88, 30, fit = true }, text, types.caption, { Panel = { look = { inset = { -11, 0, -11, 0 }, looks.hud_caption } } })
end
local function badge(name, place, icon, ground, more)
    return panel(name, place, with(looks.hud_badge, { fill = ground }), with({
        Panel = { look = with(looks.hud_badge, { fill = ground }), raycast = true }, Button = {},
        picture("", { 15, 12, 58, 54 }, glyph(icon)),
    }, more))
end
local amber, coral, violet, green = { "#FFE9A8", "#FFC95C" }, { "#FFC7B8", "#FF9C8C" }, { "#E6D9FF", "#C3A8F2" }, { "#D3F2C0", "#9ADB84" }

-- An advert that offers itself: it slides in from the edge and then rocks from time to time.
local function offered(name, child, y, icon, title)
    return node(name, { 616, y, 88, 88, to = upperRight }, {
        node(child, { 0, 0, 88, 88 }, {
            Animator = { clips = {
                UiSetMainShow_1 = { { "", "move", { 0, { 130, 0 } }, { 0.35, { 0, 0 }, "OutBack" } } },
                UiSetMainShow_2 = { loop = true, length = 2.6, { "", "turn", { 0, 0 }, { 0.1, 8 }, { 0.3, -8 }, { 0.5, 6 }, { 0.6, 0 }, { 2.6, 0 } } },
            } },
            badge("Icon", { 0, 0, 88, 88 }, icon, amber, {
                panel("", { -8, -8, 32, 26 }, "looks/play_orange"),
                caption("", title),
            }),
        }),
    })
end

-- A counter: its picture lies over the left end of a pill, a change rises beside it.
local function counter(name, place, icon, size, state, change)
    return solid_panel(name, place, "looks/pill", {
        label("GoldText", { 60, 0, place[3] - 72, 60, pivot = { 0, 0.5 } }, "", with(types.coins, { size = size })),
        picture("Icon", { -22, -8, 76, 76 }, glyph(icon), { Image = { sprite = glyph(icon), raycast = true }, Button = {} }),
        label("WaveText", change, "", with(types.coins, { size = 31, colour = "#4BA82B", outline = { 3.5, "#FFFFFF" } }), {
            Animator = { clips = { [state] = {
                { "", "move", { 0, { 0, -14 } }, { 1, { 0, 6 }, "OutQuad" } }, { "", "alpha", { 0, 1 }, { 0.8, 1 }, { 1, 0 } },
            } } },
        }),
    })
end

local function running(name, y, icon, title, time)
    return panel(name, { 476, y, 228, 42, to = lowerRight }, "looks/chip", {
        active = false,
        picture("", { 10, 6, 30, 30 }, glyph(icon)),
        label("", { 46, 0, 76, 42 }, title, { size = 21, colour = colours.onDark, align = "left", wrap = false }),
        label(time, { 120, 0, 94, 42 }, "", { size = 22, extra = true, colour = colours.onDark, align = "right", wrap = false }),
    })
end

local function door(name, x, icon, ground, title)
    return node(name, { x, 1130, 100, 140, to = lowerMiddle }, {
        Graphic = { raycast = true }, Button = {},
        picture("", { 10, 4, 80, 80 }, { size = { 80, 80 }, corners = 22, fill = ground, { width = 0.68, glyph = icon } }),
        label("", { -12, 88, 124, 34 }, title, with(types.caption, { size = 23 })),
        dot(74, -6),
    })
end

-- Its place, until there is something behind it. A tap says what it waits for.
local function locked_door(name, x, icon, title)
    return node(name, { x, 1130, 100, 140, to = lowerMiddle }, {
        Graphic = { raycast = true }, Button = {},
        picture("", { 10, 4, 80, 80 }, { size = { 80, 80 }, corners = 22, fill = "#F3E6CF", { width = 0.68, glyph = icon }, { corners = 22, fill = "#FBF1DFB0" } }),
        picture("", { 62, 54, 30, 30 }, glyph("🔒")),
        label("", { -12, 88, 124, 34 }, title, with(types.caption, { size = 23, colour = colours.second })),
    })
end

local function tester(name, x, title) return text_button(name, { x, 0, 150, 64 }, "teal", title, 22) end

return layer("UIMain_Bath", {
    layer("MoneyGroup", {
        counter("MoneyNumber", { 36, 20, 256, 60 }, "🪙", 38, "WaveText", { 226, 68, 220, 44 }),
        solid_panel("MoneyST", { 36, 90, 214, 42 }, "looks/income", {
            label("SText", { 54, 0, 154, 42 }, "", types.income),
            picture("Icon", { 10, 3, 36, 36 }, glyph("📈"), { Image = { sprite = glyph("📈"), raycast = true }, Button = {} }),
        }),
        counter("DiamondNumber", { 344, 20, 176, 60 }, "💎", 32, "WaveText_Diamond", { 60, 68, 160, 44 }),
        node("taskwanc", { 180, 150, 360, 66, to = { 0.5, 1 } }, {
            Canvas = { order = 100 },  -- over the page on which the task was finished
            panel("taskfinish", { 0, 0, 360, 66 }, "looks/banner", {
                picture("", { 30, 13, 40, 40 }, glyph("🎉")),
                label("task", { 74, 0, 256, 66 }, "#task_finish", with(types.value, { size = 31 })),
            }),
        }),
    }),
    layer("SetMainShow", {
        layer("UpButtonGroup", {
            { name = "dock", Rect = { min = { 0, 0 }, max = { 1, 0 }, pivot = { 0.5, 0 }, pos = { 0, 0 }, size = { 0, 162 } },
                Panel = { look = "looks/dock", raycast = true } },
            door("NewcityBtn", 24, "🏙️", { "#DCEBFF", "#A9CBF6" }, "#newcity_title"),
            locked_door("ZSLocked", 162, "🪴", "#main_dcbtn"),
            door("ZSButton", 162, "🪴", { "#E0F6DC", "#AEE3A8" }, "#main_dcbtn"),
            door("SuperButton", 458, "🚀", { "#FFEBD0", "#FFC98C" }, "#superupgrade_title"),
            door("ZLButton", 596, "📊", { "#EDE2FF", "#CDB6F3" }, "#overview_title"),
            panel("BuildUpButton", { 298, 1092, 124, 116, to = lowerMiddle }, "looks/hud_build", {
                Panel = { look = "looks/hud_build", raycast = true }, Button = {},
                picture("", { 26, 20, 72, 72 }, glyph("🔨")),
                label("", { -20, 126, 164, 36 }, "#Build_title", with(types.caption, { size = 25 }), { Graphic = { raycast = true } }),
                dot(104, -8),
            }),
            panel("SetButton", { 628, 12, 76, 76, to = upperRight }, "looks/hud_round", {
                Panel = { look = "looks/hud_round", raycast = true }, Button = {}, picture("", { 13, 13, 50, 50 }, glyph("⚙️")),
            }),
            panel("TaskButton", { 16, 990, 448, 88, to = lowerLeft }, "looks/task", {
                Panel = { look = "looks/task", raycast = true }, Button = {},
                picture("", { 10, 10, 68, 68 }, { size = { 68, 68 }, corners = 20, fill = { "#D9F7FA", "#9FE3EA" }, { width = 0.68, glyph = "📋" } }),
                label("tasktitle", { 92, 8, 340, 38 }, "", with(types.heading, { size = 27 })),
                panel("", { 92, 50, 204, 24 }, "looks/bar_track"),
                bar("bar", { 92, 50, 204, 24 }),
                label("tasktarget", { 302, 44, 134, 36 }, "", types.value),
                dot(426, -10),
            }),
            badge("SpinButton", { 16, 232, 88, 88 }, "🎡", amber, { caption("Text", ""), count(66) }),
            badge("chestButton", { 16, 360, 88, 88 }, "🎁", coral, { count(66) }),
            badge("diamondButton", { 16, 488, 88, 88 }, "💎", violet, {
                panel("", { -14, 72, 116, 30 }, "looks/hud_caption"), label("Text", { -8, 72, 104, 30 }, "", types.caption),
            }),
            badge("Profit*2Button", { 616, 232, 88, 88, to = upperRight }, "💰", green, {
                node("ButtonText", { 0, 0, 88, 88 }, { caption("time", "") }),
            }),
            offered("QuickMoney", "QuickmoneyBtn", 360, "💸", "#quickmoney_yes"),
            offered("speed", "speedBtn", 488, "⚡", "#speed_buff"),
            offered("keliuliang", "keliuliangBtn", 616, "🚌", "#passengers_buff"),
        }),
        node("Debug", { 30, 720, 660, 160 }, {
            tester("Btn_moneyx2", 0, "🪙 x3"), tester("Btn_money0", 165, "🪙 0"),
            tester("Btn_diamondx2", 330, "💎 x3"), tester("Btn_diamond0", 495, "💎 0"),
            node("GM", { 0, 84, 645, 64 }, {
                text_button("Button", { 495, 0, 150, 64 }, "orange", "OK", 24),
                panel("InputField", { 0, 0, 480, 64 }, "looks/pill", {
                    Panel = { look = "looks/pill", raycast = true }, InputField = { label = "Text" },
                    label("Text", { 24, 0, 432, 64 }, "", types.heading),
                }),
            }),
        }),
    }),
    running("speedbuff", 990, "⚡", "#speed_buff", "speedBuffRTText"),
    running("passengersbuff", 1036, "👥", "#passengers_buff", "passengersRTText"),
})
