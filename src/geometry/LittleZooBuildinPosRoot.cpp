/*
 * Passes its node to ShowPathLines::ProtecteTree, which does the work.
 */
#include "geometry/LittleZooBuildinPosRoot.h"

#include "geometry/ShowPathLines.h"

void LittleZooBuildinPosRoot::ProtecteRoot() { ShowPathLines::ProtecteTree(GetNode()); }
