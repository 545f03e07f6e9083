#include "zoo/ShowAnimelCamera.h"

#include "config/bath/globalConfig.h"
#include "config/bath/resourceConfig.h"
#include "engine/Camera.h"
#include "engine/Time.h"
#include "engine/ui/Canvas.h"
#include "framework/ResourceManager.h"
#include "shell/GlobalDataManager.h"

namespace {
constexpr float picture = 6, page = 1280;  // the height that it shows, and the page's
}

ShowAnimelCamera* ShowAnimelCamera::Find() {
    const Node* rig = GlobalData().camera;
    const Node* camera = rig ? rig->Find("AnimalShowCamera") : nullptr;
    return camera ? camera->Get<ShowAnimelCamera>() : nullptr;
}

void ShowAnimelCamera::ShowAnimal(int resourceID) {
    if (ShowAnimelCamera* camera = Find()) camera->Show(resourceID);
}

void ShowAnimelCamera::ShowStanding() {
    ShowAnimelCamera* camera = Find();
    if (!camera) return;
    camera->animal = camera->GetNode().Find("Plane")->Child(0);
    camera->GetNode().Get<Camera>()->main = true;
}

void ShowAnimelCamera::HideAnimal() {
    if (ShowAnimelCamera* camera = Find()) camera->Hide();
}

void ShowAnimelCamera::Show(int resourceID) {
    Hide();
    const resourceCell& row = resourceConfig::getInstace().GetRow(resourceID);
    animal = ResourceManager::GetInstance().LoadSceneObject(row.templatepath);
    animal->SetParent(GetNode().Find("Plane"), Node::Keep::Local);
    // A rabbit or a giraffe: each would fill the picture, if the table didn't make it smaller. The table's shifts are
    // hundredths of the picture.
    const float room = animal->Find("Room")->LocalPosition().y;
    animal->SetLocalScale(animal->LocalScale() * (picture / room * row.zoomratio));
    animal->SetPosition(animal->Position() + Vec3(row.Xoffset, row.Yoffset, row.Zoffset) * (picture / 100));
    GetNode().Get<Camera>()->main = true;
}

void ShowAnimelCamera::Hide() {
    GetNode().Get<Camera>()->main = false;
    if (animal) animal->Destroy();
}

void ShowAnimelCamera::Update() {
    // A higher screen shows more below and above, none less at the sides.
    GetNode().Get<Camera>()->halfHeight = picture / 2 * Canvas::ScreenSize().y / page;
    if (!animal) return;
    constexpr float framesPerSecond = 60;  // that the speed is meant for
    const float degrees = globalConfig::getInstace().AnimalShowRotateSpeed * framesPerSecond * Time::Delta();
    animal->SetLocalRotation(animal->LocalRotation() * glm::angleAxis(glm::radians(degrees), Vec3(0, 1, 0)));
}
