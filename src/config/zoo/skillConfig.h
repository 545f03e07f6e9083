#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// Skills of keepers and animals, which the zoo doesn't use yet.
struct skillCell {
    std::string skillname;
    int type = 0;
    int quality = 0;
    int buffid = 0;
    std::string icon;
    std::string desc;
    std::string parameter;
    int cdtime = 0;
    int target = 0;

    FIELDS(skillCell, skillname, type, quality, buffid, icon, desc, parameter, cdtime, target)
};

struct skillConfig : ConfigTable<skillConfig, skillCell> {
    static constexpr std::string_view Name = "skillConfig";
};
