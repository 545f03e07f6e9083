-- All service areas, in the order in which they can be built.

local areas = {
    { 1003, "shower" }, { 1004, "scrubbing" }, { 1006, "sauna" }, { 1007, "dining" }, { 1008, "massage" }, { 1009, "arcade" },
    { 1010, "dance" }, { 1011, "bar" }, { 1012, "cinema" }, { 1013, "club" }, { 1014, "karaoke" },
}

local entries = {}
for i, area in ipairs(areas) do
    local id, sign = area[1], service_badge(area[2])
    entries[i] = panel("service_" .. id, { 0, 0, 628, 128 }, "looks/panel", {
        picture("", { 14, 14, 100, 100 }, sign),
        panel("next", { 0, 0, 628, 128 }, "looks/panel_next", { active = false, picture("", { 14, 14, 100, 100 }, sign) }),
        panel("locked", { 0, 0, 628, 128 }, "looks/panel_locked", {
            active = false,
            picture("", { 14, 14, 100, 100 }, with(sign, { fill = { "#F2E9E0", "#E2D5CB" }, { corners = 26, fill = "#FBF1DF59" } })),
            panel("", { 82, 80, 44, 44 }, looks.knob),
            picture("", { 91, 89, 26, 26 }, glyph("🔒")),
        }),
        label("name", { 130, 15, 300, 40 }, "#Build_" .. i, types.heading),
        label("txt", { 130, 52, 294, 62 }, "#Build_" .. i .. "_tips", types.lines),
        price_button("Button_" .. id, { 436, 20, 176, 84 }),
        panel("lvmax", { 436, 35, 176, 58 }, "looks/built", { picture("", { 68, 9, 40, 40 }, with(looks.tick, { size = { 40, 36 } })) }),
    })
end

return card_page(196, 1060, { title = "#Build_title" }, {
    label("", { 60, 312, 600, 36, to = { 0.5, 0.5 } }, "#Build_tips", with(types.text, { align = "centre", wrap = false })),
    list({ 36, 352, 648, 890 }, entries),
})
