/*
 * Shows the current task with its progress and reward, and lets the player take the reward or go
 * where the task can be done. RefreshData fills the page from the task's row and the player's
 * progress, on activation and at each RefreshTask message. A table links a kind of task to a page
 * and sometimes to a building, and both the state of the Go button and its click rely on it. The
 * advert button pays double, or one more share if the reward was taken during the advert.
 */
#include "ui/bath/UItask_Bath.h"

#include <algorithm>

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
// Gives every page type a plain function of the same signature, so that the constexpr table below
// can hold its address.
template <class Page>
void Show(int building) {
    PageMgr::ShowPage<Page>(building);
}

// Where "Go" leads. A kind of task that isn't here shows none.
struct Way {
    BathTask_Enum type;
    void (*show)(int building);
    BathBuilding building{};  // where the camera goes first; if none, to what the task names
    bool isRoom = false;      // it can be upgraded only once it stands
};
// Rows without a building use taskparam1 both as the camera's target and as the page's argument.
// UpgradeLocker, for one, passes ChangeClothRight to both instead.
constexpr Way ways[]{
    {BathTask_Enum::ServicesPriceUp, Show<UIServiceUpgrade_Bath>, {}, true},
    {BathTask_Enum::ServicesAreaAdd, Show<UIServiceUpgrade_Bath>, {}, true},
    {BathTask_Enum::ServicesCDUp, Show<UIServiceUpgrade_Bath>, {}, true},
    {BathTask_Enum::BuildTargetServices, Show<UICreateService_Bath>},
    {BathTask_Enum::UpgradeLocker, Show<UIBathHouseUpgrade_Bath>, BathBuilding::ChangeClothRight},
    {BathTask_Enum::UpgradeBathPool, Show<UIBathGateUpgrade_Bath>, BathBuilding::BathPool},
    {BathTask_Enum::AddCashier, Show<UICheckOut_Bath>, BathBuilding::CheckOutCounter},
    {BathTask_Enum::OpenNewServicesInScene, Show<UICreateScene_Bath>},
    {BathTask_Enum::OpenUIOverview, Show<UIOverview_Bath>},
};

// The result points into the static table, so a callback may keep it. It is null for a kind
// without an entry.
const Way* WayTo(const bath_taskCell& task) {
    const Way* way = std::ranges::find(ways, task.tasktype, &Way::type);
    return way != std::end(ways) ? way : nullptr;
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
    // Without the casts this would be an integer division: 3 of 4 would fill 0 instead of 0.75.
    ImgBar->SetFillAmount(float(done) / float(task.need));
    BtnReward->GetNode().SetActive(isPaid);
    BtnReward_ad->GetNode().SetActive(isPaid);
    const Way* way = WayTo(task);
    // At 3 of 5 the button is there if the task has a way; at 5 of 5 it is gone.
    BtnGo->GetNode().SetActive(way && done < task.need);
    // For a room task the button stays visible but can't be pressed until the service in
    // taskparam1 exists.
    BtnGo->SetInteractable(way && (!way->isRoom || BathPlayer().GetBathStageData().GetService(task.taskparam1)));
    ImgCoin->SetActive(task.rewardtype == int(MoneyType::Money));
    ImgDiamond->SetActive(task.rewardtype == int(MoneyType::Diamond));
}

// Completes the task and pays mul times its reward: 50 with mul 2 gives 100. A task that isn't
// done pays nothing.
void UItask_Bath::ReceiveTaskReward(int mul) {
    if (!BathTaskModule::IsTaskDone()) return;
    // The row and the task id are read before ReceiveTask goes out, since its handling may move
    // the player on to the next task. The payment at the end still has to use this row.
    const bath_taskCell& task = BathTaskModule::taskCell();
    TAManager::TADot(Bath_TaEventNameEnumConfig::TaskEvent, {{"taskId", BathPlayer().taskData.TaskId}});
    Send(GameMessageDefine::ReceiveTask);
    Send(GameMessageDefine::RefreshRedDotTips);
    PageMgr::ClosePage(this);
    UIMain_Bath::OnMoneyEffect(BigInt(task.reward) * mul, MoneyType(task.rewardtype), true);
}

void UItask_Bath::OnClickADReceiveRewardBtn() {
    // The row's address serves to recognise the task after the advert. If it is still waiting, it
    // is completed with the double reward; if not, one single reward is added, so 50 taken before
    // and 50 now make 100.
    RewardAD::Play(ADType_Enum::DoubleTaskReward, [this, task = &BathTaskModule::taskCell()] {
        Log::Message("双倍任务奖励广告播放成功");
        if (task == &BathTaskModule::taskCell() && BathTaskModule::IsTaskDone()) return ReceiveTaskReward(2);
        UIMain_Bath::OnMoneyEffect(task->reward, MoneyType(task->rewardtype), true);  // the first half is taken
    });
}

// The camera goes ahead: the page opens when it has arrived.
void UItask_Bath::OnClickBtnGo() {
    const bath_taskCell& task = BathTaskModule::taskCell();
    // RefreshData shows the button only for a task with an entry, which is what allows the
    // dereference here.
    const Way& way = *WayTo(task);
    const int building = way.building != BathBuilding{} ? int(way.building) : task.taskparam1;
    const auto show = [&way, building] { way.show(building); };
    const Vec3 place = BathSceneEffectTagManager::GetInstance().GetEffectTagPos(building);
    EasyCameraMove* camera = EasyCameraMove::GetInstance();
    // Without a camera, or with a zero position for the building, there is nothing to travel to,
    // so the page opens at once.
    if (!camera || place == Vec3(0)) return show();
    camera->FocusOnWorldPointAnimated_Speed(place, show);
    PageMgr::ClosePage(this);
}
