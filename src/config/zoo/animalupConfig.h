#pragma once
#include "config/ConfigTable.h"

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

    template <class V>
    static void Fields(V& v) {
        v("nametranslate", &animalupCell::nametranslate);
        v("nameremarks", &animalupCell::nameremarks);
        v("bigtype", &animalupCell::bigtype);
        v("smalltype", &animalupCell::smalltype);
        v("desctranslate", &animalupCell::desctranslate);
        v("lvmax", &animalupCell::lvmax);
        v("open", &animalupCell::open);
        v("number", &animalupCell::number);
        v("sikllid", &animalupCell::sikllid);
        v("outputbase", &animalupCell::outputbase);
        v("upformula", &animalupCell::upformula);
        v("movespeed", &animalupCell::movespeed);
        v("moveradius", &animalupCell::moveradius);
        v("icon", &animalupCell::icon);
        v("resourceload", &animalupCell::resourceload);
        v("animalwanderspeed", &animalupCell::animalwanderspeed);
        v("carrybuff", &animalupCell::carrybuff);
        v("levelupeffect", &animalupCell::levelupeffect);
        v("walkingpath", &animalupCell::walkingpath);
        v("animallvbase", &animalupCell::animallvbase);
        v("Dvalue", &animalupCell::Dvalue);
        v("scene", &animalupCell::scene);
        v("openscene", &animalupCell::openscene);
        v("animalbubblezoom", &animalupCell::animalbubblezoom);
        v("animalprogresszoom", &animalupCell::animalprogresszoom);
        v("animaluiy", &animalupCell::animaluiy);
    }
};

struct animalupConfig : ConfigTable<animalupConfig, animalupCell> {
    static constexpr std::string_view Name = "animalupConfig";
};
