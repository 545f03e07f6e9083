#pragma once
#include <vector>

#include "engine/Node.h"
#include "engine/Tween.h"
#include "framework/Singleton.h"

// Keeps a node of the scene in the middle of the picture. Sits on the camera.
class TraceCamera : public SingletonComponent<TraceCamera> {
public:
    void BeginTrace(Node* traced);              // at once
    void GlideTo(Node* traced, float seconds);  // and follow it from then on
    void FinishTrace();
    Vec3 PointAtScreenCenterPos(Vec3 point) const;  // where the camera has it in the middle

    void LateUpdate() override;

    // Nobody calls these yet.
    void Init(const std::vector<Component*>& otherCtrs);  // switches off what else moves the camera

private:
    Ref<Node> tracedTrans;
    Vec3 beginTraceOffset{0};
    bool isModifiedOtherCtr = false;  // a node that it followed has been out of sight
    TweenRef glide;
};
