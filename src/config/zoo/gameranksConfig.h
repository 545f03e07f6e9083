#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// The teams of the cross-road game.
struct gameranksCell {
    std::vector<int> ranksanimalid;  // keys of animalupConfig, the leader first; some have no row there

    FIELDS(gameranksCell, ranksanimalid)
};

struct gameranksConfig : ConfigTable<gameranksConfig, gameranksCell> {
    static constexpr std::string_view Name = "gameranksConfig";
};
