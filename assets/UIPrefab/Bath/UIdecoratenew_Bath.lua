-- Decorations of one service. The upper half of the screen belongs to the room, where the chosen one is shown.

local lower = { 0.5, 0 }
local top = 640

local cards = {}
for slot = 0, 3 do
    cards[slot + 1] = decoration_card(slot, { 32 + 166 * slot, 764, 158, 206, to = lower }, {
        panel("choose", { 0, 0, 158, 206 }, { inset = -4, corners = 30, border = { 6, "#27AEB4" } }, { active = false }),
        panel("lvup", { 116, -8, 46, 46 }, with(looks.dot, { fill = { "#8ADB52", "#57BC31" } }), {
            panel("", { 12, 11, 22, 20 }, { points = { 0.5, 0, 1, 0.55, 0.7, 0.55, 0.7, 1, 0.3, 1, 0.3, 0.55, 0, 0.55 }, fill = "#FFFFFF" }),
        }),
        node("Button_" .. slot, { 0, 0, 158, 206 }, { Graphic = { raycast = true }, Button = {} }),
    })
end

local function turn_page(name, x, look)
    return button(name, { x, 1164, 112, 92, to = lower }, "teal", {
        node("", { 43, 27, 26, 36 }, { Panel = { look = looks[look], grey = with(looks[look], { fill = "#AE9F8B" }) } }),
    })
end

return layer("UIdecoratenew_Bath", {
    layer("decorate", with({
        -- On a phone its sides lie outside the screen.
        panel("", { -12, top, 744, 700, to = lower }, "looks/card", {
            Panel = { look = "looks/card", raycast = true },
            panel("", { 0, 0, 744, 110 }, "looks/curtain"),
        }),
        node("Image", { 100, top + 4, 520, 80, to = lower }, { label("title", { 0, 0, 520, 80 }, "", types.title) }),
        panel("close", { 628, top - 30, 76, 76, to = lower }, "looks/close", { Panel = { look = "looks/close", raycast = true }, Button = {} }),
        node("infobg", { 32, 984, 656, 280, to = lower }, {
            panel("", { 0, 0, 656, 164 }, "looks/panel"),
            node("iconbg", { 18, 16, 108, 108 }, { picture("icon", { 0, 0, 108, 108 }, "") }),
            panel("levelbg", { 32, 118, 80, 34 }, "looks/chip", { label("levenumber", { 4, 0, 72, 34 }, "", types.count) }),
            label("title", { 146, 12, 490, 42 }, "", with(types.heading, { size = 30 })),
            label("info", { 146, 54, 492, 100 }, "", types.text),
            -- Stays while there is nothing to press.
            row("", { 128, 184, 400, 84 }, 10, {
                Panel = { look = { corners = 24, fill = colours.locked } },
                picture("", { 0, 0, 44, 84 }, glyph("🎁")),
                label("", { 0, 0, 0, 84, fit = true }, "#decorate_more", with(types.text, { align = "centre", wrap = false })),
            }),
            button("okButton", { 128, 180, 400, 92 }, "green", { label("tips", { 12, 0, 376, 92 }, "", button_type("green", 36)) }),
            panel("lvmax", { 128, 180, 400, 92 }, "looks/plain_card", { panel("", { 100, 2, 200, 88 }, "looks/stamp") }),
        }),
    }, cards)),
    layer("table", { turn_page("previousButton", 32, "left"), turn_page("nextButton", 576, "right") }),
})
