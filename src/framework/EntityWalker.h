#pragma once
#include "framework/FollowPath.h"
#include "framework/FSMMachine.h"
#include "framework/SimpleAnimation.h"

// A pooled entity that its states send along paths.
class EntityWalker : public EntityMovable {
public:
    FollowPath followPath;
    FSMMachine fsmMachine;
    SimpleAnimation anim;

    void Active() override;
    void Deactive() override;
    void Tick(int deltaTimeMS) override;

    void Walk(const std::vector<Vec3>& path);  // at its own speed; the path must stay
    void WalkAlong(std::vector<Vec3> path);    // one of its own
    void WalkTo(Vec3 point) { WalkAlong({position(), point}); }
    void MoveWithPath(Vec3 offset);  // the ground that it walks on has moved
    void MovePathEnd(Vec3 end);

protected:
    virtual void PlayWalk() {}  // whenever it sets out, so that no state can forget it

private:
    std::vector<Vec3> pathList;
};
