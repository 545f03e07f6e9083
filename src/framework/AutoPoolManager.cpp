#include "framework/AutoPoolManager.h"

#include "framework/ResourceManager.h"

SceneObjectPool& AutoPoolManager::GetPool(const std::string& path) {
    const auto known = poolDict.find(path);
    if (known != poolDict.end()) return known->second;
    Node* seed = ResourceManager::GetInstance().LoadSceneObject(path);
    SceneObjectPool& pool = poolDict[path];
    pool.SetSeed(seed);
    return pool;
}

void AutoPoolManager::Release() {
    for (auto& [path, pool] : poolDict) pool.RecoveryAll();
    poolDict.clear();
}

void AutoPoolEff::PlayEff(Node* parent) {
    Node* effect = AutoPoolManager::GetInstance().GetPool(resPath).New();
    effect->SetParent(parent, Node::Keep::Local);
    q.Push(effect);
    sp.Init(effect);
    sp.Play();
    Invoke(&AutoPoolEff::BackToPool, deathTime);
}

void AutoPoolEff::BackToPool() {
    if (q.IsEmpty()) return;
    // An effect that went with its stage has no pool to go back to.
    if (Node* effect = q.Pop()) AutoPoolManager::GetInstance().GetPool(resPath).Delete(effect);
    sp.UnInit();
}
