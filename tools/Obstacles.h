#pragma once
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/draw/Model.h"

// What stands in a scene between the ankles and the head of people, seen from above. Carpets, thresholds, water and
// lamps overhead are in nobody's way.
class Obstacles {
public:
    static constexpr float bodyRadius = 0.15f, ankle = 0.16f, head = 1;

    // `owner` is the caller's number for the whole shape. Each prop that it puts somewhere is a thing of its own.
    void Add(const Value& shape, const Mat4& place, int owner);

    struct Thing {
        int owner;
        std::string name;  // its place and how it begins
    };
    const Thing& operator[](int thing) const { return things[size_t(thing)]; }

    struct Hit {
        int thing;
        Vec3 at;
        float depth;  // in the body
    };
    // Where things reach into an upright body at this point, each thing once.
    std::vector<Hit> MetBy(Vec3 point, float lowest = ankle, float highest = head, float radius = bodyRadius) const;

private:
    struct Part {  // of a triangle
        int thing;
        float bottom, top;
        std::vector<Vec2> outline;
    };
    void Add(const Value& shape, const Mat4& place, int owner, int prop, const std::string& colour);
    void AddModel(const Model& model, const Mat4& place, int thing);

    std::vector<Thing> things;
    std::vector<Part> parts;
    std::unordered_map<int64_t, std::vector<int>> cells;  // the parts that reach into each
};
