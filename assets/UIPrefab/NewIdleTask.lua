-- The task at hand: how far it is, what it pays, and the button that takes it.

return card_page(306, 652, { title = "#task_title", close = false }, {
    close_button("CloseButton", 306),
    section("UIPage", { section("TaskGroup", {
        section("TaskInfoGroup", {
            panel("", { 46, 430, 628, 250 }, "looks/panel"),
            picture("", { 66, 450, 116, 116 }, badge("📋", { "#D9F7FA", "#9FE3EA" })),
            label("Text_1", { 202, 448, 452, 120 }, "", with(types.heading, { size = 34 })),
            panel("", { 66, 604, 588, 52 }, "looks/bar_track"), bar("Slider", { 66, 604, 588, 52 }),
            label("Text_2", { 78, 604, 564, 52 }, "", types.value),
        }),
        section("RewardGroup", {
            panel("", { 46, 698, 628, 100 }, "looks/panel"),
            label("", { 74, 698, 300, 100 }, "#task_reward", with(types.heading, { colour = colours.second })),
            picture("RewardIcon", { 500, 716, 64, 64 }, ""),
            label("Text_2", { 574, 698, 90, 100 }, "", with(types.value, { size = 44, align = "left" })),
            text_button("ReceiveButton", { 64, 822, 592, 108 }, "green", "#quickmoney_yes", 38),
        }),
    }) }),
})
