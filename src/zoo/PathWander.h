#pragma once
#include <vector>

#include "framework/FollowPath.h"

// Walks its owner along a path, in the next pass back, and so on. At each end it waits for its owner.
class PathWander : public BehaviourBase {
public:
    void Init(EntityMovable* owner, std::vector<Vec3> path, float speed);
    void Run() override;  // the next pass
    void Tick(int deltaTimeMS) override;

private:
    void EnterLeg(size_t leg);

    std::vector<Vec3> vertices;
    std::vector<float> distances;  // of each vertex from the first one
    double beginTime = 0;          // of this pass
    bool reverse = false;
    size_t segment = 0;  // between this vertex and the next one
    Vec3 direction{0};   // from the first to the last
};

// Moves its owner to one random point of a disc after another.
class Wander : public BehaviourBase {
public:
    // Nobody calls these yet.
    void Init(EntityMovable* owner, Vec3 middle, float radius, float speed);
    void Run() override;
    void Tick(int deltaTimeMS) override;

private:
    float radius = 0;
};
