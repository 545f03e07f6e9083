#pragma once
#include "engine/Camera.h"
#include "framework/messages/MessageListener.h"

// Outlines on the ground what the stage camera sees, with the LineRenderer of its node: for those who furnish a stage.
class CamerViewZone : public Component, public MessageListener {
public:
    struct Corners {  // right or left, and there the upper one (r) or the lower one (d)
        Vec3 rr, lr, ld, rd;
    };

    void Awake() override;
    void OnDestroy() override { StopListening(); }
    void OnFinishedInitCamera();
    void DrawCamerZone() const;  // nothing before the camera is ready

    // Nobody calls these yet.
    // What it would see from a little beside the position, the further the more it sees.
    Corners DrawCamerZone(Vec3 position) const;

private:
    static Corners CornersOf(const SceneView& view);
    Ref<Camera> cam;
};
