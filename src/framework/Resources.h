#pragma once
#include <string>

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

// The models that the game takes by number. The program's table of them is handed to the pools.
class ResourceCatalogue {
public:
    virtual ~ResourceCatalogue() = default;
    virtual const std::string& GetTemplatePath(int resID) const = 0;  // throws when there is none
    virtual int GetRandomRes(ResType resType) const = 0;
};
