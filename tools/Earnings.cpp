// What the stages with the longest services earn in one session of ten hours, in ten of one hour and in twenty of half
// an hour, each of which begins in an empty house:
//
//     earnings [SEEDS]    50, which takes ten minutes of one core a stage
//
// They are shares of what the main page promises for ten hours.
#include <fmt/format.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstdlib>

#include "bath/ModelCommond.h"
#include "House.h"

namespace {
constexpr int sessions = 10;
constexpr float frameSeconds = 0.2f;  // services of hours need no finer ones

double Number(const BathCoin& coins) { return std::stod(coins.GetStr()); }

// A stage at which the player has just arrived: its own room is new, the others have long been improved.
BathPlayerData Newest(int stage) {
    BathPlayerData save = House::Full(stage);
    save.GetBathStageData().GetServiceList().back().cdLv = 1;
    return save;
}

// In each part of a session, in hours of the promised income.
std::vector<double> Earned(int stage, uint64_t seed, const std::vector<double>& hours) {
    House house(Newest(stage), seed);
    const double start = Number(BathPlayer().GetCoin()), hourly = Number(GlobalData().modelCommond->inComePerMin) * 60;
    std::vector<double> earned;
    for (const double part : hours) {
        for (const double end = Time::Exact() + part * 3600; Time::Exact() < end;) App::Get().Frame(frameSeconds);
        earned.push_back((Number(BathPlayer().GetCoin()) - start) / hourly);
    }
    return earned;
}

void Print(int stage, int seeds) {
    double one = 0, ten = 0, twenty = 0;
    for (int seed = 0; seed < seeds; seed++) {
        one += Earned(stage, uint64_t(seed), {10})[0];
        for (int session = 0; session < sessions; session++) {
            const auto hour = Earned(stage, uint64_t(seeds + seed * sessions + session), {0.5, 0.5});
            twenty += 2 * hour[0];  // half an hour goes as the first of an hour
            ten += hour[1];
        }
    }
    const double promised = 10.0 * seeds;
    fmt::print("stage {}   1 x 10 h: {:.3f}   10 x 1 h: {:.3f} ({:.0f} %)   20 x 30 min: {:.3f} ({:.0f} %)\n", stage,
               one / promised, ten / promised, 100 * ten / one, twenty / promised, 100 * twenty / one);
}
}  // namespace

int main(int count, char** arguments) {
    const int seeds = count > 1 ? std::atoi(arguments[1]) : 50;
    for (const int stage : {4, 5, 6}) {
        if (::fork() != 0) continue;
        Print(stage, seeds);
        return 0;
    }
    while (::wait(nullptr) > 0) {
    }
}
