#pragma once
#include <gmp.h>

#include <compare>
#include <cstdint>
#include <string>
#include <string_view>

// A whole number of any length: all money of the game. Division truncates toward zero.
class BigInt {
public:
    BigInt() { mpz_init(value); }
    BigInt(int64_t number) { mpz_init_set_si(value, number); }
    BigInt(int number) : BigInt(int64_t(number)) {}
    explicit BigInt(double number);          // cut toward zero; what is not finite counts as 0
    explicit BigInt(std::string_view text);  // decimal digits with an optional sign; throws on anything else
    BigInt(const BigInt& other) { mpz_init_set(value, other.value); }
    BigInt(BigInt&& other) noexcept { mpz_init(value), mpz_swap(value, other.value); }
    BigInt& operator=(const BigInt& other) { return mpz_set(value, other.value), *this; }
    BigInt& operator=(BigInt&& other) noexcept { return mpz_swap(value, other.value), *this; }
    ~BigInt() { mpz_clear(value); }

    // False, and nothing written, when the text is no whole number.
    static bool TryParse(std::string_view text, BigInt& result);

    BigInt& operator+=(const BigInt& other) { return mpz_add(value, value, other.value), *this; }
    BigInt& operator-=(const BigInt& other) { return mpz_sub(value, value, other.value), *this; }
    BigInt& operator*=(const BigInt& other) { return mpz_mul(value, value, other.value), *this; }
    BigInt& operator/=(const BigInt& other);  // throws on division by zero
    friend BigInt operator+(BigInt a, const BigInt& b) { return a += b; }
    friend BigInt operator-(BigInt a, const BigInt& b) { return a -= b; }
    friend BigInt operator*(BigInt a, const BigInt& b) { return a *= b; }
    friend BigInt operator/(BigInt a, const BigInt& b) { return a /= b; }
    BigInt operator-() const;
    BigInt Pow(unsigned exponent) const;

    friend bool operator==(const BigInt& a, const BigInt& b) { return mpz_cmp(a.value, b.value) == 0; }
    friend std::strong_ordering operator<=>(const BigInt& a, const BigInt& b) {
        return mpz_cmp(a.value, b.value) <=> 0;
    }

    std::string ToString() const;
    int ToInt() const;  // throws when it does not fit
    int Sign() const { return mpz_sgn(value); }

private:
    mpz_t value;
};
