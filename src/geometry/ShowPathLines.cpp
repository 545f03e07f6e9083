/*
 * Before the lines are drawn, puts the root and its direct children at the origin, unrotated and
 * at scale one; the points, one level further down, keep their own values.
 */
#include "geometry/ShowPathLines.h"

#include "engine/Node.h"
#include "geometry/ShowPathLine.h"

void ShowPathLines::ProtecteNode(Node& node) {
    node.SetPosition(Vec3(0));
    node.SetRotation(Quat(1, 0, 0, 0));
    node.SetLocalScale(Vec3(1));
}

void ShowPathLines::ProtecteTree(Node& root) {
    ProtecteNode(root);
    for (int i = 0; i < root.ChildCount(); i++) ProtecteNode(*root.Child(i));
}

void ShowPathLines::DrawPathLineRender() {
    ProtecteRoot();
    for (int i = 0; i < GetNode().ChildCount(); i++) ShowPathLine::Draw(*GetNode().Child(i), isShowPath);
}
