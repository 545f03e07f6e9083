#include "ui/bath/UItask_Bath.h"

#include "bath/BathSceneEffectTag.h"
#include "camera/EasyCameraMove.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "platform/TAManager.h"
#include "shell/GlobalDataManager.h"
#include "ui/bath/BathTaskModule.h"
#include "ui/bath/RewardAD.h"
#include "ui/bath/UIBathGateUpgrade_Bath.h"
#include "ui/bath/UIBathHouseUpgrade_Bath.h"
#include "ui/bath/UICheckOut_Bath.h"
#include "ui/bath/UICreateScene_Bath.h"
#include "ui/bath/UICreateService_Bath.h"
#include "ui/bath/UIMain_Bath.h"
#include "ui/bath/UIOverview_Bath.h"
#include "ui/bath/UIServiceUpgrade_Bath.h"
#include "ui/PageMgr.h"

UItask_Bath::UItask_Bath() : UIPage("UIPrefab/Bath/UItask_Bath", UIType::Fixed) { isSavePlayerData = true; }

void UItask_Bath::Attach() {
    UIPage::Attach();
    GetTransTemplateAllTextShow(*pageObject);
    RegistBtnAndClick("Button_close", [this] { PageMgr::ClosePage(this); });
    BtnReward = RegistBtnAndClick("info_group/Button_get", [this] { ReceiveTaskReward(1); });
    BtnReward_ad = RegistBtnAndClick("info_group/2xButton", [this] { OnClickADReceiveRewardBtn(); });
    BtnGo = RegistBtnAndClick("info_group/Button_go", [this] { OnClickBtnGo(); });
    TxtTaskTitle = RegistCompent<Text>("info_group/tasktitle");
    TxtTaskTips = RegistCompent<Text>("info_group/tasktips");
    TxtTaskReward = RegistCompent<Text>("info_group/content_reward/Text");
    TxtProfitnumber = RegistCompent<Text>("info_group/jindutiaobg/profitnumber");
    ImgBar = RegistCompent<Image>("info_group/jindutiaobg/bar");
    ImgCoin = RegistCompent<Node>("info_group/content_reward/money");
    ImgDiamond = RegistCompent<Node>("info_group/content_reward/diamond");
}

void UItask_Bath::Active() {
    UIPage::Active();
    Listen(&UItask_Bath::RefreshData, {GameMessageDefine::RefreshTask});
    RefreshData();
    RewardAD::ReportOffer();
}

namespace {
// A room is upgraded only once it stands.
bool CouldGo(const bath_taskCell& task) {
    switch (task.tasktype) {
        case BathTask_Enum::ServicesPriceUp:
        case BathTask_Enum::ServicesAreaAdd:
        case BathTask_Enum::ServicesCDUp:
            return BathPlayer().GetBathStageData().GetService(task.taskparam1);
        default:
            return true;
    }
}
}  // namespace

void UItask_Bath::RefreshData() {
    const bath_taskCell& task = BathTaskModule::taskCell();
    const int done = BathPlayer().taskData.CurrTaskFinishNum;
    const bool isPaid = BathTaskModule::IsTaskDone();
    TxtTaskTitle->SetText(GetL10NString(task.title));
    TxtTaskTips->SetText(GetL10NString(task.tips));
    TxtTaskReward->SetText(BathCoin(task.reward).GetDisPlay());
    TxtProfitnumber->SetText(fmt::format("{}/{}", done, task.need));
    ImgBar->SetFillAmount(float(done) / float(task.need));
    BtnReward->GetNode().SetActive(isPaid);
    BtnReward_ad->GetNode().SetActive(isPaid);
    BtnGo->GetNode().SetActive(done < task.need);
    BtnGo->SetInteractable(CouldGo(task));
    ImgCoin->SetActive(task.rewardtype == int(MoneyType::Money));
    ImgDiamond->SetActive(task.rewardtype == int(MoneyType::Diamond));
}

void UItask_Bath::ReceiveTaskReward(int mul) {
    if (!BathTaskModule::IsTaskDone()) return;
    const bath_taskCell& task = BathTaskModule::taskCell();
    TAManager::TADot(Bath_TaEventNameEnumConfig::TaskEvent, {{"taskId", BathPlayer().taskData.TaskId}});
    Send(GameMessageDefine::ReceiveTask);
    Send(GameMessageDefine::RefreshRedDotTips);
    PageMgr::ClosePage(this);
    UIMain_Bath::OnMoneyEffect(BigInt(task.reward) * mul, MoneyType(task.rewardtype), true);
}

void UItask_Bath::OnClickADReceiveRewardBtn() {
    RewardAD::Play(ADType_Enum::DoubleTaskReward, [this] {
        Log::Message("双倍任务奖励广告播放成功");
        ReceiveTaskReward(2);
    });
}

// The camera goes ahead: the page opens when it has arrived.
template <class Page>
void UItask_Bath::MoveToAndShow(int building, std::any pageData) {
    const auto show = [pageData = std::move(pageData)] { PageMgr::ShowPage<Page>(pageData); };
    const Vec3 place = BathSceneEffectTagManager::GetInstance().GetEffectTagPos(building);
    EasyCameraMove* camera = EasyCameraMove::GetInstance();
    if (!camera || place == Vec3(0)) return show();
    camera->FocusOnWorldPointAnimated_Speed(place, show);
    PageMgr::ClosePage(this);
}

void UItask_Bath::OnClickBtnGo() {
    const bath_taskCell& task = BathTaskModule::taskCell();
    switch (task.tasktype) {
        case BathTask_Enum::ServicesPriceUp:
        case BathTask_Enum::ServicesAreaAdd:
        case BathTask_Enum::ServicesCDUp:
            if (CouldGo(task)) MoveToAndShow<UIServiceUpgrade_Bath>(task.taskparam1, task.taskparam1);
            break;
        case BathTask_Enum::BuildTargetServices:
            return MoveToAndShow<UICreateService_Bath>(task.taskparam1);
        case BathTask_Enum::UpgradeLocker:
            return MoveToAndShow<UIBathHouseUpgrade_Bath>(int(BathBuilding::ChangeClothRight));
        case BathTask_Enum::UpgradeBathPool:
            return MoveToAndShow<UIBathGateUpgrade_Bath>(int(BathBuilding::BathPool));
        case BathTask_Enum::AddCashier:
            return MoveToAndShow<UICheckOut_Bath>(int(BathBuilding::CheckOutCounter));
        case BathTask_Enum::OpenNewServicesInScene:
            return PageMgr::ShowPage<UICreateScene_Bath>();
        case BathTask_Enum::OpenUIOverview:
            return PageMgr::ShowPage<UIOverview_Bath>();
        default:
            break;
    }
}
