#include <benchmark/benchmark.h>
#include <epoxy/gl.h>
#include <sys/mman.h>
#include <sys/wait.h>

#include <algorithm>
#include <chrono>
#include <ctime>
#include <fstream>
#include <thread>

#include "camera/EasyCameraMove.h"
#include "Crossing.h"
#include "engine/Input.h"
#include "framework/messages/BathMessages.h"
#include "House.h"
#include "ui/bath/UIServiceUpgrade_Bath.h"

// What players wait for, in a window that nobody sees: 720 x 1280, software GL. Times are milliseconds, `cpu` those of
// all threads. Each row has a process of its own, as a start has.
namespace {
struct Row {
    double wall = 0, cpu = 0, memory = 0;  // in MiB
};

double Clocked(clockid_t clock) {
    timespec time;
    clock_gettime(clock, &time);
    return double(time.tv_sec) * 1e3 + double(time.tv_nsec) / 1e6;
}

// As players have it: frames at once don't tidy up, as those at the pace of the screen do.
double MemoryInUse() {
    App::Get().Tidy();
    std::ifstream status("/proc/self/status");
    for (std::string line; std::getline(status, line);)
        if (line.starts_with("VmRSS:")) return std::stod(line.substr(6)) / 1024;
    return 0;
}

template <class Work>
Row Timed(const Work& work) {
    const double wall = Clocked(CLOCK_MONOTONIC), cpu = Clocked(CLOCK_PROCESS_CPUTIME_ID);
    work();
    glFinish();
    return {Clocked(CLOCK_MONOTONIC) - wall, Clocked(CLOCK_PROCESS_CPUTIME_ID) - cpu};
}

// At the pace of the screen: what other threads make takes time, not frames.
std::vector<Row> SeenFrames(House& house, int count) {
    std::vector<Row> frames;
    for (int i = 0; i < count; i++) {
        const auto next = std::chrono::steady_clock::now() + std::chrono::duration<float>(App::frameSeconds);
        frames.push_back(Timed([&] { house.Frame(); }));
        std::this_thread::sleep_until(next);
    }
    return frames;
}

std::vector<Row> Frames(House& house, int count) {
    std::vector<Row> frames;
    for (int i = 0; i < count; i++) frames.push_back(Timed([&] { house.Frame(); }));
    return frames;
}

Row Median(std::vector<Row> frames) {
    const auto middle = [&](double Row::*part) {
        std::ranges::nth_element(frames, frames.begin() + std::ptrdiff_t(frames.size() / 2), {}, part);
        return frames[frames.size() / 2].*part;
    };
    return {middle(&Row::wall), middle(&Row::cpu), MemoryInUse()};
}

Row Longest(const std::vector<Row>& frames) {
    return {std::ranges::max(frames, {}, &Row::wall).wall, std::ranges::max(frames, {}, &Row::cpu).cpu, MemoryInUse()};
}

struct WindowHouse : House {
    explicit WindowHouse(const BathPlayerData& save) : House(save, 1, {.headless = false, .mute = true}) {}
};

template <class Measure>
void InOwnProcess(benchmark::State& state, const Measure& measure) {
    void* shared = ::mmap(nullptr, sizeof(Row), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
    Row& row = *new (shared) Row;
    for (auto _ : state) {
        const pid_t child = ::fork();
        if (child == 0) {
            ::setenv("SDL_VIDEODRIVER", "offscreen", 1);
            row = measure();
            std::fputs(House::Faults().c_str(), stderr);
            ::_exit(0);
        }
        int status = 0;
        ::waitpid(child, &status, 0);
        if (status != 0) state.SkipWithError("it crashed");
        state.SetIterationTime(row.wall / 1e3);
    }
    state.counters["cpu"] = row.cpu;
    state.counters["MiB"] = row.memory;
    ::munmap(shared, sizeof(Row));
}
#define ROW(NAME) BENCHMARK(NAME)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(1)
}  // namespace

// At most 5 ms and 20 of cpu at rest, 7 and 25 with a page.
static void FrameOfFullHouse(benchmark::State& state) {
    InOwnProcess(state, [&] {
        WindowHouse house(House::Full(int(state.range(0))));
        Frames(house, 900);
        if (state.range(1)) PageMgr::ShowPage<UIServiceUpgrade_Bath>(1003);
        Frames(house, 60);
        return Median(Frames(house, 600));
    });
}
ROW(FrameOfFullHouse)->ArgNames({"stage", "page"})->Args({0, 0})->Args({0, 1})->Args({6, 0})->Args({6, 1});

// To the first picture with the HUD: at most 600 ms.
static void Start(benchmark::State& state) {
    InOwnProcess(state, [&] {
        std::optional<WindowHouse> house;
        Row row = Timed([&] { house.emplace(House::Full(int(state.range(0)))), house->Frame(); });
        Frames(*house, 600);
        row.memory = MemoryInUse();
        return row;
    });
}
ROW(Start)->ArgName("stage")->Arg(0)->Arg(6);

// The longest frame: at most 33 ms, for the loading page never freezes.
static void ChangeOfStage(benchmark::State& state) {
    InOwnProcess(state, [&] {
        const int stage = int(state.range(0));
        WindowHouse house(House::Full(stage - 1));
        Frames(house, 300);
        BathPlayer().AddBathStageData(stage);
        std::vector<Row> frames{Timed([&] { ZooGameLoader::GetInstance().ChangeScene(stage, false); })};
        while (GlobalData().isLoadingScene || PageMgr::GetPage("UILoading")->isActive())
            frames.push_back(SeenFrames(house, 1)[0]);
        frames.push_back(Longest(SeenFrames(house, 30)));
        return Longest(frames);
    });
}
ROW(ChangeOfStage)->ArgName("to")->Arg(1)->Arg(3)->Arg(6);

// The longest frame: at most 16 ms.
static void BuildARoom(benchmark::State& state) {
    InOwnProcess(state, [] {
        WindowHouse house(House::New());
        Frames(house, 900);
        BathPlayer().SetCoin(BigInt(std::string_view("1000000000000")));
        const int room = GlobalData().logicTableBathBuildUp->GetNextBuilding(0, 1003);
        EasyCameraMove::GetInstance()->FocusOnWorldPoint(*Game::Current().PlaceOf(room));
        SeenFrames(house, 120);
        Send(GameMessageDefine::CreateService, {room});
        return Longest(SeenFrames(house, 120));
    });
}
ROW(BuildARoom);

static void Pan(benchmark::State& state) {
    InOwnProcess(state, [&] {
        WindowHouse house(House::Full(int(state.range(0))));
        Frames(house, 900);
        std::vector<Row> frames;
        for (int i = 0; i < 60; i++) {
            Input::MoveFinger(0, i < 59, {600 - i * 8, 300 + i * 10});
            frames.push_back(Timed([&] { house.Frame(); }));
        }
        return Longest(frames);
    });
}
ROW(Pan)->ArgName("stage")->Arg(0)->Arg(6);

// From road to road, past cars and places that are seen for the first time. The longest frame: at most 16 ms.
static void CrossRoads(benchmark::State& state) {
    InOwnProcess(state, [&] {
        Crossing game(Crossing::After(int(state.range(0)) - 1), 1, {.headless = false, .mute = true});
        Frames(game, 120);
        Crossing::Press("UILittleGameMainPage/ReviveButton");
        std::vector<Row> frames;
        for (int i = 0; i < 1500; i++) {
            game.Lead(Crossing::Thumb::SeesCars);
            frames.push_back(Timed([&] { game.Frame(); }));
        }
        return Longest(frames);
    });
}
ROW(CrossRoads)->ArgName("stage")->Arg(1)->Arg(50);
