#pragma once
#include "engine/Component.h"
#include "engine/Fields.h"

struct LogEntry;

enum class RunTimeLoaderType { Game = 1, Editor = 2 };  // there is no editor in this build

// Starts everything: the first component of the boot scene. Later it saves the game in every half minute of play and
// when the player leaves, and asks for the offline income when the player comes back.
class LoadingMgr : public Component {
public:
    bool isUsedData = false;     // false: every start is a new game
    bool isExcuteGuide = false;  // the tutorial runs
    bool isExceptionQuit = false;
#ifdef BATH_DEBUG
    bool isShowException = true;
#else
    bool isShowException = false;
#endif
    int language = 6;
    bool isUsedlanguage = true;  // `language` instead of the system's
    RunTimeLoaderType runTimeLoaderType = RunTimeLoaderType::Game;
    bool debugCamera = false;  // the zoo's camera zooms without limits
    FIELDS(LoadingMgr, isUsedData, isExcuteGuide, isExceptionQuit, isShowException, language, isUsedlanguage,
           runTimeLoaderType, debugCamera)
    static LoadingMgr* Inst() { return instance; }
    bool isRunning = false;                     // from the game manager's first frame on
    static inline bool isGuideRefused = false;  // by the player: the tutorial ends for good in this save

    void StartGame();  // once a run, when the splash is over

    void Awake() override;
    void Start() override;
    void Update() override;
    void OnDestroy() override;
    void OnApplicationPause(bool pause) override;
    void OnApplicationFocus(bool focus) override;
    void OnApplicationQuit() override;

private:
    void OnLogCallback(const LogEntry& entry) const;
    void OnAway(bool away) const;
    static void TellOfSave();
    static inline LoadingMgr* instance = nullptr;
    bool isStartGame = false;
    float unsavedSeconds = 0;
};
