/*
 * Moves an entity along a road whose bends are quarter circles, one tick at a time. The corners
 * are worked out beforehand from the road's points. A tick goes straight towards the start of the
 * next corner or, while turnCD runs, along its arc; after the last corner the target is the road's
 * end. Init or Drive must come before the first tick, and road and corners must outlive the drive,
 * as just their addresses are kept.
 */
#include "zoo/FollowPathRightAngles.h"

#include <fmt/format.h>

#include <algorithm>
#include <stdexcept>

#include "config/bath/globalConfig.h"
#include "framework/Const.h"
#include "framework/Math_F.h"
#include "framework/messages/BuildinMessages.h"
#include "zoo/CalcPathManager.h"

namespace {
Vec3 Turned(Vec3 direction, float degrees) { return glm::angleAxis(glm::radians(degrees), Vec3(0, 1, 0)) * direction; }
}  // namespace

// Inner points must be right angles with at least two radii between them, else a turn would begin
// behind the end of the one before. With radius 2 and a bend at (0,0,10) from +z to +x, the arc
// begins at (0,0,8), ends at (2,0,10) and has its centre at (2,0,8), with sign 1. Fewer than three
// points give no corner.
Corners FollowPathRightAngles::GenControllNodeList(const std::vector<Vec3>& path) {
    const float radius = globalConfig::getInstace().CarRightAnglesRadius;
    Corners corners;
    for (size_t i = 1; i + 1 < path.size(); i++) {
        const Vec3 in = glm::normalize(path[i] - path[i - 1]), out = glm::normalize(path[i + 1] - path[i]);
        const int sign = glm::cross(out, in).y > 0 ? -1 : 1;
        const Vec3 begin = path[i] - in * radius;
        corners.push_back(
            {path[i] + out * radius, begin, begin + Turned(in, Const::RightAngles * float(sign)) * radius, sign});
    }
    return corners;
}

void FollowPathRightAngles::Init(EntityMovable* owner, const std::string& pathName, const std::vector<Vec3>& path,
                                 float newSpeed) {
    CalcPathManager& known = CalcPathManager::GetInstance();
    // The first road under a name decides the corners for all later ones, so a name must stand for
    // one road.
    if (!known.GetRac(pathName)) known.AddRac(pathName, GenControllNodeList(path));
    Init(owner, pathName, path, *known.GetRac(pathName), newSpeed);
}

void FollowPathRightAngles::Init(EntityMovable* owner, const std::string& pathName, const std::vector<Vec3>& path,
                                 const Corners& corners, float newSpeed) {
    if (IsRunning())
        throw std::logic_error(fmt::format("{} {} FollowPathRightAngles非法初始化", owner->entityID, pathName));
    if (corners.empty()) throw std::invalid_argument(fmt::format("路 {} 数据异常", pathName));
    ownerEntity = owner;
    speed = newSpeed * 0.001f;
    // Speed over radius: 10 a second at radius 2 is 0.005 radians or about 0.286 degrees a
    // millisecond, so a quarter turn takes 314 ms.
    turnSpeed = glm::degrees(speed / globalConfig::getInstace().CarRightAnglesRadius);
    owner->SetPosition(path.front());
    Drive(path, corners, true);
}

void FollowPathRightAngles::Drive(const std::vector<Vec3>& path, const Corners& corners, bool forward) {
    pathPosList = &path;
    ctrList = &corners;
    idxCtr = 0;
    isForward = forward;
    isArrivedEnd = false;
    turnCD.Stop();
    turnCD.ResetOrg(0);
    // Backwards the heading is kept, so the owner must already have its back to the first target.
    if (forward) Face(corners[0].backPos);
}

void FollowPathRightAngles::Tick(int deltaTimeMS) {
    if (!CouldRun()) return;
    // Follow goes first so that a turn it starts uses this same tick.
    Follow(deltaTimeMS);
    TickTurn(deltaTimeMS);
}

void FollowPathRightAngles::Follow(int deltaTimeMS) {
    if (turnCD.IsRunning()) return;
    const bool hasCorner = idxCtr < ctrList->size();
    const Vec3 target = hasCorner ? (*ctrList)[idxCtr].backPos : pathPosList->back();
    if (!IsArrivedTarget(target)) {
        const Vec3 way = target - ownerEntity->position();
        const float distance = glm::length(way);
        tickDir = way / distance;
        tickSpeed = std::min(speed * float(deltaTimeMS), distance);
        tickMove = tickDir * tickSpeed;
        ownerEntity->SetPosition(ownerEntity->position() + tickMove);
    } else if (hasCorner) {
        turnCD.ResetOrg(int(Const::RightAngles / turnSpeed));
        turnCD.Run();
    } else {
        isArrivedEnd = true;
        WhenArrivedEndPos();
    }
}

void FollowPathRightAngles::TickTurn(int deltaTimeMS) {
    if (!turnCD.IsRunning()) return;
    turnCD.Tick(deltaTimeMS);
    const RightAnglesControllNode& corner = (*ctrList)[idxCtr];
    // With 20 ms left and a tick of 50, GetLeft gives -30 and the heading turns for 20 ms.
    const int late = std::min(0, turnCD.GetLeft());  // what of the tick lies behind the turn
    const float rate = turnSpeed * float(corner.turnSign);
    ownerEntity->Rotate({0, rate * float(deltaTimeMS + late), 0}, false);
    ownerEntity->SetPosition(corner.turnOrg + Turned(corner.backPos - corner.turnOrg,
                                                     rate * float(turnCD.org - std::max(0, turnCD.GetLeft()))));
    if (!turnCD.IsFinish()) return;
    turnCD.Stop();
    // The turn's time was cut to whole milliseconds, so the arc ends a little short; position and
    // heading are set exactly before the next leg.
    ownerEntity->SetPosition(corner.forwardPos);
    idxCtr++;
    Face(idxCtr < ctrList->size() ? (*ctrList)[idxCtr].backPos : pathPosList->back());
}

void FollowPathRightAngles::Face(Vec3 target) {
    ownerEntity->LookAt(target);
    if (!isForward) ownerEntity->Rotate({0, 180, 0}, false);
}

bool FollowPathRightAngles::IsArrivedTarget(Vec3 target) const {
    return Math_F::Approximate3D(ownerEntity->position(), target, 0.01f) || IsPassed(target);
}

bool FollowPathRightAngles::IsPassed(Vec3 pos) const {
    const float ahead = ownerEntity->InverseTransformPoint(pos).z;
    // Driving backwards, a target still to come lies behind the owner, at negative z.
    return isForward ? ahead <= 0 : ahead > 0;
}

void FollowPathRightAngles::WhenArrivedEndPos() {
    // Stopped before the message goes out, because Init throws on a drive that is still running.
    Stop();
    Send(VOvuviBuildinMessage::ArrivedRightAngle, {this});
}
