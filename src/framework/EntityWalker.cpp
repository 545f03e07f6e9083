/*
 * Ties a state machine to a path follower: states start walks, a tick runs the machine and then
 * the follower, and deactivation stops both.
 */
#include "framework/EntityWalker.h"

#include "framework/Const.h"

void EntityWalker::Active() {
    EntityMovable::Active();
    fsmMachine.Run();
}

void EntityWalker::Deactive() {
    EntityMovable::Deactive();
    followPath.Stop();
    fsmMachine.Stop();
    entityID = Const::Invalid_Int;
}

void EntityWalker::Tick(int deltaTimeMS) {
    if (!CouldActive()) return;
    // The machine goes first, so a walk that a state starts now can already move in this tick.
    fsmMachine.Tick(deltaTimeMS);
    followPath.Tick(deltaTimeMS);
}

void EntityWalker::Walk(const std::vector<Vec3>& path) {
    followPath.Init(this, path, path.at(0), 0, moveSpeed, false);
    followPath.Run();
    PlayWalk();
}

void EntityWalker::WalkAlong(std::vector<Vec3> path) {
    // Stored before Init, which keeps a pointer to the list; being non-const, it also permits
    // MoveWithPath.
    pathList = std::move(path);
    followPath.Init(this, pathList, pathList.at(0), 0, moveSpeed, false);
    followPath.Run();
    PlayWalk();
}

void EntityWalker::MoveWithPath(Vec3 offset) {
    SetPosition(position() + offset);
    if (followPath.IsRunning()) followPath.ModifyPath(offset);
}

void EntityWalker::MovePathEnd(Vec3 end) {
    pathList.back() = end;
    // An end further ahead is read from the list later; only a current target has a copy to
    // replace.
    if (followPath.nextPosIdx + 1 < int(pathList.size())) return;
    followPath.nextPos = end;
    LookAt(end);
}
