#pragma once

class PlayerData;

// Makes a save playable that was damaged or edited, for the zoo and the cross-road game: numbers outside the tables are
// brought back inside, and what the tables don't know is dropped.
void CheckZooSave(PlayerData& playerData);
