#pragma once
#include <nlohmann/json.hpp>
#include <string>

#include "platform/Properties.h"

// The analytics service and the reports to the advert network: one JSON line for each call, into a file that the player
// names with an option. Nothing leaves the device.
class AnalyticsSink {
public:
    static AnalyticsSink& Get();
    void SetFile(std::string newPath);  // throws when it can't be written

    void Identify(const std::string& device) { Write("identify", device, Properties::object()); }
    void Login(const std::string& account) { Write("login", account, Properties::object()); }
    void Track(const std::string& eventName, const Properties& properties);
    void UserSet(const Properties& properties) { Write("user_set", "", properties); }
    void Report(const std::string& eventName, const std::string& json);  // to the advert network
    void SetSuperProperties(Properties properties) { superProperties = std::move(properties); }

private:
    void Write(const char* kind, const std::string& name, const Properties& properties) const;
    std::string path;
    Properties superProperties = Properties::object();
};
