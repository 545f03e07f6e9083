#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "framework/FSMMachine.h"
#include "framework/Singleton.h"

// The four steps of loading a stage, ticked by the loading page.
class FSMGameLoad : public FSMMachine {
public:
    int sceneID = 0;
};

class Game;

// Loads the stages of the game that is played: the first one at the start, the others when the player moves on.
class ZooGameLoader : public Singleton<ZooGameLoader> {
public:
    void Init();
    void Tick(int deltaTimeMS) { fsmLoad.Tick(deltaTimeMS); }
    void OpenLoadingPage(int sceneID);
    static std::vector<std::string> FirstAssets();  // that take long, as the save stands
    void Load();
    void LoadStage(int sceneID);  // behind the loading page
    void ChangeScene(int sceneID, bool isCheckCurrSceneID);
    void ChangeGame(std::unique_ptr<Game> next);  // opens it as a start does; this one is left as at a stage change
    void BackFromCrossRoad();                     // to the game that the program is about
    static inline std::function<std::unique_ptr<Game>()> home;  // makes that game
    void UnLoad();  // empties the house: before the next stage, and before the next run in one process

private:
    FSMGameLoad fsmLoad;
};
