/*
 * Lays out the lanes of a road and clears the shared stage model, wholly of entities or of animals
 * alone.
 */
#include "crossroad/CrossRoadModelManager.h"

#include "engine/Chance.h"
#include "framework/EntityManager.h"

void RoadModel::AddCrossRoad(int numRoad, Vec3 center, Vec3 size, const CrossRoad& cars, float carStartOffsetX) {
    for (int i = 0; i < numRoad; i++) {
        CrossRoad lane = cars;
        const bool isToLeft = Chance::Rules().Range(0.1f, 1) > 0.5f;
        const float side = isToLeft ? 1.0f : -1.0f;
        // The lanes share the depth evenly: two lanes on a road 8 deep have their middles at -2
        // and +2 from the center.
        const Vec3 middle = center + Vec3(0, 0, size.z * ((float(i) + 0.5f) / float(numRoad) - 0.5f));
        lane.roadDir = isToLeft ? RoadDir::RightToLeft : RoadDir::LeftToRight;
        lane.startPos = middle + Vec3(side * carStartOffsetX, 0, 0);
        lane.endPos = middle - Vec3(side * size.x / 2, 0, 0);
        crossRoadList.push_back(lane);
    }
}

// The points must differ in y, as that difference divides.
float RoadModel::GetXInLineByY(float y, Vec2 p1, Vec2 p2) { return (y - p1.y) * (p2.x - p1.x) / (p2.y - p1.y) + p1.x; }

void CrossRoadModelManager::Release_NoRoad() {
    EntityManager::GetInstance().Release();
    // The list holds bare pointers to the entities just released, so it goes with them.
    animalTeamModel = {};
}

void CrossRoadModelManager::Release_Load_Restart() {
    EntityManager::GetInstance().Release(EntityFuncType::Animal_LittleGame);
    animalTeamModel = {};
}
