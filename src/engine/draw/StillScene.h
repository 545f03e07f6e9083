#pragma once
#include <vector>

#include "engine/draw/GroundMap.h"
#include "engine/draw/ModelBuffers.h"
#include "engine/draw/Mood.h"
#include "engine/draw/SunShadow.h"
#include "engine/draw/ViewPlane.h"

// All that stands still, with the light on it, and able to draw any rectangle of it in full quality. Owned by
// ScenePainter; StillPicture keeps what was drawn.
class StillScene {
public:
    explicit StillScene(ModelBuffers& buffers);

    int Add(ModelRef model, const Mat4& place);
    void Remove(int id);
    bool IsEmpty() const { return stills.empty(); }

    // Where the picture is out of date since the last call.
    std::vector<Bounds> TakeChanges();

    // Finds out how the light falls on an area of the view plane, where that is not known yet. Needed before Draw.
    // False when the time was up before all was found.
    bool ProvideLight(const ViewPlane& plane, const Rect& area, double deadline);
    // The heights of more ground that nobody sees; false when all are known.
    bool ProvideHeights() { return ground.ProvideHeights(stills); }
    // Draws an area of the view plane into the viewport.
    void Draw(const ViewPlane& plane, const Rect& area, const Mood& mood, int shadowTaps);

    const GroundMap& Ground() const { return ground; }
    const std::vector<Lamp>& Lamps() const { return lamps; }
    const std::vector<Water>& Waters() const { return waters; }

private:
    void Changed(const Still& still);
    void CollectLampsAndWaters();
    // All that meets the area of the plane and reaches up to `lowest` at least.
    void DrawInside(GlProgram& program, const ViewPlane& plane, const Rect& area, float lowest);

    ModelBuffers& buffers;
    GlProgram program;
    std::vector<Still> stills;                        // high ones first: they hide the floors
    std::vector<Bounds> changes{{Vec3(0), Vec3(1)}};  // a slow computer wants maps before the first model is made
    std::vector<Lamp> lamps;
    std::vector<Water> waters;
    GroundMap ground{lamps};
    SunShadow shadow;
    Bounds mapped;  // what the maps have room for
    int lastId = 0;
};
