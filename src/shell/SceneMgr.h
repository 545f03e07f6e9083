#pragma once
#include <functional>
#include <string>

#include "engine/Component.h"
#include "engine/Routine.h"

// Loads a scene in place of all loaded ones, and tells how far it is. Lives on the boot object.
class SceneMgr : public Component {
public:
    static SceneMgr& Inst();
    void LoadSceneAsync(const std::string& sceneName, std::function<void()> callback,
                        std::function<void(float)> progress);

    // Nobody calls these yet.
    const std::string& CurAcitveSceneName() const { return activeScene; }  // empty until one was loaded here

private:
    Routine Load(std::string sceneName, std::function<void()> callback, std::function<void(float)> progress);
    std::string activeScene;
};
