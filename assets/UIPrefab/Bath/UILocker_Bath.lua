-- The lockers: how many there are, how many are taken.

return card_page(256, 660, { title = "#locker_title" }, {
    section("info_group", {
        panel("", { 46, 378, 628, 232 }, "looks/panel"),
        picture("", { 64, 396, 128, 128 }, badge("🗄️", { "#E0F1FF", "#A9D5F6" })),
        label("", { 212, 394, 440, 62 }, "#locker_tips", with(types.text, { align = "left" })),
        node("efficiency", { 212, 458, 440, 64 }, {
            label("", { 0, 0, 220, 64 }, "#passenger_flow", with(types.heading, { size = 27 })),
            label("number", { 220, 0, 220, 64 }, "#efficiencypermin", with(types.value, { size = 31, align = "right" })),
        }),
        level_bar({ 66, 542, 588, 44 }),
        figure("seattotal", { 46, 630, 306, 104 }, "🔑", "#locker_title", ""),
        figure("seated", { 368, 630, 306, 104 }, "🧺", "#occupiedseat", ""),
    }),
    section("upgrade_group", {
        offer("seat_up", { 46, 754, 628, 128 }, badge("🗄️", { "#E5F7E4", "#A5DDA5" }), "#locker_addtitle", "#locker_addtips", {
            price_button("Button", { 430, 19, 182, 84 }, "#upgrade_btn"), stamp({ 431, 23, 180, 84 }),
        }),
    }),
})
