-- What every card of a decoration tells: picture, level, name, factor of the income, fragments. They fill a card of that
-- width, which is 1.3 times as high.
function decoration_facts(width)
    local k = width / 158
    local function at(x, y, w, h) return { x * k, y * k, w * k, h * k } end
    local function sized(style, size, more) return with(style, { size = size * k }, more or {}) end
    return {
        picture("Imagezsw", at(35, 12, 88, 88), ""),
        panel("Imagelevel", at(4, 4, 44, 34), "looks/chip", { label("leveltxt", at(4, 0, 36, 34), "", sized(types.count, 22)) }),
        node("Imagetitle", at(6, 102, 146, 30), { label("title", at(0, 0, 146, 30), "", sized(types.caption, 21)) }),
        node("content", at(6, 130, 146, 34), { label("Text", at(0, 0, 146, 34), "", sized(types.value, 27, { colour = colours.built })) }),
        progress(at(14, 168, 130, 26)),
    }
end

-- The same on a page that shows which ones the player owns: a lock over the picture, stars when it gets a level.
function decoration_card(slot, place, more)
    local facts = decoration_facts(158)
    table.insert(facts, 2, node("unlock", { 35, 12, 88, 88 }, { panel("", { 0, 0, 88, 88 }, "looks/veil_round"), picture("", { 26, 26, 36, 36 }, glyph("🔒")) }))
    return panel("zswcard_" .. slot, place, "looks/panel", with(facts, { node("Fx_Glow", { 79, 56, 1, 1 }, thrown("looks/spark", 20, 13, 40)) }, more))
end
