/*
 * Carries out HTTP requests with libcurl's multi interface on one worker thread. Send checks the
 * headers, wraps the request in a Transfer and gives it to the Worker, which queues it under a
 * lock and wakes its loop. The loop takes over what is queued, drives all running transfers and
 * calls Finish on those that ended. A callback therefore usually runs on the worker's thread, and
 * a slow one delays the other transfers. The two test settings are read while a Transfer is built,
 * so a change affects later requests only.
 */
#include "platform/WebClient.h"

#include <curl/curl.h>
#include <fmt/format.h>
#include <iconv.h>

#include <csignal>
#include <map>
#include <mutex>
#include <thread>

namespace {
using namespace std::string_view_literals;
// 4 << 20 is 4,194,304 bytes, counted as received, before the conversion to UTF-8.
constexpr size_t longestAnswer = 4 << 20;
constexpr long mostRedirects = 5;
std::string authorities;
std::optional<std::chrono::milliseconds> timeLimit;

// An answer may begin with a mark that names its encoding.
std::string ToUtf8(std::string text) {
    // The order matters: the UTF-32LE mark begins with the two bytes of the UTF-16LE mark, so it
    // must be tried first. The sv suffix keeps the zero bytes inside the marks.
    constexpr std::pair<std::string_view, const char*> marks[] = {{"\xEF\xBB\xBF"sv, "UTF-8"},
                                                                  {"\xFF\xFE\0\0"sv, "UTF-32LE"},
                                                                  {"\0\0\xFE\xFF"sv, "UTF-32BE"},
                                                                  {"\xFF\xFE"sv, "UTF-16LE"},
                                                                  {"\xFE\xFF"sv, "UTF-16BE"}};
    for (const auto& [mark, encoding] : marks) {
        if (!text.starts_with(mark)) continue;
        // Twice the size is enough: UTF-16 grows most, from 2 bytes to at most 3. 100 such
        // characters with their mark take 202 bytes, get room for 404 and need 300.
        std::string converted(2 * text.size(), '\0');
        char *from = text.data() + mark.size(), *to = converted.data();
        size_t left = text.size() - mark.size(), space = converted.size();
        const iconv_t converter = iconv_open("UTF-8", encoding);
        // Without a converter the text goes back unchanged, mark included.
        if (converter == iconv_t(-1)) break;
        iconv(converter, &from, &left, &to, &space);
        iconv_close(converter);
        // iconv lowers space by what it writes, so the difference is the length of the result.
        converted.resize(converted.size() - space);
        return converted;
    }
    return text;
}

// One request on its way.
class Transfer {
public:
    Transfer(WebRequest newRequest, std::function<void(WebResponse)> done)
        : request(std::move(newRequest)), done(std::move(done)) {
        Set(CURLOPT_URL, request.url.c_str());
        Set(CURLOPT_PROTOCOLS_STR, "http,https");
        // A request that starts on https can't be redirected to plain http.
        Set(CURLOPT_REDIR_PROTOCOLS_STR, request.url.starts_with("http:") ? "http,https" : "https");
        Set(CURLOPT_FOLLOWLOCATION, 1L);
        Set(CURLOPT_MAXREDIRS, mostRedirects);
        Set(CURLOPT_HTTP_VERSION, long(CURL_HTTP_VERSION_1_1));
        // Covers the whole transfer, redirects included. The test limit, when set, wins over the
        // request's own; libcurl takes 0 as no limit.
        Set(CURLOPT_TIMEOUT_MS, long(timeLimit.value_or(request.timeLimit).count()));
        // Keeps libcurl from using signals for its timeouts, which doesn't work well with several
        // threads.
        Set(CURLOPT_NOSIGNAL, 1L);
        Set(CURLOPT_QUICK_EXIT, 1L);  // a slow name server holds up nobody else
        Set(CURLOPT_ERRORBUFFER, error);
        Set(CURLOPT_WRITEDATA, this);
        Set(CURLOPT_WRITEFUNCTION, &Transfer::Receive);
        if (!authorities.empty()) {
            Set(CURLOPT_CAINFO, authorities.c_str());
            // Clears the default directory too, so that the given file alone decides whom to
            // trust.
            Set(CURLOPT_CAPATH, nullptr);
        }
        if (request.post) {
            // With the size given apart, a body may contain zero bytes. libcurl doesn't copy the
            // body, so it must stay in the request member until the handle is gone.
            Set(CURLOPT_POSTFIELDSIZE_LARGE, curl_off_t(request.post->size()));
            Set(CURLOPT_POSTFIELDS, request.post->c_str());
            AddHeader("Content-Type:");  // nothing is said of a body unless the caller does
        }
        // libcurl leaves out a header that ends in a bare colon. A header X with an empty value is
        // therefore passed as "X;", which libcurl sends as "X:".
        for (const auto& [name, value] : request.headers) AddHeader(name + (value.empty() ? ";" : ": " + value));
        Set(CURLOPT_HTTPHEADER, headers);
    }
    ~Transfer() {
        // The handle still refers to the header list, so it goes first.
        curl_easy_cleanup(handle);
        curl_slist_free_all(headers);
    }
    Transfer(const Transfer&) = delete;

    CURL* Handle() const { return handle; }

    void Finish(CURLcode result) {
        WebResponse response;
        long status = 0;
        curl_easy_getinfo(handle, CURLINFO_RESPONSE_CODE, &status);
        response.status = int(status);
        response.isNetworkError = result != CURLE_OK;
        // Receive refuses data only when the limit would be passed, so this result stands for an
        // answer that is too long.
        if (result == CURLE_WRITE_ERROR)
            response.error = fmt::format("the answer is longer than {} bytes", longestAnswer);
        else if (result != CURLE_OK)
            response.error = *error ? error : curl_easy_strerror(result);
        else if (status >= 400)
            response.error = fmt::format("the server answered with status {}", status);
        // A partial text is dropped. An answer with status 404 is still whole: it keeps its text,
        // has an error and isn't a network error.
        if (result == CURLE_OK) response.text = ToUtf8(std::move(text));
        done(std::move(response));
    }

private:
    template <class T>
    void Set(CURLoption option, T value) {
        curl_easy_setopt(handle, option, value);
    }
    void AddHeader(const std::string& line) { headers = curl_slist_append(headers, line.c_str()); }
    static size_t Receive(char* data, size_t, size_t size, void* transfer) {
        std::string& text = static_cast<Transfer*>(transfer)->text;
        // Returning fewer bytes than were offered makes libcurl end the transfer with
        // CURLE_WRITE_ERROR.
        if (text.size() + size > longestAnswer) return 0;
        text.append(data, size);
        return size;
    }

    const WebRequest request;
    const std::function<void(WebResponse)> done;
    CURL* const handle = curl_easy_init();
    curl_slist* headers = nullptr;
    std::string text;
    char error[CURL_ERROR_SIZE] = {};
};

// The thread. At the end of the program it drops what is still on its way.
class Worker {
public:
    static Worker& Get() {
        static Worker worker;
        return worker;
    }
    void Add(std::unique_ptr<Transfer> transfer) {
        {
            // The lock guards just the added list; the running map belongs to the worker's thread
            // until that has been joined.
            const std::scoped_lock guard(lock);
            added.push_back(std::move(transfer));
        }
        curl_multi_wakeup(multi);
    }

private:
    // The comma operator makes the global initialisation run before the multi handle is created.
    Worker() : multi((curl_global_init(CURL_GLOBAL_DEFAULT), curl_multi_init())), thread([this] { Run(); }) {}
    ~Worker() {
        // The flag must be set before the wake-up, or the loop could go back to waiting. After the
        // join nothing else touches the map, and the handles leave the multi handle before they
        // are destroyed. Callbacks of dropped transfers aren't called.
        stopping = true;
        curl_multi_wakeup(multi);
        thread.join();
        for (const auto& [handle, transfer] : running) curl_multi_remove_handle(multi, handle);
        running.clear();
        curl_multi_cleanup(multi);
    }

    void Run() {
        sigset_t signals;  // are for the main thread; a connection that breaks must not end the program
        sigfillset(&signals);
        pthread_sigmask(SIG_BLOCK, &signals, nullptr);
        while (!stopping) {
            Begin();
            int left = 0;
            curl_multi_perform(multi, &left);
            while (const CURLMsg* message = curl_multi_info_read(multi, &left)) {
                // Copied first, because the message is no longer valid once its handle is removed.
                const CURLcode result = message->data.result;
                // Takes ownership out of the map, so the Transfer lives through Finish and is
                // destroyed at the end of this pass.
                const auto ended = running.extract(message->easy_handle);
                curl_multi_remove_handle(multi, ended.key());
                ended.mapped()->Finish(result);
            }
            // A wake-up that came before this call makes it return at once, so a transfer added in
            // the meantime doesn't wait for the 60 seconds.
            curl_multi_poll(multi, nullptr, 0, 60'000, nullptr);  // until something happens
        }
    }
    void Begin() {
        const std::scoped_lock guard(lock);
        for (auto& transfer : added) {
            CURL* const handle = transfer->Handle();
            running[handle] = std::move(transfer);
            curl_multi_add_handle(multi, handle);
        }
        added.clear();
    }

    CURLM* const multi;
    std::mutex lock;
    std::vector<std::unique_ptr<Transfer>> added;
    std::map<CURL*, std::unique_ptr<Transfer>> running;
    std::atomic<bool> stopping = false;
    std::thread thread;  // last: it uses all the others
};
}  // namespace

void WebClient::Send(WebRequest request, std::function<void(WebResponse)> done) {
    // Fetched before a Transfer is built, because the Worker's constructor initialises libcurl
    // globally and Transfer calls curl_easy_init.
    Worker& worker = Worker::Get();
    // A line break in a value would start another header, and a zero byte would cut the line short
    // at c_str().
    for (const auto& [name, value] : request.headers)
        if ((name + value).find_first_of("\r\n\0"sv) != std::string::npos) {
            done({.error = "a header must be one line", .isNetworkError = true});
            return;
        }
    worker.Add(std::make_unique<Transfer>(std::move(request), std::move(done)));
}

std::shared_ptr<const WebTask> WebClient::Send(WebRequest request) {
    const auto task = std::make_shared<WebTask>();
    // The callback shares ownership, so the task survives a caller that lets go of it. The
    // response is written before isDone, so whoever sees true can read it.
    Send(std::move(request), [task](WebResponse response) {
        task->response = std::move(response);
        task->isDone = true;
    });
    return task;
}

void WebClient::SetAuthorities(std::string file) { authorities = std::move(file); }
void WebClient::SetTimeLimit(std::optional<std::chrono::milliseconds> limit) { timeLimit = limit; }
