#pragma once
#include <string>

#include "engine/Vec.h"
#include "framework/AssetDictionary.h"

// Ways by name, for those who draw new ones.
class PathRoot : public AssetDictionary<std::string, std::vector<Vec3>> {};
