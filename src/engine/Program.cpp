/*
 * Takes the program from its command line to its exit status. Run parses the options and turns
 * whatever is thrown into a message and status 1; Play opens the preferences and the log, seeds
 * chance, builds the app and runs frames, by hand or from a play file. A play that asks for a
 * restart ends the app first and then replaces the process, which goes on at the next line.
 */
#include "engine/Program.h"

#include <fmt/format.h>
#include <unistd.h>

#include <random>
#include <sstream>
#include <stdexcept>

#include "engine/Chance.h"
#include "engine/Log.h"
#include "engine/MessageWindow.h"
#include "engine/paint/Fonts.h"
#include "engine/Platform.h"
#include "engine/Prefs.h"
#include "engine/ReadFile.h"
#include "engine/SceneDrawer.h"
#include "engine/StartFault.h"
#include "engine/Time.h"
#include "engine/ui/Interface.h"

namespace {
std::vector<std::string> LinesOf(const std::string& file) {
    std::istringstream in(ReadFile(file));
    std::vector<std::string> lines;
    for (std::string line; std::getline(in, line);) lines.push_back(line);
    // A restarted process reads the path again; a pipe that the first one drained would give no
    // lines then.
    if (lines.empty()) throw std::runtime_error("--play: " + file + " is empty, or no file that can be read twice");
    return lines;
}

// A play that closes the game and starts it again gets a new process, as a player does.
[[noreturn]] void StartAgain(std::vector<std::string> arguments, int line) {
    arguments.insert(arguments.end(), {"--from-line", std::to_string(line), "--now", Clock::Text(Clock::Now())});
    std::vector<char*> pointers;
    // The pointers lead into `arguments`, which must not grow after this.
    for (std::string& argument : arguments) pointers.push_back(argument.data());
    pointers.push_back(nullptr);
    // execv ends the writing thread and runs no destructors, so waiting texts would be lost. The
    // folder's lock closes with O_CLOEXEC, which leaves it free for the new process.
    Prefs::Wait();
    ::execv("/proc/self/exe", pointers.data());
    throw std::runtime_error("can't start again");
}
}  // namespace

void Program::ReplaceSave(const Options& options) const {
    const std::string key = game(options).saveKey;
    // Read before the old save is set aside: if this throws, the old one is still in place.
    const std::string save = options.save.empty() ? "" : ReadFile(options.save);
    Prefs::SetAside(key);
    if (!save.empty()) Prefs::Set(key, save);
}

int Program::Run(int count, char** arguments) const {
    const std::vector<std::string> all(arguments, arguments + count);
    Options options;
    // Stays false until the options are parsed, so a fault in them goes to stderr alone.
    bool hasWindow = false;
    try {
        options = Options::Parse({all.begin() + 1, all.end()});
        if (options.help) return fmt::print("{}", Options::Help()), 0;
        if (options.version) return fmt::print("{}\n", BATH_VERSION), 0;
        hasWindow = !options.headless;
        return Play(options, all);
    } catch (const std::exception& e) {
        const auto* fault = dynamic_cast<const StartFault*>(&e);
        const std::string why = fault ? text(fault->key, fault->about) : e.what();
        std::fputs((why + "\n").c_str(), stderr);  // which may be a file on a full disk
        if (hasWindow) MessageWindow::Show(game(options).title, why, text("ok_button", ""));
        return 1;
    }
}

int Program::Play(const Options& options, const std::vector<std::string>& arguments) const {
    if (!options.language.empty()) Platform::SetLanguage(options.language);
    if (const std::string missing = Fonts::Missing(); !options.headless && !missing.empty())
        throw StartFault("start_fonts", missing);
    Prefs::Open(options.saveDir);
    Log::Open(options.saveDir + "/log.txt", options.fromLine > 0);
    // A restart hands on the same arguments, --fresh and --save among them; replacing again would
    // throw away what the play has saved so far.
    if (options.fromLine == 0 && (options.fresh || !options.save.empty())) ReplaceSave(options);
    if (options.now) Clock::Set(*options.now);
    const uint64_t seed = options.seed.value_or(std::random_device()());  // else each start has its own luck
    // Two sequences, so that draws for looks don't shift those for rules: seed 7 gives 7 and 8.
    Chance::Rules().Seed(seed), Chance::Looks().Seed(seed + 1);
    RegisterInterface();
    if (prepare) prepare(options);

    // Both outlive the block below, at whose end the app and its helpers are destroyed, before
    // StartAgain replaces the process.
    Hands::End end = Hands::End::Done;
    int line = 0;
    {
        App app({.title = game(options).title,
                 .soon = soon,
                 .headless = options.headless,
                 .mute = options.mute,
                 .seconds = options.seconds});
        const SceneDrawer scene(app);
        const Interface interface(app);
        const App::Closing closing(app);
        app.LoadScene(firstScene);
        if (options.play.empty()) {
            while (app.NextFrame()) {
            }
        } else {
            Hands hands(app, view, options.seed.value_or(0));
            app.NextFrame();  // the scene is there before the first action
            end = hands.Run(options.play, LinesOf(options.play), options.fromLine);
            line = hands.NextLine();
        }
    }
    if (end == Hands::End::Restart) StartAgain(arguments, line);
    // Failed gives status 1, any other end 0.
    return end == Hands::End::Failed;
}
