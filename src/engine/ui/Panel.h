#pragma once
#include "engine/ui/Graphic.h"

// A look of the painter: cards, panels, buttons, bars. Each look is a table or the path of an asset.
class Panel final : public Graphic {
public:
    template <class V>
    static void Fields(V& v) {
        Graphic::Fields(v);
        v("look", &Panel::look);
        v("held", &Panel::heldLook);
        v("grey", &Panel::greyLook);
    }

    bool HasHeldLook() const override { return bool(heldLook); }

protected:
    void Paint(Painter& painter, PaintMesh& out, const Rect& box) override;

private:
    Value look;
    Value heldLook;  // of a button while it is held
    Value greyLook;  // and when it can't be pressed
};
