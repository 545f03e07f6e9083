/*
 * Declares the row type of the gamechapterConfig table and the table type that ties it to that
 * name; it holds data only.
 */
#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// Chapters of the cross-road game, which has stages of its own now.
struct gamechapterCell {
    // Numbers start at 0 because a plain int would otherwise be indeterminate; the strings and the
    // list start empty by themselves.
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

    // Keep this list in step with the members above when a column is added, renamed or removed.
    FIELDS(gamechapterCell, animalnum, animalmax, roadnum, laneweight, speedstar, speedend, Intervalstar, Intervalend,
           win, lose, firstgoldreward, repeatgoldreward, diamondreward, firstdropward, firstdropnum, repeatdropward,
           warddouble, decorate1, decorate2, decorate3, road, ground, scene)
};

struct gamechapterConfig : ConfigTable<gamechapterConfig, gamechapterCell> {
    static constexpr std::string_view Name = "gamechapterConfig";
};
