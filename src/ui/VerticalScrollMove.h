#pragma once
#include <functional>
#include <memory>
#include <vector>

#include "engine/Fields.h"
#include "engine/ui/ScrollRect.h"

// One cell of a VerticalScrollMove. A subclass shows its item.
class ItemCell {
public:
    virtual ~ItemCell() = default;
    virtual void Init(Node& cell) { node = &cell; }
    virtual void updateItem(int index) { CurIndex = index; }
    Node& GetNode() const { return *node; }

    int CurIndex = 0;

private:
    Ref<Node> node;
};

// A list of rows that makes only as many as are seen at once, and one more: the row that leaves at one end comes back
// at the other. Unlike ScrollGridVertical it lies in a scroll view that the template has, and can have columns.
class VerticalScrollMove final : public Component {
public:
    // The rows as a ring: where it begins is the uppermost one.
    class LoopList {
    public:
        using Row = std::vector<std::unique_ptr<ItemCell>>;
        LoopList() = default;
        explicit LoopList(std::vector<Row> rows) : allItemList(std::move(rows)) {}

        const Row& getFirst() const { return allItemList[curIndex]; }
        const Row& getLast() const { return allItemList[(curIndex + maxCount() - 1) % maxCount()]; }
        void UpMove() { curIndex = (curIndex + 1) % maxCount(); }
        void DownMove() { curIndex = (curIndex + maxCount() - 1) % maxCount(); }
        void Refresh(int startYindex, int colCount) const;  // the first row shows the data row startYindex
        size_t maxCount() const { return allItemList.size(); }

    private:
        std::vector<Row> allItemList;
        size_t curIndex = 0;
    };

    Ref<ScrollRect> scrollRect;
    Ref<RectTransform> gridRect;      // its content; the cells hang from its upper end
    Ref<RectTransform> cellTemplate;  // copied for each cell
    Vec2 spacing{0};
    int colCount = 1, itemYCount = 10;  // cells in a row, rows of data
    bool isEditor = true;               // shows itemYCount rows from the start
    FIELDS(VerticalScrollMove, scrollRect, gridRect, cellTemplate, spacing, colCount, itemYCount, isEditor)

    void Start() override;

    // Nobody calls these yet.
    // Shows so many items with cells of this class, once. Only full rows are shown.
    template <class T>
    void InitListData(int num) {
        isEditor = false;
        itemYCount = num / colCount;
        initScrollview([] { return std::make_unique<T>(); });
    }
    void Refresh() const { loopTemplateList.Refresh(upIndex, colCount); }
    void setPosition(int distance, bool isAnimation);  // until this row of data is the uppermost
    bool IsDraging() const { return scrollRect->IsDragged(); }

private:
    void initScrollview(const std::function<std::unique_ptr<ItemCell>()>& newCell);
    void OnScrollValueChanged();
    void Place(const LoopList::Row& row, int dataRow) const;

    LoopList loopTemplateList;
    int upIndex = 0;  // the row of data that the first row shows
    Vec2 itemSize{0};
};
