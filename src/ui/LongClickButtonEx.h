#pragma once
#include <string>

#include "engine/Fields.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "framework/SimpleParticle.h"

// A button that can be told to go on while it is held: at once, then twice a second. It brings its own effect and a
// look for when it can't be pressed.
class LongClickButtonEx final : public Button {
public:
    Ref<Node> fxGo;
    Ref<Image> imgUnClick;
    bool isLongClick = false;
    FIELDS_OF(LongClickButtonEx, Button, fxGo, imgUnClick, isLongClick)

    void OnPointerDown(Vec2 point) override;
    void OnPointerUp(Vec2 point) override;
    void OnPointerExit() override;

    // Nobody calls these yet.
    void AddListener(std::function<void(const std::string& name)> onLongClick) {
        onLongButtonClick = std::move(onLongClick);
    }
    void UnClick();

private:
    void LongPress();
    void PlayEff();
    std::function<void(const std::string&)> onLongButtonClick;
    SimpleParticle sp;
};
