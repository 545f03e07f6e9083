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
        if (!s_Instance) {
            s_Instance = new T;
            s_Instance->Init();
        }
        return *s_Instance;
    }
    static void DestroyInstance() { delete std::exchange(s_Instance, nullptr); }  // between two runs in one process
    void Init() {}

private:
    static inline T* s_Instance = nullptr;
};

namespace Utils {
// The same for a class without Init; any thread may ask for it first.
template <class T>
class Singleton {
public:
    static T& Instance() {
        const std::scoped_lock lock(s_synclock);
        if (!s_instance) s_instance = std::make_unique<T>();
        return *s_instance;
    }
    static void SetInstance(std::unique_ptr<T> instance) { s_instance = std::move(instance); }

private:
    static inline std::mutex s_synclock;
    static inline std::unique_ptr<T> s_instance;
};
}  // namespace Utils

// A component that others find without knowing its node. The last to wake is the instance; any instance destroyed
// clears it. Subclasses that handle these moments call the base first.
template <class T>
class SingletonComponent : public Component {
public:
    static T* GetInstance() { return s_Instance; }
    static void DestroyInstance() { s_Instance = nullptr; }
    void Awake() override { s_Instance = static_cast<T*>(this); }
    void OnDestroy() override { s_Instance = nullptr; }

private:
    static inline T* s_Instance = nullptr;
};
