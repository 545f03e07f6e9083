#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// What a running boost does.
enum class BuffType {
    RatioCoinInComeMul = 1,  // multiplies the income
    RatioFastTimeAdd = 2,    // shortens services and payments
    RatioCoinInComeAdd = 3,  // adds to the income's multiplier; further grants stack
    RatioPassengerMul = 4,   // multiplies the customers
    SetVisitCDVal = 5,
    SetExitEntryCDVal = 6,
    SetEntryGateCDVal = 7,
};

// The timed boosts of the bath house.
struct bath_buffCell {
    std::string nametranslate;
    std::string nameremark;
    std::string icon;
    std::string desctranslate;
    BuffType bufftype{};
    float multiple = 0;  // the strength, as the kind uses it
    int time = 0;        // seconds of one grant
    int merge = 0;       // 1: a further grant joins the running boost
    std::string relation;

    FIELDS(bath_buffCell, nametranslate, nameremark, icon, desctranslate, bufftype, multiple, time, merge, relation)
};

// The rows that the game itself looks up.
namespace BuffRow {
inline constexpr int DoubleIncome = 1, FastService = 2, StackingIncome = 3, MoreCustomers = 4;
}

struct bath_buffConfig : ConfigTable<bath_buffConfig, bath_buffCell> {
    static constexpr std::string_view Name = "bath_buffConfig";
};
