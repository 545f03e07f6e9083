// What the stages with the longest services earn in one session of ten hours, in ten of one hour and in twenty of half
// an hour, and what a short visit earns in every stage:
//
//     earnings [SEEDS]            50, which takes ten minutes of one core a stage
//     earnings visits [STARTS]    60, which takes half a minute
//
// They are shares of what the main page promises for that time.
#include <fmt/format.h>
#include <fmt/ranges.h>
#include <sys/wait.h>
#include <unistd.h>

#include <array>
#include <cstdlib>
#include <numeric>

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

void PrintVisits(int stage, int starts) {
    std::array<double, 5> minutes{};
    for (int seed = 0; seed < starts; seed++) {
        House house(House::Full(stage), uint64_t(seed));
        const double perMinute = Number(GlobalData().modelCommond->inComePerMin);
        for (double& minute : minutes) {
            const double before = Number(BathPlayer().GetCoin());
            house.Run(60);
            minute += 100 * (Number(BathPlayer().GetCoin()) - before) / perMinute / starts;
        }
    }
    const auto mean = [&](int count) { return std::accumulate(&minutes[0], &minutes[0] + count, 0.0) / count; };
    fmt::print("stage {}   1 min: {:.0f} %   3 min: {:.0f} %   5 min: {:.0f} %   minute by minute: {:.0f} %\n", stage,
               mean(1), mean(3), mean(5), fmt::join(minutes, " "));
}

}  // namespace

int main(int count, char** arguments) {
    const bool isVisits = count > 1 && arguments[1] == std::string_view("visits");
    const int given = count > 1 + isVisits ? std::atoi(arguments[1 + isVisits]) : 0;
    for (int stage = isVisits ? 0 : 4; stage < 7; stage++) {
        if (::fork() != 0) continue;
        isVisits ? PrintVisits(stage, given ? given : 60) : Print(stage, given ? given : 50);
        return 0;
    }
    while (::wait(nullptr) > 0) {
    }
}
