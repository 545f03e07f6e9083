#pragma once
#include <utility>

// What others may remember by a Ref although somebody else may destroy it: nodes and components.
class Tracked {
public:
    Tracked() = default;
    Tracked(const Tracked&) {}
    Tracked& operator=(const Tracked&) { return *this; }

protected:
    ~Tracked() {
        if (!mark) return;
        mark->alive = false;
        Release(mark);
    }

private:
    template <class T>
    friend class Ref;
    struct Mark {
        int holders = 1;
        bool alive = true;
    };
    static void Release(Mark* mark);
    Mark* Hold() const {
        if (!mark) mark = new Mark;
        mark->holders++;
        return mark;
    }
    mutable Mark* mark = nullptr;
};

// A pointer that reads as null once its object is gone. It never owns.
template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* object) : object(object), mark(object ? static_cast<const Tracked*>(object)->Hold() : nullptr) {}
    Ref(const Ref& other) : object(other.Get()), mark(object ? other.mark : nullptr) {
        if (mark) mark->holders++;
    }
    Ref(Ref&& other) noexcept
        : object(std::exchange(other.object, nullptr)), mark(std::exchange(other.mark, nullptr)) {}
    Ref& operator=(Ref other) noexcept { return std::swap(object, other.object), std::swap(mark, other.mark), *this; }
    ~Ref() {
        if (mark) Tracked::Release(mark);
    }

    T* Get() const { return mark && mark->alive ? object : nullptr; }
    T* operator->() const { return Get(); }
    T& operator*() const { return *Get(); }
    operator T*() const { return Get(); }

private:
    T* object = nullptr;
    Tracked::Mark* mark = nullptr;
};
