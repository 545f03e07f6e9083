/*
 * Plays the zoo game in simulated time and checks what a player would notice. A test builds a
 * House from a save, lets time pass with Run or Frame, and then reads messages, entities and scene
 * nodes; two tests need no house and read ZooPlan alone. The managers are reached through global
 * instances, so the house has to exist before a test asks them for anything. Listeners hold
 * references to locals of their test, which ties their use to the lifetime of those locals.
 */
#include <gtest/gtest.h>

#include <map>
#include <set>

#include "bath/BathGame.h"
#include "camera/FingerCamera.h"
#include "camera/TraceCamera.h"
#include "engine/Camera.h"
#include "engine/Input.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Text.h"
#include "House.h"
#include "ui/zoo/UIBuildShowPage.h"
#include "zoo/EntityAnimalWander.h"
#include "zoo/EntityShip.h"
#include "zoo/EntityShuttle.h"
#include "zoo/EntityVisitor.h"
#include "zoo/EntryGateModule.h"
#include "zoo/LittleZooModule.h"
#include "zoo/ParkingCenter.h"
#include "zoo/PathManager.h"
#include "zoo/ShowAnimelCamera.h"
#include "zoo/ZooGame.h"
#include "zoo/ZooPlan.h"
#include "zoo/ZooRunData.h"

namespace {
namespace Id = GameMessageDefine;

// Tries the ids 0 to 19999 one by one, so the result is in order of id and an entity with a higher
// id would not be found. Without any kinds the fold is false and the result is empty. The pointers
// are only borrowed, so ask again after time has passed.
std::vector<EntityMovable*> Entities(auto&&... kinds) {
    std::vector<EntityMovable*> found;
    for (int id = 0; id < 20000; id++)
        if (EntityMovable* entity = EntityManager::GetInstance().GetEntityMovable(id))
            if ((... || (entity->entityFuncType == int(kinds)))) found.push_back(entity);
    return found;
}
std::vector<EntityMovable*> Visitors() {
    using enum EntityFuncType;
    return Entities(Visitor_From_Car, Visitor_From_Ship, Visitor_From_GroundParking);
}

// Follows every visitor by the messages.
struct Gate {
    // The listener keeps a pointer to this object, so a Gate must stay where it was built. An
    // entity id that applies again gets the later time as its birth.
    explicit Gate(House& house) {
        house.Listen([this](const Message& message) {
            if (const auto* came = message.Get(Id::AddVisitorToEntryQueuePlaceHolderApply))
                births[came->entityID] = Time::Exact();
            if (const auto* place = message.Get(Id::AddVisitorToEntryQueuePlaceHolderReply))
                turnedAway += !place->result;
        });
    }
    // A gate is declared after its house and so dies before it. Without this, a message sent in
    // between would reach a dead object.
    ~Gate() { MessageManager::GetInstance().SetObserver(nullptr); }
    std::map<int, double> births;
    int turnedAway = 0;
};
}  // namespace

// From one car to the next, by the log of the messages that tell of it.
TEST(Zoo, AVisitorGoesFromCarToCar) {
    House zoo(House::Zoo(2));
    std::vector<int> road;
    // The count covers all visitors, not just the followed one: a finished visit adds one and a
    // completed reception takes one away, so it returns to 0 only if both came equally often.
    int visitor = Const::Invalid_Int, untold = 0;  // visits that no mission counts
    // The first visitor named in any of the noted messages becomes the followed one, and messages
    // about others are then dropped. The id is a template parameter because the type of the
    // payload depends on it; Get gives null for a message of another kind.
    const auto note = [&](const Message& message, auto id) {
        const auto* payload = message.Get(id);
        if (!payload) return;
        if (visitor == Const::Invalid_Int) visitor = payload->entityID;
        if (payload->entityID == visitor) road.push_back(id);
    };
    zoo.Listen([&](const Message& message) {
        untold += message.messageID == Id::VisitorVisitCDFinshedReply;
        untold -= message.messageID == Id::VisitorReceiveComplete;
        note(message, Id::AddVisitorToEntryQueuePlaceHolderApply);
        note(message, Id::AddVisitorToEntryQueueApply);
        note(message, Id::EntryGateCheckInCDFinshedReply);
        note(message, Id::VisitorGetVisitSeatReply);
        note(message, Id::VisitorVisitCDFinshedReply);
        note(message, Id::VisitorGetRandomLittleZooReply);
        note(message, Id::VisitorWhereLeaveFromReply);
    });
    zoo.Run(240);
    // The listener writes to locals that end before the house does, so it has to go first.
    MessageManager::GetInstance().SetObserver(nullptr);
    // Two full rounds of choosing a pen, getting a seat and finishing the visit. The third choice
    // is followed by the way out instead of a seat.
    const std::vector<int> expected{
        Id::AddVisitorToEntryQueuePlaceHolderApply, Id::AddVisitorToEntryQueueApply, Id::EntryGateCheckInCDFinshedReply,
        Id::VisitorGetRandomLittleZooReply,         Id::VisitorGetVisitSeatReply,    Id::VisitorVisitCDFinshedReply,
        Id::VisitorGetRandomLittleZooReply,         Id::VisitorGetVisitSeatReply,    Id::VisitorVisitCDFinshedReply,
        Id::VisitorGetRandomLittleZooReply,         Id::VisitorWhereLeaveFromReply,
    };
    EXPECT_EQ(road, expected);
    EXPECT_EQ(untold, 0);
    // After 240 seconds the visitor must also be gone as an entity, not merely have announced that
    // he leaves.
    EXPECT_FALSE(EntityManager::GetInstance().GetEntityMovable(visitor));
    EXPECT_EQ(House::Faults(), "");
}

// Nobody is forgotten, at the usual pace and in a rush in which the queues can't hold all.
TEST(Zoo, EverybodyGetsHome) {
    // In seconds: 1020 from joining the queue at the entrance.
    constexpr double longestVisit = 17 * 60;
    for (const bool isRush : {false, true}) {
        House zoo(House::Zoo(19));
        const Gate gate(zoo);
        auto& parking = *GameModuleManager::GetInstance().Find<ParkingCenter>();
        if (isRush) parking.enterCarSpawnInterval = 100;
        zoo.Run(isRush ? 60 : 3600);
        if (isRush) {
            // Proves that the rush was big enough to overfill the queues; otherwise this round
            // would test nothing new.
            EXPECT_GT(gate.turnedAway, 0);
            parking.numMaxParking = 0;    // no more cars
            // 1020 + 180 = 1200 seconds, so even somebody who applied in the last second of the
            // rush has had longer than the longest visit allowed.
            zoo.Run(longestVisit + 180);  // some wait long before the windows
        }
        // In the usual round visitors may still be there, as cars keep coming, but none for too
        // long. After the rush any visitor left is a failure, whatever his age. Visitors who have
        // not applied at the entrance yet have no birth and are not timed.
        for (const EntityMovable* entity : Visitors()) {
            const auto birth = gate.births.find(entity->entityID);
            if (birth != gate.births.end()) {
                EXPECT_LT(Time::Exact() - birth->second, longestVisit) << entity->entityID;
            }
            EXPECT_FALSE(isRush) << entity->entityID << " is still there";
        }
        // A lower bound on the traffic, as the checks above would also pass in an empty zoo.
        EXPECT_GT(gate.births.size(), isRush ? 190u : 130u);
        EXPECT_LT(Entities(EntityFuncType::VisitorCar_EnterZoo, EntityFuncType::VisitorCar_LeaveZoo).size(), 10u);
        EXPECT_EQ(House::Faults(), "");
    }
}

// The first round changes a new zoo and notes what stands in it. The second loads the save which
// that leaves behind, and has to find the same without sending a message or letting time pass.
TEST(Zoo, OpensAsItWasLeft) {
    std::multiset<std::string> before;
    for (const bool isReopened : {false, true}) {
        PlayerData save = isReopened ? PlayerData::Load() : House::Zoo(4);
        // One below the level that the message further down reaches: 24 + 1 = 25 is where the new
        // animal comes.
        if (!isReopened) save.GetLittleZooModuleData(1001).littleZooTicketsLevel = 24;
        House zoo(save);
        if (!isReopened) {
            Send(Id::OpenNewLittleZoo, {1005});
            Send(Id::SetLittleZooTicketsLevelPlayerData, {1001, 1});  // it brings an animal
            zoo.Run(2);
        }
        // A multiset, because pens can share a name and a pen can hold several of the same animal;
        // a plain set would hide a lost or doubled one.
        std::multiset<std::string> stands;
        const Node* pens = Scene::Get().Find("pens");
        for (int i = 0; i < pens->ChildCount(); i++)
            stands.insert(
                fmt::format("{} {}", pens->Child(i)->Name(), pens->Child(i)->Find("animation/close") != nullptr));
        for (const EntityMovable* entity : Entities(EntityFuncType::Animal_Wander)) {
            const auto& animal = static_cast<const EntityAnimalWander&>(*entity);
            stands.insert(fmt::format("{} in {}", animal.animalID, animal.littleZooID));
        }
        EXPECT_EQ(stands.count("10102 in 1001"), 1u);
        EXPECT_EQ(GlobalData().zoo->zooGameSceneData.loadGroup, (std::vector<int>{1, 2, 3}));
        EXPECT_EQ(Scene::Get().Find("end")->Position(), Vec3(-159, 0, 0));
        // In the first round this makes the next check trivial; it is the second round that
        // compares.
        if (!isReopened) before = stands;
        EXPECT_EQ(stands, before);
        EXPECT_EQ(House::Faults(), "");
    }
}

TEST(Zoo, NothingOfItIsLeftInTheNextGame) {
    House zoo(House::Zoo(5));
    zoo.Run(60);
    ZooGameLoader::GetInstance().ChangeGame(std::make_unique<BathGame>());
    zoo.Run(5);
    EXPECT_TRUE(Visitors().empty());
    EXPECT_TRUE(Entities(EntityFuncType::Animal_Wander, EntityFuncType::GroundParkingCar).empty());
    // One sum for both pools: an object of either kind that is still counted makes it differ from
    // 0.
    EXPECT_EQ(EntityVisitor::pool.GetCount() + EntityAnimalWander::pool.GetCount(), 0);
    // Shows that the bath really runs, so the empty lists above don't come from a game that never
    // started.
    EXPECT_FALSE(Entities(EntityFuncType::Bather_Normal).empty());
    ZooGameLoader::GetInstance().ChangeGame(std::make_unique<ZooGame>());
    // The way back counts too: a zoo that starts in the same process after another game must fill
    // again.
    zoo.Run(60);
    EXPECT_FALSE(Visitors().empty());
    EXPECT_EQ(House::Faults(), "");
}

// Nothing in the game shows these at the moment.
TEST(Zoo, SeatsAndWindowsCanShowWhatTheyPay) {
    House zoo(House::Zoo(1));
    // The position and the index 2 in the calls below belong together, both meaning the third
    // place of the pen.
    const Vec3 seat = ZooPlan::PlacesOf(1001).visitPosList[2];
    EXPECT_EQ(LittleZooModule::GetVisitCDSceneObject(1001, seat, 2)->Position(), seat + Vec3(1, 2.5f, 1));
    EXPECT_EQ(
        LittleZooModule::GetFlutterTextSceneObject(1001, seat, 2)->Find("SceneFlutterText01")->Get<Text>()->GetText(),
        "+103");
    EXPECT_TRUE(EntryGateModule::GetVisitCDSceneObject(3));
    EXPECT_EQ(EntryGateModule::GetFlutterTextSceneObject(3)->Find("SceneFlutterText01")->Get<Text>()->GetText(), "+4");
    LittleZooModule::PlayLittleZooSimpleParticle(1001, 2);
    EntryGateModule::PlayEntrySimpleParticle(3);
    // Gives the particles a second to play, so that trouble while they run is reported as well.
    zoo.Run(1);
    EXPECT_EQ(House::Faults(), "");
}

TEST(Zoo, ExitGatesCanComeLater) {
    House zoo(House::Zoo(1));
    LittleZooModule::LoadExitGate(0, 50);
    zoo.Run(0.1);
    const Node* end = Scene::Get().Find("end");
    EXPECT_EQ(end, GlobalData().zoo->zooGameSceneData.endNode);
    EXPECT_EQ(end->Position(), Vec3(-50, 0, 0));
    EXPECT_TRUE(end->Find("ggchezhan/ggchezhan_01 (7)"));
    const auto& ways = PathManager::GetInstance();
    // Addresses of points inside the stored paths, so the loop below sees them change in place.
    // This holds only while the two calls move the points without replacing the vectors.
    const std::vector<const Vec3*> moved{&ways.GetPath("path_positive_8").back(), &ways.GetPath("path_negative_1")[0],
                                         &ways.GetPath("path_shuttlepath3")[0]};
    const Vec3 before[] = {*moved[0], *moved[1], *moved[2]}, offset(-7, 0, 0);
    EXPECT_TRUE(LittleZooModule::ModifyExitGateEntryPath(offset));
    EXPECT_TRUE(LittleZooModule::ModifyExitGateShuttlePath(offset));
    // Each point must move by exactly -7 in x. One that both calls touched would be off by -14.
    for (size_t i = 0; i < 3; i++) EXPECT_EQ(*moved[i], before[i] + offset);
}

TEST(Zoo, ShowsAPenForAMomentAndAnAnimalThatStandsThere) {
    House zoo(House::Zoo(2));
    PageMgr::ShowPage<UIBuildShowPage>(1002);
    UIBuildShowPage& page = *PageMgr::GetPage<UIBuildShowPage>();
    Routines::Start(*page.pageObject, page.Wait(1));
    // The wait is one second: at 0.9 the page is still open, at 1.1 it has closed.
    zoo.Run(0.9);
    EXPECT_TRUE(page.isActive());
    zoo.Run(0.2);
    EXPECT_FALSE(page.isActive());

    const Node& show = *Scene::Get().Find("AnimalShowCamera");
    const Node& animal = *Node::Make("animal", show.Find("Plane"));
    ShowAnimelCamera::ShowStanding();
    // The animal is made without a rotation of its own, so the 30 read below is what one second of
    // showing has turned it.
    zoo.Run(1);
    EXPECT_EQ(&Camera::Main()->GetNode(), &show);
    EXPECT_NEAR(animal.LocalEulers().y, 30, 0.1f);
    ShowAnimelCamera::HideAnimal();
    EXPECT_NE(&Camera::Main()->GetNode(), &show);
    EXPECT_EQ(House::Faults(), "");
}

// The ways that nobody takes yet.
TEST(Zoo, ShipsAndShuttlesBringVisitors) {
    House zoo(House::Zoo(1));
    // Without cars, whoever appears has come by ship or shuttle, and the zoo can become empty
    // again.
    GameModuleManager::GetInstance().Find<ParkingCenter>()->numMaxParking = 0;
    EntityShip::GetoffVisitor(5);
    Send(Id::SpawnShuttle, {{{1, EntityFuncType::Visitor_From_Car}, {2, EntityFuncType::Visitor_From_GroundParking}}});
    // Long enough for the shuttle to have gone, and short enough for all five from the ship to be
    // still on their way.
    zoo.Run(40);
    EXPECT_EQ(Entities(EntityFuncType::Visitor_From_Ship).size(), 5u);
    EXPECT_TRUE(Entities(EntityFuncType::Shuttle).empty());
    zoo.Run(300);
    EXPECT_TRUE(Visitors().empty());
    EXPECT_TRUE(Entities(EntityFuncType::Ship).empty());
    EXPECT_EQ(House::Faults(), "");
}

// The end of one way is the beginning of the next, and nobody walks through a fence.
TEST(Zoo, WaysMeet) {
    ZooPlan::Ways ways = ZooPlan::MakeWays();
    ways.merge(ZooPlan::MakeWaysBehind(106));
    // Compared without tolerance: whoever changes from one way to the next must not jump, not even
    // a little. Where two ways leave the same spot their fronts are compared, otherwise the back
    // of one with the front of the next.
    EXPECT_EQ(ways.at("path_1000_1001").front(), ways.at("path_1000_1003").front());
    EXPECT_EQ(ways.at("path_1001_1004").front(), ways.at("path_1002_1001").back());
    EXPECT_EQ(ways.at("path_1020_1000").back(), ways.at("path_touristwalk_out").front());
    EXPECT_EQ(ways.at("path_ship_into").back(), ways.at("path_ship_out").front());
    EXPECT_EQ(ways.at("path_shuttlegoto").back(), ways.at("path_shuttlegoback").front());
    EXPECT_EQ(ways.at("path_shuttlegoto").front(), ways.at("path_shuttlepath1").front());
    EXPECT_EQ(ways.at("path_shuttlegoback").back(), ways.at("path_shuttlepath3").back());
}

// A tiger is 4 long, an elephant nearly 7.
TEST(Zoo, TheFirstAnimalsOfAPenKeepApart) {
    for (const int pen : {1001, 1016}) {
        const std::vector<Vec3>& homes = ZooPlan::PlacesOf(pen).animalPosList;
        // Compares each pair once, 10 pairs in a pen, and needs at least five homes in the list.
        for (size_t i = 0; i < 5; i++)
            for (size_t j = 0; j < i; j++)
                EXPECT_GT(glm::distance(homes[i], homes[j]), 7) << pen << ": " << i << ", " << j;
    }
}

// The button offers the cheapest level, which may soon be another pen's.
TEST(Zoo, WhoHoldsTheButtonSeesWhoseLevelHePaysFor) {
    PlayerData save = House::Zoo(2);
    save.playerZoo.penguinLittleZooModuleDatas[0].level = 60;
    House zoo(save);
    zoo.Run(3);
    const Node& group = *Scene::Get().Find("UINewIdleUIMainPage/SetMainShow/LowerButtonGroup/LvUpGroup");
    // Taken once, in pixels, as a finger would hit it; the button is expected to stay there for
    // the whole test.
    const Vec2 button = Canvas::PixelOf(*group.Find("LvUpButton"));
    const auto hold = [&](bool on) { Input::MoveFinger(0, on, button); };
    const auto name = [&] { return group.Find("Text_1")->Get<Text>()->GetText(); };
    std::set<int> paidFor;
    double paid = 0;
    int levels = 0;
    zoo.Listen([&](const Message& message) {
        const auto* level = message.Get(Id::SetPenguinLittleZooLevel);
        if (!level) return;
        // A pen that is paid for the first time needs more than half a second since the last
        // payment, so that the player can read the new name. Pens already paid for may follow at
        // once. The three seconds before and the second after the tap keep the very first payment
        // of each part clear of this limit.
        EXPECT_TRUE(!paidFor.insert(level->detailVal).second || Time::Exact() - paid > 0.5);
        paid = Time::Exact();
        levels++;
    });
    hold(true);
    const std::string first = name();
    // Holds until the label changes to another pen; the limit on frames ends the loop if it never
    // does.
    for (int frames = 0; frames < 1200 && name() == first; frames++) zoo.Frame();
    // 0.3 seconds is less than the half second of grace, so letting go now must leave the new pen
    // unpaid.
    zoo.Run(0.3);
    hold(false);  // who wants no other lets go
    zoo.Run(0.3);
    EXPECT_EQ(paidFor.size(), 1u);
    // Down and up without a frame between them, the shortest tap there can be.
    hold(true), hold(false);
    zoo.Run(1);
    EXPECT_EQ(paidFor.size(), 2u) << "a tap is meant for it";

    paidFor.clear();
    levels = 0;
    hold(true);
    zoo.Run(20);
    EXPECT_EQ(paidFor.size(), 2u);
    // More than 10 levels a second on average, so the pause must not return at each change between
    // the two pens.
    EXPECT_GT(levels, 200);  // the two take turns then, at full speed
}

TEST(Zoo, TheCameraGlidesOnWhenTheFingerLifts) {
    House zoo(House::Zoo(1));
    zoo.Run(1);
    FingerCamera& camera = *FingerCamera::GetInstance();
    const auto at = [&] { return camera.GetNode().Position(); };
    // How far it goes after a drag, and after such a rest.
    const auto drag = [&](Vec2 to, double rest = 0) {
        constexpr Vec2 from{360, 640};
        // Eleven positions, one a frame. From y 640 to 440 that is 20 pixels each, which gives the
        // finger a steady speed when it lifts.
        for (int i = 0; i <= 10; i++) {
            Input::MoveFinger(0, true, glm::mix(from, to, float(i) / 10));
            zoo.Frame();
        }
        zoo.Run(rest);
        Input::MoveFinger(0, false, to);
        zoo.Frame();
        // Read a frame after lifting, so the result holds the glide alone and not the drag.
        const Vec3 before = at();
        zoo.Run(1);
        return at() - before;
    };
    const float lag = glm::length(drag({360, 440}));
    EXPECT_GT(lag, 1);
    camera.dragType = DragType::NormalPlus;
    EXPECT_GT(glm::length(drag({360, 840})), lag * 2);
    // Half a second of rest under the finger uses up the speed, so nearly nothing is left to
    // glide.
    EXPECT_LT(glm::length(drag({360, 440}, 0.5)), 0.1f);

    for (int i = 0; i < 9; i++) drag({700, 640});  // to the border, and along it
    const float border = at().z;
    // Pulls into the border and along it at once: z must stay exactly there while x still glides,
    // so the border may stop one direction only.
    const Vec3 glide = drag({700, 740});
    EXPECT_EQ(at().z, border);
    EXPECT_GT(std::abs(glide.x), 10);
    EXPECT_EQ(House::Faults(), "");
}

// Only once: who is out of sight later comes back.
TEST(Zoo, TheCameraLeavesWhoeverIsOutOfSight) {
    House zoo(House::Zoo(1));
    TraceCamera& camera = *TraceCamera::GetInstance();
    Node& visitor = *Node::Make("visitor");
    for (const bool isFirst : {true, false}) {
        visitor.SetPosition({60, 0, 10});
        camera.BeginTrace(&visitor);
        const Vec3 before = camera.GetNode().Position();
        visitor.SetPosition(Const::Invisible_Postion);
        zoo.Frame();
        EXPECT_EQ(camera.GetNode().Position(), before);
        visitor.SetPosition({65, 0, 10});
        zoo.Frame();
        // Tracing began with the visitor at x 60, and he comes back at 65. In the first round the
        // camera has given him up and stays; in the second it follows by 65 - 60 = 5.
        EXPECT_EQ(camera.GetNode().Position(), before + Vec3(isFirst ? 0 : 5, 0, 0));
    }
}
