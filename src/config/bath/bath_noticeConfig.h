#pragma once
#include "config/ConfigTable.h"

// The reminders of a player who stays away.
struct bath_noticeCell {
    std::string tips;  // text key
    int timer = 0;     // seconds

    template <class V>
    static void Fields(V& v) {
        v("tips", &bath_noticeCell::tips);
        v("timer", &bath_noticeCell::timer);
    }
};

struct bath_noticeConfig : ConfigTable<bath_noticeConfig, bath_noticeCell> {
    static constexpr std::string_view Name = "bath_noticeConfig";
};
