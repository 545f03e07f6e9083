#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/Fields.h"
#include "engine/Ref.h"
#include "engine/Value.h"

class Component;
class Node;

// Makes nodes with their components from a template (an asset's table), or copies live ones. References inside the
// template point into the copy. A field that points to another node or component of the same template is written as a
// path from the component's own node: "../list/item"; "" is the node itself.
//
//   { name="coin", at={0,1,0}, rot={0,90,0}, scale=2, active=false, layer=5,   -- the node
//     Image={sprite="icon/coin"}, Button={},                                  -- components by type, with their fields
//     components={ {type="LoadingMgr"}, {type="GameManager"} },               -- the same, where the order counts
//     { name="child" }, { name="child2" } }                                    -- children
class NodeBuilder {
public:
    static Node* Build(const Value& value, std::string name, Node* parent);
    static Node* Clone(const Node& original, Node* parent);
    static void BuildScene(const Value& scene);  // its list of roots; the components wake when all of them are there

    template <class T>
    void Read(Component& owner, T& field, const Value& value, std::string_view name);
    template <class T>
    void Copy(const T& from, T& to);

private:
    void Add(std::unique_ptr<Node> node, Node* parent);
    Node* BuildNode(const Value& value, std::string name, Node* parent);
    Node* CloneNode(const Node& original, Node* parent);
    void AddPart(Node& node, std::string_view type, const Value& value);
    void Finish(Node& root, bool active);
    static Node* Resolve(Component& owner, const std::string& path);
    static void WrongKind(std::string_view name, const char* wanted);
    Component* Copied(Component* component) const;
    Node* Copied(Node* node) const;

    bool hasRoot = false;
    std::vector<std::function<void()>> references;  // to resolve once the tree is complete
    std::unordered_map<const Node*, Node*> copies;
    std::unordered_map<const Component*, Component*> copiedParts;
};

namespace node_builder {
template <class T>
struct RefTarget {
    using Type = void;
};
template <class T>
struct RefTarget<Ref<T>> {
    using Type = T;
};
template <class T>
T* PartOf(Node* node);
}  // namespace node_builder

template <class T>
void NodeBuilder::Read(Component& owner, T& field, const Value& value, std::string_view name) {
    using Target = typename node_builder::RefTarget<T>::Type;
    if constexpr (std::is_same_v<T, Value>) {
        field = value;
    } else {
        if (value.IsNothing()) return;
        if constexpr (!std::is_void_v<Target>) {
            if (!value.IsText()) WrongKind(name, "a path");
            references.push_back([this, &owner, &field, path = value.Text()] {
                field = node_builder::PartOf<Target>(Resolve(owner, path));
            });
        } else if constexpr (std::is_same_v<T, bool>) {
            field = value.Bool(field);
        } else if constexpr (std::is_same_v<T, std::string>) {
            if (!value.IsText()) WrongKind(name, "a text");
            field = value.Text();
        } else if constexpr (std::is_same_v<T, Vec2>) {
            field = value.IsNumber() ? Vec2(value.Float()) : value.ToVec2(field);
        } else if constexpr (std::is_same_v<T, Vec3>) {
            field = value.IsNumber() ? Vec3(value.Float()) : value.ToVec3(field);
        } else if constexpr (std::is_same_v<T, Vec4>) {
            field = value.ToVec4(field);
        } else if constexpr (std::is_arithmetic_v<T> || std::is_enum_v<T>) {
            if (!value.IsNumber()) WrongKind(name, "a number");
            if constexpr (std::is_floating_point_v<T>)
                field = T(value.Double());
            else
                field = T(value.Int());
        } else if constexpr (isList<T>) {
            field.clear();
            field.resize(value.Size());
            for (size_t i = 0; i < value.Size(); i++) Read(owner, field[i], value[i], name);
        } else {
            static_assert(HasFields<T>, "a field of this type can't stand in an asset file");
            ForEachField(field, [&](std::string_view part, auto& inner) { Read(owner, inner, value[part], part); });
        }
    }
}

template <class T>
void NodeBuilder::Copy(const T& from, T& to) {
    using Target = typename node_builder::RefTarget<T>::Type;
    if constexpr (!std::is_void_v<Target>) {
        references.push_back([this, &from, &to] {
            if constexpr (std::is_same_v<Target, Node>)
                to = Copied(from.Get());
            else
                to = static_cast<Target*>(Copied(from.Get()));
        });
    } else if constexpr (isList<T>) {
        to.resize(from.size());
        for (size_t i = 0; i < from.size(); i++) Copy(from[i], to[i]);
    } else if constexpr (HasFields<T>) {
        auto visitor = [&](std::string_view, auto member) { Copy(from.*member, to.*member); };
        T::Fields(visitor);
    } else {
        to = from;
    }
}
