#pragma once
#include "config/ConfigSettings.h"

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

    template <class V>
    static void Fields(V& v) {
        v("PangoliniosSlotID", &serviceConfig::PangoliniosSlotID);
        v("TD_UNION_IOS_Noraml_APP_KEY", &serviceConfig::TD_UNION_IOS_Noraml_APP_KEY);
        v("TD_UNION_IOS_Noraml_REWARD", &serviceConfig::TD_UNION_IOS_Noraml_REWARD);
        v("TD_UNION_IOS_Noraml_Splash", &serviceConfig::TD_UNION_IOS_Noraml_Splash);
        v("TD_UNION_Android_Noraml_APP_KEY", &serviceConfig::TD_UNION_Android_Noraml_APP_KEY);
        v("TD_UNION_Android_Noraml_REWARD", &serviceConfig::TD_UNION_Android_Noraml_REWARD);
        v("TD_UNION_Android_Noraml_Splash", &serviceConfig::TD_UNION_Android_Noraml_Splash);
        v("TD_UNION_Android_TT_APP_KEY", &serviceConfig::TD_UNION_Android_TT_APP_KEY);
        v("TD_UNION_Android_TT_REWARD", &serviceConfig::TD_UNION_Android_TT_REWARD);
        v("TD_UNION_Android_TT_Splash", &serviceConfig::TD_UNION_Android_TT_Splash);
        v("TD_UNION_Android_CloudTest_APP_KEY", &serviceConfig::TD_UNION_Android_CloudTest_APP_KEY);
        v("TD_UNION_Android_CloudTest_REWARD", &serviceConfig::TD_UNION_Android_CloudTest_REWARD);
        v("TD_UNION_Android_CloudTest_Splash", &serviceConfig::TD_UNION_Android_CloudTest_Splash);
        v("ServiceHost", &serviceConfig::ServiceHost);
        v("SigningSecret", &serviceConfig::SigningSecret);
        v("HttpTestUrl", &serviceConfig::HttpTestUrl);
    }
};
