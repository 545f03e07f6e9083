#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <variant>
#include <vector>

#include "engine/Vec.h"

// One value of an asset file: nothing, a truth value, a number, a text, or a table of values. A table has a list part
// (`value[0]` is its first element) and named parts (`value["at"]`). What is missing reads as nothing, so that readers
// need no checks: `value["size"].Float(1)` is 1 where no size was given. Copies share texts and tables.
class Value {
public:
    using Named = std::pair<std::string, Value>;

    Value();
    Value(const Value& other);
    Value(Value&& other) noexcept;
    Value& operator=(const Value& other);
    Value& operator=(Value&& other) noexcept;
    ~Value();
    explicit Value(bool flag) : data(flag) {}
    explicit Value(double number) : data(number) {}
    explicit Value(std::string text) : data(std::make_shared<const std::string>(std::move(text))) {}
    static Value Table(std::vector<Value> list, std::vector<Named> named);  // the named parts sorted by name

    bool IsNothing() const { return data.index() == 0; }
    bool IsNumber() const { return std::holds_alternative<double>(data); }
    bool IsText() const { return std::holds_alternative<SharedText>(data); }
    bool IsTable() const { return std::holds_alternative<SharedParts>(data); }
    explicit operator bool() const { return !IsNothing() && Bool(true); }

    bool Bool(bool fallback = false) const { return Get(fallback); }
    double Double(double fallback = 0) const { return Get(fallback); }
    float Float(float fallback = 0) const { return IsNumber() ? float(Double()) : fallback; }
    int Int(int fallback = 0) const;
    const std::string& Text() const;  // empty when this is no text
    std::string Text(std::string fallback) const { return IsText() ? Text() : fallback; }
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
    bool IsSameTable(const Value& other) const { return IsTable() && other.IsTable() && &List() == &other.List(); }

private:
    struct Parts;
    using SharedText = std::shared_ptr<const std::string>;
    using SharedParts = std::shared_ptr<const Parts>;

    static const Value& Nothing();
    template <class T>
    T Get(T fallback) const {
        const T* found = std::get_if<T>(&data);
        return found ? *found : fallback;
    }

    std::variant<std::monostate, bool, double, SharedText, SharedParts> data;
};

struct Value::Parts {
    std::vector<Value> list;
    std::vector<Named> named;
};

inline const std::string& Value::Text() const {
    static const std::string none;
    const SharedText* text = std::get_if<SharedText>(&data);
    return text ? **text : none;
}
inline const std::vector<Value>& Value::List() const {
    static const std::vector<Value> none;
    const SharedParts* parts = std::get_if<SharedParts>(&data);
    return parts ? (*parts)->list : none;
}
inline const std::vector<Value::Named>& Value::Names() const {
    static const std::vector<Named> none;
    const SharedParts* parts = std::get_if<SharedParts>(&data);
    return parts ? (*parts)->named : none;
}
inline const Value& Value::operator[](size_t index) const {
    const std::vector<Value>& list = List();
    return index < list.size() ? list[index] : Nothing();
}
