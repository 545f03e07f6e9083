-- The zoo loads: a pen with those who wait for visitors, and a bar.

local page = layer("UIZooLoading", {
    Panel = { look = { fill = { "#FFF7E8", "#D8F3C0" } }, raycast = true },
})
for i = -2, 2 do table.insert(page, panel("", { 720 * i, 0, 720, 110, to = { 0.5, 1 } }, "looks/awning")) end
table.insert(page, panel("", { -1440, 1050, 3600, 230, to = { 0.5, 0 } }, { fill = { "#A9DC8A", "#7CC465" } }))
for i, animal in ipairs{ "🐘", "🦒", "🦁" } do
    table.insert(page, picture("", { 210 * i - 120, 1022, 120, 120, to = { 0.5, 0 } }, glyph(animal), {
        Animation = { default = "hop", playAutomatically = true, clips = { hop = { loop = true,
            { "", "move", { 0, { 0, 0 } }, { 0.3 * i, { 0, 0 } }, { 0.3 * i + 0.2, { 0, 22 }, "OutSine" }, { 0.3 * i + 0.4, { 0, 0 }, "InSine" }, { 1.8, { 0, 0 } } },
        } } },
    }))
end
local wood = { fill = { "#E9BE86", "#CF9A5E" }, corners = 8, shadow = { 3, 6, "#4E332B44" } }
for _, y in ipairs{ 1112, 1164 } do table.insert(page, panel("", { -1440, y, 3600, 18, to = { 0.5, 0 } }, wood)) end
for i = -16, 20 do table.insert(page, panel("", { 90 * i - 12, 1088, 24, 120, to = { 0.5, 0 } }, wood)) end

return with(page, loading_parts(medal("🐯", { "#FFF0C9", "#F8D27A" }, colours.curtain), "#upgrade_tab"))
