#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

// How the program was asked to run, by the command line and by the first lines of a play.
struct Options {
    std::string game;     // which of the program's games; empty: its first
    int stage = 0;        // of a game that opens at any; 0: the next one of the save
    std::string saveDir;  // where the preferences live
    bool fresh = false;
    std::string save;      // a new game starts from this file
    std::string language;  // instead of the system's
    bool noTutorial = false, mute = false, headless = false, help = false, version = false;
    double seconds = 0;  // of play, then it ends; 0: never
    std::optional<uint64_t> seed;
    std::optional<int64_t> now;  // the wall clock at the start
    std::string ads = "ok";      // how the local advert answers: ok, fail or none
    std::string events;          // what the game tells of its player goes to this file, one JSON line each
    std::string play;            // the player's hands, from this file
    int fromLine = 0;            // where a play goes on that has started the program anew

    // Throws with a text for the player. The command line wins over the play.
    static Options Parse(const std::vector<std::string>& arguments);
    static std::string Help();
};
