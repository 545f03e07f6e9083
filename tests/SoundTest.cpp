/*
 * Listens to sounds by their samples: how loud a stretch is and how far neighbouring samples lie
 * apart. The first tests render straight from the synthesizer into memory. The later ones run a
 * real speaker whose driver writes into a file, and watch that file grow to learn what would have
 * been heard. As the speaker works beside the test, those checks wait for samples to arrive and
 * give up after a limit.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <chrono>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <thread>

#include "engine/AssetFiles.h"
#include "engine/sound/Speaker.h"
#include "engine/sound/Synth.h"
#include "Folders.h"

namespace {
using Samples = std::vector<int16_t>;

// Loaded at the first use and kept until the program ends, so the references handed out stay good
// from test to test.
AssetFiles& Assets() {
    static AssetFiles assets(AssetFiles::GameFolder());
    return assets;
}
const Value& Music() { return *Assets().Find("music/zoogame_bgm_01_mp3"); }

int Loudest(const Samples& samples, size_t from, size_t to) {
    int loudest = 0;
    // The end is capped here, so a stretch beyond the samples counts as silent. Widening to int
    // first matters for -32768, whose opposite doesn't fit into 16 bits.
    for (size_t i = from; i < std::min(to, samples.size()); i++) loudest = std::max(loudest, std::abs(int(samples[i])));
    return loudest;
}
int LongestStep(const Samples& samples, size_t from, size_t to) {
    int longest = 0;
    // The channels alternate, so the sample before in the same channel is two back. A stretch must
    // therefore begin at 2 or later and end within the samples.
    for (size_t i = from; i < to; i++) longest = std::max(longest, std::abs(samples[i] - samples[i - 2]));
    return longest;
}

// The audio driver that writes to a file, faster than time passes.
struct Disk {
    // SDL reads these when it opens the sound card, so a Disk has to exist before the Speaker.
    explicit Disk(const std::string& file) {
        setenv("SDL_AUDIODRIVER", "disk", 1);
        setenv("SDL_DISKAUDIOFILE", file.c_str(), 1);
        setenv("SDL_DISKAUDIODELAY", "1", 1);
    }
    ~Disk() {
        for (const char* name : {"SDL_AUDIODRIVER", "SDL_DISKAUDIOFILE", "SDL_DISKAUDIODELAY"}) unsetenv(name);
    }
};
}  // namespace

TEST(Sound, ShortSoundsAreHeardAndEndQuietly) {
    for (const char* path : {"music/button", "music/SceneMoneyMusic", "music/BuildOpenMusic"}) {
        SCOPED_TRACE(path);
        const Value* sound = Assets().Find(path);
        ASSERT_NE(sound, nullptr);
        std::vector<Value> takes = (*sound)["takes"].List();
        // The sound itself is checked along with its takes.
        takes.push_back(*sound);
        for (const Value& take : takes) {
            const Samples samples = Synth::Render(take);
            ASSERT_GT(samples.size(), 2000u);
            // Three seconds of two channels.
            EXPECT_LT(samples.size(), 3u * 2 * Synth::rate);
            EXPECT_GT(Loudest(samples, 0, samples.size()), 4000);
            EXPECT_LT(Loudest(samples, 0, samples.size()), 32767) << "clipped";
            EXPECT_LT(Loudest(samples, samples.size() - 20, samples.size()), 20);
        }
    }
}

TEST(Sound, MusicLoopsWithoutGapOrClick) {
    constexpr size_t second = 2 * Synth::rate;
    // Through whole milliseconds, as a rounding difference would put the turn beside the real one:
    // a loop of 96.5 seconds becomes 96500 and then 96.5 * second.
    const size_t turn = size_t(Music()["loop"].Float() * 1000) * second / 1000;  // the synthesizer counts milliseconds
    EXPECT_GT(turn, 90 * second);

    Samples samples(turn + 2 * second);
    // Render counts pairs of samples, one for each channel, hence the half.
    Synth(Music()).Render(samples.data(), samples.size() / 2);
    EXPECT_LT(Loudest(samples, 0, samples.size()), 32767) << "clipped";
    // A gap would leave a second without anything louder than 300.
    for (size_t at = 0; at < samples.size(); at += second)
        EXPECT_GT(Loudest(samples, at, at + second), 300) << at / second;

    EXPECT_GT(Loudest(samples, turn, turn + second / 200), 50) << "the end of the tune must ring on";
    // A click is a jump. Around the turn no step may be longer than the longest in the tenth of a
    // second before it.
    EXPECT_LE(LongestStep(samples, turn - 8, turn + 8), LongestStep(samples, turn - second / 10, turn - 8));
}

TEST(Sound, SpeakerPlaysPausesAndMutes) {
    const std::string file = Scratch("speaker");
    const Disk disk(file);
    // Counts what the driver has written so far; a file that isn't there yet counts as empty
    // instead of throwing.
    const auto samplesWritten = [&] {
        std::error_code missing;
        const auto size = std::filesystem::file_size(file, missing);
        return missing ? size_t(0) : size_t(size) / sizeof(int16_t);
    };
    constexpr size_t half = Synth::rate;  // half a second
    const auto loudestAt = [&](size_t start, size_t end) {
        std::ifstream in(file, std::ios::binary);
        in.seekg(std::streamoff(start * sizeof(int16_t)));
        Samples samples(end - start);
        in.read(reinterpret_cast<char*>(samples.data()), std::streamsize(samples.size() * sizeof(int16_t)));
        return Loudest(samples, 0, samples.size());
    };
    // Waits until half a second more than now is written, then measures everything from start on.
    // After 20 seconds it takes what there is, and what is missing counts as silence.
    const auto loudestSince = [&](size_t start) {
        const size_t end = samplesWritten() + half;
        const auto giveUp = std::chrono::steady_clock::now() + std::chrono::seconds(20);
        while (samplesWritten() < end && std::chrono::steady_clock::now() < giveUp)
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        return loudestAt(start, end);
    };
    const auto loudestNow = [&] { return loudestSince(samplesWritten() + half / 4); };  // once buffers have passed
    Speaker speaker(true);
    speaker.PlayMusic(&Music());
    EXPECT_GT(loudestNow(), 300);

    speaker.SetPaused(true);
    size_t heard = 0;
    // Asleep means that the file didn't grow for 50 milliseconds. Buffers may still drain for a
    // while, so it looks up to 200 times.
    for (int tries = 0; tries < 200 && heard != samplesWritten(); tries++) {
        heard = samplesWritten();
        std::this_thread::sleep_for(std::chrono::milliseconds(50));
    }
    EXPECT_EQ(samplesWritten(), heard) << "the sound card sleeps";
    EXPECT_LT(loudestAt(heard - 8, heard), 50) << "it goes to sleep without a click";
    speaker.SetPaused(false);  // which begins the file anew
    EXPECT_GT(loudestNow(), 300);
    EXPECT_LT(loudestAt(0, 8), 50) << "it wakes without a click";
    speaker.SetMusicMute(true);
    // Exactly 0: the music is muted and nothing else is playing.
    EXPECT_EQ(loudestNow(), 0);

    const Value* button = Assets().Find("music/button");
    const Samples samples = Synth::Render(*button);
    const int once = Loudest(samples, 0, samples.size());
    // Louder than any sample, so that the loop runs at least once.
    int heldDown = 32768;
    // Five presses that add up would be far louder than one. If one alone reaches 10000, a try
    // above 12000 is repeated, up to 20 times.
    for (int tries = 0; tries < 20 && heldDown > once * 6 / 5; tries++) {  // a busy machine may part the presses
        const size_t start = samplesWritten();
        for (int i = 0; i < 5; i++) speaker.PlaySound(button);
        heldDown = loudestSince(start);
    }
    EXPECT_NEAR(heldDown, once, once / 5) << "a held button sounds once at a time";

    // Unmuted first, so that the silence comes from stopping.
    speaker.SetMusicMute(false);
    speaker.StopMusic();
    EXPECT_EQ(loudestNow(), 0);
}

TEST(Sound, GoesOnWhenALostCardIsBack) {
    namespace fs = std::filesystem;
    const std::string file = Scratch("lost_speaker");
    // Every write to /dev/full fails as if the disk were full, which stands for a card that is
    // lost.
    fs::create_symlink("/dev/full", file);  // the first write fails
    const Disk disk(file);
    Speaker speaker(true);
    speaker.PlayMusic(&Music());
    std::this_thread::sleep_for(std::chrono::milliseconds(100));
    // Removes the link, not the device. A file can appear here again only if the speaker opens its
    // card anew; it has about ten seconds for that.
    fs::remove(file);
    for (int tries = 0; tries < 100 && !fs::exists(file); tries++)
        std::this_thread::sleep_for(std::chrono::milliseconds(100));
    EXPECT_TRUE(fs::exists(file));
}
