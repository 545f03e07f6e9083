// What the newest stages earn in one long session and in many short ones, in which every start finds the house empty:
//
//     earnings [SEEDS]    5 unless it is given; the figures settle at 50
#include <fmt/format.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstdlib>
#include <thread>

#include "bath/ModelCommond.h"
#include "House.h"

namespace {
// The coins that come in during so many seconds of play, in millionths of what the house is said to earn in an hour.
struct Earned {
    double half = 0, one = 0, ten = 0;
};

double Coins() { return std::stod(BathPlayer().GetCoin().GetStr()); }

Earned Play(int stage, uint64_t seed, int hours) {
    House house(House::Full(stage, 1), seed);
    const double start = Coins(), perHour = std::stod(GlobalData().modelCommond->inComePerMin.GetStr()) * 60;
    Earned earned;
    house.Run(1800);
    earned.half = (Coins() - start) / perHour;
    house.Run(1800);
    earned.one = (Coins() - start) / perHour;
    if (hours > 1) house.Run(3600 * (hours - 1));
    earned.ten = (Coins() - start) / perHour;
    return earned;
}
}  // namespace

int main(int count, char** arguments) {
    const int stage = std::atoi(arguments[1]), hours = std::atoi(arguments[2]);
    for (int seed = 1; seed <= std::atoi(arguments[3]); seed++) {
        const Earned e = Play(stage, uint64_t(seed), hours);
        fmt::print("{} {:.4f} {:.4f} {:.4f}\n", seed, e.half, e.one, e.ten);
    }
    (void)count;
}
