/*
 * Shows a long list with a few rows of cells that are used again and again. initScrollview makes
 * the rows and listens to the scroll view; from then on OnScrollValueChanged moves rows from one
 * end to the other and gives them new data. upIndex and the ring's start must move together, or
 * Refresh would fill the wrong rows.
 */
#include "ui/VerticalScrollMove.h"

#include <algorithm>
#include <cmath>

#include "engine/Tween.h"

void VerticalScrollMove::LoopList::Refresh(int startYindex, int colCount) const {
    for (size_t i = 0; i < maxCount(); i++) {
        const Row& row = allItemList[(curIndex + i) % maxCount()];
        // With 3 columns and startYindex 4, the third cell of the second row shows item (4 + 1) *
        // 3 + 2 = 17.
        for (size_t column = 0; column < row.size(); column++)
            row[column]->updateItem((startYindex + int(i)) * colCount + int(column));
    }
}

void VerticalScrollMove::Start() {
    if (isEditor) initScrollview([] { return std::make_unique<ItemCell>(); });
}

void VerticalScrollMove::initScrollview(const std::function<std::unique_ptr<ItemCell>()>& newCell) {
    itemSize = cellTemplate->Size() + spacing;
    gridRect->SetSize({gridRect->Size().x, itemSize.y * float(itemYCount)});
    const float seen = scrollRect->GetNode().Rect()->Size().y;
    // A view of 500 with rows of 120 needs 5 rows, and one more for the row that is partly
    // scrolled out: 6, or fewer if there is less data.
    std::vector<LoopList::Row> rows(size_t(std::min(int(std::ceil(seen / itemSize.y)) + 1, itemYCount)));
    for (size_t i = 0; i < rows.size(); i++) {
        for (int column = 0; column < colCount; column++) {
            rows[i].push_back(newCell());
            rows[i].back()->Init(*cellTemplate->GetNode().Clone(&gridRect->GetNode()));
        }
        Place(rows[i], int(i));
    }
    loopTemplateList = LoopList(std::move(rows));
    // Hidden only after the cloning, so that the copies are not inactive too.
    cellTemplate->GetNode().SetActive(false);
    scrollRect->onValueChanged = [this](Vec2) { OnScrollValueChanged(); };
}

// The second of several columns stands in the middle.
void VerticalScrollMove::Place(const LoopList::Row& row, int dataRow) const {
    for (int column = 0; column < int(row.size()); column++) {
        ItemCell& cell = *row[size_t(column)];
        cell.GetNode().Rect()->SetAnchoredPosition(itemSize *
                                                   Vec2(colCount > 1 ? float(column - 1) : 0, -0.5f - float(dataRow)));
        cell.updateItem(dataRow * colCount + column);
    }
}

// One row at a time, however far the finger has come since the last frame.
void VerticalScrollMove::OnScrollValueChanged() {
    const int rows = int(loopTemplateList.maxCount());
    // An offset of 250 with rows of 120 wants row 2 on top. The upper bound cannot be negative,
    // since there are never more rows than data.
    const int wanted = std::clamp(int(gridRect->AnchoredPosition().y / itemSize.y), 0, itemYCount - rows);
    for (; upIndex < wanted; upIndex++) {
        // Place comes before the ring turns: with 6 rows and upIndex 0, the first row gets data
        // row 6 and then becomes the last.
        Place(loopTemplateList.getFirst(), upIndex + rows);
        loopTemplateList.UpMove();
    }
    for (; upIndex > wanted; upIndex--) {
        Place(loopTemplateList.getLast(), upIndex - 1);
        loopTemplateList.DownMove();
    }
}

void VerticalScrollMove::setPosition(int distance, bool isAnimation) {
    // Scrolling is locked until the tween ends, so that a finger cannot pull against it.
    scrollRect->SetVertical(false);
    Tween::MoveAnchored(*gridRect, {gridRect->AnchoredPosition().x, itemSize.y * float(distance)},
                        isAnimation ? 0.3f : 0.01f)
        .OnComplete([this] { scrollRect->SetVertical(true); });
}
