-- The card that plays as a rewarded video where there is no advert service: a tub fills with bubbles.

local function bubble(x, size, seconds, delay)
    return picture("", { x, 560, size, size, to = { 0.5, 0.5 } }, glyph("🫧"), {
        Animation = { default = "rise", playAutomatically = true, clips = { rise = { loop = true,
            { "", "move", { 0, { 0, 0 } }, { delay, { 0, 0 } }, { delay + seconds, { 30, 330 }, "OutSine" } },
            { "", "alpha", { 0, 0 }, { delay, 0 }, { delay + 0.2, 1 }, { delay + seconds, 0, "InSine" } },
        } } },
    })
end

return {
    ["platform/AdvertCard"] = { name = "AdvertCard", Canvas = { order = 1000 }, Rect = {},
        layer("page", bath_front {
            node("", { -40, 160, 800, 800, to = { 0.5, 0.5 } }, {
                Panel = { look = "looks/rays" },
                Animation = { default = "turn", playAutomatically = true, clips = { turn = { loop = true, { "", "turn", { 0, 0 }, { 20, -360 } } } } },
            }),
            bubble(220, 70, 1.6, 0), bubble(400, 96, 1.9, 0.3), bubble(310, 60, 1.4, 0.8), bubble(460, 54, 1.5, 1.1),
            picture("", { 190, 400, 340, 340, to = { 0.5, 0.5 } }, glyph("🛁"), {
                Animation = { default = "rock", playAutomatically = true, clips = { rock = { loop = true,
                    { "", "turn", { 0, -3 }, { 0.7, 3, "InOutSine" }, { 1.4, -3, "InOutSine" } },
                } } },
            }),
            label("", { 50, 196, 620, 130, to = { 0.5, 0.5 } }, "#newcity_tips7", { size = 42, extra = true, colour = "#FFFFFF", outline = { 4, "#147881" } }),
            node("bar", { 130, 826, 380, 44, to = { 0.5, 0.5 } }, { Panel = { look = "looks/bar_track" }, bar("fill", { 0, 0, 380, 44 }) }),
            panel("left", { 530, 808, 80, 80, to = { 0.5, 0.5 } }, "looks/pill", { label("text", { 0, 0, 80, 80 }, "", with(types.value, { size = 34 })) }),
            panel("done", { 530, 808, 80, 80, to = { 0.5, 0.5 } }, "looks/pill", {
                active = false, Panel = { look = "looks/pill", raycast = true }, Button = {},
                panel("", { 20, 22, 40, 36 }, "looks/tick"),
            }),
            panel("close", { 620, 126, 76, 76, to = { 1, 1 } }, "looks/close", { Panel = { look = "looks/close", raycast = true }, Button = { back = true } }),
        }),
    },
}
