#pragma once
#include <functional>
#include <memory>

#include "engine/Ref.h"
#include "engine/Vec.h"

class Component;
class Node;
class RectTransform;

enum class Ease { Linear, InSine, OutSine, InOutSine, InBack, OutBack, OutQuad };
float Eased(Ease ease, float part);

// A value that moves over some seconds. It gets its first update in the next tween step, never inside the call that
// starts it; the last update has exactly the end value, then the completion is called. It goes on while its target is
// hidden and ends silently when the target is destroyed.
class Tween {
public:
    using Apply = std::function<void(float part)>;  // 0..1, eased; may be a little outside with a "back" easing

    static Tween& Start(float seconds, Apply apply);

    Tween& SetEase(Ease newEase) { return ease = newEase, *this; }
    Tween& SetLoops(int count, bool backAndForth = false) {
        return loops = count, yoyo = backAndForth, *this;
    }  // -1: endless; each way counts
    Tween& SetDelay(float seconds) { return elapsed = -seconds, *this; }
    Tween& SetTarget(Node& node);
    Tween& OnUpdate(std::function<void()> callback) { return onUpdate = std::move(callback), *this; }
    Tween& OnComplete(std::function<void()> callback) { return onComplete = std::move(callback), *this; }

    // Ready forms; they start from the value that the target has at the first update.
    static Tween& Move(Node& node, Vec3 to, float seconds);
    static Tween& MoveLocal(Node& node, Vec3 to, float seconds);
    static Tween& MoveAnchored(RectTransform& rect, Vec2 to, float seconds);
    static Tween& Scale(Node& node, Vec3 to, float seconds);
    static Tween& Value(std::function<float()> get, std::function<void(float)> set, float to, float seconds);

    static void Step(float seconds);  // the frame's
    static void Clear();

private:
    friend class TweenRef;
    bool Advance(float seconds);  // false once it is over

    Apply apply;
    std::function<void()> onUpdate, onComplete;
    float duration = 0;
    double elapsed = 0;  // an endless one may run for weeks
    Ease ease = Ease::OutQuad;
    int loops = 1;
    bool yoyo = false, hasTarget = false, over = false, fresh = true;
    Ref<Node> target;
    std::shared_ptr<bool> alive = std::make_shared<bool>(true);
};

// Remembers a tween that may have ended.
class TweenRef {
public:
    TweenRef() = default;
    TweenRef(Tween& tween) : tween(&tween), alive(tween.alive) {}
    bool IsRunning() const { return alive && *alive && !tween->over; }
    void Stop() {  // without completing
        if (IsRunning()) tween->over = true;
    }

private:
    Tween* tween = nullptr;
    std::shared_ptr<bool> alive;
};
