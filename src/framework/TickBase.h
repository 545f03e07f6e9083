#pragma once

// Whatever advances with time: once a frame it gets the time since the last one in whole milliseconds. Created stopped;
// neither Run nor Stop ends a pause.
class TickBase {
public:
    virtual ~TickBase() = default;
    virtual void Tick(int deltaTimeMS) = 0;
    virtual void Run() { isRunning = true; }
    virtual void Stop() { isRunning = false; }
    virtual void Pause() { isPause = !isPause; }
    virtual bool CouldRun() const { return isRunning && !isPause; }
    virtual bool IsRunning() const { return isRunning && !isPause; }

protected:
    bool isRunning = false;
    bool isPause = false;
};
