#pragma once
#include <span>
#include <string_view>

class Node;

// Switches the looks of an object's materials.
namespace ShaderHelper {
inline constexpr std::string_view fresnel = "FX/Fresnel";
void EnableKeyword(Node& go, std::string_view shaderName, std::string_view keyword);
// One of the four looks of the shader of decorations, the other three off.
void ShowAs(Node& go, std::string_view look);

// Nobody calls these yet.
void DisableKeyword(Node& go, std::string_view shaderName, std::string_view keyword);
void EnableKeyword(Node& go, std::string_view shaderName, std::string_view keyword,
                   std::span<const std::string_view> keywords);  // and the list off
}  // namespace ShaderHelper
