#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <type_traits>

#include "engine/Fields.h"
#include "engine/Ref.h"
#include "engine/Value.h"

class Node;
class NodeBuilder;
struct ComponentType;

// A part of a node with a life of its own. Order of the calls: Awake, OnEnable, Start (before the first Update), Update
// and LateUpdate in every frame, OnDisable, OnDestroy. Awake and OnEnable run inside the call that adds the component
// or makes the clone, if the node is active; otherwise when it is first switched on.
class Component : public Tracked {
public:
    Component() = default;
    Component(const Component&) = delete;
    virtual ~Component();

    virtual void OnAuthored(const Value&) {}  // its fields were filled from an asset
    virtual void Awake() {}
    virtual void OnEnable() {}
    virtual void Start() {}
    virtual void Update() {}
    virtual void LateUpdate() {}
    virtual void OnDisable() {}
    virtual void OnDestroy() {}
    virtual void OnApplicationPause(bool) {}
    virtual void OnApplicationFocus(bool) {}
    virtual void OnApplicationQuit() {}

    Node& GetNode() const { return *node; }
    bool Enabled() const { return enabled; }
    void SetEnabled(bool on);
    bool IsRunning() const { return running; }  // woken, enabled, and its node active with all above it

    // Calls the function after the given seconds, or repeatedly; goes on while the component is disabled, ends with it.
    void Invoke(void (Component::*method)(), float seconds, float period = 0);
    template <class T>
    void Invoke(void (T::*method)(), float seconds, float period = 0) {
        Invoke(static_cast<void (Component::*)()>(method), seconds, period);
    }
    void CancelInvoke();

    template <class V>
    static void Fields(V&) {}

private:
    friend class Node;
    friend class Scene;
    friend class NodeBuilder;
    Node* node = nullptr;
    const ComponentType* type = nullptr;
    bool enabled = true, awake = false, running = false, started = false;
};

// What the engine knows of one kind of component: how to make, fill and copy it, and which calls it wants.
struct ComponentType {
    std::string name;  // in asset files; empty when it is only added from code
    std::unique_ptr<Component> (*make)();
    void (*read)(Component&, const Value&, NodeBuilder&);
    void (*copy)(const Component& from, Component& to, NodeBuilder&);
    bool updates, lateUpdates;

    template <class T>
    static const ComponentType& Of();
    // The table of names. The program lists its component types once, before the first scene is loaded.
    template <class T>
    static void Register(std::string name);
    static const ComponentType* Find(std::string_view name);
    static void AddName(ComponentType& type, std::string name);
};

#include "engine/NodeBuilder.h"

template <class T>
ComponentType& MutableTypeOf() {
    static ComponentType type{
        {},
        [] { return std::unique_ptr<Component>(new T); },
        [](Component& component, const Value& value, NodeBuilder& builder) {
            ForEachField(static_cast<T&>(component), [&](std::string_view name, auto& field) {
                builder.Read(component, field, value[name], name);
            });
        },
        [](const Component& from, Component& to, NodeBuilder& builder) {
            auto visitor = [&](std::string_view, auto member) {
                builder.Copy(static_cast<const T&>(from).*member, static_cast<T&>(to).*member);
            };
            T::Fields(visitor);
        },
        !std::is_same_v<decltype(&T::Update), void (Component::*)()>,
        !std::is_same_v<decltype(&T::LateUpdate), void (Component::*)()>,
    };
    return type;
}

template <class T>
const ComponentType& ComponentType::Of() {
    return MutableTypeOf<T>();
}
template <class T>
void ComponentType::Register(std::string name) {
    AddName(MutableTypeOf<T>(), std::move(name));
}
