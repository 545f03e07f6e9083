-- For testers of the zoo and of the cross-road game: what it takes to get somewhere at once.

local function tool(name, x, y, text) return text_button(name, { x, y, 310, 76 }, "teal", text, 24) end
local function input(name, y)
    return panel(name, { 0, y, 310, 76 }, "looks/pill", {
        Panel = { look = "looks/pill", raycast = true }, InputField = { label = "Text" }, label("Text", { 24, 0, 262, 76 }, "", types.heading),
    })
end

return card_page(196, 1000, { title = "Test", close = false }, {
    close_button("CloseButton", 196),
    node("TestToolButtonPanel", { 36, 310, 648, 180, to = { 0.5, 0.5 } }, { node("Panel", { 0, 0, 648, 180 }, {
        tool("TestAddCoin", 0, 0, "🪙 x2"), tool("TestClearCoin", 338, 0, "🪙 0"),
        tool("TestAddStar", 0, 90, "⭐ +10"), tool("TestClearBuffTime", 338, 90, "Boost -1 h"),
    }) }),
    node("TestToolTablePanel", { 36, 520, 648, 640, to = { 0.5, 0.5 } }, { node("CellGroup", { 0, 0, 648, 640 }, {
        node("OfflineTime", { 0, 0, 648, 76 }, { input("OfflineTimeText", 0), tool("TestOfflineTime", 338, 0, "Seconds away") }),
        node("TestUpgrade", { 0, 100, 648, 260 }, {
            input("LittleZooID", 0), tool("LittleZooUpLv", 338, 0, "Tickets of this pen"),
            tool("ParkingUpLv", 0, 90, "Tickets of the car park"), tool("TicketUpLv", 338, 90, "Tickets of the gate"),
            tool("TestAddDiamond", 0, 180, "💎 +1000"),
        }),
        node("CrossRoadTest", { 0, 380, 648, 76 }, { input("CrossRoadStageID", 0), tool("CrossRoadStageSet", 338, 0, "Next road stage") }),
        node("CrossRoadTest01", { 0, 480, 648, 76 }, { tool("CrossRoadStrengthSet", 0, 0, "Full strength") }),
    }) }),
})
