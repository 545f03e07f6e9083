/*
 * Keeps the camera inside a polygon on the ground. Its four corners are read from the scene once
 * it is loaded, and the upper two move forward for every group added, first those already loaded
 * and later those reported by message. A refused move is answered with the nearest point on the
 * border.
 */
#include "zoo/ZooCamera.h"

#include <algorithm>

#include "config/zoo/groupConfig.h"
#include "engine/Node.h"
#include "engine/Scene.h"
#include "framework/Math_F.h"
#include "shell/GlobalDataManager.h"
#include "zoo/ZooPlan.h"
#include "zoo/ZooRunData.h"

void ZooCamera::Awake() {
    FingerCamera::Awake();
    Listen(&ZooCamera::OnLoadZooSceneFinished, {GameMessageDefine::LoadZooSceneFinished});
    Listen(&ZooCamera::OnBroadcastOpenNewLittleZoo, {GameMessageDefine::BroadcastOpenNewLittleZoo});
}

void ZooCamera::OnDestroy() {
    StopListening();
    FingerCamera::OnDestroy();
}

void ZooCamera::OnLoadZooSceneFinished() {
    constexpr size_t seenAtFirst = 2;  // groups that the scene's corners leave room for
    cameraArea.clear();
    // The order matters: it runs around the border, and WhenExtendScene relies on places 1 and 2
    // being the upper corners.
    for (const char* corner : {"leftdown", "leftup", "rightup", "rightdown"})
        cameraArea.push_back(
            Math_F::Vector3_2D(Scene::Get().Find(std::string("camer_range/editor_pos_range/") + corner)->Position()));
    const std::vector<int>& groups = GlobalData().zoo->zooGameSceneData.loadGroup;
    // With five loaded groups the area is extended three times; with two or fewer, not at all.
    for (size_t i = seenAtFirst; i < groups.size(); i++) WhenExtendScene(groups[i]);
}

void ZooCamera::OnBroadcastOpenNewLittleZoo(const BroadcastOpenNewLittleZoo& message) {
    if (message.isTriggerExtend) WhenExtendScene(message.triggerLoadGroupID);
}

void ZooCamera::WhenExtendScene(int groupID) {
    const Vec3 more = ZooPlan::Forward() * groupConfig::getInstace().GetRow(groupID).groundsize;
    for (const size_t upper : {1, 2}) cameraArea.at(upper) += Math_F::Vector3_2D(more);
}

bool ZooCamera::CouldMoveTo(Vec2 moveTo) const { return Math_F::IsPointInPolygon(moveTo, cameraArea); }

// On the border, so that it slides along when the finger goes on.
Vec2 ZooCamera::NearestTo(Vec2 refused) const {
    Vec2 nearest(GetNode().Position().x, GetNode().Position().z);
    float least = INFINITY;
    for (size_t i = 0; i < cameraArea.size(); i++) {
        const Vec2 from = cameraArea[i], side = cameraArea[(i + 1) % cameraArea.size()] - from;
        // Projects the point onto the side and clamps it to its ends. For a side from (0,0) to
        // (10,0), (4,-3) gives 0.4 and so (4,0), while (14,-3) gives 1.4, cut to 1, and so (10,0).
        const Vec2 point = from + side * std::clamp(glm::dot(refused - from, side) / glm::dot(side, side), 0.0f, 1.0f);
        if (glm::distance(point, refused) >= least) continue;
        least = glm::distance(point, refused);
        nearest = point;
    }
    return nearest;
}
