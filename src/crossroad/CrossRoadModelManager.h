#pragma once
#include <set>
#include <vector>

#include "engine/Vec.h"
#include "framework/SimpleParticle.h"
#include "framework/Singleton.h"

class EntityCrossRoadAnimal;

enum class RoadDir { LeftToRight, RightToLeft };

// A lane with its cars.
struct CrossRoad {
    Vec3 startPos{0}, endPos{0};
    RoadDir roadDir{};
    int spawnCarCDVal = 0;                   // milliseconds between two cars
    float minCarSpeed = 0, maxCarSpeed = 0;  // units a second
};

// The team walks towards +z, the cars drive along x.
struct RoadModel {
    std::vector<CrossRoad> crossRoadList;
    std::vector<Vec3> animalRoadSegment;  // the near edge of each road, before which the team waits
    Vec3 farEdge{0};                      // of the last road
    float spaceRoad = 0;                  // between two roads

    // The lanes share the cars' interval and speeds; each has its own direction.
    void AddCrossRoad(int numRoad, Vec3 center, Vec3 size, const CrossRoad& cars, float carStartOffsetX);

    // Nobody calls these yet.
    static float GetXInLineByY(float y, Vec2 p1, Vec2 p2);  // where the line through both is at this height
};

struct CrossRoadAnimalTeamModel {
    std::vector<EntityCrossRoadAnimal*> entityCrossRoadAnimalList;  // the leader first
    std::set<int> passedCurrRoadSet;                                // who has set out over the current road
    int currentRoad = 0;                                            // before which they stand
    int maxWaitRotateForward = 0;                                   // milliseconds of the leader's turn
    int numArrivedEndPoint = 0;

    bool IsArrived() const { return numArrivedEndPoint == int(entityCrossRoadAnimalList.size()); }
};

// The stage that is played. It goes with it.
class CrossRoadModelManager : public Singleton<CrossRoadModelManager> {
public:
    RoadModel roadModel;
    CrossRoadAnimalTeamModel animalTeamModel;
    int stageID = 0;
    Vec3 standardAnimalBoxSize{0};  // what an animal takes in the column
    std::vector<Vec3> endAnimalPos;
    Vec3 endAnimalTransferPos{0};  // where all pass on their way there
    Vec3 endPos{0};
    SimpleParticle endPosEffectSp;
    bool isCameraMoving = false;

    // Nobody calls these yet.
    void Release_NoRoad();        // cars and animals leave, the roads stay
    void Release_Load_Restart();  // only the animals do
};
