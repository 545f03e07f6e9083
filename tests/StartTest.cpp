/*
 * Starts the game from new, full and damaged saves and checks what it reads, reports and keeps.
 * Most tests run a House inside this process and look at its save, its event file or its pages;
 * one runs the real program through a shell and ends it with a signal. The save, the event file
 * and the loaded game are shared by the whole process, so tests set them up before a house opens
 * and several put them back at the end. The adverts are driven by hand: the test itself sends the
 * states that a network would send.
 */
#include <gtest/gtest.h>
#include <malloc.h>

#include <cstdlib>
#include <fstream>
#include <iterator>
#include <regex>

#include "Damage.h"
#include "engine/Json.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "House.h"
#include "platform/AnalyticsSink.h"
#include "platform/GDTAndroidADManager.h"
#include "shell/I18N.h"
#include "shell/LoadingMgr.h"
#include "ui/bath/UICreateScene_Bath.h"

namespace {
std::string TextOf(const std::filesystem::path& file) {
    std::ifstream in(file, std::ios::binary);
    return {std::istreambuf_iterator<char>(in), {}};
}

// What was reported since the last time, but for adverts.
std::string ReportsIn(const std::string& file) {
    // Joins the names of the reports with spaces and cuts them at the first that contains gt_ad.
    // Removing the file makes the next call begin with what comes after this one.
    std::string names;
    std::ifstream in(file);
    for (std::string line; std::getline(in, line);)
        if (const Json event = json::Parse(line); event["type"] == "report") names += std::string(event["name"]) + " ";
    std::filesystem::remove(file);
    return names.substr(0, names.find("gt_ad"));
}

// A save with something in many places for damage to hit: buffs, adverts, and 30 digits of coins,
// more than 64 bits hold.
BathPlayerData Rich() {
    BathPlayerData save = House::Full(3);
    for (const int id : {1, 2, 3, 4}) {
        save.buffData.buffList.push_back(std::make_shared<Buff>());
        save.buffData.buffList.back()->Init(id);
    }
    save.SetCoin(BigInt(std::string_view("123456789012345678901234567890")));
    save.permanentBuff.Init();
    save.adData.getList = {1, 4};
    return save;
}
}  // namespace

// Of a damaged save that has no older one at least a game remains that can be played.
TEST(Start, SurvivesDamagedSaves) {
    // The first 960 damaged texts are just loaded, which is quick; the last 40 each open a house
    // and play it for half a second.
    constexpr int loads = 1000, starts = 40;
    Chance chance;
    // A fixed seed, so that a failure can be repeated.
    chance.Seed(7);
    const std::string save = Rich().ToText();
    { House house(Rich()); }
    Log::SetQuiet(true);
    for (int i = 0; i < loads; i++) {
        const std::string text = Damaged(save, chance);
        // A write still under way could put a file back after the folder is emptied. It is emptied
        // so that no older copy can stand in for the damaged save.
        Prefs::Wait();
        for (const auto& file : std::filesystem::directory_iterator(Prefs::Folder())) std::filesystem::remove(file);
        std::ofstream(Prefs::PathOf(BathPlayerData::prefsName), std::ios::binary) << text;
        if (i < loads - starts) {
            const BathPlayerData loaded = BathPlayerData::LoadFromPlayerPrefs();
            ASSERT_FALSE(loaded.ToText().empty());
        } else {
            House house;
            house.Run(0.5);
            ASSERT_EQ(House::Faults(), "") << text;
        }
    }
}

TEST(Start, ADamagedValueCostsNothingElse) {
    const BathPlayerData save = Rich();
    BathPlayerData poor = save;
    poor.SetCoin(0);
    // Each row puts one wrong value into the rich save and names what should be left. Unreadable
    // coins become 0 and the rest stays; a wrong scene number costs nothing at all. The first coin
    // text ends in the letter O, not in a zero.
    const struct {
        const char* pointer;
        Json wrong;
        const BathPlayerData& left;
    } cases[] = {
        {"/bathStageDataList/0/coin/coinStr", "12345678901234567890123456789O", poor},
        {"/bathStageDataList/0/coin/coinStr", "", poor},
        {"/bathStageDataList/0/coin/coinStr", 1e30, poor},
        {"/bathStageDataList/0/sceneID", -1, save},
        {"/bathStageDataList/0/sceneID", "3", save},
        {"/sceneID", 1 << 30, save},
    };
    Log::SetQuiet(true);
    Prefs::Open(Scratch("damaged value"));
    // Stores a text as the sole save and returns what the game makes of it.
    const auto load = [](const std::string& text) {
        Prefs::Delete(BathPlayerData::prefsName);  // there is no older one
        Prefs::Set(BathPlayerData::prefsName, text);
        Prefs::Wait();
        return BathPlayerData::LoadFromPlayerPrefs().ToText();
    };
    for (const auto& [pointer, wrong, left] : cases) {
        Json damaged = json::Parse(save.ToText());
        damaged.at(Json::json_pointer(pointer)) = wrong;
        // The expected save goes through the same loading, so whatever loading itself changes is
        // alike on both sides.
        EXPECT_EQ(load(damaged.dump()), load(left.ToText())) << pointer << " = " << wrong;
    }
    // Texts without any usable save must give the stages of a new game.
    BathPlayerData begun;
    begun.SetDefault();
    for (const char* empty : {"", "null", "{}", "[]", "true"})
        EXPECT_EQ(json::Parse(load(empty)).at("bathStageDataList"), ToJson(begun).at("bathStageDataList")) << empty;
    Log::SetQuiet(false);
}

TEST(Start, ADamagedDeviceGetsANewName) {
    Log::SetQuiet(true);
    Prefs::Open(Scratch("device"));
    const std::string whole = Platform::DeviceId();
    EXPECT_EQ(Platform::DeviceId(), whole);
    // Empty, one character short, the right length with a byte that is no hex digit, and complete
    // with a line break behind it.
    for (const std::string& damaged : {std::string(), whole.substr(1), whole.substr(1) + '\xff', whole + '\n'}) {
        // Otherwise a late write of the good name could cover the damage.
        Prefs::Wait();
        std::ofstream(Prefs::PathOf("deviceId"), std::ios::binary) << damaged;
        const std::string id = Platform::DeviceId();
        EXPECT_TRUE(std::regex_match(id, std::regex("[0-9a-f]{32}"))) << id;
        // Asking again must give the same name: the new one was kept.
        EXPECT_EQ(Platform::DeviceId(), id);
    }
    Log::SetQuiet(false);
}

TEST(Start, StageChangesLeaveMemoryWhereItWas) {
    House house(House::New());
    const auto visitAll = [&] {
        // Ends with 0, so that each round begins where the last one did.
        for (const int stage : {1, 2, 3, 4, 5, 6, 0}) {
            BathPlayer().AddBathStageData(stage);
            BathPlayer().SetDefaultStage();
            ZooGameLoader::GetInstance().ChangeScene(stage, false);
            // A single frame after the change the loading page must already be up and show its
            // full bar.
            house.Frame();
            const Node& loading = *PageMgr::GetPage("UILoading")->pageObject;
            EXPECT_TRUE(loading.IsActive());
            EXPECT_EQ(loading.Find("Slider/FillArea/ValueText")->Get<Text>()->GetText(), "100%");
            house.Run(1);
        }
        // The bytes that are allocated from the heap at this moment.
        return mallinfo2().uordblks;
    };
    // The first round fills what is loaded once and then kept; it isn't measured.
    visitAll();
    const size_t before = visitAll(), after = visitAll();
    // One percent and 100000 bytes of play; a stage that stayed in memory each time would exceed
    // it.
    EXPECT_LT(double(after), double(before) * 1.01 + 100'000);
}

TEST(Start, KeepsTheCoinsWhenItIsTerminated) {
    const std::string folder = Scratch("terminated");
    const std::string game = ProgramFolder() + "/bathhouse --headless --save-dir " + folder;
    const std::string save = TestFiles("saves/evening.json");
    // Waits until the log says that the house is open, or fails if the program has died before.
    // After half a second it is asked to end, and the last wait hands its exit code to the test:
    // ending by the signal must count as a success.
    const std::string run = game + " --save " + save + " & until grep -qs 'is open' " + folder +
                            "/log.txt; do kill -0 $! || exit 1; sleep 0.1; done; sleep 0.5; kill -TERM $!; wait $!";
    ASSERT_EQ(std::system(run.c_str()), 0);
    const Json saved = json::Parse(TextOf(folder + "/BathPlayerData.json"));
    EXPECT_TRUE(saved.contains("permanentBuff")) << "it has not saved";
    const std::string coins = saved["bathStageDataList"][0]["coin"]["coinStr"];
    // The second run gets no --save, so it opens what the first left in the folder; its script
    // compares the coins with those in the file.
    std::ofstream(folder + "/look.play") << "expect-save /bathStageDataList/0/coin/coinStr = " << coins << "\n";
    EXPECT_EQ(std::system((game + " --play " + folder + "/look.play").c_str()), 0);
}

TEST(Start, TellsTheFirstRunFromLaterOnes) {
    const std::string file = Scratch("events");
    AnalyticsSink::Get().SetFile(file);
    { House house(House::New()); }
    // Throws away the reports of the house that was just opened, so they aren't counted below.
    ReportsIn(file);
    // Without a save the next house is a first run; the one after it finds the save of that run.
    Prefs::Delete(BathPlayerData::prefsName);
    { House house; }
    EXPECT_EQ(ReportsIn(file), "game_start_first game_start gt_log_in gt_init_info ");
    { House house; }
    EXPECT_EQ(ReportsIn(file), "game_start gt_log_in gt_init_info ");
    // The sink outlives the test and would go on writing into this file.
    AnalyticsSink::Get().SetFile("");
}

TEST(Start, ObeysTheBootSceneThoughTheSaveIsReadAlready) {
    Prefs::Open(Scratch("boot"));
    Prefs::Set(BathPlayerData::prefsName, House::Full(3).ToText());
    // Drops the loaded game, so that the next use reads the save just written.
    Game::Forget();
    Platform::SetLanguage("en");
    ASSERT_EQ(BathPlayer().sceneID, 3);  // as in a window, where the first assets are prepared before the boot scene
    LoadingMgr& boot = *Node::Make("boot")->Add<LoadingMgr>();
    // The settings that this test relies on: the boot scene ignores the save but decides the
    // language. So scene 3 must give way to 0, and English to Chinese.
    ASSERT_TRUE(!boot.isUsedData && boot.isUsedlanguage);
    EXPECT_EQ(BathPlayer().sceneID, 0);
    EXPECT_EQ(GlobalData().i18n->currLanguage, Language::ChineseSimplified);
    Scene::Get().Clear();
    Game::Forget();
}

// The page has listened longer than the modules of a later house, which go when it leaves the old one.
TEST(Start, TellsOfEveryNewHouse) {
    const std::string file = Scratch("events");
    House house(House::New());
    for (const int scene : {1, 2, 3}) {
        // Filled up each time, as the purchase before has spent some. Sixty nines are plenty.
        BathPlayer().SetCoin(BigInt(std::string(60, '9')));
        PageMgr::ShowPage<UICreateScene_Bath>();
        const Node& page = *PageMgr::GetPage<UICreateScene_Bath>()->pageObject;
        // Set right before the click, so that the reports are those of the purchase.
        AnalyticsSink::Get().SetFile(file);
        // The number goes in twice: scene 2 is city_2/Button_2.
        page.Find(fmt::format("Scroll View/Viewport/Content/city_{0}/Button_{0}", scene))->Get<Button>()->Click();
        house.Run(1);
        AnalyticsSink::Get().SetFile("");
        // Exactly one report: none would mean that the page has lost its listener, two that an old
        // one still listens.
        EXPECT_EQ(ReportsIn(file), "newcity ") << scene;
        EXPECT_EQ(BathPlayer().sceneID, scene);
    }
}

TEST(Adverts, AnswerOnce) {
    using State = GDTAndroidADManager::Enum_AD_State;
    House house(House::New());
    GDTAndroidADManager& adverts = *GDTAndroidADManager::GetInstance();
    std::vector<int> answers;
    house.Run(2);
    adverts.PlayAD([&](int answer) { answers.push_back(answer); });
    // Effective answers with 1. Close and Error, which follow for the same advert, must not call
    // back again.
    for (const State state : {State::Effective, State::Close, State::Error}) {  // the next advert can't be loaded
        adverts.RewardVieoBack(state);
        house.Run(0.1);
    }
    EXPECT_EQ(answers, std::vector{1});
}

TEST(Adverts, GiveTheMusicBack) {
    House house(House::New());
    const auto isMuted = [&] { return App::Get().GetSpeaker().IsMusicMuted(); };
    GDTAndroidADManager& adverts = *GDTAndroidADManager::GetInstance();
    for (const auto end : {GDTAndroidADManager::Enum_AD_State::Close, GDTAndroidADManager::Enum_AD_State::Error}) {
        house.Run(2);
        int answer = 0;
        adverts.PlayAD([&](int result) { answer = result; });
        house.Run(2);
        // The advert has the sound while it plays; either ending must give it back.
        EXPECT_TRUE(isMuted());
        adverts.RewardVieoBack(end);
        house.Run(0.1);
        EXPECT_FALSE(isMuted());
        // An advert that fails answers with 2, one that is closed early with 0.
        EXPECT_EQ(answer, end == GDTAndroidADManager::Enum_AD_State::Error ? 2 : 0);
    }
}

// Without the advert network nobody listens; a page that asks all the same only waits.
TEST(Adverts, LoadForNobody) {
    House house(House::New());
    // Nobody takes an answer here; the two seconds after it just have to pass without a fault.
    UnionSDK::CreateAdExpressReward().LoadRewardVideoAd();
    house.Run(2);
    EXPECT_EQ(House::Faults(), "");
}
