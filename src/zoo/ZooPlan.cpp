/*
 * Works out the places and ways of the first scene from the ground sizes in the tables and the
 * constants below. Grounds() lines the pieces up along x, Pen places a pen's seats and animals on
 * its piece, and DoorOf() gives the point where a way meets a building. Walk() joins two doors by
 * the shortest of three routes and Tidy() removes needless points. MakeWays() and MakeWaysBehind()
 * then file the results by name. Grounds() and PlacesOf() keep their first result, so the tables
 * must be loaded before either is called.
 */
#include "zoo/ZooPlan.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "config/bath/globalConfig.h"
#include "config/zoo/exitgateConfig.h"
#include "config/zoo/groupConfig.h"
#include "config/zoo/pathConfig.h"
#include "config/zoo/sceneaddvisitorConfig.h"
#include "config/zoo/ticketConfig.h"
#include "geometry/LittleZooPosManager.h"
#include "shell/GameConst.h"
#include "zoo/ZooTables.h"

namespace {
constexpr float front = 80;  // where the first ground begins
constexpr float gateZ = 10;  // the middle of the entrance
constexpr float queueEnd = 106;
// z of the two side lanes. Neither may be 0, which means the avenue in Walk().
constexpr float laneHigh = 82, laneLow = -70;
constexpr int gate = 1000, lawn = 1006;  // "buildings" that are no pens

const Spot observe{114, -12};                        // where those who arrive choose a window
const Spot outside{112, 37};                         // all ways home begin here
const Spot stairsUp{117, -33}, stairsDown{117, 51};  // from and to the cars below the ground
const Spot busStop{112, 82}, quay{127, 100};
const Spot beforeBalloon{21, 4.4f};
constexpr float wayIn = 140, wayOut = 181, sidewalk = 134;  // x of the car park's roads, and of the walk before it
constexpr float aisles[] = {-0.5f, 20.5f, -21.5f, 41.5f};   // z; each serves two groups of spaces
constexpr float roadIn = -43, roadOut = -38, ramp = 192, tunnel = 250;

// The street is an x, the avenue a z, and the length is measured along x.
struct Ground {
    float street, length, avenue;
};

const std::vector<Ground>& Grounds() {
    static const auto grounds = [] {
        std::vector<Ground> grounds;
        float edge = front;
        for (const int group : LogicTableGroup::GetSortedGroupIDs(GameConst::First_SceneID)) {
            const float length = groupConfig::getInstace().GetRow(group).groundsize;
            // The street lies 3 inside the front edge, and the next piece starts where this one
            // ends. If the first is 50 long, its street is at 77, the next edge at 30 and the next
            // street at 27. The first three pieces have their avenue at 35, later ones at 25.
            grounds.push_back({edge - 3, length, grounds.size() < 3 ? 35.0f : 25.0f});
            edge -= length;
        }
        return grounds;
    }();
    return grounds;
}

// A fence 28 wide, and the yard that the animals stroll in.
struct Pen {
    explicit Pen(int id) : x(LittleZooPosManager::GetPos(id).x), z(LittleZooPosManager::GetPos(id).z) {
        const auto& groups = LogicTableGroup::GetSortedGroupIDs(GameConst::First_SceneID);
        // A group that isn't in the list gives the number after the last, for which at() below
        // throws.
        ground = std::ranges::find(groups, LogicTableGroup::FindGroupID(id)) - groups.begin();
        const bool isLong = Grounds().at(size_t(ground)).length > 53;
        // On a ground longer than 53 the seats are at x + 25.6, otherwise at x + 14.6.
        row = x + (isLong ? 24.0f : 13.0f) + 1.6f;
        yard = isLong ? Spot{18, 10} : Spot{8, 9};
    }
    // Where animal i is at home: they share out the yard evenly, however few there are.
    static constexpr int animals = 13;
    Spot Home(int i) const {
        const int ring = i * 12 % animals;  // the first in the middle, the next at the rim, and on from there inwards
        // The square root gives every ring the same share of the area, and the turn of about 137.5
        // degrees from ring to ring keeps neighbours apart. Ring 0 lies at 0.2 of the way to the
        // rim and ring 12 at 0.98, so a home is always inside the yard. Animal 13 would get the
        // home of animal 0 again.
        const float far = std::sqrt((float(ring) + 0.5f) / animals);
        const float angle = float(ring) * std::numbers::pi_v<float> * (3 - std::sqrt(5.0f));
        return {x + 1 + yard.x * far * std::cos(angle), z + yard.z * far * std::sin(angle)};
    }
    // To and fro beside the others, so that few meet, but not in step with them, and never out of the yard. It rests
    // with its face to the player.
    Spots Stroll(int i) const {
        const float far = float(2 + i % 3);
        const Spot home = Home(i);
        // Half the width of the oval at this z: with side 0.6 in a yard of 18, the room is 18 *
        // 0.8 = 14.4. Homes lie inside the rim, so the root is never taken of a negative number.
        const float side = (home.z - z) / yard.z, room = yard.x * std::sqrt(1 - side * side);
        const auto ahead = [&](float by) { return Spot{x + 1 + std::clamp(home.x + by - x - 1, -room, room), home.z}; };
        return {ahead(-far), ahead(far)};
    }
    Spots BeforeFence(float ahead, float aside) const {
        Spots places;
        // Ten places, 2 apart. An aside of -9 runs from z - 9 to z + 9, centred on the pen; -10
        // shifts the row by half a step.
        for (int i = 0; i < 10; i++) places.push_back({row + ahead, z + aside + float(2 * i)});
        return places;
    }

    float x, z;
    long ground;  // its number
    float row;    // x of the seats
    Spot yard;    // half its size
};

struct Door {
    Spot place;
    long ground;
};

Door DoorOf(int building) {
    if (building == gate) return {{Grounds()[0].street, gateZ}, 0};
    if (building == lawn) return {beforeBalloon, 1};
    const Pen pen(building);
    return {{pen.row + 3, pen.z}, pen.ground};
}

float Length(const Spots& way) {
    float length = 0;
    // Starting at 1 makes the length of an empty way or a single point 0.
    for (size_t i = 1; i < way.size(); i++) length += std::hypot(way[i].x - way[i - 1].x, way[i].z - way[i - 1].z);
    return length;
}

// Without repeated points and without points inside a straight leg.
Spots Tidy(const Spots& points) {
    Spots way;
    for (const Spot point : points) {
        if (!way.empty() && Length({way.back(), point}) < 0.01f) continue;
        if (way.size() > 1) {
            const Spot before = way[way.size() - 2], last = way.back();
            // bend is the cross product of the two legs, 0 when they are in line; ahead is their
            // dot product, positive when the way goes on. From 0 over 5 to 9 on one line, the 5 is
            // dropped. From 0 over 5 back to 2 it stays, because the way turns there.
            const float bend = (last.x - before.x) * (point.z - last.z) - (last.z - before.z) * (point.x - last.x);
            const float ahead = (last.x - before.x) * (point.x - last.x) + (last.z - before.z) * (point.z - last.z);
            if (std::abs(bend) < 0.01f && ahead > 0) way.pop_back();
        }
        way.push_back(point);
    }
    return way;
}

// The street before the first door, the avenue or a side lane, whichever is shorter, and the street before the last
// one.
Spots Walk(const Door& from, const Door& to) {
    const std::vector<Ground>& grounds = Grounds();
    const long step = from.ground < to.ground ? 1 : -1;
    const auto along = [&](float lane) {  // 0: the avenue
        Spots way{from.place, {grounds[size_t(from.ground)].street, from.place.z}};
        for (long at = from.ground; at != to.ground; at += step) {
            // Between two pieces the avenue of the front one counts in both directions, so going
            // from 2 to 3 and from 3 to 2 both use piece 2: z is 35 on the way in and 37 on the
            // way back.
            const float avenue = lane != 0 ? lane : grounds[size_t(std::min(at, at + step))].avenue;
            const float z = step < 0 ? avenue + 2 : avenue;  // who comes back keeps aside
            way.push_back({grounds[size_t(at)].street, z});
            way.push_back({grounds[size_t(at + step)].street, z});
        }
        way.push_back({grounds[size_t(to.ground)].street, to.place.z});
        way.push_back(to.place);
        return Tidy(way);
    };
    // Doors on the same ground need no lane, so all three ways are then equal. The first of equal
    // ways wins, which favours the avenue.
    return std::ranges::min({along(0), along(laneLow), along(laneHigh)}, {}, Length);
}

Spots AlongAisles(float x) {  // a point for each group of spaces
    Spots line;
    // Two groups share an aisle, so each z comes twice in a row. These lines must not go through
    // Tidy(), which would drop the repeats and shift the later groups.
    for (int group = 0; group < 8; group++) line.push_back({x, aisles[group / 2]});
    return line;
}

// If a name comes twice, the later way replaces the earlier one.
void Add(ZooPlan::Ways& ways, const std::string& name, const Spots& way) { ways[name] = OnGround(way); }

// Limited to the first scene because Grounds() knows only its pieces.
template <class Do>
void ForEachPen(Do&& visit) {
    for (const auto& [key, pen] : buildupConfig::getInstace().AllData)
        if (pen.buildtype == BuildingType::LittleZoo && pen.scene == GameConst::First_SceneID)
            visit(std::stoi(key), pen);
}
}  // namespace

Vec3 ZooPlan::Forward() {
    const std::vector<float>& forward = globalConfig::getInstace().SceneForward;
    return {forward.at(0), forward.at(1), forward.at(2)};
}

const LittleZooBuildinPos& ZooPlan::PlacesOf(int littleZooID) {
    static std::map<int, LittleZooBuildinPos> known;
    // One lookup both finds and adds the entry. Entries of a map don't move and none is removed,
    // so the returned references stay good.
    const auto [places, isNew] = known.try_emplace(littleZooID);
    if (!isNew) return places->second;
    const Pen pen(littleZooID);
    Spots homes;
    for (int i = 0; i < Pen::animals; i++) homes.push_back(pen.Home(i));
    places->second = {littleZooID, OnGround(pen.BeforeFence(0, -9)), OnGround(pen.BeforeFence(1.5f, -10)),
                      OnGround(homes)};
    return places->second;
}

ZooPlan::Ways ZooPlan::MakeWays() {
    const globalConfig& names = globalConfig::getInstace();
    Ways ways;

    for (const auto& [key, row] : pathConfig::getInstace().AllData)
        Add(ways, row.path, Walk(DoorOf(row.startid), row.endid == gate ? Door{outside, 0} : DoorOf(row.endid)));
    ForEachPen([&](int id, const buildupCell& row) {
        // Way i in the row is the stroll of animal i.
        for (size_t i = 0; i < row.path.size(); i++) Add(ways, row.path[i], Pen(id).Stroll(int(i)));
    });

    const Spots fromShip{quay, {quay.x, 44}, {110, 28}};
    Add(ways, names.EntryQueueObservePath, {stairsUp, observe});
    Add(ways, names.AdvertVisitorInto_2, fromShip);
    // The windows stand 4 apart in the order of the sorted ids, from z = -4; eight of them would
    // be centred on gateZ.
    float window = gateZ - 14;
    for (const int id : LogicTableEntryGate::GetSortGateIDs(GameConst::First_SceneID)) {
        Add(ways, ticketConfig::getInstace().GetRow(id).touristwalkinto, {observe, {queueEnd, window}});
        window += 4;
    }

    const Spot inside = DoorOf(gate).place;
    // Ends where the next two ways begin, so moving that spot moves all three.
    Add(ways, names.EntryGoBackPath, {inside, {inside.x, outside.z}, outside});
    Add(ways, names.NaturalVisitorOut_1, {outside, stairsDown});
    Add(ways, names.GroundParkingVistorBasePath, {outside, {sidewalk, 47}});
    Add(ways, names.AdvertVisitorOut, Reversed(fromShip));
    Add(ways, names.ShuttleVisitorLeavePath, {busStop, stairsDown});
    Add(ways, names.AdvertVisitorLeavePath, {busStop, {quay.x, busStop.z}, quay});

    Add(ways, names.GroundParkingBaseInLine, AlongAisles(wayIn));
    Add(ways, names.GroundParkingBaseOutLine, AlongAisles(wayOut));
    Add(ways, names.GroundParkingVisitorObserveBaseLine, AlongAisles(sidewalk));
    Add(ways, names.GroundParkingBaseInPath, {{tunnel, roadIn}, {wayIn, roadIn}});
    Add(ways, names.GroundParkingBaseOutPath, {{wayOut, roadOut}, {tunnel, roadOut}});
    Add(ways, names.NaturalVisitorInto, {{tunnel, roadIn}, {ramp, roadIn}, {ramp, roadIn - 14}});
    Add(ways, names.NaturalVisitorOut_2, {{ramp, roadOut + 16}, {ramp, roadOut}, {tunnel, roadOut}});
    for (const auto& [key, row] : sceneaddvisitorConfig::getInstace().AllData)
        Add(ways, row.intopath, {{tunnel, 106}, {quay.x, 106}});
    Add(ways, "path_ship_out", {{quay.x, 106}, {tunnel, 106}});
    return ways;
}

ZooPlan::Ways ZooPlan::MakeWaysBehind(float length) {
    const globalConfig& names = globalConfig::getInstace();
    // The back of the ground. With a length of 150 it is at -70: the ways to the exit gates turn
    // at -73 and end at -77, and the shuttle starts at -98.
    const float edge = front - length;
    Ways ways;

    float window = gateZ - 17.5f;
    for (const int id : LogicTableExitGate::GetSortExitGateIDs()) {
        const exitgateCell& row = exitgateConfig::getInstace().GetRow(id);
        // Each exit gate gets a way from either side lane: along the street behind the last ground
        // to its z, then 4 further in.
        const auto from = [&](float lane) { return Spots{{edge - 3, lane}, {edge - 3, window}, {edge - 7, window}}; };
        Add(ways, row.positiveexitgate, from(laneHigh));
        Add(ways, row.negativeexitgate, from(laneLow));
        window += 5;
    }
    ForEachPen([&](int id, const buildupCell& row) {
        const Door door = DoorOf(id);
        const float street = Grounds()[size_t(door.ground)].street;
        // Ends on the side lane at the pen's own street. The ways to the exit gates begin on the
        // same lanes at edge - 3, so the stretch between is in neither.
        Add(ways, row.outpath, {door.place, {street, door.place.z}, {street, row.pathtype == 0 ? laneHigh : laneLow}});
    });

    const Spots turn{{104, 88}, {109, 88}, {109, 94}, {104, 94}};
    const Spot gates{edge - 28, gateZ}, gateSide{edge - 28, 88}, backSide{edge - 33, 94}, behind{edge - 33, gateZ};
    Add(ways, names.Path_ShuttleGotoDynamic, {gates, gateSide});
    Add(ways, names.Path_ShuttleGotoStatuc, {gateSide, turn[0]});
    Add(ways, names.Path_ShuttleGobackStatic, turn);
    Add(ways, names.Path_ShuttleGobackDynamic, {backSide, behind});
    // These two hold the same points as the parts above, joined into one way each, and must change
    // with them.
    Add(ways, "path_shuttlegoto", {gates, gateSide, turn[0]});
    Add(ways, "path_shuttlegoback", {turn[0], turn[1], turn[2], turn[3], backSide, behind});
    return ways;
}
