#include "framework/SoundManager.h"

#include "engine/App.h"
#include "framework/ResourceManager.h"

void SoundManager::InitBGM(std::string_view clipPath, bool newIsBGM, bool newIsSound) {
    if (std::exchange(isInit, true)) return;
    music = ResourceManager::GetInstance().LoadObject(clipPath);
    isBGM = newIsBGM;
    isSound = newIsSound;
    App::Get().Sound().SetMusicMute(!isBGM);
}

void SoundManager::PlayBGMusic() {
    if (isBGM) App::Get().Sound().PlayMusic(music);
}

bool SoundManager::PauseBGMusic() {
    isBGM = !isBGM;
    App::Get().Sound().SetMusicMute(!isBGM || isMutedByAdvert);
    PlayBGMusic();
    return isBGM;
}

void SoundManager::PlaySound(std::string_view path) {
    if (isSound) App::Get().Sound().PlaySound(ResourceManager::GetInstance().LoadObject(path));
}

void SoundManager::StopSound() { App::Get().Sound().StopSounds(); }

void SoundManager::SetMutedByAdvert(bool muted) {
    isMutedByAdvert = muted;
    App::Get().Sound().SetMusicMute(!isBGM || muted);
}
