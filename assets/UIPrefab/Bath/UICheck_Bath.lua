-- The check-out counters, and a cell that hires the next cashier.

local small = with(types.text, { size = 20, align = "left", wrap = false })
local value = with(types.value, { size = 25, align = "left" })
local ground = { "#FFE9D2", "#FFC998" }

local cells = {}
for i = 0, 7 do
    table.insert(cells, panel("casher_" .. i, { 0, 0, 628, 136 }, "looks/panel", {
        picture("", { 14, 11, 90, 90 }, badge("💁", ground)),
        panel("numberbg", { 6, 5, 34, 34 }, "looks/tab", { label("number", { 0, 0, 34, 34 }, tostring(i + 1), types.count) }),
        panel("lvbg", { 10, 91, 98, 32 }, "looks/chip", {
            label("", { 10, 0, 50, 32 }, "#level", { size = 18, colour = colours.onDark, align = "left", wrap = false }),
            label("lv", { 56, 0, 32, 32 }, "", { size = 21, extra = true, colour = colours.onDark, align = "right", wrap = false }),
        }),
        label("", { 122, 8, 304, 38 }, "#casher_" .. (i + 1), with(types.heading, { size = 26, wrap = false })),
        node("nowefficiency", { 122, 51, 160, 76 }, {
            label("", { 0, 0, 160, 28 }, "#efficiency_casher", small),
            label("number", { 0, 32, 160, 36 }, "#efficiencypermin", value),
        }),
        node("jindutiaobg", { 296, 51, 130, 76 }, {
            label("", { 0, 0, 130, 28 }, "#line_number", small),
            node("content", { 0, 32, 130, 36 }, { label("Text", { 0, 0, 130, 36 }, "", value) }),
        }),
        price_button("Button_" .. i, { 436, 24, 176, 84 }, "#upgrade_btn", held),
        stamp({ 436, 26, 176, 84 }),
    }))
end
table.insert(cells, offer("casheradd", { 0, 0, 628, 128 }, badge("🙋", { "#E5F7E4", "#A5DDA5" }), "#casher_addtitle", "#casher_addtips", {
    panel("next", { 0, 0, 628, 128 }, "looks/next"),
    price_button("Button", { 436, 20, 176, 84 }),
    node("lvmax", { 436, 23, 176, 84 }, { active = false,
        panel("max", { 0, 0, 176, 84 }, "looks/stamp"),
        panel("lock", { 56, 10, 64, 64 }, looks.knob, { picture("", { 13, 13, 38, 38 }, glyph("🔒")) }),
    }),
}))

return card_page(196, 1060, { title = "#casher_title" }, {
    label("", { 60, 312, 600, 36, to = { 0.5, 0.5 } }, "#casher_tips", with(types.text, { align = "centre", wrap = false })),
    section("info_group", {
        figure("casher", { 46, 354, 306, 104 }, "🧑‍💼", "#casher_number", ""),
        panel("jindutiaobg", { 368, 354, 306, 104 }, "looks/panel", {
            row("", { 4, 14, 298, 30 }, 5, {
                picture("", { 0, 0, 27, 30 }, glyph("⏱️")), label("", { 0, 0, 0, 30, fit = true }, "#efficiency_casher_total", with(small, { size = 22 })),
            }),
            node("content", { 8, 50, 290, 40 }, { label("Text", { 0, 0, 290, 40 }, "#efficiencypermin", types.value) }),
        }),
    }),
    list({ 36, 466, 648, 776 }, cells),
})
