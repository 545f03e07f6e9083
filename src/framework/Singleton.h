#pragma once
#include <memory>
#include <mutex>
#include <utility>

#include "engine/Component.h"

// A service that lives for the whole run, made on first use. A stage change releases what it holds, not the service.
template <class T>
class Singleton {
public:
    static T& GetInstance() {
        if (!instance) {
            instance = new T;
            instance->Init();
        }
        return *instance;
    }
    static void DestroyInstance() { delete std::exchange(instance, nullptr); }  // between two runs in one process
    void Init() {}

private:
    static inline T* instance = nullptr;
};

namespace Utils {
// The same for a class without Init; any thread may ask for it first.
template <class T>
class Singleton {
public:
    static T& Instance() {
        const std::scoped_lock lock(synclock);
        if (!instance) instance = std::make_unique<T>();
        return *instance;
    }

    // Nobody calls these yet.
    static void SetInstance(std::unique_ptr<T> newInstance) { instance = std::move(newInstance); }

private:
    static inline std::mutex synclock;
    static inline std::unique_ptr<T> instance;
};
}  // namespace Utils

// A component that others find without knowing its node. The last to wake is the instance; any instance destroyed
// clears it. Subclasses that handle these moments call the base first.
template <class T>
class SingletonComponent : public Component {
public:
    static T* GetInstance() { return instance; }
    void Awake() override { instance = static_cast<T*>(this); }
    void OnDestroy() override { instance = nullptr; }

    // Nobody calls these yet.
    static void DestroyInstance() { instance = nullptr; }

private:
    static inline T* instance = nullptr;
};
