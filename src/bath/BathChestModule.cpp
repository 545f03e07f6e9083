#include "bath/BathChestModule.h"

#include "bath/ModelBathChest.h"
#include "shell/GlobalDataManager.h"

void BathChestModule::Init() {
    GlobalData().modelBathChest->Init();
    MessageManager::GetInstance().Regist(GameMessageDefine::OpenChest, &BathChestModule::OpenChest, this);
    MessageManager::GetInstance().Regist(GameMessageDefine::OpenChestWithOutLimitChestNum,
                                         &BathChestModule::OnOpenChestWithOutLimitChestNum, this);
}

void BathChestModule::Release() {
    MessageManager::GetInstance().UnRegist(GameMessageDefine::OpenChest, &BathChestModule::OpenChest, this);
    MessageManager::GetInstance().UnRegist(GameMessageDefine::OpenChestWithOutLimitChestNum,
                                           &BathChestModule::OnOpenChestWithOutLimitChestNum, this);
}

void BathChestModule::OpenChest(const Message& message) {
    PlayerData().ChestNum += message.As<MessageInt>().val;
    OnOpenChestWithOutLimitChestNum(message);
}

void BathChestModule::OnOpenChestWithOutLimitChestNum(const Message&) {
    GlobalData().modelBathChest->SetChestCost();
    MessageManager::GetInstance().Send(GameMessageDefine::OpenChestReply);
}
