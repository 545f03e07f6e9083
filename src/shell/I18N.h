#pragma once
#include <optional>
#include <string>

#include "engine/Format.h"

// Languages by the system's codes. Any other code reads English.
enum class Language {
    Chinese = 6,
    English = 10,
    French = 14,
    German = 15,
    Japanese = 22,
    Korean = 23,
    Russian = 30,
    ChineseSimplified = 40,
    ChineseTraditional = 41,
};

// Looks texts up in the one language of the run. The global data owns it.
class I18N {
public:
    explicit I18N(Language language) : currLanguage(language) {}

    void AskZooTexts(bool on) { isZoo = on; }  // first, while the zoo or the cross-road game is played

    // The language that someone chose for the game, or else the system's. The system alone leads to Chinese, in either
    // script, or to English.
    static Language ChooseLanguage(std::optional<int> own, int systemLanguage);

    // The text as it stands in the table, with its places and colour spans. Empty when there is none: no text is empty.
    const std::string& GetL10N(const std::string& key) const;

    // The text with "{0}", "{1}" and so on filled in.
    template <class... Values>
    requires(sizeof...(Values) > 0) std::string GetL10N(const std::string& key, const Values&... values)
    const { return FormatText(GetL10N(key), {FormatValue(values)...}); }

    const Language currLanguage;

private:
    bool isZoo = false;
};
