#include "geometry/ShowPathLines.h"

#include "engine/Node.h"

void ShowPathLines::ProtecteNode(Node& node) {
    node.SetPosition(Vec3(0));
    node.SetRotation(Quat(1, 0, 0, 0));
    node.SetLocalScale(Vec3(1));
}

void ShowPathLines::ProtecteRoot() {
    ProtecteNode(GetNode());
    for (int i = 0; i < GetNode().ChildCount(); ++i) ProtecteNode(*GetNode().Child(i));
}
