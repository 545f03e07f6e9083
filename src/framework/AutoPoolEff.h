#pragma once
#include <string>

#include "engine/Fifo.h"
#include "framework/SimpleParticle.h"

// Plays a pooled effect under a given parent and gives it back after a time.
class AutoPoolEff : public Component {
public:
    std::string resPath;
    float deathTime = 1;
    template <class V>
    static void Fields(V& v) {
        v("resPath", &AutoPoolEff::resPath);
        v("deathTime", &AutoPoolEff::deathTime);
    }
    void PlayEff(Node* parent);

private:
    void BackToPool();
    SimpleParticle sp;
    Fifo<Ref<Node>> q;
};
