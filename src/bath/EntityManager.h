#pragma once
#include <vector>

#include "config/bath/resourceConfig.h"
#include "framework/Entity.h"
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
    void Init() { Run(); }
    EntityMovable* GetRandomEntity(ResType resType, EntityFuncType funcType);
    EntityMovable* GenEntitySceneObject(int resID, EntityFuncType funcType);
    void AddToEntityMovables(EntityMovable* entity) { entityMovableAdds.push_back(entity); }
    void RemoveFromEntityMovables(EntityMovable* entity);
    EntityMovable* GetEntityMovable(int entityID) const;
    int Count() const { return int(entityMovables.size() + entityMovableAdds.size()); }

    void Tick(int deltaTimeMS) override;
    void Release();  // the stage is left

private:
    int GetNewEntityID();
    static EntityMovable* NewFromPool(EntityFuncType funcType);
    static void ToPool(EntityMovable* entity);

    std::vector<EntityMovable*> entityMovables, entityMovableAdds, entityMovableRemoves;
    int entityID = 0;  // of the next one
};
