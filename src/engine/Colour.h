#pragma once
#include <string_view>

#include "engine/Vec.h"

// Colours as assets write them: "#rgb", "#rrggbb" or "#rrggbbaa".

// False, and `colour` as it was, for anything else.
bool ParseColour(std::string_view text, Vec4& colour);
// Without its opacity; throws for anything else.
Vec3 SolidColour(std::string_view text);
