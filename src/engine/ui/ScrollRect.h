#pragma once
#include <functional>

#include "engine/ui/PointerHandler.h"
#include "engine/ui/RectTransform.h"

// Cuts off what lies outside its node, unless `clips` is off.
class Mask : public Component {
public:
    void OnEnable() override { RectTransform::Changed(); }
    void OnDisable() override { RectTransform::Changed(); }
};

// Moves its content behind a window, and lets it glide on.
class ScrollRect : public Mask, public DragHandler {
public:
    Ref<RectTransform> content;
    bool horizontal = false, vertical = true;
    template <class V>
    static void Fields(V& v) {
        v("content", &ScrollRect::content);
        v("horizontal", &ScrollRect::horizontal);
        v("vertical", &ScrollRect::vertical);
    }
    std::function<void(Vec2)> onValueChanged;

    Vec2 NormalizedPosition() const;  // 0..1, from the lower left end
    void SetNormalizedPosition(Vec2 position);
    void StopMovement() { speed = Vec2(0); }
    Vec2 Hidden() const;  // how much of the content the window can't show

    void LateUpdate() override;
    void OnDragBegin(Vec2) override;
    void OnDrag(Vec2 delta) override;
    void OnDragEnd() override { dragged = false; }

private:
    Vec2 Place() const;  // of the content's upper left corner against the window's: x to the left, y upwards
    void SetPlace(Vec2 place);
    Vec2 speed{0}, moved{0}, lastPosition{0};
    bool dragged = false;
};
