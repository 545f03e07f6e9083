#pragma once
#include <functional>
#include <map>
#include <vector>

#include "framework/Entity.h"
#include "framework/Resources.h"
#include "framework/Singleton.h"
#include "framework/TickBase.h"

// The kinds of entities; each has a pool of its own.
enum class EntityFuncType {
    VisitorCar_EnterZoo = 1,
    VisitorCar_LeaveZoo,
    Car_LittleGame,
    Shuttle,
    Ship,
    GroundParkingCar,
    Train,
    CrossRoadCar,
    Visitor_From_Car = 101,
    Visitor_From_Ship,
    Visitor_From_GroundParking,
    Bather_Normal,
    Animal_Wander = 501,
    Animal_LittleGame = 601,
    Building_Zoo = 701,
    Building_LittleGame = 801,
};

// Owns all moving entities of the stage: builds them with a model, ticks them, and takes them back. They come and go
// between two ticks.
class EntityManager : public Singleton<EntityManager>, public TickBase {
public:
    // Each game names its kinds before it opens. Several may share a pool.
    template <class T>
    static void SetPool(EntityFuncType funcType, ObjectPool<T>& pool) {
        pools[funcType] = {[&pool] { return pool.New(); },
                           [&pool](EntityMovable* entity) { pool.Delete(static_cast<T*>(entity)); },
                           [&pool] { pool.RecoveryAll(); }};
    }

    void Init() { Run(); }
    EntityMovable* GetRandomEntity(ResType resType, EntityFuncType funcType);
    EntityMovable* GenEntitySceneObject(int resID, EntityFuncType funcType);
    void AddToEntityMovables(EntityMovable* entity) { entityMovableAdds.push_back(entity); }
    void RemoveFromEntityMovables(EntityMovable* entity);
    EntityMovable* GetEntityMovable(int entityID) const;
    const std::vector<EntityMovable*>& Movables() const { return entityMovables; }  // that are ticked
    int Count() const { return int(entityMovables.size() + entityMovableAdds.size()); }

    void Tick(int deltaTimeMS) override;
    void Release();                         // the stage is left
    void Release(EntityFuncType funcType);  // all of this kind leave it

private:
    struct EntityPool {
        std::function<EntityMovable*()> take;
        std::function<void(EntityMovable*)> give;
        std::function<void()> empty;
    };
    static inline std::map<EntityFuncType, EntityPool> pools;
    static const EntityPool& PoolOf(EntityFuncType funcType);
    template <class Leaves>
    void ReleaseThose(const Leaves& leaves);
    static void ToPool(EntityMovable* entity) { PoolOf(EntityFuncType(entity->entityFuncType)).give(entity); }
    int GetNewEntityID();

    std::vector<EntityMovable*> entityMovables, entityMovableAdds, entityMovableRemoves;
    int entityID = 0;  // of the next one
};
