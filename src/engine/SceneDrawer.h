#pragma once
#include <memory>
#include <unordered_map>

#include "engine/draw/ScenePainter.h"

class AssetFiles;
class Shape;

// Hands what stands in the scene to the painter: shapes, figures and particles. Owned by App while there is a picture.
class SceneDrawer {
public:
    explicit SceneDrawer(AssetFiles& assets);
    ~SceneDrawer();

    void Draw(const SceneView& view, double time, float frameSeconds);
    ScenePainter& Painter() { return painter; }

    // The time of day that the scene fades to, also while nothing is drawn: 0 day, 1 evening, 2 night.
    static void SetMood(int mood, float seconds);

private:
    struct Still {
        ScenePainter::StillId id;
        Mat4 place;
        int64_t seen;
    };
    void AddShapes();
    void AddFigures();

    ScenePainter painter;
    std::unique_ptr<FigureSet> figures;
    std::unordered_map<const Shape*, Still> stills;
    int64_t frame = 0;
    int mood = 0;
};
