/*
 * Passes its own node to ShowPathLines::ProtecteNode, keeping no state.
 */
#include "geometry/LittleZooPos.h"

#include "geometry/ShowPathLines.h"

void LittleZooPos::ProtecteRoot() { ShowPathLines::ProtecteNode(GetNode()); }
