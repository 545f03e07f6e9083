#pragma once
#include "config/ConfigSettings.h"
#include "engine/Fields.h"

// The accounts and addresses of outside services. A build for a store brings its own.
struct serviceConfig : ConfigSettings<serviceConfig> {
    static constexpr std::string_view Name = "serviceConfig";

    std::string PangoliniosSlotID;
    std::string TD_UNION_IOS_Noraml_APP_KEY;
    std::string TD_UNION_IOS_Noraml_REWARD;
    std::string TD_UNION_IOS_Noraml_Splash;
    std::string TD_UNION_Android_Noraml_APP_KEY;
    std::string TD_UNION_Android_Noraml_REWARD;
    std::string TD_UNION_Android_Noraml_Splash;
    std::string TD_UNION_Android_TT_APP_KEY;
    std::string TD_UNION_Android_TT_REWARD;
    std::string TD_UNION_Android_TT_Splash;
    std::string TD_UNION_Android_CloudTest_APP_KEY;
    std::string TD_UNION_Android_CloudTest_REWARD;
    std::string TD_UNION_Android_CloudTest_Splash;
    std::string ServiceHost;    // knows newer versions; without one no request gets there
    std::string SigningSecret;  // shared with that host; without one nothing is signed
    std::string HttpTestUrl;

    FIELDS(serviceConfig, PangoliniosSlotID, TD_UNION_IOS_Noraml_APP_KEY, TD_UNION_IOS_Noraml_REWARD,
           TD_UNION_IOS_Noraml_Splash, TD_UNION_Android_Noraml_APP_KEY, TD_UNION_Android_Noraml_REWARD,
           TD_UNION_Android_Noraml_Splash, TD_UNION_Android_TT_APP_KEY, TD_UNION_Android_TT_REWARD,
           TD_UNION_Android_TT_Splash, TD_UNION_Android_CloudTest_APP_KEY, TD_UNION_Android_CloudTest_REWARD,
           TD_UNION_Android_CloudTest_Splash, ServiceHost, SigningSecret, HttpTestUrl)
};
