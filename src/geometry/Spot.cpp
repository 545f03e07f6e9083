#include "geometry/Spot.h"

#include <cmath>

namespace {
// Plans are drawn in thousandths: sums keep to them, so that a moved spot reads like a written one.
float Thousandths(float value) { return static_cast<float>(std::round(double(value) * 1000) / 1000); }

Spots Steps(Spot head, std::initializer_list<Spot> steps) {
    Spots spots{head};
    for (Spot step : steps) spots.push_back(Moved(spots.back(), step));
    return spots;
}
}  // namespace

std::vector<Vec3> OnGround(const Spots& spots) {
    std::vector<Vec3> points;
    points.reserve(spots.size());
    for (Spot spot : spots) points.emplace_back(spot.x, 0.0f, spot.z);
    return points;
}

Spots Reversed(const Spots& spots) { return {spots.rbegin(), spots.rend()}; }

Spots Joined(Spots first, const Spots& second) {
    first.insert(first.end(), second.begin(), second.end());
    return first;
}

Spot Moved(Spot spot, Spot by) { return {Thousandths(spot.x + by.x), Thousandths(spot.z + by.z)}; }

Spots Moved(Spots spots, Spot by) {
    for (Spot& spot : spots) spot = Moved(spot, by);
    return spots;
}

Spots GridQueue(const float (&columns)[3], const float (&rows)[3]) {
    Spots spots;
    for (float x : columns)
        for (float z : rows) spots.push_back({x, z});
    return spots;
}

Spots GridQueue(Spot head) {
    return GridQueue({head.x, Thousandths(head.x - 0.63f), Thousandths(head.x - 1.33f)},
                     {head.z, Thousandths(head.z - 1.0f), Thousandths(head.z - 2.1f)});
}

Spots LineQueue(Spot head) {
    return Steps(head, {{-0.93, 0.02},
                        {-0.93, 0.01},
                        {-0.99, 0.02},
                        {-0.97, 0.01},
                        {-1.01, 0.01},
                        {-1.01, 0.01},
                        {-1.01, 0},
                        {-1.02, 0.01}});
}

Spots CornerQueue(Spot head) {
    return Steps(head, {{-0.701, -0.11},
                        {-0.65, -0.11},
                        {0.1, 0.65},
                        {-0.03, 0.61},
                        {-0.03, 0.87},
                        {0, 0.78},
                        {0.03, 0.69},
                        {0.02, 0.74}});
}
