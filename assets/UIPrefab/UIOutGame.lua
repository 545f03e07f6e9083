-- Leave the game? A tick goes, a cross stays.

local function answer(name, x, kind, mark)
    return button(name, { x, 664, 280, 96 }, kind, {
        picture("", { 112, 20, 56, 56 }, mark), label("ButtonText", { 0, 0, 280, 96 }, "", button_type(kind)),
    })
end

return card_page(380, 420, { title = "", close = false }, {
    section("UiBgMask", { section("TipsGroup", {
        section("AdvertTipsBg", {
            picture("", { 330, 392, 60, 60 }, glyph("🚪")),
            picture("", { 290, 508, 140, 132 }, glyph("👋")),
            label("TitleText", { 100, 386, 520, 84 }, "", types.title),
            panel("CloseButton", { 632, 366, 76, 76 }, "looks/close", { Panel = { look = "looks/close", raycast = true }, Button = {} }),
        }),
        section("ButtonGroup", {
            answer("NoButton", 64, "teal", { size = { 42, 42 }, cross("#FFFFFF") }),
            answer("YesButton", 376, "green", with(looks.tick, { size = { 56, 50 }, fill = "#FFFFFF" })),
        }),
    }) }),
})
