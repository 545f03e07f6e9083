#pragma once
#include "config/zoo/parkingConfig.h"

// The car park. A level of -1 is the one in the save of the current scene.
class ParkingCenter {
public:
    static float GetParkingEnterCarSpawn_UI(int level);
    static int GetParkingEnterCarSpawn(int level);
    static float GetParkingEnterCarSpawn(int level, int getUpLevel);  // how much more after so many levels
    static int GetOtherSceneParkingEnterCarSpawn(int sceneID);
    static int GetParkingSpace(int level);
    static int GetParkingSpace(int level, int getUpLevel);
    static int GetGroundParkingNumber(int level);
    static int GetParkingProfit(int level);  // percent that it adds to all incomes
    static int GetParkingProfit(int level, int getUpLevel);

    // Expected levels, which the costs follow.
    static int ParkingEnterCarSpawnExpectLevel(int level) { return 12 * level - 11; }
    static int ParkingSpaceExpectLevel(int level);
    static int ParkingProfitExpectLevel(int level) { return level; }

    // What the level after this one costs; the last: so many.
    static BigInt GetUpGradeEnterCarSpawnConsumption(int level);
    static BigInt GetUpGradeNumberConsumption(int level);
    static BigInt GetUpGradeParkingProfitConsumption(int level);
    static BigInt GetUpGradeParkingProfitConsumption(int level, int changeNumber);
};

// What really comes and parks follows the number of open pens.
struct PenguinParkingCenter {
    static int GetNumOpenLittleZoo(int sceneID);
    static int GetParkingSpace(int sceneID);
    static int GetEnterCarSpawnInterval(int sceneID);  // milliseconds
    static int GetGroundParkingNumber();
};
