#pragma once
#include <string>
#include <vector>

#include "engine/Fields.h"
#include "framework/Const.h"
#include "shell/GameConst.h"

enum class AnimalState { NoneOwn = 0, StayOpen = 1, AlreadyOpen = 2 };

// An animal as older saves know it.
struct LittleAnimal {
    AnimalState animalState{};
    int animalLevel = 0;  // 0: not owned
    int animalEntityID = 0;
    FIELDS(LittleAnimal, animalState, animalLevel, animalEntityID)
};
using LittleAnimal_MS = LittleAnimal;
using LittleAnimal_MSS = LittleAnimal;

// The animals of one scene in older saves, of which there were three generations.
class PlayerAnimal {
public:
    int sceneID = GameConst::First_SceneID;
    std::vector<std::string> animalID;
    std::vector<LittleAnimal> littleAnimalList;  // index for index with animalID
    int playerAnimalsNumber = 0;
    int playerAllAnimalsLevel = 0;
    FIELDS(PlayerAnimal, sceneID, animalID, littleAnimalList, playerAnimalsNumber, playerAllAnimalsLevel)

    // Nobody calls these yet.
    void InitPlayerAnimalDic(int sceneID);  // adds every animal of the scene, none of them owned
    // Throws when the scene has no such animal, as do the next four.
    LittleAnimal& getPlayerAnimalCell(int key);
    void SetPlayerAnimalDataStayOpen(int id) { getPlayerAnimalCell(id).animalState = AnimalState::StayOpen; }
    bool SetPlayerAnimalDataAlreadyOpen(int id, int entityID);  // false: it was already
    void SetPlayerAnimalLevelData(int id);
    int GetAnimalEntityID(int id) { return getPlayerAnimalCell(id).animalEntityID; }
    void ClearData();
};

// The later generations announce what opens.
class PlayerAnimal_MS : public PlayerAnimal {
public:
    // Nobody calls these yet.
    bool SetPlayerAnimalDataAlreadyOpen(int id, int entityID);
};
using PlayerAnimal_MSS = PlayerAnimal_MS;

// The level that all animals of one kind share.
struct AnimalProp {
    int animalType = 0;        // bigtype and
    int animalDetailType = 0;  // smalltype of the animal's row
    int lv = 0;
    FIELDS(AnimalProp, animalType, animalDetailType, lv)
};

// The animals that the player owns, in all scenes together.
class PlayerAnimal_MSS_15 {
public:
    std::vector<int> animalIDs;
    std::vector<AnimalProp> animalProps;
    int sumLv = 0;  // of all kinds
    FIELDS(PlayerAnimal_MSS_15, animalIDs, animalProps, sumLv)

    void AddAnimal(int animalID, bool isFindProp);  // with isFindProp a new kind begins at level 1
    bool FindAnimalID(int animalID) const;
    AnimalProp* FindAnimalProp(int animalType, int animalDetailType);  // null: none

    // Nobody calls these yet.
    AnimalProp* GetAnimalProp(int animalID);  // null: the animal isn't owned
    void AnimalLvUp(int animalID, int lv);
    int GetAnimalID(int animalType, int animalDetailType);  // of an owned kind, else -1
};
