#pragma once
#include <functional>
#include <vector>

#include "engine/ui/ScrollRect.h"

// A cell of a ScrollGridVertical: which item it shows now.
class ScrollGridCell final : public Component {
public:
    int index = -1;
};

// A list of any number of items that makes only as many cells as are seen at once, and one more. A cell that leaves at
// one end comes back at the other; the listeners fill it.
class ScrollGridVertical final : public Component {
public:
    using Listener = std::function<void(ScrollGridCell& cell)>;

    Ref<Node> tempCell;  // copied for each cell; set before the first count

    void SetCellCount(int count);
    int AddCellListener(Listener listener);  // gives a number to remove it by
    void RefreshAllCells();

    void CenterToSelected(int item);  // scrolls to an item

    // Nobody calls these yet.
    void RemoveCellListener(int id);
    void CenterOnItem(int cell);  // scrolls slowly to one of the cells

private:
    bool Init();
    void CreateCells();
    void OnValueChange();
    void CellUpdate(ScrollGridCell& cell);
    float Hidden() const;  // how much of the content is not seen
    void ScrollTo(int item, float seconds);

    struct Entry {
        int id;
        Listener listener;
    };
    std::vector<Entry> onCellUpdateList;
    std::vector<Ref<ScrollGridCell>> cellList;
    Ref<ScrollRect> scrollRect;
    Ref<RectTransform> content;
    int lastId = 0, cellCount = 0;
    size_t mostCells = 0;
    Vec2 cellSize{0};
};
