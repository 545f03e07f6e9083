#pragma once
#include <map>
#include <memory>
#include <string>
#include <unordered_map>

#include "engine/draw/ScenePainter.h"
#include "engine/ModelQueue.h"

class App;
class Camera;
class Shape;

// Draws what stands in the scene, as the main camera sees it: shapes, figures and particles. Made beside the app.
class SceneDrawer {
public:
    explicit SceneDrawer(App& app);
    ~SceneDrawer();

    // The time of day that the scene fades to, also while nothing is drawn: 0 day, 1 evening, 2 night.
    static void SetMood(int mood, float seconds);
    // What a page that fills the screen leaves to see. While a stage is put together behind it, nothing is drawn: most
    // of what it is made with is switched off before anybody sees it. Then the picture is made behind the page, a part
    // in each frame.
    enum class Curtain { Open, Building, Painting };
    static void SetCurtain(Curtain curtain);
    static bool IsComplete();  // the picture shows the scene as it stands

    void PartCrowd(float seconds);  // a step of Crowd; each picture does one

private:
    struct Still {
        ScenePainter::StillId id;
        ModelRef model;
        Mat4 place;
        int64_t seen;
    };
    struct Moving {
        ScenePainter::Moving drawn;
        int64_t seen;
    };
    void Draw();
    void ForgetStills();
    void AddShapes();
    bool UpdateStills();  // false when nothing has changed
    void AddFigures();
    const FigureSet* FiguresOf(const std::string& kind);  // null when there is no such asset

    App& app;
    ModelQueue models;
    std::unique_ptr<ScenePainter> painter;                      // made for the first picture
    std::map<std::string, std::unique_ptr<FigureSet>> figures;  // by kind
    std::unordered_map<const Shape*, Still> stills;
    std::unordered_map<const Shape*, Moving> moving;
    const Camera* lastCamera = nullptr;
    int64_t frame = 0;
    double lastDrawn = 0;
    double paintedUntil = 0;  // what is newer isn't in the picture yet
    int mood = 0;
};
