/*
 * Shows a pen through a separate rotating camera while the page is open. Refresh stores the pen's
 * transform, switches the camera on and announces the rotation, and Hide reverses the last two.
 */
#include "ui/zoo/UIBuildShowPage.h"

#include "config/bath/globalConfig.h"
#include "config/zoo/buildupConfig.h"
#include "framework/messages/BathMessages.h"
#include "framework/ResourceManager.h"
#include "shell/GlobalDataManager.h"
#include "ui/PageMgr.h"
#include "zoo/PlayerData.h"
#include "zoo/ZooRunData.h"

namespace {
// Null when there is no camera rig; both callers then leave the camera alone.
Node* Showcase() {
    const Node* rig = GlobalData().camera;
    return rig ? rig->Find("RotationCamera") : nullptr;
}
}  // namespace

void UIBuildShowPage::Attach() {
    ZooPage::Attach();
    Node* fireworks = ResourceManager::GetInstance().LoadSceneObject(globalConfig::getInstace().BuildUpEffect);
    fireworks->SetParent(RegistCompent<Node>("UIBg/Effect"), Node::Keep::Local);
}

void UIBuildShowPage::Refresh() {
    const int littleZooID = Data<int>();
    SetText(*pageObject, "UIBg/UIShowGroup/Title",
            GetL10NString(buildupConfig::getInstace().GetRow(littleZooID).buildname));
    Node* camera = Showcase();
    if (!camera) return;
    // Stored before the camera is switched on and the message goes out, so whoever reacts to them
    // finds the new pen's transform.
    SavedZoo().BuildShowTransform = GlobalData().zoo->zooGameSceneData.GetLittleZooTransform(littleZooID);
    camera->SetActive(true);
    Send(GameMessageDefine::RotateCameraState_Yes);
}

void UIBuildShowPage::Hide() {
    // A Hide on a page that isn't open must not announce the end of a rotation.
    if (!isActive()) return;
    if (Node* camera = Showcase()) camera->SetActive(false);
    Send(GameMessageDefine::RotateCameraState_No);
    ZooPage::Hide();
}

Routine UIBuildShowPage::Wait(float seconds) {
    co_await Seconds(seconds);
    PageMgr::ClosePage(this);
}
