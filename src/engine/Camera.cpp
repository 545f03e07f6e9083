/*
 * Picks the main camera that was enabled last, and builds each view anew from the node's position
 * and rotation.
 */
#include "engine/Camera.h"

#include <algorithm>

#include "engine/Node.h"

Camera* Camera::Main() {
    const auto found =
        std::find_if(running.rbegin(), running.rend(), [](const Camera* camera) { return camera->main; });
    return found == running.rend() ? nullptr : *found;
}

SceneView Camera::View() const {
    return {GetNode().Position(), GetNode().Rotation(), halfHeight, width, height, ahead};
}
