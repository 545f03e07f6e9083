#include "engine/ui/Button.h"

#include <utility>

#include "engine/Log.h"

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

int Button::AddClick(Listener listener) {
    listeners.push_back({++lastId, std::move(listener)});
    return lastId;
}

void Button::RemoveClick(int id) {
    std::erase_if(listeners, [&](const Entry& entry) { return entry.id == id; });
}

// A copy: the first listener may close the page, and the rest must still run.
void Button::Click() {
    if (!CanBeClicked()) return;
    const std::string place = GetNode().Path();
    const std::vector<Entry> clicked = listeners;
    for (const Entry& entry : clicked) Guarded(place + ": a click", entry.listener);
}
