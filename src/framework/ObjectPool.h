#pragma once
#include <memory>

#include "engine/Fifo.h"

// What an ObjectPool keeps.
struct IObjectPoolable {
    virtual ~IObjectPoolable() = default;
    virtual void OnDeathToPool() {}  // when it comes back to the pool
    virtual void OnRecovery() {}     // when the pool is emptied while it is in it
};

// Recycles objects, the oldest first. Those that are out belong to whoever took them.
template <class T>
class ObjectPool {
public:
    T* New() { return objs.IsEmpty() ? new T : objs.Pop().release(); }
    void Delete(T* obj) {
        objs.Push(std::unique_ptr<T>(obj));
        obj->OnDeathToPool();
    }
    void RecoveryAll() {
        while (!objs.IsEmpty()) objs.Pop()->OnRecovery();
    }

    // Nobody calls these yet.
    int GetCount() const { return int(objs.Size()); }

private:
    Fifo<std::unique_ptr<T>> objs;
};
