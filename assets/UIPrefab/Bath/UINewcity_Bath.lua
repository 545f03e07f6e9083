-- The seven bath houses, each larger than the one before. The next one can be bought.

local houses = {
    { "🛖", { "#F3E6D2", "#DFC49B" } }, { "🏠", { "#E5F7E4", "#A5DDA5" } }, { "🏡", { "#D9F7FA", "#9FE3EA" } },
    { "🏨", { "#E0F1FF", "#A9D5F6" } }, { "🏰", { "#F2E6FF", "#D2B5F5" } }, { "🏯", { "#FFE2DA", "#FFB3A0" } },
    { "👑", { "#FFF1CF", "#FFD57C" } },
}

local function mark(name, text, look, colour)
    return label(name, { 424, 48, 188, 60 }, text, { size = 26, extra = true, colour = colour, wrap = false }, { Panel = { look = look } })
end

local cells = {}
for i, house in ipairs(houses) do
    local stage = i - 1
    cells[i] = panel("city_" .. stage, { 0, 0, 628, 156 }, "looks/panel", {
        picture("", { 18, 18, 120, 120 }, badge(house[1], house[2])),
        label("", { 156, 14, 256, 38 }, "#newcity_name" .. i, with(types.heading, { size = 26, wrap = false })),
        label("", { 156, 50, 262, 46 }, "#newcity_tips" .. i, with(types.lines, { size = 19 })),
        panel("jindutiaobg", { 156, 100, 250, 42 }, "looks/built", {
            label("", { 18, 0, 90, 42 }, "#newcity_profit", with(types.income, { size = 21 })),
            node("content", { 92, 0, 142, 42 }, { label("Text", { 0, 0, 142, 42 }, "", with(types.income, { size = 30, align = "right" })) }),
        }),
        mark("nowcity", "#newcity_now", "looks/tab", "#FFFFFF"), mark("soldout", "#newcity_sold", "looks/built", colours.built),
        -- Green around the whole row once the house can be paid.
        pay_button("Button_" .. stage, { 424, 32, 188, 92, text = 27 }, "coin", nil, nil, {
            panel("", { -424, -32, 628, 156 }, "looks/next", { Panel = { look = "looks/next", grey = "looks/none" } }),
        }),
    })
end

return card_page(196, 1060, { title = "#newcity_title" }, {
    list({ 36, 312, 648, 930 }, cells),
    farewell("bg"),
})
