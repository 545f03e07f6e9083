#include "engine/ui/Button.h"

#include "engine/Log.h"

void Button::SetInteractable(bool on) {
    if (std::exchange(interactable, on) == on) return;
    if (!on) Release();
    ShowState();
}

void Button::ShowState() {
    for (Graphic* graphic : GetNode().GetAllInChildren<Graphic>(true)) {
        graphic->SetGreyed(!interactable);
        if (auto* panel = dynamic_cast<Panel*>(graphic)) panel->SetHeld(held);
    }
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
    if (!CouldClick()) return;
    const std::string place = GetNode().Path();
    const std::vector<Entry> clicked = listeners;
    for (const Entry& entry : clicked) Guarded(place + ": a click", entry.listener);
}

void Button::OnPointerDown(Vec2) {
    if (!CouldClick() || held) return;
    held = true;
    ShowState();
    OnPress();
}

void Button::OnPointerUp(Vec2) { Release(); }
void Button::OnPointerExit() { Release(); }

void Button::Release() {
    if (!std::exchange(held, false)) return;
    ShowState();
    OnRelease();
}
