#pragma once
#include <map>

#include "engine/Node.h"
#include "framework/Const.h"

class Button;

// The way from one room to its neighbours in the order of building: two buttons, and a dot for every room of the stage
// where a page has them. The page owns the nodes.
struct ServiceTurn {
    Button *btnPre = nullptr, *btnNext = nullptr;
    int preService = Const::Invalid_Int, nextServce = Const::Invalid_Int;  // -1: none

    void SetPagePoint(Node& first);  // the dot of the first room, which every stage has; the others are its copies
    void Show(int building);

private:
    void RefreshPagePoint(int building);
    std::map<int, Ref<Node>> goPagePointDict;  // by building
};
