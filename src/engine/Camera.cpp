#include "engine/Camera.h"

#include <algorithm>

#include "engine/Node.h"

Camera* Camera::Main() {
    const auto found =
        std::find_if(running.rbegin(), running.rend(), [](const Camera* camera) { return camera->main; });
    return found == running.rend() ? nullptr : *found;
}

std::vector<Camera*> Camera::InDrawOrder() {
    std::vector<Camera*> sorted = running;
    std::stable_sort(sorted.begin(), sorted.end(),
                     [](const Camera* a, const Camera* b) { return a->depth < b->depth; });
    return sorted;
}

SceneView Camera::View() const { return {GetNode().Position(), GetNode().Rotation(), halfHeight, width, height}; }
