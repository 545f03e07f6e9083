#include "engine/sound/Speaker.h"

#include <SDL_mixer.h>

#include <utility>

#include "engine/Log.h"
#include "engine/sound/Synth.h"

namespace {
constexpr int bufferFrames = 512;
constexpr int mostSounds = 24;
constexpr int64_t shortestGap = Synth::rate * 40 / 1000;
}  // namespace

Speaker::Speaker(bool audible) {
    if (!audible) return;
    if (Mix_OpenAudioDevice(Synth::rate, AUDIO_S16SYS, 2, bufferFrames, nullptr, 0) != 0) {
        Log::Message("no sound: {}", Mix_GetError());
        return;
    }
    open = true;
    Mix_AllocateChannels(mostSounds);
    Mix_HookMusic(
        [](void* speaker, Uint8* samples, int bytes) {
            static_cast<Speaker*>(speaker)->FillMusic(reinterpret_cast<int16_t*>(samples), size_t(bytes) / 4);
        },
        this);
}

Speaker::~Speaker() {
    if (!open) return;
    Mix_HookMusic(nullptr, nullptr);
    Mix_CloseAudio();
}

void Speaker::PlayMusic(const Value* description) {
    if (!open) return;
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
    if (open) pause ? Mix_Pause(-1) : Mix_Resume(-1);
}

void Speaker::FillMusic(int16_t* samples, size_t frames) {
    const std::lock_guard lock(mutex);
    heard += int64_t(frames);
    const float target = musicMuted || paused || changing ? 0 : 1;
    if (music && (volume > 0 || target > 0)) {
        music->Render(samples, frames);
        if (volume < 1 || target < 1) {
            const float rise = (target - volume) / float(frames);
            for (size_t i = 0; i < frames * 2; i++)
                samples[i] = int16_t(float(samples[i]) * (volume + rise * float(i / 2)));
        }
    }
    volume = target;
    if (std::exchange(changing, false)) music = std::move(nextMusic);
}

void Speaker::PlaySound(const Value* description) {
    if (!open || !description || soundMuted || paused) return;
    Sound& sound = sounds[description];
    {
        const std::lock_guard lock(mutex);
        if (heard < sound.silentUntil) return;
        sound.silentUntil = heard + shortestGap;
    }
    const Value& takes = (*description)["takes"];
    if (const size_t turn = sound.played++ % (takes.Size() + 1)) description = &takes[turn - 1];
    Sound& take = sounds[description];
    if (!take.chunk) {
        take.samples = Synth::Render(*description);
        auto* bytes = reinterpret_cast<Uint8*>(take.samples.data());
        take.chunk.reset(new Mix_Chunk{0, bytes, Uint32(take.samples.size() * sizeof(int16_t)), MIX_MAX_VOLUME});
    }
    Mix_PlayChannel(-1, take.chunk.get(), 0);
}

void Speaker::StopSounds() {
    if (open) Mix_HaltChannel(-1);
}

void Speaker::SetSoundMute(bool mute) {
    soundMuted = mute;
    if (mute) StopSounds();
}
