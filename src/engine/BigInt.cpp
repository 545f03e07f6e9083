/*
 * Does the parts of the arithmetic that need checks around GMP, so that bad input gives an
 * exception, false or 0.
 */
#include "engine/BigInt.h"

#include <cmath>
#include <stdexcept>

BigInt::BigInt(double number) {
    mpz_init(value);
    if (std::isfinite(number)) mpz_set_d(value, number);
}

BigInt::BigInt(std::string_view text) {
    mpz_init(value);
    // A constructor that throws gets no destructor call, so the number is cleared by hand.
    if (!TryParse(text, *this)) {
        mpz_clear(value);
        throw std::invalid_argument("not a whole number: \"" + std::string(text.substr(0, 40)) + "\"");
    }
}

bool BigInt::TryParse(std::string_view text, BigInt& result) {
    std::string_view digits = text;
    if (!digits.empty() && (digits[0] == '-' || digits[0] == '+')) digits.remove_prefix(1);
    if (digits.empty() || digits.find_first_not_of("0123456789") != text.npos) return false;
    // GMP accepts no leading plus, so the sign was cut off and a minus is applied afterwards.
    mpz_set_str(result.value, std::string(digits).c_str(), 10);
    if (text[0] == '-') mpz_neg(result.value, result.value);
    return true;
}

BigInt& BigInt::operator/=(const BigInt& other) {
    if (!other.Sign()) throw std::domain_error("division by zero");
    mpz_tdiv_q(value, value, other.value);
    return *this;
}

BigInt BigInt::operator-() const {
    BigInt result = *this;
    mpz_neg(result.value, result.value);
    return result;
}

BigInt BigInt::Pow(unsigned exponent) const {
    BigInt result;
    mpz_pow_ui(result.value, value, exponent);
    return result;
}

std::string BigInt::ToString() const {
    // Room for a minus and the final zero. The digit count can be one too high, so the text is cut
    // at the first zero.
    std::string text(mpz_sizeinbase(value, 10) + 2, '\0');
    mpz_get_str(text.data(), 10, value);
    text.resize(text.find('\0'));
    return text;
}

int BigInt::ToInt() const {
    if (!mpz_fits_sint_p(value)) throw std::overflow_error("does not fit an int: " + ToString());
    return int(mpz_get_si(value));
}
