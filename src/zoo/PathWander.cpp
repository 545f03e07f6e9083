/*
 * Moves an entity either along a fixed path or between random points, and sends WanderArrived with
 * the entity's ID on arrival. PathWander derives the position from the time since Run, so uneven
 * ticks add up no error. Wander goes on from the current position by one step a tick. In both,
 * Init comes first and Run begins a pass.
 */
#include "zoo/PathWander.h"

#include <fmt/format.h>

#include <algorithm>
#include <stdexcept>

#include "engine/Time.h"
#include "framework/Math_F.h"
#include "framework/messages/BuildinMessages.h"

void PathWander::Init(EntityMovable* owner, std::vector<Vec3> path, float newSpeed) {
    if (IsRunning()) throw std::logic_error(fmt::format("{} PathWander非法初始化", owner->entityID));
    if (path.empty()) throw std::invalid_argument("路数据异常");
    // A leg needs two vertices, so a single point is doubled. The path then has length 0.
    if (path.size() == 1) path.push_back(path[0]);
    ownerEntity = owner;
    speed = newSpeed;
    reverse = false;
    vertices = std::move(path);
    // Sums up the legs: with legs of 3 and 4 the distances are 0, 3 and 7.
    distances.assign(1, 0);
    for (size_t i = 1; i < vertices.size(); i++)
        distances.push_back(distances.back() + glm::distance(vertices[i - 1], vertices[i]));
}

void PathWander::Run() {
    BehaviourBase::Run();
    beginTime = Time::Exact();
    ownerEntity->SetPosition(reverse ? vertices.back() : vertices.front());
    EnterLeg(reverse ? vertices.size() - 2 : 0);
}

// An animal turns only here.
void PathWander::EnterLeg(size_t leg) {
    segment = leg;
    // Points from the first vertex to the last on the way back too, because Tick measures from the
    // start of the leg in both directions. Only the look follows reverse.
    direction = Math_F::Normalized(vertices[leg + 1] - vertices[leg]);
    ownerEntity->LookAt(reverse ? vertices[leg] : vertices[leg + 1]);
}

void PathWander::Tick(int) {
    if (!CouldRun()) return;
    const float walked = float(Time::Exact() - beginTime) * speed, length = distances.back();
    if (walked >= length) {
        ownerEntity->SetPosition(reverse ? vertices.front() : vertices.back());
        // Turned round and stopped before the message goes out, so that whoever answers it can
        // call Run for the way back, or Init, which refuses a running walk.
        reverse = !reverse;
        Stop();
        Send(VOvuviBuildinMessage::WanderArrived, {ownerEntity->entityID});
        return;
    }
    // Measured from the first vertex in both directions: 3 walked of 10 on the way back is 7. The
    // loops below can pass several short legs in one tick.
    const float at = reverse ? length - walked : walked;
    while (reverse && at < distances[segment]) EnterLeg(segment - 1);
    while (!reverse && at > distances[segment + 1]) EnterLeg(segment + 1);
    ownerEntity->SetPosition(vertices[segment] + direction * (at - distances[segment]));
}

void Wander::Init(EntityMovable* owner, Vec3 middle, float newRadius, float newSpeed) {
    ownerEntity = owner;
    orgPos = middle;
    radius = newRadius;
    speed = newSpeed;
}

void Wander::Run() {
    BehaviourBase::Run();
    tarPos = Math_F::RandomInsideCircle(orgPos, radius);
    ownerEntity->LookAt(tarPos);
}

void Wander::Tick(int deltaTimeMS) {
    if (!CouldRun()) return;
    const Vec3 place = ownerEntity->position();
    if (Math_F::Approximate3D(place, tarPos, 0.01f) || IsPassed(tarPos)) {
        // Doesn't stop by itself; the next Run picks a new point.
        Send(VOvuviBuildinMessage::WanderArrived, {ownerEntity->entityID});
        return;
    }
    tickDir = Math_F::TwoPositionDir(place, tarPos);
    // The speed is per second and the tick in milliseconds: a speed of 2 over 50 ms moves 0.1.
    tickMove = tickDir * (tickSpeed = speed * float(deltaTimeMS) * 0.001f);
    ownerEntity->SetPosition(place + tickMove);
}
