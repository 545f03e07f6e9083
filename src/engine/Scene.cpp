/*
 * Holds the trees of nodes and runs the calls of their components, step by step in each frame. The
 * called code may add or destroy nodes at any time, so lists are walked by index, references to
 * what has died read as null, and such entries are erased only after the walk. Destroying switches
 * a node off, tells its components from the top down and then detaches it.
 */
#include "engine/Scene.h"

#include "engine/Log.h"
#include "engine/Time.h"

Scene& Scene::Get() {
    static Scene scene;
    return scene;
}

Node* Scene::FindBelow(const Node& node, std::string_view first, std::string_view rest, bool active) {
    for (const auto& child : node.children) {
        if (child->name == first) {
            Node* found = rest.empty() ? child.get() : child->Find(rest);
            // `active` is asked of the node at the end of the path, not of the one that matches
            // the first part. A match of the other kind doesn't end the search.
            if (found && found->active == active) return found;
        }
        if (Node* found = FindBelow(*child, first, rest, active)) return found;
    }
    return nullptr;
}

Node* Scene::Find(std::string_view path) const {
    const size_t slash = path.find('/');
    const std::string_view first = path.substr(0, slash),
                           rest = slash == path.npos ? std::string_view() : path.substr(slash + 1);
    for (const auto* roots : {&loaded, &surviving})
        for (const bool active : {true, false})
            for (const auto& root : *roots) {
                if (root->name == first) {
                    Node* found = rest.empty() ? root.get() : root->Find(rest);
                    if (found && found->active == active) return found;
                }
                if (Node* found = FindBelow(*root, first, rest, active)) return found;
            }
    return nullptr;
}

void Scene::ForEachRoot(const std::function<void(Node&)>& visit) const {
    // The size is read anew in each round, so roots that `visit` adds get their turn too.
    for (const auto* roots : {&loaded, &surviving})
        for (size_t i = 0; i < roots->size(); i++) visit(*(*roots)[i]);
}

// DestroyNow takes the node out of its list, which is what ends the loop. Nodes that were already
// waiting to be destroyed follow, surviving ones among them.
void Scene::Unload() {
    while (!loaded.empty()) DestroyNow(*loaded.back());
    DestroyPending();
}

void Scene::Clear() {
    Unload();
    while (!surviving.empty()) DestroyNow(*surviving.back());
    // Last, as OnDestroy may still have added to these lists.
    starting.clear(), updating.clear(), lateUpdating.clear(), calls.clear(), dying.clear();
}

void Scene::RunCalls(std::vector<Ref<Component>>& list, void (Component::*method)(), const char* name) {
    bool dead = false;
    for (size_t i = 0; i < list.size(); i++) {
        Component* component = list[i];
        // Erasing here would shift the entries that are still to come, so the dead are only noted.
        if (!component)
            dead = true;
        else if (component->running && component->started)
            Guarded([&] { return component->node->Path() + ": " + name; }, [&] { (component->*method)(); });
    }
    if (dead) std::erase_if(list, [](const Ref<Component>& component) { return !component; });
}

void Scene::StartNew() {
    // What wakes during this step waits for the next frame.
    const size_t count = starting.size();
    for (size_t i = 0; i < count; i++) {
        Component* component = starting[i];
        // One that is switched off stays in the list and starts in a later frame, when it runs.
        if (!component || !component->running) continue;
        // Set before the call, so that a Start that fails isn't tried again.
        component->started = true;
        Guarded([&] { return component->node->Path() + ": Start"; }, [&] { component->Start(); });
    }
    std::erase_if(starting, [](const Ref<Component>& component) { return !component || component->started; });
}

void Scene::Update() { RunCalls(updating, &Component::Update, "Update"); }
void Scene::LateUpdate() { RunCalls(lateUpdating, &Component::LateUpdate, "LateUpdate"); }

void Scene::RunInvokes() {
    const double now = Time::Exact();
    bool over = false;
    for (size_t i = 0; i < calls.size(); i++) {
        // A short period catches up: due at 1.0 with a period of 0.1, the call runs three times at
        // 1.25 and is next due at 1.3.
        while (calls[i].component && calls[i].due <= now) {
            // A copy, since the method may add calls and so move the list. The entry is advanced
            // or emptied before the call for the same reason.
            const Call call = calls[i];
            if (call.period > 0)
                calls[i].due += call.period;
            else
                calls[i].component = nullptr;
            Component* component = call.component;
            Guarded([&] { return component->node->Path() + ": a delayed call"; }, [&] { (component->*call.method)(); });
        }
        over |= !calls[i].component;
    }
    if (over) std::erase_if(calls, [](const Call& call) { return !call.component; });
}

void Scene::DestroyNow(Node& node) {
    node.destroyed = true;
    node.activeSelf = false;
    node.UpdateActive();
    const auto visit = [](auto& self, Node& node) -> void {
        for (size_t i = 0; i < node.components.size(); i++) {
            Component& component = *node.components[i];
            // Only what has woken hears of its end, and only once, even if OnDestroy leads back
            // here.
            if (std::exchange(component.awake, false))
                Guarded([&] { return node.Path() + ": OnDestroy"; }, [&] { component.OnDestroy(); });
        }
        for (size_t i = 0; i < node.children.size(); i++) self(self, *node.children[i]);
    };
    visit(visit, node);
    node.Detach();  // and frees it
}

void Scene::DestroyPending() {
    for (size_t i = 0; i < dying.size(); i++)
        if (Node* node = dying[i]) DestroyNow(*node);
    dying.clear();
}

void Scene::ForEachComponent(const std::function<void(Component&)>& visit) {
    // Gathered first, because a visit may change the trees; what dies on the way is skipped below.
    std::vector<Ref<Component>> all;
    ForEachRoot([&](Node& root) {
        for (Component* component : root.GetAllInChildren<Component>(true))
            if (component->awake) all.push_back(component);
    });
    for (const Ref<Component>& component : all)
        if (component) visit(*component);
}
