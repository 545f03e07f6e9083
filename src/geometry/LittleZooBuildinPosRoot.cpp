#include "geometry/LittleZooBuildinPosRoot.h"

#include "engine/Node.h"
#include "geometry/ShowPathLines.h"

void LittleZooBuildinPosRoot::ProtecteRoot() {
    ShowPathLines::ProtecteNode(GetNode());
    for (int i = 0; i < GetNode().ChildCount(); ++i) ShowPathLines::ProtecteNode(*GetNode().Child(i));
}
