#pragma once
#include "engine/ui/Button.h"

// A switch: shows one of two children by its state.
class Toggle final : public Button {
public:
    template <class V>
    static void Fields(V& v) {
        Button::Fields(v);
        v("isOn", &Toggle::isOn);
        v("on", &Toggle::on);
        v("off", &Toggle::off);
    }
    std::function<void(bool isOn)> onValueChanged;

    bool IsOn() const { return isOn; }
    void SetIsOnWithoutNotify(bool value) {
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
        SetIsOn(!isOn);
        Click();
    }

private:
    bool isOn = false;
    Ref<Node> on, off;
};
