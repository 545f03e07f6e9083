#pragma once
#include "config/ConfigSettings.h"

// Single settings of the bath house.
struct bath_globalConfig : ConfigSettings<bath_globalConfig> {
    static constexpr std::string_view Name = "bath_globalConfig";

    float offline_addpeople_number = 0;   // start-up crowd as a share of the places
    int offline_addpeople_frequency = 0;  // customers of that crowd in a second
    int quickmoney_cdtime = 0;            // seconds
    float quickmoney1_probability = 0;
    int quickmoney1_time = 0;
    float quickmoney2_probability = 0;
    int quickmoney2_time = 0;
    float quickmoney3_probability = 0;
    int quickmoney3_time = 0;
    int offlinemoney_maxtime = 0;        // seconds of absence that count
    float offlinemoney_moneybase = 0;    // share of the income that counts
    std::string Vendingmachine_money;    // object that shows the waiting coins
    int Vendingmachine_fristmoney = 0;   // seconds before the first collection ever
    int Vendingmachine_cd = 0;           // seconds
    int Vendingmachine_moneynumber = 0;  // the reward in seconds of income
    std::string Version;
    int buff2x_timemax = 0;  // seconds
    int buff2x_diamond = 0;
    int buff2x_diamondcd = 0;                  // seconds
    std::vector<std::string> BathHouse_Digit;  // the counter's digits, lowest first
    int speed_cdtime = 0;                      // seconds
    float exp_orgScale = 0;                    // bubble over a customer
    float exp_maxScale = 0;
    float exp_animDuration = 0;
    float exp_expDuration = 0;
    float exp_offsetY = 0;
    std::vector<int> TaskTrigerRank;  // tasks that ask for a rating
    int spin_maxcount = 0;            // spins in a day
    int spin_cdtime = 0;              // seconds
    int comment_reward = 0;           // diamonds
    std::string color_day;            // these three are not read: engine/draw/Mood.h has the light of each time of day
    std::string color_evening;
    std::string color_night;
    int color_time = 0;           // seconds between two tints
    int keliuliangtime = 0;       // seconds
    float keliuliangpercent = 0;  // the offer shows below this share of taken places
    int daily_diamond_open = 0;   // the building that opens the daily diamonds
    int daily_diamond_number = 0;
    int daily_diamond_multiple = 0;
    int daily_diamond_probability1 = 0;
    float daily_diamond_probability2 = 0;  // chance after one success
    float daily_diamond_probability3 = 0;
    float daily_diamond_probability4 = 0;
    int daily_diamond_probability5 = 0;
    int versioncode = 0;
    std::string chest_bg1;  // behind a card of the first decoration
    std::string chest_bg2;
    std::string chest_bg3;
    std::string chest_bg4;

    template <class V>
    static void Fields(V& v) {
        v("offline_addpeople_number", &bath_globalConfig::offline_addpeople_number);
        v("offline_addpeople_frequency", &bath_globalConfig::offline_addpeople_frequency);
        v("quickmoney_cdtime", &bath_globalConfig::quickmoney_cdtime);
        v("quickmoney1_probability", &bath_globalConfig::quickmoney1_probability);
        v("quickmoney1_time", &bath_globalConfig::quickmoney1_time);
        v("quickmoney2_probability", &bath_globalConfig::quickmoney2_probability);
        v("quickmoney2_time", &bath_globalConfig::quickmoney2_time);
        v("quickmoney3_probability", &bath_globalConfig::quickmoney3_probability);
        v("quickmoney3_time", &bath_globalConfig::quickmoney3_time);
        v("offlinemoney_maxtime", &bath_globalConfig::offlinemoney_maxtime);
        v("offlinemoney_moneybase", &bath_globalConfig::offlinemoney_moneybase);
        v("Vendingmachine_money", &bath_globalConfig::Vendingmachine_money);
        v("Vendingmachine_fristmoney", &bath_globalConfig::Vendingmachine_fristmoney);
        v("Vendingmachine_cd", &bath_globalConfig::Vendingmachine_cd);
        v("Vendingmachine_moneynumber", &bath_globalConfig::Vendingmachine_moneynumber);
        v("Version", &bath_globalConfig::Version);
        v("buff2x_timemax", &bath_globalConfig::buff2x_timemax);
        v("buff2x_diamond", &bath_globalConfig::buff2x_diamond);
        v("buff2x_diamondcd", &bath_globalConfig::buff2x_diamondcd);
        v("BathHouse_Digit", &bath_globalConfig::BathHouse_Digit);
        v("speed_cdtime", &bath_globalConfig::speed_cdtime);
        v("exp_orgScale", &bath_globalConfig::exp_orgScale);
        v("exp_maxScale", &bath_globalConfig::exp_maxScale);
        v("exp_animDuration", &bath_globalConfig::exp_animDuration);
        v("exp_expDuration", &bath_globalConfig::exp_expDuration);
        v("exp_offsetY", &bath_globalConfig::exp_offsetY);
        v("TaskTrigerRank", &bath_globalConfig::TaskTrigerRank);
        v("spin_maxcount", &bath_globalConfig::spin_maxcount);
        v("spin_cdtime", &bath_globalConfig::spin_cdtime);
        v("comment_reward", &bath_globalConfig::comment_reward);
        v("color_day", &bath_globalConfig::color_day);
        v("color_evening", &bath_globalConfig::color_evening);
        v("color_night", &bath_globalConfig::color_night);
        v("color_time", &bath_globalConfig::color_time);
        v("keliuliangtime", &bath_globalConfig::keliuliangtime);
        v("keliuliangpercent", &bath_globalConfig::keliuliangpercent);
        v("daily_diamond_open", &bath_globalConfig::daily_diamond_open);
        v("daily_diamond_number", &bath_globalConfig::daily_diamond_number);
        v("daily_diamond_multiple", &bath_globalConfig::daily_diamond_multiple);
        v("daily_diamond_probability1", &bath_globalConfig::daily_diamond_probability1);
        v("daily_diamond_probability2", &bath_globalConfig::daily_diamond_probability2);
        v("daily_diamond_probability3", &bath_globalConfig::daily_diamond_probability3);
        v("daily_diamond_probability4", &bath_globalConfig::daily_diamond_probability4);
        v("daily_diamond_probability5", &bath_globalConfig::daily_diamond_probability5);
        v("versioncode", &bath_globalConfig::versioncode);
        v("chest_bg1", &bath_globalConfig::chest_bg1);
        v("chest_bg2", &bath_globalConfig::chest_bg2);
        v("chest_bg3", &bath_globalConfig::chest_bg3);
        v("chest_bg4", &bath_globalConfig::chest_bg4);
    }
};
