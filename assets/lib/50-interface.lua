-- What pages are made of. A place is { x, y, width, height } on a page of 720 x 1280, from the upper left corner of the
-- node around. `to` says which point of that node it keeps its distance from when the screen is larger ({ 0, 1 } is the
-- upper left corner, { 0.5, 0.5 } the middle), `pivot` the point that it grows from.
--
-- The last parameter of every function holds more components, fields and children.

function node(name, place, more)
    local x, y, width, height = table.unpack(place)
    local to, pivot = place.to or { 0, 1 }, place.pivot or { 0.5, 0.5 }
    return with({ name = name, Rect = {
        min = to, max = to, pivot = pivot, size = { width, height },
        pos = { x + width * pivot[1] - 720 * to[1], 1280 * (1 - to[2]) - y - height * (1 - pivot[2]) },
    } }, more or {})
end

local middle = { 0.5, 0.5 }
local coin = "UIAtlas/Bath_Main/lobby_icon1"

-- As large as the node around.
function layer(name, more) return with({ name = name, Rect = { min = { 0, 0 }, max = { 1, 1 }, size = { 0, 0 } } }, more) end

function panel(name, place, look, more) return node(name, place, with({ Panel = { look = look } }, more or {})) end

-- What lies behind it can't be tapped through it.
function solid_panel(name, place, look, more)
    return panel(name, place, look, with({ Panel = { look = look, raycast = true } }, more or {}))
end

function picture(name, place, sprite, more) return node(name, place, with({ Image = { sprite = sprite } }, more or {})) end

-- A bar that fills from the left, on its track.
function bar(name, place, more)
    return node(name, place, with({ Image = { sprite = "looks/bar_fill", fill = "right", amount = 0 } }, more or {}))
end

-- `style` is one of `types`; with `fit` the node is as wide as the text. On a greyed button it has no outline.
function label(name, place, text, style, more)
    local greyed = style.outline and { colour = "#67553F", outline = { 0, "#67553F" } }
    return node(name, place, with({ Text = { text = text, style = style, grey = greyed, fit = place.fit } }, more or {}))
end

-- What stands in a row, centred.
function row(name, place, gap, more) return node(name, place, with({ Layout = { spacing = { gap, 0 }, centre = true } }, more)) end

-- Buttons ------------------------------------------------------------------------------------------------------------

function button(name, place, kind, more)
    local look = "looks/button_" .. kind
    return node(name, place, with({
        Panel = { look = look, held = look .. "_held", grey = "looks/button_grey", raycast = true },
        Button = not more.LongClickButton and {} or nil,
    }, more))
end

-- For a button that goes on while it is held, and throws coins each time.
held = { LongClickButton = {}, AutoPoolEff = { resPath = "Eff/upgrade", deathTime = 1 } }

function text_button(name, place, kind, text, size)
    return button(name, place, kind, { label("", { 12, 0, place[3] - 24, place[4] }, text, button_type(kind, size)) })
end

-- With coins and an amount, which stands in content/Text; above it what the button does.
function price_button(name, place, caption, more)
    local width, height = place[3], place[4]
    local y, tall = caption and height * 0.45 or 0, caption and height * 0.42 or height
    local face = {
        row("content", { 0, y, width, tall }, 4, {
            picture("coin", { 0, 0, 30, tall }, coin),
            label("Text", { 0, 0, 0, tall, fit = true }, "", button_type("green", 27)), -- 800.00am fits
        }),
    }
    if caption then table.insert(face, label("", { 8, 10, width - 16, 30 }, caption, button_type("green", 23))) end
    return button(name, place, "green", with(face, more or {}))
end

-- The same, for adverts: a plate with a triangle.
function advert_button(name, place, text)
    return button(name, place, "orange", {
        row("", { 0, 0, place[3], place[4] }, 14, {
            picture("", { 0, 0, 55, place[4] }, "looks/play_white"),
            label("", { 0, 0, 0, place[4], fit = true }, text, button_type("orange", 38)),
        }),
    })
end

function stamp(place) return panel("lvmax", place, "looks/stamp", { active = false }) end

-- Bits that are thrown up once and fall; `size` is half their width, they start up to `spread` beside the middle.
looks.spark = star({ size = { 40, 40 }, fill = "#FFC93C", border = { 2.4, "#FFFFFF" } })
function thrown(sprite, number, size, spread, atOnce)
    return { Particles = { kind = "sparks", burst = number, life = 0.7, speed = 330, size = size, spread = { spread or 20, 10, 0 },
        picture = sprite, loop = false, playOnAwake = atOnce or false } }
end

-- Bits that hop over the upper edge they start from, and cover no text below or above it.
function hopping(sprite, number, size, spread, atOnce)
    return { Particles = with(thrown(sprite, number, size, spread, atOnce).Particles, { life = 0.45, speed = 190 }) }
end

-- Pages --------------------------------------------------------------------------------------------------------------

-- A part of a page whose children have their places on the page.
function section(name, more) return node(name, { 0, 0, 720, 1280, to = middle }, more) end

-- The cross of a card that begins at `top`.
function close_button(name, top)
    return panel(name, { 632, top - 14, 76, 76, to = middle }, "looks/close", {
        Panel = { look = "looks/close", raycast = true }, Button = { back = true },
    })
end

-- A card under the door curtain, over a dimmed game. `title` is the text in the curtain; `close` is false for pages that
-- are left by an answer.
function card_page(top, height, fields, more)
    local page = layer("", {
        Animation = { default = "open", playAutomatically = true, clips = { open = {
            { "", "scale", { 0, 0.9 }, { 0.18, 1, "OutBack" } }, { "dim", "alpha", { 0, 0 }, { 0.15, 1 } },
        } } },
        { name = "dim", Rect = { min = { 0, 0 }, max = { 1, 1 }, size = { 200, 200 } },
            Panel = { look = { inset = { 0, 100, 0, 0 }, looks.page_dim }, raycast = true } },
        panel("card", { 24, top, 672, height, to = middle }, "looks/card", {
            Panel = { look = "looks/card", raycast = true },
            panel("", { 0, 0, 672, 110 }, "looks/curtain"),
        }),
        label("title", { 100, top + 6, 520, 84, to = middle }, fields.title, types.title),
    })
    if fields.close ~= false then table.insert(page, close_button("Button_close", top)) end
    return with(page, more)
end

-- Something to buy: icon, heading, two lines of text; `more` holds the button and its mark.
function offer(name, place, icon, heading, text, more)
    return panel(name, place, "looks/panel", with({
        picture("", { 14, (place[4] - 90) / 2, 90, 90 }, icon),
        label("name", { 118, 15, 302, 40 }, heading, types.heading),
        label("txt", { 118, 52, 296, 62 }, text, types.lines),
    }, more))
end

-- A small heading with a picture over a figure.
function figure(name, place, icon, caption, text)
    return panel(name, place, "looks/panel", {
        row("", { 4, 14, place[3] - 8, 30 }, 5, {
            picture("", { 0, 0, 27, 30 }, glyph(icon)),
            label("", { 0, 0, 0, 30, fit = true }, caption, with(types.text, { align = "left", wrap = false })),
        }),
        label("number", { 8, 50, place[3] - 16, 40 }, text, types.value),
    })
end

-- A level bar with its figures inside, and the flash at the end of its fill.
function level_bar(place, more)
    local width, height = place[3], place[4]
    return panel("jindutiaobg", place, "looks/bar_track", with({
        bar("bar", { 0, 0, width, height }, {
            node("fx_ui_jindutiao", { width / 2, 0, 1, 1 }, hopping("looks/spark", 8, 9)),
        }),
        label("nowlv", { 18, 0, width - 36, height }, "", with(types.value, { align = "left" })),
        label("nextlv", { 18, 0, width - 36, height }, "", with(types.value, { align = "right" })),
    }, more or {}))
end

-- For pages that cover the game: a sunny wall under the door curtain, and a pool with ducks.
function bath_front(more)
    local function duck(x, y, size, seconds)
        return picture("", { x, y, size, size, to = { 0.5, 0 } }, glyph("🐤"), {
            Animation = { default = "float", playAutomatically = true, clips = { float = { loop = true,
                { "", "move", { 0, { 0, 0 } }, { seconds, { 14, -7 }, "InOutSine" }, { 2 * seconds, { 0, 0 }, "InOutSine" } },
            } } },
            panel("", { size * 0.04, size * 0.76, size * 0.92, size * 0.24 }, { corners = 1000, fill = "#B9F2F1" }),
        })
    end
    local function glint(x, y, width)
        return panel("", { x, y, width, 10, to = { 0.5, 0 } }, { corners = 5, fill = "#FFFFFF66" })
    end
    local front = { Panel = { look = { fill = { "#FFF7E8", "#FBE3BF" } }, raycast = true } }
    for i = -2, 2 do table.insert(front, panel("", { 720 * i, 0, 720, 110, to = { 0.5, 1 } }, "looks/awning")) end
    return with(front, {
        panel("", { -1440, 1040, 3600, 240, to = { 0.5, 0 } }, { fill = { "#8FE6E6", "#35B7BF" } }),
        glint(64, 1108, 90), glint(170, 1108, 26), glint(470, 1094, 130), glint(300, 1190, 110), glint(590, 1216, 70), glint(90, 1240, 60),
        duck(120, 1086, 84, 1.7), duck(520, 1120, 100, 2.1), duck(300, 1098, 58, 1.3),
        panel("", { -1440, 1022, 3600, 26, to = { 0.5, 0 } }, { fill = { "#FFFFFF", "#F3E4CB" }, shadow = { 4, 10, "#14788166" } }),
    }, more)
end

-- What a stage loads behind: a face in its medal, the bar and a hint.
function loading_parts(face, hint)
    return {
        node("", { 60, 200, 600, 600, to = middle }, { Panel = { look = "looks/rays" } }),
        picture("title", { 210, 350, 300, 300, to = middle }, with(face, { size = { 300, 300 } })),
        node("Slider", { 110, 800, 500, 44, to = middle }, {
            Panel = { look = "looks/bar_track" },
            bar("bar", { 0, 0, 500, 44 }),
            node("FillArea", { 0, 0, 500, 44 }, { label("ValueText", { 0, 0, 500, 44 }, "", types.value) }),
        }),
        label("AlertText", { 60, 860, 600, 60, to = middle }, hint, with(types.text, { size = 26, align = "centre" })),
        label("versions", { 360, 1226, 340, 40, to = { 1, 0 } }, "", { size = 20, align = "right", colour = colours.onDark }),
    }
end

-- A list to be dragged up and down; its rows fade into the card.
function list(place, children)
    local _, _, width, height = table.unpack(place)
    return node("Scroll View", with(place, { to = middle }), {
        ScrollRect = { content = "Viewport/Content" }, Graphic = { raycast = true },
        node("Viewport", { 0, 0, width, height, pivot = { 0.5, 1 } }, {
            with({ name = "Content", Rect = { min = { 0.5, 1 }, max = { 0.5, 1 }, pivot = { 0.5, 1 }, pos = { 0, 0 }, size = { width, 0 } },
                Layout = { vertical = true, fit = true, spacing = { 0, 12 }, padding = { 10, 8, 10, 56 } } }, children),
        }),
        panel("", { 0, 0, width, 12 }, { fill = { "#FFF7E8", "#FFF7E800" } }),
        panel("", { 0, height - 50, width, 50 }, { fill = { "#FFF7E800", "#FFF7E8" } }),
    })
end
