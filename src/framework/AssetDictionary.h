#pragma once
#include <algorithm>
#include <utility>
#include <vector>

// A dictionary that is written as two lists, keys and values.
template <class K, class V>
class AssetDictionary {
public:
    using Entries = std::vector<std::pair<K, V>>;
    template <class Visitor>
    static void Fields(Visitor& v) {
        v("keys", &AssetDictionary::keys);
        v("values", &AssetDictionary::values);
    }
    const Entries& Target() const { return target; }
    void SetTarget(Entries entries) {
        target = std::move(entries);
        BeforeWrite();
    }
    void BeforeWrite() {
        keys.clear();
        values.clear();
        for (const auto& [key, value] : target) {
            keys.push_back(key);
            values.push_back(value);
        }
    }
    // A key without a value, and one that stands there already, is left out.
    void AfterRead() {
        target.clear();
        for (size_t i = 0; i < std::min(keys.size(), values.size()); i++)
            if (std::find(keys.begin(), keys.begin() + long(i), keys[i]) == keys.begin() + long(i))
                target.emplace_back(keys[i], values[i]);
    }

private:
    std::vector<K> keys;
    std::vector<V> values;
    Entries target;
};
