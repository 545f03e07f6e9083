/*
 * Turns values into text and puts them into the places of a format string. FormatText copies the
 * plain parts and hands each place it can fill to FormatValue::ToText, which reads the form and
 * leaves the rounding to Decimals. Numbers are rounded on their decimal digits, not in binary, and
 * padding and group commas go in afterwards.
 */
#include "engine/Format.h"

#include <fmt/format.h>

#include <algorithm>
#include <charconv>
#include <cmath>

namespace {
// Rounds in decimal, on the digits that the number has to show: 0.125 becomes 0.13, and 2.675f becomes 2.68.
std::string Decimals(long double number, int digits, int decimals) {
    std::string shown = fmt::format("{:.{}e}", std::abs(number), digits - 1);
    int exponent = 0;
    size_t mark = shown.find('e');
    const char* sign = shown.data() + mark + 1;
    // from_chars takes no leading plus, so the one in "e+05" is stepped over.
    std::from_chars(sign + (*sign == '+'), shown.data() + shown.size(), exponent);
    shown.resize(mark);
    std::erase(shown, '.');

    int before = exponent + 1;  // digits before the decimal point; not above 0 for a number below 1
    if (before < 1) {
        shown.insert(0, size_t(1 - before), '0');
        before = 1;
    }
    size_t length = size_t(before + decimals);
    bool up = shown.size() > length && shown[length] >= '5';
    shown.resize(length, '0');
    // Carries the rounding to the left: 9.996 with two decimals goes from 999 to 000, then gets a
    // 1 in front and becomes 10.00.
    for (size_t i = length; up && i-- > 0;) {
        up = shown[i] == '9';
        shown[i] = up ? '0' : char(shown[i] + 1);
    }
    if (up) {
        shown.insert(0, 1, '1');
        before++;
    }
    // What rounds to zero loses its minus: -0.001 with two decimals is 0.00.
    bool negative = number < 0 && shown.find_first_not_of('0') != shown.npos;
    if (decimals > 0) shown.insert(size_t(before), 1, '.');
    return negative ? "-" + shown : shown;
}
}  // namespace

std::string FormatValue::ToText(std::string_view form) const {
    if (digits == 0) return std::string(text);
    if (form.empty() || !std::isfinite(number)) return fmt::format("{:.{}G}", number, digits);

    bool groups = form[0] == 'N' || form[0] == 'n';
    int decimals = 0;
    size_t least = 1;  // digits before the decimal point
    if (groups || form[0] == 'F' || form[0] == 'f') {
        decimals = 2;
        // For a bare "N" or "F" from_chars finds no number and leaves the 2 as it is.
        std::from_chars(form.data() + 1, form.data() + form.size(), decimals);
    } else {
        // "0.00" gives point 1, so one digit before it and two decimals; "00" has no point, so two
        // digits and no decimals.
        size_t point = std::min(form.find('.'), form.size());
        least = point;
        decimals = int(form.size() - std::min(point + 1, form.size()));
    }

    std::string result = Decimals(number, digits, decimals);
    size_t start = result[0] == '-';
    size_t end = std::min(result.find('.'), result.size());
    if (end - start < least) result.insert(start, least - (end - start), '0');
    if (groups)
        for (size_t i = end; i > start + 3;) result.insert(i -= 3, 1, ',');
    return result;
}

std::string FormatText(std::string_view format, std::initializer_list<FormatValue> values) {
    std::string result;
    while (true) {
        size_t open = format.find('{');
        result += format.substr(0, open);
        if (open == format.npos) return result;
        format.remove_prefix(open);

        size_t index = 0;
        const char* end = format.data() + format.size();
        auto [next, error] = std::from_chars(format.data() + 1, end, index);
        size_t close = format.find('}');
        // The check for a closing brace comes before next is read, as next may otherwise be the
        // end of the text.
        bool place = error == std::errc() && close != format.npos && (*next == '}' || *next == ':');
        if (!place || index >= values.size()) {
            result += '{';
            format.remove_prefix(1);
            continue;
        }
        size_t form = size_t(next - format.data()) + (*next == ':');
        result += values.begin()[index].ToText(format.substr(form, close - form));
        format.remove_prefix(close + 1);
    }
}
