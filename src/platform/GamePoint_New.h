#pragma once
#include "config/bath/TAEventConfig.h"
#include "platform/Properties.h"

// The events of the zoo game. Each takes its properties from its row of the event table and fills in the values.
class GamePoint_New {
public:
    static void GamePoint_GuidaStep(int step);
    static void GamePoint_newanimal_buy(int animelID, int level);
    static void GamePoint_newbuild_levelup(int build_id, int build_stage_level, int build_level);
    static void GamePoint_gold_draw(int draw_id, int draw_number);
    static void GamePoint_study_levelup(int study_level);
    static void GamePoint_skill_levelup(int skill_id, int skill_level);
    static void GamePoint_task_reward(int task_id);

    // Adverts of the kinds 4 (time away), 5 (free gifts) and 6 (hearts); others are not told. `watched`: how many of
    // the kind the player has seen.
    static void GamePoint_AD_Start(int adTagFM, int watched);
    static void GamePoint_AD_Finish(int adTagFM, int watched);

    // The properties of a row whose values are filled in, in order. An empty value is left out.
    static Properties Fill(TAEventCell cell, const std::vector<std::string>& values);
};
