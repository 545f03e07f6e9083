#include "zoo/ShowAnimelCamera.h"

#include "config/bath/globalConfig.h"
#include "config/bath/resourceConfig.h"
#include "engine/Camera.h"
#include "engine/Time.h"
#include "framework/ResourceManager.h"
#include "shell/GlobalDataManager.h"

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
    camera->Open();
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
    const float picture = 2 * GetNode().Get<Camera>()->halfHeight, room = animal->Find("Room")->LocalPosition().y;
    animal->SetLocalScale(animal->LocalScale() * (picture / room * row.zoomratio));
    animal->SetPosition(animal->Position() + Vec3(row.Xoffset, row.Yoffset, row.Zoffset) * (picture / 100));
    Open();
}

void ShowAnimelCamera::Open() {
    GetNode().Get<Camera>()->main = true;
    GetNode().Find("Meadow")->SetActive(true);
}

void ShowAnimelCamera::Hide() {
    GetNode().Get<Camera>()->main = false;
    GetNode().Find("Meadow")->SetActive(false);
    if (animal) animal->Destroy();
}

void ShowAnimelCamera::Update() {
    constexpr float framesPerSecond = 60;  // that the speed is meant for
    if (!animal) return;
    const float degrees = globalConfig::getInstace().AnimalShowRotateSpeed * framesPerSecond * Time::Delta();
    animal->SetLocalRotation(animal->LocalRotation() * glm::angleAxis(glm::radians(degrees), Vec3(0, 1, 0)));
}
