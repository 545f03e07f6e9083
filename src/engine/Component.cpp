/*
 * Switches components on and off, queues their delayed calls in the scene, and keeps the table
 * that finds component types by name.
 */
#include "engine/Component.h"

#include <map>

#include "engine/Scene.h"
#include "engine/Time.h"

Component::~Component() = default;

void Component::SetEnabled(bool on) {
    if (on == enabled) return;
    enabled = on;
    // Before waking, only the flag changes.
    if (awake) Node::Run(*this, on && node->IsActive());
}

void Component::Invoke(void (Component::*method)(), float seconds, float period) {
    Scene::Get().calls.push_back({this, method, Time::Exact() + seconds, period});
}

void Component::CancelInvoke() {
    // Entries are emptied, not erased, so the list keeps its length and order.
    for (Scene::Call& call : Scene::Get().calls)
        if (call.component == this) call.component = nullptr;
}

namespace {
std::map<std::string, const ComponentType*, std::less<>>& Names() {
    static std::map<std::string, const ComponentType*, std::less<>> names;
    return names;
}
}  // namespace

void ComponentType::AddName(ComponentType& type, std::string name) {
    type.name = name;
    // The table keeps a pointer, so the type must outlive it; a repeated name replaces the earlier
    // entry.
    Names()[std::move(name)] = &type;
}

const ComponentType* ComponentType::Find(std::string_view name) {
    const auto found = Names().find(name);
    return found == Names().end() ? nullptr : found->second;
}
