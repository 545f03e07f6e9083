#pragma once
#include <functional>
#include <memory>
#include <string_view>
#include <vector>

#include "engine/Node.h"

// All nodes without a parent: those of the loaded scene, which die with it, and those that survive scene changes. Runs
// the components' calls. One for the program.
class Scene {
public:
    static Scene& Get();

    // By name, or by path when the text holds a "/": the first part may stand at any depth, every further part is a
    // direct child. The loaded scene comes before the surviving nodes, and in each an active match before an inactive
    // one.
    Node* Find(std::string_view path) const;
    template <class T>
    T* FindComponent() const {  // the first that has woken
        for (const auto* roots : {&loaded, &surviving})
            for (const auto& root : *roots)
                if (T* found = root->template GetInChildren<T>()) return found;
        return nullptr;
    }
    void ForEachRoot(const std::function<void(Node&)>& visit) const;

    void Unload();  // destroys the loaded scene completely, at once
    void Clear();   // the surviving nodes too: at the end of the program and between tests

    // The steps of a frame, in the order of their calls.
    void StartNew();
    void Update();
    void RunInvokes();
    void LateUpdate();
    void DestroyPending();
    void ForEachComponent(const std::function<void(Component&)>& visit);  // that has woken; application events

private:
    friend class Node;
    friend class Component;
    struct Call {
        Ref<Component> component;
        void (Component::*method)();
        double due, period;
    };
    void DestroyNow(Node& node);
    void RunCalls(std::vector<Ref<Component>>& list, void (Component::*method)(), const char* name);
    static Node* FindBelow(const Node& node, std::string_view first, std::string_view rest, bool active);

    std::vector<std::unique_ptr<Node>> loaded, surviving;
    std::vector<Ref<Component>> starting, updating, lateUpdating;
    std::vector<Call> calls;
    std::vector<Ref<Node>> dying;
};
