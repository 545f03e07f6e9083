/*
 * Moves a pen animal between walking and resting. OnWanderArrived stops the path and plays a
 * random clip, and Tick counts that clip's length down before it sets the animal walking again.
 */
#include "zoo/EntityAnimalWander.h"

#include "config/bath/globalConfig.h"
#include "config/zoo/animalupConfig.h"
#include "framework/Math_F.h"
#include "framework/PoolManager.h"
#include "framework/SimpleParticle.h"
#include "zoo/ZooTables.h"

ObjectPool<EntityAnimalWander> EntityAnimalWander::pool;

void EntityAnimalWander::Active() {
    EntityMovable::Active();
    // Animals come from a pool, so a rest left over from an earlier use has to be cleared.
    stopWanderMS = 0;
    anim.Init(mainSceneObject.Get());
    anim.Play(globalConfig::getInstace().AnimalWalk);
    pathWander.Run();
}

void EntityAnimalWander::Deactive() {
    EntityMovable::Deactive();
    pathWander.Stop();
    anim.Release();
}

void EntityAnimalWander::Tick(int deltaTimeMS) {
    if (!CouldActive()) return;
    pathWander.Tick(deltaTimeMS);
    if (stopWanderMS == 0) return;
    stopWanderMS = std::max(0, stopWanderMS - deltaTimeMS);
    if (stopWanderMS > 0) return;
    anim.Play(globalConfig::getInstace().AnimalWalk);
    pathWander.Run();
}

void EntityAnimalWander::OnWanderArrived() {
    pathWander.Stop();
    const std::string& clip = AnimalAnimation::GetRandomName();
    anim.Play(clip);
    // At least 1, because 0 means walking: with a clip of length 0, Tick would never start the
    // path again.
    stopWanderMS = std::max(1, Math_F::FloatToInt1000(anim.GetClipLength(clip)));
}

void EntityAnimalWander::PlayLevelUpEffect() {
    SceneObjectPool& effects =
        PoolManager::GetInstance().GetSceneObjectPool(animalupConfig::getInstace().GetRow(animalID).levelupeffect);
    Node* effect = effects.New();
    effect->SetPosition(position());
    SimpleParticle particles;
    particles.Init(effect);
    particles.Play();
    effects.Delete(effect);  // it plays to its end where it is
}
