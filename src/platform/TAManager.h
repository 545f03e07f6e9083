#pragma once
#include <initializer_list>
#include <variant>

#include "config/bath/Bath_TaEventNameEnumConfig.h"
#include "engine/Component.h"
#include "platform/Properties.h"

// Tells the analytics service how players get on. The service here is a file of the player's own, and off by default.
class TAManager : public Component {
public:
    struct Property {
        const char* name;
        std::variant<int, std::string> value;
    };

    void Start() override;

    static void TARegist();   // the first start ever
    static void TALogin();    // every start
    static void TAUserSet();  // the levels of the stage
    static void TAUserSet(const Properties& properties);
    static void TADot(const std::string& eventName, std::initializer_list<Property> properties = {});
    static void TADot(Bath_TaEventNameEnumConfig event, std::initializer_list<Property> properties = {}) {
        TADot(std::string(EventName(event)), properties);
    }

private:
    static void TAGameTime();
};
