#pragma once
#include "config/zoo/itemConfig.h"
#include "framework/messages/BuildinMessages.h"
#include "shell/GameModule.h"

// What an item is, without how it looks.
struct Item {
    int itemID = 0;
    ItemType itemType{};
    ItemUse itemUse{};
    std::string itemVal = "0";
};

// Gives the items of the table: at once, or into the player's keeping until they are used.
class ItemModule : public GameModule {
public:
    using GameModule::GameModule;
    void Init() override;

    // Nobody calls these yet.
    static Item ItemCellToItem(int itemID, const itemCell& row) {
        return {itemID, row.itemtype, row.use, row.itemval.ToString()};
    }

private:
    void OnGetItem(const MessageInt& item);
    void OnUseItem(const MessageInt& item);
    static void TakeEffect(const itemCell& row);
};
