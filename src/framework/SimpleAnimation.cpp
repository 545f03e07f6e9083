#include "framework/SimpleAnimation.h"

#include <fmt/format.h>

#include "engine/Animation.h"
#include "engine/Node.h"

void SimpleAnimation::Init(const Node* owner) { animation = owner->GetInChildren<Animation>(true); }
void SimpleAnimation::Init(Animation* newAnimation) { animation = newAnimation; }

void SimpleAnimation::Play(std::string_view name) {
    lastAnimName = name;
    if (!animation) throw std::runtime_error(fmt::format("animation == null {}", name));
    animation->Play(name);
}

void SimpleAnimation::Stop() {
    if (!animation) return;
    animation->Stop();
    if (!lastAnimName.empty()) animation->Rewind(lastAnimName);
}

void SimpleAnimation::Release() {
    Stop();
    animation = nullptr;
    lastAnimName.clear();
}

bool SimpleAnimation::IsRunning() const { return animation && animation->IsPlaying(); }
float SimpleAnimation::GetClipLength(const std::string& name) const {
    return name.empty() ? 0 : animation->Length(name);
}
void SimpleAnimation::SetAnimSpeed(const std::string& name, float speed) { animation->SetSpeed(name, speed); }
void SimpleAnimation::SetAnimLoop(const std::string& name) { animation->SetLoop(name); }
