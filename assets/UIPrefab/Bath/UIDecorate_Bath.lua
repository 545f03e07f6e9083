-- Decorations of one service without a look at the room: each card has its own button.

local middle = { 0.5, 0.5 }

local cards = {}
for slot = 0, 3 do
    cards[slot + 1] = decoration_card(slot, { 120 + 322 * (slot % 2), 400 + 330 * (slot // 2), 158, 206, to = middle }, {
        button("okButton_" .. slot, { -21, 222, 200, 80 }, "green", { label("tips", { 12, 0, 176, 80 }, "", button_type("green", 30)) }),
    })
end

local function turn_page(name, x, look)
    return button(name, { x, 1080, 112, 88, to = middle }, "teal", { node("", { 43, 25, 26, 36 }, { Panel = { look = looks[look] } }) })
end

return card_page(266, 940, { title = "", close = false }, {
    layer("decorate", with({
        node("Image", { 100, 272, 520, 84, to = middle }, { label("title", { 0, 0, 520, 84 }, "", types.title) }),
        close_button("close", 266),
    }, cards)),
    layer("table", { turn_page("previousButton", 46, "left"), turn_page("nextButton", 562, "right") }),
    row("label_group", { 170, 1110, 380, 28, to = middle }, 8, {
        node("content", { 0, 0, 27, 28 }, {
            panel("bai", { 3.5, 4, 20, 20 }, "looks/page_dot"), panel("huang", { 0, 0.5, 27, 27 }, "looks/page_dot_now"),
        }),
    }),
})
