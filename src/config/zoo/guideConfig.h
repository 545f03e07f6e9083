#pragma once
#include "config/ConfigTable.h"

// What the zoo's guide says. The key is the step.
struct guideCell {
    std::string guidetext;  // text key
    float time = 0;

    template <class V>
    static void Fields(V& v) {
        v("guidetext", &guideCell::guidetext);
        v("time", &guideCell::time);
    }
};

struct guideConfig : ConfigTable<guideConfig, guideCell> {
    static constexpr std::string_view Name = "guideConfig";
};
