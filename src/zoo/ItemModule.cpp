/*
 * Turns messages about items into their effects. An item that was got either takes effect at once
 * or has its ID put into the saved itemList; using it takes it out of there again. Both ways end
 * in TakeEffect, which changes no data itself but sends the message that fits the kind of item.
 */
#include "zoo/ItemModule.h"

#include <algorithm>

#include "framework/messages/BathMessages.h"
#include "zoo/PlayerData.h"

void ItemModule::Init() {
    Listen(&ItemModule::OnGetItem, {GameMessageDefine::GetItem});
    Listen(&ItemModule::OnUseItem, {GameMessageDefine::UseItem});
}

void ItemModule::OnGetItem(const MessageInt& item) {
    const itemCell& row = itemConfig::getInstace().GetRow(item.val);
    // One entry per copy: getting the same item twice stores its ID twice.
    if (row.use == ItemUse::Use_Effective) SavedZoo().itemList.push_back(item.val);
    if (row.use == ItemUse::Get_Effective) TakeEffect(row);
}

void ItemModule::OnUseItem(const MessageInt& item) {
    std::vector<int>& held = SavedZoo().itemList;
    const itemCell* row = itemConfig::getInstace().getCell(item.val);
    const auto found = std::ranges::find(held, item.val);
    // The row is tested for null before its use is read. An unknown ID, an item of the other kind
    // or one that is not held changes nothing.
    if (!row || row->use != ItemUse::Use_Effective || found == held.end()) return;
    // Erases the one entry found, so a second copy stays.
    held.erase(found);
    TakeEffect(*row);
}

// Coins and hearts pass their amount on as it is; the other kinds narrow it to int, so their table
// values must fit one.
void ItemModule::TakeEffect(const itemCell& row) {
    switch (row.itemtype) {
        case ItemType::Diamond:
            return Send(GameMessageDefine::SetDiamondOfPlayerData, {row.itemval.ToInt()});
        case ItemType::Coin:
            return Send(GameMessageDefine::AddCoinOfPlayerDataMSSC, {0, row.itemval});
        case ItemType::Buff:
            return Send(GameMessageDefine::AddBuff, {row.itemval.ToInt()});
        case ItemType::Star:
            return Send(GameMessageDefine::SetStarOfPlayerData, {row.itemval.ToInt()});
        case ItemType::Heart:
            return Send(GameMessageDefine::AddHeartOfPlayerData, {0, row.itemval});
        case ItemType::GeniusPoint:
            return Send(GameMessageDefine::SetPlayerGenius, {0, row.itemval.ToInt()});
    }
}
