/*
 * Fills a fixed list of animals at Init and answers each GetUnlockAnimals message with pointers
 * into it.
 */
#pragma once
#include "framework/messages/ZooMessages.h"
#include "shell/GameModule.h"

struct Animal {
    int animalID = 0;
    int animalLevel = 0;
    int animalPartNum = 0;
};

// Tells which animals are unlocked.
class AnimalModule : public GameModule {
public:
    using GameModule::GameModule;
    void Init() override {
        // Ten animals, 10101, 10201 and so on up to 11001, each at level 1 with no parts.
        for (int id = 10101; id <= 11001; id += 100) unLockAnimals.push_back({id, 1, 0});
        Listen(&AnimalModule::OnGetUnlockAnimals, {GameMessageDefine::GetUnlockAnimals});
    }

private:
    void OnGetUnlockAnimals() {
        GetUnlockAnimalsReply answer;
        // The addresses hold only as long as the vector isn't changed, which happens in Init
        // alone.
        for (const Animal& animal : unLockAnimals) answer.animals.push_back(&animal);
        Send(GameMessageDefine::GetUnlockAnimalsReply, answer);
    }
    std::vector<Animal> unLockAnimals;
};
