/*
 * Builds fades from a getter and a setter and ties each to the node of what it fades.
 */
#include "ui/GraphicTweens.h"

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"

Tween& TweenAlpha(Graphic& graphic, float to, float seconds) {
    // Only a reference is captured, so the graphic must live while the tween runs.
    return Tween::Value([&graphic] { return graphic.Alpha(); }, [&graphic](float alpha) { graphic.SetAlpha(alpha); },
                        to, seconds)
        .SetTarget(graphic.GetNode());
}

Tween& TweenAlpha(CanvasGroup& group, float to, float seconds) {
    return Tween::Value([&group] { return group.alpha; }, [&group](float alpha) { group.SetAlpha(alpha); }, to, seconds)
        .SetTarget(group.GetNode());
}
