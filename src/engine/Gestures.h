#pragma once
#include "engine/Handler.h"
#include "engine/Vec.h"

// Where the fingers are, for whoever listens to Gestures.
struct Gesture {
    Vec2 start, position;  // of the first finger, or between the two of a pinch; in pixels from the lower left
    float pinch = 0;       // how far the two fingers moved together or apart, in pixels; never negative
};

// Swipes of one finger and pinches of two. Fingers that go down on the interface take no part, and nothing begins while
// the first one is there. After a pinch its end comes first, then the end of the swipe that it cut short.
class Gestures {
public:
    static inline Event<const Gesture&> SwipeStart, Swipe, SwipeEnd;
    static inline Event<const Gesture&> Pinch, PinchIn, PinchOut, PinchEnd;

    static bool IsPinching();  // two fingers are down, moving or not

    static void Step();  // the frame's, after the input's
    static void Clear();
};
