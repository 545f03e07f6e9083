#pragma once
#include <functional>
#include <vector>

#include "framework/Entity.h"
#include "framework/TickBase.h"

// Moves one entity.
class BehaviourBase : public TickBase {
public:
    EntityMovable* ownerEntity = nullptr;
    Vec3 orgPos{0};
    float speed = 0;
    float tickSpeed = 0;  // the distance of the last tick
    Vec3 tickDir{0}, tickMove{0};
    Vec3 tarPos{0}, tickPos{0};

    virtual void Release() {}
    // Whether the point is level with the owner or behind it.
    virtual bool IsPassed(Vec3 pos) const { return ownerEntity->InverseTransformPoint(pos).z <= 0; }
};

// Walks its owner through a list of points. At the last one it stops and posts MessageArrived, which is handled in the
// next frame. The list belongs to the caller.
class FollowPath : public BehaviourBase {
public:
    void Init(EntityMovable* owner, const std::vector<Vec3>& path, Vec3 orgPos, int nextPosIdx, float speed,
              bool isLoop);
    void Init(EntityMovable* owner, std::vector<Vec3>& path, Vec3 orgPos, int nextPosIdx, float speed, bool isLoop);
    void Tick(int deltaTimeMS) override;
    void SetSpeed(float newSpeed) { speed = newSpeed; }
    void TurnTo(Vec3 target) { ownerEntity->LookAt(target); }
    void ModifyPath(Vec3 offset);  // moves the caller's list, for all who share it
    void Release() override { pathPosList = modifiable = nullptr; }

    const std::vector<Vec3>* pathPosList = nullptr;
    int nextPosIdx = 0;
    Vec3 nextPos{0};
    bool isArrivedEnd = false;
    bool isLoop = false;
    Quat orgRotation{1, 0, 0, 0};

    // Nobody calls these yet.
    void ResetRoation() { ownerEntity->SetRotation(orgRotation); }
    void ModifyPath(const std::function<void(FollowPath&, Vec3)>& onModifyPath, Vec3 offset);

private:
    void Arrive();
    std::vector<Vec3>* modifiable = nullptr;
};
