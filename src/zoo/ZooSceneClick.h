#pragma once
#include "camera/SceneTap.h"
#include "config/zoo/BubbleConfig.h"
#include "engine/Component.h"
#include "framework/Const.h"
#include "framework/TickBase.h"

// Marks what can be tapped in the zoo: it sits beside the collider.
class ZooSceneClickTag : public Component {
public:
    ClickedType clickedType{};
    int littleZooID = Const::Invalid_Int;  // where it matters
    void Set(ClickedType newType, int newLittleZooID = Const::Invalid_Int) {
        clickedType = newType;
        littleZooID = newLittleZooID;
    }
};

// Finds out what was tapped, and says so on the message bus.
class ZooSceneClick : public TickBase {
public:
    void Tick(int deltaTimeMS) override;

private:
    SceneTap tap;
};
