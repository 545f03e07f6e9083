#include "engine/Csv.h"

#include <charconv>
#include <cmath>

namespace {

template <class T>
bool ParseNumber(std::string_view cell, T& value) {
    auto [end, error] = std::from_chars(cell.data(), cell.data() + cell.size(), value);
    return error == std::errc() && end == cell.data() + cell.size();
}

}  // namespace

std::vector<CsvLine> ParseCsv(std::string_view table, std::string_view text) {
    std::vector<CsvLine> lines;
    auto fail = [&](std::string_view what) {
        std::string row = lines.back().front();
        throw std::runtime_error(
            fmt::format("{}, row {}, column {}: {}", table, row,
                        lines.back().size() <= lines[0].size() ? lines[0][lines.back().size() - 1] : "?", what));
    };
    size_t at = 0;
    while (at < text.size()) {
        CsvLine& line = lines.emplace_back();
        if (lines.size() > 1) line.reserve(lines[0].size());
        for (bool more = true; more;) {
            std::string& cell = line.emplace_back();
            if (at < text.size() && text[at] == '"') {
                for (at++;; at++) {
                    size_t quote = text.find('"', at);
                    if (quote == text.npos) fail("a quote is not closed");
                    cell += text.substr(at, quote - at);
                    at = quote + 1;
                    if (at == text.size() || text[at] != '"') break;
                    cell += '"';
                }
            } else {
                size_t end = std::min(text.find_first_of(",\n", at), text.size());
                cell = text.substr(at, end - at);
                at = end;
                if (cell.find('"') != cell.npos) fail("a quote inside a cell without quotes");
            }
            more = at < text.size() && text[at] == ',';
            if (!more && at < text.size() && text[at] != '\n') fail("text after the closing quote");
            at++;
        }
        if (line.size() != lines[0].size()) fail(fmt::format("{} cells instead of {}", line.size(), lines[0].size()));
    }
    if (lines.empty()) throw std::runtime_error(fmt::format("{}: no such table, or an empty one", table));
    return lines;
}

bool ParseCell(std::string_view cell, int& value) { return ParseNumber(cell, value); }

bool ParseCell(std::string_view cell, float& value) { return ParseNumber(cell, value) && std::isfinite(value); }

bool ParseCell(std::string_view cell, std::string& value) {
    value = cell;
    return true;
}

bool ParseCell(std::string_view cell, BigInt& value) { return BigInt::TryParse(cell, value); }
