#pragma once
#include "engine/Component.h"
#include "engine/Fields.h"

// On the root of a tree in which ways are drawn by hand: keeps root and ways at the origin, so that the points below
// them stand at their place in the stage.
class ShowPathLines : public Component {
public:
    bool isShowPath = true;
    FIELDS(ShowPathLines, isShowPath)
    static void ProtecteNode(Node& node);
    static void ProtecteTree(Node& root);  // and its children
    void ProtecteRoot() { ProtecteTree(GetNode()); }
    void DrawPathLineRender();  // the children need a LineRenderer each
};
