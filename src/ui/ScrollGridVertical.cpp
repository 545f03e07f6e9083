/*
 * Shows a long list through a few recycled cells. SetCellCount sizes the content, makes missing
 * cells and places them; after that, each scroll runs OnValueChange, which gives a new item only
 * to cells that need one. CellUpdate then switches the cell on or off and lets the listeners fill
 * it. Init runs once, before anything else touches the content.
 */
#include "ui/ScrollGridVertical.h"

#include <algorithm>
#include <cmath>

#include "engine/Log.h"
#include "engine/Tween.h"

bool ScrollGridVertical::Init() {
    if (scrollRect) return true;
    if (!tempCell) {
        Log::Error("tempCell不能为空！");
        return false;
    }
    tempCell->SetActive(false);
    cellSize = tempCell->Rect()->Size();
    // A window of 500 with cells of 100 holds five, but half scrolled it cuts two and shows six,
    // hence one more.
    mostCells = size_t(std::ceil(GetNode().Rect()->Size().y / cellSize.y)) + 1;
    content = Node::Make("content", &GetNode())->Add<RectTransform>();
    content->SetAnchors({0, 1}, {1, 1});
    content->SetPivot({0.5f, 1});
    content->SetAnchoredPosition(Vec2(0));
    scrollRect = GetNode().Add<ScrollRect>();
    scrollRect->SetContent(content);
    scrollRect->onValueChanged = [this](Vec2) { OnValueChange(); };
    return true;
}

void ScrollGridVertical::SetCellCount(int count) {
    cellCount = std::max(0, count);
    if (!Init()) return;
    // Never smaller than the window, so Hidden doesn't go below zero.
    content->SetSizeDelta({0, std::max(GetNode().Rect()->Size().y, cellSize.y * float(cellCount))});
    CreateCells();
    OnValueChange();
    // Needed as well, because OnValueChange skips cells that keep their item, and a new count may
    // switch those on or off.
    RefreshAllCells();
}

void ScrollGridVertical::CreateCells() {
    // Cells are only ever added; after a smaller count the spare ones stay for later.
    while (cellList.size() < std::min(mostCells, size_t(cellCount))) {
        Node* cell = tempCell->Clone(&content->GetNode());
        cell->Rect()->SetAnchors({0, 1}, {0, 1});
        cellList.push_back(cell->Add<ScrollGridCell>());
    }
}

float ScrollGridVertical::Hidden() const { return content->Size().y - GetNode().Rect()->Size().y; }

// Item i is always shown by cell i % count, so that a cell moves only when it has left the window.
void ScrollGridVertical::OnValueChange() {
    const int count = int(cellList.size());
    // The normalized position is 1 at the top and 0 at the foot, so it is turned round.
    const float scrolled = (1 - scrollRect->NormalizedPosition().y) * Hidden();
    const int first = int(scrolled / cellSize.y);
    for (int i = 0; i < count; i++) {
        // With 6 cells and first = 8, cell 2 gets 8 + 0 = 8 and cell 0 gets 8 + 4 = 12.
        const int index = first + (i - first % count + count) % count;
        ScrollGridCell& cell = *cellList[size_t(i)];
        // Past the end of the list a used cell keeps its old item; a fresh one takes the index and
        // is switched off.
        if (cell.index == index || (index >= cellCount && cell.index >= 0)) continue;
        cell.index = index;
        // Counts down from the top to the cell's middle: item 3 at height 100 lies at -350.
        cell.GetNode().Rect()->SetAnchoredPosition(cellSize * Vec2(0.5f, -0.5f - float(index)));
        CellUpdate(cell);
    }
}

void ScrollGridVertical::CellUpdate(ScrollGridCell& cell) {
    cell.GetNode().SetActive(cell.index < cellCount);
    if (cell.index >= cellCount) return;
    // Runs over a copy, so a listener may add or remove listeners.
    for (const Entry& entry : std::vector(onCellUpdateList)) entry.listener(cell);
}

void ScrollGridVertical::RefreshAllCells() {
    for (const auto& cell : cellList) CellUpdate(*cell);
}

int ScrollGridVertical::AddCellListener(Listener listener) {
    onCellUpdateList.push_back({++lastId, std::move(listener)});
    RefreshAllCells();
    return lastId;
}

void ScrollGridVertical::RemoveCellListener(int id) {
    std::erase_if(onCellUpdateList, [&](const Entry& entry) { return entry.id == id; });
}

// Takes a place in cellList, not an item; at throws if it is out of range.
void ScrollGridVertical::CenterOnItem(int cell) { ScrollTo(cellList.at(size_t(cell))->index, 3); }
void ScrollGridVertical::CenterToSelected(int item) { ScrollTo(item, 0.1f); }

void ScrollGridVertical::ScrollTo(int item, float seconds) {
    const float middle = (float(item) + 0.5f) * cellSize.y - GetNode().Rect()->Size().y / 2;
    // With 20 items of 100 in a window of 500, item 7 gives 500 / 1500 and so 0.67. Clamping stops
    // items near the ends from scrolling too far, and a list that fits stays at the top.
    const float place = Hidden() > 0 ? 1 - std::clamp(middle / Hidden(), 0.0f, 1.0f) : 1;
    Tween::Value([this] { return scrollRect->NormalizedPosition().y; },
                 [this](float y) {
                     scrollRect->SetNormalizedPosition({0, y});
                 },
                 place, seconds)
        .SetTarget(GetNode());
}
