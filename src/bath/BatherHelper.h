#pragma once
#include <string_view>

#include "bath/EntityBather.h"

// Makes bathers and sends them on their ways.
namespace BatherHelper {
// A bather that is ready to walk, from the pools, in its first state.
EntityBather& Spawn(BatherState defaultState);
EntityBather& SpawnSpEnter();  // one of the first of a stage: it comes in near the changing room
float MoveSpeed();

// The name of a way. It is valid until the next name is asked for.
struct Way {
    std::string_view name;
    bool isReverse = false;
};
Way FindPath(int currBuildingID, int nextBuildingID);
std::string_view FindServiceInPath(int currBuildingID, int idx);
std::string_view FindServiceOutPath(int currBuildingID, int idx);

// Start a walk at the bather's own speed; with `isMoveToBegin` it is put on the first point.
void GodownPath(EntityBather& entity, Way way, bool isMoveToBegin);
void GodownPath(EntityBather& entity, std::string_view pathName, bool isMoveToBegin);
void GodownPath(EntityBather& entity, const std::vector<Vec3>& path, bool isMoveToBegin);

void ClearEntityBather(EntityBather& entity);  // when it leaves
}  // namespace BatherHelper
