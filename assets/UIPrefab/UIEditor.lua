-- For those who tune the zoo's camera.

local function line(name, y, text)
    return node("", { 0, y, 648, 76 }, { label("", { 0, 0, 420, 76 }, text, with(types.text, { align = "left" })) }),
        panel(name, { 440, y, 208, 76 }, "looks/pill", {
            Panel = { look = "looks/pill", raycast = true }, InputField = { label = "Text" }, label("Text", { 20, 0, 168, 76 }, "", types.heading),
        })
end
local parts = { name = "Editor" }
for i, field in ipairs({
    { "ipt_DragSensitivity", "Way for a drag" }, { "ipt_CrossSensitivity", "Glide along the border" },
    { "ipt_dragSmoothDurationMS", "Glide, ms" }, { "ipt_minPinch", "Nearest, half height" },
    { "ipt_maxPinch", "Farthest, half height" },
}) do
    local caption, input = line(field[1], i * 90 - 90, field[2])
    table.insert(parts, caption)
    table.insert(parts, input)
end

return card_page(196, 1000, { title = "Camera", close = false }, {
    close_button("CloseButton", 196),
    node("Editor", { 36, 320, 648, 840, to = { 0.5, 0.5 } }, with(parts, {
        text_button("btn_Min", { 0, 460, 310, 76 }, "teal", "Nearest is here", 24),
        text_button("btn_Max", { 338, 460, 310, 76 }, "teal", "Farthest is here", 24),
        text_button("btn_OK", { 0, 550, 310, 76 }, "green", "OK", 24),
        text_button("btn_Clean", { 338, 550, 310, 76 }, "orange", "Clear the log", 24),
        label("txt_Log", { 0, 640, 648, 200 }, "", { size = 20, colour = colours.text, align = "upper left" }),
    })),
})
