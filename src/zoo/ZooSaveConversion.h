#pragma once

class PlayerData;

// Brings a save of an earlier version to its present form: levels and animals of the single scene go to the records by
// scene, the single balance to the wallet, and the animals of all scenes to one list. What is there already stays.
void ConvertZooSave(PlayerData& playerData);
