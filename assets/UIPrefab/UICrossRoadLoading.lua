-- A stage of the cross-road game loads: a road through the meadow, and a bar.

local page = layer("UICrossRoadLoading", {
    Panel = { look = { fill = { "#D8F3C0", "#9FD58A" } }, raycast = true },
    panel("", { -1440, 1040, 3600, 160, to = { 0.5, 0 } }, { fill = "#A595A8", border = { 8, "#FFF7E8" } }),
})
for i = -10, 14 do
    table.insert(page, panel("", { 140 * i, 1115, 84, 10, to = { 0.5, 0 } }, { corners = 5, fill = "#FFFFFF" }))
end

return with(page, {
    picture("", { 470, 1028, 88, 88, to = { 0.5, 0 } }, glyph("🚗"), {
        Animation = { default = "drive", playAutomatically = true, clips = { drive = { loop = true,
            { "", "move", { 0, { 400, 0 } }, { 1.8, { -700, 0 }, "Linear" } },
        } } },
    }),
}, loading_parts(medal("🐰", { "#FFF7E8", "#FBE3BF" }, colours.curtain), "#road_tips"))
