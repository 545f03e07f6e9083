-- Music and sound effects, on or off.

-- The whole switch is as large as a thumb; what moves on it is smaller.
local function switch(name, y, icon, title)
    local function state(child, x)
        return panel(child, { 10, 14, 132, 68 }, "looks/toggle_" .. child, { panel("", { x, 5, 58, 58 }, "looks/knob") })
    end
    return {
        panel("", { 46, y, 628, 116, to = { 0.5, 0.5 } }, "looks/panel", {
            picture("", { 18, 14, 88, 88 }, icon), label("", { 128, 0, 320, 116 }, title, with(types.heading, { size = 32, wrap = false })),
        }),
        node(name, { 504, y + 10, 152, 96, to = { 0.5, 0.5 } }, {
            Graphic = { raycast = true }, Toggle = { on = "on", off = "off", isOn = true }, state("on", 69), state("off", 5),
        }),
    }
end

return card_page(366, 500, { title = "#set_title" }, with(
    switch("Switch_BGM", 526, badge("🎵", { "#E9DDFB", "#BCA0EB" }), "#set_music"),
    switch("Switch_SOUND", 658, badge("🔔", { "#FFF0C9", "#F8D27A" }), "#set_video"), {
        label("", { 66, 484, 588, 40, to = { 0.5, 0.5 } }, "#set_control", types.section),
        label("version", { 60, 794, 600, 40, to = { 0.5, 0.5 } }, "",
            with(types.text, { size = 20, align = "centre" })),
    }
))
