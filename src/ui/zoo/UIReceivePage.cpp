/*
 * Shows the new animal through a preview camera that is looked up anew at each use.
 */
#include "ui/zoo/UIReceivePage.h"

#include "shell/GlobalDataManager.h"
#include "zoo/ShowAnimelCamera.h"

namespace {
// Null if the rig, the camera node or its component is missing; callers then skip the preview.
ShowAnimelCamera* Preview() {
    const Node* rig = GlobalData().camera;
    const Node* camera = rig ? rig->Find("AnimalShowCamera") : nullptr;
    return camera ? camera->Get<ShowAnimelCamera>() : nullptr;
}
}  // namespace

void UIReceivePage::Refresh() {
    if (ShowAnimelCamera* preview = Preview()) preview->Show(Data<int>());
}

void UIReceivePage::Hide() {
    if (ShowAnimelCamera* preview = isActive() ? Preview() : nullptr) preview->Hide();
    ZooPage::Hide();
}
