#pragma once
#include <memory>
#include <vector>

#include "engine/Fifo.h"

// What an ObjectPool keeps.
struct IObjectPoolable {
    virtual ~IObjectPoolable() = default;
    virtual void OnDeathToPool() {}  // when it comes back to the pool
    virtual void OnRecovery() {}     // when the pool is emptied while it is in it
};

// Recycles objects, the oldest first. Objects that are out belong to whoever took them; the pool frees all at its end.
template <class T>
class ObjectPool {
public:
    T* New() {
        if (!objs.IsEmpty()) return objs.Pop();
        all.push_back(std::make_unique<T>());
        return all.back().get();
    }
    void Delete(T* obj) {
        objs.Push(obj);
        obj->OnDeathToPool();
    }
    void RecoveryAll() {
        while (!objs.IsEmpty()) objs.Pop()->OnRecovery();
    }
    int GetCount() const { return int(objs.Size()); }

private:
    Fifo<T*> objs;
    std::vector<std::unique_ptr<T>> all;
};
