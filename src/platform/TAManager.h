#pragma once
#include "engine/Component.h"
#include "platform/Properties.h"

// Tells the analytics service how players get on. The service here is a file of the player's own, and off by default.
class TAManager : public Component {
public:
    void Start() override;

    static void TARegist();   // the first start ever
    static void TALogin();    // every start
    static void TAUserSet();  // the levels of the stage
    static void TAUserSet(const Properties& properties);
    static void TADot(const std::string& eventName, const Properties& properties = Properties::object());

private:
    static void TAGameTime();
};
