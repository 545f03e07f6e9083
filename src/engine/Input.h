#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/Vec.h"

enum class TouchPhase { Began, Moved, Stationary, Ended };

// One finger in one frame.
struct Touch {
    int finger;  // the mouse is finger 0
    TouchPhase phase;
    Vec2 position;  // pixels, from the lower left
    bool overInterface = false;
    bool beganThere = false;  // on the interface
    bool slides = false;      // it has left its place
};

// What the player does with fingers, mouse and keys. It is fixed for a frame before anything reacts to it, so that a
// button that closes its page doesn't uncover what lies below within the same touch.
class Input {
public:
    // One finger beside the interface stays where it was put down until it has slid so far: hands tremble.
    static constexpr float stillReach = 15;  // pixels

    static const std::vector<Touch>& Touches();  // one that was lifted in this frame still counts
    static bool IsOverInterface(int finger);
    static bool PointerDown();  // finger 0, in this frame
    static bool PointerUp();
    static Vec2 PointerPosition();
    static bool Back();                 // went down in this frame
    static void TakeBack();             // nobody else in this frame hears of it
    static float Wheel();               // notches
    static const std::string& Typed();  // in this frame; '\b' rubs out, '\n' ends

    // From the window or the player's hands, for the next frame. A touch lasts for a frame at least.
    static void MoveFinger(int finger, bool down, Vec2 position);
    static void PressBack();
    static void TurnWheel(float notches);
    static void Type(std::string_view text);

    // The interface sets it: is there something of it at this pixel?
    static inline std::function<bool(Vec2 pixel)> hitsInterface;

    static void Step();  // the frame's
    static void Clear();
};
