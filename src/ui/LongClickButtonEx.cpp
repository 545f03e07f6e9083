/*
 * Runs two repeating calls while the button is held, one for the listener and one for the effect;
 * lifting or leaving cancels both.
 */
#include "ui/LongClickButtonEx.h"

namespace {
constexpr float period = 0.5f;  // seconds
}

void LongClickButtonEx::OnPointerDown(Vec2 point) {
    Button::OnPointerDown(point);
    if (!isLongClick) return;
    CancelInvoke();
    Invoke(&LongClickButtonEx::LongPress, 0, period);
    // Begins one period after the listener's first call, so a short tap plays no effect.
    Invoke(&LongClickButtonEx::PlayEff, period, period);
}

void LongClickButtonEx::LongPress() {
    // The copy stays alive even if the listener replaces the member while it runs.
    const auto listener = onLongButtonClick;
    if (listener && isLongClick) listener(GetNode().Name());
}

void LongClickButtonEx::PlayEff() {
    if (!fxGo) return;
    sp.Init(fxGo);
    sp.Play();
}

void LongClickButtonEx::OnPointerUp(Vec2 point) {
    Button::OnPointerUp(point);
    CancelInvoke();
}

void LongClickButtonEx::OnPointerExit() {
    Button::OnPointerExit();
    CancelInvoke();
}

void LongClickButtonEx::UnClick() {
    // Without a substitute picture the whole component goes off; with one, only pressing stops.
    if (!imgUnClick) {
        SetEnabled(false);
        return;
    }
    SetInteractable(false);
    if (Image* own = GetNode().Get<Image>()) own->SetSprite(imgUnClick->GetSprite());
}
