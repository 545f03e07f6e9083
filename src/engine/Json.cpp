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
        if (json[i] == '"') isText = !isText;
        if (isText && json[i] == '\\') i++;
        if (!isText) visit(i);
    }
}

// One like 1e999, which nothing can hold, counts as missing.
std::string WithoutHugeNumbers(std::string_view json) {
    std::string rest(json);
    const auto isNumeric = [&](size_t i) { return std::string_view("+-.0123456789eE").find(json[i]) != json.npos; };
    ForEachOutsideTexts(json, [&](size_t i) {
        if (!isNumeric(i) || (i > 0 && isNumeric(i - 1))) return;
        double number = 0;
        const auto [end, error] = std::from_chars(&json[i], json.data() + json.size(), number);
        const size_t length = size_t(end - &json[i]);
        if (error == std::errc::result_out_of_range) rest.replace(i, length, fmt::format("{:{}}", "null", length));
    });
    return rest;
}
}  // namespace

double json::Shortest(float number) {
    char text[32];
    const auto written = std::to_chars(text, text + sizeof text, number);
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
    const std::string text = WithoutHugeNumbers(damaged);
    const auto closed = [](std::string_view start) {
        std::string open, whole(start);
        ForEachOutsideTexts(start, [&](size_t i) {
            if (start[i] == '{') open += '}';
            if (start[i] == '[') open += ']';
            if ((start[i] == '}' || start[i] == ']') && !open.empty()) open.pop_back();
        });
        return whole.append(open.rbegin(), open.rend());
    };
    const auto isShallow = [](int depth, Json::parse_event_t, Json&) { return depth <= deepest; };
    size_t end = text.size();
    for (int tries = 0; tries < 100 && end > 0 && end != text.npos; tries++) try {
            return Json::parse(tries == 0 ? text : closed(std::string_view(text).substr(0, end)), isShallow);
        } catch (const Json::parse_error& e) {
            end = text.rfind(',', std::min(end, e.byte) - 1);
        }
    return Json::object();
}

std::string json::Text(const Json& json) { return json.dump(-1, ' ', false, Json::error_handler_t::replace); }
