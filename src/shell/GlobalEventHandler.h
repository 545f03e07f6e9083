#pragma once
#include "engine/Component.h"
#include "engine/Handler.h"

// Tells its subscribers when the player leaves the game and comes back. Made when somebody first asks for it.
class GlobalEventHandler : public Component {
public:
    // Nobody calls these yet.
    static GlobalEventHandler& inst();

    Event<bool> onApplicationPauseOnResume;  // true: the game is paused

    void OnApplicationPause(bool pauseStatus) override { onApplicationPauseOnResume(pauseStatus); }

private:
    static inline Ref<GlobalEventHandler> instance;
};
