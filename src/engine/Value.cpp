/*
 * Builds tables and reads values with a fallback for whatever is missing or of another kind. Table
 * sorts the named parts once, and the lookup by name relies on that order for its binary search.
 */
#include "engine/Value.h"

#include <algorithm>
#include <climits>
#include <cmath>

// Here, for hundreds of files would each compile their own.
Value::Value() = default;
Value::Value(const Value& other) = default;
Value::Value(Value&& other) noexcept = default;
Value& Value::operator=(const Value& other) = default;
Value& Value::operator=(Value&& other) noexcept = default;
Value::~Value() = default;

Value Value::Table(std::vector<Value> list, std::vector<Named> named) {
    Value value;
    // Equal names all stay, and std::sort does not keep their order, so which one a lookup finds
    // is open.
    std::sort(named.begin(), named.end(), [](const Named& a, const Named& b) { return a.first < b.first; });
    value.data = std::make_shared<const Parts>(Parts{std::move(list), std::move(named)});
    return value;
}

int Value::Int(int fallback) const {
    // NAN fails both comparisons, so what is no number gives the fallback, as does 3e9; 2.9 is cut
    // to 2.
    const double number = Double(NAN);
    return number >= INT_MIN && number <= INT_MAX ? int(number) : fallback;
}

Vec2 Value::ToVec2(Vec2 fallback) const {
    return IsTable() ? Vec2((*this)[0].Float(fallback.x), (*this)[1].Float(fallback.y)) : fallback;
}
Vec3 Value::ToVec3(Vec3 fallback) const {
    // Falls back for each component: a list of just 5 with the fallback (1, 2, 3) gives (5, 2, 3).
    return IsTable() ? Vec3(ToVec2(Vec2(fallback)), (*this)[2].Float(fallback.z)) : fallback;
}
Vec4 Value::ToVec4(Vec4 fallback) const {
    return IsTable() ? Vec4(ToVec3(Vec3(fallback)), (*this)[3].Float(fallback.w)) : fallback;
}

const Value& Value::operator[](std::string_view name) const {
    const std::vector<Named>& named = Names();
    const auto found = std::lower_bound(named.begin(), named.end(), name,
                                        [](const Named& part, std::string_view name) { return part.first < name; });
    return found != named.end() && found->first == name ? found->second : Nothing();
}

const Value& Value::Nothing() {
    static const Value nothing;
    return nothing;
}
