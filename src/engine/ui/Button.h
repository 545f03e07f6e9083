#pragma once
#include <functional>
#include <vector>

#include "engine/ui/Graphic.h"
#include "engine/ui/PointerHandler.h"

// Calls its listeners when it is clicked. Not interactable it is greyed; disabled it keeps its look. Neither clicks.
class Button : public Component, public PointerHandler {
public:
    using Listener = std::function<void()>;
    bool interactable = true;
    template <class V>
    static void Fields(V& v) {
        v("interactable", &Button::interactable);
    }

    bool IsInteractable() const { return interactable; }
    void SetInteractable(bool on);
    bool CouldClick() const { return interactable && IsRunning(); }

    int AddClick(Listener listener);  // gives a number to remove it by
    void RemoveClick(int id);
    void RemoveAllClicks() { listeners.clear(); }
    void SetClick(Listener listener) { RemoveAllClicks(), AddClick(std::move(listener)); }
    void Click();

    void Awake() override { ShowState(); }
    void OnDisable() override { Release(); }
    void OnPointerDown(Vec2 point) override;
    void OnPointerUp(Vec2 point) override;
    void OnPointerExit() override;
    void OnPointerClick() override { Click(); }

protected:
    virtual void OnPress() {}
    virtual void OnRelease() {}  // also when the finger leaves it, or it is hidden while it is held

private:
    void Release();
    void ShowState();
    struct Entry {
        int id;
        Listener listener;
    };
    std::vector<Entry> listeners;
    int lastId = 0;
    bool held = false;
};
