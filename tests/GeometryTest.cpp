/*
 * Holds the built-in geometry of the seven stages to its plan: which rooms and ways exist, that
 * ways meet where a customer changes from one to the next, that they keep away from the props of
 * other rooms, and that chosen points are exact. Way and Room fetch the data from the managers and
 * report what is missing, and Walks builds the list of names that the plan of a stage demands.
 * Later tests cover look-ups by current stage, duplicates, and the nodes and lines built from this
 * data. The managers and the current stage are shared between tests.
 */
#include <gtest/gtest.h>

#include <algorithm>

#include "engine/App.h"
#include "engine/LineRenderer.h"
#include "engine/Log.h"
#include "engine/Node.h"
#include "engine/Scene.h"
#include "geometry/BathEditorHelper.h"
#include "geometry/LittleZooBuildinPosManager.h"
#include "geometry/SceneBuildinPosManager.h"
#include "geometry/ScenePathManager.h"
#include "geometry/ShowPathLine.h"
#include "geometry/ShowPathLines.h"
#include "geometry/Stage.h"
#include "geometry/TestScriptObj.h"

namespace {
using Points = std::vector<Vec3>;

// The totals follow from the services and counters. With 4 services and 4 counters there are 6
// fixed ways, 8 to and from the services, 6 between pairs of them, 40 for seats and 8 for
// counters: 68. The rooms are the services and five more.
struct StagePlan {
    std::vector<int> services;
    int counters;
    size_t ways, wayPoints, rooms, roomPoints;
};
// The index in this list is the number of the stage. From the second row on, a stage adds one
// service to those before it.
const std::vector<StagePlan> stages{
    {{1003, 1004, 1006, 1007}, 4, 68, 236, 9, 221},
    {{1003, 1004, 1006, 1007, 1008, 1009}, 6, 105, 340, 11, 266},
    {{1003, 1004, 1006, 1007, 1008, 1009, 1010}, 7, 125, 475, 12, 292},
    {{1003, 1004, 1006, 1007, 1008, 1009, 1010, 1011}, 8, 146, 575, 13, 318},
    {{1003, 1004, 1006, 1007, 1008, 1009, 1010, 1011, 1012}, 8, 166, 710, 14, 342},
    {{1003, 1004, 1006, 1007, 1008, 1009, 1010, 1011, 1012, 1013}, 8, 187, 789, 15, 366},
    {{1003, 1004, 1006, 1007, 1008, 1009, 1010, 1011, 1012, 1013, 1014}, 8, 209, 892, 16, 390},
};

const Points& Way(int stage, const std::string& name) {
    // Stands in for a missing way: one point so far off that distance checks fail with a message,
    // where an empty list would break front() and back().
    static const Points none(1, Vec3(1e6f));
    const Points* way = ScenePathManager::GetInstance().GetPath(stage, name, false);
    EXPECT_TRUE(way && !way->empty()) << "stage " << stage << " " << name;
    return way && !way->empty() ? *way : none;
}

const LittleZooBuildinPos& Room(int stage, int building) {
    // An empty record for a room that is not there, so sizes can be compared without a null check.
    // Callers that index into its lists need the room to exist.
    static const LittleZooBuildinPos none;
    const auto* room = SceneBuildinPosManager::GetInstance().GetLittleZooBuildinPos(stage, building);
    EXPECT_TRUE(room) << "stage " << stage << " " << building;
    return room ? *room : none;
}

// A way between two rooms is stored once, under the smaller number first: Between(1006, 1005)
// gives 1005_1006. Whoever uses it must work out which end is which.
std::string Between(int a, int b) { return fmt::format("{}_{}", std::min(a, b), std::max(a, b)); }

// Every way that a customer of the stage may ask for.
std::vector<std::string> Walks(const StagePlan& stage) {
    std::vector<std::string> names{"1000_1001", "1000_1001_sp", "1000_1005", "1001_1002", "1002_1005", "1005_1080"};
    // Adds a way in and a way out for every place of a room, such as 1003_in_0 and 1003_out_0.
    const auto places = [&](int building, int count) {
        for (int place = 0; place < count; place++)
            for (const char* way : {"in", "out"}) names.push_back(fmt::format("{}_{}_{}", building, way, place));
    };
    for (int service : stage.services) {
        names.push_back(Between(1002, service));
        names.push_back(Between(service, 1005));
        for (int next : stage.services)
            if (next > service) names.push_back(Between(service, next));
        // Five seats per service have ways, although most services list ten places to visit.
        places(service, 5);
    }
    places(1080, stage.counters);
    // The test compares this list with PathNames as it stands, so both must be in text order.
    std::ranges::sort(names);
    return names;
}

float DistanceToWay(const Points& way, Vec3 point) {
    float nearest = glm::distance(way[0], point);
    for (size_t i = 1; i < way.size(); i++) {
        const Vec3 from = way[i - 1], step = way[i] - from;
        // Projects the point on the stretch and clamps the result, so that beyond an end the
        // distance is taken to that end. For a stretch from x 0 to x 2 and a point at x 3, 6 / 4 =
        // 1.5 becomes 1, and the nearest spot is x 2.
        const float along = glm::clamp(glm::dot(point - from, step) / glm::dot(step, step), 0.0f, 1.0f);
        nearest = std::min(nearest, glm::distance(from + along * step, point));
    }
    return nearest;
}
}  // namespace

TEST(Geometry, EveryStageHasItsRoomsAndWays) {
    for (int stage = 0; stage < int(stages.size()); stage++) {
        const StagePlan& plan = stages[size_t(stage)];
        const auto names = ScenePathManager::GetInstance().PathNames(stage);
        // Comparing whole lists catches a way too many as well as one that is missing.
        EXPECT_EQ(names, Walks(plan)) << stage;
        size_t wayPoints = 0;
        for (const auto& name : names) wayPoints += Way(stage, name).size();
        EXPECT_EQ(names.size(), plan.ways) << stage;
        EXPECT_EQ(wayPoints, plan.wayPoints) << stage;

        size_t rooms = 0, roomPoints = 0;
        // Tries every number in the range instead of the planned ones, so a room that the plan
        // does not know shows up in the totals.
        for (int building = 1000; building <= 1080; building++)
            if (const auto* room = SceneBuildinPosManager::GetInstance().GetLittleZooBuildinPos(stage, building)) {
                ++rooms;
                roomPoints += room->visitPosList.size() + room->waitPosList.size() + room->animalPosList.size();
            }
        EXPECT_EQ(rooms, plan.rooms) << stage;
        EXPECT_EQ(roomPoints, plan.roomPoints) << stage;
        EXPECT_EQ(Room(stage, 1002).visitPosList.size(), 15u);
        EXPECT_EQ(Room(stage, 1002).animalPosList.size(), 15u);
        EXPECT_EQ(Room(stage, 1080).visitPosList.size(), size_t(plan.counters));
        EXPECT_EQ(Room(stage, 1080).animalPosList.size(), size_t(plan.counters));
        for (int service : plan.services) {
            // Service 1003 has 5 places to visit, the others 10.
            EXPECT_EQ(Room(stage, service).visitPosList.size(), service == 1003 ? 5u : 10u) << stage << " " << service;
            EXPECT_EQ(Room(stage, service).waitPosList.size(), 9u) << stage << " " << service;
            EXPECT_EQ(Room(stage, service).animalPosList.size(), 5u) << stage << " " << service;
        }
    }
}

// A customer walks straight from the end of one way to the next, or is put there: the gaps must stay small.
TEST(Geometry, WaysJoin) {
    for (int stage = 0; stage < int(stages.size()); stage++) {
        // The limits differ from call to call and lie close to the gaps in the data, so moving a
        // point a little can break one of them.
        const auto near = [stage](Vec3 a, Vec3 b, float limit, const std::string& what) {
            EXPECT_LE(glm::distance(a, b), limit) << "stage " << stage << " " << what;
        };
        // These three spots serve as joints: several ways start or end there, and each is measured
        // against the same spot and not against its neighbour.
        const Vec3 changing = Room(stage, 1001).visitPosList[0];
        const Vec3 poolExit = Way(stage, "1002_1003").front();
        const Vec3 dressed = Way(stage, "1005_1080").front();
        near(Way(stage, "1000_1001_sp").back(), Way(stage, "1000_1001").back(), 0.07f, "entrance");
        near(Way(stage, "1000_1001").back(), changing, 1.62f, "changing room");
        near(Way(stage, "1001_1002").front(), changing, 0.6f, "changing room to pool");
        near(Way(stage, "1002_1005").front(), poolExit, 0.23f, "pool to exit");
        near(Way(stage, "1002_1005").back(), dressed, 0.25f, "pool to exit");
        near(Way(stage, "1000_1005").back(), dressed, 0.25f, "exit to gate");
        for (int service : stages[size_t(stage)].services) {
            const auto name = [service](const char* way, int seat) {
                return fmt::format("{}_{}_{}", service, way, seat);
            };
            // The end of the way out from seat 0 stands for the door of the service. The other
            // seats must lead to within 0.4 of it, since the ways onward are shared by all seats.
            const Vec3 door = Way(stage, name("out", 0)).back();
            for (int seat = 0; seat < 5; seat++) {
                const Vec3 place = Room(stage, service).visitPosList[size_t(seat)];
                near(Way(stage, name("in", seat)).back(), place, 1.5f, name("in", seat));
                near(Way(stage, name("out", seat)).front(), place, 1.5f, name("out", seat));
                near(Way(stage, name("out", seat)).back(), door, 0.4f, name("out", seat));
            }
            near(Way(stage, Between(1002, service)).front(), poolExit, 0.23f, Between(1002, service));
            const Points toExit = Way(stage, Between(service, 1005));
            // The stored direction depends on the numbers: 1003_1005 ends at the exit, but
            // 1005_1006 begins there. So the ends are swapped for services above 1005.
            near(service < 1005 ? toExit.back() : toExit.front(), dressed, 0.25f, Between(service, 1005));
            near(service < 1005 ? toExit.front() : toExit.back(), door, 3.25f, Between(service, 1005));
            // Each pair comes up twice, once from either side, so both ends of the way are checked
            // against the door of their own service.
            for (int next : stages[size_t(stage)].services)
                if (next != service) {
                    const Points way = Way(stage, Between(service, next));
                    near(service < next ? way.front() : way.back(), door, 3.25f, Between(service, next));
                }
        }
        for (int counter = 0; counter < stages[size_t(stage)].counters; counter++) {
            const Points in = Way(stage, fmt::format("1080_in_{}", counter));
            const Points out = Way(stage, fmt::format("1080_out_{}", counter));
            const Vec3 place = Room(stage, 1080).visitPosList[size_t(counter)];
            near(in.front(), Way(stage, "1005_1080").back(), 0.35f, "check-out");
            // At the counter the customer stops short of the place itself: level with it in z to
            // within 0.25, and at least 0.07 lower in x.
            EXPECT_LE(std::abs(in.back().z - place.z), 0.25f) << stage << " " << counter;
            EXPECT_GE(place.x - in.back().x, 0.07f) << stage << " " << counter;
            near(out.front(), place, 0.45f, "from the counter");
            near(out.back(), Way(stage, "1000_1005").front(), 0.23f, "gate");
        }
    }
}

TEST(Geometry, WaysKeepClearOfOtherRooms) {
    for (int stage = 0; stage < int(stages.size()); stage++) {
        std::vector<int> rooms = stages[size_t(stage)].services;
        // The pool, 1079 and the check-out have props to avoid too. Room 1001 is not among them.
        rooms.insert(rooms.end(), {1002, 1079, 1080});
        for (const std::string& name : Walks(stages[size_t(stage)]))
            for (int building : rooms) {
                // A way may touch the rooms it is named after: 1002_1003 is not tested against
                // 1002 or 1003.
                if (name.find(std::to_string(building)) != name.npos) continue;
                const auto& room = Room(stage, building);
                // For 1079 the props are taken from the animal list; the other rooms use the
                // places to visit.
                Points props = building == 1079 ? room.animalPosList : room.visitPosList;
                // Of a service, only the first five places count as props here.
                if (building >= 1003 && building < 1079) props.resize(5);
                for (Vec3 prop : props)
                    EXPECT_GE(DistanceToWay(Way(stage, name), prop), 0.35f)
                        << "stage " << stage << " " << name << " at " << building << " " << prop.x << " " << prop.z;
            }
    }
}

// The scenes are built around these, to the last bit.
TEST(Geometry, FixedPoints) {
    struct Row {
        int stage;
        const char* way;
        Points points;
    };
    // A way may consist of a single point, as 1002_1003 does; its front and back are then the
    // same. Points are compared exactly, so rounding a coordinate in the data fails this test.
    const std::vector<Row> rows{
        {0, "1002_1003", {{-8.39, 0, -4.22}}},
        {0, "1005_1080", {{-4.34, 0, 6.28}, {-4.5, 0, 8.3}, {-6.48, 0, 8.85}}},
        {1, "1001_1002", {{-9.46, 0, 4.25}, {-7.86, 0, 4.25}, {-8.19, 0, 0.37}}},
        {2, "1003_out_0", {{-9.401, 0, -15.42}, {-14.09, 0, -13.99}}},
        {3, "1006_out_0", {{10.85, 0, -17.26}, {6.226, 0, -16.11}}},
        {4, "1000_1001_sp", {{-5.8, 0, -7.1}, {-5.85, 0, -10.909}}},
        {6, "1013_in_0", {{6.51, 0, -57.44}, {2.14, 0, -57.45}, {1.85, 0, -54.09}}},
    };
    for (const Row& row : rows) EXPECT_EQ(Way(row.stage, row.way), row.points) << row.stage << " " << row.way;

    EXPECT_EQ(Room(0, 1004).waitPosList[1], Vec3(-1.030001, 0, -0.9200003));
    EXPECT_EQ(Room(1, 1004).waitPosList[8], Vec3(-1.969999, 0, -1.45));
    EXPECT_EQ(Room(2, 1002).animalPosList[10], Vec3(-11.54, 0, -8.05));  // looks at the far side of the pool
    EXPECT_EQ(Room(2, 1010).waitPosList[0], Vec3(21.27, 0, -47.18));
    EXPECT_EQ(Room(3, 1011).visitPosList[9], Vec3(29.829, 0, -48.588));
    EXPECT_EQ(Room(4, 1002).visitPosList[4], Vec3(-9.009997, 0, -20));
    EXPECT_EQ(Room(5, 1002).visitPosList[5], Vec3(-9.298998, 0, -19.97));
    EXPECT_EQ(Room(6, 1012).waitPosList[8], Vec3(19.239, 0, -40.87));
}

TEST(Geometry, EarlierPlanOfThePens) {
    auto& pens = LittleZooBuildinPosManager::GetInstance();
    // The built-in pen 1003 is already there and must win, so its five places are still expected
    // below.
    pens.AddLittleZooBuildinPos({1003, {}, {}, {}});  // too late
    struct Pen {
        int id;
        size_t visit, wait, animal;
        // Pointers to members name the lists that must equal those of the same room in stage 0.
        std::vector<Points LittleZooBuildinPos::*> likeRoom;
    };
    constexpr auto visit = &LittleZooBuildinPos::visitPosList, wait = &LittleZooBuildinPos::waitPosList,
                   animal = &LittleZooBuildinPos::animalPosList;
    for (const Pen& expected :
         {Pen{1001, 20, 20, 18, {}}, Pen{1002, 10, 0, 10, {wait}}, Pen{1003, 5, 9, 5, {visit}},
          Pen{1004, 10, 9, 5, {visit, wait}}, Pen{1005, 21, 20, 25, {visit, wait, animal}}, Pen{1006, 10, 9, 5, {wait}},
          Pen{1007, 10, 9, 5, {wait}}, Pen{1080, 4, 15, 4, {wait}}}) {
        const LittleZooBuildinPos* pen = pens.GetLittleZooBuildinPos(expected.id);
        ASSERT_TRUE(pen) << expected.id;
        EXPECT_EQ(pen->visitPosList.size(), expected.visit) << expected.id;
        EXPECT_EQ(pen->waitPosList.size(), expected.wait) << expected.id;
        EXPECT_EQ(pen->animalPosList.size(), expected.animal) << expected.id;
        for (const auto list : {visit, wait, animal}) {
            const bool isLikeRoom = std::ranges::find(expected.likeRoom, list) != expected.likeRoom.end();
            // Works both ways: a list named in likeRoom must be equal, and one not named must
            // differ. For 1002 both waiting lists are empty, which counts as equal.
            EXPECT_EQ(pen->*list == Room(0, expected.id).*list, isLikeRoom) << expected.id;
        }
    }
    EXPECT_FALSE(pens.GetLittleZooBuildinPos(1008));
}

TEST(Geometry, LookUpsAnswerForTheStagePlayed) {
    auto& places = SceneBuildinPosManager::GetInstance();
    auto& ways = ScenePathManager::GetInstance();
    // Look-ups without a stage number use the one set here. Service 1014 belongs to stage 6 alone,
    // so its room and its way appear only after the switch.
    SetStage(5);
    EXPECT_FALSE(places.GetLittleZooBuildinPos(1014));
    EXPECT_FALSE(ways.GetPath("1002_1014", false));
    SetStage(6);
    EXPECT_TRUE(places.GetLittleZooBuildinPos(1014));
    EXPECT_TRUE(ways.GetPath("1002_1014", false));
    EXPECT_FALSE(places.GetLittleZooBuildinPos(1000));
    // Stages run from 0 to 6, so 7 has no rooms and the answer is null.
    EXPECT_FALSE(places.GetLittleZooBuildinPos(7, 1001));
    // The name with the larger number first is unknown. To walk a way backwards, ask for its
    // stored name with true, which gives the points in reverse.
    EXPECT_FALSE(ways.GetPath("1005_1003", false));
    const Points& forward = *ways.GetPath("1003_1005", false);
    EXPECT_EQ(*ways.GetPath("1003_1005", true), Points(forward.rbegin(), forward.rend()));
    Vec3 last;
    EXPECT_TRUE(ways.GetPathLastPos("1000_1001", last));
    EXPECT_EQ(last, Vec3(-5.85, 0, -10.909));
    // A way that does not exist is reported by the return value.
    EXPECT_FALSE(ways.GetPathFirstPos("1003_1080", last));
    // The stage outlives this test, so it is put back.
    SetStage(0);
}

TEST(Geometry, TheFirstOfANameStays) {
    // Old entries must go first, since the test counts the entries and reads them by index. Quiet
    // mode still records them.
    Log::Clear();
    Log::SetQuiet(true);
    // A copy, because a reference would change along with the stored way and hide an overwrite.
    const Points before = Way(4, "1000_1001");
    ScenePathManager::GetInstance().AddPath(4, "1000_1001", {});
    SceneBuildinPosManager::GetInstance().AddLittleZooBuildinPos(0, {1003, {}, {}, {}});
    EXPECT_EQ(Way(4, "1000_1001"), before);
    EXPECT_EQ(Room(0, 1003).visitPosList.size(), 5u);
    Log::SetQuiet(false);
    ASSERT_EQ(Log::Entries().size(), 2u);
    EXPECT_EQ(Log::Entries()[0].text, "路径重复 1000_1001");
    EXPECT_EQ(Log::Entries()[1].text, "动物栏内置点重复 1003");
}

TEST(Geometry, StandsInTheSceneForThoseWhoLookAtIt) {
    const App app({.headless = true});
    BathEditorHelper::LoadBuildIn(3);
    BathEditorHelper::LoadPath(3);
    const Node *ways = Scene::Get().Find("path_root_3"), *places = Scene::Get().Find("littlezoo_buildinpos_root_3");
    // 146 ways and 13 rooms are the numbers planned for stage 3.
    EXPECT_EQ(ways->ChildCount(), 146);
    // The node of a point is named after its index from 0, so "1000_1001/1" is the second point
    // and "wait/2" the third.
    EXPECT_EQ(ways->Find("1000_1001/1")->Position(), Way(3, "1000_1001")[1]);
    EXPECT_EQ(places->ChildCount(), 13);
    EXPECT_EQ(places->Find("1003/wait/2")->Position(), Room(3, 1003).waitPosList[2]);
}

TEST(Geometry, WaysAreDrawnWhereTheyLead) {
    const App app({.headless = true});
    BathEditorHelper::LoadPath(0);
    Node& root = *Scene::Get().Find("path_root_0");
    Node& way = *root.Find("1000_1001");
    const LineRenderer& line = *way.Get<LineRenderer>();
    // With the root moved and turned, the line must still hold the coordinates of the way itself.
    root.SetPosition({3, 0, 2});  // somebody has pushed it
    root.SetEulers({0, 40, 0});
    ShowPathLines& ways = *root.Get<ShowPathLines>();
    ways.DrawPathLineRender();
    EXPECT_EQ(line.Positions(), Way(0, "1000_1001"));
    // Hiding the ways empties their lines, so a redraw is needed for the change to show.
    ways.isShowPath = false;
    ways.DrawPathLineRender();
    EXPECT_EQ(line.Positions(), Points());

    ShowPathLine& ring = *way.Add<ShowPathLine>();
    // Closing the ring repeats the first point at the end, which makes one position more than the
    // way has points.
    ring.isClose = true;
    ring.DrawPathLineRender();
    EXPECT_EQ(line.Positions().size(), Way(0, "1000_1001").size() + 1);
    EXPECT_EQ(line.Positions().back(), line.Positions().front());
    EXPECT_ANY_THROW(ShowPathLine::Draw(root, true));  // it has no line
}

TEST(Geometry, AnAssetHoldsListsOfRecords) {
    const App app({.headless = true});
    // The asset names its component by this text, so the type must be registered under it before
    // Build.
    ComponentType::Register<TestScriptObj>("TestScriptObj");
    // Value::Table takes the list part first and the named part second: a point has only named
    // fields, lvVal only a list.
    const auto point = [](double x) { return Value::Table({}, {{"x", Value(x)}}); };
    const Value asset = Value::Table(
        {}, {{"TestScriptObj",
              Value::Table({}, {{"ival", Value(7.0)}, {"lvVal", Value::Table({point(1), point(2)}, {})}})}});
    // Reading from the clone and not from the built node shows that Clone carries the numbers and
    // the list of records along.
    const Node& copy = *NodeBuilder::Build(asset, "asset", nullptr)->Clone();
    const TestScriptObj& read = *copy.Get<TestScriptObj>();
    EXPECT_EQ(read.ival, 7);
    ASSERT_EQ(read.lvVal.size(), 2u);
    EXPECT_EQ(read.lvVal[1].x, 2);
}
