#pragma once
#include "engine/ui/Graphic.h"

// A label. It reads back exactly as it was set, colour spans included.
class Text : public Graphic {
public:
    std::string text;
    Value style;      // see TextStyle
    Value greyStyle;  // changes to it on a button that can't be pressed
    template <class V>
    static void Fields(V& v) {
        Graphic::Fields(v);
        v("text", &Text::text);
        v("style", &Text::style);
        v("grey", &Text::greyStyle);
    }

    const std::string& GetText() const { return text; }
    void SetText(std::string newText);

protected:
    void Paint(Painter& painter, PaintMesh& out, const Rect& box, Vec4 tint) override;
};
