#pragma once
#include <atomic>
#include <chrono>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <utility>
#include <vector>

using WebHeaders = std::vector<std::pair<std::string, std::string>>;

struct WebRequest {
    std::string url;
    std::optional<std::string> post = {};  // the body of a POST; without one it is a GET
    WebHeaders headers = {};
    std::chrono::milliseconds timeLimit{30'000};
};

struct WebResponse {
    int status = 0;
    std::string text = {};        // UTF-8
    std::string error = {};       // also of a status from 400 on
    bool isNetworkError = false;  // there is no whole answer
};

// A request that a routine waits for, frame by frame.
struct WebTask {
    WebResponse response;
    std::atomic<bool> isDone = false;
};

// Carries out web requests on one thread of its own, any number at once. Each ends once: servers must prove who they
// are, and answers are limited in time and size.
class WebClient {
public:
    static void Send(WebRequest request, std::function<void(WebResponse)> done);  // on the client's thread, or at once
    static std::shared_ptr<const WebTask> Send(WebRequest request);

    // For tests: a file with the authorities to trust in place of the device's, and a limit in place of the requests'.
    static void SetAuthorities(std::string file);
    static void SetTimeLimit(std::optional<std::chrono::milliseconds> limit);
};
