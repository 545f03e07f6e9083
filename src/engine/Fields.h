#pragma once
#include <string_view>
#include <type_traits>
#include <vector>

// A record names its fields once, and saves (JSON), tables (CSV), authored components and copies all use it:
//
//     struct BathCoin {
//         std::string coinStr;
//         template <class V> static void Fields(V& v) { v("coinStr", &BathCoin::coinStr); }
//     };
//
// A derived record calls Base::Fields(v) first. The order of the calls is the order in saves and tables.
namespace fields_detail {
struct Probe {
    template <class M>
    void operator()(std::string_view, M) {}
};
}  // namespace fields_detail

template <class T>
concept HasFields = requires(fields_detail::Probe& v) {
    T::Fields(v);
};

template <class T>
inline constexpr bool isList = false;
template <class T>
inline constexpr bool isList<std::vector<T>> = true;

// Calls visit(name, reference to the field) for each field of a record.
template <class T, class F>
void ForEachField(T& record, F&& visit) {
    auto visitor = [&](std::string_view name, auto member) { visit(name, record.*member); };
    std::remove_const_t<T>::Fields(visitor);
}
