/*
 * Damages, blocks and interrupts the writing of saves and checks what can still be read
 * afterwards. The tests set a value through Prefs, wait until it is on the disk, change the files
 * directly and then read or open again. Two of them play whole houses: one while its save can't be
 * written, the other in a forked process that is killed at a random moment. That process leaves
 * its coins and clock in shared memory, from which the parent works out what the next house must
 * still have.
 */
#include <gtest/gtest.h>
#include <sys/mman.h>
#include <sys/wait.h>

#include <csignal>
#include <fstream>
#include <map>

#include "bath/ModelCommond.h"
#include "engine/Json.h"
#include "engine/SavedFile.h"
#include "House.h"
#include "ui/bath/UIoffline_Bath.h"

namespace fs = std::filesystem;

namespace {
// Writes past Prefs, as damage would. The stream is a temporary, so the file is closed before the
// function returns.
void Overwrite(const std::string& file, std::string_view text) {
    std::ofstream(file, std::ios::binary | std::ios::trunc) << text;
}

std::string InPrefs(const std::string& name) { return Prefs::Folder() + "/" + name; }

// What a program knows that will be killed.
struct Played {
    // This lies in memory shared by two processes, so it has to stay plain numbers: a pointer or a
    // string would refer to the memory of the killed one.
    int64_t clock;
    double coins, coinsOfMinute[60];  // without the pay for absences, now and in the seconds before
    // The sum of the pay that the absences so far should have brought.
    double absences;
};

double Coins() { return std::stod(BathPlayer().GetCoin().GetStr()); }

// Plays, leaves, sleeps and comes back, faster than a player, until it is killed.
[[noreturn]] void PlayUntilKilled(Played& played, uint64_t seed) {
    House house(seed);
    Chance chance;
    chance.Seed(seed);
    for (int second = 0;; second++) {
        // A ring of 60 seconds: second 75 overwrites slot 15. Its smallest entry is the least that
        // a save from the last minute can hold.
        played.coinsOfMinute[second % 60] = played.coins;
        if (chance.Int(0, 40) == 0) {
            // Pay stops after 14400 seconds, four hours: an absence of 20000 seconds is paid like
            // one of 14400.
            const int away = chance.Int(1, 20000), paid = std::min(away, 14400);
            // Asleep, the clock jumps without the app being told; otherwise it is told before and
            // after.
            const bool isAsleep = chance.Int(0, 2);
            if (!isAsleep) App::Get().SetAway(true);
            Clock::Skip(away);
            // Noted before the return is played, so that after a kill in between the next house
            // doesn't open before the absence has passed.
            played.clock = Clock::Now();
            // Up to 120 seconds bring nothing. An income of 10 and 1000 seconds away add 10 * 1000
            // * 0.167 = 1670.
            if (away > 120) played.absences += std::stod(GlobalData().modelCommond->inCome.GetStr()) * paid * 0.167;
            if (!isAsleep) App::Get().SetAway(false);
            house.Frame();
            Prefs::Wait();  // the disk is as slow as ever, only the time is fast
        }
        if (chance.Int(0, 20) == 0) PageMgr::ClosePage<UIoffline_Bath>();
        house.Run(1);
        // Takes the absences out again, so that the ring holds what play alone has earned and a
        // large payment doesn't hide a loss.
        played.coins = Coins() - played.absences;
        played.clock = Clock::Now();
        if (second % 10 == 0) Prefs::Wait();
    }
}
}  // namespace

TEST(Saves, ADamagedOneGivesWayToTheNewestWholeOne) {
    Log::SetQuiet(true);
    Prefs::Open(Scratch("older"));
    // Waits after each number, so that it is on the disk before the next one is set.
    const auto write = [](int number) { Prefs::Set("save", fmt::format("{{\"number\":{}}}", number)), Prefs::Wait(); };
    for (const int number : {1, 2, 3}) write(number);
    // Now 3 is what this start found. It must outlast the saves that follow, as the end of the
    // test shows.
    Prefs::Open(Scratch("older"));  // the next start
    for (const int number : {4, 5}) write(number);

    const std::string whole = SavedFile::TextOf(InPrefs("save.json")), file = InPrefs("save.json");
    const std::string flipped = [&] {
        std::ifstream in(file);
        std::string text{std::istreambuf_iterator<char>(in), {}};
        text[text.find('5')] = '6';  // it still reads
        return text;
    }();
    // Empty, cut short, zeros, one digit changed, two megabytes of blanks before a good text, and
    // brackets nested deeply enough to exhaust a parser that calls itself.
    for (const std::string& damage : {std::string(), std::string("{\"number\":5"), std::string(500, '\0'), flipped,
                                      std::string(2 << 20, ' ') + whole, std::string(100000, '[')}) {
        // The save before this one holds 5 as well, so the older copy gives back the same number;
        // the news tells that it was used.
        write(5);
        Overwrite(file, damage);
        EXPECT_EQ(Prefs::Get("save"), R"({"number":5})") << damage.substr(0, 50);
        EXPECT_EQ(Prefs::TakeNews(), Prefs::News::OlderRead);
    }
    // With both recent files damaged, the 3 from the opening is the newest whole one.
    Overwrite(file, "{");
    Overwrite(InPrefs("save.before.json"), "{");
    EXPECT_EQ(Prefs::Get("save"), R"({"number":3})") << "that of this start";
    Log::SetQuiet(false);
}

TEST(Saves, ThatOfAnHourAgoIsAtLeastHalfAnHourOld) {
    const std::string folder = Scratch("hour"), hour = folder + "/save.hour.json";
    Prefs::Open(folder);
    int now = 0;  // minutes
    // Lets time pass by moving the files' times back, then saves the new minute. Returns how many
    // minutes old the hourly copy's content is, or 60, which meets both limits below, while there
    // is none.
    const auto playFor = [&](int minutes) {
        now += minutes;
        std::map<fs::path, fs::file_time_type> times;  // first all of them: some are one file
        for (const fs::directory_entry& file : fs::directory_iterator(folder))
            times[file.path()] = file.last_write_time() - std::chrono::minutes(minutes);
        for (const auto& [file, time] : times) fs::last_write_time(file, time);
        Prefs::Set("save", fmt::format("{{\"minute\":{}}}", now));
        Prefs::Wait();
        return fs::exists(hour) ? now - json::Parse(SavedFile::TextOf(hour)).at("minute").get<int>() : 60;
    };
    Chance chance;
    for (int i = 0; i < 100; i++) {
        if (chance.Int(0, 15) == 0) Prefs::Open(folder);  // a restart
        // Mostly steps of ten minutes, now and then a leap of up to 2000, which is where a copy
        // could be replaced too early.
        ASSERT_GE(playFor(chance.Int(0, 10) == 0 ? chance.Int(0, 2000) : 10), 30) << now;
    }
    // A hundred minutes without leaps or restarts let the copy settle; from then on it may not lag
    // more than 70 minutes behind.
    for (int i = 0; i < 10; i++) playFor(10);
    EXPECT_LE(playFor(10), 70);
}

TEST(Saves, WhatCantBeOpenedIsLeftAlone) {
    const std::string folder = Scratch("locked");
    Prefs::Open(folder);
    Prefs::Set("save", "mine");
    Prefs::Wait();
    // The save becomes a link to a file in another place. Writing has to go through the link:
    // renaming a new file over it would leave the real save old.
    fs::rename(folder + "/save.json", Scratch("elsewhere"));
    fs::create_symlink(Scratch("elsewhere"), folder + "/save.json");
    Prefs::Set("save", "mine still");
    Prefs::Wait();
    EXPECT_TRUE(fs::is_symlink(folder + "/save.json"));
    EXPECT_EQ(SavedFile::TextOf(Scratch("elsewhere")), "mine still");

    fs::remove(Scratch("elsewhere"));  // the disk that it stands on is missing
    // A link that leads nowhere and a directory are both something other than a missing save, so
    // opening must throw instead of beginning anew. Once the name is free, it opens again.
    EXPECT_THROW(Prefs::Open(folder), std::runtime_error);
    fs::remove(folder + "/save.json");
    fs::create_directory(folder + "/save.json");
    EXPECT_THROW(Prefs::Open(folder), std::runtime_error);
    fs::remove(folder + "/save.json");
    Prefs::Open(folder);
}

TEST(Saves, TheGameGoesOnWhereNothingCanBeWritten) {
    House house(House::New());
    house.Run(1);
    const std::string file = Prefs::PathOf(BathPlayerData::prefsName), old = SavedFile::TextOf(file);
    // A directory in the place of the .new file keeps the save from being written, whatever rights
    // the user has.
    fs::create_directory(file + ".new");
    int told = 0;
    for (int second = 0; second < 70; second++) {
        // Counts the moments when the title appears, so one that stays for several seconds counts
        // once.
        const bool wasTold = Scene::Get().Find("TitleText(Clone)");
        house.Run(1);
        Prefs::Wait();
        told += !wasTold && Scene::Get().Find("TitleText(Clone)");
    }
    EXPECT_EQ(told, 1);
    EXPECT_EQ(SavedFile::TextOf(file), old);
    // The game must also get through a change of scene while it can't save. After the obstacle is
    // gone, 31 seconds have to be enough for a new save.
    ZooGameLoader::GetInstance().ChangeScene(0, false);
    house.Run(1);
    fs::remove(file + ".new");
    house.Run(31);
    Prefs::Wait();
    EXPECT_NE(SavedFile::TextOf(file), old);
    EXPECT_EQ(House::Faults(), "");
}

TEST(Saves, NeitherAKillNorAReturnCostsMoreThanAMinute) {
    // Shared and anonymous: what the child writes after the fork is seen here, and it outlives the
    // child.
    auto& played = *static_cast<Played*>(
        ::mmap(nullptr, sizeof(Played), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0));
    Chance chance;
    chance.Seed(3);
    { House house(House::New()); }
    // The rounds build on each other: each begins with the save that the last one left. The number
    // is also the seed, so a round plays by the same chances.
    for (uint64_t round = 1; round <= 15; round++) {
        BathPlayerData saved = BathPlayerData::LoadFromPlayerPrefs();
        const double before = std::stod(saved.GetCoin().GetStr());
        played = {};
        played.coins = before;
        // A child that is killed in its first seconds hasn't filled the ring; zeros there would
        // make the lower limit meaningless.
        std::ranges::fill(played.coinsOfMinute, before);
        Prefs::Open(Scratch("released"));
        const pid_t child = ::fork();
        // The child never comes back from here, so it can't run the rest of the test a second
        // time.
        if (child == 0) PlayUntilKilled(played, round);
        ::usleep(useconds_t(chance.Int(50'000, 300'000)));
        ::kill(child, SIGKILL);
        ::waitpid(child, nullptr, 0);

        // Goes on from the child's last time. A clock of 0 means that it was killed before it had
        // noted any.
        if (played.clock > 0) House::opensAt = Clock::Text(played.clock);
        House house(round);
        house.Run(0.1);
        // If the ring's least is 5000 and the absences brought 1670, at least 6670 - 100 = 6570
        // coins must be there. The upper limit keeps an absence from being paid twice.
        const double tolerance = 100, least = std::ranges::min(played.coinsOfMinute) + played.absences;
        EXPECT_GE(Coins(), least - tolerance) << "round " << round;
        EXPECT_LE(Coins(), played.coins + played.absences + tolerance) << "round " << round;
    }
    // The rounds have moved this shared time; later tests in the same process get a fixed one
    // again.
    House::opensAt = "2026-01-01 10:00:00";
    ::munmap(&played, sizeof(Played));
}
