#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// The stages of the tutorial, as the save keeps them.
enum class GuideStage_Enum {
    Stage_1 = 1,
    Stage_2 = 2,
    Stage_3 = 3,
    Stage_4 = 4,
    Stage_5 = 5,
    Stage_6 = 6,
    Stage_7 = 7,
    Stage_8 = 8,
    Stage_9 = 9,
    Finish = 10,
};

// How a step shows and ends.
enum class GuideType_Enum {
    immediate = 1,         // text, then the next step
    delay = 2,             // text, then the next step waits for the game
    wait = 3,              // caption on black, then the next step
    waitEvent = 4,         // caption on black, then the next step waits for the game
    click = 5,             // a control to click
    sceneEvent = 6,        // a building to tap
    arriveEvent = 7,       // a customer reaches a building
    cameraFocus = 8,       // the camera moves
    clickDelay = 9,        // shows a control; the game ends the step
    jumpToNextGuide = 10,  // the camera moves, without an arrow
};

// What a step does when it begins, or what ends it.
enum class GuideEvent_Enum {
    Normal = 0,
    gameStop = 1,
    gameRun = 2,
    swimmingPool = 3,
    guideStageEnd = 4,
    NewStageGuide = 5,
    clickSceneArea = 6,
    CameraFocus = 7,
    ClickMore = 8,
    LaterEnterNextGuide = 9,
    CreateNewScene = 10,
    CheckOutFinish = 11,
};

// What happens once a step was closed.
enum class GuideTriggerEvent_Enum {
    Normal = 0,
    CameraFollow = 1,
    CameraFocus = 2,
    CameraFocusFollow = 3,
    SpawnBather = 4,
    GameStop = 5,
    GameRun = 6,
    swimmingPool = 7,
    CameraEnable = 8,
};

// Where the finger sits on a control.
enum class GuideArrowDir_Enum {
    None = 0,
    Up = 1,
    Down = 2,
    Left = 3,
    Right = 4,
};

// The steps of the tutorial, in the order of the script.
struct bath_guideCell {
    int stage = 0;
    int step = 0;
    std::string uiName;      // the page of the control to click
    std::string targetName;  // path of that control, or a building id
    int clickNum = 0;        // clicks that it takes, or -1
    int createValue = 0;     // the step is left out when this counter or building is there
    GuideArrowDir_Enum arrowDir{};
    GuideType_Enum guideType{};
    GuideEvent_Enum eventType{};
    GuideTriggerEvent_Enum triggerEventType{};
    std::string cameraPos;
    std::string guidetext;  // text key
    std::string des;
    float time = 0;  // seconds until a text closes by itself

    FIELDS(bath_guideCell, stage, step, uiName, targetName, clickNum, createValue, arrowDir, guideType, eventType,
           triggerEventType, cameraPos, guidetext, des, time)
};

struct bath_guideConfig : ConfigTable<bath_guideConfig, bath_guideCell> {
    static constexpr std::string_view Name = "bath_guideConfig";
};
