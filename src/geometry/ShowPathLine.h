#pragma once
#include "engine/Component.h"
#include "engine/Fields.h"

// On a way that is drawn by hand, with a LineRenderer: a child for each of its points.
class ShowPathLine : public Component {
public:
    bool isShowPath = true;
    bool isYValid = false;
    bool isClose = false;  // leads back to its first point
    FIELDS(ShowPathLine, isShowPath, isYValid, isClose)

    static void Draw(Node& path, bool isShowPath, bool isClose = false);

    // Nobody calls these yet.
    void DrawPathLineRender() { Draw(GetNode(), isShowPath, isClose); }
};
