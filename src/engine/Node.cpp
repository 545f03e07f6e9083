/*
 * Keeps the tree of nodes: a node owns its children and components, and a root is owned by one of
 * two lists in Scene. Siblings picks the owning list, and whatever moves a node goes through it.
 * Places, turns and scales are stored relative to the parent, and world values are worked out by
 * walking up at each call. UpdateActive carries switching on and off down the tree, with Wake
 * calling Awake once for a component and Run calling OnEnable and OnDisable in turn.
 */
#include "engine/Node.h"

#include <algorithm>
#include <cmath>

#include "engine/Log.h"
#include "engine/Scene.h"
#include "engine/ui/RectTransform.h"

namespace {
int lastId = 0;

// 750 becomes 30, and -30 becomes 330.
float Turn(float degrees) {  // into 0..360
    degrees = std::fmod(degrees, 360.0f);
    return degrees < 0 ? degrees + 360 : degrees;
}
}  // namespace

Node::Node(std::string name) : name(std::move(name)), id(++lastId) {}
Node::~Node() = default;

Node* Node::Make(std::string name, Node* parent) {
    std::unique_ptr<Node> made(new Node(std::move(name)));
    Node* node = made.get();
    // The parent must be set before Siblings is called, which chooses the list by it.
    node->parent = parent;
    if (parent) node->layer = parent->layer;
    node->Siblings().push_back(std::move(made));
    node->UpdateActive();
    return node;
}

Node* Node::Clone(Node* newParent) const { return NodeBuilder::Clone(*this, newParent); }

// The node stays in the tree for now and is only put on the list of the dying, once however often
// this is called.
void Node::Destroy() {
    if (std::exchange(destroyed, true)) return;
    Scene::Get().dying.push_back(this);
}

void Node::Survive() {
    if (parent || survives) return;
    // Detach has to come before the flag changes, since Siblings looks for a root in the list that
    // the flag names. Only roots can survive by themselves; a child goes with its root.
    std::unique_ptr<Node> self = Detach();
    survives = true;
    Siblings().push_back(std::move(self));
}

std::string Node::Path() const { return parent ? parent->Path() + "/" + name : name; }

std::vector<std::unique_ptr<Node>>& Node::Siblings() const {
    if (parent) return parent->children;
    return survives ? Scene::Get().surviving : Scene::Get().loaded;
}

std::unique_ptr<Node> Node::Detach() {
    auto& siblings = Siblings();
    const auto found =
        std::find_if(siblings.begin(), siblings.end(), [&](const auto& node) { return node.get() == this; });
    std::unique_ptr<Node> self = std::move(*found);
    siblings.erase(found);
    return self;
}

void Node::SetParent(Node* newParent, Keep keep) {
    if (newParent == parent) return;
    // Read while the old parent still counts. With Keep::World they are set again below, but the
    // scale isn't: a node of scale 1 looks twice as large under a parent of scale 2.
    const Vec3 place = Position();
    const Quat turn = Rotation();
    if (rect) rect->Changed();
    std::unique_ptr<Node> self = Detach();
    parent = newParent;
    // A node that becomes a root again goes to the loaded ones and must be told anew to survive.
    survives = false;
    Siblings().push_back(std::move(self));
    if (keep == Keep::World) {
        SetRotation(turn);
        SetPosition(place);
    }
    if (rect) rect->Changed();
    UpdateActive();
}

// Names are separated by '/', and ".." goes up. Among children of the same name the search goes on
// until one has the rest of the path, so "a/b" finds b even if only the second a has it.
Node* Node::Find(std::string_view path) const {
    const size_t slash = path.find('/');
    const std::string_view first = path.substr(0, slash);
    if (first == "..") return slash == path.npos || !parent ? parent : parent->Find(path.substr(slash + 1));
    for (const auto& child : children) {
        if (child->name != first) continue;
        if (slash == path.npos) return child.get();
        if (Node* found = child->Find(path.substr(slash + 1))) return found;
    }
    return nullptr;
}

int Node::SiblingIndex() const {
    const auto& siblings = Siblings();
    return int(std::find_if(siblings.begin(), siblings.end(), [&](const auto& node) { return node.get() == this; }) -
               siblings.begin());
}

void Node::SetSiblingIndex(int index) {
    auto& siblings = Siblings();
    const int from = SiblingIndex(), to = std::clamp(index, 0, int(siblings.size()) - 1);
    if (from == to) return;
    // The nodes between move up by one and keep their order: moving A in A B C D to index 2 gives
    // B C A D.
    if (from < to)
        std::rotate(siblings.begin() + from, siblings.begin() + from + 1, siblings.begin() + to + 1);
    else
        std::rotate(siblings.begin() + to, siblings.begin() + from, siblings.begin() + from + 1);
    if (rect) rect->Changed();
}

void Node::SetActive(bool on) {
    if (activeSelf == on) return;
    activeSelf = on;
    UpdateActive();
}

// A node is active only if it is switched on itself, isn't being built, and its parent is active.
// Its own components come before its children.
void Node::UpdateActive() {
    const bool now = activeSelf && !building && (!parent || parent->active);
    if (now == active) return;
    active = now;
    if (rect) rect->Changed();
    // Callbacks may add components or switch this node again. Hence the index instead of an
    // iterator, and the loops stop once `active` has changed, since the inner call has then dealt
    // with the rest.
    for (size_t i = 0; i < components.size() && active == now; i++) {
        Component& component = *components[i];
        if (now) Wake(component);
        Run(component, now && component.enabled);
    }
    for (size_t i = 0; i < children.size() && active == now; i++) children[i]->UpdateActive();
}

void Node::Wake(Component& component) {
    // Marked before Awake runs, so that a callback that leads back here doesn't wake it twice.
    if (std::exchange(component.awake, true)) return;
    Scene& scene = Scene::Get();
    scene.starting.push_back(&component);
    if (component.type->updates) scene.updating.push_back(&component);
    if (component.type->lateUpdates) scene.lateUpdating.push_back(&component);
    Guarded([&] { return component.node->Path() + ": Awake"; }, [&] { component.Awake(); });
}

void Node::Run(Component& component, bool on) {
    // A component that was never awake gets neither call. `running` changes before the callback,
    // so the same switch from inside it does nothing.
    if (component.running == on || !component.awake) return;
    component.running = on;
    Guarded([&] { return component.node->Path() + (on ? ": OnEnable" : ": OnDisable"); },
            [&] { on ? component.OnEnable() : component.OnDisable(); });
}

// Sets the owner and the type, which Wake and Run rely on, but calls nothing on the component yet.
Component* Node::Attach(const ComponentType& type) {
    components.push_back(type.make());
    Component* component = components.back().get();
    component->node = this;
    component->type = &type;
    if (auto* made = dynamic_cast<RectTransform*>(component)) rect = made;
    return component;
}

Component* Node::AddComponent(const ComponentType& type) {
    Component* component = Attach(type);
    // In an inactive node the component waits for UpdateActive to wake it.
    if (active) {
        Wake(*component);
        Run(*component, component->enabled);
    }
    return component;
}

void Node::Remove(Component* component) {
    const auto found =
        std::find_if(components.begin(), components.end(), [&](const auto& part) { return part.get() == component; });
    if (found == components.end()) return;
    Run(*component, false);
    // OnDestroy is only for those that had their Awake.
    if (component->awake) Guarded([&] { return Path() + ": OnDestroy"; }, [&] { component->OnDestroy(); });
    if (component == static_cast<Component*>(rect)) rect = nullptr;
    // Searched for again, because the callbacks above may have changed the list and `found` may no
    // longer hold.
    std::erase_if(components, [&](const auto& part) { return part.get() == component; });
}

Vec3 Node::LocalPosition() const { return rect ? rect->LocalPosition() : position; }

// With a RectTransform the place lives there, and `position` isn't used.
void Node::SetLocalPosition(Vec3 newPosition) {
    if (rect)
        rect->SetLocalPosition(newPosition);
    else
        position = newPosition;
}

void Node::SetLocalRotation(Quat newRotation) {
    rotation = newRotation;
    eulers = EulersOf(newRotation);
    if (rect) rect->Changed();
}

// The angles are kept as given, only brought into 0..360. A root set to (100, 0, 0) reads back so,
// where EulersOf would give the same turn as (80, 180, 180).
void Node::SetLocalEulers(Vec3 degrees) {
    eulers = {Turn(degrees.x), Turn(degrees.y), Turn(degrees.z)};
    rotation = RotationOf(degrees);
    if (rect) rect->Changed();
}

void Node::SetLocalScale(Vec3 newScale) {
    if (scale == newScale || (rect && rect->IsPinned())) return;
    scale = newScale;
    if (rect) rect->Changed();
}

Mat4 Node::LocalMatrix() const {
    // Scaling the columns of the rotation means that a point is scaled first, then turned, then
    // moved, as in TransformPoint.
    Mat4 matrix = glm::mat4_cast(rotation);
    matrix[0] *= scale.x;
    matrix[1] *= scale.y;
    matrix[2] *= scale.z;
    matrix[3] = Vec4(LocalPosition(), 1);
    return matrix;
}

Mat4 Node::WorldMatrix() const { return parent ? parent->WorldMatrix() * LocalMatrix() : LocalMatrix(); }
Vec3 Node::Position() const { return parent ? parent->TransformPoint(LocalPosition()) : LocalPosition(); }
void Node::SetPosition(Vec3 newPosition) {
    SetLocalPosition(parent ? parent->InverseTransformPoint(newPosition) : newPosition);
}
Quat Node::Rotation() const { return parent ? parent->Rotation() * rotation : rotation; }
void Node::SetRotation(Quat newRotation) {
    SetLocalRotation(parent ? glm::inverse(parent->Rotation()) * newRotation : newRotation);
}
Vec3 Node::Eulers() const { return parent ? EulersOf(Rotation()) : eulers; }

void Node::SetEulers(Vec3 degrees) {
    if (parent)
        SetRotation(RotationOf(degrees));
    else
        SetLocalEulers(degrees);
}

// Multiplied axis by axis without regard to turns. Under a parent stretched along x, a child
// turned by 90 degrees about y still reports the stretch on its own x.
Vec3 Node::Scale() const { return parent ? parent->Scale() * scale : scale; }
void Node::SetForward(Vec3 direction) { SetRotation(LookRotation(direction)); }

void Node::LookAt(Vec3 point) {
    const Vec3 direction = point - Position();
    // A point closer than about 0.00001 gives no direction, and the node keeps its turn.
    if (glm::dot(direction, direction) > 1e-10f) SetForward(direction);
}

// Multiplying from the left turns about the world's axes, from the right about the node's own.
void Node::Rotate(Vec3 degrees, bool aboutWorldAxes) {
    if (aboutWorldAxes)
        SetRotation(RotationOf(degrees) * Rotation());
    else
        SetLocalRotation(rotation * RotationOf(degrees));
}

Vec3 Node::TransformPoint(Vec3 local) const {
    const Vec3 point = LocalPosition() + rotation * (scale * local);
    return parent ? parent->TransformPoint(point) : point;
}

// Undoes TransformPoint from the outermost parent inwards: with position 1 and scale 2, 3 goes to
// 7 and comes back as (7 - 1) / 2. The conjugate is the inverse only for a rotation of unit
// length. An axis scaled to 0 can't be undone and gives 0.
Vec3 Node::InverseTransformPoint(Vec3 world) const {
    const Vec3 point =
        glm::conjugate(rotation) * ((parent ? parent->InverseTransformPoint(world) : world) - LocalPosition());
    return {scale.x ? point.x / scale.x : 0, scale.y ? point.y / scale.y : 0, scale.z ? point.z / scale.z : 0};
}

Vec3 Node::EulersOf(Quat rotation) {
    const glm::mat3 m = glm::mat3_cast(rotation);
    // Rounding may push the value just past 1, where asin would give NaN.
    const float sine = std::clamp(-m[2][1], -1.0f, 1.0f);
    Vec3 angles;
    // Looking straight up or down, y and z turn about the same axis. So z is set to 0 and y takes
    // the whole turn.
    if (std::abs(sine) > 0.99999f)
        angles = {std::asin(sine), std::atan2(-m[0][2], m[0][0]), 0};
    else
        angles = {std::asin(sine), std::atan2(m[2][0], m[2][2]), std::atan2(m[0][1], m[1][1])};
    angles = glm::degrees(angles);
    return {Turn(angles.x), Turn(angles.y), Turn(angles.z)};
}

// Turns +z towards the direction, first up or down about x, then about y, without tilting
// sideways. (0, 1, 1) gives -45 degrees about x, and a zero direction gives no turn.
Quat Node::LookRotation(Vec3 direction) {
    const float flat = std::hypot(direction.x, direction.z);
    if (flat == 0 && direction.y == 0) return {1, 0, 0, 0};
    return glm::angleAxis(std::atan2(direction.x, direction.z), Vec3(0, 1, 0)) *
           glm::angleAxis(-std::atan2(direction.y, flat), Vec3(1, 0, 0));
}
