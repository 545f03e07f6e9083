/*
 * Signs a JSON object: the secret, the current time and the object's top-level values become
 * texts, are sorted, joined without separators and hashed with SHA-1. Keys do not enter the
 * signature, and neither does the order of the members.
 */
#include "platform/Encryption.h"

#include <fmt/format.h>
#include <openssl/evp.h>

#include <algorithm>
#include <stdexcept>
#include <vector>

#include "engine/Json.h"
#include "engine/Time.h"

namespace {
// Clock counts from the start of year 1; 719,162 days lie between that and 1970.
constexpr int64_t ticksUntil1970 = 719'162 * Clock::ticksPerDay;

// Whole seconds, a half to the even one.
int64_t UnixTime() {
    const int64_t ticks = Clock::UtcNow() - ticksUntil1970, seconds = ticks / Clock::ticksPerSecond;
    // The rest is doubled to compare it with half a second in whole numbers: 7.5 s becomes 8
    // because 7 is odd, 6.5 s stays 6.
    const int64_t twice = 2 * (ticks % Clock::ticksPerSecond);
    return seconds + (twice > Clock::ticksPerSecond || (twice == Clock::ticksPerSecond && seconds % 2 == 1));
}

std::string TextOf(const Json& value) {
    if (value.is_null()) return "";
    if (value.is_string()) return value.get<std::string>();
    if (value.is_boolean()) return value.get<bool>() ? "True" : "False";
    if (value.is_array()) return "JsonData array";
    // Fifteen significant digits hide binary rounding: 0.1 + 0.2 gives 0.3.
    if (value.is_number_float()) return fmt::format("{:.15G}", value.get<double>());
    return json::Text(value);
}

// By UTF-16 units, as the service sorts: there, letters beyond U+FFFF come before those from U+E000 on.
bool ComesBefore(const std::string& a, const std::string& b) {
    // In UTF-8, U+E000 to U+FFFF start with 0xEE or 0xEF. Raised to 0xFE and 0xFF, they sort after
    // 0xF0 to 0xF4, which start the letters beyond U+FFFF.
    const auto rank = [](char c) { return uint8_t(c) == 0xEE || uint8_t(c) == 0xEF ? uint8_t(c) + 0x10 : uint8_t(c); };
    return std::ranges::lexicographical_compare(a, b, {}, rank, rank);
}
}  // namespace

std::array<std::string, 2> Encryption::getEncryptionResults(const std::string& data, const std::string& secret) {
    if (secret.empty()) throw std::runtime_error("nothing can be signed: the setting SigningSecret is empty");
    const Json record = json::Parse(data);
    if (!record.is_object()) throw std::invalid_argument("only a JSON object can be signed");
    const std::string timeStamp = std::to_string(UnixTime());
    std::vector<std::string> texts{secret, timeStamp};
    for (const Json& value : record) texts.push_back(TextOf(value));
    std::ranges::sort(texts, ComesBefore);
    std::string joined;
    for (const std::string& text : texts) joined += text;
    // The time goes back as the very text that was signed, so the receiver can repeat the sum.
    return {timeStamp, Sha1(joined)};
}

std::string Encryption::Sha1(const std::string& str) {
    uint8_t digest[EVP_MAX_MD_SIZE];
    unsigned size = 0;
    if (!EVP_Digest(str.data(), str.size(), digest, &size, EVP_sha1(), nullptr))
        throw std::runtime_error("SHA-1 is not available");
    std::string digits;
    // Two digits for each byte, with a leading zero: 10 gives "0a".
    for (unsigned i = 0; i < size; i++) digits += fmt::format("{:02x}", digest[i]);
    return digits;
}
