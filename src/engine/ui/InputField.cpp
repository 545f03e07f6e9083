/*
 * Applies the frame's typed characters to the text of the one field that listens.
 */
#include "engine/ui/InputField.h"

#include "engine/Input.h"

void InputField::Update() {
    if (listening != this || Input::Typed().empty()) return;
    std::string line = GetText();
    for (const char c : Input::Typed()) {
        if (c == '\n') {
            // What was typed after the newline in this frame is dropped.
            listening = nullptr;
            SetText(line);
            if (onEndEdit) onEndEdit(line);
            return;
        }
        if (c != '\b') {
            line += c;
            continue;
        }
        while (!line.empty() && (line.back() & 0xC0) == 0x80) line.pop_back();  // the rest of a letter
        // Takes the first byte of a UTF-8 letter, after the loop took the others.
        if (!line.empty()) line.pop_back();
    }
    SetText(line);
}
