#pragma once
#include "engine/ui/RectTransform.h"

// Places the active children of its node in rows: a grid of equal cells, or (without a cell size) a row or a column of
// children of their own size. With `fit` the node is as large as what it holds.
class LayoutGroup final : public Component, public Fitter {
public:
    template <class V>
    static void Fields(V& v) {
        v("cell", &LayoutGroup::cellSize);
        v("spacing", &LayoutGroup::spacing);
        v("padding", &LayoutGroup::padding);
        v("columns", &LayoutGroup::columns);
        v("vertical", &LayoutGroup::vertical);
        v("fit", &LayoutGroup::fit);
        v("centre", &LayoutGroup::centre);
    }
    Vec2 cellSize{0}, spacing{0};
    Vec4 padding{0};        // left, top, right, bottom
    int columns = 0;        // of a grid; 0: as many as fit
    bool vertical = false;  // without cells: a column instead of a row
    bool fit = false, centre = false;

    void OnEnable() override;
    void OnDisable() override;

    Vec2 FittedSize(Vec2 own) const override;
    Vec2 CentreOf(const Node& child) const;  // from the upper left corner, y up
    bool Places(const Node& child) const { return child.Rect() && child.ActiveSelf(); }

private:
    struct Place {
        const Node* child;
        Vec2 centre;
    };
    void Arrange() const;
    mutable std::vector<Place> places;
    mutable Vec2 extent{0};
    mutable int64_t arranged = -1;
};
