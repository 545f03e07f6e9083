#pragma once
#include <map>
#include <vector>

class EntityMovable;

// Which animal of the loaded scene belongs to which pen. The animals themselves belong to the entity manager.
class ZooGameAnimalData {
public:
    void AddNormalAnimal(int littleZooID, int entityID) { normalAnimals[littleZooID].push_back(entityID); }
    void AddReserveAnimal(int littleZooID, int entityID);            // each pen has one
    const std::vector<int>& GetNormalAnimal(int littleZooID) const;  // entity ids
    EntityMovable* GetOneNormalAnimal(int littleZooID) const;        // any of them; null: it has none
    EntityMovable* GetReserveAnimals(int littleZooID) const;         // null: none
    void Release() { *this = {}; }

private:
    std::map<int, std::vector<int>> normalAnimals;
    std::map<int, int> reserveAnimals;
};
