#include "zoo/ShowAnimelCamera.h"

#include "config/bath/globalConfig.h"
#include "config/bath/resourceConfig.h"
#include "engine/Camera.h"
#include "engine/Time.h"
#include "framework/ResourceManager.h"

void ShowAnimelCamera::Show(int resourceID) {
    Hide();
    const resourceCell& row = resourceConfig::getInstace().GetRow(resourceID);
    animal = ResourceManager::GetInstance().LoadSceneObject(row.templatepath);
    animal->SetParent(GetNode().Find("Plane"), Node::Keep::Local);
    GetNode().Get<Camera>()->main = true;
}

void ShowAnimelCamera::Hide() {
    GetNode().Get<Camera>()->main = false;
    if (animal) animal->Destroy();
}

void ShowAnimelCamera::Update() {
    constexpr float framesPerSecond = 60;  // that the speed is meant for
    if (!animal) return;
    const float degrees = globalConfig::getInstace().AnimalShowRotateSpeed * framesPerSecond * Time::Delta();
    animal->SetLocalRotation(animal->LocalRotation() * glm::angleAxis(glm::radians(degrees), Vec3(0, 1, 0)));
}
