/*
 * Forwards playback to the bound player and remembers the last clip asked for, so that stopping
 * can rewind it. Most calls go through Bound, which throws without a player. Stop, Release and
 * IsRunning accept the unbound state.
 */
#include "framework/SimpleAnimation.h"

#include <fmt/format.h>

#include "engine/Animation.h"
#include "engine/Node.h"

void SimpleAnimation::Init(const Node* owner) { animation = owner->GetInChildren<Animation>(true); }
void SimpleAnimation::Init(Animation* newAnimation) { animation = newAnimation; }

void SimpleAnimation::Play(std::string_view name) {
    // Stored before the attempt, so the name stays even when playing throws.
    lastAnimName = name;
    try {
        Bound().Play(name);
    } catch (const std::exception& error) {
        // Bound's own exception lands here too; the two texts tell a missing player from a clip
        // that failed.
        if (!animation) throw std::runtime_error(fmt::format("animation == null {}, {}", name, error.what()));
        throw std::runtime_error(
            fmt::format("animation != null {}, {}, {}", animation->GetNode().Name(), name, error.what()));
    }
}

Animation& SimpleAnimation::Bound() const {
    if (!animation) throw std::runtime_error("this model has no clips");
    return *animation;
}

void SimpleAnimation::Stop() {
    if (!animation) return;
    animation->Stop();
    if (!lastAnimName.empty()) animation->Rewind(lastAnimName);
}

void SimpleAnimation::Release() {
    // Has to come first: it needs the player and the name that are cleared next.
    Stop();
    animation = nullptr;
    lastAnimName.clear();
}

bool SimpleAnimation::IsRunning() const { return animation && animation->IsPlaying(); }
float SimpleAnimation::GetClipLength(const std::string& name) const { return name.empty() ? 0 : Bound().Length(name); }
void SimpleAnimation::SetAnimSpeed(const std::string& name, float speed) { Bound().SetSpeed(name, speed); }
void SimpleAnimation::SetAnimLoop(const std::string& name) { Bound().SetLoop(name); }

bool SimpleAnimation::GetAutoPlay() const { return Bound().PlaysAutomatically(); }
void SimpleAnimation::SetAutoPlay(bool on) {
    Bound().SetPlaysAutomatically(on);
    // Bound has thrown by now if there is no player, so the reference can be used directly.
    if (on)
        Play(animation->DefaultClip());
    else
        animation->Stop();
}
