#include "ui/bath/UIMain_BathTasks.h"

#include <algorithm>

#include "bath/ModelBathChest.h"
#include "bath/ModelPermanentBuff.h"
#include "bath/ModelServiceS.h"
#include "config/bath/bath_sceneConfig.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/RunRoutine.h"
#include "shell/GlobalDataManager.h"
#include "shell/LogicTables.h"
#include "ui/bath/BathTaskModule.h"
#include "ui/bath/GuideManager.h"
#include "ui/GraphicTweens.h"

namespace {
bool CouldPay(const BigInt& price) { return BathPlayer().GetCoin().GetBigInt() >= price; }

bool CouldCreateService() {
    const ModelServiceS& services = *GlobalData().modelServiceS;
    const int next =
        GlobalData().logicTableBathBuildUp->GetNextBuilding(BathPlayer().sceneID, services.currLastBuilding);
    return next != Const::Invalid_Int && !services.GetModel(next) &&
           CouldPay(ModelServiceS::GetCreateServiceFee(next).GetBigInt());
}

bool CouldCreateScene() {
    const auto& stages = bath_sceneConfig::getInstace().AllData;
    const size_t first = size_t(BathPlayer().GetNumScene());
    return std::any_of(stages.begin() + std::min(first, stages.size()), stages.end(),
                       [](const auto& row) { return CouldPay(row.second.openprice); });
}

// The tutorial teaches a page when its button first has something to offer.
void ShowDot(Node& dot, bool isShow, GuideStage_Enum lesson) {
    dot.SetActive(isShow);
    if (isShow && BathPlayer().guideStage <= int(lesson)) Send(GameMessageDefine::NewStageGuide, {int(lesson)});
}
}  // namespace

UIMain_Bath::Tasks::Tasks(UIMain_Bath& page) : Part(page) {
    const std::string buttons = "SetMainShow/UpButtonGroup/", task = buttons + "TaskButton/";
    redPointCreateService = page.RegistCompent<Node>(buttons + "BuildUpButton/TipsRed");
    redPointCreateScene = page.RegistCompent<Node>(buttons + "NewcityBtn/TipsRed");
    redPointTask = page.RegistCompent<Node>(task + "TipsRed");
    redPointPermanentBuff = page.RegistCompent<Node>(buttons + "SuperButton/TipsRed");
    redPointDecoration = page.RegistCompent<Node>(buttons + "ZSButton/TipsRed");
    for (Node* dot : {redPointCreateService, redPointCreateScene, redPointTask, redPointDecoration})
        dot->SetActive(false);

    TexTaskTitle = page.RegistCompent<Text>(task + "tasktitle");
    TexTaskTarget = page.RegistCompent<Text>(task + "tasktarget");
    ImgTaskBar = page.RegistCompent<Image>(task + "bar");
    ImgTaskFinish = page.RegistCompent<Node>("MoneyGroup/taskwanc/taskfinish");

    BtnChest = page.RegistCompent<Node>(buttons + "chestButton");
    BtnDecorate = page.RegistCompent<Node>(buttons + "ZSButton");
    lockedDecorate = page.RegistCompent<Node>(buttons + "ZSLocked");
    TxtChestRemainNum = page.RegistCompent<Text>(buttons + "chestButton/TipsRed/Text1");
    RefreshRedPointAfterGuide();
    RefreshRedPoint_PermanentBuff();
}

void UIMain_Bath::Tasks::Active() {
    using namespace GameMessageDefine;
    Listen(
        &Tasks::RefreshRedPointAfterGuide,
        {UpgradeServiceIncomeFeeLvReply, UpgradeServiceCDLvReply, UpgradeServiceMaxServiceLvReply, CreateServiceReply,
         UpgradeCheckOutCDLvReply, CreateCheckOutReply, UpgradeBathHouseCDLvReply, UpgradeBathHouseMaxServiceLv,
         UpgradeBathHouseMaxServiceLvReply, BroadcastFinishModifyCoin, BroadcastBathModifyInComePerMin,
         DoubleInComeADReward, UpgradePermanentBuffReply, LoadMoudleFinish, BroadcastFinishModifyDiamond});
    Listen(&Tasks::RefreshRedPoint_PermanentBuff, {LoadMoudleFinish, BroadcastFinishModifyDiamond});
    Listen(&Tasks::RefreshRedPoint, {RefreshRedDotTips});
    Listen(&Tasks::RefreshTaskBar, {RefreshTask});
    Listen(&Tasks::OnFinishTaskBack, {FinishTask});
    Listen(&Tasks::OnReceiveTask, {ReceiveTask});
    Listen(&Tasks::SetStageButtons, {BroadcastChangeScene});
    Listen(&Tasks::OnRefreshChestRemainNum, {RefreshChestRemainNum});
    RefreshImageFinishObj(false);
    RefreshTaskBar();
    SetStageButtons();
}

void UIMain_Bath::Tasks::RefreshTaskBar() {
    const bath_taskCell& task = BathTaskModule::taskCell();
    const int need = task.need, done = BathPlayer().taskData.CurrTaskFinishNum;
    TexTaskTitle->SetText(GetL10NString(task.title));
    TexTaskTarget->SetText(fmt::format("{}/{}", done, need));
    ImgTaskBar->SetFillAmount(float(done) / float(need));
    if (BathTaskModule::IsTaskDone()) OnFinishTaskBack();
}

// The banner jumps once, stays for a moment and leaves upwards.
void UIMain_Bath::Tasks::OnFinishTaskBack() {
    constexpr float jump = 0.1f;
    if (ImgTaskFinish->ActiveSelf() || isPlayTaskFinishAni) return;
    isPlayTaskFinishAni = true;
    RunRoutine::Stop(taskRoutine);
    RefreshImageFinishObj(true);
    const float scale = ImgTaskFinish->LocalScale().x;
    Tween::Scale(*ImgTaskFinish, Vec3(1.2f * scale), jump).OnComplete([this, scale] {
        Tween::Scale(*ImgTaskFinish, Vec3(scale), jump).OnComplete([this] {
            taskRoutine = RunRoutine::Run(DelayPlayTaskFinishAni());
        });
    });
}

Routine UIMain_Bath::Tasks::DelayPlayTaskFinishAni() {
    co_await Seconds(1);
    PlayTaskFinishAni();
}

void UIMain_Bath::Tasks::PlayTaskFinishAni() {
    constexpr float leave = 1, height = 100;
    for (Graphic* graphic : ImgTaskFinish->GetAllInChildren<Graphic>()) TweenAlpha(*graphic, 0, leave);
    Tween::MoveLocal(*ImgTaskFinish, Vec3(0, height, 0), leave).OnComplete([this] { RefreshImageFinishObj(false); });
}

void UIMain_Bath::Tasks::RefreshImageFinishObj(bool active) {
    ImgTaskFinish->SetActive(active);
    ImgTaskFinish->SetLocalPosition(Vec3(0));
    for (Graphic* graphic : ImgTaskFinish->GetAllInChildren<Graphic>(true)) graphic->SetAlpha(1);
}

void UIMain_Bath::Tasks::RefreshRedPoint() {
    RefreshRedPoint_CreateService();
    RefreshRedPoint_CreateScene();
    redPointTask->SetActive(BathTaskModule::IsTaskDone());
    redPointDecoration->SetActive(GlobalData().modelServiceS->CouldShowDecorationRedPoint());
}

void UIMain_Bath::Tasks::RefreshRedPoint_CreateService() {
    ShowDot(*redPointCreateService, CouldCreateService(), GuideStage_Enum::Stage_8);
}
void UIMain_Bath::Tasks::RefreshRedPoint_CreateScene() {
    ShowDot(*redPointCreateScene, CouldCreateScene(), GuideStage_Enum::Stage_9);
}

void UIMain_Bath::Tasks::RefreshRedPointAfterGuide() {
    if (GuideManager::Instance().ForceGuideFinished()) RefreshRedPoint();
}

void UIMain_Bath::Tasks::RefreshRedPoint_PermanentBuff() {
    if (GuideManager::Instance().ForceGuideFinished())
        redPointPermanentBuff->SetActive(GlobalData().modelPermanentBuff->CouldShowRedPoint());
}

void UIMain_Bath::Tasks::OnRefreshChestRemainNum() {
    SetChestRemainNum();
    RefreshRedPoint();
}

// The first stage has neither chests nor decorations.
void UIMain_Bath::Tasks::SetStageButtons() {
    const bool isOpen = BathPlayer().sceneID >= GameConst::firstDecorationSceneID;
    BtnChest->SetActive(isOpen);
    BtnDecorate->SetActive(isOpen);
    lockedDecorate->SetActive(!isOpen);
    SetChestRemainNum();
}

// Nothing left is no news.
void UIMain_Bath::Tasks::SetChestRemainNum() {
    const int left = ModelBathChest::RemainNum();
    TxtChestRemainNum->SetText(std::to_string(left));
    TxtChestRemainNum->GetNode().Parent()->SetActive(left > 0);
}
