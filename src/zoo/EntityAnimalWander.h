#pragma once
#include "framework/SimpleAnimation.h"
#include "zoo/PathWander.h"

enum class AnimalType {
    Reserve,  // comes with the pen
    Normal,   // is bought for it
};

// An animal of a pen. It walks its path to and fro and rests at both ends.
class EntityAnimalWander : public EntityMovable {
public:
    static ObjectPool<EntityAnimalWander> pool;

    int animalID = 0;
    int littleZooID = 0;
    AnimalType animalType = AnimalType::Reserve;
    PathWander pathWander;
    SimpleAnimation anim;

    void Active() override;
    void Deactive() override;
    void Tick(int deltaTimeMS) override;

    void OnWanderArrived();
    void PlayLevelUpEffect();

private:
    int stopWanderMS = 0;  // what is left of its rest; 0: it walks
};
