#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <vector>

#include "engine/Fields.h"
#include "framework/TickBase.h"

// A countdown in milliseconds. It runs below zero by at most the tick that finished it; Reset carries that into the
// next period.
template <class Int>
class CountdownOf : public TickBase {
public:
    explicit CountdownOf(Int cdVal = 0) : org(cdVal), cd(cdVal) {}
    void Tick(int deltaTimeMS) override {
        if (CouldRun() && cd >= 1) cd -= deltaTimeMS;
    }
    bool IsFinish() const { return cd < 1; }
    void Reset() { cd = org + cd; }
    void ResetOrg(Int value) { org = cd = value; }
    void ResetAll(Int newOrg, Int newCd) { org = newOrg, cd = newCd; }
    Int GetLeft() const { return cd; }

    Int org, cd;

    // Nobody calls these yet.
    void SafeReset() {
        if (cd <= 0) Reset();
    }
};
using IntCD = CountdownOf<int>;
using LongCD = CountdownOf<int64_t>;

// A countdown in seconds. It stands in saves.
class DoubleCD : public TickBase {
public:
    FIELDS(DoubleCD, org, cd)
    explicit DoubleCD(double cdVal = 0) : org(cdVal), cd(cdVal) {}
    void Tick(int deltaTimeMS) override {
        if (CouldRun() && cd > 0) cd += deltaTimeMS / -1000.0;
    }
    bool IsFinish() const { return cd <= 0; }
    void ResetOrg(double value) { org = cd = value; }
    double GetLeft() const { return cd; }

    double org, cd;

    // Nobody calls these yet.
    void Reset() { cd += org; }
    void SafeReset() {
        if (cd <= 0) Reset();
    }
};

// Several countdowns, each with its own callback; at most one fires in a tick, and those after it miss that tick.
class MultiIntCD : public TickBase {
public:
    using Callback = std::function<void(int elapsed, IntCD&)>;
    void Tick(int deltaTimeMS) override;

    // Nobody calls these yet.
    IntCD* AddCD(int cdVal, Callback cdCallback);
    void Release();

private:
    struct Entry {
        std::unique_ptr<IntCD> cd;
        Callback callback;
    };
    std::vector<Entry> cdCallbackDict;
};

// The context object of a countdown's callbacks.
struct IVoidParam {
    virtual ~IVoidParam() = default;
};

// Countdowns in the order in which they were added; entries added by a callback are ticked in the same pass. Finished
// ones stay, stopped, until Release.
class VoidParamIntCDs : public TickBase {
public:
    using Callback = std::function<void(IntCD&, IVoidParam*)>;
    IntCD* AddCD(int cdVal, IVoidParam* voidParam, Callback cdCallback, Callback tickCallback = nullptr);
    void Tick(int deltaTimeMS) override;
    void Release();

private:
    struct VoidParamIntCD {
        IntCD CD;
        IVoidParam* cbParam;
        Callback cb, tickCB;
    };
    std::vector<std::unique_ptr<VoidParamIntCD>> CDs;  // the first `count` are in use, the rest wait for reuse
    size_t count = 0;
};
