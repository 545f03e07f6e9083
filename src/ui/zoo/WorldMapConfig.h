#pragma once
#include "engine/Component.h"
#include "engine/Fields.h"
#include "engine/Tween.h"
#include "engine/Vec.h"

// How the world map looks and moves: seconds, and lengths of the page.
class WorldMapConfig final : public Component {
public:
    Vec4 pieceDarkMaterial{0.5f, 0.55f, 0.65f, 1};  // colour of a closed scene
    std::string starSprite;
    float unbrowseSymbolAnimDuration = 0.6f, unbrowseSymbolAnimRange = 30;  // the lock of a new scene swings
    Vec2 unbrowseBubbleOffset{0}, currPointerOffset{0};
    float selectedAnimDuration = 0.3f;
    Vec2 selectedScale{1.1f};
    Vec4 selectedShadowColor{0, 0, 0, 0.5f};
    Vec2 selectedShadowDist{0, -5};
    Ease unbrowseSymbolAnimCurve = Ease::InOutSine, selectedAnimCurve = Ease::OutBack;

    FIELDS(WorldMapConfig, pieceDarkMaterial, starSprite, unbrowseSymbolAnimDuration, unbrowseSymbolAnimRange,
           unbrowseBubbleOffset, currPointerOffset, selectedAnimDuration, selectedScale, selectedShadowColor,
           selectedShadowDist)
};
