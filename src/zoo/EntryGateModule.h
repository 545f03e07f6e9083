#pragma once
#include "config/zoo/ticketConfig.h"
#include "framework/Const.h"

// The entrance with its ticket windows. The price of a ticket and its levels hold for the whole entrance, the speed
// belongs to each window.
class EntryGateModule {
public:
    static const ticketCell& GetTicketCell(
        int sceneID = Const::Invalid_Int);  // the entrance; scene -1: the current one

    static float GetCheckinSpeed(int entryID, int level);  // visitors a minute
    static float GetCheckinSpeed(int entryID, int level, int changeNumber);
    static int GetCheckinCDValMs(int entryID, int level);
    static float GetAllEntryChargeValMs(int senceID);  // visitors a minute at all windows
    static int GetUpVisitorSpeedExpectLevel(int entryID, int level);
    static BigInt GetUpGradeCheckinSpeedConsumption(int entryID, int level);

    static BigInt GetEntryPrice(int level, int sceneID, bool noBuffAffect);  // scene -1: the current one
    static BigInt GetEntryPrice_Add(int level, int changeNumber, int sceneID);
    static BigInt GetLevelAddition(const ticketCell& cell, int level);  // the factor of the bands so far
    static BigInt GetUpGradeConsumption(int level);                     // of the ticket level after this one
    static BigInt GetUpGradeConsumption(int level, int changeNumber);   // of so many
    static int GetUpTicketExpectLevel(int level) { return level + 1; }
};
