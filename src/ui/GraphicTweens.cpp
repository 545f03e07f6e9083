#include "ui/GraphicTweens.h"

#include "engine/ui/Graphic.h"

Tween& TweenAlpha(Graphic& graphic, float to, float seconds) {
    return Tween::Value([&graphic] { return graphic.Alpha(); }, [&graphic](float alpha) { graphic.SetAlpha(alpha); },
                        to, seconds)
        .SetTarget(graphic.GetNode());
}
