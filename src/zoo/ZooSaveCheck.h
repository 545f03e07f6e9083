#pragma once

class PlayerZoo;

// Makes a zoo playable that was damaged or edited: numbers outside the tables are brought back inside, and what the
// tables don't know is dropped.
void CheckZooSave(PlayerZoo& zoo);
