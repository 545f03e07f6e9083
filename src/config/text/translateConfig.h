#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// Every text that the player reads, by its text id, in the languages of the game. Places such as "{0}" and colour spans
// stand in the texts as the pages expect them.
struct translateCell {
    std::string value;  // kind of text
    std::string zh_CN;
    std::string zh_TW;
    std::string en_US;
    // Nobody has translated the texts into these languages yet: they read English.
    const std::string& de_DE = en_US;
    const std::string& es_ES = en_US;
    const std::string& fr_FR = en_US;
    const std::string& it_IT = en_US;
    const std::string& pt_PT = en_US;
    const std::string& ru_RU = en_US;
    const std::string& th_TH = en_US;
    const std::string& tr_TR = en_US;
    const std::string& jpn_JPN = en_US;
    const std::string& kr_KR = en_US;

    translateCell() = default;
    translateCell(const translateCell&) = delete;  // a copy would read the English of the first

    FIELDS(translateCell, value, zh_CN, zh_TW, en_US)
};

struct translateConfig : ConfigTable<translateConfig, translateCell> {
    static constexpr std::string_view Name = "translateConfig";
};
