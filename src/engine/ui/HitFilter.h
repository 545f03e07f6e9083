#pragma once
#include <functional>

#include "engine/Component.h"
#include "engine/Vec.h"

// Lets the graphics of its node refuse a touch, which then goes to what lies below.
class HitFilter : public Component {
public:
    std::function<bool(Vec2 pixel)> accepts;
};
