/*
 * Damages a copy of a save in one way, drawn from the Chance passed in: a draw of 0 cuts the raw
 * text, 1 turns over one bit, and the others parse it and overwrite one to three values. Those
 * others need a save that parses.
 */
#pragma once
#include <cstdint>
#include <iterator>
#include <string>
#include <vector>

#include "engine/Chance.h"
#include "engine/Json.h"

// What went wrong in a save: it was cut, a bit turned over, or a value is missing, of another kind or out of range.
inline std::string Damaged(const std::string& save, Chance& chance) {
    std::string text = save;
    const auto somewhere = [&] { return size_t(chance.Int(0, int(text.size()))); };
    const int kind = chance.Int(0, 8);
    if (kind == 0) return text.substr(0, somewhere());
    if (kind == 1) {
        text[somewhere()] ^= char(1 << chance.Int(0, 8));
        return text;
    }
    Json record = json::Parse(text);
    const Json flat = record.flatten();
    const std::vector<Json> wrong{nullptr,   true,      "",         "x",   -1,    0,   INT32_MAX,     INT32_MIN,
                                  INT64_MAX, INT64_MIN, UINT64_MAX, 1e308, -1e38, 1e9, Json::array(), Json::object()};
    for (int changes = chance.Int(1, 4); changes > 0; changes--) {
        auto place = flat.begin();
        std::advance(place, chance.Int(0, int(flat.size())));
        Json::json_pointer pointer(place.key());
        // Only a draw of 3 climbs, by one level, so a whole list or object can be replaced. An
        // earlier change may have taken this place away, hence the check below.
        for (int up = chance.Int(0, 4); up > 2 && !pointer.parent_pointer().empty(); up--)
            pointer = pointer.parent_pointer();
        if (record.contains(pointer)) record[pointer] = wrong[size_t(chance.Int(0, int(wrong.size())))];
    }
    return record.dump();
}
