#pragma once
#include <charconv>
#include <iterator>
#include <unordered_map>

#include "engine/Csv.h"
#include "engine/Embedded.h"

// The base of every table: rows under their keys, in the order of the file that is named after the table and stands
// beside it. A table is read when it is first asked for, and never changes.
//
//     struct bath_houseConfig : ConfigTable<bath_houseConfig, bath_houseCell> {
//         static constexpr std::string_view Name = "bath_houseConfig";
//     };
template <class Config, class Cell>
class ConfigTable {
public:
    static const Config& getInstace() {
        static const Config instance;
        return instance;
    }

    // Null when there is no such row.
    const Cell* getCell(std::string_view key) const {
        auto found = index.find(key);
        return found == index.end() ? nullptr : found->second;
    }
    const Cell* getCell(int key) const {
        char text[16];
        return getCell(std::string_view(text, std::to_chars(text, std::end(text), key).ptr - text));
    }
    // Throws when there is no such row.
    const Cell& GetRow(int key) const {
        if (const Cell* cell = getCell(key)) return *cell;
        throw std::out_of_range(fmt::format("{} has no row {}", Config::Name, key));
    }

    const std::vector<std::pair<std::string, Cell>> AllData;
    const int RowNum;

    ConfigTable(const ConfigTable&) = delete;

protected:
    ConfigTable()
        : AllData(ReadCsvRows<Cell>(Config::Name, EmbeddedFile(std::string(Config::Name) + ".csv"))),
          RowNum(int(AllData.size())) {
        index.reserve(AllData.size());
        for (const auto& [key, cell] : AllData)
            if (!index.emplace(key, &cell).second)
                throw std::runtime_error(fmt::format("{}, row {}: the key occurs twice", Config::Name, key));
    }

private:
    std::unordered_map<std::string_view, const Cell*> index;
};
