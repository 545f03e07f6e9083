// How often a stage of the cross-road game is won by a thumb that holds and lifts at random, and by one that lifts when
// a car comes into sight: crossing_odds [stage] [games]
#include "Crossing.h"

int main(int count, char** arguments) {
    const int stage = count > 1 ? std::stoi(arguments[1]) : 1, games = count > 2 ? std::stoi(arguments[2]) : 200;
    for (const auto& [thumb, name] :
         {std::pair(Crossing::Thumb::Random, "random"), {Crossing::Thumb::SeesCars, "sees cars"}}) {
        int won = 0;
        double seconds = 0;
        for (int game = 0; game < games; game++) {
            Crossing crossing(Crossing::After(stage - 1), uint64_t(game) + 1);
            const double begin = Time::Exact();
            won += crossing.Play(thumb);
            seconds += Time::Exact() - begin;
        }
        fmt::print("stage {}, {}: {} of {} won, {:.0f} s each\n", stage, name, won, games, seconds / games);
    }
}
