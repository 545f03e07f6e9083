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
        if (s_Instance) return *s_Instance;
        Ref<Node>& node = s_Objs[objName];
        if (node) throw std::logic_error("用做单件组件的场景节点重名，请换一个节点名称");
        node = Node::Make(objName);
        node->Survive();
        s_Instance = node->template Add<T>();
        return *s_Instance;
    }
    // Forgets the component. Its node stays and keeps its name.
    static void DestroyInstance() { s_Instance = nullptr; }

    void OnDestroy() override {
        if (s_Instance != this) return;
        s_Objs.erase(GetNode().Name());
        s_Instance = nullptr;
        GetNode().Destroy();
    }

private:
    static inline Ref<T> s_Instance;
    static inline std::map<std::string, Ref<Node>> s_Objs;
};
