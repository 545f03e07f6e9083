#pragma once
#include <string>
#include <vector>

#include "bath/ModelExpress.h"
#include "framework/Const.h"
#include "framework/EntityWalker.h"
#include "framework/messages/BathMessages.h"
#include "framework/messages/MessageListener.h"
#include "shell/GameConst.h"

class Particles;

// The states by number. No bather walks, waits or jumps by the first three any more: they keep the others' numbers.
enum class BatherState {
    Walk = 1,
    WaitCD,
    FlashMove,
    InBathPool,
    ServiceHold,
    ServiceWaitQueue,
    InService,
    ChangeCloth,
    CheckOutHold,
    CheckOutWaitQueue,
    CheckOut,
    EnterBathCenter,
    LeaveBathCenter,
    BathHouseHold,
    BathHouseWaitQueue,
    InBathHouse,
};

// A customer of the bath house: a pooled entity that its states lead from room to room. The command centre knows it by
// its entity id.
class EntityBather : public EntityWalker, public MessageListener {
public:
    static ObjectPool<EntityBather> pool;

    int stayBuildingID = 0;             // where it is, or was last
    int idxBathPool = 0;                // its slot
    int serviceWaitIdx = 0;             // its place in a room's line
    std::vector<int> holdBuildingList;  // the rooms of this visit: what it pays for
    int serviceIdx = 0;                 // its seat
    TypeQueue typeQueue = TypeQueue::NA;
    int checkOutIdx = 0;  // its counter
    int checkOutWaitIdx = 0;
    int bathHouseWaitIdx = Const::Invalid_Int;
    std::string spEnterPathName;                   // the way in of the first bathers of a stage
    bool isRevFinshedBathPoolInBathHouse = false;  // sent out of the pool before it sat down

    void Active() override;
    void Deactive() override;

    void Hide() { SetPosition(Const::Invisible_Postion); }
    void InitAnim() { anim.Init(mainSceneObject.Get()); }
    void PlayActionAnim(std::string_view clip) { anim.Play(clip); }
    void BecomeSomebody();                  // with a look of its own, which no change of clothes takes away
    void FadeNear(Vec3 end);                // of a road: guests come out of nothing there, and go back
    void PlaySoaking();                     // one of the ways to lie in the pool
    void ChangeMainSceneObject(int resID);  // other clothes
    void PlayExpression(ResType resType) const { Expression::Over(GetTrans(), resType).Play(); }
    Node* ShowEffect(std::string_view name) const;  // a child of the model that rests hidden

    // Nobody calls these yet.
    void TickAnim() { PlayActionAnim(followPath.IsRunning() ? GameConst::anim_walk : GameConst::anim_idle); }

private:
    void PlayWalk() override { PlayActionAnim(GameConst::anim_walk); }
    void GoOnSteaming(const Particles& before) const;
    void OnModifyMoveSpeed();
};
