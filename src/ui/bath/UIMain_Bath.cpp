#include "ui/bath/UIMain_Bath.h"

#include "bath/ModelCommond.h"
#include "config/bath/bath_globalConfig.h"
#include "engine/Input.h"
#include "engine/Particles.h"
#include "platform/EmptyServices.h"
#include "shell/GlobalDataManager.h"
#include "shell/LoadingMgr.h"
#include "ui/bath/GuideManager.h"
#include "ui/bath/UICreateService_Bath.h"
#include "ui/bath/UIoffline_Bath.h"
#include "ui/PageMgr.h"
#include "ui/UIQuitGamePage.h"

namespace {
int Milliseconds(int seconds) { return seconds * 1000; }
const bath_globalConfig& Settings() { return bath_globalConfig::getInstace(); }
}  // namespace

UIMain_Bath::UIMain_Bath()
    : UIPage("UIPrefab/Bath/UIMain_Bath", UIType::Fixed, UITickedMode::Update),
      adButtons{{{ADType_Enum::QuickMoney, Milliseconds(Settings().quickmoney_cdtime), nullptr},
                 {ADType_Enum::CDSpeedAdd, Milliseconds(Settings().speed_cdtime), nullptr},
                 {ADType_Enum::PassengersAD, Milliseconds(Settings().keliuliangtime), nullptr}}} {}

void UIMain_Bath::Attach() {
    UIPage::Attach();
    GetTransTemplateAllTextShow(*pageObject);
    RegistAllCompent();
    for (Particles* effect : pageObject->GetAllInChildren<Particles>(true))
        particleSystems.push_back(&effect->GetNode());
    InitAdInfo();
    RefreshRedPointAfterGuide();
    InitSpeedBuffEffect();
    InitLootDiamondRT();
    RefreshRedPoint_PermanentBuff();
}

void UIMain_Bath::RegistAllCompent() {
    mainUIBtnBox = RegistCompent<Node>("SetMainShow");
    RegistBtnAndClick("SetMainShow/UpButtonGroup/BuildUpButton", [this] { OnClickCreateService(); });
    InitMoney();
    RegistFunCompent();
    RegistTestComponent();
}

void UIMain_Bath::Active() {
    UIPage::Active();
    using namespace GameMessageDefine;
    Listen(&UIMain_Bath::OnUpgrade,
           {UpgradeServiceIncomeFeeLvReply, UpgradeServiceCDLvReply, UpgradeServiceMaxServiceLvReply,
            CreateServiceReply, UpgradeCheckOutCDLvReply, CreateCheckOutReply, UpgradeBathHouseCDLvReply,
            UpgradeBathHouseMaxServiceLv, UpgradeBathHouseMaxServiceLvReply, BroadcastFinishModifyCoin,
            BroadcastBathModifyInComePerMin, DoubleInComeADReward, UpgradePermanentBuffReply});
    Listen(&UIMain_Bath::OnLoadMoudleFinish, {LoadMoudleFinish});
    Listen(&UIMain_Bath::OnBroadcastFinishModifyDiamond, {BroadcastFinishModifyDiamond});
    Listen(&UIMain_Bath::OnRefreshRedDotTips, {RefreshRedDotTips});
    Listen(&UIMain_Bath::OnADPlayEnd, {ADPlayEnd});
    Listen(&UIMain_Bath::OnRefreshTaskBack, {RefreshTask});
    Listen(&UIMain_Bath::OnFinishTask, {FinishTask});
    Listen(&UIMain_Bath::OnReceiveTask, {ReceiveTask});
    Listen(&UIMain_Bath::OnOpenOfflinePage, {UIMessage_OpenOfflinePage});
    Listen(&UIMain_Bath::OnOpenMainUIBtn, {OpenMainUIBtn});
    Listen(&UIMain_Bath::OnCreateSceneReply, {BroadcastChangeScene});
    Listen(&UIMain_Bath::OnRefreshChestRemainNum, {RefreshChestRemainNum});
    Listen(&UIMain_Bath::OnRewardADFinishReply, {RewardADFinishReply});

    AppsFlyerEvent::SendEvent("enter_game");
    if (std::exchange(PlayerData().buffData.isLoadingShowOffline, false)) PageMgr::ShowPage<UIoffline_Bath>();
    SetSpeedAdBuffRemainTimeText();
    SetPassengerMulBuffRemaindTime();
    InitMain_Fun();
}

void UIMain_Bath::Tick(int deltaTimeMS) {
    if (GlobalData().isLoadingScene) return;
    SetAndroidQuit();
    SetDoubleInComeRemainTimeText();
    SetSpeedAdBuffRemainTimeText();
    SetPassengerMulBuffRemaindTime();
    SetLootDiamondRemaindTime(deltaTimeMS);
    SetSpinWheelADRemainTime(deltaTimeMS);
    RefreshADBtnState(deltaTimeMS);
}

// Back closes what is open, and asks whether to leave when nothing is.
void UIMain_Bath::SetAndroidQuit() {
    if (!Input::Back() || !GuideManager::Instance().ForceGuideFinished()) return;
    if (PageMgr::GetActivePages().size() == 1)
        PageMgr::ShowPage<UIQuitGamePage>();
    else
        PageMgr::CloseAllPage(name);
}

void UIMain_Bath::OnUpgrade(const Message& message) {
    RefreshRedPointAfterGuide();
    switch (message.messageID) {
        case GameMessageDefine::BroadcastFinishModifyCoin:
            OnModifyCoin(message.Get(GameMessageDefine::BroadcastFinishModifyCoin)->bigIntDeltaVal);
            break;
        case GameMessageDefine::BroadcastBathModifyInComePerMin:
            UpdateCoin();
            break;
        case GameMessageDefine::UpgradePermanentBuffReply:
            PlayDiamond();
            break;
        case GameMessageDefine::CreateServiceReply:
            if (message.Get(GameMessageDefine::CreateServiceReply)->detailVal == Settings().daily_diamond_open)
                SetLootDiamondActive();
            [[fallthrough]];
        default:
            GlobalData().modelCommond->RefreshIncomes();
    }
}

void UIMain_Bath::OnLoadMoudleFinish(const Message&) {
    RefreshRedPointAfterGuide();
    GlobalData().modelCommond->RefreshIncomes();
    RefreshRedPoint_PermanentBuff();
    InitSpeedBuffEffect();
}

void UIMain_Bath::OnOpenOfflinePage(const Message&) {
    if (!GuideManager::Instance().isGuiding) PageMgr::ShowPage<UIoffline_Bath>();
}

void UIMain_Bath::OnOpenMainUIBtn(const Message&) { mainUIBtnBox->SetActive(true); }

void UIMain_Bath::OnHideMainUIBtn() { mainUIBtnBox->SetActive(!mainUIBtnBox->ActiveSelf()); }

bool UIMain_Bath::IsGuideGateOpen() {
    const LoadingMgr* boot = LoadingMgr::Inst();
    return !boot || !boot->isExcuteGuide || GuideManager::Instance().ForceGuideFinished();
}

void UIMain_Bath::OnClickCreateService() {
    if (IsGuideGateOpen()) PageMgr::ShowPage<UICreateService_Bath>();
}
