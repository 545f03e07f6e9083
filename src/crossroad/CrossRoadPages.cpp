/*
 * Runs the page of the stage and the two pages that can follow it. The start button checks the
 * stamina, lifts the cover, starts the game and pays; after that the main page only follows
 * messages, counting a road at each stop of the camera and giving way to the victory page when the
 * team has arrived. The victory page books the win and its diamonds. From both result pages the
 * player goes home or loads a stage, if there is stamina for it.
 */
#include "crossroad/CrossRoadPages.h"

#include "config/zoo/crossroadstageConfig.h"
#include "crossroad/CrossRoadGame.h"
#include "crossroad/CrossRoadModelManager.h"
#include "crossroad/CrossRoadStageManager.h"
#include "crossroad/CrossRoadStrengthModule.h"
#include "engine/Input.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/messages/ZooMessages.h"
#include "framework/SoundManager.h"
#include "shell/GlobalDataManager.h"
#include "shell/ZooGameLoader.h"
#include "ui/PageMgr.h"
#include "zoo/PlayerData.h"

namespace {
int StageID() { return CrossRoadModelManager::GetInstance().stageID; }
PlayerLittleGame& Saved() { return ZooPlayer().playerLittleGame; }

void GoHome() { ZooGameLoader::GetInstance().BackFromCrossRoad(); }
void Load(int stageID) {
    // Only a check: the point is paid when the player starts the loaded stage, so going home from
    // its cover costs nothing.
    if (CrossRoadStrengthModule::IsEnough(stageID)) CrossRoadGame::Load(stageID);
}

void ShowCoins(Text& text) { text.SetText(SavedZoo().playerCoin.BalanceIn(SavedZoo().currSceneID).GetShow()); }
}  // namespace

void UILittleGameMainPage::Attach() {
    UIPage::Attach();
    GetTransTemplateAllTextShow(*pageObject);
    uIBackgroundImage = RegistCompent<Node>("UIBackgroundImage");
    reviveButton = RegistCompent<Node>("ReviveButton");
    tipsGroup = RegistCompent<Node>("TipsGroup");
    holdAgainGroup = RegistCompent<Node>("HoldAgainGroup");
    scheduleSlider = RegistCompent<Image>("UP/ScheduleSlider");
    scheduleSlider_text = RegistCompent<Text>("UP/ScheduleSlider/FillArea/ValueText");
    numberText = RegistCompent<Text>("UP/MoneyGroup/NumberText");
    RegistBtnAndClick(reviveButton, [this] { OnClickReceiveButton(); });
    RegistBtnAndClick("UIBackgroundImage/ReturnButton", GoHome);
}

void UILittleGameMainPage::Active() {
    UIPage::Active();
    Listen(&UILittleGameMainPage::OnGetCrossRoadCameraStopMove, {GameMessageDefine::CrossRoadCameraStopMove});
    Listen(&UILittleGameMainPage::OnGetCrossRoadAnimalTeamMove, {GameMessageDefine::CrossRoadAnimalTeamMove});
    Listen(&UILittleGameMainPage::OnGetCrossRoadAnimalTeamArrived, {GameMessageDefine::CrossRoadAnimalTeamArrived});
    numberText->SetText(GetL10NString("Ui_Text_123", StageID()));
    // The count, the bar and the cover go back to the beginning each time the page is shown.
    singleRoadSucceed = 0;
    holdAgainGroup->SetActive(false);
    // CanStart first credits the points that waiting has brought, so the hand also shows for a
    // player whose stamina has just come back.
    tipsGroup->Find("TipsHand")->SetActive(CrossRoadStrengthModule::CanStart(StageID()));
    ShowProgress(0);
    ShowCover(true);
}

void UILittleGameMainPage::ShowCover(bool on) {
    for (Node* part : {uIBackgroundImage, reviveButton, tipsGroup}) part->SetActive(on);
}

// The part runs from 0 to 1: 0.25 fills a quarter of the bar and gives the text the value 25.
void UILittleGameMainPage::ShowProgress(float part) {
    scheduleSlider->SetFillAmount(part);
    scheduleSlider_text->SetText(FormatValue(part * 100).ToText() + "%");
}

void UILittleGameMainPage::OnClickReceiveButton() {
    if (!CrossRoadStrengthModule::IsEnough(StageID())) return;
    ShowCover(false);
    Send(GameMessageDefine::CrossRoadStartGame);
    // IsEnough has made sure of a point for a stage that isn't free; without one OnAddStrength
    // would throw.
    if (!CrossRoadStrengthModule::IsFree(StageID())) Send(GameMessageDefine::AddStrength, {-1});
}

// The team waits at each road for a new touch: who still holds the last one is told so.
void UILittleGameMainPage::OnGetCrossRoadCameraStopMove() {
    const int roads = CrossRoadStageManager::Row().roadnum;
    // The camera also travels once after the last road, to the end place, so its stops add up to
    // the number of roads and the bar gets full.
    ShowProgress(AddPercentage(++singleRoadSucceed, roads));
    // Behind the last road the animals run on without a touch, so nobody is asked for one.
    holdAgainGroup->SetActive(singleRoadSucceed < roads && !Input::Touches().empty());
}

void UILittleGameMainPage::OnGetCrossRoadAnimalTeamMove() { holdAgainGroup->SetActive(false); }

void UILittleGameMainPage::OnGetCrossRoadAnimalTeamArrived() {
    PageMgr::ClosePage(this);
    PageMgr::ShowPage<UIGameVictoryPage>();
}

void UIGameFailPage::Attach() {
    UIPage::Attach();
    GetTransTemplateAllTextShow(*pageObject);
    tipsHand = RegistCompent<Node>("ButtonGroup/AgainButton/Button/TipsHand");
    money_1_Text = RegistCompent<Text>("MoneyGroup/Money_1/Text");
    money_2_Text = RegistCompent<Text>("MoneyGroup/Money_2/Text");
    rewardGold_text = RegistCompent<Text>("Reward/RewardGold/Text");
    returnButton = RegistBtnAndClick("ButtonGroup/ReturnButton/Button", GoHome);
    RegistBtnAndClick("ButtonGroup/AgainButton/Button", [] { Load(StageID()); });
}

// Who has never won is led to another try, but only where it is free: the player may have no stamina left.
void UIGameFailPage::Active() {
    UIPage::Active();
    const bool isLed = Saved().isFirst && CrossRoadStrengthModule::IsFree(StageID());
    ShowCoins(*money_1_Text);
    money_2_Text->SetText(std::to_string(SavedZoo().diamond));
    rewardGold_text->SetText("0");
    // With the way home locked, the hand points at the only one of the two buttons that still
    // works.
    returnButton->SetInteractable(!isLed);
    tipsHand->SetActive(isLed);
}

void UIGameVictoryPage::Attach() {
    UIPage::Attach();
    GetTransTemplateAllTextShow(*pageObject);
    money_1_Text = RegistCompent<Text>("up/coinBg/Text");
    money_2_Text = RegistCompent<Text>("up/diamondBg/Text");
    rewardGold_text = RegistCompent<Text>("Reward/RewardGold/Text");
    RegistBtnAndClick("ButtonGroup/ReturnButton", GoHome);
    // This may be one more than there are stages; CrossRoadGame::Start brings it back into range.
    RegistBtnAndClick("ButtonGroup/ReceiveButton", [] { Load(StageID() + 1); });
}

void UIGameVictoryPage::Active() {
    constexpr int reward = 10;
    UIPage::Active();
    // Must listen before the diamonds are asked for, as the answer to that message is what saves
    // the game.
    Listen(&UIGameVictoryPage::OnGetBroadcastDiamondOfPlayerData, {GameMessageDefine::BroadcastDiamondOfPlayerData});
    // Only the first win of the next stage counts. With 4 saved, winning 5 moves the player on and
    // winning 3 again does not; with all 20 of 20 won, the repeated stage 20 isn't 21 and changes
    // nothing. Sent before the diamonds, so that the save they cause comes after it.
    if (StageID() == Saved().stageID + 1) Send(GameMessageDefine::IncreaseCrossRoadStageID);
    Send(GameMessageDefine::SetDiamondOfPlayerData, {.deltaVal = reward});
    // From now on the team is chosen by the saved stage, and the failure page leaves the way home
    // open.
    Saved().isFirst = false;
    if (SoundManager* sound = SoundManager::GetInstance()) sound->PlaySound(globalConfig::getInstace().BuildOpenMusic);
    ShowCoins(*money_1_Text);
    money_2_Text->SetText(std::to_string(SavedZoo().diamond));
    rewardGold_text->SetText(std::to_string(reward));
}

void UIGameVictoryPage::OnGetBroadcastDiamondOfPlayerData() {
    money_2_Text->SetText(std::to_string(SavedZoo().diamond));
    PlayerData::Save(ZooPlayer());
}
