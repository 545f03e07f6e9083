#pragma once
#include "engine/BigInt.h"
#include "framework/messages/ZooMessages.h"
#include "shell/GameModule.h"

// A window behind the last pens with its queue, the head first.
struct ExitGate {
    int entryID = 0;  // a key of exitgateConfig
    std::vector<int> visitorQueue;
};

// The exit gates. Who has passed one takes the shuttle, which leaves when it is full. Nobody is sent there yet:
// visitors leave as they came.
class ExitGateModule : public GameModule {
public:
    using GameModule::GameModule;
    void Init() override;
    void Tick(int deltaTimeMS) override;

    // What the level of the gates is worth.
    static int GetEntryNum(int level);
    static int GetChinkinCDValMs(int level);  // for one visitor
    static int GetMaxShuttleVisitor();

    // Nobody calls these yet.
    // With a second argument: how much more after so many levels.
    static int GetEntryNum(int level, int getUpLevel) { return GetEntryNum(level + getUpLevel) - GetEntryNum(level); }
    static int GetChinkinCDValMs(int level, int getUpLevel) {
        return GetChinkinCDValMs(level + getUpLevel) - GetChinkinCDValMs(level);
    }
    static BigInt GetExitPrice(int level);
    static BigInt GetExitPrice(int level, int getUpLevel) {
        return GetExitPrice(level + getUpLevel) - GetExitPrice(level);
    }
    static BigInt GetUpGradeConsumption(int) { return 0; }  // levels are free, but more than 100 at once cost 100 each
    static BigInt GetUpGradeConsumption(int, int getUpLevel) { return getUpLevel > 100 ? BigInt(100) * getUpLevel : 0; }

private:
    void OpenGates();
    ExitGate& Gate(int entryID);
    static void AlterValue(const ExitGate& gate);  // the sign

    void OnAddVisitorToExitGateQueueApply(const AddVisitorToExitGateQueueApply& visitor);
    void OnSendExitGateCheckinCDFinish(const SendExitGateCheckinCDFinish& visitor);
    void OnSendExitGateCheckinCDFinishReply(const SendExitGateCheckinCDFinishReply& visitor);

    std::vector<ExitGate> exitGates;       // the open ones
    std::vector<int> shuttleVisitorQueue;  // entity ids; they wait for a shuttle
    int shuttleaccumulativeTime = 0;       // milliseconds since the last one left
};
