/*
 * Keeps a button's state and shows it through the flags of its rectangle, which Canvas reads when
 * it draws. Changes of `held` and `interactable` end in ShowState, which asks for a redraw.
 */
#include "engine/ui/Button.h"

#include <utility>

#include "engine/Log.h"

Button* Button::OnBack() { return onBack.empty() ? nullptr : onBack.back(); }

void Button::OnEnable() {
    if (back) onBack.push_back(this);
    ShowState();
}

void Button::OnDisable() {
    std::erase(onBack, this);
    // A button disabled under the finger would otherwise still be held when it is enabled again.
    SetHeld(false);
}

void Button::SetInteractable(bool on) {
    if (std::exchange(interactable, on) == on) return;
    if (!on) SetHeld(false);
    ShowState();
}

void Button::SetHeld(bool on) {
    if (std::exchange(held, on) != on) ShowState();
}

void Button::ShowState() {
    RectTransform* rect = GetNode().Rect();
    if (!rect) return;
    rect->parts.held = held;
    rect->parts.greyed = !interactable;
    rect->Redraw();
}

// A copy: the first listener may close the page, and the rest must still run.
void Button::Click() {
    if (!CanBeClicked()) return;
    // Read before the listeners run, because one of them may change the tree.
    const std::string place = GetNode().Path();
    std::vector<Listener> clicked = listeners;
    if (afterClick) clicked.push_back(afterClick);
    for (const Listener& listener : clicked) Guarded(place + ": a click", listener);
}
