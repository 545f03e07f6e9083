#pragma once
#include "config/text/translateConfig.h"

// Texts that translateConfig lacks or that read better here. They are asked first.
struct own_translateConfig : ConfigTable<own_translateConfig, translateCell> {
    static constexpr std::string_view Name = "own_translateConfig";
};
