#pragma once
#include <concepts>
#include <initializer_list>
#include <string>
#include <string_view>

// A value that fills a place in a text. Numbers keep their kind, because a float has fewer digits to show than a
// double.
class FormatValue {
public:
    FormatValue(std::string_view text) : text(text) {}
    FormatValue(const std::string& text) : text(text) {}
    FormatValue(const char* text) : text(text) {}
    FormatValue(std::integral auto number) : number(number), digits(20) {}
    FormatValue(float number) : number(number), digits(7) {}
    FormatValue(double number) : number(number), digits(15) {}

    // The value in a form: "" as it is, "N2" with groups and two decimals, "f2" with two decimals, "00" with at least
    // two digits, "0.00" with two decimals. A text has no forms. Halves are rounded away from zero, whatever the
    // locale.
    std::string ToText(std::string_view form = {}) const;

private:
    std::string_view text;
    long double number = 0;  // holds each whole number of 64 bits
    int digits = 0;          // significant digits of a number; 0: a text
};

// Fills the places "{0}", "{1}" and "{0:N2}" of a text. A place without a value stays as it stands.
std::string FormatText(std::string_view format, std::initializer_list<FormatValue> values);
