#pragma once
#include "config/ConfigSettings.h"
#include "engine/Fields.h"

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

    FIELDS(bath_globalConfig, offline_addpeople_number, offline_addpeople_frequency, quickmoney_cdtime,
           quickmoney1_probability, quickmoney1_time, quickmoney2_probability, quickmoney2_time,
           quickmoney3_probability, quickmoney3_time, offlinemoney_maxtime, offlinemoney_moneybase,
           Vendingmachine_money, Vendingmachine_fristmoney, Vendingmachine_cd, Vendingmachine_moneynumber, Version,
           buff2x_timemax, buff2x_diamond, buff2x_diamondcd, BathHouse_Digit, speed_cdtime, exp_orgScale, exp_maxScale,
           exp_animDuration, exp_expDuration, exp_offsetY, TaskTrigerRank, spin_maxcount, spin_cdtime, comment_reward,
           color_day, color_evening, color_night, color_time, keliuliangtime, keliuliangpercent, daily_diamond_open,
           daily_diamond_number, daily_diamond_multiple, daily_diamond_probability1, daily_diamond_probability2,
           daily_diamond_probability3, daily_diamond_probability4, daily_diamond_probability5, versioncode, chest_bg1,
           chest_bg2, chest_bg3, chest_bg4)
};
