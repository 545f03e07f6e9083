#pragma once
#include <functional>

#include "engine/Component.h"
#include "engine/Vec.h"

// Lets the graphics of its node, and of those below, refuse a touch, which then goes to what lies behind them.
class HitFilter final : public Component {
public:
    std::function<bool(Vec2 pixel)> accepts;
};
