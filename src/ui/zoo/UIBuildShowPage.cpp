#include "ui/zoo/UIBuildShowPage.h"

#include "config/zoo/buildupConfig.h"
#include "shell/GlobalDataManager.h"
#include "zoo/PlayerData.h"
#include "zoo/ZooRunData.h"

namespace {
Node* Showcase() {
    const Node* rig = GlobalData().camera;
    return rig ? rig->Find("RotationCamera") : nullptr;
}
}  // namespace

void UIBuildShowPage::Refresh() {
    const int littleZooID = Data<int>();
    SetText(*pageObject, "UIBg/UIShowGroup/Title",
            GetL10NString(buildupConfig::getInstace().GetRow(littleZooID).buildname));
    Node* camera = Showcase();
    if (!camera) return;
    SavedZoo().BuildShowTransform = GlobalData().zoo->zooGameSceneData.GetLittleZooTransform(littleZooID);
    camera->SetActive(true);
}

void UIBuildShowPage::Hide() {
    if (Node* camera = isActive() ? Showcase() : nullptr) camera->SetActive(false);
    ZooPage::Hide();
}
