#pragma once
#include <string>
#include <utility>
#include <vector>

#include "framework/messages/BathMessages.h"
#include "framework/messages/MessageListener.h"
#include "framework/Singleton.h"
#include "framework/TickBase.h"

// The frame of the game: messages, taps, modules, ticked pages. A pause stops the last two.
class GameManagerTick : public TickBase {
public:
    void Tick(int deltaTimeMS) override;
    void SetPause(bool on) { isPause = on; }

    void AddPage(const std::string& name, UIPage* page);
    void RemovePage(const std::string& name);
    void RemoveAllPages();

private:
    std::vector<std::pair<std::string, UIPage*>> tickedPages;  // null: left since the last tick
};

// Where the engine's frame enters the game. Builds the modules of a stage when it has loaded.
class GameManager : public SingletonComponent<GameManager>, public MessageListener {
public:
    void Awake() override;
    void Start() override;
    void Update() override;

    void Pause(bool isPause) { tickObj.SetPause(isPause); }  // the tutorial's
    void Run() { tickObj.Run(); }
    void Stop() { tickObj.Stop(); }
    void Tick(int deltaTimeMS) { tickObj.Tick(deltaTimeMS); }
    void UnLoadModule();
    void AddPageToTick(UIPage* page);
    void RemovePageFromTick(const std::string& pageName) { tickObj.RemovePage(pageName); }
    void RemoveAllTickPage() { tickObj.RemoveAllPages(); }

    // Nobody calls these yet.
    void Pause() { tickObj.Pause(); }  // and on again at the next call
    void Release();                    // hears nothing more, and lets modules and pages go

private:
    static void CheckPublish();
    void OnLoadZooSceneFinished();
    void OnUIMessage_AddToTick(const UIMessage_AddToTick& message);
    void OnUIMessage_RemoveFromTick(const MessageString& message);

    GameManagerTick tickObj;
};
