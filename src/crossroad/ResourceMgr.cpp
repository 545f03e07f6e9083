/*
 * Joins folder and name into one path, and looks it up before a node is built from it.
 */
#include "crossroad/ResourceMgr.h"

#include "engine/Log.h"
#include "framework/ResourceManager.h"

const Value* ResourceMgr::Find(std::string_view folder, std::string_view name, std::string_view kind) {
    const Value* found = ResourceManager::GetInstance().LoadObject(fmt::format("{}{}", folder, name));
    if (!found) Log::Error("{}不存在:{}", kind, name);
    return found;
}

Node* ResourceMgr::New(std::string_view folder, std::string_view name, std::string_view kind) {
    // A missing name is logged by Find and ends here, before anything is built.
    if (!Find(folder, name, kind)) return nullptr;
    return ResourceManager::GetInstance().LoadSceneObject(fmt::format("{}{}", folder, name));
}

const Value* ResourceMgr::LoadSprite(std::string_view path) {
    const Value* sprite = ResourceManager::GetInstance().LoadObject(path);
    // Having a size is what marks a sprite; null is tested first, as it can't be indexed.
    return sprite && (*sprite)["size"] ? sprite : nullptr;
}
