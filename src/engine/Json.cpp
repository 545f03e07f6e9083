#include "engine/Json.h"

#include <fmt/format.h>

#include <algorithm>
#include <charconv>

namespace {
constexpr int deepest = 100;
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
    std::string text(damaged);
    const auto closed = [](std::string_view start) {
        std::string open, whole(start);
        bool isText = false;
        for (size_t i = 0; i < start.size(); i++) {
            if (start[i] == '"') isText = !isText;
            if (isText && start[i] == '\\') i++;
            if (isText) continue;
            if (start[i] == '{') open += '}';
            if (start[i] == '[') open += ']';
            if ((start[i] == '}' || start[i] == ']') && !open.empty()) open.pop_back();
        }
        return whole.append(open.rbegin(), open.rend());
    };
    const auto isShallow = [](int depth, Json::parse_event_t, Json&) { return depth <= deepest; };
    size_t end = text.size();
    for (int tries = 0; tries < 100 && end > 0 && end != text.npos; tries++) try {
            return Json::parse(tries == 0 ? text : closed(std::string_view(text).substr(0, end)), isShallow);
        } catch (const Json::parse_error& e) {
            end = text.rfind(',', std::min(end, e.byte) - 1);
        } catch (const Json::out_of_range& e) {  // a number like 1e999, in quotes at the end: it counts as missing
            std::string_view number = e.what();
            number = number.substr(number.find('\'') + 1);
            number.remove_suffix(1);
            text.replace(text.find(number), number.size(), "null");
            end += 4 - number.size();
        }
    return Json::object();
}

std::string json::Text(const Json& json) { return json.dump(-1, ' ', false, Json::error_handler_t::replace); }
