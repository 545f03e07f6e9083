#pragma once
#include <set>

#include "engine/Fields.h"
#include "engine/Json.h"
#include "framework/RunRoutine.h"
#include "platform/WebClient.h"

// The game's own web service, which knows whether there is a newer version.
namespace Corvane::Common {
struct Service {
    struct ServiceError {
        enum Type { NetError, UnknowResponse, PostDataError, ServerOperationFail };
        Type type;
        int code;
        std::string message;
    };

    template <class T>
    struct Response {
        T result;
        std::string response;
        std::string desc;

        FIELDS(Response, result, response, desc)
    };
    struct ErrorResult {
        std::string STATE;
        int code = 0;
        std::string Error;

        FIELDS(ErrorResult, STATE, code, Error)
    };
    using ResponseError = Response<ErrorResult>;
};

// The question about versions and its answer.
struct SysConfig {
    struct PostData {
        std::string opType;
        std::string gameID;
        std::string playerID;
        std::string version;
        std::string os;
        int channelID = 0;
        std::string bundleID;

        FIELDS(PostData, opType, gameID, playerID, version, os, channelID, bundleID)
    };
    struct Result {
        std::string downloadUrl;
        bool forceUpdate = false;
        std::string version;
        bool indulge = false;  // the law limits how long the player may play

        FIELDS(Result, downloadUrl, forceUpdate, version, indulge)
    };
};

template <class T>
class ServiceRequester;

// Sends requests and knows those on their way.
//
//     ServiceRequest::Send<SysConfig::Result>(ServiceRequest::url(), ToJsonText(question), onSuccess, onError);
class ServiceRequest {
public:
    static int NextSendId() { return ++sendId; }
    static void AddSending(int sendId) { sendingDic.insert(sendId); }
    static void ClearSending(int sendId) { sendingDic.erase(sendId); }

    // Nobody calls these yet.
    static std::string url();  // where versions are asked for; empty when no host is set
    template <class T>
    static int Send(const std::string& url, const std::string& postData,
                    typename ServiceRequester<T>::OnSuccess onSuccess, typename ServiceRequester<T>::OnError onError) {
        return std::make_shared<ServiceRequester<T>>()->Send(url, postData, std::move(onSuccess), std::move(onError));
    }
    static bool isSending() { return !sendingDic.empty(); }
    // "1.9" is smaller than "1.10", "1.2" than "1.2.0": -1, 0 or 1. Of a part only the leading digits count.
    static int CompareVersion(const std::string& version1, const std::string& version2);

private:
    static inline int sendId = 0;
    static inline std::set<int> sendingDic;
};

// One request at a time, and its result. Made with std::make_shared: a request on its way keeps it.
template <class T>
class ServiceRequester : public std::enable_shared_from_this<ServiceRequester<T>> {
public:
    using OnSuccess = std::function<void(int sendId, const T& result)>;
    using OnError = std::function<void(int sendId, const Service::ServiceError& error)>;

    // The number of the request, or -1 while the last one is on its way.
    int Send(const std::string& url, const std::string& postData, OnSuccess newOnSuccess, OnError newOnError) {
        if (sending) return -1;
        onSuccess = std::move(newOnSuccess);
        onError = std::move(newOnError);
        sending = true;
        const int id = sendId = ServiceRequest::NextSendId();
        RunRoutine::Run(FetchDataFromRemote(url, postData));
        return id;
    }

    // Nobody calls these yet.
    const T& result() const { return lastResult; }
    // Forgets the request on its way: nobody hears of it.
    void Dispose() {
        sendId = -1;
        sending = false;
        lastResult = T();
        onSuccess = nullptr;
        onError = nullptr;
    }

private:
    // Ends a request, whatever its callbacks do.
    struct Flight {
        const std::shared_ptr<ServiceRequester> requester;
        const int id;
        explicit Flight(ServiceRequester& requester) : requester(requester.shared_from_this()), id(requester.sendId) {
            ServiceRequest::AddSending(id);
        }
        Flight(const Flight&) = delete;
        ~Flight() {
            if (IsAwaited()) requester->sending = false;
            ServiceRequest::ClearSending(id);
        }
        bool IsAwaited() const { return requester->sendId == id; }
    };

    static WebRequest CreateWebRequest(const std::string& url, const std::string& postData) {
        return {.url = url, .post = postData, .headers = {{"Content-Type", "application/json"}}};
    }

    Routine FetchDataFromRemote(std::string url, std::string postData) {
        const Flight flight(*this);
        const std::shared_ptr<const WebTask> task = WebClient::Send(CreateWebRequest(url, postData));
        while (!task->isDone) co_await NextFrame();
        if (!flight.IsAwaited()) co_return;
        const std::optional<Service::ServiceError> error = Read(task->response);
        // Copies: a callback may dispose of the requester.
        if (const OnError callback = onError; error && callback) callback(flight.id, *error);
        if (const OnSuccess callback = onSuccess; !error && callback) callback(flight.id, lastResult);
    }

    std::optional<Service::ServiceError> Read(const WebResponse& answer);

    int sendId = -1;
    bool sending = false;
    OnSuccess onSuccess;
    OnError onError;
    T lastResult{};
};

// The error that a reply tells of, if any. Throws when it has no result.
std::optional<Service::ServiceError> ErrorIn(const Json& reply);

template <class T>
std::optional<Service::ServiceError> ServiceRequester<T>::Read(const WebResponse& answer) {
    if (answer.isNetworkError) return Service::ServiceError{Service::ServiceError::NetError, -1, answer.error};
    try {
        const Json reply = json::Parse(answer.text);
        if (const auto error = ErrorIn(reply)) return error;
        Service::Response<T> response;
        FromJson(reply, response);
        lastResult = std::move(response.result);
        return {};
    } catch (const std::exception& failure) {
        return Service::ServiceError{Service::ServiceError::UnknowResponse, -1, failure.what()};
    }
}
}  // namespace Corvane::Common
