#pragma once
#include <fmt/format.h>

#include <stdexcept>
#include <string>

#include "engine/Scene.h"

// An object that the stage scene must have.
inline Node& RequiredObject(const std::string& path) {
    Node* found = Scene::Get().Find(path);
    if (!found) throw std::runtime_error(fmt::format("the stage has no object {}", path));
    return *found;
}
