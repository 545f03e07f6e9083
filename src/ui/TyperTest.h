#pragma once
#include "engine/Component.h"
#include "engine/Fields.h"

// Types the text of its node, one letter after the other.
class TyperTest final : public Component {
public:
    float charsPerSeconds = 0.2f;  // hundredths of a second for a letter; at most one comes in a frame
    FIELDS(TyperTest, charsPerSeconds)
    void FinishTyperEffect();
    void Update() override;

    // Nobody calls these yet.
    void TyperEffect();  // begins

private:
    float Period() const;

    std::string content;
    float timer = 0;
    size_t currentPos = 0;  // in its bytes
    bool isActive = false;
};
