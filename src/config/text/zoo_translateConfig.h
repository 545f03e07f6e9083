#pragma once
#include "config/text/translateConfig.h"

// The texts of the zoo and of the cross-road game. Some of their ids are those of other texts in the bath house.
struct zoo_translateConfig : ConfigTable<zoo_translateConfig, translateCell> {
    static constexpr std::string_view Name = "zoo_translateConfig";
};
