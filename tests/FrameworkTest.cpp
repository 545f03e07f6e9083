/*
 * Exercises the framework that the game runs on: the message bus, path following, countdowns,
 * state machine, modules, timers, weighted picks, amounts in words and asset loading. Callbacks
 * append words to one shared story, and a test compares that text, which checks the order of calls
 * as well as their number. The bus and several managers are singletons, so handlers that point to
 * local listeners must be unregistered before the test ends. Sent messages wait in the bus until
 * its Tick.
 */
#include <gtest/gtest.h>

#include "bath/BathGame.h"
#include "engine/App.h"
#include "engine/Chance.h"
#include "engine/Log.h"
#include "engine/Scene.h"
#include "engine/Time.h"
#include "framework/Countdowns.h"
#include "framework/ExtendTool.h"
#include "framework/FollowPath.h"
#include "framework/FSMMachine.h"
#include "framework/Math_F.h"
#include "framework/messages/BathMessages.h"
#include "framework/ResourceManager.h"
#include "framework/TimerMgr.h"
#include "shell/GameManager.h"
#include "shell/GameModuleManager.h"

namespace {
constexpr MessageId<MessageInt> someID{50001}, otherID{50002};
constexpr MessageId<BroadcastValueOfPlayerData> valueID{50003};
MessageManager& Bus() { return MessageManager::GetInstance(); }

std::string story;
// Hands over the story and empties it, so each check sees what happened since the last one. Words
// left unread would turn up in the next test.
std::string Story() { return std::exchange(story, {}); }

// Handlers that change the list in which they stand.
struct Listener {
    void First(const Message& message) {
        story += fmt::format("first {} ", message.Get(someID)->val);
        // Only the message with 1 changes the list and posts more; otherwise the message with 2
        // would send itself again without end.
        if (message.Get(someID)->val != 1) return;
        Send(someID, {2});
        Send(otherID, {3});
        Bus().Regist(someID, &Listener::Late, this);
        Bus().UnRegist(someID, &Listener::Second, this);
    }
    void Second(const Message&) { story += "second "; }
    void Faulty(const Message&) { throw std::runtime_error("a faulty handler"); }
    void Late(const Message&) { story += "late "; }
    void Other(const Message& message) { story += message.ToString(); }
    void Arrived(const Message& message) { followPath = message.Get(VOvuviBuildinMessage::Arrived)->followPath; }
    FollowPath* followPath = nullptr;
};
}  // namespace

TEST(Bus, HandlersPostAndRegisterWhileItIsDrained) {
    Listener listener;
    Bus().Regist(someID, &Listener::First, &listener);
    // Registering the same handler twice must not make it run twice.
    Bus().Regist(someID, &Listener::First, &listener);
    Bus().Regist(someID, &Listener::Faulty, &listener);
    Bus().Regist(someID, &Listener::Second, &listener);
    Bus().Regist(otherID, &Listener::Other, &listener);
    Send(someID, {1});
    Send(someID, {4});
    EXPECT_EQ(Story(), "");
    Log::SetQuiet(true);
    Bus().Tick();
    // Late joins and Second leaves while message 1 is being delivered, and both changes count at
    // once. The throw in Faulty does not keep Late from its turn. Messages sent meanwhile go to
    // the end of the queue but still arrive in this same Tick, so 4 comes before 2 and 3.
    EXPECT_EQ(Story(), "first 1 late first 4 late first 2 late MessageInt val=3");

    Bus().UnRegist(someID, &Listener::First, &listener);
    Bus().Regist(someID, &Listener::First, &listener);  // before the next message: it keeps its place
    Send(someID, {5});
    Bus().Tick();
    Log::SetQuiet(false);
    EXPECT_EQ(Story(), "first 5 late ");

    // The listener lives on this function's stack, while the bus outlives it.
    for (auto handler : {&Listener::First, &Listener::Faulty, &Listener::Late})
        Bus().UnRegist(someID, handler, &listener);
    Bus().UnRegist(otherID, &Listener::Other, &listener);
    Send(someID, {1});
    Bus().Tick();
    EXPECT_EQ(Story(), "");
}

TEST(Bus, ValuesThatAreLeftOutAreEmpty) {
    Listener listener;
    Bus().Regist(valueID, &Listener::Other, &listener);
    Send(valueID, {1, 2, BigInt(3), BigInt(4)});
    Bus().Tick();
    // Throws away the text of the first message, which served to fill the fields with values that
    // must not show up in the second.
    Story();
    Send(valueID, {5});  // in the same object
    Bus().Tick();
    EXPECT_EQ(Story(),
              "BroadcastValueOfPlayerData messageID=50003, currVal=5, deltaVal=0, bigIntCurrVal=0, bigIntDeltaVal=0");
    Bus().UnRegist(valueID, &Listener::Other, &listener);
}

TEST(FollowPath, CrossesItsPointsAndArrivesAFrameLater) {
    const std::vector<Vec3> path{{0, 0, 0}, {1, 0, 0}, {1, 0, 1}};
    // The second start lies one unit before the first point, which adds a stretch to walk.
    for (const Vec3 start : {path[0], Vec3(0, 0, -1)}) {
        EntityMovable walker;
        walker.mainSceneObject = Node::Make("walker");
        walker.SetPosition(start);
        Listener listener;
        Bus().Regist(VOvuviBuildinMessage::Arrived, &Listener::Arrived, &listener);
        FollowPath follower;
        follower.Init(&walker, path, start, 0, 1.8f, false);
        follower.Run();
        // A follower that is running refuses a new Init.
        EXPECT_ANY_THROW(follower.Init(&walker, path, start, 0, 1.8f, false));
        // From the first point there are two stretches and three points to arrive at: 2 * 35 + 3 =
        // 73. The other start makes it 3 * 35 + 3 = 108. The limit of 1000 ends the loop if the
        // walker never arrives.
        int ticks = 0;
        for (; follower.IsRunning() && ticks < 1000; ticks++) follower.Tick(16);
        // 0.0288 a tick: 35 ticks a stretch, and one to arrive at each point
        EXPECT_EQ(ticks, start == path[0] ? 73 : 108);
        EXPECT_TRUE(follower.isArrivedEnd);
        EXPECT_LT(glm::distance(walker.position(), path[2]), 1e-5f);
        // The arrival has been posted but not delivered, so the listener knows nothing until the
        // bus ticks.
        EXPECT_FALSE(listener.followPath);
        Bus().Tick();
        EXPECT_EQ(listener.followPath, &follower);
        Bus().UnRegist(VOvuviBuildinMessage::Arrived, &Listener::Arrived, &listener);
    }
    Scene::Get().Clear();
}

TEST(Countdowns, CarryWhatTheyOverran) {
    IntCD cd(1000);
    cd.Run();
    // 62 ticks make 992 ms and leave 8; the next one ends the countdown at -8. The tick after that
    // is not counted, so Reset starts from 1000 - 8 = 992.
    for (int i = 0; i < 62; i++) cd.Tick(16);
    EXPECT_FALSE(cd.IsFinish());
    cd.Tick(16);
    cd.Tick(16);
    EXPECT_TRUE(cd.IsFinish());
    cd.Reset();
    EXPECT_EQ(cd.GetLeft(), 992);

    MultiIntCD several;
    several.Run();
    for (const char* name : {"a", "b"})
        several.AddCD(100, [name](int elapsed, IntCD&) { story += fmt::format("{} {} ", name, elapsed); });
    // These countdowns run one after the other: b does not move while a runs, nor does it inherit
    // the 20 ms that a ran over.
    several.Tick(120);
    EXPECT_EQ(Story(), "a 120 ");
    several.Tick(110);
    EXPECT_EQ(Story(), "b 110 ");

    VoidParamIntCDs list;
    list.Run();
    // The first callback is for the end, the second for the ticks before it. 50 ms in steps of 20
    // leaves 30, then 10, then -10, where only the end is reported. The last two ticks add
    // nothing, as the countdown is over.
    list.AddCD(
        50, nullptr, [](IntCD& cd, IVoidParam*) { story += fmt::format("end {}", cd.GetLeft()); },
        [](IntCD& cd, IVoidParam*) { story += fmt::format("{} ", cd.GetLeft()); });
    for (int i = 0; i < 5; i++) list.Tick(20);
    EXPECT_EQ(Story(), "30 10 end -10");
}

namespace {
struct TestState : FSMState {
    TestState(int name, FSMMachine* machine, std::vector<std::pair<int, bool>> exits)
        : FSMState(name, machine), exits(std::move(exits)) {}
    // Exits are added in the order of the list, which is what the test of the last open exit
    // depends on.
    void AddAllConvertCond() override {
        for (const auto& [target, open] : exits) AddConvertCond(target, [open = open] { return open; });
    }
    void Enter(int previous) override {
        // The name of the previous state comes from the machine; 0 stands for none.
        FSMState::Enter(previous);
        story += fmt::format("{}>{} ", previous, stateName);
    }
    void Tick(int) override { story += "tick "; }
    std::vector<std::pair<int, bool>> exits;
};
}  // namespace

TEST(FSMMachine, TheLastOpenExitWins) {
    FSMMachine machine;
    machine.AddState(
        std::make_unique<TestState>(1, &machine, std::vector<std::pair<int, bool>>{{2, true}, {3, true}, {4, false}}));
    machine.AddState(std::make_unique<TestState>(3, &machine, std::vector<std::pair<int, bool>>{{1, true}}));
    machine.SetDefaultState(1);
    // Before Run a tick does nothing.
    machine.Tick(16);
    machine.Run();
    machine.Tick(16);
    machine.Tick(16);
    // A tick runs the state first and looks for an exit afterwards. State 1 has open exits to 2
    // and 3 and a closed one to 4, so 3 wins; state 2 was never added and must not be chosen.
    EXPECT_EQ(Story(), "0>1 tick 1>3 tick 3>1 ");
    machine.Stop();
    machine.Run();
    machine.Tick(16);
    // Running again enters the default state anew, and the previous state it reports is still 3.
    EXPECT_EQ(Story(), "3>1 tick 1>3 ");
}

namespace {
struct TestModule : GameModule {
    using GameModule::GameModule;
    void Init() override { story += fmt::format("init {} ", orderID); }
    // Writes whether the module still runs when it is released; the test expects that it has been
    // stopped by then.
    void Release() override { story += fmt::format("release {} ", IsRunning()); }
    void Tick(int) override { story += fmt::format("tick {} ", orderID); }
};
}  // namespace

TEST(GameManagerTick, APausedGameDeliversMessages) {
    Game::SetCurrent(std::make_unique<BathGame>());
    Listener listener;
    Bus().Regist(otherID, &Listener::Other, &listener);
    GameModuleManager& modules = GameModuleManager::GetInstance();
    for (const int order : {5, 2}) modules.AddMoudle(std::make_unique<TestModule>(order, ModuleType::Scene));
    modules.Run();
    GameManagerTick tick;
    tick.Run();
    tick.Tick(16);
    // Init follows the order in which modules were added, Tick the rising orderID: 5 was added
    // first but ticks last.
    EXPECT_EQ(Story(), "init 5 init 2 tick 2 tick 5 ");
    tick.SetPause(true);
    Send(otherID, {7});
    tick.Tick(16);
    // While paused, the modules get no tick, yet the message sent just before is delivered.
    EXPECT_EQ(Story(), "MessageInt val=7");
    modules.Release();
    EXPECT_EQ(Story(), "release false release false ");
    modules.Run();
    Bus().UnRegist(otherID, &Listener::Other, &listener);
}

TEST(TimerMgr, AFiredTimerRemovesItself) {
    TimerMgr& timers = *Node::Make("timers")->Add<TimerMgr>();
    // One frame: the clock moves on first, then both update steps run, as timers need them.
    const auto frame = [&](float seconds) {
        Time::Advance(seconds);
        timers.Update();
        timers.LateUpdate();
    };
    EXPECT_FALSE(timers.AddTimer("coin", -1, nullptr));
    // A frame passes before the next timer of this name is added, so this one is kept and still
    // fires. The two added after it have no frame between them, and there the later replaces the
    // earlier.
    timers.AddTimer("coin", 2, [] { story += "slow "; });
    frame(0.1f);
    timers.AddTimer("coin", 0.5f, [] { story += "never "; });
    timers.AddTimer("coin", 0.6f, [] { story += "quick "; });  // in place of the one before
    timers.AddTimerRepeat(
        "twice", 0.5f, [] { story += "again "; }, 2);
    // The second of these frames reaches 0.8 seconds, past both 0.6 and 0.5, so quick and the
    // first again come then. Slow needs 2 seconds from the start and comes last.
    for (int i = 0; i < 8; i++) frame(0.4f);
    EXPECT_EQ(Story(), "quick again again slow ");
    EXPECT_FALSE(timers.IsRunning("coin") || timers.IsRunning("twice"));
    Scene::Get().Clear();
}

TEST(Math_F, AWeightedPickAlwaysPicks) {
    const float weights[] = {1, 0, 3, 0}, none[] = {0, 0};
    // Only the entries 0 and 2 have a weight. A result of -1 would fail as well, since -1 % 2 is
    // -1 in C++.
    for (int i = 0; i < 200; i++) EXPECT_EQ(Math_F::PickWeighted(weights) % 2, 0);
    constexpr uint64_t drawsOne = 10112994;  // a seed after which the first draw is exactly 1
    Chance::Rules().Seed(drawsOne);
    // A draw of exactly 1 lies past the last share, and TableProbability finds nothing.
    // PickWeighted must fall back to the last entry that has a weight, which is 2 and not 3. The
    // seed is set again so that both see the same draw.
    EXPECT_EQ(Math_F::TableProbability(weights), -1);
    Chance::Rules().Seed(drawsOne);
    EXPECT_EQ(Math_F::PickWeighted(weights), 2);
    EXPECT_EQ(Math_F::PickWeighted(none), -1);
    EXPECT_EQ(Math_F::PickWeighted({}), -1);
}

TEST(ExtendTool, AmountsInWords) {
    using namespace ExtendTool;
    // Here amounts are rounded: 999.5 without decimals becomes 1000, without a unit. From ad to ae
    // the step is 100, so 100ad turns into 1ae while 99ad stays. Negative amounts are written out
    // without a unit.
    const std::tuple<const char*, int, const char*> cases[] = {
        {"1234567", 2, "1.23m"}, {"999", 2, "999"},   {"1500", 1, "1.5k"}, {"999.5", 0, "1000"},
        {"1.5ab", 1, "1.5ab"},   {"100ad", 0, "1ae"}, {"99ad", 0, "99ad"}, {"-2k", 1, "-2000"},
    };
    for (const auto& [amount, decimals, text] : cases)
        EXPECT_EQ(GetFormatCoin(FormatUnitToNumber(amount), decimals), text);
    EXPECT_ANY_THROW(FormatUnitToNumber("k"));
    EXPECT_ANY_THROW(FormatUnitToNumber("1.2.3"));
}

TEST(ResourceManager, LoadsForSeveralAtOnce) {
    App app({.headless = true});
    const Value* first = nullptr;
    // Makes a callback that notes its name and checks that whoever receives an asset receives the
    // same object.
    const auto tell = [&](const char* name) {
        return [&, name](const Value* asset) {
            story += fmt::format("{}{} ", name, asset ? "" : " nothing");
            if (!first) first = asset;
            EXPECT_TRUE(!asset || asset == first);
        };
    };
    ResourceManager& resources = ResourceManager::GetInstance();
    resources.LoadObjectAsync("music/button", tell("a"));
    resources.LoadObjectAsync("nowhere", tell("b"));
    resources.LoadObjectAsync("music/button", tell("c"));
    EXPECT_EQ(Story(), "");
    // Nothing is handed out before this frame, not even the failure, and then it goes in the order
    // of asking. Once the asset is loaded, a later request is answered inside the call itself.
    app.NextFrame();
    EXPECT_EQ(Story(), "a b nothing c ");
    resources.LoadObjectAsync("music/button", tell("d"));
    EXPECT_EQ(Story(), "d ");
}
