#pragma once
#include "engine/Fields.h"
#include "engine/paint/Paint.h"
#include "engine/ui/RectTransform.h"

class Graphic;
class Painter;

// Draws the interface nodes below it, and takes their touches. The highest order lies on top.
//   A layer canvas (no canvas above it) fills the screen: 720 x 1280 reference units always fit. It lies at z = 0 and
//   is 10 world units high, with its centre at the origin, whatever is written to its node. A canvas below another one
//   lifts its node out of it: drawn and touched outside any mask above. A `world` canvas is a sign that stands in the
//   scene, behind all pages, and faces the camera; `unit` is the size of a reference unit there.
class Canvas final : public Component {
public:
    int order = 0;
    bool touches = true;
    bool world = false;
    float unit = 0.0227f;  // as large as on a page at the stage camera's usual height
    FIELDS(Canvas, order, touches, world, unit)
    static constexpr float worldHeight = 10;

    static const std::vector<Canvas*>& All() { return all; }  // signs first, then by order
    static Canvas* Around(const Node& node);                  // the nearest, the node's own included
    static void FillScreen();                                 // at the start and when the window has changed
    static Vec2 ScreenSize();                                 // in reference units
    static float PixelsPerUnit();
    static Vec2 PixelOf(const Node& node);  // its middle; it must be on a canvas

    void SetOrder(int newOrder);
    Mat4 ToPixels() const;  // from the node's local space

    // The touch target that is drawn last at this pixel; null also when it is seen from behind.
    Graphic* At(Vec2 pixel) const;

    void Redraw() { stale = true; }
    void Draw(Painter& painter, int64_t painting);  // `painting` changes when all pictures must be painted anew

    void Awake() override;
    void OnEnable() override;
    void OnDisable() override;

private:
    struct Hit {
        Graphic* graphic = nullptr;
        bool facing = false;
    };
    bool IsLayer() const;
    struct Setting {  // what the nodes above do to a picture
        Mat4 toPixels;
        const Rect* clip = nullptr;
        float alpha = 1;
        bool greyed = false;
    };
    void Add(const Node& node, Setting setting);
    void Add(Graphic& graphic, const Setting& setting, bool held);
    void AddParticles(const Mat4& toPixels);
    static Hit HitBelow(const Node& node, const Mat4& toPixels, Vec2 pixel);

    bool stale = true;
    Mat4 drawnAt{0};
    int64_t painted = -1;
    Painter* painter = nullptr;  // while it draws
    PaintMesh mesh, loose;       // the nodes; what moves in every frame
    static inline std::vector<Canvas*> all;
};
