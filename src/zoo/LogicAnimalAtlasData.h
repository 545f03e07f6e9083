#pragma once
#include <vector>

// Which kinds of animals the player has owned: a row for each family of the animal atlas, a column for each kind in it.
class LogicAnimalAtlasData {
public:
    std::vector<std::vector<int>> animalAtlasData;  // 1: owned
    int animalAtlasNambe = 0;                       // how many are

    void GetAnimalAtlasData();              // reads the save
    void SetAnimalAtlasData(int a, int b);  // this kind is owned now

    // Nobody calls these yet.
    int GetAnimalAtlasData(int a, int b) const;  // -1: there is no such kind

private:
    void InitAnimalAtlasData();
    bool Contains(int a, int b) const;
};
