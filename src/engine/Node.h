#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/Component.h"
#include "engine/Vec.h"

class RectTransform;

// A thing of a scene: a place, a name, components and children. y is up, forward is local +z. Nodes are owned by their
// parent or by the scene; others remember them by Ref.
class Node final : public Tracked {
public:
    enum class Keep { Local, World };            // which numbers a new parent leaves as they are
    static constexpr float parkedBelow = -5000;  // pooled nodes wait down there, switched on but never drawn

    static Node* Make(std::string name, Node* parent = nullptr);
    Node* Clone(Node* newParent = nullptr) const;  // with its present values and children
    void Destroy();                                // at the end of the frame; answers normally until then
    void Survive();                                // this root outlives scene changes

    const std::string& Name() const { return name; }
    void SetName(std::string newName) { name = std::move(newName); }
    int Id() const { return id; }
    int Layer() const { return layer; }
    void SetLayer(int newLayer) { layer = newLayer; }
    std::string Path() const;  // from the root, for messages

    Node* Parent() const { return parent; }
    void SetParent(Node* newParent, Keep keep);
    int ChildCount() const { return int(children.size()); }
    Node* Child(int index) const { return size_t(index) < children.size() ? children[index].get() : nullptr; }
    Node* Find(std::string_view path) const;  // "a/b/c": every part a direct child, inactive ones included, or ".."
    int SiblingIndex() const;
    void SetSiblingIndex(int index);
    void SetAsFirstSibling() { SetSiblingIndex(0); }
    void SetAsLastSibling() { SetSiblingIndex(1 << 30); }

    bool ActiveSelf() const { return activeSelf; }
    bool IsActive() const { return active; }  // with all above it
    void SetActive(bool on);

    Vec3 LocalPosition() const;
    void SetLocalPosition(Vec3 position);
    Quat LocalRotation() const { return rotation; }
    void SetLocalRotation(Quat newRotation);
    Vec3 LocalEulers() const { return eulers; }  // degrees, 0 to 360; writing one axis keeps the others
    void SetLocalEulers(Vec3 degrees);
    Vec3 LocalScale() const { return scale; }
    void SetLocalScale(Vec3 newScale);

    Vec3 Position() const;
    void SetPosition(Vec3 position);
    Quat Rotation() const;
    void SetRotation(Quat newRotation);
    Vec3 Eulers() const;
    void SetEulers(Vec3 degrees);
    Vec3 Scale() const;  // of the world; read only
    Vec3 Forward() const { return Rotation() * Vec3(0, 0, 1); }
    void SetForward(Vec3 direction);
    void LookAt(Vec3 point);  // the own position leaves the rotation as it is
    void Rotate(Vec3 degrees, bool aboutWorldAxes);
    Mat4 LocalMatrix() const;
    Mat4 WorldMatrix() const;
    Vec3 TransformPoint(Vec3 local) const;
    Vec3 InverseTransformPoint(Vec3 world) const;

    template <class T>
    T* Add() {
        return static_cast<T*>(AddComponent(ComponentType::Of<T>()));
    }
    template <class T>
    T* Get() const;  // the first of that type on this node
    template <class T>
    T* GetInChildren(bool inactiveToo = false) const;  // on this node or below it, depth first
    template <class T>
    void GetAllInChildren(std::vector<T*>& found, bool inactiveToo = false) const;  // in tree order
    template <class T>
    std::vector<T*> GetAllInChildren(bool inactiveToo = false) const {
        std::vector<T*> found;
        GetAllInChildren(found, inactiveToo);
        return found;
    }
    template <class T>
    T* GetInParents() const;  // on this node or above it
    const std::vector<std::unique_ptr<Component>>& Components() const { return components; }
    void Remove(Component* component);  // at once

    RectTransform* Rect() const { return rect; }  // null for nodes that are no part of the interface

    static Vec3 EulersOf(Quat rotation);
    static Quat LookRotation(Vec3 direction);

    ~Node();

private:
    friend class Scene;
    friend class NodeBuilder;
    friend class RectTransform;
    friend class Component;
    explicit Node(std::string name);
    Component* AddComponent(const ComponentType& type);
    Component* Attach(const ComponentType& type);  // without waking it
    void UpdateActive();                           // after a change above or of the own flag
    static void Wake(Component& component);
    static void Run(Component& component, bool on);
    std::unique_ptr<Node> Detach();
    std::vector<std::unique_ptr<Node>>& Siblings() const;

    std::string name;
    int id, layer = 0;
    Node* parent = nullptr;
    std::vector<std::unique_ptr<Node>> children;
    std::vector<std::unique_ptr<Component>> components;
    RectTransform* rect = nullptr;
    Vec3 position{0}, eulers{0}, scale{1};
    Quat rotation{1, 0, 0, 0};
    bool activeSelf = true, active = false, destroyed = false, survives = false, building = false;
};

template <class T>
T* Node::Get() const {
    for (const auto& component : components)
        if (T* found = dynamic_cast<T*>(component.get())) return found;
    return nullptr;
}

template <class T>
T* Node::GetInChildren(bool inactiveToo) const {
    if (!active && !inactiveToo) return nullptr;
    if (T* found = Get<T>()) return found;
    for (const auto& child : children)
        if (T* found = child->GetInChildren<T>(inactiveToo)) return found;
    return nullptr;
}

template <class T>
void Node::GetAllInChildren(std::vector<T*>& found, bool inactiveToo) const {
    if (!active && !inactiveToo) return;
    for (const auto& component : components)
        if (T* part = dynamic_cast<T*>(component.get())) found.push_back(part);
    for (const auto& child : children) child->GetAllInChildren(found, inactiveToo);
}

template <class T>
T* Node::GetInParents() const {
    for (const Node* node = this; node; node = node->parent)
        if (T* found = node->Get<T>()) return found;
    return nullptr;
}

namespace node_builder {
template <class T>
T* PartOf(Node* node) {
    if constexpr (std::is_same_v<T, Node>)
        return node;
    else
        return node ? node->Get<T>() : nullptr;
}
}  // namespace node_builder
