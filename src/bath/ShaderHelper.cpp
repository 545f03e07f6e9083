/*
 * Translates keyword names into the single look that a shape holds. Since a shape has one look at
 * a time, setting one replaces the previous, and ShowAs needs no separate step to turn the others
 * off. Objects without a shape, or with a different shader, are left as they are.
 */
#include "bath/ShaderHelper.h"

#include <algorithm>
#include <array>

#include "engine/Node.h"
#include "engine/Shape.h"

namespace {
// The position in this list is cast to SurfaceLook and back, so the order must match that enum.
constexpr std::array<std::string_view, 4> looks = {"USE_Normal_ON", "USE_Trans_ON", "USE_Emissive_ON", "USE_Pure_ON"};

Shape* Painted(Node& go, std::string_view shaderName) {
    Shape* shape = go.Get<Shape>();
    return shape && shape->shader == shaderName ? shape : nullptr;
}
}  // namespace

void ShaderHelper::EnableKeyword(Node& go, std::string_view shaderName, std::string_view keyword) {
    const auto look = std::ranges::find(looks, keyword);
    if (Shape* shape = Painted(go, shaderName); shape && look != looks.end())
        shape->SetLook(SurfaceLook(look - looks.begin()));
}

void ShaderHelper::DisableKeyword(Node& go, std::string_view shaderName, std::string_view keyword) {
    Shape* shape = Painted(go, shaderName);
    if (shape && looks[size_t(shape->Look())] == keyword) shape->SetLook(SurfaceLook::Solid);
}

void ShaderHelper::EnableKeyword(Node& go, std::string_view shaderName, std::string_view keyword,
                                 std::span<const std::string_view> keywords) {
    if (!keyword.empty()) EnableKeyword(go, shaderName, keyword);
    // The list is handled last: a keyword that is also in it ends up off.
    for (const std::string_view other : keywords) DisableKeyword(go, shaderName, other);
}

void ShaderHelper::ShowAs(Node& go, std::string_view look) { EnableKeyword(go, fresnel, look); }
