#pragma once
#include <algorithm>
#include <vector>

// What the checks of all saves do to a value or a list that was damaged or edited.
template <class T>
void Limit(T& value, T low, T high) {
    value = std::clamp(value, low, high);
}

// The first record of a key counts.
template <class T, class Key>
void DropRepeated(std::vector<T>& list, Key T::*key) {
    std::vector<Key> known;
    std::erase_if(list, [&](const T& item) {
        const bool repeated = std::ranges::find(known, item.*key) != known.end();
        if (!repeated) known.push_back(item.*key);
        return repeated;
    });
}
