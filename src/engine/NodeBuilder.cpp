/*
 * Builds node trees, from an asset's table or from a live node, in two passes. The first makes
 * nodes and components and fills their fields, but references between them are merely queued as
 * closures. Finish then runs that queue and switches the root on. The queue and the maps from
 * originals to copies belong to the builder, a local of the static entry points, so the closures
 * must have run before it goes.
 */
#include "engine/NodeBuilder.h"

#include <cctype>

#include "engine/Log.h"
#include "engine/Node.h"

Node* NodeBuilder::Build(const Value& value, std::string name, Node* parent) {
    NodeBuilder builder;
    Node* root = builder.BuildNode(value, std::move(name), parent);
    builder.Finish(*root, value["active"].Bool(true));
    return root;
}

Node* NodeBuilder::Clone(const Node& original, Node* parent) {
    NodeBuilder builder;
    Node* root = builder.CloneNode(original, parent);
    // The suffix goes on the root alone; the nodes below keep their names, so paths from the root
    // still lead to them.
    root->name = original.name + "(Clone)";
    builder.Finish(*root, original.activeSelf);
    return root;
}

void NodeBuilder::BuildScene(const Value& scene) {
    NodeBuilder builder;
    // Waking one root may run code that removes another, so roots are held by Ref and tested
    // before their turn.
    std::vector<std::pair<Ref<Node>, bool>> roots;
    for (const Value& root : scene.List()) {
        // Makes Add treat the next node as a root again, so that each root gets its own building
        // flag.
        builder.hasRoot = false;
        roots.emplace_back(builder.BuildNode(root, root["name"].Text("node"), nullptr), root["active"].Bool(true));
    }
    for (const auto& [root, active] : roots)
        if (root) builder.Finish(*root, active);
}

// The root stays switched off while the tree is built: components wake when all are there.
void NodeBuilder::Finish(Node& root, bool active) {
    // Runs after the whole tree is built, as a path may lead to a node made later than its owner,
    // and before UpdateActive, so that components wake with their references set. In a scene the
    // first call resolves those of all roots.
    for (const auto& resolve : references) resolve();
    references.clear();
    root.building = false;
    root.activeSelf = active;
    root.UpdateActive();
}

void NodeBuilder::Add(std::unique_ptr<Node> node, Node* parent) {
    // The exchange gives false for the first node only, so the root is marked and its descendants
    // are not.
    node->building = !std::exchange(hasRoot, true);
    node->parent = parent;
    // Taken while node still holds the object; after the move it is null.
    auto& siblings = node->Siblings();
    siblings.push_back(std::move(node));
}

Node* NodeBuilder::BuildNode(const Value& value, std::string name, Node* parent) {
    std::unique_ptr<Node> made(new Node(std::move(name)));
    Node* node = made.get();
    Add(std::move(made), parent);
    node->activeSelf = value["active"].Bool(true);
    // A child without a layer takes its parent's, so a layer passes down until some node names its
    // own.
    node->layer = value["layer"].Int(parent ? parent->layer : 0);
    node->position = value["at"].ToVec3();
    if (const Value& rot = value["rot"]; rot.IsTable()) node->SetLocalEulers(rot.ToVec3());
    if (const Value& scale = value["scale"]; scale.IsNumber())
        node->scale = Vec3(scale.Float());
    else
        node->scale = scale.ToVec3(Vec3(1));

    for (const Value& part : value["components"].List()) AddPart(*node, part["type"].Text(), part);
    // A capital first letter marks a component; names such as "at" or "layer" belong to the node.
    // The cast is needed because isupper is undefined for negative chars.
    for (const auto& [type, fields] : value.Names())
        if (std::isupper(static_cast<unsigned char>(type[0]))) AddPart(*node, type, fields);
    for (const Value& child : value.List())
        if (child.IsTable()) BuildNode(child, child["name"].Text("node"), node);
    return node;
}

void NodeBuilder::AddPart(Node& node, std::string_view typeName, const Value& value) {
    const ComponentType* type = ComponentType::Find(typeName);
    if (!type) {
        Log::Exception("{}: there is no component {}", node.Path(), typeName);
        return;
    }
    Component* component = node.Attach(*type);
    component->enabled = value["enabled"].Bool(true);
    Guarded([&] { return node.Path() + ": " + type->name; },
            [&] {
                // OnAuthored sees the plain fields filled, but references read from paths are
                // still waiting for Finish.
                type->read(*component, value, *this);
                component->OnAuthored(value);
            });
}

Node* NodeBuilder::CloneNode(const Node& original, Node* parent) {
    std::unique_ptr<Node> made(new Node(original.name));
    Node* node = made.get();
    Add(std::move(made), parent);
    copies[&original] = node;
    node->activeSelf = original.activeSelf;
    node->layer = original.layer;
    node->position = original.position;
    node->rotation = original.rotation;
    node->eulers = original.eulers;
    node->scale = original.scale;
    for (const auto& part : original.components) {
        Component* copy = node->Attach(*part->type);
        copy->enabled = part->enabled;
        // The queued closures keep the addresses of fields in both components, so neither may go
        // or move before Finish.
        part->type->copy(*part, *copy, *this);
        copiedParts[part.get()] = copy;
    }
    for (const auto& child : original.children)
        if (!child->destroyed) CloneNode(*child, node);
    return node;
}

Node* NodeBuilder::Resolve(Component& owner, const std::string& path) {
    // When nothing is found, the message is logged and the field that asked becomes null.
    Node* node = path.empty() ? &owner.GetNode() : owner.GetNode().Find(path);
    if (!node) Log::Exception("{}: there is no {}", owner.GetNode().Path(), path);
    return node;
}

void NodeBuilder::WrongKind(std::string_view name, const char* wanted) {
    throw std::invalid_argument(fmt::format("{} must be {}", name, wanted));
}

// A reference out of the template stays as it is.
Node* NodeBuilder::Copied(Node* node) const {
    // Null is never a key, so an empty reference stays empty.
    const auto found = copies.find(node);
    return found == copies.end() ? node : found->second;
}
Component* NodeBuilder::Copied(Component* component) const {
    const auto found = copiedParts.find(component);
    return found == copiedParts.end() ? component : found->second;
}
