#pragma once
#include <map>
#include <string>
#include <vector>

#include "geometry/SceneBuildinPosManager.h"

// The ground plan of the zoo. It grows towards -x, which is up on the screen, by a piece of ground for each group of
// pens; +z is to the left there. A street runs along z at the front of every piece; an avenue and two side lanes run
// along x. All places and ways are made from these and a few spots, the ways under the names that the tables give them.
namespace ZooPlan {
using Ways = std::map<std::string, std::vector<Vec3>, std::less<>>;

Vec3 Forward();  // into the zoo

// The seats of a pen stand before its fence, its animals in an oval yard.
const LittleZooBuildinPos& PlacesOf(int littleZooID);

Ways MakeWays();
Ways MakeWaysBehind(float length);  // to the exit gates and the shuttle, which stand behind so much ground
}  // namespace ZooPlan
