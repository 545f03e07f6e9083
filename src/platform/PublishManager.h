#pragma once
#include <string>

#include "framework/Singleton.h"

// Where this build is published, and the advert ids that go with it.
class PublishManager : public Singleton<PublishManager> {
public:
    enum class EPublishChannel { TD_IOS, TD_ANDROID, TAPTAP_ANDROID, CLOUDTEST_ANDROID };
    EPublishChannel publishChannel = EPublishChannel::TD_IOS;
    bool isTestModel = false;  // adverts reward at once

    void Init();
    const std::string& Get_TD_UNION_REWARD() const;
    const std::string& Get_TD_UNION_Splash() const;
    const char* ChannelName() const;

    // Nobody calls these yet.
    const std::string& Get_TD_UNION_APP_KEY() const;
};
