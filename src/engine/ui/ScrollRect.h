#pragma once
#include <functional>

#include "engine/Fields.h"
#include "engine/ui/Mask.h"
#include "engine/ui/PointerHandler.h"

// A window onto its content, which is dragged behind it and glides on.
class ScrollRect final : public Mask, public DragHandler {
public:
    FIELDS(ScrollRect, content, horizontal, vertical)
    std::function<void(Vec2 position)> onValueChanged;

    static ScrollRect* Around(const Node& node);  // the window that the node is seen through, or null

    RectTransform* Content() const { return content; }
    void SetContent(RectTransform* newContent) { content = newContent; }
    Vec2 NormalizedPosition() const;  // 0..1, from the lower left end
    void SetNormalizedPosition(Vec2 position);
    void SetVertical(bool on) { vertical = on; }
    bool IsDragged() const { return dragged; }
    void StopMovement() { speed = Vec2(0); }
    void ScrollBy(Vec2 units);  // towards the right and lower end

    void OnEnable() override;
    void LateUpdate() override;
    void OnDragBegin(Vec2) override;
    void OnDrag(Vec2 pixels) override;
    void OnDragEnd() override { dragged = false; }

private:
    Vec2 Hidden() const;  // how much of the content the window can't show
    Vec2 Place() const;   // how far the content has been scrolled: to the left and upwards
    void SetPlace(Vec2 place);

    Ref<RectTransform> content;
    bool horizontal = false, vertical = true, dragged = false;
    Vec2 speed{0}, moved{0};
    Vec2 lastPosition{0}, lastHidden{0};
};
