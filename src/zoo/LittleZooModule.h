#pragma once
#include "config/zoo/buildupConfig.h"
#include "engine/Node.h"
#include "framework/messages/BathMessages.h"
#include "framework/messages/ZooMessages.h"
#include "shell/GameModule.h"
#include "zoo/ZooBuildingData.h"

enum class AnimalType;
class EntityAnimalWander;
class EntityVisitor;
struct LittleZooBuildinPos;

// An open pen: who looks at it, and for how long.
struct LittleZoo {
    int littleZooID = 0;
    const LittleZooBuildinPos* buildinPos = nullptr;
    int visitCDValue = 0;                    // milliseconds
    std::vector<int> visitQueue, waitQueue;  // by seat and by place behind them: an entity id, or -1

    int AddVisitorToVisitQueue(int entityID) { return Add(visitQueue, entityID); }  // the lowest free seat, -1: none
    int RemoveVisitorFromVisitQueue(int entityID) { return Remove(visitQueue, entityID); }  // which it was, -1: none

    // Nobody calls these yet.
    int AddVisitorToWaitQueue(int entityID) { return Add(waitQueue, entityID); }
    int RemoveVisitorFromWaitQueue(int entityID) { return Remove(waitQueue, entityID); }

private:
    static int Add(std::vector<int>& queue, int entityID);
    static int Remove(std::vector<int>& queue, int entityID);
};

// The pens. The module tells visitors which pen to see next and where to stand there, and shows in the scene what opens
// and grows. What pens cost and bring by the older scheme, in which a pen has levels for its tickets, its seats and its
// visits, counts the levels from 1.
class LittleZooModule : public GameModule {
public:
    using GameModule::GameModule;
    void Init() override;
    void Tick(int deltaTimeMS) override;

    static int MapToFirstSceneLittleZooID(int littleZooID) { return littleZooID % 1000 + 1000; }  // ways are its

    // The scene. A piece of ground comes with each group of pens; the end of the scene lies behind the last one.
    static void BuildScene();                   // as the save has it
    static float LoadExtendGroup(int groupID);  // how long the scene is with it
    static void MoveExitGate(float extendLen);
    static void LoadLittleZoo(int littleZooID, int idx);  // an open pen, by the number of its model
    static void LoadUnOpenLittleZoo(int littleZooID);
    static void LoadPenguinAnimal(AnimalType animalType, int littleZooID, int animalID);
    static void LoadAnimal(int littleZooID, int animalID);  // on the place that it has in its family

    static BigInt AddNewPenguinLittleZooCoin(int littleZooID);  // the price of opening it

    // What it costs to reach a level.
    static BigInt GetUpGradeConsumption(int littleZooID, int level);  // of tickets
    static BigInt GetUpGradeVisitorLocationLevelConsumption(int littleZooID, int level);
    static BigInt GetUpGradeEnterVisitorSpawnLevelConsumption(int littleZooID, int level);

    // Expected levels, which the costs follow.
    static int GetUpLittleZooPriceExpectLevel(int littleZooID, int level);
    static int GetUpGradeVisitorLocationExpectLevel(int littleZooID, int level);
    static int GetUpVisitDurationExpectLevel(int littleZooID, int level);

    // Nobody calls these yet.
    std::vector<int> GetFreeLittleZooIDs() const;     // open pens with room behind the seats
    static int AddNewlittleZooCoin(int littleZooID);  // the stars that opening it once took
    // Drawn by the weights of the group: whether a visitor would go there, and again.
    static bool WouldGotoGroupByGotoweight(int groupID);
    static bool WouldGotoGroupByAgainweight(int groupID);
    // Over a seat: the ring of its time, what the visit pays, and coins.
    static Node* GetVisitCDSceneObject(int littleZooID, Vec3 point, int idx);
    static Node* GetFlutterTextSceneObject(int littleZooID, Vec3 point, int idx);
    static void PlayLittleZooSimpleParticle(int littleZooID, int idx);
    // For scenes that come without exit gates: puts them behind so much ground. Their ways and the shuttle's follow by
    // the offset; false: one is missing, and those after it stay.
    static void LoadExitGate(int sceneID, float offset);
    static bool ModifyExitGateEntryPath(Vec3 offset);
    static bool ModifyExitGateShuttlePath(Vec3 offset);
    // What a visit pays.
    static BigInt GetlittleZooShowExpenditure(int littleZooID, int level);  // as it is shown before the pen opens
    static BigInt GetLittleZooPrice(int littleZooID, int level, bool isNeedMulBuff);
    static BigInt GetLittleZooPrice(int littleZooID, int level,
                                    int changeNumber);                   // how much more after so many levels
    static BigInt GetLevelAddition(const buildupCell& cell, int level);  // the factor of the bands so far
    static float GetLittleZooBaseTollPrice(int level) { return float(level) * 0.1f + 0.9f; }
    // Visits and seats. The forms with a last argument: how much more after so many levels.
    static float GetVisitDurationMS(int littleZooID, int level);
    static float GetVisitDurationMS(int littleZooID, int level, int getUpLeve);
    static float GetComeVisitorSpeedCD(int littleZooID, int level);
    static float GetLittleZooVisitorNumberMS(int littleZooID, const LittleZooModuleDataMSS& pen);
    static int OpenVisitPosNumber(int littleZooID, int level);
    static int OpenVisitPosNumber(int littleZooID, int level, int getUpLevel);
    // Animals.
    static int GetAnimalExpectLevel(int animalID);
    static float GetAllAnimalsBuff();  // what the animals of the player add to all incomes
    static int GetAnimalsBuff(int animalID);
    static int GetAnimalUpLevelPriceFormula();
    void TickBroadcast(int deltaTimeMS);  // shows all open pens to whoever listens, once a second
    static int FindLevelRangAnimalIndex(const std::vector<int>& levels, int level);  // throws for level 0
    // An animal whose kind the player owns becomes the player's too. False: it is of another kind.
    static bool GetExamineAnimalShowToLittleZooScene(int animalID);

private:
    static LittleZoo MakeRecord(int littleZooID);
    int PickLittleZoo(const EntityVisitor& visitor, int groupID) const;  // -1: it has seen all that are open
    void TickOpenNewPenguinLittleZooFlag(int deltaTimeMS);
    static void ShowFutterText(int littleZooID, Node* parent, std::string_view path, Vec3 place);
    static void ShowBuildFutterText(int littleZooID);
    static void ShowReserveAnimalFutterText(const EntityAnimalWander& animal);
    static void Celebrate(int littleZooID, const std::string& effectPath, float delay);

    void OnVisitorGetRandomLittleZooApply(const VisitorGetRandomLittleZooApply& request);
    void OnVisitorGetVisitSeatApply(const VisitorGetVisitSeatApply& request);
    void OnLittleZooData(const LittleZooData& request);
    void OnVisitorVisitCDFinshed(const VisitorVisitCDFinshed& request);
    void OnBroadcastOpenNewLittleZoo(const BroadcastOpenNewLittleZoo& message);
    void OnBroadcastPenguinLittleZooLevel(const BroadcastDetailValueOfPlayerData& message);
    void OnBroadcastPenguinLittleZooStage(const BroadcastDetailValueOfPlayerData& message);
    void OnBroadcastBuyPenguinNormalAnimal(const MessageInt& littleZooID);
    void OnGetAnimalAtlasDataMessage(const MessageInt& animal);
    void OnWanderArrived(const WanderArrived& animal);
    void OnAnimalPlayLevelUpEffect(const MessageInt& animal);

    static constexpr int newLittleZooFlagInterval = 1000;       // milliseconds
    std::map<int, LittleZoo> littleZooMap;                      // the open pens
    int newLittleZooFlagAccumulate = newLittleZooFlagInterval;  // since the mark was looked after
    Ref<Node> newLittleZooFlagTrans;                            // marks the next pen when the player can pay for it
    int broadcastAccumulate = 0;                                // since all pens were shown
};
