/*
 * Stands between JSON text and the library's parser, with a strict way and a lenient one. Parse
 * throws at a fault or at too deep nesting. ParseDamaged replaces unreadable values with null,
 * then cuts the text back comma by comma and closes what is open until the parser takes it.
 */
#include "engine/Json.h"

#include <fmt/format.h>

#include <algorithm>
#include <charconv>

namespace {
constexpr int deepest = 100;

template <class Visit>
void ForEachOutsideTexts(std::string_view json, Visit&& visit) {
    bool isText = false;
    for (size_t i = 0; i < json.size(); i++) {
        // An opening quote isn't visited but a closing one is. Inside a text a backslash skips the
        // next character, so \" doesn't end it.
        if (json[i] == '"') isText = !isText;
        if (isText && json[i] == '\\') i++;
        if (!isText) visit(i);
    }
}

// One that is none, like NaN or 1e999, counts as missing. A text may begin with a mark of UTF-8 and end in zeros.
std::string WithoutBrokenValues(std::string_view json) {
    using namespace std::string_view_literals;
    constexpr std::string_view between = " \t\r\n{}[],:\"\0\xEF\xBB\xBF"sv;
    std::string rest;
    size_t done = 0;
    ForEachOutsideTexts(json, [&](size_t i) {
        if (i < done || between.find(json[i]) != between.npos) return;
        const std::string_view value = json.substr(i, json.find_first_of(between, i) - i);
        // `done` is how far the input is copied, which also skips the rest of a value already
        // handled. {"a":NaN,"b":1} becomes {"a":null,"b":1}.
        rest.append(json.substr(done, i - done)).append(Json::accept(value) ? value : "null");
        done = i + value.size();
    });
    return rest.append(json.substr(done));
}
}  // namespace

double json::Shortest(float number) {
    char text[32];
    const auto written = std::to_chars(text, text + sizeof text, number);
    // 0.1f gives 0.1 here, where a plain conversion would give 0.10000000149011612.
    double shortest = number;
    std::from_chars(text, written.ptr, shortest);
    return float(shortest) == number ? shortest : double(number);
}

void json::Wrong(std::string_view name, const char* wanted) {
    throw std::invalid_argument(fmt::format("{} must be {}", name, wanted));
}

Json json::Parse(std::string_view text) {
    return Json::parse(text, [](int depth, Json::parse_event_t, Json&) {
        if (depth > deepest) throw std::invalid_argument("it is nested too deeply");
        return true;
    });
}

Json json::ParseDamaged(std::string_view damaged) {
    const std::string text = WithoutBrokenValues(damaged);
    // Appends the missing brackets, the innermost first: {"a":[1,2 gets ]}.
    const auto closed = [](std::string_view start) {
        std::string open, whole(start);
        ForEachOutsideTexts(start, [&](size_t i) {
            if (start[i] == '{') open += '}';
            if (start[i] == '[') open += ']';
            if ((start[i] == '}' || start[i] == ']') && !open.empty()) open.pop_back();
        });
        return whole.append(open.rbegin(), open.rend());
    };
    // Returning false leaves the deeper value out, where Parse throws.
    const auto isShallow = [](int depth, Json::parse_event_t, Json&) { return depth <= deepest; };
    size_t end = text.size();
    for (int tries = 0; tries < 100 && end > 0 && end != text.npos; tries++) try {
            return Json::parse(tries == 0 ? text : closed(std::string_view(text).substr(0, end)), isShallow);
        } catch (const Json::parse_error& e) {
            // Each cut lies before the last one, so the tries come to an end. {"a":1,"b" 2} fails
            // at the 2, is cut at the comma and read as {"a":1}.
            end = text.rfind(',', std::min(end, e.byte) - 1);
        }
    return Json::object();
}

std::string json::Text(const Json& json) { return json.dump(-1, ' ', false, Json::error_handler_t::replace); }
