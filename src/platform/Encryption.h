#pragma once
#include <array>
#include <string>

#include "config/bath/serviceConfig.h"

// Signs requests to the game's service, which shares the secret.
class Encryption {
public:
    // Nobody calls these yet.
    // The time stamp and the signature of a JSON object. Throws when `data` is none or there is no secret.
    static std::array<std::string, 2> getEncryptionResults(
        const std::string& data, const std::string& secret = serviceConfig::getInstace().SigningSecret);
    static std::string Sha1(const std::string& str);  // 40 hexadecimal digits
};
