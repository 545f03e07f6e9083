/*
 * Gives a pooled walker the looks, animation and effects of a bather, and keeps its speed in step
 * with the current boosts. Active and Deactive frame each visit, and the speed message is heard
 * only between them. When the model is changed, place, turn, look, fog and animation are carried
 * over to the new one.
 */
#include "bath/EntityBather.h"

#include <algorithm>

#include "bath/BatherHelper.h"
#include "engine/Chance.h"
#include "engine/Figure.h"
#include "engine/Particles.h"
#include "framework/PoolManager.h"

ObjectPool<EntityBather> EntityBather::pool;

void EntityBather::Active() {
    EntityWalker::Active();
    Listen(&EntityBather::OnModifyMoveSpeed, {VOvuviBuildinMessage::ModifyMoveSpeed});
}

void EntityBather::Deactive() {
    StopListening();
    EntityWalker::Deactive();
}

void EntityBather::BecomeSomebody() {
    mainSceneObject->Get<Figure>()->SetPerson(uint32_t(Chance::Looks().Int(1, 1 << 30)));
}

void EntityBather::FadeNear(Vec3 end) {
    constexpr float fadeWay = 1.5f;
    // Opaque from 1.5 units on: at 0.75 alpha is 0.5, at the end itself 0.
    mainSceneObject->Get<Figure>()->alpha = std::min(1.0f, glm::distance(position(), end) / fadeWay);
}

void EntityBather::PlaySoaking() {
    static const std::string clips[] = {std::string(GameConst::anim_bath) + "1",
                                        std::string(GameConst::anim_bath) + "2",
                                        std::string(GameConst::anim_bath) + "3"};
    // The array has three clips, so the draw must stay below index 3.
    PlayActionAnim(clips[Chance::Rules().Int(0, GameConst::bathAnimCount)]);
}

void EntityBather::ChangeMainSceneObject(int resID) {
    // Read before Hide moves the bather away.
    const Vec3 place = position();
    const Quat turn = rotation();
    Hide();
    // Looked up by the old model's type, so before entityResType changes.
    SceneObjectPool* pool = PoolManager::GetInstance().IsBelongSceneObjectPool(entityResType);
    if (!pool) throw std::runtime_error(fmt::format("异常,{}找不到回收的GameObjectPool {}", entityID, entityResType));
    const Figure& before = *mainSceneObject->Get<Figure>();
    const Particles& steam = *mainSceneObject->Find(GameConst::eff_fog)->Get<Particles>();
    pool->Delete(mainSceneObject);
    entityResType = resID;
    mainSceneObject = PoolManager::GetInstance().GetSceneObjectPool(resID).New();
    mainSceneObject->Get<Figure>()->BeSameAs(before);
    GoOnSteaming(steam);
    SetPosition(place);
    SetRotation(turn);
    // The animation is still bound to the model given back.
    anim.Release();
    InitAnim();
}

// Clothes change in the middle of a cloud: the rest of it comes with the new ones.
void EntityBather::GoOnSteaming(const Particles& before) const {
    if (before.IsPlaying()) ShowEffect(GameConst::eff_fog)->Get<Particles>()->GoOnFrom(before);
}

Node* EntityBather::ShowEffect(std::string_view name) const {
    Node* effect = mainSceneObject->Find(name);
    if (!effect) return nullptr;
    effect->SetActive(false);  // one that has ended begins anew
    effect->SetActive(true);
    return effect;
}

void EntityBather::OnModifyMoveSpeed() {
    moveSpeed = BatherHelper::MoveSpeed();
    // A walk already under way takes the new speed too.
    followPath.SetSpeed(moveSpeed);
}
