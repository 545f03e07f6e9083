/*
 * Numbers keys in the order of Add, from 0, and finds them by text. An int is looked up as its
 * decimal digits: 7 finds "7", not "07".
 */
#include "config/ConfigTable.h"

#include <fmt/format.h>

#include <charconv>
#include <iterator>
#include <stdexcept>

void TableKeys::Add(std::string_view key) {
    if (!rows.emplace(key, rows.size()).second)
        throw std::runtime_error(fmt::format("{}, row {}: the key occurs twice", table, key));
}

size_t TableKeys::Find(std::string_view key) const {
    const auto found = rows.find(key);
    return found == rows.end() ? none : found->second;
}

size_t TableKeys::Find(int key) const {
    // Enough for the longest int, -2147483648, with its 11 characters.
    char text[16];
    return Find(std::string_view(text, std::to_chars(text, std::end(text), key).ptr));
}

size_t TableKeys::Get(int key) const {
    const size_t row = Find(key);
    if (row == none) throw std::out_of_range(fmt::format("{} has no row {}", table, key));
    return row;
}
