-- One service area: its level band, its figures, its three upgrades.

local small = with(types.text, { align = "left", wrap = false })
local bonus = with(types.value, { colour = "#FFFFFF" })

local function upgrade(name, y, icon, heading, text, caption, held)
    return offer(name, { 46, y, 628, 128 }, icon, heading, text, {
        price_button("Button", { 430, 19, 182, 84 }, caption, held),
        stamp({ 431, 23, 180, 84 }),
    })
end

local function turn_page(name, x, look)
    return button(name, { x, 1154, 104, 72 }, "teal", {
        node("", { 40, 19, 24, 34 }, { Panel = { look = looks[look], grey = with(looks[look], { fill = "#AE9F8B" }) } }),
    })
end

-- Bar and medal of a level band; a veil and a lock lie over a medal that is not reached.
local cell = node("iconbg1", { 0, 0, 168, 236 }, {
    panel("jindutiaobg", { 0, 87, 72, 22 }, "looks/bar_track", {
        bar("bar", { 0, 0, 72, 22 }),
    }),
    picture("Icon", { 70, 50, 96, 96 }, ""),
    label("profitnumber", { 68, 8, 100, 40 }, "", with(types.value, { colour = colours.bonus })),
    label("lv", { 68, 150, 100, 40 }, "", types.value),
    picture("", { 99, 196, 38, 33 }, with(looks.tick, { size = { 38, 33 } })),
    panel("getbg", { 70, 50, 96, 96 }, "looks/veil", {
        panel("", { 26, 140, 44, 44 }, { fill = colours.panel }),
        picture("", { 30, 143, 36, 36 }, glyph("🔒")),
    }),
})

return card_page(196, 1060, { title = "" }, {
    section("info_group", {
        panel("", { 46, 318, 628, 224 }, "looks/panel"),
        picture("icon", { 64, 332, 128, 128 }, ""),
        label("name", { 210, 332, 376, 40 }, "", types.heading),
        label("txt", { 210, 373, 372, 58 }, "", with(types.text, { line = 1.2 })),
        label("", { 210, 437, 150, 28 }, "#level", small),
        panel("Button_info", { 596, 330, 64, 64 }, "looks/round_button", {
            Panel = { look = "looks/round_button", raycast = true }, Button = {},
            label("", { 0, 0, 64, 64 }, "i", button_type("teal", 38)),
        }),
        level_bar({ 66, 474, 588, 44 }, {
            -- Its pill grows to the left with the number and moves the caption.
            label("profitnumber", { 518, -48, 60, 42, pivot = { 1, 0.5 }, fit = true }, "", bonus, {
                Panel = { look = { inset = { -16, 0, -16, 0 }, looks.bonus } },
                { Rect = { min = { 0, 0.5 }, max = { 0, 0.5 }, pivot = { 1, 0.5 }, pos = { -23, 0 }, size = { 190, 28 } },
                    Text = { text = "#upgrade_next", style = with(small, { align = "right" }) } },
            }),
        }),
        figure("price", { 46, 556, 148, 104 }, "🪙", "#price", ""),
        figure("seat", { 206, 556, 148, 104 }, "🪑", "#seat", ""),
        figure("queue", { 366, 556, 148, 104 }, "🧍", "#line", ""),
        figure("efficiency", { 526, 556, 148, 104 }, "⏱️", "#efficiency", "#efficiencypermin"),
    }),
    section("upgrade_group", {
        upgrade("price_up", 678, badge("🪙", { "#FFF0C9", "#F8D27A" }), "#upgrade_title", "#upgrade_tips", "#upgrade_btn", held),
        upgrade("seat_up", 822, badge("🪑", { "#E5F7E4", "#A5DDA5" }), "#seat_title", "#seat_tips", "#seat_btn"),
        upgrade("efficiency_up", 966, badge("⚡", { "#D9F7FA", "#9FE3EA" }), "#efficiency_title", "#efficiency_tips", "#efficiency_btn", held),
    }),
    label("", { 46, 1108, 628, 34, to = { 0.5, 0.5 } }, "#upgrade_tab", with(types.text, { align = "centre", wrap = false })),
    section("table", {
        turn_page("previousButton", 46, "left"), turn_page("nextButton", 570, "right"),
    }),
    row("label_group", { 160, 1176, 400, 28, to = { 0.5, 0.5 } }, 8, {
        node("content", { 0, 0, 27, 28 }, {
            panel("bai", { 3.5, 4, 20, 20 }, "looks/page_dot"), panel("huang", { 0, 0.5, 27, 27 }, "looks/page_dot_now"),
        }),
    }),
    with(layer("level_list", { active = false, Panel = { look = "looks/dim", raycast = true }, Button = {} }), {
        node("bg", { 24, 450, 672, 350, to = { 0.5, 0.5 } }, {
            Panel = { look = "looks/card" },
            label("title", { 40, 12, 592, 56 }, "#upgrade_unlock", with(types.heading, { size = 32, align = "centre" })),
            panel("", { 18, 70, 636, 256 }, "looks/plain_panel"),
            node("Scroll View", { 26, 78, 620, 240 }, {
                ScrollRect = { content = "Viewport/Content", horizontal = true, vertical = false }, Graphic = { raycast = true },
                node("Viewport", { 0, 0, 620, 240, pivot = { 0, 0.5 } }, {
                    { name = "Content", Rect = { min = { 0, 0.5 }, max = { 0, 0.5 }, pivot = { 0, 0.5 }, pos = { 0, 0 }, size = { 0, 240 } },
                        Layout = { fit = true, padding = { 8, 2, 24, 2 } },
                        node("iconbg", { 0, 0, 98, 236 }, { picture("Icon", { 0, 50, 96, 96 }, "") }),
                        cell,
                    },
                }),
            }),
        }),
    }),
})
