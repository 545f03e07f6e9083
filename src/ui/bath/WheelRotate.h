#pragma once
#include <functional>
#include <vector>

#include "engine/Component.h"
#include "engine/Fields.h"
#include "engine/Vec.h"

// Turns the lucky wheel: a few rounds along its curve, then it rests at the angle asked for. A peg between each two
// prizes is heard.
class WheelRotate final : public Component {
public:
    std::vector<Vec2> curve;  // how far it is at which time, both from 0 to 1
    float time = 3;           // seconds
    FIELDS(WheelRotate, curve, time)

    void TurnTo(int target, std::function<void()> callback);  // degrees
    void Finish();                                            // at once
    bool IsTurning() const { return isRotate; }
    void Update() override;

private:
    float Progress(float part) const;
    void SetAngle(float angle);

    int targetInt = 270, firstZ = 0, lastPeg = 0;
    bool isRotate = false;
    float curTime = 0;
    std::function<void()> callback;
};
