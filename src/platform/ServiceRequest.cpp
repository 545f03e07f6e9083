/*
 * Gives the address of the version service, orders version numbers and finds the error, if there
 * is one, that a parsed reply carries. The requester's Read turns an exception thrown by ErrorIn
 * into an UnknowResponse error.
 */
#include "platform/ServiceRequest.h"

#include <SDL_stdinc.h>

#include <cstdlib>
#include <stdexcept>

#include "config/bath/serviceConfig.h"

namespace Corvane::Common {
namespace {
// "1.10b" gives {1, 10}; a part without leading digits, or an empty text, counts as 0.
std::vector<long> Parts(const std::string& version) {
    std::vector<long> parts;
    for (size_t start = 0;;) {
        parts.push_back(std::strtol(version.c_str() + start, nullptr, 10));
        const size_t dot = version.find('.', start);
        if (dot == std::string::npos) return parts;
        start = dot + 1;
    }
}
}  // namespace

std::string ServiceRequest::url() {
    const std::string& host = serviceConfig::getInstace().ServiceHost;
    return host.empty() ? "" : "https://" + host + "/miniGameFB/option.do";
}

int ServiceRequest::CompareVersion(const std::string& version1, const std::string& version2) {
    // Vectors compare part by part, and one that is the start of the other is smaller.
    const auto order = Parts(version1) <=> Parts(version2);
    return order < 0 ? -1 : order > 0 ? 1 : 0;
}

std::optional<Service::ServiceError> ErrorIn(const Json& reply) {
    if (!reply.is_object() || !reply.contains("result") || reply["result"].is_null())
        throw std::invalid_argument("the reply has no result");
    constexpr int smallestCode = 1000;
    Service::ResponseError response;
    FromJson(reply, response);
    const auto& [STATE, code, Error] = response.result;
    // A failure keeps its code from 1000 up; 999 becomes -1.
    if (SDL_strcasecmp(STATE.c_str(), "fail") == 0)
        return Service::ServiceError{Service::ServiceError::ServerOperationFail, code >= smallestCode ? code : -1,
                                     STATE};
    if (!Error.empty()) return Service::ServiceError{Service::ServiceError::PostDataError, -1, Error};
    return {};
}
}  // namespace Corvane::Common
