#pragma once

class BathPlayerData;

// Makes a save playable that was damaged or edited: numbers outside the tables are brought back inside, and what the
// tables don't know is dropped. Throws when the stage that is played can't be told or is missing.
void CheckSave(BathPlayerData& player);

// The same for a save that no whole one can replace: what is missing of its stage begins anew.
void MendSave(BathPlayerData& player);
