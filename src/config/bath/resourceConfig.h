#pragma once
#include "config/ConfigTable.h"

// What a resource is.
enum class ResType {
    Car = 1,
    Visitor = 2,
    LittleZoo = 3,
    Animal = 4,
    ZooPart = 5,
    Shuttle = 6,
    AnimalShowPreb = 7,
    Ship = 8,
    GroundParking = 9,
    VisitorCameraEff = 10,
    VisitorHandEff = 11,
    AnimalUpEffect = 12,
    VisitorAnger = 13,
    Train = 14,
    CrossRoadCarRoad = 15,
    CrossRoadAnimalRoad = 16,
    Bather = 17,
    BatherSwimsuit = 18,
    BatherNaked = 19,
    BatherExp_Sad = 30,
    BatherExp_Happy = 31,
};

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
