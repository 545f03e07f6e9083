#pragma once
#include "config/ConfigSettings.h"
#include "engine/Fields.h"

// Which services the program is built with: 1 on, 0 off.
struct bath_publish_globalConfig : ConfigSettings<bath_publish_globalConfig> {
    static constexpr std::string_view Name = "bath_publish_globalConfig";

    int REYUN_ON = 0;       // attribution service
    int AD_CSC_ON = 0;      // second advert network
    int AD_TDUNION_ON = 0;  // the advert network
    int TestModel = 0;
    int PublishChannel = 0;

    FIELDS(bath_publish_globalConfig, REYUN_ON, AD_CSC_ON, AD_TDUNION_ON, TestModel, PublishChannel)
};
