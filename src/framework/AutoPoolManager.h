#pragma once
#include <string>
#include <unordered_map>

#include "engine/Fifo.h"
#include "framework/SceneObjectPool.h"
#include "framework/SimpleParticle.h"
#include "framework/Singleton.h"

// One pool for each effect path, made on first use.
class AutoPoolManager : public Singleton<AutoPoolManager> {
public:
    SceneObjectPool& GetPool(const std::string& path);
    void Release();

private:
    std::unordered_map<std::string, SceneObjectPool> poolDict;
};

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
