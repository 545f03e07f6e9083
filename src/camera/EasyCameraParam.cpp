/*
 * Passes its own node to ShowPathLines::ProtecteNode as it wakes.
 */
#include "camera/EasyCameraParam.h"

#include "geometry/ShowPathLines.h"

void EasyCameraParam::Awake() { ShowPathLines::ProtecteNode(GetNode()); }
