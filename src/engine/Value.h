#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/Vec.h"

// One value of an asset file: nothing, a truth value, a number, a text, or a table of values. A table has a list part
// (`value[0]` is its first element) and named parts (`value["at"]`). What is missing reads as nothing, so that readers
// need no checks: `value["size"].Float(1)` is 1 where no size was given. Copies of a table share it.
class Value {
public:
    using Named = std::pair<std::string, Value>;

    Value() = default;
    explicit Value(bool flag) : kind(Kind::Bool), number(flag) {}
    explicit Value(double number) : kind(Kind::Number), number(number) {}
    explicit Value(std::string text) : kind(Kind::Text), text(std::move(text)) {}
    static Value Table(std::vector<Value> list, std::vector<Named> named);  // the named parts sorted by name

    bool IsNothing() const { return kind == Kind::Nothing; }
    bool IsNumber() const { return kind == Kind::Number; }
    bool IsText() const { return kind == Kind::Text; }
    bool IsTable() const { return kind == Kind::Table; }
    explicit operator bool() const { return kind != Kind::Nothing && !(kind == Kind::Bool && number == 0); }

    bool Bool(bool fallback = false) const { return kind == Kind::Bool ? number != 0 : fallback; }
    double Double(double fallback = 0) const { return kind == Kind::Number ? number : fallback; }
    float Float(float fallback = 0) const { return kind == Kind::Number ? float(number) : fallback; }
    int Int(int fallback = 0) const;
    const std::string& Text() const { return text; }  // empty when this is no text
    std::string Text(std::string fallback) const { return kind == Kind::Text ? text : fallback; }
    Vec2 ToVec2(Vec2 fallback = Vec2(0)) const;
    Vec3 ToVec3(Vec3 fallback = Vec3(0)) const;
    Vec4 ToVec4(Vec4 fallback = Vec4(0)) const;

    size_t Size() const { return List().size(); }
    const Value& operator[](size_t index) const;
    const Value& operator[](int index) const { return (*this)[size_t(index)]; }
    const Value& operator[](std::string_view name) const;
    const Value& operator[](const char* name) const { return (*this)[std::string_view(name)]; }
    const std::vector<Value>& List() const;
    const std::vector<Named>& Names() const;
    bool IsSameTable(const Value& other) const { return parts && parts == other.parts; }

private:
    static const Value& Nothing();

    enum class Kind : unsigned char { Nothing, Bool, Number, Text, Table };
    Kind kind = Kind::Nothing;
    double number = 0;
    std::string text;
    struct Parts;
    std::shared_ptr<const Parts> parts;  // of a table
};

struct Value::Parts {
    std::vector<Value> list;
    std::vector<Named> named;
};

inline const std::vector<Value>& Value::List() const {
    static const std::vector<Value> none;
    return parts ? parts->list : none;
}
inline const std::vector<Value::Named>& Value::Names() const {
    static const std::vector<Named> none;
    return parts ? parts->named : none;
}
inline const Value& Value::operator[](size_t index) const {
    return parts && index < parts->list.size() ? parts->list[index] : Nothing();
}
