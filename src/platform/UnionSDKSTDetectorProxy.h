#pragma once
#include "platform/UnionSDK.h"

// Milestones of the game and its adverts, told to the advert network.
namespace UnionSDKSTDetectorEventName {
inline constexpr const char* gt_log_in = "gt_log_in";
inline constexpr const char* gt_init_info = "gt_init_info";
inline constexpr const char* gt_ad_request = "gt_ad_request";
inline constexpr const char* gt_ad_send = "gt_ad_send";
inline constexpr const char* gt_ad_button_show = "gt_ad_button_show";
inline constexpr const char* gt_ad_button_click = "gt_ad_button_click";
inline constexpr const char* gt_ad_show = "gt_ad_show";
inline constexpr const char* gt_ad_show_end = "gt_ad_show_end";
}  // namespace UnionSDKSTDetectorEventName

namespace UnionSDKSTDetectorProxy {
void DetectorNormalReport(const std::string& evtName);  // with the stage that is played and the last one
inline void DetectorReport(const std::string& evtName, const Properties& properties) {
    UnionSDK::DetectorReport(evtName, properties);
}
int Max_Play_ID();
}  // namespace UnionSDKSTDetectorProxy
