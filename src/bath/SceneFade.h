#pragma once
#include "framework/Singleton.h"

// The time of day: the stage fades from day to evening to night and back, one step at a time.
class SceneFade : public SingletonComponent<SceneFade> {
public:
    void Awake() override;
    void OnDestroy() override;

private:
    void ChangeState();
    int index = 0;
    static constexpr float fadeTime = 5;  // seconds
};
