#include "framework/ResourceManager.h"

#include <fmt/format.h>

#include "engine/App.h"

Node* ResourceManager::LoadSceneObject(std::string_view path) {
    const Value* seed = LoadObject(path);
    if (!seed) throw std::runtime_error(fmt::format("资源异常{},请确认该资源是否存在?", path));
    return NodeBuilder::Build(*seed, std::string(path.substr(path.rfind('/') + 1)) + "(Clone)", nullptr);
}

const Value* ResourceManager::LoadObject(std::string_view path) const { return App::Get().Assets().Find(path); }
