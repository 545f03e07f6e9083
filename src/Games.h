#pragma once
#include <string_view>

// What this program is made of, for main() and for tests. Called once in a run, before the first scene is loaded: names
// the games' components and places for the asset files, and chooses the game that opens.
void RegisterGames(std::string_view game = {}, int stage = 0);
