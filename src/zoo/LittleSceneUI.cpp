/*
 * Loads a bar and a text for a place when it is first asked for, and hands out the same pair
 * afterwards. Both lookups let the map create an empty pair and have Make fill it if the bar is
 * still null.
 */
#include "zoo/LittleSceneUI.h"

#include <fmt/format.h>

#include "config/bath/globalConfig.h"
#include "engine/Scene.h"
#include "framework/ResourceManager.h"

namespace {
Node* Load(const std::string& path, int idx, Vec3 place, Node* parent) {
    Node* object = ResourceManager::GetInstance().LoadSceneObject(path);
    object->SetName(fmt::format("{}_{}", object->Name(), idx));
    object->SetPosition(place);
    // Keeping the world transform means that the place set above holds wherever the parent stands.
    object->SetParent(parent, Node::Keep::World);
    return object;
}

SceneUIArray Make(const std::string& mountPoint, int idx, Vec3 bar, Vec3 text) {
    const globalConfig& settings = globalConfig::getInstace();
    Node* parent = Scene::Get().Find(mountPoint);
    SceneUIArray made{Load(settings.VisitSeatCDSceneObject, idx, bar, parent),
                      Load(settings.SceneFlutterTextSceneObject, idx, text, parent)};
    // Scales the bar alone; the text keeps its size.
    made.VisitSeatGB->SetLocalScale(Vec3(settings.CdTimeZoom));
    return made;
}
}  // namespace

const SceneUIArray& LittleSceneUI::OverVisitSeat(int littleZooID, int idx, Vec3 seat) {
    // Seat numbers repeat from pen to pen, so the key needs both. The returned reference stays
    // valid while other entries are added, until Release.
    SceneUIArray& over = zooSceneUIDic[{littleZooID, idx}];
    if (!over.VisitSeatGB) over = Make(globalConfig::getInstace().BuildVisitEffect, idx, seat, seat);
    return over;
}

const SceneUIArray& LittleSceneUI::OverEntryGate(int idx, Vec3 window) {
    SceneUIArray& over = entrySceneUIDic[idx];
    // The window counts on the first call only; later calls return the pair where it was made. For
    // a window at (0, 0, 0) the text hangs at (10, 15, 10).
    if (!over.VisitSeatGB)
        over = Make(globalConfig::getInstace().TicketsQueueEffect, idx, window, window + Vec3(10, 15, 10));
    return over;
}
