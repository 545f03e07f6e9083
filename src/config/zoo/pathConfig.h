#pragma once
#include "config/ConfigTable.h"

// The ways of visitors between the buildings of the first scene.
struct pathCell {
    int startid = 0;
    int endid = 0;
    std::string path;

    template <class V>
    static void Fields(V& v) {
        v("startid", &pathCell::startid);
        v("endid", &pathCell::endid);
        v("path", &pathCell::path);
    }
};

struct pathConfig : ConfigTable<pathConfig, pathCell> {
    static constexpr std::string_view Name = "pathConfig";
};
