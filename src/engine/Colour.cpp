/*
 * Turns hex text into colours with channels from 0 to 1, by widening each form to eight digits
 * first.
 */
#include "engine/Colour.h"

#include <fmt/format.h>

#include <charconv>
#include <stdexcept>

bool ParseColour(std::string_view text, Vec4& colour) {
    if (text.empty() || text[0] != '#') return false;
    text.remove_prefix(1);
    unsigned bits = 0;
    const auto [end, failed] = std::from_chars(text.data(), text.data() + text.size(), bits, 16);
    // Digits must reach the end of the text; a value too large for 32 bits fails as well.
    if (failed != std::errc{} || end != text.data() + text.size()) return false;
    // Each short digit is doubled: "#f80" becomes 0xFF8800, then 0xFF8800FF with full opacity.
    if (text.size() == 3)
        bits = ((bits & 0xF00) * 0x1100 | (bits & 0xF0) * 0x110 | (bits & 0xF) * 0x11) << 8 | 0xFF;
    else if (text.size() == 6)
        bits = bits << 8 | 0xFF;
    else if (text.size() != 8)
        return false;
    colour = Vec4(bits >> 24, bits >> 16 & 255, bits >> 8 & 255, bits & 255) / 255.0f;
    return true;
}

Vec3 SolidColour(std::string_view text) {
    Vec4 colour;
    if (!ParseColour(text, colour)) throw std::runtime_error(fmt::format("no colour \"{}\"", text));
    return Vec3(colour);
}
