/*
 * Makes a pool the first time a resource id is asked for and hands out the same one afterwards. A
 * reference to a pool outlives the adding of others, but not Release, which clears the map.
 */
#include "shell/PoolManager.h"

#include "framework/Const.h"
#include "framework/ResourceManager.h"
#include "shell/GlobalDataManager.h"
#include "shell/LogicTables.h"

SceneObjectPool& PoolManager::GetSceneObjectPool(int resID) {
    if (SceneObjectPool* known = IsBelongSceneObjectPool(resID)) return *known;
    const resourceCell* cell = resourceConfig::getInstace().getCell(resID);
    if (!cell) throw std::out_of_range(fmt::format("资源表没有这个资源 {}", resID));
    if (cell->loadtype != 1) throw std::out_of_range(fmt::format("没有这种加载类型{}", cell->loadtype));
    Node* seed = ResourceManager::GetInstance().LoadSceneObject(cell->templatepath);
    seed->SetPosition(Const::Invisible_Postion);
    // The entry is made only after the seed has loaded, so a load that throws leaves no pool
    // without a seed to be found later.
    SceneObjectPool& pool = sceneObjectPools[resID];
    pool.SetSeed(seed);
    return pool;
}

SceneObjectPool& PoolManager::GetGetRandomPool(ResType resType) {
    return GetSceneObjectPool(GlobalData().logicTableResource->GetRandomRes(resType));
}

SceneObjectPool* PoolManager::IsBelongSceneObjectPool(int resID) {
    const auto found = sceneObjectPools.find(resID);
    return found == sceneObjectPools.end() ? nullptr : &found->second;
}

void PoolManager::Release() {
    for (auto& [id, pool] : sceneObjectPools) pool.RecoveryAll();
    sceneObjectPools.clear();
}
