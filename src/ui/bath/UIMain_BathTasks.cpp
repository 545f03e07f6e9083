#include "bath/ModelBathChest.h"
#include "bath/ModelPermanentBuff.h"
#include "bath/ModelServiceS.h"
#include "config/bath/bath_sceneConfig.h"
#include "config/bath/bath_taskConfig.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/RunRoutine.h"
#include "shell/GlobalDataManager.h"
#include "shell/LogicTables.h"
#include "ui/bath/GuideManager.h"
#include "ui/bath/UIMain_Bath.h"
#include "ui/GraphicTweens.h"

// The task on the main page, what is left for today, and the red dots on what can be done now.

namespace {
bool CouldPay(const BigInt& price) { return PlayerData().GetCoin().GetBigInt() >= price; }
const bath_taskCell& CurrTask() { return *bath_taskConfig::getInstace().getCell(PlayerData().taskData.TaskId); }
bool IsTaskDone() { return PlayerData().taskData.CurrTaskFinishNum >= CurrTask().need; }

bool CouldCreateService() {
    const ModelServiceS& services = *GlobalData().modelServiceS;
    const int next =
        GlobalData().logicTableBathBuildUp->GetNextBuilding(PlayerData().sceneID, services.currLastBuilding);
    return next != Const::Invalid_Int && !services.GetModel(next) &&
           CouldPay(ModelServiceS::GetCreateServiceFee(next).GetBigInt());
}

bool CouldCreateScene() {
    const auto& stages = bath_sceneConfig::getInstace().AllData;
    const size_t first = size_t(PlayerData().GetNumScene());
    return std::any_of(stages.begin() + std::min(first, stages.size()), stages.end(),
                       [](const auto& row) { return CouldPay(row.second.openprice); });
}

// The tutorial teaches a page when its button first has something to offer.
void ShowDot(Node& dot, bool isShow, GuideStage_Enum lesson) {
    dot.SetActive(isShow);
    if (isShow && PlayerData().guideStage <= int(lesson)) Send(GameMessageDefine::NewStageGuide, {int(lesson)});
}
}  // namespace

void UIMain_Bath::RegistFunCompent() {
    const std::string buttons = "SetMainShow/UpButtonGroup/", task = buttons + "TaskButton/";
    redPointCreateService = RegistCompent<Node>(buttons + "BuildUpButton/TipsRed");
    redPointCreateScene = RegistCompent<Node>(buttons + "NewcityBtn/TipsRed");
    redPointTask = RegistCompent<Node>(task + "TipsRed");
    redPointPermanentBuff = RegistCompent<Node>(buttons + "SuperButton/TipsRed");
    redPointDecoration = RegistCompent<Node>(buttons + "ZSButton/TipsRed");
    for (Node* dot : {redPointCreateService, redPointCreateScene, redPointTask, redPointDecoration})
        dot->SetActive(false);

    TexTaskTitle = RegistCompent<Text>(task + "tasktitle");
    TexTaskTarget = RegistCompent<Text>(task + "tasktarget");
    ImgTaskBar = RegistCompent<Image>(task + "bar");
    ImgTaskFinish = RegistCompent<Node>("MoneyGroup/taskwanc/taskfinish");

    BtnChest = RegistCompent<Node>(buttons + "chestButton");
    BtnDecorate = RegistCompent<Node>(buttons + "ZSButton");
    TxtChestRemainNum = RegistCompent<Text>(buttons + "chestButton/TipsRed/Text1");
    TxtWheelRemainNum = RegistCompent<Text>(buttons + "SpinButton/TipsRed/Text1");
}

void UIMain_Bath::InitMain_Fun() {
    RefreshImageFinishObj(false);
    RefreshTaskBar();
    SetStageButtons();
    SetWheelRemianNum();
}

void UIMain_Bath::RefreshTaskBar() {
    const int done = PlayerData().taskData.CurrTaskFinishNum, need = CurrTask().need;
    TexTaskTitle->SetText(GetL10NString(CurrTask().title));
    TexTaskTarget->SetText(fmt::format("{}/{}", done, need));
    ImgTaskBar->SetFillAmount(float(done) / float(need));
    if (IsTaskDone()) OnFinishTaskBack();
}

// The banner jumps once, stays for a moment and leaves upwards.
void UIMain_Bath::OnFinishTaskBack() {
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

Routine UIMain_Bath::DelayPlayTaskFinishAni() {
    co_await Seconds(1);
    PlayTaskFinishAni();
}

void UIMain_Bath::PlayTaskFinishAni() {
    constexpr float leave = 1, height = 100;
    for (Graphic* graphic : ImgTaskFinish->GetAllInChildren<Graphic>()) TweenAlpha(*graphic, 0, leave);
    Tween::MoveLocal(*ImgTaskFinish, Vec3(0, height, 0), leave).OnComplete([this] { RefreshImageFinishObj(false); });
}

void UIMain_Bath::RefreshImageFinishObj(bool active) {
    ImgTaskFinish->SetActive(active);
    ImgTaskFinish->SetLocalPosition(Vec3(0));
    for (Graphic* graphic : ImgTaskFinish->GetAllInChildren<Graphic>(true)) graphic->SetAlpha(1);
}

void UIMain_Bath::RefreshRedPoint() {
    RefreshRedPoint_CreateService();
    RefreshRedPoint_CreateScene();
    redPointTask->SetActive(IsTaskDone());
    redPointDecoration->SetActive(GlobalData().modelServiceS->CouldShowDecorationRedPoint());
}

void UIMain_Bath::RefreshRedPoint_CreateService() {
    ShowDot(*redPointCreateService, CouldCreateService(), GuideStage_Enum::Stage_8);
}
void UIMain_Bath::RefreshRedPoint_CreateScene() {
    ShowDot(*redPointCreateScene, CouldCreateScene(), GuideStage_Enum::Stage_9);
}

void UIMain_Bath::RefreshRedPointAfterGuide() {
    if (GuideManager::Instance().ForceGuideFinished()) RefreshRedPoint();
}

void UIMain_Bath::RefreshRedPoint_PermanentBuff() {
    if (GuideManager::Instance().ForceGuideFinished())
        redPointPermanentBuff->SetActive(GlobalData().modelPermanentBuff->CouldShowRedPoint());
}

void UIMain_Bath::OnCreateSceneReply(const Message&) {
    SetStageButtons();
    SetWheelRemianNum();
}

void UIMain_Bath::OnRefreshChestRemainNum(const Message&) {
    SetChestRemainNum();
    SetWheelRemianNum();
    RefreshRedPoint();
}

// The first stage has neither chests nor decorations.
void UIMain_Bath::SetStageButtons() {
    const bool isOpen = PlayerData().sceneID >= GameConst::firstDecorationSceneID;
    BtnChest->SetActive(isOpen);
    BtnDecorate->SetActive(isOpen);
    SetChestRemainNum();
}

void UIMain_Bath::SetChestRemainNum() {
    if (const bath_chestCell* chest = ModelBathChest::chestCell())
        TxtChestRemainNum->SetText(std::to_string(chest->pricelvmax - PlayerData().ChestNum));
}

void UIMain_Bath::SetWheelRemianNum() {
    TxtWheelRemainNum->SetText(std::to_string(PlayerData().adData.LuckyWheelADRemainNum));
}
