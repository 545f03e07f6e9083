/*
 * Checks on each update whether the animal's collider overlaps that of a driving car. Both
 * colliders become boxes along the world axes, which are compared after a cheap distance test. The
 * first hit plays the effect and the horn, tells the animal which car struck it and sends the
 * failure message.
 */
#include "crossroad/AnimalCollisionEnterHelp.h"

#include "crossroad/CrossRoadStageManager.h"
#include "crossroad/EntityCrossRoadAnimal.h"
#include "crossroad/EntityCrossRoadCar.h"
#include "engine/Collider.h"
#include "framework/messages/ZooMessages.h"
#include "framework/SimpleParticle.h"
#include "framework/SoundManager.h"
#include "shell/GameModuleManager.h"

namespace {
// Cars and animals stand square to the road.
struct Box {
    explicit Box(const Node& node) {
        const Collider& collider = *node.Get<Collider>();
        const Mat4 place = node.WorldMatrix();
        middle = Vec3(place * Vec4(collider.centre, 1));
        // Sums the reach of the three turned and scaled edges along each world axis. A size of (2,
        // 1, 4) turned 90 degrees about y gives half = (2, 0.5, 1).
        for (int axis = 0; axis < 3; axis++) half += glm::abs(Vec3(place[axis])) * collider.size[axis] / 2.0f;
    }
    // Boxes overlap only if they do so on all three axes; merely sharing a face doesn't count.
    bool Touches(const Box& other) const {
        return glm::all(glm::lessThan(glm::abs(middle - other.middle), half + other.half));
    }
    Vec3 middle{0}, half{0};
};
}  // namespace

void AnimalCollisionEnterHelp::Update() {
    constexpr float near = 4;  // farther cars need no closer look
    const CrossRoadStageManager* stage = CrossRoadStageManager::GetInstance();
    if (!stage || !stage->isCollision || !GameModuleManager::GetInstance().IsRunning()) return;
    const Box own(GetNode());
    for (const EntityCrossRoadCar* car : EntityCrossRoadCar::Driving()) {
        if (glm::distance(car->position(), own.middle) > near) continue;
        if (!own.Touches(Box(*car->GetTrans()->Find("Collider")))) continue;
        SimpleParticle stars;
        stars.Init(GetNode().Parent()->Find("Effect/ColliderEffect"));
        stars.Play();
        animal->BeHit(*car);
        if (SoundManager* sound = SoundManager::GetInstance()) sound->PlaySound("music/CarHorn");
        // Leaving here keeps one call from reporting a second car.
        return Send(GameMessageDefine::CrossRoadGameFailure);
    }
}
