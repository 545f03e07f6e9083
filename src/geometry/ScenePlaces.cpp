/*
 * Turns a building number into the furniture list of the current stage. Numbers below 1079 yield
 * at most five seats from visitPosList; from 1079 up all of animalPosList is listed with turn 0.
 * An unknown building throws.
 */
#include "geometry/ScenePlaces.h"

#include <fmt/format.h>

#include <cmath>
#include <stdexcept>

#include "geometry/SceneBuildinPosManager.h"

namespace {
constexpr size_t seatCount = 5;

// Furniture stands along x or z.
double QuarterTurn(Vec3 towards) {
    // A direction of (-0.01, -0.9) is about -179.4 degrees, rounds to -180 and comes out as 180,
    // so a half turn has a single value.
    const double turn = 90 * std::round(glm::degrees(std::atan2(towards.x, towards.z)) / 90);
    return turn > -180 ? turn : 180;
}
}  // namespace

Value PlacesForScene(const Value& building) {
    const LittleZooBuildinPos* places = SceneBuildinPosManager::GetInstance().GetLittleZooBuildinPos(building.Int());
    if (!places) throw std::runtime_error(fmt::format("this stage has no building {}", building.Int()));
    const bool hasSeats = building.Int() < 1079;
    const std::vector<Vec3>& spots = hasSeats ? places->visitPosList : places->animalPosList;
    std::vector<Value> list;
    for (size_t i = 0; i < spots.size() && !(hasSeats && i == seatCount); i++) {
        const bool isTurned = hasSeats && spots.size() > seatCount;
        // Seat i turns towards entry i + 5, so a list longer than five needs at least ten entries.
        const double turn = isTurned ? QuarterTurn(spots[i + seatCount] - spots[i]) : 0;
        list.push_back(Value::Table({Value(double(spots[i].x)), Value(double(spots[i].z)), Value(turn)}, {}));
    }
    return Value::Table(std::move(list), {});
}
