/*
 * Turns the command line, and the head of a play file, into an Options value. One table drives
 * both parsing and the help: a row holds the name, the form of its value and a function that
 * stores it. Apply matches arguments against the table; Parse runs it first to find the play, then
 * for the play's options, then for the command line on top. Wrong options throw
 * std::invalid_argument with a text for the player.
 */
#include "engine/Options.h"

#include <fmt/format.h>
#include <pwd.h>
#include <unistd.h>

#include <algorithm>
#include <charconv>
#include <cmath>
#include <cstdlib>
#include <functional>
#include <sstream>
#include <stdexcept>

#include "engine/ReadFile.h"
#include "engine/Time.h"

namespace {
struct Option {
    const char* name;
    const char* value;  // its name in the help, in brackets when it may be left out; null for a switch
    // Null keeps the option out of Help, while Apply still accepts it, as with --from-line.
    const char* meaning;
    std::function<void(Options&, const std::string&)> set;
};

// The whole text must be one number: "12x" stops before its end and is refused, as are an empty
// text and a value too large for T. Writing !(number >= 0) turns away NaN along with negatives,
// and isfinite turns away infinity.
template <class T>
T Number(const std::string& text) {
    T number{};
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error != std::errc() || end != text.data() + text.size() || !(number >= 0) || !std::isfinite(double(number)))
        throw std::invalid_argument(text + " is no number of this kind");
    return number;
}

// An empty HOME counts as unset; then the user's entry in the password database is asked, and last
// comes the current folder.
std::string HomeFolder() {
    if (const char* home = std::getenv("HOME"); home && *home) return home;
    const passwd* user = ::getpwuid(::getuid());
    return user ? user->pw_dir : ".";
}

std::string DataFolder() {
    const char* data = std::getenv("XDG_DATA_HOME");
    // The suffix is added to either choice: with HOME=/home/me and no XDG_DATA_HOME it gives
    // /home/me/.local/share/bathhouse.
    return (data && *data ? data : HomeFolder() + "/.local/share") + "/bathhouse";
}

const std::vector<Option>& All() {
    // Built once at the first call. Apply compares iterators from separate calls, which works
    // because they all refer to this same vector.
    static const std::vector<Option> options = {
        {"--zoo", nullptr, "the zoo instead of the bath house", [](Options& o, auto&) { o.game = "zoo"; }},
        {"--crossroad", "[N]", "the cross-road game, at its next stage or at stage N",
         [](Options& o, const std::string& v) {
             o.game = "crossroad";
             // Without N the stage stays as it was: a play's "--crossroad 3" followed by a bare
             // --crossroad on the command line still means stage 3.
             if (!v.empty()) o.stage = Number<int>(v);
         }},
        {"--save-dir", "DIR", "where the game is kept", [](Options& o, const std::string& v) { o.saveDir = v; }},
        {"--fresh", nullptr, "a new game; the old one is kept beside it", [](Options& o, auto&) { o.fresh = true; }},
        {"--save", "FILE", "a new game that starts from this save",
         [](Options& o, const std::string& v) { o.save = v; }},
        {"--lang", "zh|zh_TW|en", "instead of the system's language",
         [](Options& o, const std::string& v) {
             if (v != "zh" && v != "zh_TW" && v != "en") throw std::invalid_argument("it is zh, zh_TW or en");
             o.language = v;
         }},
        {"--no-tutorial", nullptr, "for good, in this save", [](Options& o, auto&) { o.noTutorial = true; }},
        {"--mute", nullptr, "no sound", [](Options& o, auto&) { o.mute = true; }},
        {"--headless", nullptr, "no window and no sound; time runs as fast as it can",
         [](Options& o, auto&) { o.headless = true; }},
        {"--seconds", "N", "leave after N seconds of play",
         [](Options& o, const std::string& v) { o.seconds = Number<double>(v); }},
        {"--seed", "N", "fixed chance", [](Options& o, const std::string& v) { o.seed = Number<uint64_t>(v); }},
        {"--now", "TIME", "the wall clock at the start, as \"2026-01-01 10:00:00\"",
         [](Options& o, const std::string& v) {
             int64_t ticks;
             if (!Clock::TryParse(v, ticks)) throw std::invalid_argument(v + " is no time");
             o.now = ticks;
         }},
        {"--ads", "ok|fail|none", "how adverts answer",
         [](Options& o, const std::string& v) {
             if (v != "ok" && v != "fail" && v != "none") throw std::invalid_argument("it is ok, fail or none");
             o.ads = v;
         }},
        {"--events", "FILE", "writes down what the game notes about its player, one JSON line each",
         [](Options& o, const std::string& v) { o.events = v; }},
        {"--play", "FILE", "a play carries out one action a line",
         [](Options& o, const std::string& v) { o.play = v; }},
        {"--from-line", "N", nullptr, [](Options& o, const std::string& v) { o.fromLine = Number<int>(v); }},
        {"--help", nullptr, "this text", [](Options& o, auto&) { o.help = true; }},
        {"--version", nullptr, "the version", [](Options& o, auto&) { o.version = true; }},
    };
    return options;
}

void Apply(Options& options, const std::vector<std::string>& arguments) {
    for (size_t i = 0; i < arguments.size(); i++) {
        // The first equals sign splits, so "--save=a=b" gives the value "a=b".
        const size_t equals = arguments[i].find('=');
        const bool isJoined = arguments[i].starts_with("--") && equals != std::string::npos;  // --save-dir=DIR
        const std::string name =
            arguments[i] == "-h" ? "--help" : arguments[i].substr(0, isJoined ? equals : std::string::npos);
        const auto known = std::ranges::find(All(), name, &Option::name);
        // A bare word that no option has taken as its value ends here too.
        if (known == All().end()) throw std::invalid_argument("there is no option " + name + "; --help lists them");
        if (!known->value && isJoined) throw std::invalid_argument(name + " takes no value");
        const bool isOptional = known->value && known->value[0] == '[', isLast = i + 1 == arguments.size();
        if (known->value && !isOptional && !isJoined && isLast) throw std::invalid_argument(name + " needs a value");
        // A required value takes the next argument whatever it looks like. An optional one leaves
        // it alone when it starts with a dash: "--crossroad --mute" is two options, "--crossroad
        // 3" is one with its value.
        const bool isNext = known->value && !isLast && !(isOptional && arguments[i + 1].starts_with("-"));
        // The joined form is tested first, so it never uses up the next argument; ++i steps over a
        // value that was taken.
        const std::string value = isJoined ? arguments[i].substr(equals + 1) : isNext ? arguments[++i] : "";
        try {
            known->set(options, value);
        } catch (const std::invalid_argument& e) {
            // The setters know only the value, so the option's name is put in front here: "--ads:
            // it is ok, fail or none".
            throw std::invalid_argument(name + ": " + e.what());
        }
    }
}

// A line of a play: the option, then its value to the end of the line.
std::vector<std::string> OptionsOfPlay(const std::string& file) {
    std::istringstream in(ReadFile(file));
    std::vector<std::string> arguments;
    // Empty lines and # lines are passed over; the first line of another kind ends the options, so
    // a later line with dashes is not read as one.
    for (std::string line; std::getline(in, line) && (line.empty() || line[0] == '#' || line.starts_with("--"));) {
        if (!line.starts_with("--")) continue;
        // Splits at the first space only, so a value may hold spaces without quotes. One pair of
        // outer quotes is dropped: --save "my game" becomes the arguments --save and my game.
        const size_t space = line.find(' ');
        arguments.push_back(line.substr(0, space));
        if (space == line.npos) continue;
        std::string value = line.substr(space + 1);
        if (value.size() > 1 && value.front() == '"' && value.back() == '"') value = value.substr(1, value.size() - 2);
        arguments.push_back(value);
    }
    return arguments;
}
}  // namespace

Options Options::Parse(const std::vector<std::string>& arguments) {
    Options asked, options;
    // A trial run, of which only the play's name is used. It also refuses a wrong command line
    // before the play is opened.
    Apply(asked, arguments);
    // The command line comes after this, so its values replace the play's. Switches can only be
    // turned on, so a play's --mute stays. A --play line inside the play is not followed.
    if (!asked.play.empty()) Apply(options, OptionsOfPlay(asked.play));
    Apply(options, arguments);
    // Filled in last, so it applies only when neither source named a folder; "--save-dir=" also
    // leads here.
    if (options.saveDir.empty()) options.saveDir = DataFolder();
    return options;
}

std::string Options::Help() {
    std::string help = "Usage: bathhouse [OPTION...]\n";
    // Name and value share a column padded to 24 characters, which lines up the meanings; a longer
    // entry would push its meaning right, not be cut.
    for (const Option& option : All())
        if (option.meaning)
            help += fmt::format("  {:<24}{}\n",
                                std::string(option.name) + (option.value ? std::string(" ") + option.value : ""),
                                option.meaning);
    return help;
}
