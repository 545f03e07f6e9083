#pragma once
#include <string>

#include "engine/Fields.h"
#include "engine/Fifo.h"
#include "framework/SimpleParticle.h"

// Plays a pooled effect under a given parent and gives it back after a time.
class AutoPoolEff : public Component {
public:
    std::string resPath;
    float deathTime = 1;
    FIELDS(AutoPoolEff, resPath, deathTime)
    void PlayEff(Node* parent);

private:
    void BackToPool();
    SimpleParticle sp;
    Fifo<Ref<Node>> q;
};
