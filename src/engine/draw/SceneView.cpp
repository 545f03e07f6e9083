/*
 * Maps screen pixels to parallel world rays and world points back to pixels, and moves a view onto
 * the pixel grid.
 */
#include "engine/draw/SceneView.h"

#include <cmath>

Ray SceneView::ScreenToRay(Vec2 pixel) const {
    const Vec2 fromCentre = (pixel - Vec2(width, height) * 0.5f) * PixelSize();
    return {position + Right() * fromCentre.x + Up() * fromCentre.y, Forward()};
}

Vec2 SceneView::WorldToScreen(Vec3 point) const {
    const Vec3 offset = point - position;
    return Vec2(glm::dot(offset, Right()), glm::dot(offset, Up())) / PixelSize() + Vec2(width, height) * 0.5f;
}

SceneView SceneView::Snapped() const {
    const Vec3 right = Right(), up = Up();
    // The lower left corner of the screen, in pixels from the world origin. At 10.3 across, the
    // view moves back by 0.3 of a pixel.
    const Vec2 corner =
        Vec2(glm::dot(position, right), glm::dot(position, up)) / PixelSize() - Vec2(width, height) * 0.5f;
    const Vec2 shift = (Vec2(std::round(corner.x), std::round(corner.y)) - corner) * PixelSize();
    SceneView snapped = *this;
    snapped.position += right * shift.x + up * shift.y;
    return snapped;
}
