#pragma once
#include <cmath>
#include <concepts>
#include <memory>
#include <nlohmann/json.hpp>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/Fields.h"
#include "engine/Vec.h"

// Records as JSON, by their Fields():
//
//     std::string text = ToJsonText(data);
//     FromJsonText(text, data);
//
// Enumerations are whole numbers, vectors {"x":..,"y":..}, members stand in declared order. When reading, unknown
// members are skipped, absent and null ones keep the value they have, and lists are replaced whole. A member of the
// wrong kind or a number out of range throws; the record is then half read. Where faults are asked for, it is noted
// there instead, and keeps the value it has.
using Json = nlohmann::ordered_json;

namespace json {
double Shortest(float number);  // the double with the fewest digits that reads back to the same float
[[noreturn]] void Wrong(std::string_view name, const char* wanted);
using Faults = std::vector<std::string>;
Json Parse(std::string_view text);         // throws when it is no JSON, or nested more than a hundred deep
Json ParseDamaged(std::string_view text);  // what stands before the first fault
std::string Text(const Json& json);        // compact

template <class T>
struct IsPointer : std::false_type {};
template <class T>
struct IsPointer<std::shared_ptr<T>> : std::true_type {};
template <class T>
struct IsPointer<std::unique_ptr<T>> : std::true_type {};
template <class T>
concept IsVector = std::same_as<T, Vec2> || std::same_as<T, Vec3> || std::same_as<T, Vec4>;
}  // namespace json

template <class T>
Json ToJson(const T& value) {
    if constexpr (std::is_enum_v<T>) {
        return std::underlying_type_t<T>(value);
    } else if constexpr (std::same_as<T, float>) {
        return json::Shortest(value);
    } else if constexpr (json::IsVector<T>) {
        Json result = Json::object();
        for (int i = 0; i < T::length(); i++) result[std::string(1, "xyzw"[i])] = json::Shortest(value[i]);
        return result;
    } else if constexpr (json::IsPointer<T>::value) {
        return value ? ToJson(*value) : Json();
    } else if constexpr (isList<T>) {
        Json result = Json::array();
        for (const auto& element : value) result.push_back(ToJson(element));
        return result;
    } else if constexpr (HasFields<T>) {
        Json result = Json::object();
        ForEachField(value, [&](std::string_view name, const auto& field) {
            result.get_ref<Json::object_t&>().emplace_back(std::string(name), ToJson(field));
        });
        return result;
    } else {
        return value;
    }
}

template <class T>
void FromJson(const Json& json, T& value, std::string_view name = "the record", json::Faults* faults = nullptr);

namespace json {
template <class T>
bool Read(const Json& json, T& value, std::string_view name, Faults* faults) {
    if (!faults) return FromJson(json, value, name), true;
    try {
        FromJson(json, value, name, faults);
        return true;
    } catch (const std::exception& e) {
        faults->push_back(e.what());
        return false;
    }
}
}  // namespace json

template <class T>
void FromJson(const Json& json, T& value, std::string_view name, json::Faults* faults) {
    if (json.is_null()) return;
    if constexpr (std::is_enum_v<T>) {
        auto number = std::underlying_type_t<T>(value);
        FromJson(json, number, name);
        value = T(number);
    } else if constexpr (std::same_as<T, bool>) {
        if (!json.is_boolean()) json::Wrong(name, "true or false");
        value = json.get<bool>();
    } else if constexpr (std::integral<T>) {
        if (!json.is_number_integer()) json::Wrong(name, "a whole number");
        const bool fits =
            json.is_number_unsigned() ? std::in_range<T>(json.get<uint64_t>()) : std::in_range<T>(json.get<int64_t>());
        if (!fits) json::Wrong(name, "a number in range");
        value = json.get<T>();
    } else if constexpr (std::floating_point<T>) {
        if (!json.is_number()) json::Wrong(name, "a number");
        const T number = T(json.get<double>());
        if (!std::isfinite(number)) json::Wrong(name, "a number in range");
        value = number;
    } else if constexpr (std::same_as<T, std::string>) {
        if (!json.is_string()) json::Wrong(name, "a text");
        value = json.get_ref<const std::string&>();
    } else if constexpr (json::IsVector<T>) {
        if (!json.is_object()) json::Wrong(name, "a vector");
        for (int i = 0; i < T::length(); i++)
            if (const auto part = json.find(std::string(1, "xyzw"[i])); part != json.end())
                FromJson(*part, value[i], name);
    } else if constexpr (json::IsPointer<T>::value) {
        if (!value) value = T(new typename T::element_type());
        FromJson(json, *value, name, faults);
    } else if constexpr (isList<T>) {
        if (!json.is_array()) json::Wrong(name, "a list");
        T list;
        list.reserve(json.size());
        for (const Json& element : json) {
            typename T::value_type item{};
            if (json::Read(element, item, name, faults)) list.push_back(std::move(item));
        }
        value = std::move(list);
    } else {
        static_assert(HasFields<T>, "this type can't be read from JSON");
        if (!json.is_object()) json::Wrong(name, "a record");
        ForEachField(value, [&](std::string_view name, auto& field) {
            if (const auto member = json.find(name); member != json.end()) json::Read(*member, field, name, faults);
        });
    }
}

template <class T>
std::string ToJsonText(const T& value) {
    return json::Text(ToJson(value));
}

template <class T>
void FromJsonText(std::string_view text, T& value) {
    FromJson(json::Parse(text), value);
}
