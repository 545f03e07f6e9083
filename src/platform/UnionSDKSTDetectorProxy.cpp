/*
 * Adds the current stage's number and the count of active stages to an event before UnionSDK gets
 * it.
 */
#include "platform/UnionSDKSTDetectorProxy.h"

#include <nlohmann/json.hpp>

#include "config/bath/bath_sceneConfig.h"
#include "shell/GlobalDataManager.h"

int UnionSDKSTDetectorProxy::Max_Play_ID() {
    // Counted on the first call and kept for the rest of the run.
    static const int count = [] {
        int active = 0;
        for (const auto& [key, cell] : bath_sceneConfig::getInstace().AllData) active += cell.active == 1;
        return active;
    }();
    return count;
}

void UnionSDKSTDetectorProxy::DetectorNormalReport(const std::string& evtName) {
    UnionSDK::DetectorReport(evtName, {{"play_id", BathPlayer().sceneID}, {"max_play_id", Max_Play_ID()}});
}
