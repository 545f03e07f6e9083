#pragma once
#include "config/zoo/parkingConfig.h"
#include "framework/messages/BathMessages.h"
#include "shell/GameModule.h"
#include "zoo/EntityVisitorCar.h"

// The car park. It sends a car with a visitor as often as the zoo has drawn people to it, first to the spaces before
// the zoo, then below the ground; and it tells those who leave which car takes them. It doesn't remember who came in
// which: the counts are all that matters.
class ParkingCenter : public GameModule {
public:
    using GameModule::GameModule;
    void Init() override;
    void Tick(int deltaTimeMS) override;

    // The greenery that goes with a level of the park.
    static void LoadParkingScene(int idx, bool isCelebrated);
    static int FindLevelRangIndex(int level);

    int enterCarSpawnInterval = 0;  // milliseconds between two cars
    int numMaxParking = 0;

    // What the levels are worth and cost. A level of -1 is the one in the save of the current scene.
    static int GetParkingSpace(int level);
    static int GetGroundParkingNumber(int level);

    // Expected levels, which the costs follow.
    static int ParkingEnterCarSpawnExpectLevel(int level) { return 12 * level - 11; }
    static int ParkingSpaceExpectLevel(int level);
    static int ParkingProfitExpectLevel(int level) { return level; }

    // What the level after this one costs; the last: so many.
    static BigInt GetUpGradeEnterCarSpawnConsumption(int level);
    static BigInt GetUpGradeNumberConsumption(int level);
    static BigInt GetUpGradeParkingProfitConsumption(int level);
    static BigInt GetUpGradeParkingProfitConsumption(int level, int changeNumber);

    // Nobody calls these yet.
    // What the levels are worth, too. With a second argument: how much more after so many levels.
    static float GetParkingEnterCarSpawn_UI(int level);
    static int GetParkingEnterCarSpawn(int level);
    static float GetParkingEnterCarSpawn(int level, int getUpLevel);
    static int GetOtherSceneParkingEnterCarSpawn(int sceneID);
    static int GetParkingSpace(int level, int getUpLevel);
    static int GetParkingProfit(int level);  // percent that it adds to all incomes
    static int GetParkingProfit(int level, int getUpLevel);

private:
    void TickEnterCar(int deltaTimeMS);
    void SpawnVisitorCar(EntityFuncType entityFuncType);
    void SpawnInGroundParkingCar(ParkingSpace& space);
    void ShowLeftParkingNum(int change);
    void FollowPens();

    void OnLetGroundParingCarLeave(const MessageGroundParkingSpace& space);
    void OnVisitorWhereLeaveFromApply(const VisitorWhereLeaveFromApply& visitor);
    void OnParkingCarInGroundParking(const MessageGroundParkingSpace& space);
    void OnArrivedRightAngle(const MessageArrivedEx& message);
    void OnSpawnVisitorCarLeaveZoo();
    void OnDirectMinusOneUnderParkingNum();
    void OnBroadcastParkingSpaceLevelOfPlayerData(const BroadcastValueOfPlayerData& message);

    GroundParking groundParking;
    int enterCarAccumulativeTime = 0;
    bool isSpawnEnterCar = false;  // one was sent: the first comes at once
    // Cars of visitors who are in the zoo.
    int numGroundParkingCar = 0;
    int numUnderParkingCar = 0;
    int numShowParking = 0;  // free spaces on the sign
};

// What really comes and parks follows the number of open pens.
struct PenguinParkingCenter {
    static int GetNumOpenLittleZoo(int sceneID);
    static int GetParkingSpace(int sceneID);
    static int GetEnterCarSpawnInterval(int sceneID);  // milliseconds
    static int GetGroundParkingNumber();
};
