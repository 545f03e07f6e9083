#include "geometry/Spot.h"

#include <cmath>

namespace {
// Plans are drawn in thousandths: sums keep to them, so that a moved spot reads like a written one.
float Thousandths(float value) { return float(std::round(double(value) * 1000) / 1000); }
}  // namespace

std::vector<Vec3> OnGround(const Spots& spots) {
    std::vector<Vec3> points;
    points.reserve(spots.size());
    for (Spot spot : spots) points.emplace_back(spot.x, 0.0f, spot.z);
    return points;
}

Spots Reversed(const Spots& spots) { return {spots.rbegin(), spots.rend()}; }

Spots Joined(Spots first, const Spots& second, const Spots& third, const Spots& fourth) {
    for (const Spots* next : {&second, &third, &fourth}) first.insert(first.end(), next->begin(), next->end());
    return first;
}

Spot Moved(Spot spot, Spot by) { return {Thousandths(spot.x + by.x), Thousandths(spot.z + by.z)}; }

Spots Moved(Spots spots, Spot by) {
    for (Spot& spot : spots) spot = Moved(spot, by);
    return spots;
}

Spots Moved(Spots spots, const Spots& by) {
    for (size_t i = 0; i < spots.size(); i++) spots[i] = Moved(spots[i], by[i]);
    return spots;
}
