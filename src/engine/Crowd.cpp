#include "engine/Crowd.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <vector>

#include "engine/Figure.h"
#include "engine/Node.h"

namespace {
constexpr float room = 0.48f;         // between the middles of two people
constexpr float passingRoom = 0.54f;  // when one of them walks
constexpr float hurry = 3.5f;         // of a step aside, in units a second
constexpr float homeward = 2;         // of the way back, in a second
constexpr float highestStep = 0.12f;
constexpr float shoulder = 0.2f;  // with a little to spare
constexpr float thinnestWall = 0.08f;
constexpr float widestReach = 0.9f;  // of those who share one point
constexpr int rounds = 8;

struct Body {
    Figure* figure;
    Vec3 place;
    Vec2 aside, before, next;
    bool yields, walks;
    int sharing = 1;  // have the same place
    float Reach() const { return std::clamp(0.3f * std::sqrt(float(sharing)), Crowd::reach, widestReach); }
    Vec2 Feet() const { return Vec2(place.x, place.z) + aside; }
};

// Of a body; so many that no corner comes between them.
const std::array sides = [] {
    std::array<Vec2, 12> points;
    for (size_t i = 0; i < points.size(); i++) {
        const float turn = float(i) * 2 * glm::pi<float>() / float(points.size());
        points[i] = shoulder * Vec2(std::cos(turn), std::sin(turn));
    }
    return points;
}();

// Some ways brush what stands beside them: there nobody is pushed further into it.
bool IsFree(const Body& body, Vec2 aside, const Crowd::Height& height) {
    const float length = glm::length(aside);
    if (length < 0.01f) return true;
    const float floor = height(body.place);
    const auto isBlocked = [&](Vec2 step) {
        return std::abs(height(body.place + Vec3(step.x, 0, step.y)) - floor) > highestStep;
    };
    for (float way = thinnestWall; way < length; way += thinnestWall)
        if (isBlocked(aside * (way / length))) return false;
    for (const Vec2 side : sides) {
        if (!isBlocked(aside + side)) continue;
        if (glm::dot(aside, side) > 0.01f || !isBlocked(side)) return false;
        const Vec2 skin = side * 0.85f;
        if (isBlocked(aside + skin) && !isBlocked(skin)) return false;
    }
    return true;
}

// As much of the step aside as there is room for: what was free beside the last place may be taken beside this one.
Vec2 Fitting(const Body& body, Vec2 aside, const Crowd::Height& height) {
    while (!IsFree(body, aside, height)) aside *= 0.7f;
    return aside;
}

void Push(Body& body, Vec2 way, const Crowd::Height& height) {
    for (const Vec2 step : {way, Vec2(-way.y, way.x), Vec2(way.y, -way.x)}) {  // else along the wall
        Vec2 aside = body.aside + step;
        if (const float length = glm::length(aside); length > body.Reach()) aside *= body.Reach() / length;
        if (!IsFree(body, aside, height)) continue;
        body.aside = aside;
        return;
    }
}

float ShareOf(const Body& a, const Body& b) {
    if (!a.yields || !b.yields) return a.yields ? 1.0f : 0.0f;
    return a.walks == b.walks ? 0.5f : a.walks ? 0.85f : 0.15f;
}

// Whether they had to part.
bool Part(Body& a, Body& b, const Crowd::Height& height) {
    const Vec2 apart = b.Feet() - a.Feet();
    const float missing = (a.walks || b.walks ? passingRoom : room) - glm::length(apart);
    if (missing < 0.001f || std::abs(a.place.y - b.place.y) > 0.5f || (!a.yields && !b.yields)) return false;
    // Those who have passed each other change sides, too.
    Vec2 way = apart + 0.8f * Vec2(b.place.x - a.place.x, b.place.z - a.place.z);
    if (glm::length(way) < 0.01f) {  // at one point: each has a direction of its own
        const float turn = float(a.figure->Person() % 628) / 100;
        way = {std::cos(turn), std::sin(turn)};
    }
    const float share = ShareOf(a, b);  // who walks gives way to those who stand
    way *= missing / glm::length(way);
    if (share > 0) Push(a, -way * share, height);
    if (share < 1) Push(b, way * (1 - share), height);
    return true;
}

// Calls it for all who may stand near each other.
template <class F>
void ForEachNear(std::vector<Body>& bodies, size_t i, F&& call) {
    constexpr float farthest = passingRoom + 2 * widestReach;
    for (size_t j = i + 1; j < bodies.size() && bodies[j].place.x - bodies[i].place.x < farthest; j++)
        if (std::abs(bodies[j].place.z - bodies[i].place.z) < farthest) call(bodies[j]);
}

// Back to its own place, once nobody is in the way: who waits in a dense line stands still.
void GoHome(std::vector<Body>& bodies, float seconds) {
    for (Body& body : bodies) body.next = body.aside * std::max(0.0f, 1 - homeward * seconds);
    for (size_t i = 0; i < bodies.size(); i++) {
        ForEachNear(bodies, i, [&a = bodies[i]](Body& b) {
            const auto isInTheWay = [](const Body& still, const Body& goes) {
                return glm::distance(still.Feet(), goes.Feet() - goes.aside + goes.next) < room;
            };
            if (isInTheWay(b, a)) a.next = a.aside;
            if (isInTheWay(a, b)) b.next = b.aside;
        });
    }
    for (Body& body : bodies) body.aside = body.next;
}
}  // namespace

void Crowd::Step(float seconds, const Height& height) {
    static std::vector<Body> bodies;
    bodies.clear();
    for (Figure* figure : Figure::Shown()) {
        const Vec3 place = figure->GetNode().Position();
        if (!figure->Person() || place.y < Node::parkedBelow) continue;
        const Vec2 aside(figure->aside.x, figure->aside.z);
        const std::string& pose = figure->Pose();
        const bool yields = pose == "idle" || pose == "walk" || pose == "wave";  // the others have their seats
        bodies.push_back({figure, place, yields ? aside : Vec2(0), aside, {}, yields, pose == "walk"});
    }
    std::ranges::sort(bodies, {}, [](const Body& body) { return body.place.x; });
    for (size_t i = 0; i < bodies.size(); i++)
        ForEachNear(bodies, i, [&a = bodies[i]](Body& b) {
            if (glm::distance(a.place, b.place) < 0.1f) a.sharing++, b.sharing++;
        });
    GoHome(bodies, seconds);
    for (Body& body : bodies) body.aside = Fitting(body, body.aside, height);
    bool parted = true;
    for (int round = 0; round < rounds && parted; round++) {
        parted = false;
        for (size_t i = 0; i < bodies.size(); i++)
            ForEachNear(bodies, i, [&](Body& other) { parted |= Part(bodies[i], other, height); });
    }
    for (const Body& body : bodies) {
        Vec2 step = body.aside - body.before;
        if (const float length = glm::length(step); length > hurry * seconds) step *= hurry * seconds / length;
        const Vec2 aside = Fitting(body, body.before + step, height);
        body.figure->aside = {aside.x, 0, aside.y};
    }
}
