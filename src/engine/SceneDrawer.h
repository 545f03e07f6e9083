#pragma once
#include <map>
#include <memory>
#include <string>
#include <unordered_map>

#include "engine/draw/ScenePainter.h"

class App;
class Shape;

// Draws what stands in the scene, as the main camera sees it: shapes, figures and particles. Made beside the app.
class SceneDrawer {
public:
    explicit SceneDrawer(App& app);
    ~SceneDrawer();

    // The time of day that the scene fades to, also while nothing is drawn: 0 day, 1 evening, 2 night.
    static void SetMood(int mood, float seconds);
    // While a stage is put together behind a page: most of what it is made with is switched off before anybody sees it.
    static void SetHidden(bool hidden);
    static bool IsComplete();  // nothing of an earlier stage is left in the picture

    void PartCrowd(float seconds);  // a step of Crowd; each picture does one

private:
    struct Still {
        ScenePainter::StillId id;
        Mat4 place;
        int64_t seen;
    };
    void Draw();
    void AddShapes();
    void AddFigures();
    const FigureSet* FiguresOf(const std::string& kind);  // null when there is no such asset

    App& app;
    std::unique_ptr<ScenePainter> painter;                      // made for the first picture
    std::map<std::string, std::unique_ptr<FigureSet>> figures;  // by kind
    std::unordered_map<const Shape*, Still> stills;
    int64_t frame = 0;
    double lastDrawn = 0;
    int mood = 0;
};
