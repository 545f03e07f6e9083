/*
 * Notes when a hold began and lets Update compare its length with the interval; Release also
 * clears hadInvoke, so the next hold can fire again.
 */
#include "ui/RepeatButton.h"

#include "engine/Node.h"
#include "engine/Time.h"
#include "engine/ui/Button.h"

void RepeatButton::OnPointerDown(Vec2) {
    isPointerDown = true;
    recordTime = Time::Now();
}

void RepeatButton::Update() {
    // Turns a change in the neighbouring button's held state into a press or release here.
    if (const Button* button = GetNode().Get<Button>(); button && button->IsHeld() != isPointerDown)
        button->IsHeld() ? OnPointerDown({}) : Release();
    if (!isPointerDown || (invokeOnce && hadInvoke) || Time::Now() - recordTime <= interval) return;
    hadInvoke = true;
    if (const auto press = onPress) press();
}

void RepeatButton::Release() {
    hadInvoke = isPointerDown = false;
    if (const auto release = onRelease) release();
}
