/*
 * Splits a table into lines of cells and turns single cells into values. ParseCsv walks the text
 * with one position, which ReadCell moves to the comma, line break or end behind each cell. Faults
 * in the text or its shape are thrown with table and row, while ParseCell only returns false and
 * leaves the report to its caller.
 */
#include "engine/Csv.h"

#include <fmt/format.h>

#include <algorithm>
#include <charconv>
#include <cmath>
#include <stdexcept>

namespace {

template <class T>
bool ParseNumber(std::string_view cell, T& value) {
    auto [end, error] = std::from_chars(cell.data(), cell.data() + cell.size(), value);
    // The whole cell must be the number: "12x" fails, though value already holds 12 by then, and
    // so does a leading blank.
    return error == std::errc() && end == cell.data() + cell.size();
}

// Reads the cell that begins at `at` and leaves `at` behind it. Returns what is wrong with it, or null.
const char* ReadCell(std::string_view text, size_t& at, std::string& cell) {
    if (at == text.size() || text[at] != '"') {
        size_t end = std::min(text.find_first_of(",\n", at), text.size());
        cell = text.substr(at, end - at);
        at = end;
        return nullptr;
    }
    for (;;) {
        // Here `at` stands on the opening quote or on the second of a doubled pair. For "a""b" in
        // quotes, the first round adds a and one quote, the second adds b and ends.
        size_t quote = text.find('"', at + 1);
        if (quote == text.npos) return "a quote is not closed";
        cell += text.substr(at + 1, quote - at - 1);
        at = quote + 1;
        if (at == text.size() || text[at] != '"') break;
        cell += '"';
    }
    return at == text.size() || text[at] == ',' || text[at] == '\n' ? nullptr : "text behind the closing quote";
}

}  // namespace

std::vector<CsvLine> ParseCsv(std::string_view table, std::string_view text, const CsvLine& columns) {
    std::vector<CsvLine> lines;
    // The step skips the line break, so one at the very end of the text starts no further line.
    for (size_t at = 0; at < text.size(); at++) {
        CsvLine& line = lines.emplace_back();
        line.reserve(lines[0].size());
        for (;; at++) {
            const char* fault = ReadCell(text, at, line.emplace_back());
            if (fault) {
                // A row with too many cells has no column name for the surplus, so the last name
                // is used.
                const std::string& column = lines[0][std::min(line.size(), lines[0].size()) - 1];
                throw std::runtime_error(fmt::format("{}, row {}, column {}: {}", table, line[0], column, fault));
            }
            if (at == text.size() || text[at] == '\n') break;
        }
        if (line.size() != lines[0].size())
            throw std::runtime_error(
                fmt::format("{}, row {}: {} cells instead of {}", table, line[0], line.size(), lines[0].size()));
    }
    // Must come before the header is compared, as there is no first line in an empty text.
    if (lines.empty()) throw std::runtime_error(fmt::format("{}: no such table, or an empty one", table));
    if (lines[0] != columns)
        throw std::runtime_error(fmt::format("{}: the columns must be {}", table, fmt::join(columns, ",")));
    return lines;
}

void ThrowBadCell(std::string_view table, std::string_view row, std::string_view column, std::string_view cell) {
    throw std::runtime_error(fmt::format("{}, row {}, column {}: bad value \"{}\"", table, row, column, cell));
}

void ThrowNoSetting(std::string_view table, std::string_view row) {
    throw std::runtime_error(fmt::format("{}, row {}: no such setting, or not in its place", table, row));
}

bool ParseCell(std::string_view cell, int& value) { return ParseNumber(cell, value); }

// The parser accepts "inf" and "nan" as numbers; they are refused here.
bool ParseCell(std::string_view cell, float& value) { return ParseNumber(cell, value) && std::isfinite(value); }

bool ParseCell(std::string_view cell, std::string& value) {
    value = cell;
    return true;
}

bool ParseCell(std::string_view cell, BigInt& value) { return BigInt::TryParse(cell, value); }
