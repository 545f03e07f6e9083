#pragma once
#include <functional>
#include <utility>
#include <vector>

#include "engine/Fields.h"
#include "engine/ui/PointerHandler.h"
#include "engine/ui/RectTransform.h"

// Calls its listeners when it is clicked. Not interactable it is greyed and swallows touches; disabled it keeps its
// look and lets them pass to what it stands on. Kinds of buttons derive from it and call the base class first.
class Button : public Component, public PointerHandler {
public:
    using Listener = std::function<void()>;
    FIELDS(Button, interactable, back)

    bool back = false;        // Escape clicks it where a finger could, before anything below hears of it
    static Button* OnBack();  // the last shown of those, or null

    bool IsInteractable() const { return interactable; }
    void SetInteractable(bool on);
    bool CanBeClicked() const { return interactable && IsRunning(); }
    bool IsHeld() const { return held; }

    void AddClick(Listener listener) { listeners.push_back(std::move(listener)); }
    void RemoveAllClicks() { listeners.clear(); }
    void SetClick(Listener listener) { RemoveAllClicks(), AddClick(std::move(listener)); }
    void SetAfterClick(Listener listener) { afterClick = std::move(listener); }  // one more, whoever the others are
    void Click();                                                                // as if the player did it

    void OnEnable() override;
    void OnDisable() override;
    void OnPointerDown(Vec2) override { SetHeld(CanBeClicked()); }
    void OnPointerUp(Vec2) override { SetHeld(false); }
    void OnPointerExit() override { SetHeld(false); }
    void OnPointerClick() override { Click(); }

private:
    void SetHeld(bool on);
    void ShowState();
    std::vector<Listener> listeners;
    Listener afterClick;
    bool interactable = true, held = false;
    static inline std::vector<Button*> onBack;
};
