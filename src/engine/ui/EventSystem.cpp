/*
 * Turns the back key, the wheel and the touches of a frame, in this order, into calls on the
 * components under them. A finger that goes down on a graphic gets an entry in `presses`, which
 * keeps its nearest pointer handler and drag handler until the finger ends. Both are kept as a Ref
 * and called through Tell, since an earlier call may have removed them.
 */
#include "engine/ui/EventSystem.h"

#include <algorithm>

#include "engine/Log.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/PointerHandler.h"
#include "engine/ui/ScrollRect.h"

namespace {
constexpr float dragAfter = 12;    // reference units
constexpr float wheelUnits = 120;  // a notch scrolls a list

// The nearest component of that kind, from the node upwards.
template <class Handler>
Component* HandlerAbove(const Node* node) {
    // A component that isn't running is passed over, so the touch can still reach a handler
    // further up.
    for (; node; node = node->Parent())
        for (const auto& component : node->Components())
            if (component->IsRunning() && dynamic_cast<Handler*>(component.get())) return component.get();
    return nullptr;
}

// A handler may be gone before its turn comes.
template <class Handler, class F>
void Tell(const Ref<Component>& component, F&& call) {
    if (Component* handler = component)
        Guarded([path = handler->GetNode().Path()] { return path + ": a touch"; },
                [&] { call(dynamic_cast<Handler&>(*handler)); });
}
}  // namespace

Node* EventSystem::TopAt(Vec2 pixel) {
    const auto& canvases = Canvas::All();
    // Runs from the back, because the list is in drawing order: the first canvas with a hit is the
    // topmost one.
    for (auto canvas = canvases.rbegin(); canvas != canvases.rend(); ++canvas)
        if (const Graphic* top = (*canvas)->At(pixel)) return &top->GetNode();
    return nullptr;
}

void EventSystem::Clear() { presses.clear(); }

void EventSystem::Begin(const Touch& touch) {
    const Node* top = TopAt(touch.position);
    // Without an entry the later phases of this finger are ignored, even when it moves onto a
    // button.
    if (!top) return;
    const Ref<Component> control = HandlerAbove<PointerHandler>(top);
    // Stored before the handler is told, so that a handler which calls Clear removes this press
    // too.
    presses.push_back(
        {touch.finger, touch.position, touch.position, control, HandlerAbove<DragHandler>(top), true, false});
    Tell<PointerHandler>(control, [&](PointerHandler& handler) { handler.OnPointerDown(touch.position); });
}

void EventSystem::Move(Press& press, Vec2 pixel) {
    const Vec2 way = pixel - std::exchange(press.last, pixel);
    // Measured from where the finger went down, not from its last step. With 1.5 pixels per unit
    // it must be more than 18 pixels away.
    if (!press.dragging && press.list && glm::distance(pixel, press.start) > dragAfter * Canvas::PixelsPerUnit()) {
        press.dragging = true;
        // Emptying `control` also rules out a click in End.
        Tell<PointerHandler>(std::exchange(press.control, nullptr),
                             [&](PointerHandler& handler) { handler.OnPointerUp(pixel); });
        // Step has taken this press out of the list, so the loop meets other fingers only. They
        // stay `dragging` without a list: they get no more calls and can't begin a drag again.
        for (Press& other : presses)  // a list follows one finger, the last
            if (other.dragging && other.list == press.list) other.list = nullptr;
        Tell<DragHandler>(press.list, [&](DragHandler& handler) { handler.OnDragBegin(pixel); });
    }
    if (press.dragging && way != Vec2(0))
        Tell<DragHandler>(press.list, [&](DragHandler& handler) { handler.OnDrag(way); });
    if (!press.control) return;
    const bool inside = HandlerAbove<PointerHandler>(TopAt(pixel)) == press.control;
    // Tells of leaving once. Coming back is silent, but makes another exit possible.
    if (std::exchange(press.inside, inside) && !inside)
        Tell<PointerHandler>(press.control, [](PointerHandler& handler) { handler.OnPointerExit(); });
}

void EventSystem::End(const Press& press, Vec2 pixel) {
    if (press.dragging) Tell<DragHandler>(press.list, [](DragHandler& handler) { handler.OnDragEnd(); });
    // Worked out before OnPointerUp, which may change what lies under the finger.
    const bool clicked = press.control && HandlerAbove<PointerHandler>(TopAt(pixel)) == press.control;
    Tell<PointerHandler>(press.control, [&](PointerHandler& handler) { handler.OnPointerUp(pixel); });
    if (clicked && press.control && press.control->IsRunning())
        Tell<PointerHandler>(press.control, [](PointerHandler& handler) { handler.OnPointerClick(); });
}

void EventSystem::Step(const std::vector<Touch>& touches) {
    Button* button = Input::Back() ? Button::OnBack() : nullptr;
    // The key works only if a touch on the button's middle would reach it. Under another page it
    // stays untaken.
    if (button && HandlerAbove<PointerHandler>(TopAt(Canvas::PixelOf(button->GetNode()))) == button) {
        Input::TakeBack();
        button->Click();
    }
    if (Input::Wheel() != 0)
        if (const Node* top = TopAt(Input::PointerPosition()))
            if (ScrollRect* list = top->GetInParents<ScrollRect>()) list->ScrollBy(Vec2(-Input::Wheel() * wheelUnits));
    for (const Touch& touch : touches) {
        if (touch.phase == TouchPhase::Began) {
            Begin(touch);
            continue;
        }
        const auto found = std::find_if(presses.begin(), presses.end(),
                                        [&](const Press& press) { return press.finger == touch.finger; });
        if (found == presses.end()) continue;
        Press press = std::move(*found);  // a handler may clear the list
        presses.erase(found);
        // Also for a finger that ends: its last stretch may still begin a drag, and then there is
        // no click.
        Move(press, touch.position);
        if (touch.phase == TouchPhase::Ended)
            End(press, touch.position);
        else
            presses.push_back(std::move(press));
    }
}
