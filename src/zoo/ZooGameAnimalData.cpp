/*
 * Finds the animals of a pen by entity id and asks the entity manager for the entity at each call,
 * so no pointers are kept here.
 */
#include "zoo/ZooGameAnimalData.h"

#include <fmt/format.h>

#include <stdexcept>

#include "engine/Chance.h"
#include "framework/EntityManager.h"

void ZooGameAnimalData::AddReserveAnimal(int littleZooID, int entityID) {
    // emplace() leaves an earlier animal in its place, so the data is unchanged when this throws.
    if (!reserveAnimals.emplace(littleZooID, entityID).second)
        throw std::invalid_argument(fmt::format("动物栏{}重复添加专属动物{}", littleZooID, entityID));
}

const std::vector<int>& ZooGameAnimalData::GetNormalAnimal(int littleZooID) const {
    // Shared by all pens without animals, so that a reference can be returned without adding an
    // entry.
    static const std::vector<int> none;
    const auto animals = normalAnimals.find(littleZooID);
    return animals == normalAnimals.end() ? none : animals->second;
}

EntityMovable* ZooGameAnimalData::GetOneNormalAnimal(int littleZooID) const {
    const std::vector<int>& animals = GetNormalAnimal(littleZooID);
    // An empty list has no index to draw.
    if (animals.empty()) return nullptr;
    return EntityManager::GetInstance().GetEntityMovable(animals[size_t(Chance::Rules().Int(0, int(animals.size())))]);
}

EntityMovable* ZooGameAnimalData::GetReserveAnimals(int littleZooID) const {
    const auto animal = reserveAnimals.find(littleZooID);
    return animal == reserveAnimals.end() ? nullptr : EntityManager::GetInstance().GetEntityMovable(animal->second);
}
