#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// The reminders of a player who stays away.
struct bath_noticeCell {
    std::string tips;  // text key
    int timer = 0;     // seconds

    FIELDS(bath_noticeCell, tips, timer)
};

struct bath_noticeConfig : ConfigTable<bath_noticeConfig, bath_noticeCell> {
    static constexpr std::string_view Name = "bath_noticeConfig";
};
