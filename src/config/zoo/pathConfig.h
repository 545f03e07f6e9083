#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// The ways of visitors between the buildings of the first scene.
struct pathCell {
    int startid = 0;
    int endid = 0;
    std::string path;

    FIELDS(pathCell, startid, endid, path)
};

struct pathConfig : ConfigTable<pathConfig, pathCell> {
    static constexpr std::string_view Name = "pathConfig";
};
