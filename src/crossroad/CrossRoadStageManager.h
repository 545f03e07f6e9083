#pragma once
#include "engine/Fields.h"
#include "framework/messages/MessageListener.h"
#include "framework/Singleton.h"

struct crossroadstageCell;
class Collider;

// Builds a stage of the cross-road game from its row, and ends it when a car has hit somebody. The scene has one, with
// the measures of the game.
class CrossRoadStageManager : public SingletonComponent<CrossRoadStageManager>, public MessageListener {
public:
    float animalAnimSpeed = 1;
    float animalMoveSpeed = 5;       // units a second
    float animalAcceleration = 0.5;  // units a second, gained in a sixtieth of one
    float rotateSpeed = 10;          // degrees a second
    double waitRotateRatio = 0.01;
    float buttonClickLongPressTime = 0.3f;
    bool isCollision = true;
    float carStartOffsetX = 30;  // from the middle of the road
    FIELDS(CrossRoadStageManager, animalAnimSpeed, animalMoveSpeed, animalAcceleration, rotateSpeed, waitRotateRatio,
           buttonClickLongPressTime, isCollision, carStartOffsetX)

    void Awake() override;
    void OnDestroy() override;
    void Build();

    static const crossroadstageCell& Row();    // of the stage that is played
    static std::vector<int> GetAnimaelList();  // the models of the team

    // Nobody calls these yet.
    void Load_Restart();  // a new team before the same roads, on which the cars drive on

private:
    void LoadRoad();
    static void LoadEndPos();
    static void OnLoadAnimal();  // and shows them
    void OnGetCrossRoadGameFailure();
    void ShowFailPage();
};
