#pragma once
#include <vector>

#include "engine/Component.h"
#include "engine/Fields.h"
#include "engine/Vec.h"

// A point as a record.
struct POS {
    float x = 0, y = 0, z = 0;
    FIELDS(POS, x, y, z)
};

// What an asset can hold, for those who try out how assets are written: a number, a point and a list of records.
class TestScriptObj : public Component {
public:
    int ival = 0;
    Vec3 vVal{0};
    std::vector<POS> lvVal;
    FIELDS(TestScriptObj, ival, vVal, lvVal)
};
