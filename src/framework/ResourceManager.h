#pragma once
#include <string_view>

#include "engine/Node.h"
#include "engine/Value.h"
#include "framework/Singleton.h"

// Makes scene objects from templates, and finds assets, by path.
class ResourceManager : public Singleton<ResourceManager> {
public:
    Node* LoadSceneObject(std::string_view path);  // a new copy, without parent; throws when there is no template
    const Value* LoadObject(std::string_view path) const;  // null when there is none
    void Release() {}                                      // assets are small tables: they stay
};
