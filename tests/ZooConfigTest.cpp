#include <gtest/gtest.h>

#include "config/bath/globalConfig.h"
#include "config/bath/resourceConfig.h"
#include "config/zoo/animalatlasConfig.h"
#include "config/zoo/animalupConfig.h"
#include "config/zoo/BubbleConfig.h"
#include "config/zoo/buildupConfig.h"
#include "config/zoo/exitgateConfig.h"
#include "config/zoo/gamechapterConfig.h"
#include "config/zoo/groupConfig.h"
#include "config/zoo/guideConfig.h"
#include "config/zoo/itemConfig.h"
#include "config/zoo/missionConfig.h"
#include "config/zoo/moneyConfig.h"
#include "config/zoo/monitorConfig.h"
#include "config/zoo/npcactionConfig.h"
#include "config/zoo/parkingConfig.h"
#include "config/zoo/pathConfig.h"
#include "config/zoo/sceneaddvisitorConfig.h"
#include "config/zoo/sceneConfig.h"
#include "config/zoo/shopConfig.h"
#include "config/zoo/skillConfig.h"
#include "config/zoo/stagecoefficientConfig.h"
#include "config/zoo/studyConfig.h"
#include "config/zoo/studyexplainConfig.h"
#include "config/zoo/taskConfig.h"
#include "config/zoo/ticketConfig.h"

namespace {
template <class Config>
int Rows() {
    return Config::getInstace().RowNum;
}
}  // namespace

TEST(ZooConfig, EveryTableIsWhole) {
    struct {
        int (*rows)();
        int expected;
    } cases[] = {
        {Rows<animalatlasConfig>, 38}, {Rows<animalupConfig>, 95},
        {Rows<BubbleConfig>, 6},       {Rows<buildupConfig>, 22},
        {Rows<exitgateConfig>, 8},     {Rows<gamechapterConfig>, 5},
        {Rows<groupConfig>, 8},        {Rows<guideConfig>, 10},
        {Rows<itemConfig>, 215},       {Rows<missionConfig>, 10},
        {Rows<moneyConfig>, 5},        {Rows<monitorConfig>, 38},
        {Rows<npcactionConfig>, 4},    {Rows<parkingConfig>, 20},
        {Rows<pathConfig>, 106},       {Rows<sceneaddvisitorConfig>, 2},
        {Rows<sceneConfig>, 25},       {Rows<shopConfig>, 5},
        {Rows<skillConfig>, 20},       {Rows<stagecoefficientConfig>, 61},
        {Rows<studyConfig>, 105},      {Rows<studyexplainConfig>, 10},
        {Rows<taskConfig>, 537},       {Rows<ticketConfig>, 160},
    };
    for (const auto& c : cases) EXPECT_EQ(c.rows(), c.expected);
}
