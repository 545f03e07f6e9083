#pragma once
#include "config/ConfigTable.h"

// Chapters of the cross-road game, which has stages of its own now.
struct gamechapterCell {
    int animalnum = 0;
    int animalmax = 0;
    int roadnum = 0;
    std::vector<int> laneweight;
    int speedstar = 0;
    int speedend = 0;
    int Intervalstar = 0;
    int Intervalend = 0;
    int win = 0;
    int lose = 0;
    int firstgoldreward = 0;
    int repeatgoldreward = 0;
    std::string diamondreward;
    int firstdropward = 0;
    int firstdropnum = 0;
    int repeatdropward = 0;
    int warddouble = 0;
    std::string decorate1;
    std::string decorate2;
    std::string decorate3;
    std::string road;
    std::string ground;
    std::string scene;

    template <class V>
    static void Fields(V& v) {
        v("animalnum", &gamechapterCell::animalnum);
        v("animalmax", &gamechapterCell::animalmax);
        v("roadnum", &gamechapterCell::roadnum);
        v("laneweight", &gamechapterCell::laneweight);
        v("speedstar", &gamechapterCell::speedstar);
        v("speedend", &gamechapterCell::speedend);
        v("Intervalstar", &gamechapterCell::Intervalstar);
        v("Intervalend", &gamechapterCell::Intervalend);
        v("win", &gamechapterCell::win);
        v("lose", &gamechapterCell::lose);
        v("firstgoldreward", &gamechapterCell::firstgoldreward);
        v("repeatgoldreward", &gamechapterCell::repeatgoldreward);
        v("diamondreward", &gamechapterCell::diamondreward);
        v("firstdropward", &gamechapterCell::firstdropward);
        v("firstdropnum", &gamechapterCell::firstdropnum);
        v("repeatdropward", &gamechapterCell::repeatdropward);
        v("warddouble", &gamechapterCell::warddouble);
        v("decorate1", &gamechapterCell::decorate1);
        v("decorate2", &gamechapterCell::decorate2);
        v("decorate3", &gamechapterCell::decorate3);
        v("road", &gamechapterCell::road);
        v("ground", &gamechapterCell::ground);
        v("scene", &gamechapterCell::scene);
    }
};

struct gamechapterConfig : ConfigTable<gamechapterConfig, gamechapterCell> {
    static constexpr std::string_view Name = "gamechapterConfig";
};
