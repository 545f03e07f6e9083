/*
 * Mixes one tune and a number of short sounds into the frames that the sound card asks for. The
 * game's calls change the shared state under the mutex, and the card's thread reads it in Fill,
 * which also advances the clock `heard`. Music is synthesized there as it is heard, while a short
 * sound is rendered whole by its first caller and then only added in.
 */
#include "engine/sound/Speaker.h"

#include <algorithm>
#include <utility>

#include "engine/Log.h"
#include "engine/sound/SoundCard.h"
#include "engine/sound/Synth.h"

namespace {
constexpr size_t mostSounds = 24;
constexpr int64_t shortestGap = Synth::rate * 40 / 1000;
constexpr float fadeFrames = Synth::rate * 0.1f;  // when everything stops or goes on

void Fade(int16_t* samples, size_t frames, float from, float to) {
    if (from == 1 && to == 1) return;
    const float rise = (to - from) / float(frames);
    // Both samples of a frame share `i / 2`, so left and right fade alike.
    for (size_t i = 0; i < frames * 2; i++) samples[i] = int16_t(float(samples[i]) * (from + rise * float(i / 2)));
}
}  // namespace

Speaker::Speaker(bool audible) {
    if (audible)
        card = std::make_unique<SoundCard>(Synth::rate,
                                           [this](int16_t* samples, size_t frames) { return Fill(samples, frames); });
}

// Pausing starts the fade to silence; `card`, declared last, is then destroyed before the state
// that Fill uses.
Speaker::~Speaker() { SetPaused(true); }

void Speaker::PlayMusic(const Value* description) {
    if (!card) return;
    // Built before the lock is taken, so that the card's thread does not wait for it; the tune
    // swapped out is destroyed after the lock is released.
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
    {
        const std::lock_guard lock(mutex);
        paused = pause;
    }
    if (card) card->SetAwake(!pause);
}

bool Speaker::Fill(int16_t* samples, size_t frames) {
    const std::lock_guard lock(mutex);
    if (paused && level == 0) return false;  // the card asks for more, so it has taken what faded out
    // With 320 frames asked for, step is 320 / 3200 = 0.1, so the level takes ten such calls from
    // 0 to 1.
    const float step = float(frames) / fadeFrames, target = std::clamp(level + (paused ? -step : step), 0.0f, 1.0f);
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
    return true;
}

void Speaker::FillMusic(int16_t* samples, size_t frames) {
    const float target = musicMuted || changing ? 0 : 1;
    if (music && (volume > 0 || target > 0)) {
        music->Render(samples, frames);
        Fade(samples, frames, volume, target);
    }
    // On a change the old tune fades to 0 within this call, and the next one rises from 0 in the
    // following call.
    volume = target;
    if (std::exchange(changing, false)) music = std::move(nextMusic);
}

void Speaker::PlaySound(const Value* description) {
    if (!card || !description || soundMuted) return;
    if (const std::string fault = card->Fault(); !fault.empty()) return Log::Message("no sound: {}", fault);
    Sound& sound = sounds[description];
    {
        const std::lock_guard lock(mutex);
        if (heard < sound.silentUntil) return;
        sound.silentUntil = heard + shortestGap;
    }
    const Value& takes = (*description)["takes"];
    // With two takes, turn runs 0, 1, 2, 0: the sound itself, takes[0], takes[1], and again from
    // the front.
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
