#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/Hands.h"
#include "engine/Options.h"

struct PlayedGame {
    std::string title;
    std::string saveKey;  // the preference that --fresh and --save replace
};

// What main() runs: reads the options, opens preferences and app, and plays until the player or the play ends it.
struct Program {
    std::string firstScene;
    std::function<PlayedGame(const Options&)> game;  // that was asked for
    std::function<void(const Options&)> prepare;     // registers the components and hands on the game's own options
    std::function<std::vector<std::string>()> soon;  // assets that the game begins with
    std::function<std::string(const std::string& key, const std::string& about)> text;  // in the player's language
    HandsView view;

    int Run(int count, char** arguments) const;  // the exit status

private:
    int Play(const Options& options, const std::vector<std::string>& arguments) const;
    void ReplaceSave(const Options& options) const;
};
