#pragma once
#include "config/ConfigTable.h"
#include "framework/Resources.h"

// The models that the game takes by number: where each lies and how it is loaded.
struct resourceCell {
    std::string remarks;
    ResType restype{};
    int loadtype = 0;  // 1: the template alone, 2: the template and a texture
    std::string templatepath;
    std::string texturepath;
    float zoomratio = 0;  // scale and shift on the zoo's collection page
    float Xoffset = 0;
    float Yoffset = 0;
    float Zoffset = 0;

    template <class V>
    static void Fields(V& v) {
        v("remarks", &resourceCell::remarks);
        v("restype", &resourceCell::restype);
        v("loadtype", &resourceCell::loadtype);
        v("templatepath", &resourceCell::templatepath);
        v("texturepath", &resourceCell::texturepath);
        v("zoomratio", &resourceCell::zoomratio);
        v("Xoffset", &resourceCell::Xoffset);
        v("Yoffset", &resourceCell::Yoffset);
        v("Zoffset", &resourceCell::Zoffset);
    }
};

struct resourceConfig : ConfigTable<resourceConfig, resourceCell> {
    static constexpr std::string_view Name = "resourceConfig";
};
