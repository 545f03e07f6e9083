#pragma once
#include "engine/Colour.h"
#include "engine/Fields.h"
#include "engine/paint/Paint.h"
#include "engine/ui/RectTransform.h"

class Painter;

// Something that an interface node shows; by itself it shows nothing and only takes touches. It keeps its picture until
// something about it changes.
class Graphic : public Component {
public:
    bool raycast = false;  // a target of touches, seen or not: what lies below gets none
    FIELDS(Graphic, raycast, colour)

    virtual void SetColour(Vec4 newColour);
    float Alpha() const { return colour.w; }
    void SetAlpha(float alpha) { SetColour(Vec4(Vec3(colour), alpha)); }
    bool WasDrawn() const;  // since it was switched on

    // What a button does to the pictures on it.
    struct State {
        bool greyed = false, held = false;
        bool operator==(const State&) const = default;
    };
    // The picture in the node's own space. `painting` changes when all old ones are void.
    const PaintMesh& Mesh(Painter& painter, int64_t painting, State newState);
    virtual Vec4 MeshTint() const { return colour; }
    virtual bool HasHeldLook() const { return false; }  // others are only moved when their button is held

    void OnAuthored(const Value& value) override { ParseColour(value["colour"].Text(), colour); }
    void OnEnable() override;
    void OnDisable() override;

protected:
    virtual void Paint(Painter&, PaintMesh&, const Rect&) {}
    void Repaint();
    const Value& Find(const Value& pathOrTable) const;  // the look or sprite itself
    Vec4 colour{1};
    State state;

private:
    PaintMesh mesh;
    Vec2 paintedSize{-1};
    int64_t painted = -1, shownSince = 0;
};
