#pragma once
#include "engine/Vec.h"

// Marks for "no value", and where pooled scene objects wait out of sight.
namespace Const {
inline constexpr int Invalid_Int = -1;
inline constexpr float Invalid_Float = -1.0f;
inline const Vec3 Invisible_Postion{-10000};
inline constexpr float RightAngles = 90.0f;
}  // namespace Const
