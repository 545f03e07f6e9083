#include "engine/ui/InputField.h"

#include "engine/Input.h"

void InputField::SetText(std::string text) {
    line = std::move(text);
    if (label) label->SetText(line);
}

void InputField::Update() {
    if (focused != this || Input::Typed().empty()) return;
    std::string text = line;
    for (const char c : Input::Typed()) {
        if (c == '\n') {
            focused = nullptr;
            SetText(text);
            if (onEndEdit) onEndEdit(line);
            return;
        }
        if (c != '\b') {
            text += c;
            continue;
        }
        while (!text.empty() && (text.back() & 0xC0) == 0x80) text.pop_back();  // the rest of a letter
        if (!text.empty()) text.pop_back();
    }
    SetText(text);
}
