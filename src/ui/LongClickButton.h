#pragma once
#include <string>

#include "engine/ui/Button.h"

class AutoPoolEff;

// A button that goes on while it is held: 0.2 seconds after the press for the first time, then ten times a second, each
// time with the pooled effect of its node. A tap is a click, as on any button.
class LongClickButton final : public Button {
public:
    template <class V>
    static void Fields(V& v) {
        Button::Fields(v);
    }
    void AddListener(std::function<void(const std::string& name)> onLongClick) {
        onLongButtonClick = std::move(onLongClick);
    }
    void Cancel() { CancelInvoke(); }

    void OnDisable() override;
    void OnPointerDown(Vec2 point) override;
    void OnPointerUp(Vec2 point) override;
    void OnPointerExit() override;

private:
    void LongPress();
    std::function<void(const std::string&)> onLongButtonClick;
};
