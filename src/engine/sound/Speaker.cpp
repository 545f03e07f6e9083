#include "engine/sound/Speaker.h"

#include <SDL.h>

#include <algorithm>
#include <chrono>
#include <utility>

#include "engine/Log.h"
#include "engine/sound/Synth.h"

namespace {
constexpr int bufferFrames = 512;
constexpr size_t mostSounds = 24;
constexpr int64_t shortestGap = Synth::rate * 40 / 1000;

void Fade(int16_t* samples, size_t frames, float from, float to) {
    if (from == 1 && to == 1) return;
    const float rise = (to - from) / float(frames);
    for (size_t i = 0; i < frames * 2; i++) samples[i] = int16_t(float(samples[i]) * (from + rise * float(i / 2)));
}
}  // namespace

Speaker::Speaker(bool audible) : audible(audible) {
    if (!audible) return;
    SDL_InitSubSystem(SDL_INIT_AUDIO);
    Open();
}

Speaker::~Speaker() {
    if (!audible) return;
    SetPaused(true);
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
}

void Speaker::FindLostCard() {
    if (!device || SDL_GetAudioDeviceStatus(device) != SDL_AUDIO_STOPPED) return;
    SDL_CloseAudioDevice(device);
    Open();
}

void Speaker::Open() {
    SDL_AudioSpec spec{};
    spec.freq = Synth::rate;
    spec.format = AUDIO_S16SYS;
    spec.channels = 2;
    spec.samples = bufferFrames;
    spec.userdata = this;
    spec.callback = [](void* speaker, Uint8* samples, int bytes) {
        static_cast<Speaker*>(speaker)->Fill(reinterpret_cast<int16_t*>(samples), size_t(bytes) / 4);
    };
    const uint32_t opened = SDL_OpenAudioDevice(nullptr, 0, &spec, nullptr, 0);
    if (!opened) return Log::Message("no sound: {}", SDL_GetError());
    device = opened;
    SDL_PauseAudioDevice(device, 0);
}

void Speaker::PlayMusic(const Value* description) {
    if (!audible) return;
    std::unique_ptr<Synth> synth = description ? std::make_unique<Synth>(*description) : nullptr;
    const std::lock_guard lock(mutex);
    nextMusic.swap(synth);
    changing = true;
}

void Speaker::SetMusicMute(bool mute) {
    const std::lock_guard lock(mutex);
    musicMuted = mute;
}

void Speaker::SetPaused(bool pause) {
    std::unique_lock lock(mutex);
    paused = pause;
    if (!audible || pause == !device) return;
    // A card that hangs must not hold the game up.
    if (pause) fadedOut.wait_for(lock, std::chrono::milliseconds(200), [&] { return isSilent; });
    lock.unlock();
    if (pause)
        SDL_CloseAudioDevice(std::exchange(device, 0));  // when all of it was heard
    else
        Open();
}

void Speaker::Fill(int16_t* samples, size_t frames) {
    const std::lock_guard lock(mutex);
    std::fill_n(samples, frames * 2, int16_t(0));
    const float target = paused ? 0 : 1;
    isSilent = level == 0 && target == 0;
    if (isSilent) return fadedOut.notify_one();  // the card asks for more, so it has taken what faded out
    heard += int64_t(frames);
    FillMusic(samples, frames);
    for (Ringing& sound : ringing) {
        const size_t count = std::min(frames * 2, sound.samples->size() - sound.at);
        for (size_t i = 0; i < count; i++)
            samples[i] = int16_t(std::clamp(samples[i] + (*sound.samples)[sound.at + i], -32768, 32767));
        sound.at += count;
    }
    std::erase_if(ringing, [](const Ringing& sound) { return sound.at == sound.samples->size(); });
    Fade(samples, frames, level, target);
    level = target;
}

void Speaker::FillMusic(int16_t* samples, size_t frames) {
    const float target = musicMuted || changing ? 0 : 1;
    if (music && (volume > 0 || target > 0)) {
        music->Render(samples, frames);
        Fade(samples, frames, volume, target);
    }
    volume = target;
    if (std::exchange(changing, false)) music = std::move(nextMusic);
}

void Speaker::PlaySound(const Value* description) {
    if (!device || !description || soundMuted) return;
    Sound& sound = sounds[description];
    {
        const std::lock_guard lock(mutex);
        if (heard < sound.silentUntil) return;
        sound.silentUntil = heard + shortestGap;
    }
    const Value& takes = (*description)["takes"];
    if (const size_t turn = sound.played++ % (takes.Size() + 1)) description = &takes[turn - 1];
    Sound& take = sounds[description];
    if (take.samples.empty()) take.samples = Synth::Render(*description);
    const std::lock_guard lock(mutex);
    if (ringing.size() < mostSounds) ringing.push_back({&take.samples, 0});
}

void Speaker::StopSounds() {
    const std::lock_guard lock(mutex);
    ringing.clear();
}

void Speaker::SetSoundMute(bool mute) {
    soundMuted = mute;
    if (mute) StopSounds();
}
