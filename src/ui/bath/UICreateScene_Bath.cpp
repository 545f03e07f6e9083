/*
 * Lists the scenes of the table with profit and price and sells the one after the current. A tap
 * saves the player, blocks further saving, raises goMask and starts CoAddScene. If WarpAddScene
 * fails, EndPurchase runs at once; otherwise the page waits for the CreateScene message, and
 * CoEnterScene ends the purchase and changes the scene. Both ways have to pass through
 * EndPurchase, or saving stays blocked and Hide keeps refusing.
 */
#include "ui/bath/UICreateScene_Bath.h"

#include "config/bath/bath_sceneConfig.h"
#include "engine/ui/Button.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Text.h"
#include "framework/messages/BathMessages.h"
#include "framework/RunRoutine.h"
#include "shell/GlobalDataManager.h"
#include "shell/ZooGameLoader.h"
#include "ui/bath/GuideManager.h"
#include "ui/PageMgr.h"

void UICreateScene_Bath::Attach() {
    UIPage::Attach();
    GetTransTemplateAllTextShow(*pageObject);
    RegistBtnAndClick("Button_close", [this] { PageMgr::ClosePage(this); });
    SRGrid = RegistCompent<ScrollRect>("Scroll View");
    for (const auto& [key, cell] : bath_sceneConfig::getInstace().AllData) {
        const std::string path = "Scroll View/Viewport/Content/city_" + key, button = path + "/Button_" + key;
        RegistCompent<Node>(path)->SetActive(true);
        entries.push_back({std::stoi(key), RegistCompent<Text>(button + "/content/Text"), RegistCompent<Button>(button),
                           RegistCompent<Node>(path + "/soldout"), RegistCompent<Node>(path + "/nowcity"),
                           RegistCompent<Text>(path + "/jindutiaobg/content/Text")});
    }
    goMask = RegistCompent<Node>("bg");
}

void UICreateScene_Bath::Active() {
    UIPage::Active();
    Listen(&UICreateScene_Bath::OnCreateSceneReply, {GameMessageDefine::CreateScene});
    ScrollViewTop();
}

// Nothing closes the page while a purchase runs: its end allows saving again.
void UICreateScene_Bath::Hide() {
    // Before Attach there is no mask, and hiding goes ahead.
    if (!goMask || !goMask->ActiveSelf()) UIPage::Hide();
}

void UICreateScene_Bath::ScrollViewTop() {
    if (GuideManager::Instance().isGuiding) SRGrid->Content()->SetLocalPosition(Vec3(0));
}

void UICreateScene_Bath::InitCompent() {
    for (const CreateSceneUIData& entry : entries) Show(entry);
}

void UICreateScene_Bath::Show(const CreateSceneUIData& entry) {
    const bath_sceneCell& cell = *bath_sceneConfig::getInstace().getCell(entry.scene);
    const int current = BathPlayer().sceneID;
    const bool isAhead = entry.scene > current;
    entry.txtProfit->SetText("x" + BathCoin(cell.profit).GetDisPlay());
    entry.txtAlreadyCreate->SetActive(entry.scene < current);
    entry.txtCurrScene->SetActive(entry.scene == current);
    entry.btnCreate->GetNode().SetActive(isAhead && cell.active);
    if (!isAhead) return;
    entry.txtCreateFee->SetText(BathCoin(cell.openprice).GetDisPlay());
    // Only the direct successor can be bought: in scene 2, scene 3 needs enough coins, while the
    // button of scene 4 stays disabled however many there are.
    entry.btnCreate->SetInteractable(entry.scene == current + 1 &&
                                     BathPlayer().GetCoin().GetBigInt() >= cell.openprice);
    RegistBtnAndClick(&entry.btnCreate->GetNode(), [this](const std::string& name) { OnClickCreateScene(name); });
}

// The old house says goodbye meanwhile. Whatever asks to save before the new one is entered is not heard.
void UICreateScene_Bath::OnClickCreateScene(const std::string& buttonName) {
    goMask->SetActive(true);
    // Has to precede the next line, which switches saving off until EndPurchase.
    BathPlayerData::Save(BathPlayer());
    BathPlayer().SetReadySave(false);
    const int scene = buttonName.back() - '0';
    entries.at(size_t(scene)).btnCreate->SetInteractable(false);
    RunRoutine::Run(CoAddScene(scene));
}

Routine UICreateScene_Bath::CoAddScene(int scene) {
    co_await Seconds(0.5f);
    // After a success the mask stays up and saving stays off until the CreateScene message
    // arrives.
    if (!BathPlayer().WarpAddScene(scene)) EndPurchase();
}

void UICreateScene_Bath::EndPurchase() {
    // The redraw also decides anew whether the tapped button, disabled at the start of the
    // purchase, can be used.
    InitCompent();
    goMask->SetActive(false);
    BathPlayer().SetReadySave(true);
}

void UICreateScene_Bath::OnCreateSceneReply(const MessageInt& message) { RunRoutine::Run(CoEnterScene(message.val)); }

// The modules may hear of it after this page, and go with the stage: it is left when they have.
Routine UICreateScene_Bath::CoEnterScene(int scene) {
    co_await EndOfFrame();
    // Comes before the change of scene, because Hide does nothing while the mask is up.
    EndPurchase();
    ZooGameLoader::GetInstance().ChangeScene(scene, true);
}
