#pragma once
#include "engine/Routine.h"
#include "engine/Vec.h"
#include "framework/messages/ZooMessages.h"
#include "shell/GameModule.h"

struct missionCell;

// The missions of a zoo scene, one after another: counts what the current one asks for, and pays it when its player
// claims it (GuideTaskActionButtonClick). GuideMissionStateChanged tells a page that shows it.
class GuideMissionModule : public GameModule {
public:
    using GameModule::GameModule;
    void Init() override;
    void Release() override;

    // Nobody calls these yet.
    // They are for such a page.
    static void PostionSceneTo(Vec3 worldPos);  // leaves room for it below
    static bool IsOnlyMainPageShowing();
    static void CloseOthersPageAndTaskPanel();

private:
    void ReceiveTask(int taskId);
    void NextTask(int taskId);
    void ReceiveRewardForTask(int taskId);
    Routine AfterTaskRewardReceived();
    void SetProgress(int progress);

    void OnBuildingLevelup(const BuildingLevelup& building);
    void OnBroadcastOpenNewLittleZoo();
    void OnVisitorReceiveComplete(const VisitorReceiveComplete& visit);
    void OnAdWatchComplete(const AdWatchComplete& advert);
    void OnTaskActionButtonClick();
    void OnBuildingUnlock(const BuildingUnlock& building);

    RoutineRef reward;  // until the next mission comes
};
