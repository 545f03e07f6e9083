#pragma once
#include "config/ConfigTable.h"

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

    template <class V>
    static void Fields(V& v) {
        v("skillname", &skillCell::skillname);
        v("type", &skillCell::type);
        v("quality", &skillCell::quality);
        v("buffid", &skillCell::buffid);
        v("icon", &skillCell::icon);
        v("desc", &skillCell::desc);
        v("parameter", &skillCell::parameter);
        v("cdtime", &skillCell::cdtime);
        v("target", &skillCell::target);
    }
};

struct skillConfig : ConfigTable<skillConfig, skillCell> {
    static constexpr std::string_view Name = "skillConfig";
};
