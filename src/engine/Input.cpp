/*
 * Events from the window gather in `moves` and `nextKeys` and stay unseen until Step, once a
 * frame, turns them into `touches`, `keys` and `pointer`, which the getters read. Step replays the
 * moves in order, and those that Carry turns down are kept for the next frame. Only afterwards is
 * hitsInterface asked about each touch, so the overInterface that Carry reads is the answer of the
 * frame before.
 */
#include "engine/Input.h"

#include <algorithm>
#include <utility>

#include "engine/Log.h"

namespace {
struct Move {
    int finger;
    bool down;
    Vec2 position;
};
struct Keys {
    bool back = false;
    float wheel = 0;
    std::string typed;
};
std::vector<Move> moves;
std::vector<Touch> touches;
Keys keys, nextKeys;
Vec2 pointer{0};

const Touch* TouchOf(int finger) {
    const auto found = std::find_if(touches.begin(), touches.end(), [&](const Touch& t) { return t.finger == finger; });
    return found == touches.end() ? nullptr : &*found;
}

// False when the move has to wait for the next frame, since each touch begins in one frame and ends in another.
bool Carry(const Move& move) {
    Touch* touch = const_cast<Touch*>(TouchOf(move.finger));
    if (!touch) {
        if (move.finger == 0) pointer = move.position;
        if (move.down) touches.push_back({move.finger, TouchPhase::Began, move.position});
        return true;
    }
    const bool began = touch->phase == TouchPhase::Began, ended = touch->phase == TouchPhase::Ended;
    // A lift in the frame of the press waits, and so does a press in the frame of the lift. A
    // second lift is dropped as done.
    if (ended || (began && !move.down)) return !move.down && ended;
    // Once set, this stays for the rest of the touch. Until then the distance counts from where
    // the finger was put down: after 10 pixels it still stands there, after 16 it jumps to the
    // finger.
    touch->slides |=
        touch->overInterface || touches.size() > 1 || glm::distance(move.position, touch->position) > Input::stillReach;
    const Vec2 position = touch->slides ? move.position : touch->position;
    if (!move.down)
        touch->phase = TouchPhase::Ended;
    else if (!began && position != touch->position)
        touch->phase = TouchPhase::Moved;
    touch->position = position;
    if (move.finger == 0) pointer = position;
    return true;
}
}  // namespace

const std::vector<Touch>& Input::Touches() { return touches; }
bool Input::IsOverInterface(int finger) {
    const Touch* touch = TouchOf(finger);
    return touch && touch->overInterface;
}
bool Input::PointerDown() {
    const Touch* touch = TouchOf(0);
    return touch && touch->phase == TouchPhase::Began;
}
bool Input::PointerUp() {
    const Touch* touch = TouchOf(0);
    return touch && touch->phase == TouchPhase::Ended;
}
Vec2 Input::PointerPosition() { return pointer; }
bool Input::Back() { return keys.back; }
void Input::TakeBack() { keys.back = false; }
float Input::Wheel() { return keys.wheel; }
const std::string& Input::Typed() { return keys.typed; }

void Input::MoveFinger(int finger, bool down, Vec2 position) { moves.push_back({finger, down, position}); }
void Input::PressBack() { nextKeys.back = true; }
void Input::TurnWheel(float notches) { nextKeys.wheel += notches; }
void Input::Type(std::string_view text) { nextKeys.typed += text; }

void Input::Step() {
    // Keys last for just one frame, so this comes before the early return.
    keys = std::exchange(nextKeys, {});
    if (touches.empty() && moves.empty()) return;
    std::erase_if(touches, [](const Touch& touch) { return touch.phase == TouchPhase::Ended; });
    for (Touch& touch : touches) touch.phase = TouchPhase::Stationary;
    std::vector<Move> waiting;
    for (const Move& move : moves) {
        const bool waits =
            std::any_of(waiting.begin(), waiting.end(), [&](const Move& w) { return w.finger == move.finger; });
        // A finger's later moves must not overtake one that waits. Down, up, down within one frame
        // becomes Began, Ended and Began again in three frames.
        if (waits || !Carry(move)) waiting.push_back(move);
    }
    moves = std::move(waiting);
    if (hitsInterface)
        for (Touch& touch : touches)
            Guarded("the interface", [&] {
                touch.overInterface = hitsInterface(touch.position);
                // Set in the first frame only: sliding onto the interface later doesn't change it.
                if (touch.phase == TouchPhase::Began) touch.beganThere = touch.overInterface;
            });
}

void Input::Clear() {
    moves.clear(), touches.clear();
    keys = nextKeys = {};
}
