/*
 * Sends web requests and brings their answers back to the frame loop in one of two ways. The text
 * forms borrow a record from a small cache; the web client's callback fills and queues it, and
 * Update runs its callback and returns it to the cache. The forms for a whole response start a
 * routine that looks at the task once a frame. One lock guards both queues, since answers may be
 * queued while Update is at work.
 */
#include "platform/HttpTool.h"

#include "config/bath/serviceConfig.h"
#include "engine/Log.h"

namespace VestrelTools {
namespace {
// Applies to the text form of Post; the other three forms leave the request's own limit as it is.
constexpr std::chrono::milliseconds postTimeLimit{5000};

WebRequest PostRequest(const std::string& url, std::string data, WebHeaders headers) {
    for (auto& [name, value] : headers)
        if (name == "UserAgent") name = "User-Agent";
    return {url, std::move(data), std::move(headers)};
}
}  // namespace

void HttpDesc::Fill(bool success, std::string param, Func onSuceess, Func onFail) {
    bSuccess = success;
    Param = std::move(param);
    SuccessFunc = std::move(onSuceess);
    FailFunc = std::move(onFail);
    isUse = true;
}

void HttpDesc::Excute() {
    // Taken out before the call, so that the record goes back to the cache empty and what the
    // callbacks hold is freed when this returns.
    const Func success = std::exchange(SuccessFunc, nullptr), fail = std::exchange(FailFunc, nullptr);
    isUse = false;
    if (const Func& callback = bSuccess ? success : fail) callback(Param);
}

void HttpTool::Awake() {
    for (int i = 0; i < HttpDesc::cfg_CacheCount; i++) results->dataCache.Push(std::make_shared<HttpDesc>());
}

// Callbacks run without the lock: they may send the next request.
void HttpTool::Update() {
    Fifo<Desc> arrived;
    {
        const std::scoped_lock lock(HttpDesc::cfg_LockObj);
        // The lock is held just for the swap; an answer that comes while callbacks run waits for
        // the next Update.
        std::swap(arrived, results->callBackList);
    }
    while (!arrived.IsEmpty()) {
        Desc desc = arrived.Pop();
        Guarded("an answer from the web", [&] { desc->Excute(); });
        const std::scoped_lock lock(HttpDesc::cfg_LockObj);
        results->dataCache.Push(std::move(desc));
    }
}

HttpTool::Desc HttpTool::FindFreeCache() {
    const std::scoped_lock lock(HttpDesc::cfg_LockObj);
    // When more requests are under way than there are records, new ones are made. They join the
    // cache after use, so it grows with the largest burst.
    return results->dataCache.IsEmpty() ? std::make_shared<HttpDesc>() : results->dataCache.Pop();
}

void HttpTool::Post(const std::string& url, std::string data, OnText onSuceess, OnText onFail, WebHeaders headers) {
    WebRequest request = PostRequest(url, std::move(data), std::move(headers));
    request.timeLimit = postTimeLimit;
    Send(std::move(request), std::move(onSuceess), std::move(onFail));
}
void HttpTool::Get(const std::string& url, OnText onSuceess, OnText onFail) {
    Send({.url = url}, std::move(onSuceess), std::move(onFail));
}
void HttpTool::Post(const std::string& url, std::string data, OnResponse onSuceess, OnText onFail, WebHeaders headers) {
    Routines::Start(GetNode(), Send(PostRequest(url, std::move(data), std::move(headers)), std::move(onSuceess),
                                    std::move(onFail)));
}
void HttpTool::Get(const std::string& url, OnResponse onSuceess, OnText onFail) {
    Routines::Start(GetNode(), Send({.url = url}, std::move(onSuceess), std::move(onFail)));
}

// The record carries the callbacks, so that what they hold is copied and freed on the frame loop alone.
void HttpTool::Send(WebRequest request, OnText onSuceess, OnText onFail) {
    const Desc desc = FindFreeCache();
    desc->SuccessFunc = std::move(onSuceess);
    desc->FailFunc = std::move(onFail);
    // Holds the results weakly: once the tool is gone, the answer is dropped.
    WebClient::Send(std::move(request), [results = std::weak_ptr(results), desc](WebResponse response) {
        const bool success = response.error.empty();
        // The callbacks pass through Fill and end up back in the same record.
        desc->Fill(success, std::move(success ? response.text : response.error), std::move(desc->SuccessFunc),
                   std::move(desc->FailFunc));
        const std::scoped_lock lock(HttpDesc::cfg_LockObj);
        if (const auto list = results.lock()) list->callBackList.Push(desc);
    });
}

// Takes its parameters by value, since the routine goes on using them after the caller has
// returned.
Routine HttpTool::Send(WebRequest request, OnResponse onSuceess, OnText onFail) {
    const std::shared_ptr<const WebTask> task = WebClient::Send(std::move(request));
    while (!task->isDone) co_await NextFrame();
    const WebResponse& response = task->response;
    if (!response.error.empty()) {
        if (onFail) onFail(response.error);
    } else if (onSuceess) {
        onSuceess(response);
    }
}

void HttpTool::TestHttp() {
    const OnText TestOnSuccess = [](const std::string&data) { Log::Message("{}", data); }, TestOnFail = TestOnSuccess;
    Post(serviceConfig::getInstace().HttpTestUrl, "", TestOnSuccess, TestOnFail,
         {{"Content-Type", "application/octet-stream"}});
}
}  // namespace VestrelTools
