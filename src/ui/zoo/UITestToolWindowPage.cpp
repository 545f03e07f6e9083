/*
 * Wires the buttons of a test window to shortcuts into the game's data. Attach looks up the input
 * fields and gives each button its handler; handlers that need typed input go through ReadNumber
 * and stop when it gives nothing. Money, levels, diamonds and strength are changed by sending
 * messages, while stars, boost times and the cross-road stage are written straight to the data.
 * The level buttons share GetNeedUpLv, which works out how many levels to ask for.
 */
#include "ui/zoo/UITestToolWindowPage.h"

#include <charconv>

#include "bath/Buff.h"
#include "config/zoo/ticketConfig.h"
#include "engine/ui/InputField.h"
#include "framework/messages/ZooMessages.h"
#include "shell/GlobalDataManager.h"
#include "ui/PageMgr.h"
#include "ui/PromptText.h"
#include "zoo/PlayerDataModule.h"
#include "zoo/ZooRunData.h"
#include "zoo/ZooTables.h"

namespace {
using namespace GameMessageDefine;

const BigInt& Coins() { return SavedZoo().playerCoin.BalanceIn(SavedZoo().currSceneID).GetBigInt(); }

void OnClickTestClearCoinButton() {
    // The balance goes out negated as the amount to add, so 500 coins are sent as -500.
    Send(AddCoinOfPlayerDataMSSC, {0, -Coins()});
    GlobalData().zoo->leaveSceneCoinData.LeaveSceneCoinDict.clear();
}

void OnClickTestAddStarButton() {
    // The save is changed here directly, and the message then carries the new total, not the 10.
    SavedZoo().star += 10;
    Send(BroadcastStarOfPlayerData, {SavedZoo().star});
}

void OnClickTestClearBuffTimeButton() {
    constexpr int shortened = 14;
    // Cooldowns count seconds, so this takes an hour off each boost with that id. One with only
    // 600 left drops to -3000 and stays in the list until BuffModule next checks it.
    for (const auto& buff : SavedZoo().buffList)
        if (buff->buffID == shortened) buff->CD.cd -= 3600;
}

// From here to the next band of levels.
int GetNeedUpLv(const std::vector<int>& bands, int level) {
    // The bound of the band less the level is what has to be added: a bound of 50 at level 37
    // gives 13. An index outside the bands makes at throw.
    return bands.at(size_t(PlayerDataModule::FindLevelRangIndex(bands, level))) - level;
}

void OnClickTestParkingUpLvButton() {
    const int level = ZooPlayer().GetParkingCenterDataIDIndexOfDataIdx().parkingProfitLevel;
    const int levels = GetNeedUpLv(LogicTableParkingData::GetParkingCell(SavedZoo().currSceneID)->lvshage, level);
    Send(SetParkingProfitLevelOfPlayerData, {levels});
    // The level was read before the message went out, so the text shows the old level and what is
    // added to it.
    PromptText::CreatePromptText_TestUI(fmt::format("开始升级停车场门票等级= {}  增加= {}", level, levels));
}

void OnClickTestTicketUpLvButton() {
    // The first gate stands for all gates of the scene when the bands are looked up; a scene
    // without gates makes at throw.
    const int window = LogicTableEntryGate::GetSortGateIDs(SavedZoo().currSceneID).at(0);
    const int levels = GetNeedUpLv(ticketConfig::getInstace().GetRow(window).lvshage,
                                   ZooPlayer().GetEntryDateDataIDIndexOfDataIdx().entryTicketsLevel);
    Send(SetEntryGateLevelOfPlayerData, {levels});
    PromptText::CreatePromptText_TestUI(fmt::format("开始升级售票口门票等级+{}", levels));
}
}  // namespace

// The input fields are null until this has run, so the handlers that read them are only registered
// after the lookups.
void UITestToolWindowPage::Attach() {
    UIPage::Attach();
    const std::string panel = "TestToolButtonPanel/Panel/", table = "TestToolTablePanel/CellGroup/";
    OfflineTimeText = RegistCompent<InputField>(table + "OfflineTime/OfflineTimeText");
    LittleZooIDText = RegistCompent<InputField>(table + "TestUpgrade/LittleZooID");
    CrossRoadStageIDText = RegistCompent<InputField>(table + "CrossRoadTest/CrossRoadStageID");
    RegistBtnAndClick("CloseButton", [this] { PageMgr::ClosePage(this); });
    // The present balance is sent as the amount to add: 500 asks for another 500, and zero adds
    // nothing.
    RegistBtnAndClick(panel + "TestAddCoin", [] { Send(AddCoinOfPlayerDataMSSC, {0, Coins()}); });
    RegistBtnAndClick(panel + "TestClearCoin", OnClickTestClearCoinButton);
    RegistBtnAndClick(panel + "TestAddStar", OnClickTestAddStarButton);
    RegistBtnAndClick(panel + "TestClearBuffTime", OnClickTestClearBuffTimeButton);
    RegistBtnAndClick(table + "OfflineTime/TestOfflineTime", [this] { OnClickTestOfflineTimeButton(); });
    RegistBtnAndClick(table + "TestUpgrade/ParkingUpLv", OnClickTestParkingUpLvButton);
    RegistBtnAndClick(table + "TestUpgrade/TicketUpLv", OnClickTestTicketUpLvButton);
    RegistBtnAndClick(table + "TestUpgrade/LittleZooUpLv", [this] { OnClickTestLittleZooUpLvButton(); });
    RegistBtnAndClick(table + "TestUpgrade/TestAddDiamond", [] { Send(SetDiamondOfPlayerData, {1000}); });
    RegistBtnAndClick(table + "CrossRoadTest/CrossRoadStageSet", [this] { OnClickSetCrossRoadStage(); });
    RegistBtnAndClick(table + "CrossRoadTest01/CrossRoadStrengthSet",
                      [] { Send(AddStrength, {globalConfig::getInstace().MaxStrength}); });
}

// Takes the text only if from_chars uses up all of it. "12a" stops at the a and is refused, as are
// an empty text, a leading space or plus, and a number too big for int. "-3" passes, so callers
// can get negative numbers.
std::optional<int> UITestToolWindowPage::ReadNumber(InputField& field) {
    const std::string text = field.GetText();
    int number = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error == std::errc() && end == text.data() + text.size()) return number;
    PromptText::CreatePromptText_TestUI("输入字符串不是纯数字");
    field.SetText("");
    return {};
}

void UITestToolWindowPage::OnClickTestOfflineTimeButton() const {
    const std::optional<int> seconds = ReadNumber(*OfflineTimeText);
    if (!seconds) return;
    // Both values are in place before the message goes out, so whoever works out the absence finds
    // them.
    GlobalData().isTestOfflineRewardPage = true;
    GlobalData().isTestOfflineRewardTime = *seconds;
    Send(CalcOffline);
}

void UITestToolWindowPage::OnClickTestLittleZooUpLvButton() const {
    // Checked before ReadNumber, which would answer an empty field with its message about digits
    // instead of this hint.
    if (LittleZooIDText->GetText().empty()) return PromptText::CreatePromptText_TestUI("升级动物栏前先点击下动物栏");
    const std::optional<int> littleZooID = ReadNumber(*LittleZooIDText);
    if (!littleZooID) return;
    const int levels = GetNeedUpLv(buildupConfig::getInstace().GetRow(*littleZooID).lvshage,
                                   ZooPlayer().GetLittleZooModuleData(*littleZooID).littleZooTicketsLevel);
    Send(SetLittleZooTicketsLevelPlayerData, {*littleZooID, levels});
    PromptText::CreatePromptText_TestUI(fmt::format("开始升级动物栏门票等级+{}", levels));
}

void UITestToolWindowPage::OnClickSetCrossRoadStage() {
    const std::optional<int> stage = ReadNumber(*CrossRoadStageIDText);
    if (!stage) return;
    // Typing 5 stores 4, so that stage 5 comes next.
    ZooPlayer().playerLittleGame.stageID = *stage - 1;  // the last one that was won
    PromptText::CreatePromptText_TestUI("设置成功");
    PageMgr::ClosePage(this);
}
