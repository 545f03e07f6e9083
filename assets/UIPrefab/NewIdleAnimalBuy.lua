-- The animals of the zoo by their pens. All cost the same; those of a closed pen wait.

local function animal(more)
    return node("Parameter", { 0, 0, 628, 128 }, with({
        panel("", { 14, 14, 100, 100 }, { corners = 28, fill = { "#E5F7E4", "#A5DDA5" } }), picture("AnimalIcon", { 26, 26, 76, 76 }, ""),
        label("Text_1", { 134, 14, 290, 50 }, "", with(types.heading, { size = 31, wrap = false })),
    }, more))
end

return card_page(196, 1060, { title = "#zoo_animals", close = false }, {
    close_button("CloseButton", 196),
    section("UIPage", {
        panel("NumberGroup", { 270, 322, 180, 56 }, "looks/tab", {
            picture("", { 26, 8, 40, 40 }, glyph("🐾")), label("Text_2", { 70, 0, 90, 56 }, "", with(types.tab_now, { size = 31 })),
        }),
        node("AnimalBuygroup", { 36, 394, 648, 848, to = { 0.5, 0.5 } }, {
            Graphic = { raycast = true },
            node("Cell", { 0, 0, 648, 140 }, {
                node("OpenGroup", { 10, 0, 628, 128 }, {
                    panel("", { 0, 0, 628, 128 }, "looks/panel"),
                    animal({ label("NumberText", { 134, 66, 250, 44 }, "", types.income) }),
                    pay_button("BuyButton", { 400, 18, 214, 90 }, "coin", "Text", nil, { node("effectNode", { 107, 45, 1, 1 }) }),
                }),
                node("LockGroup", { 10, 0, 628, 128 }, {
                    active = false,
                    panel("", { 0, 0, 628, 128 }, "looks/panel_locked"),
                    animal({ label("Text_3", { 134, 62, 400, 52 }, "", types.lines) }),
                    panel("", { 544, 34, 60, 60 }, "looks/knob"), picture("", { 556, 46, 36, 36 }, glyph("🔒")),
                }),
            }),
        }),
    }),
})
