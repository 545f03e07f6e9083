/*
 * Ticks sets of countdowns and calls back when one runs out. Adding starts the countdown but not
 * its set, which must be running itself for Tick to do anything.
 */
#include "framework/Countdowns.h"

IntCD* MultiIntCD::AddCD(int cdVal, Callback cdCallback) {
    cdCallbackDict.push_back({std::make_unique<IntCD>(cdVal), std::move(cdCallback)});
    IntCD* cd = cdCallbackDict.back().cd.get();
    cd->Run();
    return cd;
}

void MultiIntCD::Tick(int deltaTimeMS) {
    if (!CouldRun()) return;
    for (const Entry& entry : cdCallbackDict) {
        IntCD& cd = *entry.cd;
        cd.Tick(deltaTimeMS);
        if (!cd.IsRunning() || cd.cd >= 1) continue;
        cd.Stop();
        // Includes the overshoot: 1000 ms that ended at -6 gives 1006. The callback is a copy, as
        // it may change the list; for the same reason the loop ends after it.
        if (const Callback callback = entry.callback) callback(cd.org - cd.cd, cd);
        return;
    }
}

void MultiIntCD::Release() {
    for (const Entry& entry : cdCallbackDict) entry.cd->Stop();
    cdCallbackDict.clear();
}

IntCD* VoidParamIntCDs::AddCD(int cdVal, IVoidParam* voidParam, Callback cdCallback, Callback tickCallback) {
    // Slots are reused after Release, so a pointer returned earlier may then show another
    // countdown.
    if (count == CDs.size()) CDs.push_back(std::make_unique<VoidParamIntCD>());
    VoidParamIntCD& entry = *CDs[count++];
    entry.CD = IntCD(cdVal);
    entry.CD.Run();
    entry.cbParam = voidParam;
    entry.cb = std::move(cdCallback);
    entry.tickCB = std::move(tickCallback);
    return &entry.CD;
}

void VoidParamIntCDs::Tick(int deltaTimeMS) {
    if (!CouldRun()) return;
    // Reads `count` anew in each round, so Release within a callback ends the loop.
    for (size_t i = 0; i < count; i++) {
        VoidParamIntCD& entry = *CDs[i];
        entry.CD.Tick(deltaTimeMS);
        if (!entry.CD.IsRunning()) continue;
        const bool finished = entry.CD.cd <= 0;
        if (finished) entry.CD.Stop();
        // A copy: the callback may release the set and add anew.
        if (const Callback callback = finished ? entry.cb : entry.tickCB) callback(entry.CD, entry.cbParam);
    }
}

void VoidParamIntCDs::Release() {
    for (size_t i = 0; i < count; i++) CDs[i]->CD.Stop();
    count = 0;
    Stop();
}
