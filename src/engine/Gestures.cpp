#include "engine/Gestures.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/Input.h"
#include "engine/Time.h"

namespace {
constexpr float pinchOfANotch = 75;  // pixels

enum class State { Free, Refused, Touching, Swiping, Pinching } state = State::Free;
bool swipeCutShort = false, pinched = false;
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

void EndPinch() {
    if (std::exchange(pinched, false)) Gestures::PinchEnd(gesture);
    gesture.pinch = 0;
    if (std::exchange(swipeCutShort, false)) Gestures::SwipeEnd(gesture);
}

// A wheel turns in jerks: each notch is a pinch of a few frames.
void StepWheel() {
    constexpr float share = 14;  // of the rest, in a second
    if (Input::Wheel() != 0 && !(Input::hitsInterface && Input::hitsInterface(Input::PointerPosition()))) {
        wheel += Input::Wheel() * pinchOfANotch;
        gesture = {Input::PointerPosition(), Input::PointerPosition()};
    }
    if (wheel == 0) return;
    const float change = std::abs(wheel) < 1 ? wheel : wheel * std::min(1.0f, Time::Delta() * share);
    wheel -= change;
    PinchBy(change);
    if (wheel == 0) EndPinch();
}
}  // namespace

void Gestures::Step() {
    std::vector<Touch> touches = Input::Touches();
    if (touches.empty()) return StepWheel();
    if (std::exchange(wheel, 0) != 0) EndPinch();

    const bool refused = touches[0].beganThere;
    std::erase_if(touches, [](const Touch& touch) { return touch.beganThere; });
    if (touches.empty()) {
        state = State::Free;
        return;
    }

    std::vector<const Touch*> down;
    for (const Touch& touch : touches)
        if (touch.phase != TouchPhase::Ended) down.push_back(&touch);

    if (state == State::Free) {
        gesture = {touches[0].position, touches[0].position};
        state = refused ? State::Refused : State::Touching;
    }
    if (state == State::Pinching && down.size() < 2) {
        EndPinch();
        state = State::Touching;  // the finger that stays may swipe on from where it is
        const Vec2 position = (down.empty() ? &touches[0] : down[0])->position;
        gesture = {position, position};
    }
    if (state != State::Refused && state != State::Pinching && down.size() >= 2) {
        swipeCutShort = state == State::Swiping;
        state = State::Pinching;
        distance = glm::distance(down[0]->position, down[1]->position);
    }

    if (state == State::Pinching) {
        gesture.position = (down[0]->position + down[1]->position) / 2.0f;
        const float now = glm::distance(down[0]->position, down[1]->position);
        PinchBy(now - std::exchange(distance, now));
    } else if (state == State::Touching || state == State::Swiping) {
        const Touch& touch = down.empty() ? touches[0] : *down[0];
        const bool moved = touch.position != gesture.position;
        gesture.position = touch.position;
        if (state == State::Touching && glm::distance(gesture.start, gesture.position) > Input::stillReach) {
            state = State::Swiping;
            SwipeStart(gesture);
        } else if (state == State::Swiping && moved) {
            Swipe(gesture);
        }
    }
    if (down.empty()) {
        if (state == State::Swiping) SwipeEnd(gesture);
        state = State::Free;
    }
}

void Gestures::Clear() {
    state = State::Free;
    swipeCutShort = pinched = false;
    wheel = 0;
}
