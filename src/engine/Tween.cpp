/*
 * Keeps all running tweens in one list and moves them on by the frame's time. Start appends a
 * tween around a callback that takes the part done; the ready forms build such a callback from a
 * getter and a setter. Step advances the tweens, marks ended ones through the flag they share with
 * TweenRef, and removes them after the pass.
 */
#include "engine/Tween.h"

#include <cmath>
#include <vector>

#include "engine/Log.h"
#include "engine/Node.h"
#include "engine/ui/RectTransform.h"

namespace {
std::vector<std::unique_ptr<Tween>> running;

template <class T, class Get, class Set>
Tween& FromPresent(T to, float seconds, Get get, Set set) {
    // The start value is read at the first call, so after any delay. The branch for 1 avoids the
    // rounding in from + (to - from).
    return Tween::Start(seconds, [=, from = T(0), begun = false](float part) mutable {
        if (!std::exchange(begun, true)) from = get();
        set(part == 1 ? to : from + (to - from) * part);
    });
}
}  // namespace

float Eased(Ease ease, float t) {
    constexpr float pi = 3.14159265f, overshoot = 1.70158f;
    switch (ease) {
        case Ease::Linear:
            return t;
        case Ease::InSine:
            return 1 - std::cos(t * pi / 2);
        case Ease::OutSine:
            return std::sin(t * pi / 2);
        case Ease::InOutSine:
            return (1 - std::cos(t * pi)) / 2;
        case Ease::InBack:
            // Goes below 0 first: at t = 0.5 it gives 0.25 * (1.351 - 1.702), about -0.088.
            return t * t * ((overshoot + 1) * t - overshoot);
        case Ease::OutBack:
            return 1 + (t - 1) * (t - 1) * ((overshoot + 1) * (t - 1) + overshoot);
        case Ease::OutQuad:
            return t * (2 - t);
    }
    return t;
}

Tween& Tween::Start(float seconds, Apply apply) {
    // The list holds pointers, so the returned reference stays valid when the vector grows.
    running.push_back(std::make_unique<Tween>());
    Tween& tween = *running.back();
    tween.apply = std::move(apply);
    tween.duration = seconds;
    return tween;
}

Tween& Tween::SetTarget(Node& node) {
    target = &node;
    hasTarget = true;
    return *this;
}

bool Tween::Advance(float seconds) {
    // hasTarget tells a destroyed target from one that was never set.
    if (over || (hasTarget && !target)) return false;
    elapsed += std::exchange(fresh, false) ? 0 : seconds;
    if (elapsed < 0) return true;
    // Counts the turns done: with a duration of 2 and 3 seconds elapsed it is 1.5, so turn 1 at
    // part 0.5. Without a duration, a counted tween is done at once.
    const double way = duration > 0 ? elapsed / duration : loops < 0 ? 1 : loops;
    const bool done = loops >= 0 && way >= loops;
    // The last turn is loops - 1, so two loops back and forth end on turn 1, whose part 1 is
    // flipped to 0.
    const int turn = done ? loops - 1 : int(way);
    float part = done ? 1 : float(way - turn);
    if (yoyo && turn % 2) part = 1 - part;
    Guarded("a tween", [&] { apply(part == 0 || part == 1 ? part : Eased(ease, part)); });
    if (onUpdate && !over) Guarded("a tween's update", onUpdate);
    // A callback may have stopped this tween through a TweenRef; then the completion is not
    // called.
    if (!done || over) return !over;
    over = true;
    if (onComplete) {
        const auto completed = std::move(onComplete);
        Guarded("a tween's completion", completed);
    }
    return false;
}

void Tween::Step(float seconds) {
    // Callbacks may start tweens and so move the vector's storage, hence the index; such tweens
    // are still reached in this pass, with no time added.
    for (size_t i = 0; i < running.size(); i++) {
        Tween* tween = running[i].get();
        if (!tween->Advance(seconds)) *tween->alive = false;
    }
    std::erase_if(running, [](const auto& tween) { return !*tween->alive; });
}

void Tween::Clear() {
    // The flags outlive the tweens, so they must be lowered first: a TweenRef reads its flag
    // before it touches the tween.
    for (const auto& tween : running) *tween->alive = false;
    running.clear();
}

Tween& Tween::Move(Node& node, Vec3 to, float seconds) {
    return FromPresent(
               to, seconds, [&node] { return node.Position(); }, [&node](Vec3 value) { node.SetPosition(value); })
        .SetTarget(node);
}
Tween& Tween::MoveLocal(Node& node, Vec3 to, float seconds) {
    return FromPresent(
               to, seconds, [&node] { return node.LocalPosition(); },
               [&node](Vec3 value) { node.SetLocalPosition(value); })
        .SetTarget(node);
}
Tween& Tween::MoveAnchored(RectTransform& rect, Vec2 to, float seconds) {
    return FromPresent(
               to, seconds, [&rect] { return rect.AnchoredPosition(); },
               [&rect](Vec2 value) { rect.SetAnchoredPosition(value); })
        .SetTarget(rect.GetNode());
}
Tween& Tween::Scale(Node& node, Vec3 to, float seconds) {
    return FromPresent(
               to, seconds, [&node] { return node.LocalScale(); }, [&node](Vec3 value) { node.SetLocalScale(value); })
        .SetTarget(node);
}
Tween& Tween::Value(std::function<float()> get, std::function<void(float)> set, float to, float seconds) {
    return FromPresent(to, seconds, std::move(get), std::move(set));
}
