#include "engine/ui/ScrollRect.h"

#include <algorithm>
#include <cmath>

#include "engine/Time.h"

namespace {
constexpr float slowing = 0.135f;  // of the speed is left after a second
constexpr float slowest = 8;       // units a second
}  // namespace

Vec2 ScrollRect::Hidden() const {
    return content ? glm::max(content->Size() - GetNode().Rect()->Size(), Vec2(0)) : Vec2(0);
}

Vec2 ScrollRect::Place() const {
    const RectTransform& window = *GetNode().Rect();
    const Vec2 windowCorner = window.LocalMin() + Vec2(0, window.Size().y);
    const Vec2 corner = Vec2(content->LocalPosition()) + content->LocalMin() + Vec2(0, content->Size().y);
    return {windowCorner.x - corner.x, corner.y - windowCorner.y};
}

void ScrollRect::SetPlace(Vec2 place) {
    const Vec2 hidden = Hidden(), now = Place();
    const Vec2 wanted = glm::clamp(place, Vec2(0), hidden);
    const Vec2 way(horizontal ? now.x - wanted.x : 0, vertical ? wanted.y - now.y : 0);
    if (way == Vec2(0)) return;
    content->SetAnchoredPosition(content->AnchoredPosition() + way);
    lastPosition = content->AnchoredPosition();
    if (onValueChanged) onValueChanged(NormalizedPosition());
}

Vec2 ScrollRect::NormalizedPosition() const {
    const Vec2 hidden = Hidden(), place = Place();
    return {hidden.x > 0 ? place.x / hidden.x : 0, hidden.y > 0 ? 1 - place.y / hidden.y : 1};
}

void ScrollRect::SetNormalizedPosition(Vec2 position) {
    StopMovement();
    SetPlace({position.x * Hidden().x, (1 - position.y) * Hidden().y});
}

void ScrollRect::OnDragBegin(Vec2) {
    dragged = true;
    StopMovement();
}

void ScrollRect::OnDrag(Vec2 delta) {
    if (!content) return;
    moved += Vec2(-delta.x, delta.y);
    SetPlace(Place() + Vec2(-delta.x, delta.y));
}

void ScrollRect::LateUpdate() {
    if (!content) return;
    const float seconds = std::max(Time::Delta(), 0.001f);
    if (dragged) {
        speed = glm::mix(speed, std::exchange(moved, Vec2(0)) / seconds, 0.4f);
        return;
    }
    if (speed == Vec2(0)) return;
    if (content->AnchoredPosition() != lastPosition || glm::length(speed) < slowest) {  // somebody else has moved it
        StopMovement();
        return;
    }
    speed *= std::pow(slowing, seconds);
    const Vec2 before = Place();
    SetPlace(before + speed * seconds);
    if (Place() == before) StopMovement();
}
