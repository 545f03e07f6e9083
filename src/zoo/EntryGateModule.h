#pragma once
#include <deque>

#include "config/zoo/ticketConfig.h"
#include "framework/Const.h"
#include "framework/messages/BathMessages.h"
#include "framework/messages/ZooMessages.h"
#include "shell/GameModule.h"

// A ticket window with its queue.
struct EntryGate {
    int entryID = 0;  // a key of ticketConfig
    int level = 1;
    int checkInCDVal = 0;           // milliseconds for one visitor
    std::vector<int> visitorQueue;  // who has a place: an entity id, or one of the marks below
    int numOfQueue = 0;             // of them those who stand there

    bool IsQueueFull() const;
    void AddVisitorPlaceHolder();
    int AddVisitorToQueue(int entityID);  // how many stand before; -1: there was no place reserved
    bool RemoveVisitorFromQueue(int entityID);
};

// The entrance with its ticket windows. It gives each visitor a window, lets the heads of the queues in, and shows how
// many more may join. The price of a ticket and its levels hold for the whole entrance, the speed belongs to each
// window.
class EntryGateModule : public GameModule {
public:
    using GameModule::GameModule;
    void Init() override;

    bool isRandomEntry = true;    // visitors draw one of the windows with a free place; else they take the first
    bool isOnlyOneEntry = false;  // only window 1 takes visitors

    static const ticketCell& GetTicketCell(
        int sceneID = Const::Invalid_Int);  // the entrance; scene -1: the current one

    static float GetCheckinSpeed(int entryID, int level);  // visitors a minute
    static int GetCheckinCDValMs(int entryID, int level);
    static int GetUpVisitorSpeedExpectLevel(int entryID, int level);
    static BigInt GetUpGradeCheckinSpeedConsumption(int entryID, int level);

    static BigInt GetUpGradeConsumption(int level);                    // of the ticket level after this one
    static BigInt GetUpGradeConsumption(int level, int changeNumber);  // of so many
    static int GetUpTicketExpectLevel(int level) { return level + 1; }

    // Nobody calls these yet.
    // Over a window: the ring of its time, what a ticket pays, and coins.
    static Node* GetVisitCDSceneObject(int index);
    static Node* GetFlutterTextSceneObject(int index);
    static void PlayEntrySimpleParticle(int index);
    static float GetCheckinSpeed(int entryID, int level, int changeNumber);  // how much more after so many levels
    static float GetAllEntryChargeValMs(int senceID);                        // visitors a minute at all windows
    static BigInt GetEntryPrice(int level, int sceneID, bool noBuffAffect);  // scene -1: the current one
    static BigInt GetEntryPrice_Add(int level, int changeNumber, int sceneID);
    static BigInt GetLevelAddition(const ticketCell& cell, int level);  // the factor of the bands so far

private:
    EntryGate& Gate(int entryID);
    void AddGate(int entryID, int level, int checkInCDVal);
    static const Node* GateNode(int entryID);
    static void AlterValue(const EntryGate& gate);  // the sign

    void OnAddVisitorToEntryQueuePlaceHolderApply(const AddVisitorToEntryQueuePlaceHolderApply& visitor);
    void OnAddVisitorToEntryQueueApply(const AddVisitorToEntryQueueApply& visitor);
    void OnGetEntryGateDataApply(const GetEntryGateDataApply& visitor);
    void OnEntryGateCheckInCDFinshedApply(const EntryGateCheckInCDFinshedApply& visitor);
    void OnBroadcastEntryGatePureLevelOfPlayerData(const SetDetailValueOfPlayerData& message);
    void OnBroadcastEntryGateNumOfPlayerData();

    std::deque<EntryGate> entryGates;  // the open ones. Answers on their way point to them
};
