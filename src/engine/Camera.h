#pragma once
#include <vector>

#include "engine/Component.h"
#include "engine/draw/SceneView.h"
#include "engine/Fields.h"

// An orthographic camera that looks along the forward of its node.
class Camera final : public Component {
public:
    float halfHeight = 5;  // of what it sees, in world units
    int mask = ~0;         // layers that its rays hit
    bool main = true;      // sees the stage, not the interface
    float unit = 1;        // how high a person is in this world
    float front = 0;       // where the player stands, in degrees about y: 0 is +z, 90 is +x
    Vec3 ahead{0};         // for one that moves step by step: see SceneView
    FIELDS(Camera, halfHeight, mask, main, unit, front)

    static Camera* Main();  // null while no stage is loaded

    // The picture's size in pixels, the same for all cameras. The app sets it.
    static void SetScreen(int newWidth, int newHeight) { width = newWidth, height = newHeight; }
    static Vec2 ScreenSize() { return {width, height}; }

    // Always from the node's present place. Screen points count in pixels, viewport points from 0 to 1, both from the
    // lower left corner.
    SceneView View() const;
    Ray ScreenPointToRay(Vec2 pixel) const { return View().ScreenToRay(pixel); }
    Ray ViewportPointToRay(Vec2 point) const { return ScreenPointToRay(point * ScreenSize()); }
    Vec2 WorldToScreenPoint(Vec3 point) const { return View().WorldToScreen(point); }

    void OnEnable() override { running.push_back(this); }
    void OnDisable() override { std::erase(running, this); }

private:
    static inline std::vector<Camera*> running;
    static inline int width = 720, height = 1280;
};
