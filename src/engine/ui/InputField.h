#pragma once
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"

// A line to type into, shown by a text child; it listens after it was touched.
class InputField : public Button {
public:
    Ref<Text> label;
    template <class V>
    static void Fields(V& v) {
        Button::Fields(v);
        v("label", &InputField::label);
    }
    std::function<void(const std::string&)> onEndEdit;

    const std::string& GetText() const { return line; }
    void SetText(std::string text);
    void Update() override;
    void OnPointerClick() override { focused = this; }

private:
    std::string line;
    static inline Ref<InputField> focused;
};
