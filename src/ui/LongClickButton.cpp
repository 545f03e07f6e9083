#include "ui/LongClickButton.h"

#include "framework/AutoPoolEff.h"

// The repetitions run on while the button can't be pressed: it may become affordable again under the same finger.
void LongClickButton::OnPointerDown(Vec2 point) {
    Button::OnPointerDown(point);
    Cancel();
    Invoke(&LongClickButton::LongPress, 0.2f, 0.1f);
}

void LongClickButton::LongPress() {
    if (!IsInteractable()) return;
    if (const auto listener = onLongButtonClick) listener(GetNode().Name());
    if (auto* effect = GetNode().Get<AutoPoolEff>()) effect->PlayEff(&GetNode());
}

void LongClickButton::OnPointerUp(Vec2 point) {
    Button::OnPointerUp(point);
    Cancel();
}

void LongClickButton::OnPointerExit() {
    Button::OnPointerExit();
    Cancel();
}

void LongClickButton::OnDisable() {
    Button::OnDisable();
    Cancel();
}
