#pragma once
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

private:
    Ref<Node> tracedTrans;
    Vec3 beginTraceOffset{0};
    TweenRef glide;
};
