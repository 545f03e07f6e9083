#pragma once
#include "camera/SceneTap.h"
#include "framework/TickBase.h"

class BathSceneClickTag;

// Finds out which building was tapped, and says so on the message bus. The game's frame owns it and ticks it during a
// pause too.
class BathSceneClick : public TickBase {
public:
    void Tick(int deltaTimeMS) override;

private:
    void OnTap(const BathSceneClickTag* tag) const;
    static void OnCliked(const BathSceneClickTag& tag);

    SceneTap tap;
};
