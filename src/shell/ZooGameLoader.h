#pragma once
#include "framework/FSMMachine.h"
#include "framework/Singleton.h"

// The four steps of loading a stage, ticked by the loading page.
class FSMGameLoad : public FSMMachine {
public:
    int sceneID = 0;
};

// Loads stages: the first one at the start, the others when the player moves on.
class ZooGameLoader : public Singleton<ZooGameLoader> {
public:
    void Init();
    void Tick(int deltaTimeMS) { fsmLoad.Tick(deltaTimeMS); }
    void OpenLoadingPage(int sceneID);
    void Load();
    void ChangeScene(int sceneID, bool isCheckCurrSceneID);
    void BackFromCrossRoad();  // to the bath house's own stage
    void UnLoad();             // empties the house: before the next stage, and before the next run in one process

private:
    FSMGameLoad fsmLoad;
};
