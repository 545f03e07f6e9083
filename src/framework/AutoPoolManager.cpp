/*
 * Makes a pool when its path is first asked for and keeps it until Release.
 */
#include "framework/AutoPoolManager.h"

#include "framework/ResourceManager.h"

SceneObjectPool& AutoPoolManager::GetPool(const std::string& path) {
    const auto known = poolDict.find(path);
    if (known != poolDict.end()) return known->second;
    // Loaded before the entry exists, so a throwing load leaves no seedless pool.
    Node* seed = ResourceManager::GetInstance().LoadSceneObject(path);
    SceneObjectPool& pool = poolDict[path];
    pool.SetSeed(seed);
    return pool;
}

void AutoPoolManager::Release() {
    for (auto& [path, pool] : poolDict) pool.RecoveryAll();
    poolDict.clear();
}
