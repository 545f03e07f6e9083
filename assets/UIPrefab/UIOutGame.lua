-- Leave the game?

local function answer(name, x, kind, text)
    return button(name, { x, 664, 280, 96 }, kind, { label("ButtonText", { 12, 0, 256, 96 }, text, button_type(kind)) })
end

return card_page(380, 420, { title = "", close = false }, {
    section("UiBgMask", { section("TipsGroup", {
        section("AdvertTipsBg", {
            picture("", { 290, 508, 140, 132 }, glyph("👋")),
            label("TitleText", { 100, 386, 520, 84 }, "#quit_title", types.title),
            panel("CloseButton", { 632, 366, 76, 76 }, "looks/close", { Panel = { look = "looks/close", raycast = true }, Button = {} }),
        }),
        section("ButtonGroup", {
            answer("NoButton", 64, "teal", "#quit_no"),
            answer("YesButton", 376, "green", "#quit_yes"),
        }),
    }) }),
})
