#pragma once
#include <limits>
#include <vector>

#include "engine/Component.h"
#include "engine/Fields.h"
#include "engine/Vec.h"

struct Ray;

// A box that rays hit. It follows its node, scale included; switched off, it is out of the way at once.
class Collider final : public Component {
public:
    Vec3 centre{0}, size{1};
    FIELDS(Collider, centre, size)

    // The nearest on the layers of the mask, or null.
    static Collider* Raycast(const Ray& ray, int mask = ~0, float length = std::numeric_limits<float>::infinity());

    void OnEnable() override { running.push_back(this); }
    void OnDisable() override { std::erase(running, this); }

private:
    // How far along the ray the box begins, in lengths of its direction; infinite when the ray misses it.
    float Distance(const Ray& ray) const;
    static inline std::vector<Collider*> running;
};
