/*
 * Checks the texts that the game shows, from the tables they are kept in to the filled-in result.
 * The helpers are templates over a table's class and walk through all its rows, so a mistake is
 * reported with the key of its row. The first tests read the game's real tables and fail when a
 * text is missing or broken; the others check how a language is chosen, how the zoo's texts take
 * over, and how places and numbers are written.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <regex>

#include "config/bath/bath_buildinfoConfig.h"
#include "config/bath/bath_buildupConfig.h"
#include "config/bath/bath_casherConfig.h"
#include "config/bath/bath_chestConfig.h"
#include "config/bath/bath_decorateConfig.h"
#include "config/bath/bath_guideConfig.h"
#include "config/bath/bath_noticeConfig.h"
#include "config/bath/bath_sceneConfig.h"
#include "config/bath/bath_superupgradeConfig.h"
#include "config/bath/bath_taskConfig.h"
#include "config/text/own_translateConfig.h"
#include "config/text/zoo_translateConfig.h"
#include "engine/Platform.h"
#include "shell/I18N.h"

namespace {
// Collects the places of a text, such as {0} or {1:N2}, with their braces. They are sorted because
// a translation may need another order: "{1} of {0}" and "{0}: {1}" give the same list. A place
// that is used twice is listed twice, so losing one of them shows.
std::vector<std::string> Places(const std::string& text) {
    static const std::regex place("\\{[^}]*\\}");
    std::vector<std::string> places(std::sregex_token_iterator(text.begin(), text.end(), place), {});
    std::ranges::sort(places);
    return places;
}

// What is left when the colour spans are taken away; a broken span leaves its "<" behind.
std::string WithoutSpans(const std::string& text) {
    // A span needs six or eight hex digits and a text without "<", so spans within spans don't
    // match. "<color=#ff0000>5</color>" becomes "5", as $2 is the text between the tags; with five
    // digits it stays as it is.
    static const std::regex span("<color=#([0-9a-fA-F]{6}|[0-9a-fA-F]{8})>([^<]+)</color>");
    return std::regex_replace(text, span, "$2");
}

// Columns that name texts; an empty cell names none.
template <class Config, class... Columns>
void ExpectTexts(Columns... columns) {
    // One language is enough here: a row holds all three, and ExpectWholeTexts checks that none of
    // them is empty.
    const I18N texts(Language::English);
    // The columns are pointers to members, and the inner loop goes over the fields they select in
    // this row, one or more for each table.
    for (const auto& [key, cell] : Config::getInstace().AllData)
        for (const std::string* text : {&(cell.*columns)...})
            EXPECT_TRUE(text->empty() || !texts.GetL10N(*text).empty())
                << Config::Name << ", row " << key << ": " << *text;
}

template <class Config>
void ExpectWholeTexts() {
    // The text in zh_CN is the measure: the other languages must have the same places, or a value
    // would be lost or a place would stay unfilled on the screen.
    for (const auto& [key, cell] : Config::getInstace().AllData)
        for (const std::string* text : {&cell.zh_CN, &cell.zh_TW, &cell.en_US}) {
            EXPECT_FALSE(text->empty()) << key;
            EXPECT_EQ(Places(*text), Places(cell.zh_CN)) << key;
            // Whatever is left of "<", ">" or a line break after the whole spans are gone counts
            // as a broken text.
            EXPECT_EQ(WithoutSpans(*text).find_first_of("<>\n"), text->npos) << key << ": " << *text;
        }
}
}  // namespace

TEST(Text, EveryTextIsWholeInEveryLanguage) {
    // The fixed number shows when rows get lost in loading; it has to be changed together with the
    // table.
    EXPECT_EQ(translateConfig::getInstace().RowNum, 1026);
    ExpectWholeTexts<translateConfig>();
    ExpectWholeTexts<own_translateConfig>();
    ExpectWholeTexts<zoo_translateConfig>();
}

TEST(Text, TablesNameTextsThatExist) {
    ExpectTexts<bath_buildupConfig>(&bath_buildupCell::buildname);
    ExpectTexts<bath_buildinfoConfig>(&bath_buildinfoCell::name, &bath_buildinfoCell::info);
    ExpectTexts<bath_casherConfig>(&bath_casherCell::name);
    ExpectTexts<bath_sceneConfig>(&bath_sceneCell::scenename, &bath_sceneCell::sceneinfo);
    ExpectTexts<bath_decorateConfig>(&bath_decorateCell::decoratename, &bath_decorateCell::decorateinfo);
    ExpectTexts<bath_superupgradeConfig>(&bath_superupgradeCell::name, &bath_superupgradeCell::tips);
    ExpectTexts<bath_taskConfig>(&bath_taskCell::title, &bath_taskCell::tips);
    ExpectTexts<bath_guideConfig>(&bath_guideCell::guidetext);
    ExpectTexts<bath_chestConfig>(&bath_chestCell::chestname);
    ExpectTexts<bath_noticeConfig>(&bath_noticeCell::tips);
}

TEST(Text, LanguageOfTheRun) {
    const std::string key = "quit_yes";
    const translateCell& text = *own_translateConfig::getInstace().getCell(key);
    struct Case {
        // The player's own choice, empty when there is none. When it is there, the system's
        // language has no say.
        std::optional<int> own;
        int system;
        const std::string& text;
    };
    // As the system's language 6 and 40 lead to zh_CN, 41 to zh_TW and 14 to English. An own
    // choice of 15 or 2 gives English even on a system with 40, so it doesn't fall back to the
    // system's language.
    for (const Case& c :
         {Case{{}, 6, text.zh_CN}, Case{{}, 40, text.zh_CN}, Case{{}, 41, text.zh_TW}, Case{{}, 14, text.en_US},
          Case{6, 10, text.zh_CN}, Case{41, 10, text.zh_TW}, Case{15, 40, text.en_US}, Case{2, 40, text.en_US}}) {
        I18N texts(I18N::ChooseLanguage(c.own, c.system));
        EXPECT_EQ(texts.GetL10N(key), c.text) << c.own.value_or(-1) << ", " << c.system;
    }
}

TEST(Text, LocalesOfChinese) {
    struct Case {
        const char* locale;
        Language language;
    };
    // The script goes before the region: zh_Hans_HK is not traditional although zh_HK is, and
    // zh_Hant_SG is traditional because of Hant. What follows the dot doesn't matter.
    for (const Case& c : {Case{"zh", Language::Chinese}, Case{"zh_CN.UTF-8", Language::ChineseSimplified},
                          Case{"zh_Hans_HK", Language::Chinese}, Case{"zh_TW.UTF-8", Language::ChineseTraditional},
                          Case{"zh_HK", Language::ChineseTraditional}, Case{"zh_MO", Language::ChineseTraditional},
                          Case{"zh_Hant_SG.UTF-8", Language::ChineseTraditional}}) {
        Platform::SetLanguage(c.locale);
        EXPECT_EQ(Language(Platform::SystemLanguage()), c.language) << c.locale;
    }
    // Platform keeps the locale beyond this test, so the last one of the table must not stay set.
    Platform::SetLanguage("");
}

TEST(Text, PlacesAreFilled) {
    // The form N2 turns 2.5 into 2.50 but leaves a value that is already a text, such as 12.34K,
    // alone.
    EXPECT_EQ(FormatText("{0:N2} of {1:N2} after {2} min", {2.5f, "12.34K", 90}), "2.50 of 12.34K after 90 min");
    // {2} has no value among the two given and {x} is not a number; both stay in the text as they
    // are.
    EXPECT_EQ(FormatText("{1}{0} {2} {x}", {1, "a"}), "a1 {2} {x}");
    EXPECT_EQ(I18N(Language::English).GetL10N("AD_Fail", 1), "");
}

TEST(Text, TheZooHasItsOwn) {
    I18N texts(Language::English);
    // Build_3 has a text in both tables, and they have to differ for this test to show anything.
    // These are copies, so they can be compared after the switch.
    const std::string room = texts.GetL10N("Build_3"), ours = texts.GetL10N("main_diamondbtn");
    EXPECT_EQ(texts.GetL10N("Ui_Text_123", 7), "");
    texts.AskZooTexts(true);
    const std::string pen = zoo_translateConfig::getInstace().getCell("Build_3")->en_US;
    EXPECT_NE(pen, room);
    EXPECT_EQ(texts.GetL10N("Build_3"), pen);
    // Only the filled-in 7 is looked for, so the wording of the text may change.
    EXPECT_NE(texts.GetL10N("Ui_Text_123", 7).find('7'), std::string::npos);
    EXPECT_EQ(texts.GetL10N("main_diamondbtn"), ours);
}

TEST(Text, NumbersInTheirForms) {
    struct Case {
        FormatValue value;
        const char* form;
        const char* text;
    };
    // Halves go away from zero: -1234.5 becomes -1,235 and 0.125 becomes 0.13. 2.675f is stored
    // slightly below 2.675 and still has to give 2.68, so a float counts as the short decimal it
    // is written as. Rounding 999.995 adds a digit and with it a separator, and -0.001 loses its
    // sign when nothing but zeros is left.
    for (const Case& c : {Case{1234567, "N2", "1,234,567.00"}, Case{-1234.5, "N0", "-1,235"},
                          Case{999.995, "N2", "1,000.00"}, Case{0.125, "f2", "0.13"}, Case{2.675f, "0.00", "2.68"},
                          Case{-0.001, "f2", "0.00"}, Case{7, "00", "07"}, Case{123, "00", "123"},
                          Case{0.3f * 100, "", "30"}, Case{0.0004f, "f2", "0.00"}, Case{"1.20K", "N2", "1.20K"}})
        EXPECT_EQ(c.value.ToText(c.form), c.text);
}
