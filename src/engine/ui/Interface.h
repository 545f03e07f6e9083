#pragma once
#include <vector>

#include "engine/Input.h"
#include "engine/Node.h"
#include "engine/paint/Painter.h"
#include "engine/ui/PointerHandler.h"

class App;
class Canvas;
class Graphic;

// The interface as a whole: puts the canvases in their places, draws them, and hands touches to buttons and lists. Made
// by the program beside the app.
class Interface {
public:
    explicit Interface(App& app);
    ~Interface();

    // Reference units: 720 x 1280 always fit.
    static Vec2 Size();
    static float PixelsPerUnit();
    static Vec2 PixelToWorld(Vec2 pixel);  // into the plane of the layer canvases
    static Vec2 WorldToPixel(Vec2 point);

    static Graphic* GraphicAt(Vec2 pixel);  // the one that would get a touch, or null
    static Node* NodeAt(Vec2 pixel);        // the control that it would reach, else the graphic's node
    static bool IsOver(Vec2 pixel) { return GraphicAt(pixel); }

    void Draw(int width, int height);

private:
    struct Batch {
        size_t first, count;
        Rect clip;  // pixels
    };
    void Layout();
    void Build();
    void AddCanvas(Canvas& canvas);
    void AddNode(const Node& node, const Mat4& toPixels, float alpha, const Rect& clip);
    void Add(const PaintMesh& mesh, const Mat4& toPixels, float alpha, const Rect& clip);

    void StepTouches(const std::vector<Touch>& touches);
    struct Press {
        int finger = 0;
        Vec2 start{0}, last{0};
        Ref<Component> control;  // a PointerHandler
        Ref<Component> list;     // a DragHandler
        bool dragging = false, inside = false;
    };
    static void Release(Press& press, Vec2 point, bool clicks);
    std::vector<Press> presses;

    App& app;
    Painter painter;
    std::vector<PaintVertex> vertices;
    std::vector<Batch> batches;
    int64_t painting = 0, built = -1;
    bool hasSigns = false;  // that stand in the scene, and move with it
};

void RegisterInterface();  // names the interface's components
