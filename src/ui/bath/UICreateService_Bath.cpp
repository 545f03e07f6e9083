/*
 * Lists the service areas of the build-up table and builds the next one. Attach binds an entry for
 * each row, and Show draws it as built, next or locked; a locked one tells what has to come first.
 * A tap stores the id and sends CreateService, and the reply redraws the list. The stored id is
 * used once more on closing, when the camera moves to the place.
 */
#include "ui/bath/UICreateService_Bath.h"

#include "bath/BathSceneEffectTag.h"
#include "bath/ModelServiceS.h"
#include "camera/EasyCameraMove.h"
#include "config/bath/bath_sceneConfig.h"
#include "engine/ui/Button.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Text.h"
#include "platform/TAManager.h"
#include "shell/GlobalDataManager.h"
#include "shell/LogicTables.h"
#include "ui/bath/GuideManager.h"
#include "ui/PageMgr.h"

UICreateService_Bath::UICreateService_Bath() : UIPage("UIPrefab/Bath/UIBuild_Bath", UIType::Fixed) {
    isSavePlayerData = true;
}

void UICreateService_Bath::Attach() {
    UIPage::Attach();
    GetTransTemplateAllTextShow(*pageObject);
    RegistBtnAndClick("Button_close", [this] { OnClickClose(); });
    SRGrid = RegistCompent<ScrollRect>("Scroll View");
    for (const auto& [key, cell] : bath_buildupConfig::getInstace().AllData) {
        const std::string path = "Scroll View/Viewport/Content/service_" + key, button = path + "/Button_" + key;
        RegistCompent<Node>(path)->SetActive(true);
        Text* info = RegistCompent<Text>(path + "/txt");
        entries.push_back({std::stoi(key), RegistCompent<Text>(button + "/content/Text"), RegistCompent<Button>(button),
                           RegistCompent<Node>(path + "/lvmax"), info, info->GetText(),
                           RegistCompent<Node>(path + "/next"), RegistCompent<Node>(path + "/locked")});
    }
}

void UICreateService_Bath::Active() {
    UIPage::Active();
    Listen(&UICreateService_Bath::OnCreateServiceReply, {GameMessageDefine::CreateServiceReply});
    // Forgets the tap of an earlier visit, so that closing without a new one doesn't send the
    // camera to the old building.
    createBuildingId = 0;
    ScrollViewTop();
}

void UICreateService_Bath::ScrollViewTop() {
    if (GuideManager::Instance().isGuiding) SRGrid->Content()->SetLocalPosition(Vec3(0));
}

void UICreateService_Bath::InitCompent() {
    for (const CreateServiceUIData& entry : entries) Show(entry);
}

void UICreateService_Bath::Show(const CreateServiceUIData& entry) {
    const ModelServiceS& services = *GlobalData().modelServiceS;
    LogicTableBathBuildUp& order = *GlobalData().logicTableBathBuildUp;
    const auto& table = bath_buildupConfig::getInstace();
    const int stage = BathPlayer().sceneID, itsStage = table.getCell(entry.building)->scene;

    const bool isBuilt = services.GetModel(entry.building);
    // GetNextBuilding names a single building, so the other unbuilt entries count as locked.
    const bool isNext = !isBuilt && entry.building == order.GetNextBuilding(stage, services.currLastBuilding);
    entry.next->SetActive(isNext);
    entry.locked->SetActive(!isBuilt && !isNext);
    entry.imgAlreadyCreate->SetActive(isBuilt);
    entry.btnCreate->GetNode().SetActive(!isBuilt);
    // An earlier redraw may have left a hint of a locked entry in this label, so the original text
    // is restored first.
    entry.txtInfo->SetText(entry.orgInfo);
    if (isBuilt) return;

    const BathCoin fee = ModelServiceS::GetCreateServiceFee(entry.building);
    entry.txtCreateFee->SetText(fee.GetDisPlay());
    // Disabled unless the branch for the next building finds enough coins.
    entry.btnCreate->SetInteractable(false);
    if (isNext) {
        entry.btnCreate->SetInteractable(BathPlayer().GetCoin().GetBigInt() >= fee.GetBigInt());
        RegistBtnAndClick(&entry.btnCreate->GetNode(), [this](const std::string& name) { OnClickCreateService(name); });
    } else if (itsStage > stage) {
        const std::string& stageName = bath_sceneConfig::getInstace().getCell(itsStage)->scenename;
        entry.txtInfo->SetText(GetL10NString("Build_tips_2", GetL10NString(stageName)));
    } else {
        // What remains is unbuilt, not next and not of a later stage, so it names its predecessor.
        // GetPreBuilding has to return a building with a row in the table, as the result is
        // dereferenced.
        const std::string& before = table.getCell(order.GetPreBuilding(stage, entry.building))->buildname;
        entry.txtInfo->SetText(GetL10NString("Build_tips_1", GetL10NString(before)));
    }
}

void UICreateService_Bath::OnClickCreateService(const std::string& buttonName) {
    // The last four characters are the id, so keys need at least four digits to be read:
    // "Button_1234" gives 1234, but "Button_123" would leave "_123", on which stoi throws.
    createBuildingId = std::stoi(buttonName.substr(buttonName.size() - 4));
    Send(GameMessageDefine::CreateService, {createBuildingId});
}

void UICreateService_Bath::OnCreateServiceReply(const SetDetailValueOfPlayerData& message) {
    InitCompent();
    TAManager::TADot(Bath_TaEventNameEnumConfig::build_success, {{"buildingId", message.detailVal}});
}

// The camera goes to what was bought.
void UICreateService_Bath::OnClickClose() {
    PageMgr::ClosePage(this);
    if (!GuideManager::Instance().CanStartCameraFocus()) return;
    const Vec3 place = BathSceneEffectTagManager::GetInstance().GetEffectTagPos(createBuildingId);
    EasyCameraMove* camera = EasyCameraMove::GetInstance();
    // A zero position is taken as no place, and the camera stays where it is.
    if (camera && place != Vec3(0)) camera->FocusOnWorldPointAnimated_Speed(place);
}
