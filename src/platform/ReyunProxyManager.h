#pragma once
#include <string>

#include "framework/Singleton.h"

// The attribution service, which this build does not carry: every call is accepted and does nothing.
class ReyunProxyManager : public SingletonComponent<ReyunProxyManager> {
public:
    void Init() {}
    void Register() {}
    void Login() {}
    void SetTrackAdShow(const std::string& /*adPlatform*/, const std::string& /*adId*/, bool /*playSuccess*/) {}
    void SetTrackAdClick(const std::string& /*adPlatform*/, const std::string& /*adId*/) {}
};
