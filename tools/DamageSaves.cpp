// Damages a saved game in every way and looks what the next start finds: damage_saves [ROUNDS], 6000 unless it is
// given. With older saves beside it no game may be lost; alone, it must at least be playable.
#include <fmt/format.h>

#include <cstdlib>
#include <fstream>

#include "config/bath/bath_buffConfig.h"
#include "Damage.h"
#include "engine/Camera.h"
#include "engine/Input.h"
#include "engine/SavedFile.h"
#include "House.h"

namespace fs = std::filesystem;

namespace {
// Main tells a kept game from a lost one by this sum alone, compared exactly with what is loaded.
constexpr int coins = 123456;

void Write(const std::string& text) {
    std::ofstream(Prefs::PathOf(BathPlayerData::prefsName), std::ios::binary | std::ios::trunc) << text;
}

// Saves the same game twice when older saves are wanted and once otherwise, and waits after each
// save, so that the two are written one after the other and not as one.
void Prepare(bool hasOlder) {
    Prefs::Wait();  // what the last round has loaded is written, too
    for (const auto& file : fs::directory_iterator(Prefs::Folder())) fs::remove_all(file);
    BathPlayerData save = House::New();
    save.SetCoin(coins);
    for (int i = 0; i < (hasOlder ? 2 : 1); i++) BathPlayerData::Save(save), Prefs::Wait();
}

// 100,000 arrays inside each other, closed properly, so that nothing but the depth is wrong with
// the text.
std::string NestedDeeply() { return "{\"buffData\":" + std::string(100'000, '[') + std::string(100'000, ']') + "}"; }

// With the checksum that the game wrote, or without, as an older version did.
void Damage(int round, Chance& chance) {
    // Rounds 0 to 3 of every hundred write fixed cases: deep nesting, zero bytes, 3 MiB of spaces
    // and an empty file. The other 96 damage the file at random.
    const std::string file = Prefs::PathOf(BathPlayerData::prefsName), whole = SavedFile::TextOf(file);
    if (round % 100 == 0) return Write(NestedDeeply());
    if (round % 100 == 1) return Write(std::string(whole.size(), '\0'));
    if (round % 100 == 2) return Write(std::string(3 << 20, ' '));
    if (round % 100 == 3) return Write("");
    std::ifstream in(file, std::ios::binary);
    const std::string sealed{std::istreambuf_iterator<char>(in), {}};
    // Damage by chance may leave the text as it was. Such a round would prove nothing, so it is
    // drawn again until something differs.
    std::string text = sealed;
    while (text == sealed) text = Damaged(sealed, chance);
    Write(text);
}

// The other two games share a save, which stands alone here: what is left of it opens and can be tapped everywhere.
class Opened : public House {
public:
    Opened(const std::string& save, std::string_view game) : House(save, 1, {.headless = true}, game) {}
    // `place` is a share of the screen, from 0 to 1 each way. The game runs for 0.1 s after the
    // press and again after the release, so that it meets both as separate events.
    void Tap(Vec2 place) {
        for (const bool isDown : {true, false}) {
            Input::MoveFinger(0, isDown, Camera::ScreenSize() * place);
            Run(0.1);
        }
    }
};

PlayerData PlayedZoo() {
    PlayerData save = House::Zoo(7);
    save.playerZoo.itemList = {500, 501};
    save.playerZoo.buffList.push_back(std::make_shared<Buff>());
    save.playerZoo.buffList.back()->Init(BuffRow::DoubleIncome);
    for (const int animal : {10101, 10102}) save.playerZoo.animalMSS15.AddAnimal(animal, true);
    save.playerLittleGame = {false, 3, 2};
    return save;
}

// Hands the damaged text straight to the game instead of through a file, and returns in how many
// rounds faults were noted. Each of those prints its text, so that the fault can be repeated.
int PlayDamaged(std::string_view game, int rounds, Chance& chance) {
    const std::string save = PlayedZoo().ToText();
    int faulty = 0;
    for (int round = 0; round < rounds; round++) {
        Prefs::Wait();
        for (const auto& file : fs::directory_iterator(Prefs::Folder())) fs::remove_all(file);
        const std::string damaged = Damaged(save, chance);
        Opened opened(damaged, game);
        for (int taps = 0; taps < 20; taps++) opened.Tap({chance.Float(), chance.Float()});
        opened.Run(3);
        if (House::Faults().empty()) continue;
        faulty++;
        fmt::print(stderr, "{}: {}\n{}\n", game, House::Faults(), damaged);
    }
    fmt::print("{} damaged saves of the game \"{}\": {} with faults\n", rounds, game, faulty);
    return faulty;
}

// Puts something that is no readable file in the save's place. Opening must throw and the thing
// must still be there afterwards; if either fails, it counts as lost.
bool IsLeftAlone(const char* what, const std::function<void(const std::string& file)>& lock) {
    Prepare(true);
    const std::string folder = Prefs::Folder(), file = Prefs::PathOf(BathPlayerData::prefsName);
    // The name must be free before `lock` can create a folder or a link under it.
    fs::remove(file);
    lock(file);
    bool isRefused = false;
    try {
        Prefs::Open(folder);
    } catch (const std::exception& e) {
        // Looks at the link itself. Plain `exists` would follow it to the missing target and
        // report that nothing is there.
        isRefused = fs::exists(fs::symlink_status(file));
    }
    fmt::print("{}: {}\n", what, isRefused ? "the game says so and leaves it alone" : "LOST");
    fs::remove_all(file);
    Prefs::Open(folder);
    return isRefused;
}
}  // namespace

int main(int count, char** arguments) {
    const int rounds = count > 1 ? std::atoi(arguments[1]) : 6000;
    { const House house(House::New()); }
    Log::SetQuiet(true);
    Chance chance;
    int guarded = 0, lost = 0, rest = 0;
    for (int round = 0; round < rounds; round++) {
        // Even rounds have older saves, and so do all four fixed cases: 52 of every hundred, or
        // 3120 of 6000.
        const bool hasOlder = round % 2 == 0 || round % 100 < 4;
        guarded += hasOlder;
        Prepare(hasOlder);
        Damage(round, chance);
        BathPlayerData loaded = BathPlayerData::LoadFromPlayerPrefs();
        const bool isThere = loaded.GetCoin().GetBigInt() == BigInt(coins);
        if (hasOlder && !isThere) lost++;
        if (!hasOlder && isThere) rest++;
    }
    fmt::print("{} damaged saves with older ones: {} lost\n", guarded, lost);
    fmt::print("{} without: all can be played, {} still have their coins\n", rounds - guarded, rest);
    bool isSound = lost == 0;
    // `&=` doesn't stop at the first failure, so both games are played. 6000 rounds give each of
    // them 300.
    for (const char* game : {"zoo", "crossroad"}) isSound &= PlayDamaged(game, rounds / 20, chance) == 0;
    isSound &= IsLeftAlone("a folder in its place", [](auto& file) { fs::create_directory(file); });
    isSound &= IsLeftAlone("a link to a missing disk", [](auto& file) { fs::create_symlink("/missing/save", file); });
    return isSound ? 0 : 1;
}
