#pragma once
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/BigInt.h"
#include "engine/Fields.h"

// Tables as comma-separated text. The first line names the columns. A cell with a comma, a quote or a line break in it
// stands in quotes, with its own quotes doubled; every other character counts as it stands, blanks too.
using CsvLine = std::vector<std::string>;

// All lines, the first one included; each has as many cells as the first. Throws on anything else, and when the first
// is not the one that is wanted.
std::vector<CsvLine> ParseCsv(std::string_view table, std::string_view text, const CsvLine& columns);
[[noreturn]] void ThrowBadCell(std::string_view table, std::string_view row, std::string_view column,
                               std::string_view cell);
[[noreturn]] void ThrowNoSetting(std::string_view table, std::string_view row);

// One cell as the value of a field; false when the text is no such value. The entries of a list are parted by ";".
bool ParseCell(std::string_view cell, int& value);
bool ParseCell(std::string_view cell, float& value);
bool ParseCell(std::string_view cell, std::string& value);
bool ParseCell(std::string_view cell, BigInt& value);

template <class E>
requires std::is_enum_v<E>
bool ParseCell(std::string_view cell, E& value) {
    int number;
    if (!ParseCell(cell, number)) return false;
    value = E(number);
    return true;
}

template <class T>
bool ParseCell(std::string_view cell, std::vector<T>& value) {
    value.clear();
    if (cell.empty()) return true;
    for (size_t start = 0;;) {
        size_t end = cell.find(';', start);
        if (!ParseCell(cell.substr(start, end - start), value.emplace_back())) return false;
        if (end == cell.npos) return true;
        start = end + 1;
    }
}

// The rows of a table in their order. The first column is the key of the row, the others are its fields.
template <class Row>
std::vector<std::pair<std::string, Row>> ReadCsvRows(std::string_view table, std::string_view text) {
    CsvLine columns = {"key"};
    auto name = [&](std::string_view field, auto) { columns.emplace_back(field); };
    Row::Fields(name);
    const std::vector<CsvLine> lines = ParseCsv(table, text, columns);

    std::vector<std::pair<std::string, Row>> rows(lines.size() - 1);
    for (size_t i = 0; i < rows.size(); i++) {
        const CsvLine& cells = lines[i + 1];
        rows[i].first = cells[0];
        size_t column = 0;
        ForEachField(rows[i].second, [&](std::string_view name, auto& field) {
            const std::string& cell = cells[++column];
            if (!ParseCell(cell, field)) ThrowBadCell(table, cells[0], name, cell);
        });
    }
    return rows;
}

// One record from a table with a line for each field, in the order of the fields: its name and its value. A field
// without a line keeps its value.
template <class Record>
void ReadCsvRecord(std::string_view table, std::string_view text, Record& record) {
    const std::vector<CsvLine> lines = ParseCsv(table, text, {"setting", "value"});
    size_t used = 1;
    ForEachField(record, [&](std::string_view name, auto& field) {
        if (used == lines.size() || lines[used][0] != name) return;
        if (!ParseCell(lines[used][1], field)) ThrowBadCell(table, name, "value", lines[used][1]);
        used++;
    });
    if (used < lines.size()) ThrowNoSetting(table, lines[used][0]);
}
