#pragma once
#include <map>
#include <memory>
#include <string>

#include "framework/messages/BathMessages.h"
#include "framework/Singleton.h"
#include "framework/TickBase.h"

class BathSceneClick;

// The frame of the game: messages, taps, modules, ticked pages. A pause stops the last two.
class GameManagerTick : public TickBase {
public:
    GameManagerTick();
    ~GameManagerTick() override;
    void Tick(int deltaTimeMS) override;
    void SetPause(bool on) { isPause = on; }

    std::map<std::string, UIPage*> tickedPages;

private:
    std::unique_ptr<BathSceneClick> sceneClicked;
};

// Where the engine's frame enters the game. Builds the modules of a stage when it has loaded.
class GameManager : public SingletonComponent<GameManager> {
public:
    void Awake() override;
    void Start() override;
    void Update() override;

    void Pause(bool isPause) { tickObj.SetPause(isPause); }  // the tutorial's
    void UnLoadModule();
    void AddPageToTick(UIPage* page);
    void RemovePageFromTick(const std::string& pageName) { tickObj.tickedPages.erase(pageName); }
    void RemoveAllTickPage() { tickObj.tickedPages.clear(); }

private:
    static void CheckPublish();
    static void BeginDay();
    static void LoadSceneModule();
    static void InitCameraData();
    void OnLoadZooSceneFinished(const Message&);
    void OnUIMessage_AddToTick(const Message& message);
    void OnUIMessage_RemoveFromTick(const Message& message);

    GameManagerTick tickObj;
    static inline int moduleOrderID = 0;
};
