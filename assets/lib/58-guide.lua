-- What a guide is made of: somebody who speaks, and a hole in the dark with a finger.

local centre = { 0.5, 0.5 }

function guide_speech(name, speaker)
    return layer(name, {
        Animation = { default = "open", playAutomatically = true, clips = { open = {
            { "GuideGroup", "scale", { 0, 0.9 }, { 0.18, 1, "OutBack" } },
            { "GuideGroup/more", "move", { 0, { 0, 0 } }, { 0.6, { 0, 0 } } },
        } } },
        { name = "dim", Rect = { min = { 0, 0 }, max = { 1, 1 }, size = { 200, 200 } }, Panel = { look = { fill = "#3A201E4D" } } },
        node("GuideGroup", { 36, 850, 648, 268, to = centre }, {
            Panel = { look = "looks/card", raycast = true }, Button = {},
            panel("", { 12, 12, 624, 244 }, { corners = 30, border = { 4, colours.line } }),
            label("GuideText", { 48, 70, 552, 160 }, "", { size = 34, extra = true, colour = colours.text, align = "left", running = true }),
            panel("NpcNameBg", { 196, -30, 170, 58 }, "looks/tab", { label("NpcNameText", { 8, 0, 154, 58 }, speaker, with(types.tab_now, { size = 31 })) }),
            picture("", { 24, -82, 160, 160 }, { size = { 160, 160 }, corners = 1000, border = { 8, "#FFFFFF" }, fill = { "#8FE6E6", "#35B7BF" },
                shadow = { 5, 12, "#4E332B52" }, { width = 0.66, move = { 0, 2 }, glyph = "🦦" } }),
            node("more", { 596, 228, 28, 18 }, {
                Panel = { look = { points = { 0, 0, 1, 0, 0.5, 1 }, round = 2, fill = colours.flap } },
                Animation = { default = "wait", playAutomatically = true, clips = { wait = { loop = true,
                    { "", "move", { 0, { 0, 0 } }, { 0.45, { 0, -8 }, "InOutSine" }, { 0.9, { 0, 0 }, "InOutSine" } },
                } } },
            }),
        }),
    })
end

-- `mask` is the component that keeps the hole around a control.
function guide_finger(name, mask)
    return layer(name, {
        node("hole", { 260, 540, 200, 200, to = centre }, { Panel = { look = "looks/hole" }, [mask] = { finger = "../arm" } }),
        node("arm", { 285, 565, 150, 150, to = centre }, {
            picture("Finger", { 0, 0, 150, 150 }, glyph("👆"), { Animation = { default = "tap", playAutomatically = true, clips = { tap = { loop = true,
                { "", "move", { 0, { 0, 0 } }, { 0.45, { 0, -14 }, "InOutSine" }, { 0.9, { 0, 0 }, "InOutSine" } },
            } } } }),
        }),
    })
end
