/*
 * Picks the language of the run and looks texts up in up to three tables, where the first that
 * knows the key wins.
 */
#include "shell/I18N.h"

#include "config/text/own_translateConfig.h"
#include "config/text/zoo_translateConfig.h"

Language I18N::ChooseLanguage(std::optional<int> own, int systemLanguage) {
    Language language = Language(own.value_or(systemLanguage));
    // GetL10N has no case for Chinese, so without this step code 6 would read English.
    if (language == Language::Chinese) return Language::ChineseSimplified;
    const bool isChinese = language == Language::ChineseSimplified || language == Language::ChineseTraditional;
    // Code 14 as the own choice stays French; from the system alone it becomes English.
    return own || isChinese ? language : Language::English;
}

const std::string& I18N::GetL10N(const std::string& key) const {
    // Static, so the reference returned for an unknown key stays valid.
    static const std::string none;
    const translateCell* cell = isZoo ? zoo_translateConfig::getInstace().getCell(key) : nullptr;
    if (!cell) cell = own_translateConfig::getInstace().getCell(key);
    if (!cell) cell = translateConfig::getInstace().getCell(key);
    if (!cell) return none;
    switch (currLanguage) {
        case Language::French:
            return cell->fr_FR;
        case Language::German:
            return cell->de_DE;
        case Language::Japanese:
            return cell->jpn_JPN;
        case Language::Korean:
            return cell->kr_KR;
        case Language::Russian:
            return cell->ru_RU;
        case Language::ChineseSimplified:
            return cell->zh_CN;
        case Language::ChineseTraditional:
            return cell->zh_TW;
        default:
            return cell->en_US;
    }
}
