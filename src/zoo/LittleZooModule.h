#pragma once
#include "config/zoo/buildupConfig.h"
#include "zoo/ZooBuildingData.h"

// The pens. What they cost and bring by the older scheme, in which a pen has levels for its tickets, its seats and its
// visits, counts the levels from 1.
class LittleZooModule {
public:
    static BigInt AddNewPenguinLittleZooCoin(int littleZooID);  // the price of opening it

    // What it costs to reach a level.
    static BigInt GetUpGradeConsumption(int littleZooID, int level);  // of tickets
    static BigInt GetUpGradeVisitorLocationLevelConsumption(int littleZooID, int level);
    static BigInt GetUpGradeEnterVisitorSpawnLevelConsumption(int littleZooID, int level);

    // What a visit pays.
    static BigInt GetlittleZooShowExpenditure(int littleZooID, int level);  // as it is shown before the pen opens
    static BigInt GetLittleZooPrice(int littleZooID, int level, bool isNeedMulBuff);
    static BigInt GetLittleZooPrice(int littleZooID, int level,
                                    int changeNumber);                   // how much more after so many levels
    static BigInt GetLevelAddition(const buildupCell& cell, int level);  // the factor of the bands so far
    static float GetLittleZooBaseTollPrice(int level) { return float(level) * 0.1f + 0.9f; }

    // Expected levels, which the costs follow.
    static int GetUpLittleZooPriceExpectLevel(int littleZooID, int level);
    static int GetUpGradeVisitorLocationExpectLevel(int littleZooID, int level);
    static int GetUpVisitDurationExpectLevel(int littleZooID, int level);
    static int GetAnimalExpectLevel(int animalID);

    // Visits and seats. The forms with a last argument: how much more after so many levels.
    static float GetVisitDurationMS(int littleZooID, int level);
    static float GetVisitDurationMS(int littleZooID, int level, int getUpLeve);
    static float GetComeVisitorSpeedCD(int littleZooID, int level);
    static float GetLittleZooVisitorNumberMS(int littleZooID, const LittleZooModuleDataMSS& pen);
    static int OpenVisitPosNumber(int littleZooID, int level);
    static int OpenVisitPosNumber(int littleZooID, int level, int getUpLevel);

    static float GetAllAnimalsBuff();  // what the animals of the player add to all incomes
    static int GetAnimalsBuff(int animalID);
    static int GetAnimalUpLevelPriceFormula();
    static int AddNewlittleZooCoin(int littleZooID);  // the stars that opening it once took
};
