#pragma once
#include <map>
#include <stdexcept>
#include <string>

#include "engine/Node.h"

// A component that others find without knowing its node, and that makes this node itself. The node survives scene
// changes and goes with the component.
template <class T>
class SingletonComponentSelfAdd : public Component {
public:
    static T& GetInstance(const std::string& objName) {
        if (instance) return *instance;
        Ref<Node>& node = objs[objName];
        if (node) throw std::logic_error("用做单件组件的场景节点重名，请换一个节点名称");
        node = Node::Make(objName);
        node->Survive();
        instance = node->template Add<T>();
        return *instance;
    }
    void OnDestroy() override {
        if (instance != this) return;
        objs.erase(GetNode().Name());
        instance = nullptr;
        GetNode().Destroy();
    }

    // Nobody calls these yet.
    // Forgets the component. Its node stays and keeps its name.
    static void DestroyInstance() { instance = nullptr; }

private:
    static inline Ref<T> instance;
    static inline std::map<std::string, Ref<Node>> objs;
};
