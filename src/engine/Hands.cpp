/*
 * Plays a script line by line with simulated fingers and checks what the game shows. Run looks up
 * each line's first word in Actions and passes it the rest. The actions find nodes by path, move
 * fingers through Input and let time pass through NextFrame, which also watches the log for
 * exceptions. Whatever goes wrong is thrown by Fail and ends the run in Run, except in WhyHidden,
 * which turns it into a text for its callers.
 */
#include "engine/Hands.h"

#include <fmt/format.h>
#include <fmt/ranges.h>
#include <fnmatch.h>

#include <algorithm>
#include <charconv>
#include <sstream>
#include <stdexcept>

#include "engine/Camera.h"
#include "engine/Input.h"
#include "engine/Json.h"
#include "engine/Log.h"
#include "engine/Scene.h"
#include "engine/Time.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/EventSystem.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Text.h"

namespace {
constexpr double pressSeconds = 0.1;  // from 0.2 s on it is a hold
constexpr int mostDrags = 40;         // to reach a building or the end of a list

template <class... Args>
[[noreturn]] void Fail(fmt::format_string<Args...> format, Args&&... args) {
    throw std::runtime_error(fmt::format(format, std::forward<Args>(args)...));
}

// Reads exactly count numbers. The loop also stops at something that is no number, but then short
// of the end, so "5 x" fails the eof check.
std::vector<float> Numbers(const std::string& text, size_t count) {
    std::istringstream in(text);
    std::vector<float> numbers;
    for (float number; in >> number;) numbers.push_back(number);
    if (numbers.size() != count || !in.eof()) Fail("it takes {} number{}", count, count == 1 ? "" : "s");
    return numbers;
}
double Number(const std::string& text) { return Numbers(text, 1)[0]; }

// Splits at the first " = ", so the right side may hold another: "a/b = x = y" gives "a/b" and "x
// = y". A line that ends in " =" stands for an empty right side.
std::pair<std::string, std::string> Sides(const std::string& text) {
    const size_t middle = text.find(" = ");
    if (middle != text.npos) return {text.substr(0, middle), text.substr(middle + 3)};
    if (text.ends_with(" =")) return {text.substr(0, text.size() - 2), ""};
    Fail("\" = \" is missing");
}

bool IsNamed(const Node& node, std::string_view name) {
    const std::string& own = node.Name();
    return own.starts_with(name) && (own.size() == name.size() || own.substr(name.size()) == "(Clone)");
}

// "name[2]" is the third child of that name.
Node* ChildNamed(const Node& parent, std::string_view name) {
    // Counts down only at children whose name fits, so [0] is the first of them. If the brackets
    // hold no plain number, they stay part of the name.
    int skip = 0;
    if (const size_t bracket = name.rfind('['); bracket != name.npos && name.ends_with("]")) {
        const char *begin = name.data() + bracket + 1, *end = name.data() + name.size() - 1;
        if (std::from_chars(begin, end, skip).ptr == end) name = name.substr(0, bracket);
    }
    for (int i = 0; i < parent.ChildCount(); i++)
        if (IsNamed(*parent.Child(i), name) && skip-- == 0) return parent.Child(i);
    return nullptr;
}

// The node itself counts as below; a null node doesn't.
bool IsBelow(const Node* node, const Node& top) {
    while (node && node != &top) node = node->Parent();
    return node;
}

// Colours are seen, not read.
std::string WithoutTags(std::string text) {
    // After an erase start stays, because the text behind the tag has moved up to it. Other tags
    // are kept.
    for (size_t start = 0; (start = text.find('<', start)) != text.npos;) {
        const std::string_view rest = std::string_view(text).substr(start);
        if (const size_t end = text.find('>', start);
            end != text.npos && (rest.starts_with("<color=") || rest.starts_with("</color>")))
            text.erase(start, end - start + 1);
        else
            start++;
    }
    return text;
}
}  // namespace

// ---- The play

struct Hands::Action {
    std::string_view name;
    void (*run)(Hands&, const std::string& rest);
};

// Thrown to leave the action and the loop in Run. It is no std::exception, so it isn't reported as
// a failure.
struct RestartAsked {};

// logLength starts at the present end of the log, so that exceptions from before the play don't
// fail it.
Hands::Hands(App& app, HandsView view, uint64_t seed)
    : app(app), view(std::move(view)), logLength(Log::Entries().size()) {
    chance.Seed(seed);
}

const std::vector<Hands::Action>& Hands::Actions() {
    static const std::vector<Action> actions = {
        {"wait", [](Hands& h, const std::string& rest) { h.Wait(Number(rest)); }},
        {"wait-for", [](Hands& h, const std::string& rest) { h.WaitFor(rest); }},
        {"tap", [](Hands& h, const std::string& rest) { h.Tap(int(Number(rest))); }},
        {"press", [](Hands& h, const std::string& rest) { h.Press(rest, pressSeconds); }},
        {"hold",
         [](Hands& h, const std::string& rest) {
             // Only the first space separates, since names of controls may have spaces too.
             const size_t space = rest.find(' ');
             if (space == rest.npos) Fail("it takes seconds and a control");
             h.Press(rest.substr(space + 1), Number(rest.substr(0, space)));
         }},
        {"type",
         [](Hands& h, const std::string& rest) {
             const auto [left, right] = Sides(rest);
             h.Type(left, right);
         }},
        {"drag",
         [](Hands& h, const std::string& rest) {
             // From x and y, to x and y, then the seconds. The points are in the reference size.
             const auto n = Numbers(rest, 5);
             h.Drag(h.FromReference({n[0], n[1]}), h.FromReference({n[2], n[3]}), n[4]);
         }},
        {"pinch", [](Hands& h, const std::string& rest) { h.Pinch(float(Number(rest))); }},
        {"back", [](Hands& h, const std::string&) { Input::PressBack(), h.NextFrame(); }},
        {"away", [](Hands& h, const std::string& rest) { h.Away(Number(rest)); }},
        {"restart", [](Hands&, const std::string&) { throw RestartAsked(); }},
        {"random", [](Hands& h, const std::string& rest) { h.Random(Number(rest)); }},
        {"expect",
         [](Hands& h, const std::string& rest) {
             const auto [left, right] = Sides(rest);
             h.Expect(left, right);
         }},
        {"expect-shown", [](Hands& h, const std::string& rest) { h.ExpectShown(rest, true); }},
        {"expect-hidden", [](Hands& h, const std::string& rest) { h.ExpectShown(rest, false); }},
        {"expect-save",
         [](Hands& h, const std::string& rest) {
             const auto [left, right] = Sides(rest);
             h.ExpectSaved(left, right);
         }},
        {"shot", [](Hands& h, const std::string& rest) { h.app.SavePicture(rest); }},
    };
    return actions;
}

Hands::End Hands::Run(const std::string& name, const std::vector<std::string>& lines, int from) {
    for (nextLine = from; nextLine < int(lines.size());) {
        // nextLine moves on before the action runs. So after a restart it names the line to go on
        // with, and in a failure message it is the line's number counted from 1.
        const std::string& line = lines[size_t(nextLine++)];
        if (line.empty() || line[0] == '#' || line.starts_with("--")) continue;
        try {
            const size_t space = line.find(' ');
            const std::string_view action = std::string_view(line).substr(0, space);
            const auto known =
                std::find_if(Actions().begin(), Actions().end(), [&](const Action& a) { return a.name == action; });
            if (known == Actions().end()) Fail("there is no such action");
            known->run(*this, space == line.npos ? "" : line.substr(space + 1));
        } catch (const RestartAsked&) {
            return End::Restart;
        } catch (const std::exception& e) {
            fmt::print(stderr, "{}:{}: {}\n    {}\n", name, nextLine, line, e.what());
            return End::Failed;
        }
    }
    return End::Done;
}

void Hands::NextFrame() {
    if (!app.NextFrame()) {
        if (random) app.Quit(false);  // a random press has left the game: it stays
        if (!random || !app.NextFrame()) Fail("the game has ended");
    }
    // Each entry is looked at once, so an exception fails the action during which it was logged.
    for (; logLength < Log::Entries().size(); logLength++)
        if (const LogEntry& entry = Log::Entries()[logLength]; entry.kind == LogKind::Exception)
            Fail("{}\n    in {}", entry.text, entry.trace);
}

void Hands::Wait(double seconds) {
    // The small allowance keeps a rounding error in the clock from costing one more frame. Wait(0)
    // runs no frame at all.
    for (const double end = Time::Exact() + seconds - 1e-4; Time::Exact() < end;) NextFrame();
}

void Hands::WaitFor(const std::string& path) {
    const double end = Time::Exact() + 30;
    // Looks before the first frame, so something already on the screen costs no time.
    while (!WhyHidden(path).empty()) {
        if (Time::Exact() > end) Fail("after 30 seconds {}", WhyHidden(path));
        NextFrame();
    }
}

// ---- Finding things

Node& Hands::Find(const std::string& path) const {
    const size_t slash = path.find('/');
    const std::string page = path.substr(0, slash);
    Node *node = Scene::Get().Find(page), *clone = Scene::Get().Find(page + "(Clone)");
    // A page may stand in the scene under its plain name and as a clone. The clone is taken when
    // there is no plain one, or when only the clone is active.
    if (!node || (clone && clone->IsActive() && !node->IsActive())) node = clone;
    if (!node) Fail("there is no {}", page);
    for (size_t start = slash; start != path.npos;) {
        const size_t end = path.find('/', start + 1);
        const std::string name = path.substr(start + 1, end == path.npos ? end : end - start - 1);
        Node* child = ChildNamed(*node, name);
        if (!child) {
            std::vector<std::string> names;
            for (int i = 0; i < node->ChildCount(); i++) names.push_back(node->Child(i)->Name());
            Fail("{} has no {}, it has: {}", node->Path(), name,
                 names.empty() ? "nothing" : fmt::format("{}", fmt::join(names, ", ")));
        }
        node = child;
        start = end;
    }
    return *node;
}

// Interface nodes are placed by their canvas, all others by the main camera.
Vec2 Hands::PixelOf(const Node& node) const {
    if (node.Rect()) {
        if (!Canvas::Around(node)) Fail("{} is on no canvas", node.Path());
        return Canvas::PixelOf(node);
    }
    if (const Camera* camera = Camera::Main()) return camera->WorldToScreenPoint(node.Position());
    Fail("no camera sees {}", node.Path());
}

// The try covers the whole function, so a missing node or camera also becomes a reason to return
// rather than an exception.
std::string Hands::WhyHidden(const std::string& path) const try {
    const Node& node = Find(path);
    if (!node.IsActive()) return node.Path() + " is hidden";
    const Vec2 pixel = PixelOf(node);
    if (Rect{Vec2(0), Vec2(app.Size())}.Contains(pixel)) return "";
    return fmt::format("{} is outside the picture, at {:.0f} {:.0f}", node.Path(), pixel.x, pixel.y);
} catch (const std::runtime_error& e) {
    return e.what();
}

Vec2 Hands::FromReference(Vec2 point) const { return point * Vec2(app.Size()) / Vec2(Window::referenceSize); }

// ---- Fingers

void Hands::Touch(Vec2 pixel, double seconds) {
    // The wait between down and up is what lets frames see the finger; without it both would fall
    // into the same one.
    Input::MoveFinger(0, true, pixel);
    Wait(seconds);
    Input::MoveFinger(0, false, pixel);
    Wait(0.1);  // until what it does is seen
}

void Hands::Drag(Vec2 from, Vec2 to, double seconds, double held) {
    Input::MoveFinger(0, true, from);
    NextFrame();
    // With 0 seconds the loop isn't entered, so nothing is divided by zero and the finger goes
    // straight to its end.
    for (const double start = Time::Exact(); Time::Exact() < start + seconds;) {
        Input::MoveFinger(0, true, glm::mix(from, to, float(std::min((Time::Exact() - start) / seconds, 1.0))));
        NextFrame();
    }
    // The last step of the loop can stop short of the end, so the finger is put there exactly
    // before it is lifted.
    Input::MoveFinger(0, true, to);
    NextFrame();
    Wait(held);
    Input::MoveFinger(0, false, to);
    NextFrame();
}

void Hands::Pinch(float factor) {
    if (factor <= 0) Fail("the factor is greater than 0");
    const Vec2 middle = FromReference(Vec2(Window::referenceSize) / 2.0f);
    // reach is the wider half distance between the fingers, whichever way they go. In the
    // reference size a factor of 2 moves each from 140 to 280 from the middle, and 0.5 from 280 to
    // 140.
    const float reach = FromReference({280, 0}).x, from = factor > 1 ? reach / factor : reach, to = from * factor;
    constexpr int frames = 30;
    for (int i = 0; i <= frames; i++) {
        const Vec2 half(glm::mix(from, to, float(i) / frames), 0);
        Input::MoveFinger(0, true, middle - half);
        Input::MoveFinger(1, true, middle + half);
        NextFrame();
    }
    Input::MoveFinger(0, false, middle);
    Input::MoveFinger(1, false, middle);
    NextFrame();
}

Vec2 Hands::Reveal(Node& node) {
    // The node may be destroyed during any frame, so it is held by a Ref and checked after each
    // one.
    const Ref<Node> control = &node;
    // Waits until the control moves less than half a pixel in a frame, for 120 frames at most, and
    // gives its last pixel.
    const auto rest = [&] {  // pages slide in, lists glide on
        Vec2 pixel = PixelOf(*control);
        for (int i = 0; i < 120; i++) {
            NextFrame();
            if (!control || !control->IsActive()) Fail("it has gone");
            if (const Vec2 now = PixelOf(*control); glm::distance(now, std::exchange(pixel, now)) < 0.5f) break;
        }
        return pixel;
    };
    Vec2 pixel = rest();
    const Ref<ScrollRect> list = ScrollRect::Around(node);
    for (int i = 0; i < mostDrags && list; i++) {
        const Vec2 middle = PixelOf(list->GetNode());
        // Half of the middle 90 percent of the list, so a control at the very edge is still drawn
        // further in.
        const Vec2 half = list->GetNode().Rect()->Size() * Canvas::PixelsPerUnit() * 0.45f;
        if (Rect{middle - half, middle + half}.Contains(pixel)) break;
        // An axis on which the control is already inside gets 0, the other at most one half. With
        // a half of 200, a control 500 above the middle gives -200, dragged from 100 above the
        // middle to 100 below.
        const Vec2 way =
            glm::clamp(middle - pixel, -half, half) * Vec2(glm::greaterThan(glm::abs(middle - pixel), half));
        Drag(middle - way / 2.0f, middle + way / 2.0f, 0.3, 0.2);
        // A drag that moves nothing means that the list is at its end.
        if (const Vec2 now = rest(); glm::distance(now, std::exchange(pixel, now)) < 1) break;
    }
    return pixel;
}

void Hands::Press(const std::string& path, double seconds) {
    Node& control = Find(path);
    // Only an inactive control fails here. One outside the picture may still be scrolled in by
    // Reveal, so the full check comes after it.
    if (!control.IsActive()) Fail("{}", WhyHidden(path));
    const Vec2 pixel = Reveal(control);
    if (const std::string why = WhyHidden(path); !why.empty()) Fail("{}", why);
    // A touch may land on a child of the control, such as its label, but not on anything else.
    if (const Node* hit = EventSystem::TopAt(pixel); !IsBelow(hit, control))
        Fail("at {:.0f} {:.0f} {}", pixel.x, pixel.y,
             hit ? "it is covered by " + hit->Path() : "nothing takes touches");
    Touch(pixel, seconds);
}

void Hands::Type(const std::string& path, const std::string& text) {
    Press(path, pressSeconds);
    Input::Type(text + "\n");
    NextFrame();
}

void Hands::Tap(int building) {
    const std::optional<Vec3> place = view.placeOf ? view.placeOf(building) : std::nullopt;
    const Ref<Camera> camera = Camera::Main();
    if (!place || !camera) Fail("there is no building {}", building);
    const Vec2 size(app.Size()), middle = size / 2.0f;
    Vec2 pixel = camera->WorldToScreenPoint(*place);
    for (int i = 0; i < mostDrags; i++) {
        const Vec2 way = middle - pixel;
        // Near enough is the middle half of the width and the middle two fifths of the height.
        if (std::abs(way.x) < size.x / 4 && std::abs(way.y) < size.y / 5) break;
        // One drag covers at most 0.3 of the picture each way and is centred, so both its ends
        // stay inside.
        const Vec2 step = glm::clamp(way, size * -0.3f, size * 0.3f);
        Drag(middle - step / 2.0f, middle + step / 2.0f, 0.3);
        Wait(0.5);  // the camera glides on
        if (!camera) Fail("the stage has gone");
        // If the picture no longer moves, the camera has reached its limit, and the building is
        // touched where it is, provided that it is in the picture.
        if (const Vec2 now = camera->WorldToScreenPoint(*place); glm::distance(now, std::exchange(pixel, now)) < 1)
            break;
    }
    if (!Rect{Vec2(0), size}.Contains(pixel)) Fail("the camera does not reach it");
    if (const Node* hit = EventSystem::TopAt(pixel)) Fail("it is covered by {}", hit->Path());
    Touch(pixel, pressSeconds);
}

void Hands::Away(double seconds) {
    app.SetAway(true);
    // The clock jumps while the app is away, so the game meets the lost time on its return.
    Clock::Skip(seconds);
    app.SetAway(false);
    NextFrame();
}

void Hands::Random(double seconds) {
    // Lets NextFrame carry on when a random press quits the game.
    random = true;
    const Vec2 size(app.Size());
    const auto anywhere = [&] {
        // Drawn in two statements, because the order of arguments in one call isn't fixed and the
        // same seed has to give the same play. For the same reason a drag draws its start before
        // its end.
        const float x = chance.Float(), y = chance.Float();
        return Vec2(x, y) * size;
    };
    for (const double end = Time::Exact() + seconds; Time::Exact() < end;) {
        // Of 100 draws, 50 press a control, 25 touch briefly and 5 for longer, 13 drag, 5 go back
        // and 2 leave the app for up to ten minutes.
        const int what = chance.Int(0, 100);
        const bool two = chance.Int(0, 10) == 0;  // the other hand joins in
        if (two) Input::MoveFinger(1, true, anywhere());
        if (what < 50) {  // some control, whatever covers it
            std::vector<Button*> controls;
            Scene::Get().ForEachRoot([&](Node& root) { root.GetAllInChildren(controls); });
            // PixelOf fails for a button on no canvas, which would end the play.
            std::erase_if(controls, [](const Button* button) { return !Canvas::Around(button->GetNode()); });
            if (!controls.empty())
                Touch(PixelOf(controls[size_t(chance.Int(0, int(controls.size())))]->GetNode()), pressSeconds);
        } else if (what < 80) {
            Touch(anywhere(), what < 75 ? pressSeconds : 0.6);
        } else if (what < 93) {
            const Vec2 from = anywhere();
            Drag(from, anywhere(), 0.3);
        } else if (what < 98) {
            Input::PressBack();
        } else {
            Away(chance.Int(1, 600));
        }
        if (two) Input::MoveFinger(1, false, anywhere());
        Wait(chance.Range(0, 0.5f));
    }
    random = false;
}

// ---- Expectations

void Hands::Expect(const std::string& path, const std::string& text) {
    if (const std::string why = WhyHidden(path); !why.empty()) Fail("{}", why);
    const Text* label = Find(path).Get<Text>();
    if (!label) Fail("it has no text");
    const std::string shown = WithoutTags(label->GetText());
    // The expected text is a shell pattern for the whole label, so "Level *" fits "Level 12".
    // fnmatch gives 0 for a match.
    if (::fnmatch(text.c_str(), shown.c_str(), 0) != 0) Fail("it reads {}", shown);
}

void Hands::ExpectShown(const std::string& path, bool shown) {
    // Any reason counts as hidden: inactive, outside the picture, or not there at all. What merely
    // lies under something else counts as shown.
    const std::string why = WhyHidden(path);
    if (shown && !why.empty()) Fail("{}", why);
    if (!shown && why.empty()) Fail("it is on the screen");
}

void Hands::ExpectSaved(const std::string& pointer, const std::string& value) {
    // Without saveText the save is null, in which no member is found.
    const Json save = json::Parse(view.saveText ? view.saveText() : "null");
    const Json::json_pointer place(pointer);
    if (!save.contains(place)) Fail("the save has no such member");
    const Json& found = save.at(place);
    // Strings are compared without their quotes, everything else as JSON writes it, such as 5 or
    // true.
    const std::string text = found.is_string() ? found.get<std::string>() : found.dump();
    if (text != value) Fail("it is {}", text);
}
