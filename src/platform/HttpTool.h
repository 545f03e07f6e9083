#pragma once
#include <mutex>

#include "engine/Fifo.h"
#include "engine/Routine.h"
#include "framework/SingletonComponentSelfAdd.h"
#include "platform/WebClient.h"

namespace VestrelTools {
// A result on its way to its callback.
struct HttpDesc {
    using Func = std::function<void(const std::string&)>;

    void Fill(bool success, std::string param, Func onSuceess, Func onFail);
    void Excute();

    std::string Param;  // the answer, or what went wrong
    bool bSuccess = true;
    Func SuccessFunc, FailFunc;
    bool isUse = false;

    static inline std::mutex cfg_LockObj;
    static constexpr int cfg_CacheCount = 5;
};

// Talks to any web server. Callbacks run on the frame loop, in the order in which the answers came; an error status is
// a failure. Callers choose by their callback whether they get the text or the whole response.
class HttpTool : public SingletonComponentSelfAdd<HttpTool> {
public:
    using OnText = HttpDesc::Func;
    using OnResponse = std::function<void(const WebResponse&)>;

    void Awake() override;
    void Update() override;

    // Nobody calls these yet.
    static HttpTool& GetInstance() { return SingletonComponentSelfAdd::GetInstance("HttpTool"); }
    void Post(const std::string& url, std::string data, OnText onSuceess, OnText onFail, WebHeaders headers = {});
    void Get(const std::string& url, OnText onSuceess, OnText onFail);
    void Post(const std::string& url, std::string data, OnResponse onSuceess, OnText onFail, WebHeaders headers = {});
    void Get(const std::string& url, OnResponse onSuceess, OnText onFail);
    void TestHttp();

private:
    using Desc = std::shared_ptr<HttpDesc>;
    // Shared with the requests, which may outlive the tool.
    struct Results {
        Fifo<Desc> callBackList, dataCache;
    };
    Desc FindFreeCache();
    void Send(WebRequest request, OnText onSuceess, OnText onFail);
    static Routine Send(WebRequest request, OnResponse onSuceess, OnText onFail);

    const std::shared_ptr<Results> results = std::make_shared<Results>();
};
}  // namespace VestrelTools
