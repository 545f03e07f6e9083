/*
 * Leaves the motion to one looping tween, which applies its turn to the rotation found at Start,
 * not to the current one.
 */
#include "ui/RotationHelper.h"

#include "engine/Node.h"
#include "engine/Tween.h"

void RotationHelper::Start() {
    Tween::Start(duration,
                 [this, first = GetNode().LocalRotation()](float part) {
                     GetNode().SetLocalRotation(first * RotationOf({float(rotation) * part, 0, 0}));
                 })
        .SetEase(Ease::Linear)
        .SetLoops(-1)
        .SetTarget(GetNode());
}
