#pragma once
#include "config/bath/bath_buffConfig.h"
#include "config/ConfigTable.h"

// Older boosts. The copies of running boosts that count the time away take kind, strength and merging from here.
struct buffCell {
    std::string nametranslate;
    std::string nameremark;
    std::string icon;
    std::string desctranslate;
    BuffType bufftype{};
    float multiple = 0;  // the strength, as the kind uses it
    int time = 0;        // seconds of one grant
    int merge = 0;       // 1: a further grant joins the running boost
    std::string relation;

    template <class V>
    static void Fields(V& v) {
        v("nametranslate", &buffCell::nametranslate);
        v("nameremark", &buffCell::nameremark);
        v("icon", &buffCell::icon);
        v("desctranslate", &buffCell::desctranslate);
        v("bufftype", &buffCell::bufftype);
        v("multiple", &buffCell::multiple);
        v("time", &buffCell::time);
        v("merge", &buffCell::merge);
        v("relation", &buffCell::relation);
    }
};

struct buffConfig : ConfigTable<buffConfig, buffCell> {
    static constexpr std::string_view Name = "buffConfig";
};
