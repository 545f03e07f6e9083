/*
 * Builds a pool when its resource is first asked for and hands out the same one until Release; the
 * catalogue must be set before a new pool is needed.
 */
#include "framework/PoolManager.h"

#include "framework/Const.h"
#include "framework/ResourceManager.h"

SceneObjectPool& PoolManager::GetSceneObjectPool(int resID) {
    if (SceneObjectPool* known = IsBelongSceneObjectPool(resID)) return *known;
    Node* seed = ResourceManager::GetInstance().LoadSceneObject(Catalogue().GetTemplatePath(resID));
    seed->SetPosition(Const::Invisible_Postion);
    // Made after loading, so a template that fails to load leaves no pool without a seed.
    SceneObjectPool& pool = sceneObjectPools[resID];
    pool.SetSeed(seed);
    return pool;
}

SceneObjectPool* PoolManager::IsBelongSceneObjectPool(int resID) {
    const auto found = sceneObjectPools.find(resID);
    return found == sceneObjectPools.end() ? nullptr : &found->second;
}

void PoolManager::Release() {
    for (auto& [id, pool] : sceneObjectPools) pool.RecoveryAll();
    sceneObjectPools.clear();
}
