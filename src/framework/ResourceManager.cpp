/*
 * Looks assets up by path in the application's store and either hands out the entry itself or
 * builds a node from it. Plain lookups return null for a missing asset, while building a node and
 * the typed loaders throw.
 */
#include "framework/ResourceManager.h"

#include <fmt/format.h>

#include "engine/App.h"
#include "framework/RunRoutine.h"

Node* ResourceManager::LoadSceneObject(std::string_view path) {
    const Value* seed = LoadObject(path);
    if (!seed) throw std::runtime_error(fmt::format("资源异常{},请确认该资源是否存在?", path));
    // The node is named after the last part of the path: "a/b" gives "b(Clone)". Without a slash,
    // npos + 1 wraps to 0 and the whole path is kept.
    return NodeBuilder::Build(*seed, std::string(path.substr(path.rfind('/') + 1)) + "(Clone)", nullptr);
}

const Value* ResourceManager::LoadObject(std::string_view path) const { return App::Get().Assets().Find(path); }

void ResourceManager::LoadObjectAsync(const std::string& path, Callback callback) {
    // For a loaded asset the callback runs before this returns.
    if (!App::Get().Assets().IsLoaded(path))
        RunRoutine::Run(CoLoadObjectAsync(path, std::move(callback)));
    else if (callback)
        callback(LoadObject(path));
}

// Both parameters are taken by value, as the caller's string may be gone when the routine resumes.
Routine ResourceManager::CoLoadObjectAsync(std::string path, Callback callback) {
    co_await NextFrame();
    const Value* asset = GetInstance().LoadObject(path);
    if (callback) callback(asset);
}

const Value& ResourceManager::LoadSpriteFromTemplate(std::string_view path) {
    const Value* sprite = GetInstance().LoadObject(path);
    // Having a size is what marks an entry as a sprite.
    if (!sprite || !(*sprite)["size"])
        throw std::runtime_error(fmt::format("资源异常{},请确认该资源是否存在或者是否是图片资源?", path));
    return *sprite;
}

const Value& ResourceManager::LoadAudioClipFromTemplate(std::string_view path) {
    const Value* clip = GetInstance().LoadObject(path);
    if (!clip || !(*clip)["tracks"]) throw std::runtime_error(fmt::format("资源异常{},请确认该资源是否存在?", path));
    return *clip;
}
