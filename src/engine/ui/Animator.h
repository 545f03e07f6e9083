#pragma once
#include "engine/Animation.h"

// Plays states: asked for the one it is in, it starts it over. Disabled, it writes nothing and keeps the pose reached.
// Its default state plays whenever it is switched on.
class Animator final : public Animation {
public:
    Animator() { playAutomatically = true; }
    void Play(std::string_view state) { Restart(state); }
    void SetSpeed(float speed) { SetOverallSpeed(speed); }
};
