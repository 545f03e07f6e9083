/*
 * Lists the pens and sells levels, stages and the opening of locked ones. OnCellUpdate fills a
 * cell for an open or a locked pen; its buttons send messages, and the broadcasts that come back
 * update the page. A new level redraws the cells, while a new stage or the opening of a pen closes
 * the page. IsLongOnClick ties the held level button to the broadcast of the level, so that
 * holding it asks for one level at a time.
 */
#include "ui/zoo/UINewIdleBuildPage.h"

#include <algorithm>

#include "config/bath/globalConfig.h"
#include "config/zoo/animalupConfig.h"
#include "config/zoo/buildupConfig.h"
#include "config/zoo/stagecoefficientConfig.h"
#include "engine/ui/Button.h"
#include "framework/SoundManager.h"
#include "ui/PageMgr.h"
#include "ui/RepeatButton.h"
#include "zoo/InComeModule.h"
#include "zoo/LittleZooModule.h"
#include "zoo/PlayerDataModule.h"

void UINewIdleBuildPage::Attach() {
    ZooPage::Attach();
    littleZooIDList = GetAllLittleZooID();
    scrollGridVertical =
        &AddList("UIPage", "OpenInfogroup", [this](const Node& cell, int index) { OnCellUpdate(cell, index); });
    scrollGridVertical->SetCellCount(int(littleZooIDList.size()));
}

void UINewIdleBuildPage::Active() {
    ZooPage::Active();
    // A press cut short when the page last closed may have left this set, and then the held button
    // would do nothing.
    IsLongOnClick = false;
    Listen(&UINewIdleBuildPage::OnBroadcastNeedUpdataUI,
           {GameMessageDefine::BroadcastCoinOfPlayerDataMSSC, GameMessageDefine::BroadcastHeartOfPlayerData});
    Listen(&UINewIdleBuildPage::OnBroadcastPenguinLittleZooLevel, {GameMessageDefine::BroadcastPenguinLittleZooLevel});
    Listen(&UINewIdleBuildPage::OnBroadcastPenguinLittleZooStage, {GameMessageDefine::BroadcastPenguinLittleZooStage});
}

void UINewIdleBuildPage::Refresh() {
    scrollGridVertical->RefreshAllCells();
    // The page's data is the pen to show. If the list holds 1, 2, 3 and 2 is wanted, cell 1 moves
    // to the centre; a pen that isn't in the list leaves it where it is.
    const auto wanted = std::ranges::find(littleZooIDList, Data<int>());
    if (wanted != littleZooIDList.end()) scrollGridVertical->CenterToSelected(int(wanted - littleZooIDList.begin()));
}

int UINewIdleBuildPage::OnGetLittleZooIDToDataSubscript(int littleZooID) {
    return std::max(0, SavedZoo().GetPenguinLittleZooIDIndexOfDataIdx(littleZooID));
}

void UINewIdleBuildPage::OnCellUpdate(const Node& cell, int index) {
    const int littleZooID = littleZooIDList.at(size_t(index));
    const PenguinLittleZooModuleData* pen = FindLittleZoo(littleZooID);
    const bool isOpen = pen && pen->level > 0;
    cell.Find("UIBuild_LvUp")->SetActive(isOpen);
    cell.Find("LockInfogroup")->SetActive(!isOpen);
    if (isOpen)
        InitUpgradeCellUI(*cell.Find("UIBuild_LvUp/ParameterGroup/Parameter"), *pen);
    else
        InitNoUpgradeCellUI(*cell.Find("LockInfogroup/UIBuild_LvUp/ParameterGroup"), littleZooID);
}

void UINewIdleBuildPage::InitUpgradeCellUI(const Node& cell, const PenguinLittleZooModuleData& pen) {
    const int id = pen.littleZooID;
    const buildupCell& row = buildupConfig::getInstace().GetRow(id);
    const animalupCell& reserve = animalupConfig::getInstace().GetRow(row.ReserveAnimal);
    const BigInt income = InComeModule::CalcPerTimeLittleZooIncomeCoin(pen, 0);
    SetSprite(cell, "Parameter_1/Icon", animalupConfig::getInstace().GetRow(row.NormalAnimal).icon);
    SetText(cell, "Parameter_1/Text_1", GetL10NString(row.buildname));
    SetText(cell, "Parameter_1/Text_2", GetL10NString("Ui_Text_188", MinerBigInt::ToDisplay(income), row.goldgettime));

    const BigInt coins = PlayerDataModule::GetUpgradeLittleZooLevelCoin(pen);
    SetSprite(cell, "Parameter_2/Icon", reserve.icon);
    SetText(cell, "Parameter_2/Text_1", GetL10NString("Ui_Text_140", GetL10NString(reserve.nametranslate)));
    SetText(cell, "Parameter_2/Level/LvText", std::to_string(pen.level));
    // The gain of one more level: with 100 now and 115 a level higher it reads +15.
    SetText(cell, "Parameter_2/Text_3",
            "+" + MinerBigInt::ToDisplay(InComeModule::CalcPerTimeLittleZooIncomeCoin(pen, 1) - income));
    SetPrice(cell, "Parameter_2/Button/NeedGoldNum", coins, pen.level >= row.lvmax);
    // Coins equal to the price are enough here, unlike on the animal page: at a price of 100, 100
    // coins buy the level.
    const Button* const level = &SetClick(
        cell, "Parameter_2/Button",
        [id] {
            Send(GameMessageDefine::SetPenguinLittleZooLevel, {id, 1, 0});
        },
        pen.level < row.lvmax && Coins() >= coins);
    Node& button = level->GetNode();
    // A cell is filled many times, so RepeatButton is added only if it isn't there yet. Its
    // handlers are replaced each time, as the cell may now stand for another pen.
    RepeatButton& held = button.Get<RepeatButton>() ? *button.Get<RepeatButton>() : *button.Add<RepeatButton>();
    held.onPress = [this, level, id] { OnLongPressButton_New(*level, id); };
    held.onRelease = [this] { IsLongOnClick = false; };

    const BigInt hearts = PlayerDataModule::GetUpgradeLittleZooStageCoin(pen);
    SetText(cell, "Parameter_3/Text_2", GetL10NString(pen.stage > 0 ? "Ui_Text_139" : "Ui_Text_186"));
    SetText(cell, "Parameter_3/Level/LvText", std::to_string(pen.stage));
    cell.Find("Parameter_3/Text_3")->SetActive(pen.stage > 0);
    // A coefficient of 0.5 reads as 50 percent. The row of stage 0 is looked up too, although its
    // text is hidden.
    SetText(cell, "Parameter_3/Text_3",
            fmt::format("+{}%", stagecoefficientConfig::getInstace().GetRow(pen.stage).coefficient * 100));
    SetPrice(cell, "Parameter_3/Button/NeedGoldNum", hearts, pen.stage >= row.stagelvmax);
    SetClick(
        cell, "Parameter_3/Button",
        [id] {
            Send(GameMessageDefine::SetPenguinLittleZooStage, {id, 1, 0});
        },
        pen.stage < row.stagelvmax && Hearts() >= hearts);
}

void UINewIdleBuildPage::InitNoUpgradeCellUI(const Node& cell, int littleZooID) {
    const buildupCell& row = buildupConfig::getInstace().GetRow(littleZooID);
    const BigInt coins = LittleZooModule::AddNewPenguinLittleZooCoin(littleZooID);
    SetText(cell, "Text_Name", GetL10NString(row.buildname));
    SetText(cell, "OpenButton/Text_2", MinerBigInt::ToDisplay(coins));
    SetSprite(cell, "AnimalIcon", animalupConfig::getInstace().GetRow(row.NormalAnimal).icon);
    // A pen that FindLittleZoo doesn't find can't be opened even with enough coins; one that is
    // found at level 0 can.
    SetClick(
        cell, "OpenButton",
        [this, littleZooID] {
            Send(GameMessageDefine::OpenNewLittleZoo, {littleZooID});
            if (SoundManager* sound = SoundManager::GetInstance())
                sound->PlaySound(globalConfig::getInstace().BuildOpenMusic);
            PageMgr::ClosePage(this);
        },
        FindLittleZoo(littleZooID) && Coins() >= coins);
}

void UINewIdleBuildPage::OnLongPressButton_New(const Button& button, int littleZooID) {
    // A held press doesn't pass through the button's click, so whether it can be clicked is asked
    // here, and the sound is played here too. The flag holds back further presses until the
    // broadcast of the new level or the release clears it.
    if (IsLongOnClick || !button.CanBeClicked()) return;
    IsLongOnClick = true;
    PageMgr::PlayButtonSound();
    Send(GameMessageDefine::SetPenguinLittleZooLevel, {littleZooID, 1, 0});
}

void UINewIdleBuildPage::OnBroadcastPenguinLittleZooLevel() {
    IsLongOnClick = false;
    // Not Refresh, which would centre the list on the page's data again at each level gained.
    scrollGridVertical->RefreshAllCells();
}

// The scene shows what is new.
void UINewIdleBuildPage::OnBroadcastPenguinLittleZooStage() { PageMgr::ClosePage(this); }
