/*
 * Handles a request to buy the next level of a permanent upgrade and pays for it in diamonds. The
 * handler checks the level limit and the price before it changes anything, then raises the saved
 * level, refreshes the model, takes the diamonds and sends the reply. The messages come last, so
 * their listeners run after the change is complete.
 */
#include "bath/PermanentBuffModule.h"

#include "bath/ModelPermanentBuff.h"
#include "shell/GlobalDataManager.h"

void PermanentBuffModule::Init() {
    GlobalData().modelPermanentBuff->Init();
    Listen(&PermanentBuffModule::OnUpgradePermanentBuff, {GameMessageDefine::UpgradePermanentBuff});
}

void PermanentBuffModule::Release() { GlobalData().modelPermanentBuff->Release(); }

void PermanentBuffModule::OnUpgradePermanentBuff(const BroadcastValueOfPlayerData& message) {
    const auto kind = TypePermanentBuff(message.currVal);
    const int building = message.deltaVal;
    BathPlayerData& player = BathPlayer();
    PermanentBuffData* buff = player.permanentBuff.GetBuff(kind, building);
    if (!buff) throw std::out_of_range(fmt::format("there is no permanent upgrade {} for {}", int(kind), building));
    const bath_superupgradeCell& cell = *bath_superupgradeConfig::getInstace().getCell(buff->ID);
    // With levelmax 3, level 2 may still rise to 3, while level 3 stops here. A refusal sends no
    // reply.
    if (buff->LV + 1 > cell.levelmax) return;
    const int rest = player.GetDiamond().GetInt() - cell.GetLevel(buff->LV + 1).cost;
    // Having exactly the price is enough, as the rest is then 0.
    if (rest < 0) return;
    PermanentBuff::Upgrade(buff);
    GlobalData().modelPermanentBuff->Refresh(kind, building);
    player.SetDiamond(rest);
    Send(GameMessageDefine::UpgradePermanentBuffReply, {int(kind), building, BigInt(-1), BigInt(-1)});
    if (kind == TypePermanentBuff::AddBathHouseMaxService) Send(GameMessageDefine::ModifyBathHouseByPermanentBuff);
    if (kind == TypePermanentBuff::BatherMoveSpeed) Send(VOvuviBuildinMessage::ModifyMoveSpeed);
}
