#pragma once
#include <set>

// The moments that the tutorial waits for; each happens once in a run.
struct BathLogicToGuide {
    bool isTraceEnterBathCenter = false;
    bool isTraceInBathPool = false;
    bool isTraceInServiceHold = false;
    bool isTraceServiceFinish = false;
    bool isTraceChangeCloth = false;
    bool isFinishTrace = false;
    bool isSendArriveBathHouse = false;
    bool isSendArriveService = false;
    bool isSendLevelBathPool = false;
    bool isSendArriveBathPool = false;
    bool isSendBeginCheckOut = false;
    bool isSendFinishCheckOut = false;
    bool isSendCreateService = false;
    bool isSendCreateScene = false;
    std::set<int> reports;  // what the tutorial was told
};
