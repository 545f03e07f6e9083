#pragma once
#include <string>

#include "engine/paint/Painter.h"
#include "engine/ui/RectTransform.h"

// Something that an interface node shows. It paints itself anew only after a change.
class Graphic : public Component {
public:
    bool raycast = false;  // a target of touches: what lies below gets none
    std::string colour;    // multiplied over the picture
    template <class V>
    static void Fields(V& v) {
        v("raycast", &Graphic::raycast);
        v("colour", &Graphic::colour);
    }

    Vec4 Colour() const { return tint; }
    void SetColour(Vec4 newTint);
    float Alpha() const { return tint.w; }
    void SetAlpha(float alpha) { SetColour(Vec4(Vec3(tint), alpha)); }
    void SetGreyed(bool on);  // on a button that can't be pressed

    void Awake() override;
    void OnEnable() override { RectTransform::Changed(); }
    void OnDisable() override { RectTransform::Changed(); }

    // The picture in the node's own space, painted when it is needed. `painting` changes when all old ones are void.
    const PaintMesh& Mesh(Painter& painter, int64_t painting);

protected:
    virtual void Paint(Painter& painter, PaintMesh& out, const Rect& box, Vec4 tint) = 0;
    void Repaint();
    bool greyed = false;

private:
    Vec4 tint{1};
    PaintMesh mesh;
    Vec2 paintedSize{-1};
    int64_t painted = -1;
};

// A look of the painter: panels, buttons, bars.
class Panel : public Graphic {
public:
    Value look;
    Value heldLook;  // of a button while it is held
    Value greyLook;  // and when it can't be pressed
    template <class V>
    static void Fields(V& v) {
        Graphic::Fields(v);
        v("look", &Panel::look);
        v("held", &Panel::heldLook);
        v("grey", &Panel::greyLook);
    }
    void SetHeld(bool on);

protected:
    void Paint(Painter& painter, PaintMesh& out, const Rect& box, Vec4 tint) override;
    bool held = false;
};

// Nothing to see: takes touches, or lets a node have a place among graphics.
class TouchArea : public Graphic {
public:
    TouchArea() { raycast = true; }

protected:
    void Paint(Painter&, PaintMesh&, const Rect&, Vec4) override {}
};
