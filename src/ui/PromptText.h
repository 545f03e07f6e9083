#pragma once
#include <string>

// A line of text that rises over everything else and is gone after 2.7 seconds.
class PromptText {
public:
    static void CreatePromptText(const std::string& langeKey);  // the text of this key, or the key itself
    static void CreatePromptText_TestUI(const std::string& text) { CreateText(text); }

private:
    static void CreateText(const std::string& text);
};
