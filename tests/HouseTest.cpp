/*
 * Runs the bath game without a player at its controls and checks the rules that must hold however
 * the game goes: lines move, guests keep apart, sales cost exactly their price, and incomes,
 * boosts and time away are accounted for. The tests open a house on a prepared save, send the
 * messages that the pages would send, let frames pass and read the global models. Messages wait in
 * a queue, so a result can be read only after a tick or a frame. Closing a house writes the save
 * on which the next one may go on.
 */
#include <epoxy/gl.h>
#include <gtest/gtest.h>

#include <array>
#include <map>
#include <set>

#include "bath/EntityBather.h"
#include "bath/ModelBathChest.h"
#include "bath/ModelBathHouseS.h"
#include "bath/ModelBathPoolS.h"
#include "bath/ModelCheckOutS.h"
#include "bath/ModelCommond.h"
#include "bath/ModelExpress.h"
#include "bath/ModelServiceS.h"
#include "engine/Crowd.h"
#include "engine/Figure.h"
#include "engine/Input.h"
#include "engine/Json.h"
#include "engine/Shape.h"
#include "House.h"
#include "ui/bath/UICreateService_Bath.h"

namespace {
using namespace GameMessageDefine;

#ifdef __SANITIZE_ADDRESS__
constexpr int playSeconds = 240;
#else
constexpr int playSeconds = 3600;
#endif
// A frame counts as 16 ms, so a second of frames is 960 ms of game time. Whatever is compared with
// a serviceCD or the rest of a boost has to be converted with this.
constexpr int secondMS = 16 * 60;  // what the game counts for a second of frames

const BigInt riches(std::string(80, '9'));

void Request(MessageId<SetDetailValueOfPlayerData> messageID, int detail, int delta = 0) {
    Send(messageID, {detail, delta, 0});
    // Handles the message before returning. The caller can compare coins and belongings at once,
    // without a frame in which guests pay in between.
    MessageManager::GetInstance().Tick();
}

// Works only while a house is open and owns the building, as the result of GetModel is
// dereferenced; the same goes for the two below.
ModelService& Room(BathBuilding building) { return *GlobalData().modelServiceS->GetModel(int(building)); }
ModelCheckOut& Counter(int index) { return *GlobalData().modelCheckOutS->GetModel(index); }
ModelBathHouse& Lockers() { return *GlobalData().modelBathHouseS->GetModel(); }

// What a player owns of the stage, without the coins.
std::string Owned() {
    BathStageData& stage = BathPlayer().GetBathStageData();
    return ToJsonText(stage.serviceList) + ToJsonText(stage.checkOutList) + ToJsonText(stage.bathHouse);
}

// Everything that is for sale in the second stage, with its price.
struct Offer {
    const char* name;
    MessageId<SetDetailValueOfPlayerData> messageID;
    int detail;
    // A function instead of a number, because the price comes from the models of the running house
    // and depends on the levels reached there.
    BigInt (*price)();
};
const Offer offers[] = {
    {"income", UpgradeServiceIncomeFeeLv, 1003,
     [] { return Room(BathBuilding::ShowerRoom).GetUpgradeIncomeFee().GetBigInt(); }},
    {"speed", UpgradeServiceCDLv, 1003, [] { return Room(BathBuilding::ShowerRoom).GetUpgradeCDLvFee().GetBigInt(); }},
    {"seat", UpgradeServiceMaxServiceLv, 1003,
     [] { return Room(BathBuilding::ShowerRoom).GetUpgradeMaxServiceFee().GetBigInt(); }},
    {"room", CreateService, 1004, [] { return ModelServiceS::GetCreateServiceFee(1004).GetBigInt(); }},
    {"cashier", UpgradeCheckOutCDLv, 0, [] { return Counter(0).GetUpgradeCDLvFee().GetBigInt(); }},
    {"counter", CreateCheckOut, 1, [] { return ModelCheckOutS::GetCreateCheckOutFee(1).GetBigInt(); }},
    {"arrivals", UpgradeBathHouseCDLv, -1, [] { return Lockers().GetUpgradeCDLvFee().GetBigInt(); }},
    {"lockers", UpgradeBathHouseMaxServiceLv, -1, [] { return Lockers().GetUpgradeNumServiceLvFee().GetBigInt(); }},
};

struct FullHouse : testing::TestWithParam<int> {};
}  // namespace

TEST_P(FullHouse, NeverStandsStill) {
    House house(House::Full(GetParam()));
    const BigInt coins = BathPlayer().GetCoin().GetBigInt();
    struct Head {
        int entityID = Const::Invalid_Int, seconds = 0;
    };
    std::map<const WaitingLine*, Head> heads;
    // A head waits at most while a seat is taken: the way to it, dressing, the service.
    const auto see = [&](const auto& place, int id) {
        Head& head = heads[&place];
        const int first = place.IsHaveWait() ? place.waitQueue[0] : Const::Invalid_Int;
        // The count goes on only if the same guest still heads the line; a new head or an empty
        // line starts it at 0. With a serviceCD of 5000, a head may be seen for 15 seconds, as 15
        // * 960 = 14400 is within 15000 and 16 * 960 is not.
        head = {first, first == head.entityID && place.IsHaveWait() ? head.seconds + 1 : 0};
        ASSERT_LE(head.seconds * secondMS, place.serviceCD + 10000) << "the line of " << id;
        ASSERT_GE(place.hideQueue, 0) << id;
    };
    // Outside are those who come and go, each for less than a minute.
    const int most = Lockers().maxServiceQueue + GameConst::maxBathPoolService + GameConst::maxServiceWait +
                     int(Lockers().serviceCDPerMinu);
    // A failed ASSERT inside the lambda leaves only the lambda, so the loop has to ask for the
    // failure itself.
    for (int second = 0; second < playSeconds && !HasFatalFailure(); second++) {
        house.Run(1);
        for (const auto& room : GlobalData().modelServiceS->GetAllModel()) see(*room, room->buildingID);
        for (const auto& counter : GlobalData().modelCheckOutS->GetModelDict()) see(*counter, counter->idxQueue);
        // Guests who are never released would add up over the long run and break this limit.
        ASSERT_LE(EntityManager::GetInstance().Count(), most);
    }
    EXPECT_GT(BathPlayer().GetCoin().GetBigInt(), coins);
    EXPECT_EQ(House::Faults(), "");
}
// For a minute: who stands never does so in another, and who walks passes through him in half a second at most.
TEST_P(FullHouse, NobodyMeltsIntoAnother) {
    constexpr int step = 10, longest = 30;  // frames
    House house(House::Full(GetParam()));
    std::map<std::pair<uint32_t, uint32_t>, int> together;
    for (int frame = -60; frame < 3600; frame++) {  // they need a moment to sort themselves
        // SeenFrame also parts the crowd, which the places read by SeenAt depend on.
        house.SeenFrame();
        if (frame < 0 || frame % step) continue;
        std::vector<Figure*> guests = Figure::Shown();
        // Figures without a person and those parked below the floor are not guests in view, and
        // would seem to stand in one another.
        std::erase_if(guests, [](Figure* figure) {
            return !figure->Person() || figure->GetNode().Position().y < Node::parkedBelow;
        });
        std::map<std::pair<uint32_t, uint32_t>, int> now;
        for (size_t i = 0; i < guests.size(); i++) {
            const Vec3 place = Figure::SeenAt(guests[i]->GetNode());
            for (size_t j = 0; j < i; j++) {
                const Vec3 way = Figure::SeenAt(guests[j]->GetNode()) - place;
                if (glm::length(Vec2(way.x, way.z)) >= 0.4f) continue;
                // Sorted, so that a pair has the same key whichever of the two comes first in the
                // list. The written type copies both numbers, where auto would keep the references
                // that minmax returns.
                const std::pair<uint32_t, uint32_t> pair = std::minmax(guests[i]->Person(), guests[j]->Person());
                const bool walks = guests[i]->Pose() == "walk" || guests[j]->Pose() == "walk";
                // A pair that is new in the map counts from 0. Walkers pass with 10, 20 and 30
                // frames and fail at the fourth look in a row; two who stand fail at the first,
                // because their limit is 0.
                now[pair] = together[pair] + step;
                ASSERT_LE(now[pair], walks ? longest : 0) << place.x << ", " << place.z << " in frame " << frame;
            }
        }
        // Only the pairs of this look are kept, so a pair that has parted starts again from 0.
        together = std::move(now);
    }
}

INSTANTIATE_TEST_SUITE_P(Stages, FullHouse, testing::Range(0, 7));

// The line before a counter is so dense that its people step aside.
TEST(House, NobodyStepsIntoACounter) {
    constexpr float edge = -4.98f;
    // Stands in for the counter: a strip between x = -4.98 and -4.7 that is 0.64 high for the
    // crowd, with nothing around it.
    const auto counters = [](Vec3 point) {
        return point.x > edge && point.x < -4.7f && point.z > 9 && point.z < 13 ? 0.64f : 0;
    };
    House house(House::Full(0));
    house.Run(600);
    float nearest = -100;
    for (int frame = 0; frame < 3600; frame++) {
        house.Frame();
        // Moves the crowd with the strip as its only obstacle, which is why the loop calls Frame
        // and not SeenFrame.
        Crowd::Step(App::frameSeconds, counters);
        for (const Figure* guest : Figure::Shown())
            if (const Vec3 place = Figure::SeenAt(guest->GetNode()); guest->Person() && place.z > 9 && place.z < 13)
                nearest = std::max(nearest, place.x);
    }
    // Shows that people did come close to the counter. Without it, the next check would hold for
    // an empty room too.
    EXPECT_GT(nearest, -5.3f) << "nobody has paid";
    EXPECT_LT(nearest, edge - 0.1f);
}

TEST(House, PlaysTheSameGameForTheSameSeed) {
    const auto play = [](uint64_t seed) {
        House house(House::Full(1), seed);
        std::vector<std::string> messages;
        house.Listen([&](const Message& message) { messages.push_back(message.ToString()); });
        house.Run(60);
        return messages;
    };
    const std::vector<std::string> first = play(5), second = play(5);
    // Two games in which nothing happened would be equal as well, so there must be plenty to
    // compare.
    ASSERT_GT(first.size(), 1000u);
    // Goes message by message to name the first difference, from which the later ones follow. The
    // other seed below shows that the seed matters at all.
    for (size_t i = 0; i < first.size(); i++) ASSERT_EQ(first[i], second.at(i)) << "message " << i;
    EXPECT_EQ(first.size(), second.size());
    EXPECT_NE(first, play(6));
}

TEST(House, SellsForExactlyThePriceAndKeepsWhatIsBought) {
    std::string bought;
    {
        House house(House::New(1));
        for (const Offer& offer : offers) {
            SCOPED_TRACE(offer.name);
            const std::string before = Owned();
            // Read before the sale, since the sale changes the level that the price depends on.
            const BigInt price = offer.price();
            ASSERT_GT(price, BigInt());
            // One coin short must change neither the belongings nor the coins; the exact price
            // must buy and leave nothing.
            BathPlayer().SetCoin(price - 1);
            Request(offer.messageID, offer.detail);
            EXPECT_EQ(Owned(), before);
            EXPECT_EQ(BathPlayer().GetCoin().GetBigInt(), price - 1);
            BathPlayer().SetCoin(price);
            Request(offer.messageID, offer.detail);
            EXPECT_NE(Owned(), before);
            EXPECT_EQ(BathPlayer().GetCoin().GetBigInt(), BigInt());
        }
        bought = Owned();
        house.Run(5);
        EXPECT_EQ(House::Faults(), "");
    }
    const House again;
    EXPECT_EQ(Owned(), bought);
    // The purchases have to reach the running models after the restart, and not only the saved
    // text.
    EXPECT_EQ(Room(BathBuilding::ShowerRoom).maxServiceQueue, 2);
    EXPECT_TRUE(GlobalData().modelServiceS->GetModel(1004) && GlobalData().modelCheckOutS->GetModel(1));
}

TEST(House, SellsNothingTwiceAndNothingAboveItsLimit) {
    BathPlayerData save = House::New(1);
    BathStageData& stage = save.GetBathStageData();
    stage.AddService(1004);
    stage.serviceList[0].inComeLv = 5000;
    stage.serviceList[0].cdLv = 100;
    stage.serviceList[0].numServiceLv = 5;
    // The second counter exists already, so the offer to create it is one to buy a thing twice,
    // while the first one is at its highest level.
    stage.checkOutList = {{0, 50}, {1, 1}};
    stage.bathHouse = {0, 50, 150};
    // A damaged file may hold a building twice: the first record counts. One of a later stage has no place here.
    BathPlayerData damaged = save;
    damaged.GetBathStageData().AddService(1014);
    damaged.GetBathStageData().serviceList.push_back(stage.serviceList[0]);
    damaged.GetBathStageData().checkOutList.push_back({0, 1});
    const House house(damaged);
    const std::string before = Owned();
    // The stage still belongs to the undamaged save, so this shows that loading has dropped all
    // three extra records.
    EXPECT_EQ(before, ToJsonText(stage.serviceList) + ToJsonText(stage.checkOutList) + ToJsonText(stage.bathHouse));
    BathPlayer().SetCoin(riches);
    for (const Offer& offer : offers) {
        Request(offer.messageID, offer.detail);
        EXPECT_EQ(Owned(), before) << offer.name;
    }
    // A refused purchase must not take any coins either.
    EXPECT_EQ(BathPlayer().GetCoin().GetBigInt(), riches);
    EXPECT_EQ(House::Faults(), "");
}

// Who found the line full walks to its end and waits there unseen. Meanwhile the line may have gone.
TEST(House, AHiddenBatherAtTheHeadOfTheLineIsServed) {
    House house(House::New());
    // Fills the line with negative numbers that belong to no real bather, so the next one who
    // comes to pay is sent to the hidden line.
    for (int i = 0; i < GameConst::maxCheckOutWait; i++) Counter(0).AddWait(-10 - i);
    int hidden = Const::Invalid_Int;
    bool hasPaid = false;
    house.Listen([&](const Message& message) {
        // Get gives null for messages of another kind, so both kinds can be tried on any message.
        const BathService* place = message.Get(BatherApplyCheckOutReply);
        if (place && place->typeQueue == TypeQueue::Hide) hidden = place->entityID;
        const BathService* paid = message.Get(BatherApplyFinishCheckOutReply);
        hasPaid |= paid && paid->entityID == hidden;
    });
    for (int second = 0; second < 300 && hidden == Const::Invalid_Int; second++) house.Run(1);
    ASSERT_NE(hidden, Const::Invalid_Int);
    while (Counter(0).IsHaveWait()) Counter(0).RemoveWait(0);
    // The line that he was waiting behind is empty now. He must still be called to the counter and
    // pay within these 30 seconds.
    house.Run(30);
    EXPECT_TRUE(hasPaid);
    EXPECT_EQ(House::Faults(), "");
}

// A boost empties the line at once; those who have grumbled in it are on their way home.
TEST(House, NobodyGrumblesAboutALineThatHasGone) {
    BathPlayerData save = House::Full(0);
    // A single counter of the lowest level is slow enough for the line to fill up within four
    // minutes.
    save.GetBathStageData().checkOutList = {{0, 1}};
    House house(save);
    house.Run(240);
    EXPECT_TRUE(Counter(0).IsWaitFull());
    Send(AddBuff, {2});  // fast service
    house.Run(60);
    EXPECT_LT(Counter(0).currWaitQueue(), 3);
    EXPECT_FALSE(GlobalData().modelExpress->GetExpRequestDict().at(0)->isPlaying);
    EXPECT_EQ(House::Faults(), "");
}

TEST(House, FillsOnlyTheFreeSlotsOfThePool) {
    const House house(House::New());
    ModelBathPool& pool = *GlobalData().modelBathPoolS->GetModel();
    pool.Init(GameConst::maxBathPoolService);
    int evicted;
    for (int i = 0; i < 3; i++) pool.AddHold(evicted);
    const int before = EntityManager::GetInstance().Count();
    // Sent and handled without a frame, so nobody else arrives between the two counts. With three
    // slots held, 12 new bathers fill a pool of 15.
    Send(BatherApplyFullBathPool);
    MessageManager::GetInstance().Tick();
    EXPECT_EQ(EntityManager::GetInstance().Count() - before, 12);
    EXPECT_EQ(House::Faults(), "");
}

TEST(House, ReleasesABatherOnceAlsoWhenTheStageChanges) {
    House house(House::New());
    EntityManager& manager = EntityManager::GetInstance();
    const auto leave = [&](int entityID) {
        manager.RemoveFromEntityMovables(manager.GetEntityMovable(entityID));
        // The second removal must do nothing. If the bather went into the pool twice, two later
        // guests would share one object.
        manager.RemoveFromEntityMovables(manager.GetEntityMovable(entityID));
    };
    leave(0);
    house.Frame();
    EXPECT_EQ(EntityBather::pool.GetCount(), 1);
    BathPlayer().SetCoin(riches);
    ASSERT_TRUE(BathPlayer().WarpAddScene(1));
    // This bather leaves without a frame before the change of stage, so the change itself has to
    // cope with someone on his way out. Pool and manager must both be empty after it.
    leave(1);
    ZooGameLoader::GetInstance().ChangeScene(1, true);
    EXPECT_EQ(EntityBather::pool.GetCount(), 0);
    EXPECT_EQ(manager.Count(), 0);
    house.Run(30);
    EXPECT_GT(manager.Count(), GameConst::maxBathPoolService);
    EXPECT_EQ(House::Faults(), "");
}

// From the third house on, who sat in the pool when the player came has the cheaper rooms behind him.
TEST(House, TheFirstCustomerPaysForTheRoomsThatHeHadUsedBefore) {
    for (const int stage : {1, 2}) {
        SCOPED_TRACE(stage);
        House house(House::Full(stage));
        std::set<std::pair<int, int>> served;  // who, where
        int first = Const::Invalid_Int;
        house.Listen([&](const Message& message) {
            if (const BathService* service = message.Get(BatherApplyFinishServiceReply))
                served.emplace(service->entityID, service->buildingID);
            const BathService* paid = message.Get(BatherApplyFinishCheckOutReply);
            if (paid && first == Const::Invalid_Int) first = paid->entityID;
        });
        const BigInt before = BathPlayer().GetCoin().GetBigInt();
        // Goes frame by frame and stops at the first payment, as a whole second might let another
        // guest pay and spoil the sum.
        for (int frames = 0; frames < 300 * 60 && first == Const::Invalid_Int; frames++) house.Frame();
        BigInt price;
        // In stage 1 he pays for the rooms in which he was seen to be served. In stage 2 every
        // room except 1010 counts in any case, and 1010 only if he was served there.
        for (const auto& room : GlobalData().modelServiceS->GetAllModel())
            if (served.contains({first, room->buildingID}) || (stage == 2 && room->buildingID != 1010))
                price += room->inCome.GetBigInt();
        EXPECT_EQ(BathPlayer().GetCoin().GetBigInt() - before, price);
        EXPECT_GT(price, BigInt());
    }
}

TEST(House, NobodyIsFoundInTheMiddleOfHisServiceInANewRoom) {
    BathPlayerData save = House::Full(2);
    // Takes the last room out of the full house, so that it can be bought while the game is
    // running.
    save.GetBathStageData().GetServiceList().pop_back();
    House house(save);
    BathPlayer().SetCoin(riches);
    Request(CreateService, 1010);
    const ModelService& room = Room(BathBuilding::DanceArena);
    for (int second = 0; second < 300 && !room.IsServiceFull(); second++) house.Run(1);
    const int first = room.serviceQueue[0];
    ASSERT_NE(first, Const::Invalid_Int);
    // These frames count for only 96% of the service: for 10000 ms they make 10 seconds of 960 ms,
    // or 9600. Someone who had started in the middle would be gone by now.
    house.Run(room.serviceCD / 1000.0);
    EXPECT_EQ(room.serviceQueue[0], first);
}

// It is what the time away and the vending machine pay by, whichever pages are open.
TEST(House, KnowsItsIncomeAfterEveryChange) {
    House house(House::New(1));
    ModelCommond& stage = *GlobalData().modelCommond;
    int told = 0;
    BigInt paidFor;
    house.Listen([&](const Message& message) {
        told += message.messageID == BroadcastBathModifyInComePerMin;
        // Keeps the income in force at the moment the offline page is asked for, since it may
        // change afterwards.
        if (message.messageID == UIMessage_OpenOfflinePage) paidFor = stage.inCome.GetBigInt();
    });
    const auto expectKnown = [&](const std::string& change) {
        house.Run(0.1);
        // Read before RefreshIncomes works it out anew. If the two differ, a change has left the
        // old value standing.
        const BigInt known = stage.inComePerMin.GetBigInt();
        EXPECT_GT(std::exchange(told, 0), 0) << change;
        stage.RefreshIncomes();
        EXPECT_EQ(known, stage.inComePerMin.GetBigInt()) << change;
        // The refresh may announce itself too. This frame and the reset swallow that, so that the
        // next change has to make its own announcement.
        house.Frame();
        told = 0;
    };
    // With the main page closed, the income can't be right merely because a page asks for it.
    PageMgr::ClosePage("UIMain_Bath");
    BathPlayer().SetCoin(riches);
    const BigInt plain = stage.inCome.GetBigInt();
    for (const Offer& offer : offers) {
        Request(offer.messageID, offer.detail);
        expectKnown(offer.name);
    }
    const BigInt improved = stage.inCome.GetBigInt();
    EXPECT_GT(improved, plain);
    for (const int boost : {1, 3, 4}) {
        Send(AddBuff, {boost});
        expectKnown(fmt::format("boost {}", boost));
    }
    EXPECT_GT(stage.inCome.GetBigInt(), improved * 2);

    // Logs the boosts out before the clock moves, as when the player leaves. The five hours
    // outlast them, so the time away must be paid by the income without boosts.
    BathPlayer().buffData.Logout();
    Clock::Set(Clock::Now() + 5 * 3600 * Clock::ticksPerSecond);
    Send(CalcOffline);
    expectKnown("end of the boosts");
    EXPECT_EQ(paidFor, improved);
    EXPECT_EQ(House::Faults(), "");
}

TEST(House, BoostsGoOnAfterARestart) {
    const auto add = [] { Send(AddBuff, {3}); };  // a promotion
    {
        House house(House::New());
        add(), add();
        house.Run(60);
        EXPECT_FLOAT_EQ(BathPlayer().buffData.BuffRatioInComeMul(), 1.4f);
    }
    House house;
    add();
    house.Run(60);
    ASSERT_EQ(BathPlayer().buffData.buffList.size(), 1u);
    // Each promotion adds 0.2: two gave 1.4, and the third makes 1.6 only if the first two
    // survived the restart. They share one entry in the list.
    EXPECT_FLOAT_EQ(BathPlayer().buffData.BuffRatioInComeMul(), 1.6f);
    // Both houses ran for 60 seconds, which count as 115.2, so about 3484.8 of the 3600 are left.
    // The clock goes back to the same hour for each house, so no time away comes on top.
    EXPECT_NEAR(BathPlayer().buffData.buffList[0]->CD.cd, 3600 - 120 * secondMS / 1000.0, 2);
}

TEST(House, RemembersTheBoostsThatRanWhileThePlayerWasAway) {
    House house(House::New());
    for (const int boost : {2, 3, 3, 4}) Send(AddBuff, {boost});
    house.Frame();
    Clock::Skip(150);
    house.Frame();
    std::string ran;
    for (const auto& buff : BathPlayer().buffData.offlineBuffList)
        ran += fmt::format("{} x {} for {}, ", int(buff->buffType), buff->buffVal, buff->CD.cd);
    // The two boosts of type 3 have become one record of value 2. All of them lasted longer than
    // the absence, so each is listed with the full 150 seconds.
    EXPECT_EQ(ran, "2 x 0.001 for 150, 3 x 2 for 150, 4 x 2 for 150, ");
}

// A rewarded advert gives its boost in the frame in which the player comes back from it.
TEST(House, ABoostSurvivesTheReturnOfThePlayer) {
    House house(House::New());
    house.Run(10);
    Send(AddBuff, {4});
    // Sent before the next frame, so the reckoning of the time away meets a boost that has only
    // just been added and must not end it.
    Send(CalcOffline);
    house.Run(1);
    EXPECT_EQ(BathPlayer().buffData.buffRatioPassengerMul, 2);
    EXPECT_EQ(House::Faults(), "");
}

// The opening of a stage celebrates nothing; a room that was bought waits with its furniture until it can be seen.
TEST(House, ANewRoomIsFurnishedBeforeThePlayersEyes) {
    House house(House::New());
    const auto isFurnished = [](const std::string& room) { return Scene::Get().Find(room + "/things")->IsActive(); };
    house.Run(1);
    EXPECT_TRUE(isFurnished("linyu_0"));
    BathPlayer().SetCoin(riches);
    PageMgr::ShowPage<UICreateService_Bath>();
    Request(CreateService, 1004);
    // Longer than the three seconds that are enough once the page is closed, so it is the page
    // that holds the furniture back and not a lack of time.
    house.Run(5);
    EXPECT_FALSE(isFurnished("scenes01_fz03"));
    PageMgr::ClosePage<UICreateService_Bath>();
    house.Run(3);
    EXPECT_TRUE(isFurnished("scenes01_fz03"));
    EXPECT_TRUE(isFurnished("massage_0"));
    EXPECT_EQ(House::Faults(), "");
}

TEST(House, AComposedDecorationStandsInEveryCabinAndRaisesTheIncome) {
    BathPlayerData save = House::Full(2);
    for (const int building : {1003, 1008}) save.GetBathStageData().AddDecoration(building, 1, 1000);
    const House house(save);
    for (const int building : {1003, 1008}) {  // one place, and one for each seat
        SCOPED_TRACE(building);
        const ModelService& room = *GlobalData().modelServiceS->GetModel(building);
        const Node& root = *GlobalData().modelServiceS->GetDecorationRoot(building, 1);
        const auto shown = [&] {
            int count = 0;
            // Hidden shapes are parked far below the scene and not switched off, so the height
            // tells which ones are shown.
            for (const Shape* shape : root.GetAllInChildren<Shape>()) count += shape->GetNode().Position().y > -1000;
            return count;
        };
        const BigInt income = room.inCome.GetBigInt();
        // Asked before composing, as the need may differ afterwards; exactly this many fragments
        // must be gone at the end.
        const int need = room.GetComposeDecorationConsume(1);
        EXPECT_EQ(shown(), 0);
        Request(ComposeServiceDecoration, building, 1);
        EXPECT_EQ(shown(), building == 1008 ? 5 : 1);
        EXPECT_GT(room.inCome.GetBigInt(), income);
        EXPECT_EQ(BathPlayer().GetBathStageData().GetDecoration(building, 1).fragment, 1000 - need);
    }
    EXPECT_EQ(House::Faults(), "");
}

TEST(House, ChestsCostMoreEachTimeAndHoldWhatCanBeUsed) {
    const House house(House::New(1));
    ModelBathChest& chest = *GlobalData().modelBathChest;
    const BigInt base("5000000000000");
    const auto expect = [&](int coins, int tenCoins, int diamonds, int tenDiamonds) {
        EXPECT_EQ(chest.CostCoin.GetBigInt(), base * coins);
        EXPECT_EQ(chest.CostTenCoin.GetBigInt(), base * tenCoins);
        EXPECT_EQ(chest.CostDiamond.GetInt(), diamonds);
        EXPECT_EQ(chest.CostTenDiamond.GetInt(), tenDiamonds);
    };
    const auto fragments = [] {
        int sum = 0;
        for (const BathServiceDecoration& slot : BathPlayer().GetBathStageData().serviceList[0].decorationList)
            sum += slot.fragment;
        return sum;
    };
    // The n-th chest costs n * n times the base in coins, so ten cost 1 + 4 + ... + 100 = 385. In
    // diamonds it is 10, 15, 20 and so on, and ten make 10 + ... + 55 = 325. After one purchase
    // both sums move on by one chest: 505 and 375.
    expect(1, 385, 10, 325);
    // One diamond short of the price, so nothing may be handed out.
    BathPlayer().SetDiamond(9);
    chest.Buy(1, MoneyType::Diamond);
    EXPECT_EQ(fragments(), 0);
    BathPlayer().SetDiamond(1000);
    chest.Buy(1, MoneyType::Diamond);
    EXPECT_EQ(fragments(), 1);
    MessageManager::GetInstance().Tick();
    expect(4, 505, 15, 375);
    // Draws ten decorations without a purchase, so the prices must stay as they are.
    chest.CatchDecorate(10, false);
    MessageManager::GetInstance().Tick();
    expect(4, 505, 15, 375);
    EXPECT_EQ(fragments(), 10);  // in place of the first one
    ASSERT_EQ(chest.decorates.size(), 10u);
    // The number of a decoration starts with that of its building: 100302 / 100 = 1003.
    for (const int decoration : chest.decorates) EXPECT_EQ(decoration / 100, 1003);  // the only room

    for (BathServiceDecoration& slot : BathPlayer().GetBathStageData().serviceList[0].decorationList) slot.Lv = 99;
    chest.Buy(1, MoneyType::Diamond);  // nothing is left to be won
    // Still 1000 - 10 from the first chest. A chest that can hold nothing useful costs nothing and
    // isn't counted.
    EXPECT_EQ(BathPlayer().GetDiamond().GetInt(), 990);
    EXPECT_EQ(BathPlayer().ChestNum, 1);
    for (BathServiceDecoration& slot : BathPlayer().GetBathStageData().serviceList[0].decorationList) slot.Lv = 0;
    // Nine chests remain, one fewer than the ten asked for next.
    BathPlayer().ChestNum = 6;  // of 15
    chest.Buy(10, MoneyType::Diamond);
    EXPECT_EQ(fragments(), 10);
}

// Once, whatever is pressed on the way, and however often the player was elsewhere meanwhile.
TEST(House, TheNewHouseAppearsAndTellsOfTheTimeAway) {
    House house(House::New());
    BathPlayer().AddBathStageData(1);
    BathPlayer().SetCoin(riches);
    int told = 0;
    house.Listen([&](const Message& message) { told += message.messageID == UIMessage_OpenOfflinePage; });
    ZooGameLoader::GetInstance().ChangeScene(1, false);
    for (int frames = 0; frames < 60; frames++) {
        // Loading takes several frames, and in each of them an hour passes and the time away is
        // reckoned again. Still the page may be asked for only once.
        if (GlobalData().isLoadingScene) {
            Clock::Skip(3600);
            Send(CalcOffline);
        }
        Input::PressBack();
        house.Frame();
        PageMgr::CloseAllPage("UIMain_Bath");
    }
    EXPECT_TRUE(PageMgr::GetPage("UIoffline_Bath"));
    EXPECT_EQ(told, 1);
}

#ifndef __SANITIZE_ADDRESS__  // the graphics driver keeps a few bytes of each window
// The new stage is painted bit by bit behind the page, which shows nothing of that.
TEST(House, TheLoadingPageStaysWhole) {
    ::setenv("SDL_VIDEODRIVER", "offscreen", 1);
    {
        // Needs a real picture to read pixels from, so it isn't headless; the offscreen driver set
        // above does without a display.
        House house(House::New(), 1, {.headless = false, .mute = true});
        house.Run(1);
        BathPlayer().AddBathStageData(1);
        ZooGameLoader::GetInstance().ChangeScene(1, false);
        std::set<std::array<uint8_t, 4>> corners;  // the page's awning has one colour there
        int frames = 0;
        for (house.Frame(); PageMgr::GetPage("UILoading")->isActive(); house.Frame(), frames++) {
            std::array<uint8_t, 4> colour{};
            // OpenGL counts rows from the bottom, so this pixel is close to the upper left corner.
            glReadPixels(3, App::Get().Size().y - 3, 1, 1, GL_RGBA, GL_UNSIGNED_BYTE, colour.data());
            corners.insert(colour);
        }
        // The loading must have taken a while with the page open, or a single colour would prove
        // nothing.
        EXPECT_GT(frames, 10);
        EXPECT_EQ(corners.size(), 1u);
    }
    ::unsetenv("SDL_VIDEODRIVER");
}
#endif
