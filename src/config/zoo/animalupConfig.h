#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// The animals: 19 families of five kinds, each family in one pen.
struct animalupCell {
    std::string nametranslate;  // text key
    std::string nameremarks;
    int bigtype = 0;            // the family
    int smalltype = 0;          // the kind within it, 0 to 4
    std::string desctranslate;  // text key
    int lvmax = 0;
    std::string open;
    int number = 0;
    int sikllid = 0;
    std::vector<std::string> outputbase;
    std::vector<int> upformula;
    float movespeed = 0;
    float moveradius = 0;
    std::string icon;
    int resourceload = 0;  // its model
    float animalwanderspeed = 0;
    int carrybuff = 0;
    int levelupeffect = 0;  // resource id
    std::string walkingpath;
    int animallvbase = 0;  // expected level
    float Dvalue = 0;
    int scene = 0;
    int openscene = 0;
    float animalbubblezoom = 0;
    float animalprogresszoom = 0;
    float animaluiy = 0;

    FIELDS(animalupCell, nametranslate, nameremarks, bigtype, smalltype, desctranslate, lvmax, open, number, sikllid,
           outputbase, upformula, movespeed, moveradius, icon, resourceload, animalwanderspeed, carrybuff,
           levelupeffect, walkingpath, animallvbase, Dvalue, scene, openscene, animalbubblezoom, animalprogresszoom,
           animaluiy)
};

struct animalupConfig : ConfigTable<animalupConfig, animalupCell> {
    static constexpr std::string_view Name = "animalupConfig";
};
