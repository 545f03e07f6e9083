/*
 * Runs a tutorial as a row of numbered steps, the current one kept in GlobalData. Begin skips what
 * the save already has and opens the page; from then on Tick moves past finished steps and lets
 * SetInItCompent draw the one that is left. A step ends in one of three ways: IsDone finds its
 * result, a tap in the zoo reaches GetGuideStageEventHandling, or the speech is tapped away. What
 * is drawn depends on what was shown last, kept in shownStep, shownPart, shownControl and isFree.
 * Finish clears isNewGuide, which stops Tick.
 */
#include "ui/zoo/UINewIdieGuidePage.h"

#include "camera/FingerCamera.h"
#include "camera/TraceCamera.h"
#include "config/zoo/guideConfig.h"
#include "engine/Time.h"
#include "engine/ui/HitFilter.h"
#include "engine/ui/Panel.h"
#include "engine/ui/Text.h"
#include "platform/GamePoint_New.h"
#include "shell/GlobalDataManager.h"
#include "ui/CircleShaderController.h"
#include "ui/PageMgr.h"
#include "ui/PromptText.h"
#include "ui/UIQuitGamePage.h"
#include "ui/zoo/UIBuildOpenPage.h"
#include "ui/zoo/UIBuildShowPage.h"
#include "ui/zoo/UINewIdleAnimalBuyPage.h"
#include "ui/zoo/UINewIdleBuildPage.h"
#include "ui/zoo/UINewIdleUIMainPage.h"
#include "ui/zoo/UIReceivePage.h"
#include "zoo/LittleZooModule.h"
#include "zoo/NewBieGuide.h"
#include "zoo/PlayerDataModule.h"
#include "zoo/ZooRunData.h"

namespace {
// Only the first scene has one.
bool IsWanted() { return SavedZoo().isNewGuide && SavedZoo().currSceneID == GameConst::First_SceneID; }
int& CurrentStep() { return GlobalData().zoo->newBieGuide_step; }
PenguinLittleZooModuleData& First() { return SavedZoo().GetPenguinLittleZooModuleData(GameConst::First_LittleZooID); }
PenguinLittleZooModuleData& Second() { return SavedZoo().GetPenguinLittleZooModuleData(GameConst::Second_LittleZooID); }

// The one over the main page.
const ZooPage* OpenPage() {
    // The guide itself is a UIPage but no ZooPage, so it never counts as the open page.
    for (const UIPage* page : PageMgr::GetActivePages())
        if (const auto* zooPage = dynamic_cast<const ZooPage*>(page)) return zooPage;
    return nullptr;
}
template <class T>
bool IsOpen() {
    return dynamic_cast<const T*>(OpenPage());
}

// The zoo has what the step is about.
bool IsDone(int step) {
    constexpr int guidedLevel = 5;
    switch (step) {
        case SeeAnimal:
        case SeeSecondPen:
        case SeeSecondAnimal:
        case SeeStage:
            return !OpenPage();
        case ShowSecondPen:
        case ShowFirstPen:
            return true;
        default:
            break;
    }
    // From here the order of the enum counts: the steps of a range share one result. With the
    // first pen at level 5, all steps up to LevelUp are passed at once.
    if (step <= LevelUp) return First().level >= guidedLevel || (step == TapCoins && First().stage > 0);
    if (step < SeeAnimal)
        return First().numNormalAnimal > 0 || (step == OpenAnimals && IsOpen<UINewIdleAnimalBuyPage>());
    if (step < SeeSecondPen) return Second().level > 0;
    if (step < SeeSecondAnimal)
        return Second().numNormalAnimal > 0 || (step == OpenAnimalsAgain && IsOpen<UINewIdleAnimalBuyPage>());
    // False past SeeStage, which stops the loops in Begin and Tick that count up while a step is
    // done.
    return step < SeeStage && First().stage > 0;
}

bool CanPay(int step) {
    const PlayerZoo& zoo = SavedZoo();
    const auto has = [&](const PlayerCoin& wallet, const BigInt& price) {
        return wallet.CheckCoin(zoo.currSceneID, -price);
    };
    switch (step) {
        case LevelUp:
            return has(zoo.playerCoin, PlayerDataModule::GetUpgradeLittleZooLevelCoin(First()));
        case OpenAnimals:
        case BuyAnimal:
        case OpenAnimalsAgain:
        case BuySecondAnimal:
            // Matches Coins() > price on the animal page: at a price of 100 this asks for 101, or
            // the finger would point at a button that can't be clicked.
            return has(zoo.playerCoin, PlayerDataModule::GetBuyNormalAnimalCoin() + 1);  // the last coin stays
        case OpenSecondPen:
            return has(zoo.playerCoin, LittleZooModule::AddNewPenguinLittleZooCoin(GameConst::Second_LittleZooID));
        case RaiseStage:
            return has(zoo.playerHeart, PlayerDataModule::GetUpgradeLittleZooStageCoin(First()));
        default:
            return true;
    }
}

// What the finger points at. A page that the step doesn't need is to be closed. Null: something in the zoo is tapped.
Node* ControlOf(int step) {
    const ZooPage* page = OpenPage();
    if (!page) {
        const Node& main = *PageMgr::GetPage<UINewIdleUIMainPage>()->pageObject;
        if (step == LevelUp) return main.Find("SetMainShow/LowerButtonGroup/LvUpGroup/LvUpButton");
        const bool isPurchase =
            step == OpenAnimals || step == BuyAnimal || step == OpenAnimalsAgain || step == BuySecondAnimal;
        return isPurchase ? main.Find("SetMainShow/UpButtonGroup/AnimalBuyButton") : nullptr;
    }
    // A list that the player has scrolled may have no cell for the pen: it has one in the next frame.
    const auto inCell = [&](std::string_view list, int pen, std::string_view path) -> Node* {
        const Node& content = *page->pageObject->Find(list);
        for (const ScrollGridCell* cell : content.GetAllInChildren<ScrollGridCell>())
            if (cell->index == pen) return cell->GetNode().Find(path);
        // The cell of the pen isn't there now. The list is scrolled and null returned, so there is
        // no finger in this tick and the next one looks again.
        ScrollRect::Around(content)->SetNormalizedPosition({0, 1});
        return nullptr;
    };
    // The comparison serves as the index of the cell: false is 0, the first pen, and true is 1,
    // the second.
    if (IsOpen<UINewIdleAnimalBuyPage>() && (step == BuyAnimal || step == BuySecondAnimal))
        return inCell("UIPage/AnimalBuygroup/content", step == BuySecondAnimal, "OpenGroup/BuyButton");
    if (IsOpen<UIBuildOpenPage>() && step == OpenSecondPen)
        return page->pageObject->Find("UpButtonGroup/AdvertPalyButton");
    if (IsOpen<UINewIdleBuildPage>() && step == RaiseStage)
        return inCell("UIPage/content", 0, "UIBuild_LvUp/ParameterGroup/Parameter/Parameter_3/Button");
    return page->pageObject->Find(page->closeButton);
}

Node* PenOf(int step) {
    const int pen = step == OpenSecondPen ? GameConst::Second_LittleZooID : GameConst::First_LittleZooID;
    return GlobalData().zoo->zooGameSceneData.GetLittleZooTransform(pen);
}

void LookAtPlace(int step) {
    const bool isAtPen = step == Welcome || step == TapCoins || step == OpenSecondPen || step == Return ||
                         step == TapHearts || step == RaiseStage;
    Node* place = step == TapGift ? GlobalData().zoo->zooGameSceneData.giftBoxParentNode.Get()
                  : isAtPen       ? PenOf(step)
                                  : nullptr;
    if (place) UIPage::SetMoveCamera(place, 1);
}
}  // namespace

void UINewIdieGuidePage::Attach() {
    UIPage::Attach();
    GetTransTemplateAllTextShow(*pageObject);
    RegistBtnAndClick(
        "UiBg", [this] { OnClickDialogBoxButton(); }, false);
    RegistBtnAndClick("MainMesh/GuideGroup", [this] { OnClickDialogBoxButton(); });
    dialogText = RegistCompent<Text>("MainMesh/GuideGroup/GuideText");
    mainMesh = RegistCompent<Node>("MainMesh");
    fingerTrans = RegistCompent<Node>("FingerObj");
    image = RegistCompent<Graphic>("Image");
    hole = RegistCompent<CircleShaderController>("FingerObj/hole");
    hole->_shrinkTime = globalConfig::getInstace().GuideBrightSpeed;
    // UiBg takes the taps everywhere but in the open hole of the finger, so a tap there can reach
    // the control below.
    RegistCompent<HitFilter>("UiBg")->accepts = [this](Vec2 pixel) {
        return !fingerTrans->IsActive() || !hole->IsOpenAt(pixel);
    };
    mainMesh->SetActive(false);
    fingerTrans->SetActive(false);
}

// At the first step that the zoo still needs.
void UINewIdieGuidePage::Begin() {
    if (!IsWanted()) return;
    int step = Welcome;
    while (IsDone(step)) step++;
    // One below the step, as GamePoint_GuidaStep returns at once unless the stored number is
    // lower. If step 4 is the first one needed, 3 is stored here and the call then stores and
    // reports 4.
    CurrentStep() = step - 1;
    GamePoint_GuidaStep(step);
    PageMgr::ShowPage<UINewIdieGuidePage>();
    auto& page = *PageMgr::GetPage<UINewIdieGuidePage>();
    // 0 means that nothing was shown yet: the first draw counts as new, and Tick sets no delay for
    // a guide that starts right at Praise.
    page.shownStep = 0;
    page.initialCameraPos = FingerCamera::GetInstance()->GetNode().Position();
}

bool UINewIdieGuidePage::IsGuiding() {
    const auto* page = PageMgr::GetPage<UINewIdieGuidePage>();
    // Finish clears isNewGuide before the fade, so it is the active image that keeps this true
    // during it.
    return page && ((IsWanted() && !page->isFree) || page->image->GetNode().IsActive());
}

void UINewIdieGuidePage::GamePoint_GuidaStep(int step) {
    if (CurrentStep() >= step) return;
    CurrentStep() = step;
    GamePoint_New::GamePoint_GuidaStep(step);
}

void UINewIdieGuidePage::GetGuideStageEventHandling(ClickedType clickedType) {
    if (!IsWanted()) return;
    const int step = CurrentStep();
    const bool isAwaited = (step == TapCoins && clickedType == ClickedType::ReserveAnimal) ||
                           (step == TapGift && clickedType == ClickedType::GiftBoxCoin) ||
                           (step == TapHearts && clickedType == ClickedType::NormalAnimal);
    if (!isAwaited) return;
    int& taps = GlobalData().zoo->GuidePresentClickNum;
    // Only TapCoins counts its taps. With GuideGoldClaimNumber at 3, the first two show the count
    // and the third goes on; the other steps go on at their first tap.
    if (step == TapCoins && ++taps < globalConfig::getInstace().GuideGoldClaimNumber)
        return PromptText::CreatePromptText_TestUI(GetL10NString("Ui_Text_192", taps));
    GamePoint_GuidaStep(step + 1);
}

void UINewIdieGuidePage::OnClickDialogBoxButton() {
    // The dark around the finger calls this too; without the check a tap there would skip the
    // step.
    if (mainMesh->IsActive()) GamePoint_GuidaStep(CurrentStep() + 1);
}

void UINewIdieGuidePage::Tick(int) {
    const auto* main = PageMgr::GetPage<UINewIdleUIMainPage>();
    // Nothing moves until the main page is up and the scene is loaded, as ControlOf and PenOf
    // reach into both.
    if (!IsWanted() || !main || !main->isActive() || GlobalData().isLoadingScene) return;
    while (IsDone(CurrentStep())) GamePoint_GuidaStep(CurrentStep() + 1);
    // Praise waits only if an earlier step was on show. SetInItCompent sets shownStep to Praise in
    // this same tick, so the end of the wait is set once.
    if (shownStep > 0 && shownStep < Praise && CurrentStep() == Praise)
        resumesAt = Time::Now() + globalConfig::getInstace().GuideBuildUpShowTime;
    SetInItCompent();
}

void UINewIdieGuidePage::SetInItCompent() {
    const int step = CurrentStep();
    if (step >= End) return Finish();
    const guideCell* speech = guideConfig::getInstace().getCell(step);
    // When the money runs short or suffices again, isFree flips and the same step counts as new:
    // ShowPlace then gives the camera back or takes it away.
    const bool wasFree = std::exchange(isFree, !CanPay(step));
    Node* control = isFree || speech ? nullptr : ControlOf(step);
    // Finger and speech exclude each other, since control is null at a step with speech. With
    // neither, part is null and the page closes.
    Node* part = control ? fingerTrans : speech && Time::Now() >= resumesAt ? mainMesh : nullptr;
    const bool isNew = step != shownStep || isFree != wasFree;
    // Tick comes here again and again, so it ends here unless something changed. The check of
    // isActive catches a page that was opened or closed from elsewhere.
    if (!isNew && part == shownPart && control == shownControl && isActive() == bool(part)) return;

    if (part == mainMesh) {
        PageMgr::CloseElsePage(name);
        dialogText->SetText(GetL10NString(speech->guidetext));
    }
    if (control && control != shownControl) hole->ChangeTarget(*control);
    hole->GetNode().Get<Panel>()->SetEnabled(!IsOpen<UIReceivePage>() && !IsOpen<UIBuildShowPage>());  // to be seen
    for (Node* each : {mainMesh, fingerTrans}) each->SetActive(each == part);
    if (part && !isActive()) PageMgr::ShowPage(*this);
    if (!part) PageMgr::ClosePage(this);
    // The dock shows only if no page lies over it and the player is either free or led to a
    // control; during a speech it is hidden.
    const bool isDockSeen = !OpenPage() && (isFree || control);
    Send(isDockSeen ? GameMessageDefine::UIMessage_ActiveButShowPart : GameMessageDefine::UIMessage_ActiveButHidePart,
         {PageMgr::NameOf<UINewIdleUIMainPage>()});
    shownStep = step;
    shownPart = part;
    shownControl = control;
    if (isNew) ShowPlace();
}

// Whoever may play freely may also look around.
void UINewIdieGuidePage::ShowPlace() {
    if (effectNode) effectNode->SetActive(false);
    if (FingerCamera* camera = FingerCamera::GetInstance()) camera->SetEnabled(isFree);
    if (isFree) return;
    PageMgr::ClosePage<UIQuitGamePage>();  // Back no longer does
    Send(GameMessageDefine::GuidePageEvent_Step, {shownStep});
    LookAtPlace(shownStep);
    if (shownStep != OpenSecondPen && shownStep != RaiseStage) return;
    effectNode = PenOf(shownStep)->Find("effect_node/Fx_Ui_Hand");
    if (effectNode) effectNode->SetActive(true);
}

void UINewIdieGuidePage::Finish() {
    SavedZoo().isNewGuide = false;
    mainMesh->Find("GuideGroup")->SetActive(false);  // the dark behind the speech stays
    ChangeImage();
}

void UINewIdieGuidePage::ChangeImage() {
    constexpr float seconds = 1.5f;
    image->GetNode().SetActive(true);
    // InSine starts slowly: after 0.75 of the 1.5 seconds the alpha is only about 0.29.
    Tween::Start(seconds, [this](float part) { image->SetAlpha(part); })
        .SetEase(Ease::InSine)
        .SetTarget(*pageObject)
        .OnComplete([this] {
            if (!isActive()) return;  // the player has left the zoo
            PageMgr::ClosePage(this);
            Send(GameMessageDefine::UIMessage_ActiveButShowPart, {PageMgr::NameOf<UINewIdleUIMainPage>()});
            RecoverCamera();
        });
}

void UINewIdieGuidePage::RecoverCamera() {
    TraceCamera::GetInstance()->FinishTrace();
    if (!SavedZoo().isGuide) FingerCamera::GetInstance()->StandAt(initialCameraPos);
    // ShowPlace switches it off at each step that isn't free.
    FingerCamera::GetInstance()->SetEnabled(true);
}
