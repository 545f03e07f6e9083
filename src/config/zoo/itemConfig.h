#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

enum class ItemType {
    Diamond = 1,
    Coin = 2,
    Buff = 3,
    Star = 4,
    Heart = 5,
    GeniusPoint = 6,
};

enum class ItemUse {
    Get_Effective = 1,  // at once
    Use_Effective = 2,  // kept until it is used
};

// What the zoo can give to its player.
struct itemCell {
    ItemType itemtype{};
    std::string nametranslate;
    std::string nameremarks;
    std::string icon;
    std::string model;
    int quality = 0;
    std::string desctranslate;
    BigInt itemval;  // amount; of a buff its id
    ItemUse use{};

    FIELDS(itemCell, itemtype, nametranslate, nameremarks, icon, model, quality, desctranslate, itemval, use)
};

struct itemConfig : ConfigTable<itemConfig, itemCell> {
    static constexpr std::string_view Name = "itemConfig";
};
