#pragma once
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "engine/App.h"
#include "engine/Chance.h"
#include "engine/Node.h"

// What the game tells the hands.
struct HandsView {
    std::function<std::optional<Vec3>(int id)> placeOf;  // where a building stands
    std::function<std::string()> saveText;               // what would be saved now
};

// The player's hands: carries out a play, one action a line, through the same input as real fingers. Made by the
// program for one run.
class Hands {
public:
    enum class End { Done, Failed, Restart };

    Hands(App& app, HandsView view, uint64_t seed = 0);

    // Failures go to the standard error output, with the line and what was there instead.
    End Run(const std::string& name, const std::vector<std::string>& lines, int from = 0);
    int NextLine() const { return nextLine; }  // after a restart

private:
    struct Action;
    static const std::vector<Action>& Actions();

    void Wait(double seconds);
    void NextFrame();
    void WaitFor(const std::string& path);
    void Tap(int building);
    void Press(const std::string& path, double seconds);
    void Type(const std::string& path, const std::string& text);
    void Drag(Vec2 from, Vec2 to, double seconds, double held = 0);  // held at the end, it doesn't glide on
    void Pinch(float factor);
    void Away(double seconds);
    void Random(double seconds);
    void Expect(const std::string& path, const std::string& text);
    void ExpectShown(const std::string& path, bool shown);
    void ExpectSaved(const std::string& pointer, const std::string& value);

    Node& Find(const std::string& path) const;             // throws, saying what is there instead
    std::string WhyHidden(const std::string& path) const;  // empty when it is on the screen
    Vec2 PixelOf(const Node& control) const;
    Vec2 Reveal(Node& control);  // scrolls to it and gives the pixel to touch
    void Touch(Vec2 pixel, double seconds);
    Vec2 FromReference(Vec2 point) const;

    App& app;
    HandsView view;
    Chance chance;
    int nextLine = 0;
    bool random = false;
    size_t logLength;  // that was looked through for exceptions
};
