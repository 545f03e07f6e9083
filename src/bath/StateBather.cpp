#include "bath/StateBather.h"

#include "camera/EasyCameraTrace.h"
#include "engine/Log.h"
#include "shell/GlobalDataManager.h"

// The exchange sets the flag and returns its old value, so only the first call for a given moment
// yields true.
bool StateBather::FirstTime(bool BathLogicToGuide::*moment) {
    return !std::exchange(GlobalData().bathLogicToGuide.*moment, true);
}

void StateBather::BecomeTraced(int number) const {
    Log::Message("SetTraceEntity {}", number);
    if (EasyCameraTrace* trace = EasyCameraTrace::GetInstance()) trace->SetTraceEntity(&bather);
}
