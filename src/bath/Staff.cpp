/*
 * Keeps the enabled staff in a shared list. Hurry updates them only when the pace changes, and
 * newcomers take the current pace in OnEnable.
 */
#include "bath/Staff.h"

#include "engine/Animation.h"
#include "engine/Node.h"

void Staff::Hurry(bool on) {
    if (std::exchange(isHurrying, on) == on) return;
    for (const Staff* person : present) person->ShowPace();
}

void Staff::OnEnable() {
    present.push_back(this);
    ShowPace();
}

void Staff::ShowPace() const {
    constexpr float hurry = 2.5f;
    if (Animation* animation = GetNode().Get<Animation>()) animation->SetOverallSpeed(isHurrying ? hurry : 1);
}
