/*
 * Calls the platform managers on entering and at once raises the flag that lets the machine go on
 * to the next step, so this step waits for no answer.
 */
#include "shell/StateServerForGame.h"

#include "engine/App.h"
#include "engine/Log.h"
#include "engine/Platform.h"
#include "platform/PublishManager.h"
#include "platform/TAManager.h"

void StateServerForGame::Enter(int preStateName) {
    FSMState::Enter(preStateName);
    PublishManager::GetInstance();
    TAManager::TAUserSet();
    isToStateLoadOrg = true;
}

void StateServerForGame::OnServiceRequestSuccess(int, const Corvane::Common::SysConfig::Result& result) {
    if (!Platform::OpenPage(result.downloadUrl)) {
        Log::Warning("version {} has no page that can be opened", result.version);
        isToStateLoadOrg = true;
        return;
    }
    Log::Error("version {} is at {}", result.version, result.downloadUrl);
    // Quitting is left to a routine that waits for the end of the frame, so the caller can still
    // finish its work.
    RunRoutine::Run(CoOnServiceRequestSuccess());
}

Routine StateServerForGame::CoOnServiceRequestSuccess() {
    co_await EndOfFrame();
    App::Get().Quit();
}
