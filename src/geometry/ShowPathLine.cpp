/*
 * Makes the line of a node run through its children in their order; with isShowPath off it gets an
 * empty list, which replaces the points, and a closed line repeats its first point.
 */
#include "geometry/ShowPathLine.h"

#include <stdexcept>

#include "engine/LineRenderer.h"
#include "engine/Node.h"

void ShowPathLine::Draw(Node& path, bool isShowPath, bool isClose) {
    LineRenderer* line = path.Get<LineRenderer>();
    if (!line) throw std::runtime_error(path.Path() + " has no LineRenderer");
    std::vector<Vec3> points;
    for (int i = 0; isShowPath && i < path.ChildCount(); i++) points.push_back(path.Child(i)->Position());
    if (isClose && !points.empty()) points.push_back(points.front());
    line->SetPositions(std::move(points));
}
