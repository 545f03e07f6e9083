#pragma once
#include "engine/Component.h"

// A ticker that is part of a node. Once paused, it stays so.
class ComponentTickBase : public Component {
public:
    virtual void Tick(int deltaTimeMS) = 0;
    virtual void Run() { isRunning = true; }
    virtual void Stop() { isRunning = false; }
    virtual void Pause() { isPause = true; }
    virtual bool CouldRun() const { return isRunning && !isPause; }

protected:
    bool isRunning = false;
    bool isPause = false;
};
