#include <gtest/gtest.h>

#include "config/bath/bath_buffConfig.h"
#include "config/bath/bath_buildinfoConfig.h"
#include "config/bath/bath_buildupConfig.h"
#include "config/bath/bath_casherConfig.h"
#include "config/bath/bath_globalConfig.h"
#include "config/bath/bath_houseConfig.h"
#include "config/bath/bath_passengersConfig.h"
#include "config/bath/bath_publish_globalConfig.h"
#include "config/bath/bath_scenebuildConfig.h"
#include "config/bath/bath_sceneConfig.h"
#include "config/bath/buffConfig.h"
#include "config/bath/changeclothConfig.h"
#include "config/bath/globalConfig.h"
#include "config/bath/resourceConfig.h"

TEST(Config, TablesAreWhole) {
    EXPECT_EQ(bath_buffConfig::getInstace().RowNum, 4);
    EXPECT_EQ(bath_buildinfoConfig::getInstace().RowNum, 264);
    EXPECT_EQ(bath_buildupConfig::getInstace().RowNum, 11);
    EXPECT_EQ(bath_casherConfig::getInstace().RowNum, 8);
    EXPECT_EQ(bath_houseConfig::getInstace().RowNum, 50);
    EXPECT_EQ(bath_passengersConfig::getInstace().RowNum, 1);
    EXPECT_EQ(bath_sceneConfig::getInstace().RowNum, 7);
    EXPECT_EQ(bath_scenebuildConfig::getInstace().RowNum, 57);
    EXPECT_EQ(buffConfig::getInstace().RowNum, 15);
    EXPECT_EQ(changeclothConfig::getInstace().RowNum, 24);
    EXPECT_EQ(resourceConfig::getInstace().RowNum, 443);
    EXPECT_EQ(bath_globalConfig::getInstace().daily_diamond_number, 30);
    EXPECT_EQ(bath_publish_globalConfig::getInstace().AD_TDUNION_ON, 1);
    EXPECT_EQ(globalConfig::getInstace().SceneForward, (std::vector<float>{-1, 0, 0}));
}
