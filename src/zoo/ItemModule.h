#pragma once
#include "config/zoo/itemConfig.h"
#include "framework/messages/BuildinMessages.h"
#include "shell/GameModule.h"

// Gives the items of the table: at once, or into the player's keeping until they are used.
class ItemModule : public GameModule {
public:
    using GameModule::GameModule;
    void Init() override;

private:
    void OnGetItem(const MessageInt& item);
    void OnUseItem(const MessageInt& item);
    static void TakeEffect(const itemCell& row);
};
