#include "engine/Json.h"

#include <fmt/format.h>

#include <charconv>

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

Json json::Parse(std::string_view text) { return Json::parse(text); }

std::string json::Text(const Json& json) { return json.dump(-1, ' ', false, Json::error_handler_t::replace); }
