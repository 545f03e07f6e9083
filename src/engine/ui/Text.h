#pragma once
#include "engine/ui/Graphic.h"

struct TextStyle;

// A label. It reads back exactly as it was set, colour spans included. Its style is a table or the path of an asset,
// see TextStyle. With `fit` the node is as wide as the text.
class Text final : public Graphic, public Fitter {
public:
    template <class V>
    static void Fields(V& v) {
        Graphic::Fields(v);
        v("text", &Text::text);
        v("style", &Text::style);
        v("grey", &Text::greyStyle);
        v("fit", &Text::fit);
    }

    const std::string& GetText() const { return text; }
    void SetText(std::string newText);
    float LetterScale() const;  // below 1: its letters are smaller than their style says, so that it fits

    void SetColour(Vec4 newColour) override;
    Vec4 MeshTint() const override { return {1, 1, 1, colour.w}; }  // the outline keeps its colour
    Vec2 FittedSize(Vec2 own) const override;
    void OnAuthored(const Value& value) override;
    void OnEnable() override;
    void OnDisable() override;

protected:
    void Paint(Painter& painter, PaintMesh& out, const Rect& box) override;

private:
    TextStyle Style() const;

    std::string text;
    Value style, greyStyle;  // the second one: changes on a button that can't be pressed
    bool fit = false;
};
