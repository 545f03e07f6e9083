#pragma once
#include "engine/Json.h"
#include "engine/Log.h"
#include "engine/Prefs.h"

// Reads a record from the preferences: the newest text that is whole and that `check` accepts. Where none is left, a
// damaged one gives what can be read of it, the rest is as `create` makes it, and `mend` completes it. Both throw when
// it can't be used; false: there is nothing to read.
template <class T, class Check, class Mend>
bool ReadSavedRecord(
    std::string_view key, T& record, const Check& check, const Mend& mend, T (*create)() = [] { return T(); }) {
    const auto readWhole = [&](const std::string& text) {
        T read;
        const Json saved = json::Parse(text);
        if (saved.empty()) throw std::invalid_argument("it says nothing");
        FromJson(saved, read);
        check(read);
        record = std::move(read);
    };
    const auto readDamaged = [&](const std::string& text) {
        json::Faults faults;
        T read = create();
        FromJson(json::ParseDamaged(text), read, key, &faults);
        mend(read);
        for (const std::string& fault : faults) Log::Warning("{}: {}", key, fault);
        record = std::move(read);
    };
    if (Prefs::Read(key, readWhole)) return true;
    if (!Prefs::Read(key, readDamaged, true)) return false;
    Prefs::Set(key, ToJsonText(record));
    return true;
}
