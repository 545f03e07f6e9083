/*
 * Fills a table of places by pen, partly from plain numbers and partly by copying rooms of stage 0
 * and shifting them. AddAll runs from Init and reads SceneBuildinPosManager, which must hold those
 * rooms by then. Lookups afterwards hand out pointers into the table.
 */
#include "geometry/LittleZooBuildinPosManager.h"

namespace {
// Rows toward +z, one after the other toward +x.
std::vector<Vec3> Rows(int rows, int places, Spot first, Spot step) {
    // The index is row * places + place. With 2 rows of 10 from {72.3, -49.8} and steps {1.8, 2},
    // points 0 to 9 share x 72.3 and end at z -31.8; point 10 starts again at {74.1, -49.8}.
    Spots spots;
    for (int row = 0; row < rows; row++)
        for (int place = 0; place < places; place++)
            spots.push_back(Moved(first, {step.x * float(row), step.z * float(place)}));
    return OnGround(spots);
}

// As in the first bath house, but for how far each list has moved.
LittleZooBuildinPos LikeRoom(int building, Vec3 visit, Vec3 wait, Vec3 animal) {
    // A copy, so that the shifts below leave stage 0 as it is. The building must exist there,
    // since the pointer is not tested.
    LittleZooBuildinPos places = *SceneBuildinPosManager::GetInstance().GetLittleZooBuildinPos(0, building);
    for (Vec3& place : places.visitPosList) place += visit;
    for (Vec3& place : places.waitPosList) place += wait;
    for (Vec3& place : places.animalPosList) place += animal;
    return places;
}
}  // namespace

void LittleZooBuildinPosManager::AddAll() {
    AddLittleZooBuildinPos({1001, Rows(2, 10, {72.3, -49.8}, {1.8, 2}), Rows(2, 10, {76.33, -62.33}, {1.8, 6.07}),
                            Rows(3, 6, {43.16, -50.8}, {8, 4})});

    const Spots pool{{-5.62, -2.5}, {-5.65, -1.4}, {-5.68, -0.4}, {-5.7, 0.7},  {-6.99, 1.6},
                     {-8.4, 0.7},   {-8.4, -0.3},  {-8.4, -1.3},  {-8.4, -2.3}, {-8.4, -3.3}};
    // One shift per slot, in the order of pool, gives the point it faces: slot 0 looks from x
    // -5.62 to -6.32, slot 5 from -8.4 to -7.7.
    const Spot west{-0.7, 0}, south{0, -0.7}, east{0.7, 0};
    const Spots inward{west, west, west, west, south, east, east, east, east, east};
    AddLittleZooBuildinPos({1002, OnGround(pool), {}, OnGround(Moved(pool, inward))});

    const Vec3 same(0), aside(0.2f, 0, 0.3f);
    AddLittleZooBuildinPos(LikeRoom(1003, same, aside, aside));
    AddLittleZooBuildinPos(LikeRoom(1004, same, same, {1.29f, 0, -0.765f}));
    AddLittleZooBuildinPos(LikeRoom(1005, same, same, same));
    for (const int building : {1006, 1007, 1080}) AddLittleZooBuildinPos(LikeRoom(building, aside, same, aside));
}

void LittleZooBuildinPosManager::AddLittleZooBuildinPos(LittleZooBuildinPos littleZooBuildinPos) {
    // A second record with the same id is dropped without a log entry.
    littleZooBuildinPosMap.try_emplace(littleZooBuildinPos.LittleZooID, std::move(littleZooBuildinPos));
}

const LittleZooBuildinPos* LittleZooBuildinPosManager::GetLittleZooBuildinPos(int littleZooID) const {
    const auto places = littleZooBuildinPosMap.find(littleZooID);
    return places == littleZooBuildinPosMap.end() ? nullptr : &places->second;
}
