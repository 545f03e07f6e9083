/*
 * Sends the game's web requests to servers on this machine and checks what comes back, and also
 * tests signing, the comparison of versions and the way out to a new version's page. In the tests
 * with the fixture, requests start on the test's thread and their callbacks run while it steps
 * frames, so a test has to go on stepping until its answers are there. Note stores them by name in
 * a multimap, where a second answer to the same question stays visible. The servers' functions run
 * on other threads and must not touch the answers.
 */
#include <gtest/gtest.h>

#include <cstdlib>
#include <fstream>
#include <iterator>
#include <map>

#include "engine/App.h"
#include "engine/Log.h"
#include "engine/Time.h"
#include "platform/Encryption.h"
#include "platform/HttpTool.h"
#include "shell/StateServerForGame.h"
#include "WebServer.h"

using namespace Corvane::Common;
using VestrelTools::HttpTool;

namespace {
// Frames, and what came back in them.
class Web : public testing::Test {
protected:
    Web() {
        // Keeps the client from going through a proxy set in the environment, which could not
        // reach this machine's loopback address.
        setenv("no_proxy", "*", 1);
        WebClient::SetTimeLimit(patient);
    }
    ~Web() override {
        // Authorities and time limit are settings of WebClient as a whole, not of this fixture, so
        // they are taken back for the tests that follow.
        WebClient::SetAuthorities("");
        WebClient::SetTimeLimit({});
    }

    // Steps frames until the condition holds, 30,000 at most with a pause of a millisecond after
    // each, so it gives up after about half a minute or somewhat more. The condition is asked once
    // more at the end, because the last frame may have fulfilled it.
    bool WaitFor(const std::function<bool()>& condition) {
        for (int i = 0; i < 30'000 && !condition(); i++) {
            app.Frame(App::frameSeconds);
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        return condition();
    }
    void WaitForAnswers(size_t count) {
        // The wait ends at this number or above it, and the exact count is checked only after some
        // more frames, so a surplus answer fails the test.
        EXPECT_TRUE(WaitFor([&] { return answers.size() >= count; }));
        for (int i = 0; i < 3; i++) app.Frame(App::frameSeconds);  // none comes twice
        EXPECT_EQ(answers.size(), count);
    }

    // For callbacks: notes the answer under this name.
    auto Note(const std::string& name) {
        return [this, name](const std::string& text) {
            // The answers have no lock, so callbacks have to come on the thread that made the
            // fixture and steps the frames.
            EXPECT_EQ(std::this_thread::get_id(), frames);
            answers.emplace(name, text);
        };
    }
    int Ask(const std::string& name, const std::string& url) {
        return ServiceRequest::Send<SysConfig::Result>(
            url, R"({"opType":"version"})",
            [=, this](int, const SysConfig::Result& result) {
                Note(name)(fmt::format("{} {} {}", result.version, result.downloadUrl, result.forceUpdate));
            },
            [=, this](int, const Service::ServiceError& error) {
                Note(name)(fmt::format("error {} {} {}", int(error.type), error.code, error.message));
            });
    }

    static constexpr std::chrono::seconds patient{60};  // the machine may be busy
    const std::thread::id frames = std::this_thread::get_id();
    std::multimap<std::string, std::string> answers;
    // Declared last and so destroyed first, while the answers that callbacks write to still exist.
    App app{{.headless = true}};
};

// Takes what is between the first slash and the next space: "GET /next3 HTTP/1.1" gives "next3".
std::string PathOf(const std::string& request) {
    const size_t start = request.find('/') + 1;
    return request.substr(start, request.find(' ', start) - start);
}

// Gives the first line that the command prints, with its line end and cut at 255 characters, or
// nothing if it prints nothing.
std::string OutputOf(const std::string& command) {
    const std::unique_ptr<FILE, int (*)(FILE*)> pipe(popen(command.c_str(), "r"), pclose);
    char line[256] = {};
    return fgets(line, sizeof line, pipe.get()) ? line : "";
}
}  // namespace

TEST_F(Web, EachQuestionToTheServiceEndsOnce) {
    using Server = WebServer;
    const std::string newer = R"({"result":{"downloadUrl":"https://a.b/c","forceUpdate":true,"version":"2.0"}})";
    // A row's index is the path it is asked under and the name of its answer, which ties question,
    // reply and outcome together.
    const struct {
        // The outcome is only the beginning of the noted line, as a message may follow. Type 0
        // stands for no whole reply, such as one cut after 100 bytes or one of five million
        // spaces; 1 for a reply that can't be read as a result; 2 for an Error without a STATE; 3
        // for a STATE of fail in either case of letters. The code 1003 is passed on, but 999
        // becomes -1. A status of 500 doesn't spoil a good result.
        std::string reply, outcome;
    } cases[] = {
        {Server::Reply(newer), "2.0 https://a.b/c true"},
        {Server::Reply(newer, "500 Out of order"), "2.0 https://a.b/c true"},
        {Server::Reply(R"({"result":{"STATE":"ok","Error":""}})"), "  false"},
        {Server::Reply(R"({"result":{"STATE":"FAIL","code":1003,"Error":"closed"}})"), "error 3 1003 FAIL"},
        {Server::Reply(R"({"result":{"STATE":"fail","code":999}})"), "error 3 -1 fail"},
        {Server::Reply(R"({"result":{"Error":"which game?"}})"), "error 2 -1 which game?"},
        {Server::Reply(R"({"response":"","desc":""})"), "error 1 -1 "},
        {Server::Reply(R"({"result":{"version":2}})"), "error 1 -1 "},
        {Server::Reply("<html>"), "error 1 -1 "},
        {Server::Reply(""), "error 1 -1 "},
        {Server::Reply(newer).substr(0, 100), "error 0 -1 "},
        {Server::Reply(std::string(5'000'000, ' ') + newer), "error 0 -1 "},
        {"rubbish", "error 0 -1 "},
        {"", "error 0 -1 "},  // never
    };
    const WebServer server([&](const std::string& request) {
        // Method, type and body have to be exactly right. Otherwise the reply is not JSON, and the
        // rows that expect a result fail.
        const bool isRight = request.starts_with("POST /") && request.ends_with("\r\n\r\n{\"opType\":\"version\"}") &&
                             request.find("\r\nContent-Type: application/json\r\n") != std::string::npos;
        return isRight ? cases[std::stoul(PathOf(request))].reply : Server::Reply("a wrong question");
    });
    WebClient::SetAuthorities(server.Authority());
    int lastId = 0;
    for (size_t i = 0; i < std::size(cases); i++) {
        // Only the last row has no reply, and it would hold up the test for the full limit. The
        // short limit is set right before its request and taken back after the loop, so the others
        // keep the patient one.
        if (cases[i].reply.empty()) WebClient::SetTimeLimit(std::chrono::milliseconds(200));
        const int id = Ask(std::to_string(i), server.Url(std::to_string(i)));
        // Numbers of requests are above zero and rise with each one.
        EXPECT_GT(id, lastId);
        lastId = id;
    }
    WebClient::SetTimeLimit(patient);
    EXPECT_TRUE(ServiceRequest::isSending());
    WaitForAnswers(std::size(cases));
    EXPECT_FALSE(ServiceRequest::isSending());
    for (size_t i = 0; i < std::size(cases); i++) {
        const auto answer = answers.find(std::to_string(i));
        // Stops the test if there is no answer, because it is dereferenced next.
        ASSERT_NE(answer, answers.end()) << i;
        EXPECT_TRUE(answer->second.starts_with(cases[i].outcome)) << i << ": " << answer->second;
    }
}

TEST_F(Web, ARequesterHasOneRequestAtATime) {
    const WebServer server([](const std::string& request) {
        // Doubled braces stand for single ones in fmt, so the path "heard" gives
        // {"result":{"version":"heard"}}.
        return WebServer::Reply(fmt::format(R"({{"result":{{"version":"{}"}}}})", PathOf(request)));
    });
    WebClient::SetAuthorities(server.Authority());
    const auto requester = std::make_shared<ServiceRequester<SysConfig::Result>>();
    const auto send = [&](const std::string& name) {
        return requester->Send(
            server.Url(name), "", [=, this](int, const SysConfig::Result& result) { Note(name)(result.version); },
            nullptr);
    };
    send("forgotten");
    // The first request is still under way, so this one is turned down with -1 and none of its
    // callbacks may come.
    EXPECT_EQ(send("refused"), -1);
    // Lets go of the first request: its answer must not be noted any more, and the requester is
    // free for the next one.
    requester->Dispose();
    EXPECT_GT(send("heard"), 0);
    // Waits until nothing is being sent instead of counting answers, since the point is also which
    // answers stay away.
    EXPECT_TRUE(WaitFor([] { return !ServiceRequest::isSending(); }));
    EXPECT_EQ(answers, (std::multimap<std::string, std::string>{{"heard", "heard"}}));
    EXPECT_EQ(requester->result().version, "heard");
}

TEST_F(Web, OnlyServersThatProveTheirNameAreAsked) {
    // Atomic, because connections of both servers count here on their own threads.
    std::atomic<int> asked = 0;
    const auto answer = [&](const std::string&) {
        asked++;
        return WebServer::Reply("{}");
    };
    const WebServer known(answer), foreign(answer);
    WebClient::SetAuthorities(known.Authority());
    Ask("foreign", foreign.Url());
    Ask("another name", known.Url("", "localhost"));
    HttpTool::GetInstance().Get(foreign.Url(), HttpTool::OnText(Note("taken")), Note("refused"));
    WaitForAnswers(3);
    // The connection has to break off before the question is sent, so neither server gets to read
    // one.
    EXPECT_EQ(asked, 0);
    EXPECT_TRUE(answers.find("foreign")->second.starts_with("error 0 -1 SSL")) << answers.find("foreign")->second;
    EXPECT_EQ(answers.count("refused"), 1u);
}

TEST_F(Web, TenRequestsAtOnceComeBackOnTheFrameLoop) {
    const WebServer server([](const std::string& request) { return WebServer::Reply(PathOf(request)); });
    WebClient::SetAuthorities(server.Authority());
    HttpTool& http = HttpTool::GetInstance();
    for (int i = 0; i < 10; i++) {
        const std::string name = std::to_string(i);
        // Each of the ten answers starts another request from within its callback, which makes 10
        // + 10 = 20 answers. The server and the tool are captured by reference and have to be
        // there until all of them have come.
        const auto next = [=, this, &http, &server](const std::string& text) {
            Note(name)(text);
            http.Get(server.Url("next" + name), HttpTool::OnText(Note("next" + name)), nullptr);
        };
        http.Post(server.Url(name), "", HttpTool::OnText(next), nullptr);
    }
    WaitForAnswers(20);
    // The server replies with the path and the path is the name, so an answer that reached the
    // wrong callback shows here.
    for (const auto& [name, text] : answers) EXPECT_EQ(name, text);
}

TEST_F(Web, TheToolSendsWhatItIsGivenAndJudgesTheStatus) {
    const WebServer server([](const std::string& request) {
        const std::string path = PathOf(request);
        // The client has to follow this to /echo, so the answer noted as "response" begins with
        // "GET /echo".
        if (path == "moved") return std::string("HTTP/1.1 302 Found\r\nLocation: /echo\r\nContent-Length: 0\r\n\r\n");
        // UTF-16 with the low byte first: FF FE is the byte order mark, 60 6C is 池 and "!" with a
        // zero byte is the exclamation mark. The length is given because the text would otherwise
        // end at that zero.
        if (path == "wide") return WebServer::Reply(std::string("\xFF\xFE\x60\x6C!\0", 6));
        // Sends the request back as the body, so the test can read what the client really sent.
        // Paths other than echo get the same with a 404.
        return WebServer::Reply(request, path == "echo" ? "200 OK" : "404 Not Found");
    });
    WebClient::SetAuthorities(server.Authority());
    HttpTool& http = HttpTool::GetInstance();
    const HttpTool::OnResponse whole = [&](const WebResponse& response) {
        Note("response")(fmt::format("{} {}", response.status, response.text));
    };
    // UserAgent has to arrive as User-Agent, and a header with an empty value has to be sent, not
    // dropped.
    http.Post(server.Url("echo"), "a\nbody", HttpTool::OnText(Note("post")), Note("failed"),
              {{"Content-Type", "text/x"}, {"UserAgent", "me"}, {"X-Empty", ""}});
    // The line break in the value would start a header of its own, so the request must be refused
    // before it is sent.
    http.Post(server.Url("echo"), "", HttpTool::OnText(Note("smuggled")), Note("refused"), {{"X", "1\r\nY: 2"}});
    http.Get(server.Url("wide"), HttpTool::OnText(Note("wide")), Note("failed"));
    http.Get(server.Url("none"), HttpTool::OnText(Note("found")), Note("missing"));
    // A 404 goes to the error's callback even when the caller asked for the whole response.
    http.Get(server.Url("none"), whole, Note("missing too"));
    http.Get(server.Url("moved"), whole, Note("failed"));
    // Only web addresses are fetched; one that names a local file ends in the error's callback.
    http.Get("file:///etc/hostname", HttpTool::OnText(Note("read")), Note("no file"));
    WaitForAnswers(7);
    std::string names;
    // The multimap is sorted by name, so this text doesn't depend on the order in which the
    // answers came.
    for (const auto& [name, text] : answers) names += name + ", ";
    EXPECT_EQ(names, "missing, missing too, no file, post, refused, response, wide, ");
    const std::string post = answers.find("post")->second;
    for (const char* part : {"POST /echo HTTP/1.1\r\n", "\r\nContent-Type: text/x\r\n", "\r\nUser-Agent: me\r\n",
                             "\r\nX-Empty:\r\n", "\r\n\r\na\nbody"})
        EXPECT_NE(post.find(part), std::string::npos) << part << " is not in\n" << post;
    EXPECT_TRUE(answers.find("response")->second.starts_with("200 GET /echo HTTP/1.1\r\n"));
    EXPECT_EQ(answers.find("wide")->second, "池!");
}

TEST(Signing, MatchesSha1sum) {
    const std::string secret = "0123456789abcdefghijABCDEFGHIJxy", when = "2026-01-01 10:00:00";
    int64_t now = 0;
    Clock::TryParse(when, now);
    Clock::Set(now);
    std::string time = OutputOf("date -u -d '" + when + "' +%s");
    // Takes off the line end that OutputOf leaves on.
    time.pop_back();
    // What gets signed are the values, the secret and the time stamp as texts, sorted and joined
    // without their keys. In the second case that begins with "-5", then the secret with its 0 and
    // the time with its 1. A null is left out, 2.50 becomes 2.5, true becomes True, an array is
    // just "JsonData array", and an object is written without spaces.
    const struct {
        std::string data, sorted;  // the texts around the time stamp, which begins with 1
    } cases[] = {
        {"{}", secret + time},
        {R"({"b":"zoo","a":-5,"c":true,"d":null,"e":[1],"f":{"x" : [1, "y"]},"g":2.50})",
         "-5" + secret + time + "2.5" + "JsonData array" + "True" + "zoo" + R"({"x":[1,"y"]})"},
        {R"({"a":"！","b":"🛁"})", secret + time + "🛁！"},
    };
    // The third case pins down the order: 🛁 comes before ！ when UTF-16 units are compared, D83D
    // before FF01, while their UTF-8 bytes would give the opposite.
    for (const auto& [data, sorted] : cases) {
        const auto [timeStamp, signature] = Encryption::getEncryptionResults(data, secret);
        EXPECT_EQ(timeStamp, time);
        // sha1sum puts two spaces and a dash behind the hash when it reads from a pipe. printf
        // with %s adds no line end, which would change the hash.
        EXPECT_EQ(signature + "  -\n", OutputOf("printf %s '" + sorted + "' | sha1sum")) << data;
    }
    EXPECT_THROW(Encryption::getEncryptionResults("{}", ""), std::runtime_error);
    // The data has to be an object, since the values of its members are what is signed.
    EXPECT_THROW(Encryption::getEncryptionResults("[]", secret), std::invalid_argument);
}

TEST(Versions, AreComparedByTheirNumbers) {
    // Parts are compared as numbers, so 10 is above 2 although its text sorts before it. When one
    // version runs out of parts, the longer one is the newer: 1.2 comes before 1.2.0.
    const struct {
        const char *version1, *version2;
        int order;
    } cases[] = {{"2.0", "10.0", -1}, {"1.10", "1.9", 1}, {"1.2", "1.2.0", -1}, {"1.2.0", "1.2", 1}, {"1.0", "1.0", 0}};
    for (const auto& [version1, version2, order] : cases)
        EXPECT_EQ(ServiceRequest::CompareVersion(version1, version2), order) << version1 << " " << version2;
}

// The browser is a script that notes what it is asked to open.
TEST_F(Web, TheGameLeavesForANewVersionOnlyWhenItHasAPage) {
    // PATH is copied into a string here, since the pointer from getenv may not hold after setenv.
    const std::string folder = Scratch("browser"), opened = folder + "/opened", path = getenv("PATH");
    std::filesystem::create_directories(folder);
    // Writes to a second file and renames it, so the file appears only when it is whole and the
    // wait below can't read half of it. The "|" behind each argument shows whether the address
    // arrived as a single one.
    std::ofstream(folder + "/xdg-open") << "#!/bin/sh\nprintf '%s|' \"$@\" > " << opened << ".new && mv " << opened
                                        << ".new " << opened << "\n";
    std::filesystem::permissions(folder + "/xdg-open", std::filesystem::perms::owner_all);
    // The folder goes first, so this xdg-open is found before the system's own.
    setenv("PATH", (folder + ":" + path).c_str(), 1);
    Log::SetQuiet(true);
    FSMMachine machine;
    // None of these may be opened: they lack https or a host, or contain a space, a leading dash
    // or characters that mean something to a shell. The state has to go on to 1 and the game keeps
    // running.
    for (const char* url : {"", "http://a.b/c", "file:///etc/passwd", "https://", "https://a.b/c d", "https://-x",
                            "--help", "https://a.b/\"`id`"}) {
        StateServerForGame state(0, &machine);
        state.AddAllConvertCond();
        EXPECT_EQ(state.ChangeState(), -1);
        state.OnServiceRequestSuccess(1, {.downloadUrl = url, .version = "2.0"});
        EXPECT_EQ(state.ChangeState(), 1) << url;
        EXPECT_TRUE(app.NextFrame()) << url;
    }
    StateServerForGame state(0, &machine);
    state.AddAllConvertCond();
    state.OnServiceRequestSuccess(1, {.downloadUrl = "https://a.b/c?d=1&e=%20", .version = "2.0"});
    // With a page to open, the state doesn't go on to the game; the frame loop ends instead, as
    // the next check shows.
    EXPECT_EQ(state.ChangeState(), -1);
    EXPECT_FALSE(app.NextFrame());
    // The browser is a process of its own, so its file may take a while to appear.
    EXPECT_TRUE(WaitFor([&] { return std::filesystem::exists(opened); }));
    std::ifstream in(opened);
    EXPECT_EQ(std::string(std::istreambuf_iterator<char>(in), {}), "https://a.b/c?d=1&e=%20|");
    Log::SetQuiet(false);
    // The environment belongs to the whole process, so the old search path is put back for later
    // tests.
    setenv("PATH", path.c_str(), 1);
}
