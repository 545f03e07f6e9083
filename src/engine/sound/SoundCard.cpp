/*
 * Plays sound through SDL, with a thread of its own that opens the device, looks after it and
 * closes it, so that callers don't wait for the sound server. SoundCard only sets flags in the
 * shared Line and wakes that thread, while SDL's callback fetches samples through Play. One mutex
 * guards the flags, `fill` and `fault`. The device closes once it is both unwanted and silent, so
 * a sound can finish first.
 */
#include "engine/sound/SoundCard.h"

#include <SDL.h>

#include <algorithm>
#include <chrono>
#include <condition_variable>
#include <mutex>
#include <utility>

namespace {
constexpr int bufferFrames = 512;
constexpr std::chrono::seconds betweenLooks(3), longestEnd(1);

// ALSA would tell the terminal of each card that isn't there.
void IgnoreError(const char* /*file*/, int /*line*/, const char* /*function*/, int /*error*/, const char* /*text*/,
                 ...) {}
void SilenceAlsa() {
    void* library = SDL_LoadObject("libasound.so.2");
    void* set = library ? SDL_LoadFunction(library, "snd_lib_error_set_handler") : nullptr;
    if (set) reinterpret_cast<int (*)(decltype(&IgnoreError))>(set)(&IgnoreError);
}
}  // namespace

// Shared by SoundCard and its thread, so that a thread left behind by the destructor still has its
// state.
struct SoundCard::Line {
    const int rate;
    std::mutex mutex;
    std::condition_variable changed;
    Fill fill;
    bool awake = true, silent = false, ends = false, ended = false;
    bool news = false;  // for the thread
    std::string fault = "the sound card hasn't answered";
    SDL_AudioDeviceID device = 0;  // the thread's

    Line(int rate, Fill fill) : rate(rate), fill(std::move(fill)) {}
    void Tell() {
        news = true;
        changed.notify_all();
    }
    void Run();
    void Open();
    void Close();
    void Play(int16_t* samples, size_t frames);
};

SoundCard::SoundCard(int rate, Fill fill)
    : line(std::make_shared<Line>(rate, std::move(fill))), thread([line = line] { line->Run(); }) {}

// Gives the thread a limited time to let the sound end and close the device. Clearing `fill` under
// the lock makes sure that it isn't running and won't be called again, even if the thread lives
// on; Play then reports silence, which lets the device close.
SoundCard::~SoundCard() {
    std::unique_lock lock(line->mutex);
    line->awake = false;
    line->ends = true;
    line->Tell();
    const bool ended = line->changed.wait_for(lock, longestEnd, [&] { return line->ended; });
    line->fill = nullptr;
    lock.unlock();
    ended ? thread.join() : thread.detach();
}

void SoundCard::SetAwake(bool awake) {
    const std::lock_guard lock(line->mutex);
    line->awake = awake;
    line->Tell();
}

std::string SoundCard::Fault() const {
    const std::lock_guard lock(line->mutex);
    return line->fault;
}

void SoundCard::Line::Run() {
    SilenceAlsa();
    std::unique_lock lock(mutex);
    while (!ends || device) {
        const bool plays = awake, sleeps = !awake && silent;
        // SDL must be called without the lock: closing a device waits for its callback, and Play
        // needs this mutex.
        lock.unlock();
        if (device && (sleeps || SDL_GetAudioDeviceStatus(device) == SDL_AUDIO_STOPPED)) Close();  // or it was lost
        if (!device && plays) Open();
        const std::string error = device ? "" : SDL_GetError();
        lock.lock();
        fault = error;
        // `news` keeps a Tell that came while the lock was free. Without one, the thread still
        // looks again after `betweenLooks`, which finds lost devices and retries failed openings.
        if (!ends || device) changed.wait_for(lock, betweenLooks, [&] { return std::exchange(news, false); });
    }
    SDL_TLSCleanup();  // only SDL's own threads do it by themselves
    ended = true;
    changed.notify_all();
}

// With all that SDL knows of the sound server, which may be another one next time.
void SoundCard::Line::Open() {
    SDL_AudioSpec spec{};
    spec.freq = rate;
    spec.format = AUDIO_S16SYS;
    spec.channels = 2;
    spec.samples = bufferFrames;
    spec.userdata = this;
    spec.callback = [](void* line, Uint8* samples, int bytes) {
        // A frame is two channels of two bytes, so 2048 bytes are 512 frames.
        static_cast<Line*>(line)->Play(reinterpret_cast<int16_t*>(samples), size_t(bytes) / 4);
    };
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) != 0) return;
    device = SDL_OpenAudioDevice(nullptr, 0, &spec, nullptr, 0);
    if (device)
        SDL_PauseAudioDevice(device, 0);
    else
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
}

void SoundCard::Line::Close() {
    SDL_CloseAudioDevice(std::exchange(device, 0));
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
}

// Runs on SDL's audio thread. `fill` is called with the mutex held, so it mustn't call SetAwake or
// Fault, which would wait for the same mutex.
void SoundCard::Line::Play(int16_t* samples, size_t frames) {
    const std::lock_guard lock(mutex);
    std::fill_n(samples, frames * 2, int16_t(0));
    silent = !fill || !fill(samples, frames);
    // While awake, silence needs no answer; otherwise it is the sign for Run to close the device.
    if (silent && !awake) Tell();
}
