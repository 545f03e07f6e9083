#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"
#include "framework/Resources.h"

// The models that the game takes by number: where each lies and how it is loaded.
struct resourceCell {
    std::string remarks;
    ResType restype{};
    int loadtype = 0;  // 1: the template alone; there is no other way yet
    std::string templatepath;
    std::string texturepath;
    float zoomratio = 0;  // scale and shift on the zoo's collection page
    float Xoffset = 0;
    float Yoffset = 0;
    float Zoffset = 0;

    FIELDS(resourceCell, remarks, restype, loadtype, templatepath, texturepath, zoomratio, Xoffset, Yoffset, Zoffset)
};

struct resourceConfig : ConfigTable<resourceConfig, resourceCell> {
    static constexpr std::string_view Name = "resourceConfig";
};
