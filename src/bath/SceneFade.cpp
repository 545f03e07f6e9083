/*
 * Starts at mood 0 without a fade, then steps through moods 1, 2 and 0 again, one per interval,
 * until destruction cancels the timer.
 */
#include "bath/SceneFade.h"

#include "config/bath/bath_globalConfig.h"
#include "engine/SceneDrawer.h"

void SceneFade::Awake() {
    SingletonComponent::Awake();
    SceneDrawer::SetMood(0, 0);
    const float interval = float(bath_globalConfig::getInstace().color_time);
    Invoke(&SceneFade::ChangeState, interval, interval);
}

void SceneFade::OnDestroy() {
    CancelInvoke();
    SingletonComponent::OnDestroy();
}

void SceneFade::ChangeState() { SceneDrawer::SetMood(++index % 3, fadeTime); }
