/*
 * Opens the hole one screen height wider on every side, then a tween shrinks that extra, read
 * through StillAround, to zero.
 */
#include "ui/CircleShaderController.h"

#include "engine/Tween.h"
#include "engine/ui/Canvas.h"

void CircleShaderController::ChangeTarget(Node& target) {
    Show(target, false);
    _currentRadius = Canvas::ScreenSize().y;
    Tween::Start(_shrinkTime, [this, widest = _currentRadius](float part) {
        _currentRadius = widest * (1 - part);
    }).SetTarget(GetNode());
}
