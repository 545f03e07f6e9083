/*
 * Answers the two chest messages: both set the chest costs anew and reply, and OpenChest first
 * adds to the saved count.
 */
#include "bath/BathChestModule.h"

#include "bath/ModelBathChest.h"
#include "shell/GlobalDataManager.h"

void BathChestModule::Init() {
    GlobalData().modelBathChest->Init();
    Listen(&BathChestModule::OpenChest, {GameMessageDefine::OpenChest});
    Listen(&BathChestModule::OnOpenChestWithOutLimitChestNum, {GameMessageDefine::OpenChestWithOutLimitChestNum});
}

void BathChestModule::OpenChest(const MessageInt& message) {
    BathPlayer().ChestNum += message.val;
    OnOpenChestWithOutLimitChestNum();
}

void BathChestModule::OnOpenChestWithOutLimitChestNum() {
    // Set before the reply, so that listeners find the new cost.
    GlobalData().modelBathChest->SetChestCost();
    Send(GameMessageDefine::OpenChestReply);
}
