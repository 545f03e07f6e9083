-- The pool: its level, and how many customers it draws.

return card_page(346, 534, { title = "#gate_title" }, {
    section("info_group", {
        panel("", { 46, 468, 628, 232 }, "looks/panel"),
        picture("", { 64, 486, 128, 128 }, badge("🛀", { "#D9F7FA", "#9FE3EA" })),
        label("", { 212, 484, 440, 62 }, "#gate_tip", with(types.text, { align = "left" })),
        node("efficiency", { 212, 548, 440, 64 }, {
            label("", { 0, 0, 220, 64 }, "#passenger_flow", with(types.heading, { size = 27 })),
            label("number", { 220, 0, 220, 64 }, "#efficiencypermin", with(types.value, { size = 31, align = "right" })),
        }),
        level_bar({ 66, 632, 588, 44 }),
    }),
    section("upgrade_group", {
        offer("efficiency_up", { 46, 720, 628, 128 }, badge("📣", { "#FFF0C9", "#F8D27A" }), "#ads_title", "#ads_tips", {
            price_button("Button", { 430, 19, 182, 84 }, "#upgrade_btn"), stamp({ 431, 23, 180, 84 }),
        }),
    }),
})
