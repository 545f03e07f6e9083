/*
 * Takes entities from the pool of their kind, gives them a model and an id, and ticks those that
 * were added. Building an entity doesn't add it; the caller does that with AddToEntityMovables.
 * Arrivals and departures wait in lists of their own, so that the list being ticked keeps its
 * order while entities ask to come or go. Leaving hands an entity back to the pool that its kind
 * names.
 */
#include "framework/EntityManager.h"

#include <fmt/format.h>

#include <algorithm>
#include <climits>

#include "engine/Log.h"
#include "framework/PoolManager.h"

namespace {
std::invalid_argument NoSuchKind(EntityFuncType funcType) {
    using enum EntityFuncType;
    static constexpr std::pair<EntityFuncType, std::string_view> names[] = {
        {VisitorCar_EnterZoo, "VisitorCar_EnterZoo"},
        {VisitorCar_LeaveZoo, "VisitorCar_LeaveZoo"},
        {Car_LittleGame, "Car_LittleGame"},
        {Shuttle, "Shuttle"},
        {Ship, "Ship"},
        {GroundParkingCar, "GroundParkingCar"},
        {Train, "Train"},
        {CrossRoadCar, "CrossRoadCar"},
        {Visitor_From_Car, "Visitor_From_Car"},
        {Visitor_From_Ship, "Visitor_From_Ship"},
        {Visitor_From_GroundParking, "Visitor_From_GroundParking"},
        {Bather_Normal, "Bather_Normal"},
        {Animal_Wander, "Animal_Wander"},
        {Animal_LittleGame, "Animal_LittleGame"},
        {Building_Zoo, "Building_Zoo"},
        {Building_LittleGame, "Building_LittleGame"},
    };
    // A number that isn't in the table is reported as the number itself.
    std::string name = std::to_string(int(funcType));
    for (const auto& [known, text] : names)
        if (known == funcType) name = text;
    return std::invalid_argument(fmt::format("没有这种 EntityFuncType {}", name));
}
}  // namespace

int EntityManager::GetNewEntityID() {
    // Starts over before the increment could overflow. Ids therefore run from 0 to INT_MAX - 1 and
    // can repeat after that.
    if (entityID == INT_MAX) entityID = 0;
    return entityID++;
}

const EntityManager::EntityPool& EntityManager::PoolOf(EntityFuncType funcType) {
    const auto found = pools.find(funcType);
    if (found == pools.end()) throw NoSuchKind(funcType);
    return found->second;
}

EntityMovable* EntityManager::GetRandomEntity(ResType resType, EntityFuncType funcType) {
    return GenEntitySceneObject(PoolManager::Catalogue().GetRandomRes(resType), funcType);
}

EntityMovable* EntityManager::GenEntitySceneObject(int resID, EntityFuncType funcType) {
    EntityMovable* entity = PoolOf(funcType).take();
    // ToPool finds the way back by this kind, so it must not change while the entity is out.
    entity->entityFuncType = int(funcType);
    entity->entityID = GetNewEntityID();
    // A pooled entity may still carry the model of its last use. The same resource is kept as it
    // is; another goes back to its own pool, which is found by the old entityResType, so that is
    // overwritten only afterwards.
    if (entity->mainSceneObject) {
        if (entity->entityResType == resID) return entity;
        SceneObjectPool* pool = PoolManager::GetInstance().IsBelongSceneObjectPool(entity->entityResType);
        if (!pool) throw std::runtime_error(fmt::format("异常,找不到回收的GameObjectPool {}", entity->entityResType));
        pool->Delete(entity->mainSceneObject);
    }
    entity->entityResType = resID;
    entity->mainSceneObject = PoolManager::GetInstance().GetSceneObjectPool(resID).New();
    return entity;
}

void EntityManager::RemoveFromEntityMovables(EntityMovable* entity) {
    // Asked twice, it still leaves once.
    if (std::ranges::find(entityMovableRemoves, entity) == entityMovableRemoves.end())
        entityMovableRemoves.push_back(entity);
}

EntityMovable* EntityManager::GetEntityMovable(int entityID) const {
    // Those added since the last tick are found too, though they haven't been ticked yet.
    for (const auto* list : {&entityMovables, &entityMovableAdds})
        for (EntityMovable* entity : *list)
            if (entity->entityID == entityID) return entity;
    return nullptr;
}

void EntityManager::Tick(int deltaTimeMS) {
    if (!CouldRun()) return;
    // Joined only here: an entity added during the loop below gets its first tick in the next
    // pass.
    entityMovables.insert(entityMovables.end(), entityMovableAdds.begin(), entityMovableAdds.end());
    entityMovableAdds.clear();
    for (size_t i = 0; i < entityMovables.size(); i++)
        Guarded([&] { return fmt::format("the tick of entity {}", entityMovables[i]->entityID); },
                [&] { entityMovables[i]->Tick(deltaTimeMS); });
    // By index, so that a removal asked for while a pool takes an entity back is still carried out
    // in this pass.
    for (size_t i = 0; i < entityMovableRemoves.size(); i++) {
        std::erase(entityMovables, entityMovableRemoves[i]);
        ToPool(entityMovableRemoves[i]);
    }
    entityMovableRemoves.clear();
}

template <class Leaves>
void EntityManager::ReleaseThose(const Leaves& leaves) {
    // Gathers first and clears the lists before any pool is called. Each entity stands here once,
    // so it goes back to its pool once.
    std::vector<EntityMovable*> all;
    for (auto* list : {&entityMovables, &entityMovableAdds, &entityMovableRemoves}) {
        // One that was to leave in this frame stands in two lists.
        for (EntityMovable* entity : *list)
            if (leaves(*entity) && std::ranges::find(all, entity) == all.end()) all.push_back(entity);
        std::erase_if(*list, [&](const EntityMovable* entity) { return leaves(*entity); });
    }
    for (EntityMovable* entity : all) {
        ToPool(entity);
        // Unlike after a removal in Tick, the model is not kept for the next use.
        if (entity->mainSceneObject) entity->mainSceneObject->Destroy();
    }
}

void EntityManager::Release() {
    ReleaseThose([](const EntityMovable&) { return true; });
    // Here `empty` is no question: it calls RecoveryAll on the pool of that kind, and does so
    // repeatedly for a pool that several kinds share.
    for (const auto& [kind, pool] : pools) pool.empty();
}

void EntityManager::Release(EntityFuncType funcType) {
    ReleaseThose([=](const EntityMovable& entity) { return entity.entityFuncType == int(funcType); });
    // Throws for a kind without a pool, but only after the matching entities have been dealt with.
    PoolOf(funcType).empty();
}
