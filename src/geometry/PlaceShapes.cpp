/*
 * Builds lists of ground spots from a first spot and fixed offsets, so that one shape can be set
 * down anywhere. Queues and pool sides chain their steps, each counted from the spot before; the
 * facing and anchor lists instead shift each given slot by its own offset. The order of a result
 * is its meaning: index i of a facing list belongs to slot i.
 */
#include "geometry/PlaceShapes.h"

#include <initializer_list>

namespace {
// Gives one spot more than there are steps. Since the steps add up, changing one of them also
// moves all spots after it.
Spots Steps(Spot first, std::initializer_list<Spot> steps) {
    Spots spots{first};
    for (Spot step : steps) spots.push_back(Moved(spots.back(), step));
    return spots;
}
}  // namespace

Spots GridQueue(const float (&columns)[3], const float (&rows)[3]) {
    Spots spots;
    for (float x : columns)
        for (float z : rows) spots.push_back({x, z});
    return spots;
}

Spots GridQueue(Spot head) {
    // Only the coordinates of the diagonal are used, as columns and rows of the grid. A head at
    // {0, 0} gives x 0, -0.63, -1.33 and z 0, -1, -2.1, so spot 1 is {0, -1} and spot 3 is {-0.63,
    // 0}.
    const Spots diagonal = Steps(head, {{-0.63, -1}, {-0.7, -1.1}});
    return GridQueue({diagonal[0].x, diagonal[1].x, diagonal[2].x}, {diagonal[0].z, diagonal[1].z, diagonal[2].z});
}

Spots LineQueue(Spot head) {
    // Eight steps make nine spots, as many as the grid has; the other queues below keep to that
    // number too. The last stands 7.87 before the head in x.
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

Spots ChangingQueue(Spot head) {
    return Steps(head, {{0.04, 0.44},
                        {0.05, 0.485},
                        {0.05, 0.475},
                        {0.05, 0.47},
                        {0.05, 0.53},
                        {0.02, 0.49},
                        {0.02, 0.43},
                        {0.02, 0.64}});
}

Spots TableQueue(Spot head) {
    // Runs toward +x, but the last step turns toward +z.
    return Steps(head, {{0.65, 0.02},
                        {0.68, 0.02},
                        {0.55, 0.01},
                        {0.56, 0.02},
                        {0.64, -0.01},
                        {0.75, -0.02},
                        {0.85, -0.01},
                        {0.322, 0.834}});
}

Spots CabinQueue(Spot head) {
    // Five steps toward +z, then three toward +x.
    return Steps(head, {{0.01, 0.67},
                        {-0.02, 0.54},
                        {0.02, 0.45},
                        {0.03, 0.51},
                        {0.01, 0.5},
                        {0.52, 0.05},
                        {0.41, 0.03},
                        {0.51, 0.02}});
}

Spots ArenaQueue(Spot head) {
    return Steps(
        head,
        {{0.64, -0.04}, {0.62, 0.03}, {0.47, 0}, {0.58, 0.03}, {0.37, 0.03}, {0.49, 0}, {0.48, 0.02}, {0.56, 0.1}});
}

Spots PoolEnd(Spot first) { return Steps(first, {{0.02, 1.24}, {-0.02, 1.24}, {0, 1.1}}); }

Spots PoolFront(Spot first) { return Steps(first, {{-1.279, 0.03}, {-1.331, 0.02}}); }

Spots PoolBack(Spot first) { return Steps(first, {{-1.34, 0.02}, {-1.41, 0.01}}); }

Spots PoolEndFacing(const Spots& slots) {
    // Four offsets for the four slots of PoolEnd, looking toward +x. They shrink from 0.68 to
    // 0.48, so the points faced are not in line with the slots.
    return Moved(slots, {{0.68, -0.01}, {0.58, 0.01}, {0.54, 0}, {0.48, -0.01}});
}

Spots PoolFrontFacing(const Spots& slots) { return Moved(slots, {{0.03, 0.73}, {-0.01, 0.79}, {0.02, 0.95}}); }

Spots PoolBackFacing(const Spots& slots) { return Moved(slots, {{0.01, -0.835}, {-0.02, -0.8}, {0.02, -0.82}}); }

// Seats 0, 3 and 4 are their own anchors; 1 and 2 shift slightly toward -z.
Spots SaunaAnchors(const Spots& seats) { return Moved(seats, {{0, 0}, {0, -0.011}, {0, -0.02}, {0, 0}, {0, 0}}); }

Spots BarFacing(const Spots& seats) {
    return Moved(seats, {{-0.094, -1.269}, {0.022, -1.268}, {0.009, -1.258}, {-0.025, -1.249}, {0.021, -1.237}});
}
