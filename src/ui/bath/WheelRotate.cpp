/*
 * Turns its node from the present angle to a target over a set time. TurnTo sets the start, the
 * end and the callback, Update moves along the curve, and Finish lands exactly on the target and
 * calls back.
 */
#include "ui/bath/WheelRotate.h"

#include <algorithm>
#include <cmath>

#include "engine/Node.h"
#include "engine/Time.h"
#include "framework/SoundManager.h"

void WheelRotate::TurnTo(int target, std::function<void()> newCallback) {
    constexpr int rounds = 4;
    curTime = 0;
    isRotate = true;
    firstZ = int(GetNode().LocalEulers().z);
    // The extra rounds make the angle fall: target 270 becomes 270 - 1440 = -1170.
    targetInt = target - rounds * 360;
    callback = std::move(newCallback);
}

float WheelRotate::Progress(float part) const {
    const auto next = std::ranges::upper_bound(curve, part, {}, &Vec2::x);
    // Outside the curve's points the progress is linear.
    if (next == curve.begin() || next == curve.end()) return part;
    const Vec2 from = *(next - 1), to = *next;
    return glm::mix(from.y, to.y, (part - from.x) / (to.x - from.x));
}

void WheelRotate::Update() {
    if (!isRotate) return;
    curTime += Time::Delta();
    if (curTime >= time) return Finish();
    SetAngle(glm::mix(float(firstZ), float(targetInt), Progress(curTime / time)));
}

void WheelRotate::SetAngle(float angle) {
    GetNode().SetLocalEulers({0, 0, angle});
    // The number changes halfway between multiples of 60: 29 degrees give 0, 31 give 1.
    const int peg = int(std::floor(angle / 60 + 0.5f));
    SoundManager* sound = SoundManager::GetInstance();
    if (std::exchange(lastPeg, peg) != peg && sound) sound->PlaySound("music/WheelPeg");
}

void WheelRotate::Finish() {
    if (!std::exchange(isRotate, false)) return;
    GetNode().SetLocalEulers({0, 0, float(targetInt)});
    // The member is emptied before the call, so the callback may start another turn with its own
    // callback.
    std::exchange(callback, nullptr)();
}
