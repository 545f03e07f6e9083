#pragma once
#include <string>
#include <string_view>

#include "engine/Ref.h"

class Animation;
class Node;

// The clip player of a model, whichever model that is at the moment.
class SimpleAnimation {
public:
    void Init(const Node* owner);  // the first player on it or below it
    bool IsBound() const { return animation; }
    void Play(std::string_view name);
    void Stop();
    void Release();
    const std::string& GetLastAnimName() const { return lastAnimName; }
    float GetClipLength(const std::string& name) const;
    bool GetAutoPlay() const;
    void SetAutoPlay(bool on);  // and starts the default clip, or stops all
    void SetAnimSpeed(const std::string& name, float speed);

    // Nobody calls these yet.
    void Init(Animation* newAnimation);
    bool IsRunning() const;
    void SetAnimLoop(const std::string& name);

private:
    Animation& Bound() const;  // throws when there is none
    Ref<Animation> animation;
    std::string lastAnimName;
};
