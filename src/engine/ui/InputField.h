#pragma once
#include "engine/Fields.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"

// A line to type into. Its text child holds what was typed; it listens from a click on it to the Enter key.
class InputField final : public Button {
public:
    FIELDS_OF(InputField, Button, label)
    std::function<void(const std::string& line)> onEndEdit;

    std::string GetText() const { return label ? label->GetText() : std::string(); }
    void SetText(std::string text) {
        if (label) label->SetText(std::move(text));
    }

    void Update() override;
    void OnPointerClick() override {
        Button::OnPointerClick();
        if (CanBeClicked()) listening = this;
    }

private:
    Ref<Text> label;
    static inline Ref<InputField> listening;
};
