#pragma once
#include <string>
#include <unordered_map>

#include "framework/SceneObjectPool.h"
#include "framework/Singleton.h"

// One pool for each effect path, made on first use.
class AutoPoolManager : public Singleton<AutoPoolManager> {
public:
    SceneObjectPool& GetPool(const std::string& path);
    void Release();

private:
    std::unordered_map<std::string, SceneObjectPool> poolDict;
};
