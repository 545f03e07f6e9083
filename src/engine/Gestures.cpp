/*
 * Turns the touches and the wheel of each frame into swipe and pinch events. Step follows the
 * fingers that are down, or plays out the rest of a wheel notch when there are no touches. One
 * gesture is shared by both ways and passed to the listeners, and the fingers of the last frame
 * are kept to notice when one joins or leaves.
 */
#include "engine/Gestures.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/Input.h"
#include "engine/Time.h"

namespace {
constexpr float pinchOfANotch = 75;  // pixels

std::vector<int> fingers;  // that make the gesture: two are a pinch
bool swiping = false, pinched = false;
float distance = 0;
float wheel = 0;  // pixels of a pinch that are still to come
Gesture gesture;

void PinchBy(float change) {
    if (change == 0) return;
    gesture.pinch = std::abs(change);
    pinched = true;
    Gestures::Pinch(gesture);
    (change > 0 ? Gestures::PinchOut : Gestures::PinchIn)(gesture);
}

void End() {
    if (std::exchange(pinched, false)) Gestures::PinchEnd(gesture);
    gesture.pinch = 0;
    if (std::exchange(swiping, false)) Gestures::SwipeEnd(gesture);
}

void Follow(Vec2 position) {
    // Stores the new position and compares the old one with it, so a resting finger sends nothing.
    if (std::exchange(gesture.position, position) == position) return;
    if (swiping) return Gestures::Swipe(gesture);
    if (glm::distance(gesture.start, position) <= Input::stillReach) return;
    swiping = true;
    Gestures::SwipeStart(gesture);
}

// A wheel turns in jerks: each notch is a pinch of a few frames.
void StepWheel() {
    constexpr float share = 14;  // of the rest, in a second
    if (Input::Wheel() != 0 && !(Input::hitsInterface && Input::hitsInterface(Input::PointerPosition()))) {
        wheel += Input::Wheel() * pinchOfANotch;
        gesture = {Input::PointerPosition(), Input::PointerPosition()};
    }
    if (wheel == 0) return;
    // Each step takes a share of the rest, 17.5 of 75 pixels at 60 frames a second, which alone
    // would hardly reach zero. The last pixel goes at once, so that End is called.
    const float change = std::abs(wheel) < 1 ? wheel : wheel * std::min(1.0f, Time::Delta() * share);
    wheel -= change;
    PinchBy(change);
    if (wheel == 0) End();
}
}  // namespace

void Gestures::Step() {
    const std::vector<Touch>& touches = Input::Touches();
    if (touches.empty()) return StepWheel();
    if (std::exchange(wheel, 0) != 0) End();
    if (fingers.empty() && touches[0].beganThere) return;

    std::vector<const Touch*> down;
    for (const Touch& touch : touches) {
        if (touch.beganThere) continue;
        if (fingers.size() == 1 && fingers[0] == touch.finger) Follow(touch.position);  // also to where it is lifted
        if (touch.phase != TouchPhase::Ended && down.size() < 2) down.push_back(&touch);
    }
    const bool pinches = down.size() == 2;
    const float apart = pinches ? glm::distance(down[0]->position, down[1]->position) : 0;
    if (!std::ranges::equal(down, fingers, {}, &Touch::finger)) {  // whoever stays goes on from where he is
        if (!pinches) End();
        // The finger that remains after a pinch starts afresh here and has to pass stillReach
        // before it swipes again.
        if (down.size() == 1) gesture = {down[0]->position, down[0]->position};
        // The new pair's distance is stored first, so the change below is 0 and a pinch doesn't
        // begin with a jump.
        distance = apart;
        fingers.clear();
        for (const Touch* touch : down) fingers.push_back(touch->finger);
    }
    if (!pinches) return;
    gesture.position = (down[0]->position + down[1]->position) / 2.0f;
    PinchBy(apart - std::exchange(distance, apart));
}

bool Gestures::IsPinching() { return fingers.size() == 2; }

// Forgets the gesture without sending any end events.
void Gestures::Clear() {
    fingers.clear();
    swiping = pinched = false;
    wheel = 0;
}
