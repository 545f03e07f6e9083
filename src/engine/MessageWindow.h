#pragma once
#include <string>

// Tells who sees no terminal why the game can't start. It needs neither GL nor the fonts of the display, which may lack
// Chinese letters or be none at all.
class MessageWindow {
public:
    // Until it is closed. Nothing happens without a display.
    static void Show(const std::string& title, const std::string& text, const std::string& button);
};
