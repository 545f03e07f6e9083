#pragma once
#include <unordered_map>

#include "config/bath/resourceConfig.h"
#include "framework/SceneObjectPool.h"
#include "framework/Singleton.h"

// One pool of scene objects for each row of the resource table, made on first use.
class PoolManager : public Singleton<PoolManager> {
public:
    SceneObjectPool& GetSceneObjectPool(int resID);
    SceneObjectPool& GetGetRandomPool(ResType resType);
    SceneObjectPool* IsBelongSceneObjectPool(int resID);  // null: not made yet
    void Release();

private:
    std::unordered_map<int, SceneObjectPool> sceneObjectPools;
};
