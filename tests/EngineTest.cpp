/*
 * Checks the engine's groundwork: objects written to JSON and read back, the rescue of cut JSON,
 * texts kept on disk, the log, the search for missing assets, and window input. Item and Bag hand
 * their fields to the JSON code through Fields. Prefs, Log and Input are shared by the whole
 * program, so the tests point them at places of their own or reset them at the end.
 */
#include <dlfcn.h>
#include <gtest/gtest.h>
#include <pthread.h>
#include <SDL.h>
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <atomic>
#include <filesystem>
#include <thread>

#include "engine/Input.h"
#include "engine/Json.h"
#include "engine/Log.h"
#include "engine/Prefs.h"
#include "engine/Window.h"
#include "Folders.h"

namespace {
enum class Sort { None, Gold = 7 };
struct Item {
    int id = 3;
    std::string name = "towel";
    template <class V>
    static void Fields(V& v) {
        v("id", &Item::id), v("name", &Item::name);
    }
};
// The defaults are part of the tests: what a text leaves out must keep the value given here.
struct Bag {
    float weight = 0.1f;
    Sort sort = Sort::Gold;
    Vec3 at{1, 2.5f, -3};
    std::vector<int> numbers{1, 2};
    std::vector<std::shared_ptr<Item>> items;
    // The text must carry this number in full, as a whole number without an exponent.
    int64_t ticks = 639028224000000000;
    bool open = false;
    template <class V>
    static void Fields(V& v) {
        // The order of these calls sets the order in the written text.
        v("weight", &Bag::weight), v("sort", &Bag::sort), v("at", &Bag::at), v("numbers", &Bag::numbers);
        v("items", &Bag::items), v("ticks", &Bag::ticks), v("open", &Bag::open);
    }
};
}  // namespace

TEST(Json, WritesInDeclaredOrderAndReadsBack) {
    Bag bag;
    bag.items = {std::make_shared<Item>()};
    const std::string text = ToJsonText(bag);
    EXPECT_EQ(text, R"({"weight":0.1,"sort":7,"at":{"x":1.0,"y":2.5,"z":-3.0},"numbers":[1,2],)"
                    R"("items":[{"id":3,"name":"towel"}],"ticks":639028224000000000,"open":false})");
    // These are 0.1, 2^24, the smallest normal float, the largest float and a third. The
    // comparison is exact, so the text needs enough digits to bring back the same bits.
    for (const float weight : {0.1f, 16777216.f, 1.17549435e-38f, 3.4028235e38f, 0.333333343f}) {
        bag.weight = weight;
        Bag read;
        FromJsonText(ToJsonText(bag), read);
        EXPECT_EQ(read.weight, weight);
    }
}

TEST(Json, KeepsWhatIsMissingAndRefusesWhatIsWrong) {
    Bag bag;
    // Reading merges into the object: null leaves weight alone, and "at" changes y while x and z
    // stay. The list is replaced, not added to, so {1, 2} becomes {9}, and an empty item gets the
    // defaults of a new Item.
    FromJsonText(R"({"unknown":{},"numbers":[9],"weight":null,"items":[{"id":5},{}],"at":{"y":7}})", bag);
    EXPECT_EQ(bag.weight, 0.1f);
    EXPECT_EQ(bag.numbers, std::vector<int>{9});
    ASSERT_EQ(bag.items.size(), 2u);
    EXPECT_EQ(bag.items[0]->id, 5);
    EXPECT_EQ(bag.items[1]->name, "towel");
    EXPECT_EQ(bag.at, Vec3(1, 7, -3));
    // Among these, 1e39 is too large for a float and 2147483648 is one more than an int holds. A
    // bool does not take 1, nor a float a number in quotes.
    for (const char* wrong : {R"({"weight":"1"})", R"({"weight":1e39})", R"({"numbers":[2147483648]})",
                              R"({"numbers":[1.5]})", R"({"numbers":3})", R"({"items":[4]})", R"({"open":1})", "{", ""})
        EXPECT_ANY_THROW(FromJsonText(wrong, bag)) << wrong;
}

// What stands before the first fault; a value that is none, or out of range, is no fault.
TEST(Json, ReadsWhatIsLeftOfADamagedText) {
    std::string many, none;
    for (int i = 0; i < 1000; i++) many += "1e999,", none += "null,";
    // Each pair holds a damaged text and what must be left of it. A last value that nothing ends
    // is dropped, as the 2 in the first case and "tru" with its key in the second. An overflowing
    // number becomes null, but the same characters inside a string stay. A leading byte order mark
    // and trailing zero bytes do no harm.
    const std::pair<std::string, std::string> cases[] = {
        {R"({"a":[1,{"b":"}]"},2)", R"({"a":[1,{"b":"}]"}]})"},
        {R"({"a":1,"b":tru)", R"({"a":1})"},
        {R"({"a":"1e999 \"1e999","b":1e999,"c":11e999,"d":-1E+999,"e":1e99,"f":12})",
         R"({"a":"1e999 \"1e999","b":null,"c":null,"d":null,"e":1e99,"f":12})"},
        {R"({"a":NaN,"b":[1x2,-],"c":7})", R"({"a":null,"b":[null,null],"c":7})"},
        {"\xEF\xBB\xBF[NaN,7]" + std::string(9, '\0'), "[null,7]"},
        {"[" + many + "7]", "[" + none + "7]"},
        {"[" + std::string(500, '9') + ",7,1e999", "[null,7]"},
        {"", "{}"},
    };
    for (const auto& [damaged, left] : cases) EXPECT_EQ(json::ParseDamaged(damaged), json::Parse(left)) << damaged;
}

TEST(Prefs, KeepsTextsByKey) {
    Prefs::Open(Scratch("a/b"));
    EXPECT_EQ(Prefs::Get("none"), "");
    // Used as a file name unchanged, this key would lead out of the folder. The empty folder at
    // the end shows that Delete leaves no file behind.
    Prefs::Set("../x y", "one");
    Prefs::Set("../x y", "two\n");
    EXPECT_EQ(Prefs::Get("../x y"), "two\n");
    Prefs::Delete("../x y");
    EXPECT_FALSE(Prefs::Has("../x y"));
    EXPECT_TRUE(std::filesystem::is_empty(Prefs::Folder()));
}

TEST(Prefs, AreWholeWhenTheProgramIsKilled) {
    Prefs::Open(Scratch("killed"));
    for (int round = 0; round < 20; round++) {
        // The child writes without end until it is killed, 5 ms after the fork in the first round
        // and 18.3 ms in the last, so that the kill falls at different points of a write. Waiting
        // for the child makes sure that it is gone before the parent reads.
        const pid_t child = ::fork();
        if (child == 0)
            for (int i = 0;; i++) Prefs::Set("save", std::string(100000, char('a' + i % 26)));
        ::usleep(useconds_t(5000 + 700 * round));
        ::kill(child, SIGKILL);
        ::waitpid(child, nullptr, 0);
        // A whole text is one letter 100000 times over, so a mixture of two writes or a short one
        // shows. No text at all is accepted only if the key is absent too, which rules out an
        // empty file left by a broken write.
        if (const std::string text = Prefs::Get("save"); !text.empty())
            EXPECT_EQ(text, std::string(100000, text[0]));
        else
            EXPECT_FALSE(Prefs::Has("save"));
    }
}

TEST(Log, GoesOnWhenTheDiskIsFull) {
    // This device refuses writes as a full disk would.
    Log::Open("/dev/full", false);
    EXPECT_NO_THROW(Log::Message("nobody reads this"));
    Log::Open("", false);
}

TEST(Assets, SayWhatIsMissing) {
    namespace fs = std::filesystem;
    const fs::path folder = Scratch("assets");
    // Every removal below is undone with a fresh copy, so that each path is tested as the one
    // thing missing.
    const auto restore = [&] {
        fs::remove_all(folder);
        fs::copy(AssetFiles::GameFolder(), folder, fs::copy_options::recursive);
    };
    restore();
    EXPECT_EQ(AssetFiles::Missing(folder), "");
    // The last, empty path removes the whole folder. It is compared with the folder itself, since
    // joining an empty path would add a slash.
    for (const char* path : {"UIPrefab", "UIPrefab/Bath", "figures.lua", ""}) {
        fs::remove_all(folder / path);
        EXPECT_EQ(AssetFiles::Missing(folder), path == std::string() ? folder : folder / path);
        restore();
    }
    // A file that is there but empty counts as missing.
    fs::resize_file(folder / "figures.lua", 0);
    EXPECT_EQ(AssetFiles::Missing(folder), folder / "figures.lua");
}

#ifndef __SANITIZE_ADDRESS__  // the graphics driver keeps a few bytes of each window
// It may hear nothing more of them, and what they held would stay pressed.
TEST(Window, LiftsEveryFingerWhenItIsLeft) {
    Window window("test", false);
    // Sends one event through the window and one input step, then lists the touches still down.
    // Those in the Ended phase are left out, so an empty text means that nothing is pressed.
    const auto hear = [&](SDL_Event event) {
        ::SDL_PushEvent(&event);
        window.ReadEvents(false);
        Input::Step();
        std::string down;
        for (const Touch& touch : Input::Touches())
            if (touch.phase != TouchPhase::Ended) down += fmt::format("{} at {:.0f}, ", touch.finger, touch.position.x);
        return down;
    };
    const auto mouse = [](Uint32 type, int x) {
        SDL_Event event{.type = type};
        // SDL_Event is a union, and motion and button events keep x in different members.
        type == SDL_MOUSEMOTION ? event.motion.x = x : event.button.x = x;
        if (type != SDL_MOUSEMOTION) event.button.button = SDL_BUTTON_LEFT;
        return event;
    };
    // Finger positions are fractions of the window: 0.5 is expected at 360 and 0.75 at 540, so the
    // window is 720 wide.
    const auto finger = [](Uint32 type, SDL_FingerID id, float x) {
        SDL_Event event{.type = type};
        event.tfinger.fingerId = id, event.tfinger.x = x;
        return event;
    };
    for (const auto left : {SDL_WINDOWEVENT_HIDDEN, SDL_WINDOWEVENT_MINIMIZED, SDL_WINDOWEVENT_FOCUS_LOST}) {
        EXPECT_EQ(hear(mouse(SDL_MOUSEMOTION, 72)), "");
        EXPECT_EQ(Input::PointerPosition().x, 72);
        EXPECT_EQ(hear(finger(SDL_FINGERDOWN, 5, 0.5f)), "0 at 360, ");
        EXPECT_EQ(hear(mouse(SDL_MOUSEBUTTONDOWN, 100)), "0 at 360, 1 at 100, ");
        EXPECT_EQ(hear(finger(SDL_FINGERMOTION, 5, 0.75f)), "0 at 540, 1 at 100, ");
        // Leaving lifts finger and mouse together. Later moves and the late release of finger 5
        // must not bring a touch back, while a new finger starts again at number 0. The next round
        // relies on nothing being left down.
        SDL_Event event{.type = SDL_WINDOWEVENT};
        event.window.event = left;
        EXPECT_EQ(hear(event), "");
        EXPECT_EQ(hear(mouse(SDL_MOUSEMOTION, 110)), "");
        EXPECT_EQ(hear(finger(SDL_FINGERMOTION, 5, 0.5f)), "");
        EXPECT_EQ(hear(finger(SDL_FINGERUP, 5, 0.5f)), "");
        EXPECT_EQ(hear(finger(SDL_FINGERDOWN, 6, 0.5f)), "0 at 360, ");
        EXPECT_EQ(hear(finger(SDL_FINGERUP, 6, 0.5f)), "");
    }
    Input::Clear();
}
#endif

// Software GL destroys one that another thread is about to leave. It finds the function as this test does.
TEST(Window, LetsThreadsLeaveAMutexBeforeItGoes) {
    // Looked up by name at run time, so the call reaches the first definition in the program's
    // search order.
    const auto destroy = reinterpret_cast<int (*)(pthread_mutex_t*)>(::dlsym(RTLD_DEFAULT, "pthread_mutex_destroy"));
    pthread_mutex_t mutex = PTHREAD_MUTEX_INITIALIZER;
    std::atomic<bool> isInside = false, hasLeft = false;
    std::thread other([&] {
        ::pthread_mutex_lock(&mutex);
        isInside = true;
        // Holds the mutex long enough for the main thread to call destroy while it is still
        // locked.
        std::this_thread::sleep_for(std::chrono::milliseconds(50));
        hasLeft = true;
        ::pthread_mutex_unlock(&mutex);
    });
    while (!isInside) std::this_thread::yield();
    destroy(&mutex);
    // hasLeft is set just before the unlock, so it is true here only if destroy waited for the
    // other thread.
    EXPECT_TRUE(hasLeft);
    other.join();
}
