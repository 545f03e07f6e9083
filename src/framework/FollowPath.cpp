/*
 * Moves an entity straight towards nextPos and, once there, picks the next point of the list. Init
 * must come before Run and is refused while a walk is running. The list is used through a pointer,
 * so it has to outlive the walk, whereas nextPos is a copy that must be kept in step with it.
 */
#include "framework/FollowPath.h"

#include <fmt/format.h>

#include <algorithm>
#include <stdexcept>

#include "framework/Math_F.h"
#include "framework/messages/BuildinMessages.h"

void FollowPath::Init(EntityMovable* owner, const std::vector<Vec3>& path, Vec3 newOrgPos, int newNextPosIdx,
                      float newSpeed, bool newIsLoop) {
    if (IsRunning()) {
        const Node* shown = owner->GetTrans();
        throw std::logic_error(fmt::format("{}, {}, {} FollowPath非法初始化", owner->entityID,
                                           shown ? shown->Name() : "", shown ? shown->Id() : 0));
    }
    pathPosList = &path;
    // Forgets the list of an earlier walk, which ModifyPath would otherwise still move.
    modifiable = nullptr;
    nextPosIdx = newNextPosIdx;
    ownerEntity = owner;
    orgPos = newOrgPos;
    nextPos = path.at(size_t(nextPosIdx));
    TurnTo(nextPos);
    isLoop = newIsLoop;
    speed = newSpeed;
    // Taken after TurnTo, so it already faces the first target.
    orgRotation = owner->rotation();
    // EntityState reads this flag when the arrival is handled, so a walk begun in the meantime
    // makes it ignore the old message.
    isArrivedEnd = false;
}

void FollowPath::Init(EntityMovable* owner, std::vector<Vec3>& path, Vec3 newOrgPos, int newNextPosIdx, float newSpeed,
                      bool newIsLoop) {
    // Without as_const this overload would call itself.
    Init(owner, std::as_const(path), newOrgPos, newNextPosIdx, newSpeed, newIsLoop);
    modifiable = &path;
}

void FollowPath::Tick(int deltaTimeMS) {
    if (!CouldRun()) return;
    const Vec3 position = ownerEntity->position();
    // The second test catches a point that is level or behind without being within 0.01.
    if (Math_F::Approximate3D(position, nextPos, 0.01f) || IsPassed(nextPos)) {
        Arrive();
        return;
    }
    const Vec3 way = nextPos - position;
    // Not zero here, since some axis differs by more than 0.01.
    const float distance = glm::length(way);
    tickDir = way / distance;
    // Milliseconds to seconds, capped so as not to overshoot: speed 2 over 100 ms gives 0.2, but
    // only 0.05 when that is all that is left.
    tickSpeed = std::min(speed * float(deltaTimeMS) * 0.001f, distance);
    tickMove = tickDir * tickSpeed;
    ownerEntity->SetPosition(position + tickMove);
}

void FollowPath::Arrive() {
    if (nextPosIdx == int(pathPosList->size()) - 1) {
        isArrivedEnd = true;
        if (!isLoop) {
            // Stopped before the message goes out, so its receivers may call Init again.
            Stop();
            Send(VOvuviBuildinMessage::Arrived, {this, isArrivedEnd, nextPosIdx, pathPosList->size()});
            return;
        }
        // Point 0 is where the owner already stands.
        nextPosIdx = 1;  // a loop repeats its first point as its last
    } else {
        nextPosIdx++;
    }
    nextPos = pathPosList->at(size_t(nextPosIdx));
    TurnTo(nextPos);
}

void FollowPath::ModifyPath(Vec3 offset) {
    if (!modifiable) throw std::logic_error("this path is fixed");
    for (Vec3& point : *modifiable) point += offset;
    nextPos += offset;
}

void FollowPath::ModifyPath(const std::function<void(FollowPath&, Vec3)>& onModifyPath, Vec3 offset) {
    if (onModifyPath) onModifyPath(*this, offset);
}
