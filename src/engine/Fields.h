#pragma once
#include <string_view>
#include <type_traits>
#include <vector>

// A record names its fields once, and saves (JSON), tables (CSV), authored components and copies all use it:
//
//     struct RankData {
//         bool isRank, isTrigger;
//         int numTask;
//         FIELDS(RankData, isRank, isTrigger, numTask)
//     };
//
// Their order is that in saves and tables. A derived record says FIELDS_OF(Record, Base, ...): what the base names
// comes first. A field that is saved under another name than its own needs the long form, which the macros write out:
//
//     template <class V>
//     static void Fields(V& v) {
//         Base::Fields(v);
//         v("default", &Animation::defaultClip);
//     }
#define FIELDS(Record, ...)                             \
    template <class V>                                  \
    static void Fields(V& v) {                          \
        FIELDS_REPEAT(FIELDS_EACH(Record, __VA_ARGS__)) \
    }
#define FIELDS_OF(Record, Base, ...)                    \
    template <class V>                                  \
    static void Fields(V& v) {                          \
        Base::Fields(v);                                \
        FIELDS_REPEAT(FIELDS_EACH(Record, __VA_ARGS__)) \
    }

// A macro doesn't call itself; but what it leaves behind is read again by each REPEAT, one field at a time, up to 256.
#define FIELDS_EACH(Record, field, ...) \
    v(#field, &Record::field);          \
    __VA_OPT__(FIELDS_AGAIN FIELDS_NO_ARGUMENTS(Record, __VA_ARGS__))
#define FIELDS_AGAIN() FIELDS_EACH
#define FIELDS_NO_ARGUMENTS ()
#define FIELDS_REPEAT(...) FIELDS_REPEAT64(FIELDS_REPEAT64(FIELDS_REPEAT64(FIELDS_REPEAT64(__VA_ARGS__))))
#define FIELDS_REPEAT64(...) FIELDS_REPEAT16(FIELDS_REPEAT16(FIELDS_REPEAT16(FIELDS_REPEAT16(__VA_ARGS__))))
#define FIELDS_REPEAT16(...) FIELDS_REPEAT4(FIELDS_REPEAT4(FIELDS_REPEAT4(FIELDS_REPEAT4(__VA_ARGS__))))
#define FIELDS_REPEAT4(...) FIELDS_REPEAT1(FIELDS_REPEAT1(FIELDS_REPEAT1(FIELDS_REPEAT1(__VA_ARGS__))))
#define FIELDS_REPEAT1(...) __VA_ARGS__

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
