#pragma once
#include <functional>
#include <string>
#include <string_view>

#include "engine/Node.h"
#include "engine/Routine.h"
#include "engine/Value.h"
#include "framework/Singleton.h"

// Makes scene objects from templates, and finds assets, by path.
class ResourceManager : public Singleton<ResourceManager> {
public:
    using Callback = std::function<void(const Value*)>;

    Node* LoadSceneObject(std::string_view path);  // a new copy, without parent; throws when there is no template
    const Value* LoadObject(std::string_view path) const;  // null when there is none
    void Release() {}                                      // assets are small tables: they stay

    // Nobody calls these yet.
    // An asset that was asked for before comes at once, another one in the next frame.
    void LoadObjectAsync(const std::string& path, Callback callback);
    // These throw when the asset is missing or something else.
    static const Value& LoadSpriteFromTemplate(std::string_view path);
    static const Value& LoadAudioClipFromTemplate(std::string_view path);

private:
    static Routine CoLoadObjectAsync(std::string path, Callback callback);
};
