#include "shell/SceneMgr.h"

#include "engine/App.h"
#include "engine/AssetFiles.h"
#include "framework/ExtendTool.h"
#include "shell/LoadingMgr.h"

SceneMgr& SceneMgr::Inst() { return *ExtendTool::AddMissingComponent<SceneMgr>(LoadingMgr::Inst()->GetNode()); }

void SceneMgr::LoadSceneAsync(const std::string& sceneName, std::function<void()> callback,
                              std::function<void(float)> progress) {
    Routines::Start(GetNode(), Load(sceneName, std::move(callback), std::move(progress)));
}

// A stage that can't be loaded would leave the player before the loading page for good.
Routine SceneMgr::Load(std::string sceneName, std::function<void()> callback, std::function<void(float)> progress) try {
    AssetFiles& assets = App::Get().Assets();
    const std::string asset = "scenes/" + sceneName;
    // Without a window nobody sees a long frame, and the same play must take the same frames.
    if (!App::Get().IsHeadless()) assets.Prepare(asset);
    while (assets.IsComing(asset)) co_await NextFrame();
    const auto request = App::Get().LoadScene(sceneName);
    while (!request->done) {
        if (progress) progress(request->progress);
        co_await NextFrame();
    }
    activeScene = sceneName;
    if (callback) callback();
} catch (const std::exception& e) {
    App::Get().Fail(e.what());
}
