#pragma once
#include <functional>
#include <string>

#include "engine/BigInt.h"
#include "engine/Tween.h"

class Text;

// A label that counts from its old amount to the new one. Only one count runs: a newer one goes on from what is read.
class CountingText {
public:
    using Format = std::function<std::string(const BigInt&)>;

    CountingText() = default;
    CountingText(Text& label, Format format) : label(&label), format(std::move(format)) {}
    void Set(const BigInt& amount);
    void CountTo(const BigInt& amount);
    Node& GetNode() const;

private:
    void Show(const BigInt& amount);

    Text* label = nullptr;
    Format format;
    BigInt shown, target;
    TweenRef count;
};
