-- Upgrades for diamonds that stay for good. The page copies the one cell.

local height = 160

local cell = panel("city_0", { 0, 0, 628, height }, "looks/dark_panel", {
    picture("icon", { 16, 14, 96, 96 }, ""),
    node("lvtxt", { 16, 116, 96, 32 }, {
        node("Image", { 18, 0, 60, 32 }, { Panel = { look = { corners = 16, fill = "#FFFFFF" }, colour = "#FFF3DF40" } }), -- the page colours it
        label("lvnumber", { 18, 0, 60, 32 }, "", { size = 23, extra = true, colour = colours.onDark, wrap = false }),
    }),
    label("name", { 128, 12, 300, 38 }, "", with(types.heading, { size = 27, colour = colours.onDark, wrap = false })),
    label("txt", { 128, 50, 304, 58 }, "", with(types.lines, { size = 21, colour = "#E9D3B8" })),
    panel("jindutiaobg", { 128, 121, 196, 20 }, { corners = 10, fill = "#FFF3DF33" }, { bar("bar", { 0, 0, 196, 20 }) }),
    label("xiaoguo", { 332, 112, 96, 38 }, "", with(types.value, { size = 26, align = "right", colour = colours.onDark })),
    pay_button("Button_0", { 444, 34, 168, 92, text = 34 }, "diamond", nil, nil, { node("fx_ui_click", { 84, 40, 1, 1 }, thrown("looks/spark", 16, 12)) }),
    stamp({ 446, 38, 164, 84 }),
})

local all = list({ 36, 352, 648, 890 }, { cell })
all[1][1].Layout = { cell = { 628, height }, columns = 1, fit = true, spacing = { 0, 12 }, padding = { 10, 8, 10, 56 } }

return card_page(196, 1060, { title = "#superupgrade_title" }, {
    label("", { 60, 312, 600, 36, to = { 0.5, 0.5 } }, "#superupgrade_tips", with(types.text, { align = "centre", wrap = false })),
    all,
})
