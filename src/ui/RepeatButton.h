#pragma once
#include <functional>

#include "engine/Component.h"
#include "engine/Fields.h"
#include "engine/ui/PointerHandler.h"

// Calls onPress in every frame, or once, as soon as its node has been held for longer than the interval. It may sit
// beside a button, which then gets the touches.
class RepeatButton final : public Component, public PointerHandler {
public:
    bool invokeOnce = false;
    float interval = 0.5f;  // seconds
    FIELDS(RepeatButton, invokeOnce, interval)
    std::function<void()> onPress, onRelease;
    bool isPointerDown = false;

    void Update() override;
    void OnPointerDown(Vec2 point) override;
    void OnPointerUp(Vec2) override { Release(); }
    void OnPointerExit() override { Release(); }

private:
    void Release();
    bool hadInvoke = false;
    float recordTime = 0;
};
