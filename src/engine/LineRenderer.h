#pragma once
#include <vector>

#include "engine/Component.h"
#include "engine/Fields.h"
#include "engine/Vec.h"

class ScenePainter;

// A line in the scene from point to point, with a white edge. Nothing that stands there hides it: lines are for those
// who furnish a scene.
class LineRenderer : public Component {
public:
    Vec3 colour{0.9f, 0.35f, 0.1f};
    float width = 0.1f;
    FIELDS(LineRenderer, colour, width)

    void SetPositions(std::vector<Vec3> newPositions) { positions = std::move(newPositions); }
    const std::vector<Vec3>& Positions() const { return positions; }

    void OnEnable() override { shown.push_back(this); }
    void OnDisable() override { std::erase(shown, this); }

    static void AddAll(ScenePainter& painter, Vec3 towardsEye);

private:
    std::vector<Vec3> positions;  // in the world
    static inline std::vector<LineRenderer*> shown;
};
