#include "bath/BathChestModule.h"

#include "bath/ModelBathChest.h"
#include "shell/GlobalDataManager.h"

void BathChestModule::Init() {
    GlobalData().modelBathChest->Init();
    Listen(&BathChestModule::OpenChest, {GameMessageDefine::OpenChest});
    Listen(&BathChestModule::OnOpenChestWithOutLimitChestNum, {GameMessageDefine::OpenChestWithOutLimitChestNum});
}

void BathChestModule::OpenChest(const Message& message) {
    PlayerData().ChestNum += message.As<MessageInt>().val;
    OnOpenChestWithOutLimitChestNum(message);
}

void BathChestModule::OnOpenChestWithOutLimitChestNum(const Message&) {
    GlobalData().modelBathChest->SetChestCost();
    MessageManager::GetInstance().Send(GameMessageDefine::OpenChestReply);
}
