#pragma once
#include <string>
#include <string_view>
#include <unordered_map>
#include <utility>
#include <vector>

#include "engine/BigInt.h"

// Where each key of a table stands.
class TableKeys {
public:
    TableKeys(std::string_view table, size_t count) : table(table) { rows.reserve(count); }
    void Add(std::string_view key);  // throws when the key occurs twice
    static constexpr size_t none = size_t(-1);
    size_t Find(std::string_view key) const;  // its row, or none
    size_t Find(int key) const;
    size_t Get(int key) const;  // throws when there is no such row

private:
    std::string_view table;
    std::unordered_map<std::string_view, size_t> rows;
};

// The base of every table: rows under their keys, in the order of the file that is named after the table and stands
// beside it. A table is read when it is first asked for, and never changes. Tables.cpp lists them all.
//
//     struct bath_houseConfig : ConfigTable<bath_houseConfig, bath_houseCell> {
//         static constexpr std::string_view Name = "bath_houseConfig";
//     };
template <class Config, class Cell>
class ConfigTable {
public:
    static const Config& getInstace();

    // Null when there is no such row.
    const Cell* getCell(std::string_view key) const { return At(keys.Find(key)); }
    const Cell* getCell(int key) const { return At(keys.Find(key)); }
    // Throws when there is no such row.
    const Cell& GetRow(int key) const { return AllData[keys.Get(key)].second; }

    const std::vector<std::pair<std::string, Cell>> AllData;
    const int RowNum;

    ConfigTable(const ConfigTable&) = delete;

protected:
    ConfigTable();

private:
    const Cell* At(size_t row) const { return row == TableKeys::none ? nullptr : &AllData[row].second; }
    TableKeys keys;
};
