#pragma once
#include <unordered_map>

#include "framework/Resources.h"
#include "framework/SceneObjectPool.h"
#include "framework/Singleton.h"

// One pool of scene objects for each resource, made on first use.
class PoolManager : public Singleton<PoolManager> {
public:
    // Whoever owns the catalogue sets it, and takes it away again.
    static void SetCatalogue(const ResourceCatalogue* resources) { catalogue = resources; }
    static const ResourceCatalogue& Catalogue() { return *catalogue; }

    SceneObjectPool& GetSceneObjectPool(int resID);
    SceneObjectPool* IsBelongSceneObjectPool(int resID);  // null: not made yet
    void Release();

private:
    static inline const ResourceCatalogue* catalogue = nullptr;
    std::unordered_map<int, SceneObjectPool> sceneObjectPools;
};
