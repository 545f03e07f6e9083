#pragma once
#include "engine/ui/Button.h"

// A switch: shows one of two children by its state.
class Toggle : public Button {
public:
    bool isOn = false;
    Ref<Node> on, off;
    template <class V>
    static void Fields(V& v) {
        Button::Fields(v);
        v("isOn", &Toggle::isOn);
        v("on", &Toggle::on);
        v("off", &Toggle::off);
    }
    std::function<void(bool)> onValueChanged;

    void Awake() override {
        Button::Awake();
        SetIsOnWithoutNotify(isOn);
    }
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
    void OnPointerClick() override {
        if (!CouldClick()) return;
        SetIsOn(!isOn);
        Click();
    }
};
