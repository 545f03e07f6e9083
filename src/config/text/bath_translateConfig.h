#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// The first draft of the texts, in simplified Chinese and not finished. The game reads translateConfig.
struct bath_translateCell {
    std::string value;  // kind of text
    std::string zh_CN;
    // Nothing was ever written in these languages.
    static inline const std::string zh_TW;
    static inline const std::string en_US;
    static inline const std::string de_DE;
    static inline const std::string es_ES;
    static inline const std::string fr_FR;
    static inline const std::string it_IT;
    static inline const std::string pt_PT;
    static inline const std::string ru_RU;
    static inline const std::string th_TH;
    static inline const std::string tr_TR;
    static inline const std::string jpn_JPN;
    static inline const std::string kr_KR;

    FIELDS(bath_translateCell, value, zh_CN)
};

struct bath_translateConfig : ConfigTable<bath_translateConfig, bath_translateCell> {
    static constexpr std::string_view Name = "bath_translateConfig";
};
