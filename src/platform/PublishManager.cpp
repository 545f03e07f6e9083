/*
 * Reads the channel and the test flag from a table in Init, then picks the advert ids of that
 * channel from the service config. Until Init has run, the channel is TD_IOS. The three getters
 * share one chooser and differ just in the config fields they name.
 */
#include "platform/PublishManager.h"

#include "config/bath/serviceConfig.h"
#include "engine/Log.h"
#include "framework/ResourceManager.h"

void PublishManager::Init() {
    const Value* table = ResourceManager::GetInstance().LoadObject("publishTable");
    if (!table) Log::Error("publishTable is missing: channel 1, no test build");
    // The number becomes the enumerator at that position, so their order is part of the table's
    // format: 1 is TD_ANDROID, 2 is TAPTAP_ANDROID.
    publishChannel = EPublishChannel(table ? (*table)["PublishChannel"].Int(1) : 1);
    isTestModel = table && (*table)["TestModel"].Bool();
    Log::Message("PublishManager publishChannel = {}", ChannelName());
}

const char* PublishManager::ChannelName() const {
    switch (publishChannel) {
        case EPublishChannel::TD_ANDROID:
            return "TD_ANDROID";
        case EPublishChannel::TAPTAP_ANDROID:
            return "TAPTAP_ANDROID";
        case EPublishChannel::CLOUDTEST_ANDROID:
            return "CLOUDTEST_ANDROID";
        default:
            return "TD_IOS";
    }
}

namespace {
using Id = std::string serviceConfig::*;
// The ids come as pointers to members, so that one set of comparisons serves the app key, the
// reward and the splash.
const std::string& ByChannel(PublishManager::EPublishChannel channel, Id normal, Id tapTap, Id cloudTest) {
    const serviceConfig& ids = serviceConfig::getInstace();
    if (channel == PublishManager::EPublishChannel::TD_ANDROID) return ids.*normal;
    return channel == PublishManager::EPublishChannel::TAPTAP_ANDROID ? ids.*tapTap : ids.*cloudTest;
}
}  // namespace

const std::string& PublishManager::Get_TD_UNION_APP_KEY() const {
    return ByChannel(publishChannel, &serviceConfig::TD_UNION_Android_Noraml_APP_KEY,
                     &serviceConfig::TD_UNION_Android_TT_APP_KEY, &serviceConfig::TD_UNION_Android_CloudTest_APP_KEY);
}
const std::string& PublishManager::Get_TD_UNION_REWARD() const {
    return ByChannel(publishChannel, &serviceConfig::TD_UNION_Android_Noraml_REWARD,
                     &serviceConfig::TD_UNION_Android_TT_REWARD, &serviceConfig::TD_UNION_Android_CloudTest_REWARD);
}
const std::string& PublishManager::Get_TD_UNION_Splash() const {
    return ByChannel(publishChannel, &serviceConfig::TD_UNION_Android_Noraml_Splash,
                     &serviceConfig::TD_UNION_Android_TT_Splash, &serviceConfig::TD_UNION_Android_CloudTest_Splash);
}
