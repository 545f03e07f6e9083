/*
 * Keeps the stage number for the whole program, 0 until set.
 */
#include "geometry/Stage.h"

namespace {
int currentStage = 0;
}

void SetStage(int sceneID) { currentStage = sceneID; }

int CurrentStage() { return currentStage; }
