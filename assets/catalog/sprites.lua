-- Icons that tables and pages name.
local sprites = {}

for prefix, service in pairs({
    ["Bath_icon_lyq/lyq_"] = "shower", ["Bath_icon_cbq/cbq_"] = "scrubbing", ["Bath_icon_snq/snq_"] = "sauna",
    ["Bath_icon_ctq/ctq_"] = "dining", ["Bath_icon_amq/amq_"] = "massage", ["Bath_icon_jjq/jjq_"] = "arcade",
    ["Bath_icon_wtq/wtq_"] = "dance", ["Bath_icon_jb/jb_"] = "bar", ["Bath_icon_yyq/yyq_"] = "cinema",
    ["Bath_icon_ydq/ydq_"] = "club", ["Bath_icon_ktv/ktv_icon"] = "karaoke",
}) do
    for level = 1, 24 do
        sprites["UIAtlas/" .. prefix .. level] = function() return band(service, level) end
    end
end

-- Kind, picture and the slot in which the kind stands most often.
for kind, icon in pairs({
    ["01"] = { "🪴", 2 }, ["02"] = { "🏮", 2 }, ["03"] = { "🛋️", 2 }, ["04"] = { "🖼️", 0 }, ["05"] = { "🪞", 1 },
    ["06"] = { "🏺", 3 }, ["07"] = { "🗿", 2 }, ["08"] = { "🐠", 0 }, ["09"] = { "🎍", 3 }, ["010"] = { "🎐", 0 },
    ["011"] = { "💐", 2 }, ["012"] = { "🌵", 1 }, ["013"] = { "🪑", 1 }, ["014"] = { "🕰️", 3 }, ["015"] = { "📺", 3 },
    ["016"] = { "🧸", 2 }, ["018"] = { "🎋", 2 }, ["019"] = { "🦢", 0 }, ["020"] = { "🪆", 3 }, ["021"] = { "🧺", 3 },
    ["026"] = { "🚰", 0 }, ["027"] = { "🐉", 1 }, ["028"] = { "🫖", 2 }, ["029"] = { "🦩", 3 },
}) do
    for look = 1, 5 do
        sprites["UIAtlas/Bath_zs_icon/zs" .. kind .. "_lv0" .. look] = function() return decoration(icon[1], icon[2], look) end
    end
end

-- The permanent upgrades: seven of the whole house, twice one a service, and the lockers.
local amber, green, blue = { "#FFF0C9", "#F8D27A" }, { "#E5F7E4", "#A5DDA5" }, { "#E0F1FF", "#A9D5F6" }
for number, icon in pairs({
    ["001"] = badge("🩴", blue), ["002"] = badge("🥤", amber), ["003"] = badge("👼", amber), ["004"] = badge("☕", green),
    ["005"] = badge("📣", amber), ["006"] = badge("🦉", blue), ["007"] = badge("🧮", green), ["1111"] = badge("🗄️", blue),
}) do
    sprites["UIAtlas/Bath_qh/qh_" .. number] = icon
end
local order = { "shower", "scrubbing", "sauna", "dining", "massage", "arcade", "dance", "bar", "cinema", "club", "karaoke" }
local faster = { "011", "022", "033", "044", "055", "066", "077", "088", "099", "0992", "0991" }
local cheaper = { "111", "222", "333", "444", "555", "666", "777", "888", "999", "9992", "9991" }
local function marked(service, mark) return service_badge(service, { { width = 0.4, height = 0.4, at = { 1, 1 }, move = { 4, 4 }, glyph = mark } }) end
for i, service in ipairs(order) do
    sprites["UIAtlas/Bath_qh/qh_" .. faster[i]] = marked(service, "⚡")
    sprites["UIAtlas/Bath_qh/qh_" .. cheaper[i]] = marked(service, "🪙")
end

-- Cards out of a chest, from what is common to what is rare.
for slot = 0, 3 do
    sprites["UIAtlas/bath_chest/" .. slot] = { size = { 158, 206 }, corners = 22, border = { 5, "#FFFFFF" }, fill = slotGrounds[slot + 1], shadow = { 3, 8, "#4E332B40" } }
end

sprites["UIAtlas/Bath_Main/lobby_icon1"] = glyph("🪙")
sprites["UIAtlas/Bath_qh/qh_img9"] = glyph("💎")
sprites["UIAtlas/NewIdleBuild/LoveIcon"] = glyph("💗")
sprites["UIAtlas/NewIdleUIMain/Gold"] = sprites["UIAtlas/Bath_Main/lobby_icon1"]
sprites["UIAtlas/UIBuild/AddTicketIcon"] = glyph("🎟️")

for name, look in pairs(looks) do sprites["looks/" .. name] = look end
for name, type in pairs(types) do sprites["types/" .. name] = type end
for kind in pairs(buttons) do sprites["types/button_" .. kind] = button_type(kind) end
return sprites
