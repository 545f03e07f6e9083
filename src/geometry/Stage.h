#pragma once

// The stage that is played (0 to 6). The shell sets it; look-ups of places and ways that name no stage answer for it.
void SetStage(int sceneID);
int CurrentStage();
