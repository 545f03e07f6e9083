#pragma once
#include "engine/Node.h"

class Canvas;
class CanvasGroup;
class Graphic;

// Gives a rectangle a size that depends on what it holds.
class Fitter {
public:
    virtual Vec2 FittedSize(Vec2 own) const = 0;

protected:
    ~Fitter() = default;
};

class LayoutGroup;

// The rectangle of an interface node: anchors and pivot as parts of the parent's rectangle (0..1, from the lower left),
// a place relative to the anchors, and a size that is added to the anchors' distance. Always right when it is read.
class RectTransform final : public Component {
public:
    template <class V>
    static void Fields(V& v) {
        v("min", &RectTransform::anchorMin);
        v("max", &RectTransform::anchorMax);
        v("pivot", &RectTransform::pivot);
        v("pos", &RectTransform::anchoredPosition);
        v("size", &RectTransform::sizeDelta);
    }

    Vec2 Size() const;
    Vec2 AnchoredPosition() const { return anchoredPosition; }
    void SetAnchoredPosition(Vec2 position);
    Vec2 SizeDelta() const { return sizeDelta; }
    void SetSizeDelta(Vec2 size);
    void SetSize(Vec2 size);  // whatever the anchors are
    void SetPivot(Vec2 newPivot);
    Vec2 AnchorMin() const { return anchorMin; }
    Vec2 AnchorMax() const { return anchorMax; }
    void SetAnchors(Vec2 min, Vec2 max);
    Vec2 LocalMin() const { return -pivot * Size(); }  // the lower left corner, seen from the pivot

    Vec3 LocalPosition() const;
    void SetLocalPosition(Vec3 position);

    // The canvas of a whole screen keeps this place, size and scale, whatever is written to it.
    void Pin(Vec2 screenSize, float scale);
    void Unpin() { pinned = false; }
    bool IsPinned() const { return pinned; }

    void OnDestroy() override { Changed(); }
    void Changed() const;  // place, size, order or visibility of this node
    void Redraw() const;   // only the picture
    // Grows with every change. Whoever keeps results of a layout compares it.
    static int64_t Version() { return version; }

    // What the components of this node do for the interface. They join while they are switched on.
    struct Parts {
        const LayoutGroup* layout = nullptr;  // places the children
        const Fitter* fitter = nullptr;
        const CanvasGroup* group = nullptr;
        Canvas* canvas = nullptr;
        std::vector<Graphic*> graphics;
        bool masks = false;
        bool held = false, greyed = false;  // a button; seen also on what stands on it
    } parts;

private:
    const RectTransform* ParentRect() const;
    Vec2 ParentSize() const;
    Vec2 AnchorPoint() const;  // in the parent's local space

    Vec2 anchorMin{0.5f}, anchorMax{0.5f}, pivot{0.5f}, anchoredPosition{0}, sizeDelta{100};
    float depth = 0;
    bool pinned = false;
    mutable Vec2 size{0};
    mutable int64_t sizeVersion = -1;
    static inline int64_t version = 0;
};
