#pragma once
#include <map>
#include <utility>

#include "engine/Node.h"

// The two objects over a place in the scene: a bar that runs down and a floating text.
struct SceneUIArray {
    Ref<Node> VisitSeatGB, SceneFlutterGB;
};

// The bars and texts over seats and ticket windows. They are made when they are first asked for, and go with the scene.
class LittleSceneUI {
public:
    const SceneUIArray& OverEntryGate(int idx, Vec3 window);
    void Release() { *this = {}; }

    // Nobody calls these yet.
    const SceneUIArray& OverVisitSeat(int littleZooID, int idx, Vec3 seat);

private:
    std::map<std::pair<int, int>, SceneUIArray> zooSceneUIDic;
    std::map<int, SceneUIArray> entrySceneUIDic;
};
