#include "engine/Crowd.h"

#include <algorithm>
#include <cmath>
#include <vector>

#include "engine/Figure.h"
#include "engine/Node.h"

namespace {
constexpr float room = 0.44f;  // between the middles of two people
constexpr float hurry = 3;     // of a step aside, in units a second
constexpr float homeward = 2;  // of the way back, in a second
constexpr float highestStep = 0.12f;
constexpr float shoulder = 0.15f;
constexpr int rounds = 8;

struct Body {
    Figure* figure;
    Vec3 place;
    Vec2 aside, before;
    bool yields;
    Vec2 Feet() const { return Vec2(place.x, place.z) + aside; }
};

bool IsFree(const Body& body, Vec2 aside, const Crowd::Height& height) {
    const float length = glm::length(aside);
    if (length < 0.01f) return true;
    const float floor = height(body.place);
    for (const float way : {length / 2, length, length + shoulder}) {
        const Vec2 step = aside * (way / length);
        if (std::abs(height(body.place + Vec3(step.x, 0, step.y)) - floor) > highestStep) return false;
    }
    return true;
}

void Push(Body& body, Vec2 way, const Crowd::Height& height) {
    for (const Vec2 step : {way, Vec2(-way.y, way.x), Vec2(way.y, -way.x)}) {  // else along the wall
        Vec2 aside = body.aside + step;
        if (const float length = glm::length(aside); length > Crowd::reach) aside *= Crowd::reach / length;
        if (!IsFree(body, aside, height)) continue;
        body.aside = aside;
        return;
    }
}

// Whether they had to part.
bool Part(Body& a, Body& b, const Crowd::Height& height) {
    Vec2 way = b.Feet() - a.Feet();
    float distance = glm::length(way);
    if (distance >= room || std::abs(a.place.y - b.place.y) > 0.5f || (!a.yields && !b.yields)) return false;
    const float missing = room - distance;
    if (distance < 0.01f) {  // at one point: each has a direction of its own
        const float turn = float(a.figure->Person() % 628) / 100;
        way = {std::cos(turn), std::sin(turn)}, distance = 1;
    }
    const Vec2 push = way / distance * missing * (a.yields && b.yields ? 0.5f : 1.0f);
    if (a.yields) Push(a, -push, height);
    if (b.yields) Push(b, push, height);
    return true;
}
}  // namespace

void Crowd::Step(float seconds, const Height& height) {
    static std::vector<Body> bodies;
    bodies.clear();
    for (Figure* figure : Figure::Shown()) {
        const Vec3 place = figure->GetNode().Position();
        if (!figure->Person() || place.y < Node::parkedBelow) continue;
        const Vec2 aside(figure->aside.x, figure->aside.z);
        const bool yields = figure->IsOnItsFeet();
        bodies.push_back(
            {figure, place, yields ? aside * std::max(0.0f, 1 - homeward * seconds) : Vec2(0), aside, yields});
    }
    std::ranges::sort(bodies, {}, [](const Body& body) { return body.place.x; });
    bool parted = true;
    for (int round = 0; round < rounds && parted; round++) {
        parted = false;
        for (size_t i = 0; i < bodies.size(); i++)
            for (size_t j = i + 1; j < bodies.size() && bodies[j].place.x - bodies[i].place.x < room + 2 * reach; j++)
                parted |= Part(bodies[i], bodies[j], height);
    }
    for (const Body& body : bodies) {
        Vec2 step = body.aside - body.before;
        if (const float length = glm::length(step); length > hurry * seconds) step *= hurry * seconds / length;
        const Vec2 aside = body.before + step;
        body.figure->aside = {aside.x, 0, aside.y};
    }
}
