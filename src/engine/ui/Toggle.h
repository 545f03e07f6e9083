/*
 * Flips its state on a click and shows the child that belongs to it.
 */
#pragma once
#include "engine/Fields.h"
#include "engine/ui/Button.h"

// A switch: shows one of two children by its state.
class Toggle final : public Button {
public:
    FIELDS_OF(Toggle, Button, isOn, on, off)
    std::function<void(bool isOn)> onValueChanged;

    void SetIsOnWithoutNotify(bool value) {
        // Sets the children even if the value is unchanged, which Awake needs to bring them in
        // line with the stored state.
        isOn = value;
        if (on) on->SetActive(isOn);
        if (off) off->SetActive(!isOn);
    }
    void SetIsOn(bool value) {
        if (value == isOn) return;
        SetIsOnWithoutNotify(value);
        if (onValueChanged) onValueChanged(isOn);
    }

    void Awake() override { SetIsOnWithoutNotify(isOn); }
    void OnPointerClick() override {
        if (!CanBeClicked()) return;
        // Flipped first, so Click already finds the new state.
        SetIsOn(!isOn);
        Click();
    }

private:
    bool isOn = false;
    Ref<Node> on, off;
};
