#pragma once
#include <functional>
#include <string>

#include "framework/SimpleParticle.h"

class BathCoin;
class Button;
class Image;
class Text;

// Parts that the upgrade pages share. Their pages own the nodes.

// A button with its price, and the mark that takes its place at the top level.
struct PriceButton {
    Button* button = nullptr;
    Text* price = nullptr;
    Node* lvmax = nullptr;

    static PriceButton Find(const Node& group, std::string_view buttonName = "Button");
    void ShowPrice(const BathCoin& fee) const;  // can be pressed while the coins of the stage cover it
    void ShowMax() const;
    void RepeatWhileHeld(std::function<void(const std::string& buttonName)> onClick) const;  // after the tutorial
};

// The way to a level, with a flash at its end when a level was bought.
struct LevelBar {
    Image* bar = nullptr;
    Text *nowlv = nullptr, *nextlv = nullptr;
    SimpleParticle effect;

    static LevelBar Find(const Node& group);
    void Show(float fill, int now, int next) const;
    void PlayProcessEff();
};
