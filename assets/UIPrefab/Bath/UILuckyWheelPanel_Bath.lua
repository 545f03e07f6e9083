-- Six prizes, one spin for each advert.

local radius = 262

-- A sixth of the wheel, with its tip in the middle.
local function wedge(fill)
    local points = { 0.5, 1 }
    for angle = -30, 30, 5 do
        table.insert(points, 0.5 + math.sin(math.rad(angle)))
        table.insert(points, 1 - math.cos(math.rad(angle)))
    end
    return { size = { radius, radius }, points = points, fill = fill }
end
local grounds = { { "#DDF1FF", "#A9D9FB" }, { "#FFF3D0", "#FFE09A" } }

-- Every 60 degrees of turn the next one comes under the pointer at the top.
local rim = { size = { 564, 564 }, corners = 1000, fill = { "#FFD65A", "#F5A11B" }, shadow = { 10, 24, "#4E332B59" } }
-- It slows down until it nearly stands, about half a prize too early; after a moment of doubt it creeps on.
local curve = {}
for i = 0, 90 do
    local time, doubt, rest = i / 90, 0.7, 0.02
    local late = math.max(time - doubt, 0) / (1 - doubt)
    curve[i + 1] = { time, time < doubt and (1 - rest) * (1 - (1 - time / doubt) ^ 2.4) or 1 - rest * (1 + math.cos(math.pi * late)) / 2 }
end
curve[91] = { 1, 1 }

local turning = { Image = { sprite = rim }, WheelRotate = { curve = curve, time = 3 } }
for i = 1, 6 do
    turning[i] = picture("Image" .. i, { 282 - radius / 2, 282 - radius, radius, radius, pivot = { 0.5, 0 } }, wedge(grounds[i % 2 + 1]), {
        rot = { 0, 0, -60 * (i - 1) },
        node("Icon", { 81, 70, 100, 94 }, {
            picture("money", { 0, 0, 100, 94 }, glyph "🪙"),
            picture("diamond", { 0, 0, 100, 94 }, glyph "💎"),
            label("Text", { -55, -52, 210, 50 }, "", with(types.value, { size = 37 })),
        }),
        picture("black", { 0, 0, radius, radius }, wedge("#FFFDF8C7"), {
            active = false, picture("", { 85, 60, 92, 82 }, with(looks.tick, { size = { 92, 82 } })),
        }),
    })
end
for i = 0, 11 do -- lamps on the rim
    local angle = math.rad(30 * i)
    table.insert(turning, panel("", { 274 + 272 * math.sin(angle), 274 - 272 * math.cos(angle), 16, 16 }, { corners = 8, fill = "#FFFFFF" }))
end

return card_page(196, 984, { title = "#spin_title", close = false }, {
    section("Tittle", { close_button("CloseButton", 196) }),
    section("wheel", {
        node("RotateImg", { 78, 352, 564, 564 }, turning),
        panel("", { 304, 578, 112, 112 }, with(looks.hud_round, { border = { 8, "#FFFFFF" }, fill = colours.curtain })),
        picture("", { 324, 598, 72, 72 }, glyph("🦦")),
        panel("", { 329, 314, 62, 66 }, { points = { 0, 0, 1, 0, 0.5, 1 }, round = 8, fill = "#FFFFFF" }),
        panel("", { 338, 321, 44, 47 }, { points = { 0, 0, 1, 0, 0.5, 1 }, round = 5, fill = { "#FF8F78", "#E9503F" } }),
    }),
    timer("times", { 160, 932, 400, 48, to = { 0.5, 0.5 } }, ""),
    advert_button("ADBtn", { 64, 994, 592, 108, to = { 0.5, 0.5 } }, "#spin_video"),
    text_button("YesBtn", { 64, 994, 592, 108, to = { 0.5, 0.5 } }, "green", "#spin_start", 38),
    timer("cdtime", { 160, 1118, 400, 48, to = { 0.5, 0.5 } }, "#spin_cd"),
})
