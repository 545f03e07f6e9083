/*
 * Holds the zoo's whole saved state in one object, with methods that fill a new zoo and look up
 * its pens. The FIELDS list names what is saved, so a new member that should last has to be added
 * there too. Several lists hold records for more than one scene, told apart by their sceneID, and
 * currSceneID selects the scene for the questions about the player's present pens.
 */
#pragma once
#include "engine/Fields.h"
#include "engine/Ref.h"
#include "shell/BathBuffData.h"
#include "zoo/PenguinTaskModuleData.h"
#include "zoo/PlayerAnimal.h"
#include "zoo/PlayerCoin.h"
#include "zoo/PlayerGenius.h"
#include "zoo/PlayerNumberOfVideosWatched.h"
#include "zoo/ZooBuildingData.h"
#include "zoo/ZooProgressData.h"

// The name is enough here, since the class holds no more than a Ref to it.
class Node;

// The zoo as it is saved.
class PlayerZoo {
public:
    PlayerAnimal playerAnimal;
    std::vector<PlayerAnimal_MS> playerAnimalDatas;
    std::vector<PlayerAnimal_MSS> playerAnimalDatasMSS;
    std::vector<LittleZooModuleData> littleZooModuleDatas;
    // One record for each pen that a scene shows, open or closed; SetDefaultlittleZooData adds
    // them.
    std::vector<LittleZooModuleDataMSS> littleZooModuleDatasMSS;
    int entryTicketsLevel = 1;
    std::vector<EntryGateData> entryGateList;
    // One record a scene, which holds the list of that scene's gates.
    std::vector<EntryGateData_MS> entryGateList_MS;
    ParkingCenterData parkingCenterData;
    // One record a scene; a new one gets its sceneID and otherwise keeps its initial values.
    std::vector<ParkingCenterData_MS> parkingCenterDataList;
    GuideMissionPlayerData guideMissionPlayerData;
    GuideMissionPlayerDataMSS guideMissionPlayerDataMSS;
    ScenePlayerData scenePlayerData;
    ScenePlayerDataMSS scenePlayerDataMSS;
    std::string coin = "0";  // of older saves
    PlayerCoin playerCoin;
    int diamond = 0;
    int star = 0;
    std::vector<int> itemList;
    // SetDefault sets it to the moment at which the zoo is made.
    int64_t lastLogoutTime = 0;
    // Stays at -1 until SetDefault makes it 1.
    int exitGateLevel = -1;
    int littleGameLevel = 1;
    int allZooNumber = 0;
    // RotationCamera takes it when switched on and, while it is null, asks again at each update.
    Ref<Node> BuildShowTransform;  // what the camera circles; not saved
    bool isSound = true;
    bool isGuide = false;
    bool isNewGuide = false;  // the guide is running
    // False in a bare object, but SetDefault turns it on for a new zoo.
    bool isGuide_CrossRoad = false;
    float buffExitEntryCDVal = Const::Invalid_Float;
    float buffVisitCDVal = Const::Invalid_Float;
    float buffEntryGateCDVal = Const::Invalid_Float;
    float buffRatioCoinInComeAdd = 1;
    float buffRatioCoinInComeMul = 1;
    // The other way round: true in a bare object, and SetDefault turns it off.
    bool isShowAnimalCultivate = true;
    BuffList buffList;
    BuffList offlineBuffList;
    // SetDefaultEntryGateData overwrites it with the number of gates of the scene it fills.
    int numEntryGate = 1;
    PlayerNumberOfVideosWatched playerNumberOfVideosWatched;
    // The day from Clock::Today, not a full date.
    int LastLogingDate_Day = 0;
    bool isLoadingShowOffline = false;
    // GetFirstUnopenPenguinLittleZooID and GetTotalNormalAnimalNum leave out pens of other scenes,
    // so a change here changes their answers at once.
    int currSceneID = GameConst::First_SceneID;
    int lastUnLockSceneID = GameConst::First_SceneID;
    PlayerAnimal_MSS_15 animalMSS15;
    // The same class as playerCoin; the coin type given here is what sets it apart.
    PlayerCoin playerHeart{CoinType::Heart};
    // Its skills are found by their position, so they have to be filled and in order before use.
    PlayerGenius playerGenius;
    // Pens of all scenes together. A level of 0 means closed. Order matters: the first closed pen
    // of the scene is the one offered next, and an index found earlier is good only while the list
    // stays as it is.
    std::vector<PenguinLittleZooModuleData> penguinLittleZooModuleDatas;
    PenguinTaskModuleData penguinTaskModuleData;
    int64_t lastLogoutTimeUTC = 0;  // as in the save of the bath house
    FIELDS(PlayerZoo, playerAnimal, playerAnimalDatas, playerAnimalDatasMSS, littleZooModuleDatas,
           littleZooModuleDatasMSS, entryTicketsLevel, entryGateList, entryGateList_MS, parkingCenterData,
           parkingCenterDataList, guideMissionPlayerData, guideMissionPlayerDataMSS, scenePlayerData,
           scenePlayerDataMSS, coin, playerCoin, diamond, star, itemList, lastLogoutTime, exitGateLevel,
           littleGameLevel, allZooNumber, isSound, isGuide, isNewGuide, isGuide_CrossRoad, buffExitEntryCDVal,
           buffVisitCDVal, buffEntryGateCDVal, buffRatioCoinInComeAdd, buffRatioCoinInComeMul, isShowAnimalCultivate,
           buffList, offlineBuffList, numEntryGate, playerNumberOfVideosWatched, LastLogingDate_Day,
           isLoadingShowOffline, currSceneID, lastUnLockSceneID, animalMSS15, playerHeart, playerGenius,
           penguinLittleZooModuleDatas, penguinTaskModuleData, lastLogoutTimeUTC)

    void SetDefault();  // a new zoo
    // These four append without a check, so a second call for the same scene would double its
    // records.
    void SetDefaultEntryGateData(int sceneID);
    void SetDefaultlittleZooData(int sceneID);
    void SetDefaultParkingCenterData(int sceneID);
    void SetDefaultPenguinLittleZooData(int sceneID);  // the pens that the player sees first, one of them open

    // Of the first pen with this id; -1 or an exception when there is none.
    int GetPenguinLittleZooIDIndexOfDataIdx(int littleZooID) const;
    // Throws for an unknown id; use the index when a missing pen is a normal case.
    PenguinLittleZooModuleData& GetPenguinLittleZooModuleData(int littleZooID);
    bool GetPenguinOpenedLittleZooIDIndexOfData(int littleZooID, int& idx) const;  // idx is -1 unless the pen is open
    int GetFirstUnopenPenguinLittleZooID() const;                                  // of the current scene, -1: none
    int GetTotalNormalAnimalNum() const;                                           // in its open pens

    // Meant to be asked before the default data of a scene is added.
    bool IsExistPackingModuleDatas(int sceneID) const;
    bool IsExistEntryModuleDatas(int sceneID) const;
    bool IsExistPenguinLittleZooModuleDatas(int sceneID) const;

    // Nobody calls these yet.
    int GetNormalAnimalNum(int littleZooID) { return GetPenguinLittleZooModuleData(littleZooID).numNormalAnimal; }
    bool IsExistlittleZooModuleDatas(int sceneID) const;
    bool IsExistPlayerAnimalModuleDatas(int sceneID) const;
};
