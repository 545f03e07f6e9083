/*
 * Keeps the stamina in the save and pays out the zoo's income during the stage. No timer counts
 * the points that come back: they are worked out from increaseStrengthTicks, the moment at which
 * the running interval began, so the time between two sessions counts as well. Run, Tick and
 * CanStart bring the number up to date this way, while a change by message is applied and saved at
 * once.
 */
#include "crossroad/CrossRoadStrengthModule.h"

#include <algorithm>

#include "framework/Math_F.h"
#include "shell/GameConst.h"
#include "shell/GlobalDataManager.h"
#include "ui/PromptText.h"
#include "ui/UIPage.h"
#include "zoo/PlayerDataModule.h"

namespace {
PlayerLittleGame& Saved() { return ZooPlayer().playerLittleGame; }
int Most() { return globalConfig::getInstace().MaxStrength; }
int64_t Interval() { return int64_t(globalConfig::getInstace().IncreaseOnePointSec) * Clock::ticksPerSecond; }
}  // namespace

void CrossRoadStrengthModule::Init() {
    Listen(&CrossRoadStrengthModule::OnAddStrength, {GameMessageDefine::AddStrength});
}

void CrossRoadStrengthModule::Run() {
    GameModule::Run();
    AddStrengthCD();
}

void CrossRoadStrengthModule::Tick(int) {
    if (CouldRun()) AddStrengthCD();
}

void CrossRoadStrengthModule::AddStrengthCD() {
    PlayerLittleGame& saved = Saved();
    if (saved.strength >= Most()) return;
    const int64_t now = Clock::Now();
    if (now < saved.increaseStrengthTicks) saved.increaseStrengthTicks = now;  // the clock was set back
    const int64_t gained = (now - saved.increaseStrengthTicks) / Interval();
    if (gained == 0) return;
    saved.strength = int(std::min<int64_t>(saved.strength + gained, Most()));
    // Moves on by whole intervals only, so a started one isn't lost: with 60 minutes for a point
    // and 150 passed, two points come and 30 minutes stay on account.
    saved.increaseStrengthTicks += gained * Interval();
    Send(GameMessageDefine::BroadcastChangedStrength);
}

void CrossRoadStrengthModule::OnAddStrength(const MessageInt& message) {
    PlayerLittleGame& saved = Saved();
    if (saved.strength + message.val < 0)
        throw std::invalid_argument(fmt::format("体力小于0  之前{},  增加{}", saved.strength, message.val));
    // At the full amount no interval was running, so one begins with this change; below it the
    // running one goes on undisturbed.
    if (saved.strength >= Most()) saved.increaseStrengthTicks = Clock::Now();
    saved.strength += message.val;
    Send(GameMessageDefine::BroadcastChangedStrength);
    PlayerData::Save(ZooPlayer());
}

bool CrossRoadStrengthModule::CanStart(int stageID) {
    AddStrengthCD();
    return IsFree(stageID) || Saved().strength > 0;
}

bool CrossRoadStrengthModule::IsEnough(int stageID) {
    if (CanStart(stageID)) return true;
    // CanStart has just credited the whole intervals, so what is left here is the rest of the
    // running one.
    const int64_t left = Saved().increaseStrengthTicks + Interval() - Clock::Now();
    const std::string time = Math_F::OnDounbleToFormatTime_Minute(int(left / Clock::ticksPerSecond));
    PromptText::CreatePromptText_TestUI(UIPage::GetL10NString("road_rest", time));
    return false;
}

void CrossRoadLeaveZooCoinModule::Init() {
    CD.ResetOrg(globalConfig::getInstace().LeaveSceneCoinCD * 1000);
    CD.Run();
}

void CrossRoadLeaveZooCoinModule::Tick(int deltaTimeMS) {
    CD.Tick(deltaTimeMS);
    if (!CD.IsFinish()) return;
    // The time since the last payment, read before Reset changes cd.
    const int span = CD.org - CD.cd;
    CD.Reset();
    // Multiplied before it is divided, so little is lost to rounding: 120 coins a minute over
    // 30500 ms make 61.
    const BigInt coins = PlayerDataModule::LeaveScenePerMinCoin(GameConst::First_SceneID, true) * span / 60000;
    Send(GameMessageDefine::AddCoinOfPlayerDataMSSC, {.bigIntDeltaVal = coins});
}
