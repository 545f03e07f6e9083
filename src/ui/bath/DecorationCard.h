#pragma once

class Image;
class Node;
class Text;

// What a card tells about a decoration, on the decoration pages and when chests are opened. Its page owns the nodes.
struct DecorationCard {
    Text *txtName = nullptr, *txtLv = nullptr, *txtProfit = nullptr, *txtProcess = nullptr;
    Image *imgIcon = nullptr, *imgProcess = nullptr;

    static DecorationCard Find(const Node& card);
    void Show(int building, int slot, int fragment) const;  // with so many fragments
};
