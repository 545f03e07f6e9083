/*
 * Shows the counters, the dock of page buttons and the pen offered for its next level. Attach
 * finds the widgets once, and Active subscribes to the messages. Those about money, income, study
 * and tasks only set isStale; Tick then redraws counters and offer from the saved data. The level
 * button, tapped or held, ends in OnLongPressLvUpButton, which sends one level at a time. The
 * times interval and oldTim pace these payments and are shared by the button's handlers, the
 * redraw and the payment itself.
 */
#include "ui/zoo/UINewIdleUIMainPage.h"

#include <algorithm>

#include "camera/TraceCamera.h"
#include "config/zoo/animalupConfig.h"
#include "config/zoo/buildupConfig.h"
#include "engine/Input.h"
#include "engine/Time.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "platform/EmptyServices.h"
#include "shell/GlobalDataManager.h"
#include "ui/PageMgr.h"
#include "ui/RepeatButton.h"
#include "ui/UIQuitGamePage.h"
#include "ui/zoo/UIBuildShowPage.h"
#include "ui/zoo/UIMoneyEffect_Heart.h"
#include "ui/zoo/UINewIdieGuidePage.h"
#include "ui/zoo/UINewIdleAnimalBuyPage.h"
#include "ui/zoo/UINewIdleBuildPage.h"
#include "ui/zoo/UINewIdleStudyPage.h"
#include "ui/zoo/UIOfflineRewardPage.h"
#include "ui/zoo/UIPenguinTask.h"
#include "ui/zoo/UIReceivePage.h"
#include "zoo/InComeModule.h"
#include "zoo/NewBieGuide.h"
#include "zoo/PlayerDataModule.h"
#include "zoo/ZooRunData.h"

void UINewIdleUIMainPage::Attach() {
    UIPage::Attach();
    GetTransTemplateAllTextShow(*pageObject);
    SetMainShow = RegistCompent<Node>("SetMainShow");
    AnimalNumber_Text = RegistCompent<Text>("MoneyGroup/AnimalNumber/Text");
    LoveNumber_Text = RegistCompent<Text>("MoneyGroup/LoveNumber/Text");
    MoneyNumber_SText = RegistCompent<Text>("MoneyGroup/MoneyNumber/SText");
    MoneyNumber_GoldText = RegistCompent<Text>("MoneyGroup/MoneyNumber/GoldText");
    StudyNumber_Text = RegistCompent<Text>("MoneyGroup/StudyNumber/Text");
    RmbNumber_Text = RegistCompent<Text>("MoneyGroup/RmbNumber/Text");

    const std::string dock = "SetMainShow/UpButtonGroup/";
    RegistBtnAndClick(dock + "StudyButton", [] { PageMgr::ShowPage<UINewIdleStudyPage>(); });
    RegistBtnAndClick(dock + "TaskButton", [this] {
        // Opening the task page is what ends the effect that OnGuidaPageEvent_Step switched on.
        TaskButton_effectNode->SetActive(false);
        PageMgr::ShowPage<UIPenguinTask>();
    });
    RegistBtnAndClick(dock + "AnimalBuyButton", [] { PageMgr::ShowPage<UINewIdleAnimalBuyPage>(); });
    RegistBtnAndClick(dock + "BuildUpButton", [] { PageMgr::ShowPage<UINewIdleBuildPage>(); });
    StudyButton_TipsRed = RegistCompent<Node>(dock + "StudyButton/TipsRed");
    TaskButton_TipsRed = RegistCompent<Node>(dock + "TaskButton/TipsRed");
    AnimalBuyButton_TipsRed = RegistCompent<Node>(dock + "AnimalBuyButton/TipsRed");
    BuildUpButton_TipsRed = RegistCompent<Node>(dock + "BuildUpButton/TipsRed");
    TaskButton_Slider = RegistCompent<Image>(dock + "TaskButton/Slider");
    TaskButton_effectNode = RegistCompent<Node>(dock + "TaskButton/Fx_Ui_Bth");

    LvUpGroup = RegistCompent<Node>("SetMainShow/LowerButtonGroup/LvUpGroup");
    LvUpButton = LvUpGroup->Find("LvUpButton")->Get<Button>();
    // A click and a press both end in the same method. Its time check drops the second of two
    // calls that come within the interval, so a tap doesn't pay twice. During the guide the press
    // is ignored and only the click counts.
    LvUpButton->SetClick([this] { OnLongPressLvUpButton(); });
    heldLvUpButton = LvUpButton->GetNode().Add<RepeatButton>();
    heldLvUpButton->onPress = [this] {
        if (!UINewIdieGuidePage::IsGuiding()) OnLongPressLvUpButton();
    };
    heldLvUpButton->onRelease = [this] {
        interval = firstInterval;
        // Only a time in the future is pulled back to now; an earlier one stays, so that the pause
        // after the last payment still holds.
        oldTim = std::min(oldTim, Time::Now());  // a tap needn't wait for the new pen
        isStale = true;                          // the next press begins with the pen of that moment
    };
    RegistAllCompent_TestButton();
}

// Hidden in the template. They show a tester the pens, the car park and the first view again.
void UINewIdleUIMainPage::RegistAllCompent_TestButton() {
    const auto moveTo = [](Vec3 place) {
        Tween::Move(TraceCamera::GetInstance()->GetNode(), place, 1).SetEase(Ease::InSine);
    };
    const auto lookAt = [moveTo](Vec3 point) {
        // The handlers run long after this method has returned, so they hold their own copies of
        // moveTo and the point.
        return [moveTo, point] { moveTo(TraceCamera::GetInstance()->PointAtScreenCenterPos(point)); };
    };
    const std::string debug = "SetMainShow/Debug/";
    RegistBtnAndClick(debug + "Btn_Extend", lookAt({59, 0, 5.9f}));
    RegistBtnAndClick(debug + "Btn_Extend01", lookAt({150, 0, 6.2f}));
    // The camera position is read here, while the page is attached, and not at the click. That
    // makes it the first view.
    RegistBtnAndClick(debug + "Btn_Extend02",
                      [moveTo, CameraPos = TraceCamera::GetInstance()->GetNode().Position()] { moveTo(CameraPos); });
}

void UINewIdleUIMainPage::Active() {
    UIPage::Active();
    using namespace GameMessageDefine;
    // The dock may still be hidden by an earlier UIMessage_ActiveButHidePart.
    SetMainShow->SetActive(true);
    Listen(&UINewIdleUIMainPage::OnUIMessage_ActiveButHidePart, {UIMessage_ActiveButHidePart});
    Listen(&UINewIdleUIMainPage::OnUIMessage_ActiveButShowPart, {UIMessage_ActiveButShowPart});
    Listen(&UINewIdleUIMainPage::OnOpenOfflineUIPage, {UIMessage_OpenOfflinePage});
    Listen(&UINewIdleUIMainPage::OnGetUpDataUI_BuyPenguinNormalAnimal, {BroadcastBuyPenguinNormalAnimal});
    Listen(&UINewIdleUIMainPage::OnGetAnimalAtlasDataMessage, {GetAnimalAtlasDataMessage});
    // The message's data type has the same name as its id, so the id needs the namespace in front.
    Listen(&UINewIdleUIMainPage::OnBroadcastOpenNewLittleZoo, {GameMessageDefine::BroadcastOpenNewLittleZoo});
    Listen(&UINewIdleUIMainPage::OnGetShowPenguinAnimalRedPoint, {ShowPenguinAnimalRedPoint});
    Listen(&UINewIdleUIMainPage::OnGetShowPenguinBuildRedPoint, {ShowPenguinBuildRedPoint});
    Listen(&UINewIdleUIMainPage::OnGetShowPenguinGeniusRedPoin, {ShowPenguinGeniusRedPoin});
    // One handler serves all changes that touch the counters or the offer. Buying an animal is
    // listened to twice: above to show the animal, here to redraw.
    Listen(&UINewIdleUIMainPage::OnChange,
           {BroadcastCoinOfPlayerDataMSSC, BroadcastHeartOfPlayerData, BroadcastDiamondOfPlayerData,
            BroadcastCalcLittleZooIncome, BroadcastBuyPenguinNormalAnimal, BroadcastSetPlayerGenius,
            BroadcastCompletePenguinTask, ShowPenguinTaskRedPoint});
    Listen(&UINewIdleUIMainPage::OnBroadcastCoinReward, {BroadcastCoinReward});
    Listen(&UINewIdleUIMainPage::OnGuidaPageEvent_Step, {GuidePageEvent_Step});
    PlayerDataModule::IsUpdataJudge_Coin();
    isStale = true;
    AppsFlyerEvent::SendEvent("enter_game");
    // The guide must begin before the offline page is considered, since OnOpenOfflineUIPage asks
    // whether it is running. The flag is cleared as it is read, so a later activation doesn't open
    // the page again.
    UINewIdieGuidePage::Begin();
    if (std::exchange(SavedZoo().isLoadingShowOffline, false)) OnOpenOfflineUIPage();
}

// However much has changed in a frame, it is shown once.
void UINewIdleUIMainPage::Tick(int) {
    // While a scene loads, isStale is left as it is, so the redraw is put off and not lost.
    if (!isActive() || GlobalData().isLoadingScene) return;
    // The back key is looked at in every frame that gets this far, and so before the early return
    // for a page that is up to date.
    SetAndroidQuit();
    // The flag is cleared before the redraw, so a change announced during the redraw is shown in
    // the next frame.
    if (!std::exchange(isStale, false)) return;
    InitCompent();
    InitCompent_Upgrade();
}

void UINewIdleUIMainPage::InitCompent() {
    PlayerZoo& zoo = SavedZoo();
    const BigInt& perMinute = GlobalData().zoo->zooIncomeData.perMinsLittleZooIncome.GetRefreshCoin().GetBigInt();
    AnimalNumber_Text->SetText(std::to_string(PlayerDataModule::OnGetAllNormalAnimal()));
    LoveNumber_Text->SetText(zoo.playerHeart.BalanceIn(zoo.currSceneID).GetShow());
    // The income is kept per minute and shown per second: 150 a minute shows as 2, as whole
    // numbers drop the rest.
    MoneyNumber_SText->SetText(GetL10NString("Ui_Text_189", MinerBigInt::ToDisplay(perMinute / 60)));
    MoneyNumber_GoldText->SetText(zoo.playerCoin.BalanceIn(zoo.currSceneID).GetShow());
    StudyNumber_Text->SetText(std::to_string(zoo.playerGenius.geniusPoint));
    RmbNumber_Text->SetText(std::to_string(zoo.diamond));
    PenguinTaskModuleData& tasks = zoo.penguinTaskModuleData;
    // After the last task has been claimed its progress still reads as complete, so
    // isCompleteLastTask has to keep the dot away.
    TaskButton_TipsRed->SetActive(tasks.IsCurrTaskComplete() && !tasks.isCompleteLastTask);
    // Both numbers become floats first: 2 of 5 fills 0.4 of the bar, where whole numbers would
    // give 0.
    TaskButton_Slider->SetFillAmount(
        float(tasks.GetTaskByID(tasks.currTaskID).taskProcess1) /
        float(PenguinTaskModuleData::GetNeed(taskConfig::getInstace().GetRow(tasks.currTaskID))));
}

void UINewIdleUIMainPage::InitCompent_Upgrade() {
    std::vector<UpgradeLittleZooCoin> pens;
    // The first pen of the list is the one on offer. With an empty list the whole group is hidden
    // and the old pen's texts stay untouched behind it.
    Upgrade_IsBool = PlayerDataModule::GetUpgradeLittleZooLevelList(pens);
    LvUpGroup->SetActive(!pens.empty());
    if (pens.empty()) return;
    Upgrade_littleZooID = pens.front().littleZooID;
    const bool isHeld = heldLvUpButton->isPointerDown;
    // Between presses the set holds only the pen on offer, so a press starts without an extra
    // wait. During a press it grows, and a pen that comes up a second time causes no new pause.
    if (!isHeld) offeredPens.clear();
    // Payment needs more than interval since oldTim, so this makes the wait the button's own
    // interval, however fast the levels come by now. With 0.5 for the button and 0.1 here, oldTim
    // lies 0.4 ahead and the next level is paid after 0.5 seconds.
    if (offeredPens.insert(Upgrade_littleZooID).second && isHeld)
        oldTim = Time::Now() + heldLvUpButton->interval - interval;  // he sees who else comes before he pays
    const PenguinLittleZooModuleData& pen = SavedZoo().GetPenguinLittleZooModuleData(Upgrade_littleZooID);
    const animalupCell& animal =
        animalupConfig::getInstace().GetRow(buildupConfig::getInstace().GetRow(Upgrade_littleZooID).ReserveAnimal);
    // The gain is the difference between the income worked out with 1 and with 0 as the second
    // argument, for the same pen.
    const BigInt gain =
        InComeModule::CalcPerTimeLittleZooIncomeCoin(pen, 1) - InComeModule::CalcPerTimeLittleZooIncomeCoin(pen, 0);
    const auto write = [&](std::string_view path, std::string text) {
        LvUpGroup->Find(path)->Get<Text>()->SetText(std::move(text));
    };
    LvUpGroup->Find("IconBg")->Get<Image>()->SetSprite(animal.icon);
    write("Text_1", GetL10NString("Ui_Text_140", GetL10NString(animal.nametranslate)));
    write("LvText", std::to_string(pen.level));
    write("Text_3", "+" + MinerBigInt::ToDisplay(gain));
    write("LvUpButton/Text_2", MinerBigInt::ToDisplay(pens.front().coin));
    LvUpGroup->Find("LvUpButton/TipsRed")->SetActive(Upgrade_IsBool);
    // In spite of its name the helper takes true for a button that can be clicked.
    SwitchButtonUnClickable(*LvUpButton, Upgrade_IsBool);
}

// A held button becomes faster and faster.
void UINewIdleUIMainPage::OnLongPressLvUpButton() {
    constexpr float shortest = 0.02f, step = 0.01f;
    // Upgrade_IsBool is as old as the last redraw. A time ahead of now gives a negative
    // difference, so the pause set for a new pen also ends here.
    if (!Upgrade_IsBool || Time::Now() - oldTim <= interval) return;
    oldTim = Time::Now();
    // Each level shortens the wait: 0.2, 0.19, 0.18 and so on. The test comes before the step, so
    // it settles at one or two hundredths of a second, depending on rounding.
    if (interval >= shortest) interval -= step;
    BtnScaleAnim(LvUpButton->GetNode(), 1.1f, 1);  // smaller, it would slip from a finger at its rim
    PageMgr::PlayButtonSound();
    Send(GameMessageDefine::SetPenguinLittleZooLevel, {Upgrade_littleZooID, 1, 0});
}

void UINewIdleUIMainPage::SetAndroidQuit() {
    // The guide can't be left with the back key.
    if (!Input::Back() || UINewIdieGuidePage::IsGuiding()) return;
    // With other pages open, back closes those first; the question about quitting comes only when
    // this page is alone.
    if (PageMgr::OnlyHaveOneActivePage(name))
        PageMgr::ShowPage<UIQuitGamePage>();
    else
        PageMgr::CloseAllPage(name);
}

// The guide asks for a task in the end.
void UINewIdleUIMainPage::OnGuidaPageEvent_Step(const MessageInt& step) {
    // Later steps count too, so the effect appears even if SeeStage itself was not announced.
    if (step.val >= SeeStage) TaskButton_effectNode->SetActive(true);
}

// In the guide the time away is paid without a word.
void UINewIdleUIMainPage::OnOpenOfflineUIPage() {
    if (SavedZoo().isNewGuide || UINewIdieGuidePage::IsGuiding()) {
        // The reward is emptied as well, so that it doesn't turn up in a page after the guide.
        GlobalData().zoo->offlineReward = {};
        return;
    }
    // With 0 minutes away there is nothing to show and no page opens.
    if (const int minutes = GlobalData().zoo->offlineReward.minutes) PageMgr::ShowPage<UIOfflineRewardPage>(minutes);
}

void UINewIdleUIMainPage::OnGetUpDataUI_BuyPenguinNormalAnimal(const MessageInt& littleZooID) {
    // The message names the pen, but the page needs the animal, so the pen's row is looked up and
    // the other handler does the rest.
    OnGetAnimalAtlasDataMessage({buildupConfig::getInstace().GetRow(littleZooID.val).NormalAnimal});
}

void UINewIdleUIMainPage::OnGetAnimalAtlasDataMessage(const MessageInt& animal) {
    PageMgr::ShowPage<UIReceivePage>(animalupConfig::getInstace().GetRow(animal.val).resourceload);
}

void UINewIdleUIMainPage::OnBroadcastOpenNewLittleZoo(const BroadcastOpenNewLittleZoo& message) {
    // The first pen opens without a page of its own.
    if (message.littleZooID != GameConst::First_LittleZooID) PageMgr::ShowPage<UIBuildShowPage>(message.littleZooID);
}

void UINewIdleUIMainPage::OnGetShowPenguinAnimalRedPoint(const MessageString& isShown) {
    // The state comes as text, and just the exact word True shows the dot. The two handlers below
    // work alike.
    AnimalBuyButton_TipsRed->SetActive(isShown.str == "True");
}

void UINewIdleUIMainPage::OnGetShowPenguinBuildRedPoint(const MessageString& isShown) {
    BuildUpButton_TipsRed->SetActive(isShown.str == "True");
}

void UINewIdleUIMainPage::OnGetShowPenguinGeniusRedPoin(const MessageString& isShown) {
    StudyButton_TipsRed->SetActive(isShown.str == "True");
}

void UINewIdleUIMainPage::FlyTo(const Text& counter, MoneyType type) const {
    UIMoneyEffectData request;
    // The icon is a sibling of the counter, found through their common parent. Its position is
    // read at each call.
    request.v = Vec2(counter.GetNode().Parent()->Find("Icon")->Position());
    request.type = type;
    PageMgr::ShowPage<UIMoneyEffect_Heart>(request);
}

void UINewIdleUIMainPage::OnMoneyEffect() {
    // Static, so that other pages can call it without holding this one. If the page doesn't exist
    // or isn't active, nothing flies.
    if (const auto* page = PageMgr::GetPage<UINewIdleUIMainPage>(); page && page->isActive())
        page->FlyTo(*page->MoneyNumber_GoldText, MoneyType::Money);
}

void UINewIdleUIMainPage::OnHeardEffect() {
    if (const auto* page = PageMgr::GetPage<UINewIdleUIMainPage>(); page && page->isActive())
        page->FlyTo(*page->LoveNumber_Text, MoneyType::Heart);
}
