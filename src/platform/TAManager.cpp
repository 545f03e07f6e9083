/*
 * Reports how the player gets on. An event goes through TADot to two receivers, the analytics sink
 * and the advert SDK's detector, while user properties go to the sink alone. A first start reports
 * game_start_first and then takes the path of an ordinary start: login, game_start and two
 * detector events.
 */
#include "platform/TAManager.h"

#include <fmt/format.h>

#include "engine/Platform.h"
#include "platform/AnalyticsSink.h"
#include "platform/PublishManager.h"
#include "platform/UnionSDKSTDetectorProxy.h"
#include "shell/GlobalDataManager.h"

void TAManager::Start() {
    AnalyticsSink& sink = AnalyticsSink::Get();
    sink.Identify(Platform::DeviceId());
    sink.Track("ta_app_install", Properties::object());
    // The date sent is one day ahead of the clock.
    sink.SetSuperProperties({{"super_date", DateText(Clock::Now() + Clock::ticksPerDay)}});
}

void TAManager::TARegist() {
    TADot(Bath_TaEventNameEnumConfig::game_start_first, {{"RegistTime", DateText(Clock::Now())}});
    TALogin();
}

void TAManager::TALogin() {
    AnalyticsSink::Get().Login(Platform::DeviceId());
    TAGameTime();
}

void TAManager::TAGameTime() {
    TADot(Bath_TaEventNameEnumConfig::game_start);
    UnionSDKSTDetectorProxy::DetectorNormalReport(UnionSDKSTDetectorEventName::gt_log_in);
    UnionSDKSTDetectorProxy::DetectorNormalReport(UnionSDKSTDetectorEventName::gt_init_info);
}

void TAManager::TAUserSet() {
    Properties properties = Properties::object();
    BathStageData& stage = BathPlayer().GetBathStageData();
    for (const BathServiceData& service : stage.GetServiceList()) {
        const std::string key = fmt::format("bathScene{}_service{}", stage.sceneID, service.buildingID);
        // The first service with a given building wins. Levels 2, 5 and 1 of building 3 in scene 1
        // become bathScene1_service3 = 2_5_1.
        if (!properties.contains(key))
            properties[key] = fmt::format("{}_{}_{}", service.inComeLv, service.numServiceLv, service.cdLv);
    }
    properties["Channel"] = PublishManager::GetInstance().ChannelName();
    TAUserSet(properties);
}

void TAManager::TAUserSet(const Properties& properties) { AnalyticsSink::Get().UserSet(properties); }

void TAManager::TADot(const std::string& eventName, std::initializer_list<Property> properties) {
    Properties all = Properties::object();
    // Visiting keeps the type, so a number stays a number in the JSON; a name given twice keeps
    // its last value.
    for (const Property& property : properties)
        std::visit([&](const auto& value) { all[property.name] = value; }, property.value);
    AnalyticsSink::Get().Track(eventName, all);
    UnionSDKSTDetectorProxy::DetectorReport(eventName, all);
}
