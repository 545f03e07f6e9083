/*
 * Keeps the whole text aside and shows a growing front part of it until all is there or
 * FinishTyperEffect cuts it short.
 */
#include "ui/TyperTest.h"

#include <algorithm>

#include "engine/Node.h"
#include "engine/Time.h"
#include "engine/ui/Text.h"

float TyperTest::Period() const { return std::max(charsPerSeconds, 0.2f); }

void TyperTest::TyperEffect() {
    Text& text = *GetNode().Get<Text>();
    // On a restart the label holds only a part, so the text kept before is used.
    if (!isActive) content = text.GetText();
    text.SetText("");
    isActive = true;
    currentPos = 0;
    timer = Period();
}

void TyperTest::Update() {
    if (!isActive) return;
    timer += Time::Delta() * 100;
    if (timer <= Period()) return;
    timer -= Period();
    // UTF-8 continuation bytes look like 10xxxxxx; passing over them keeps a letter of several
    // bytes whole.
    const auto isRestOfLetter = [&] { return (content[currentPos] & 0xC0) == 0x80; };
    do currentPos++;
    while (currentPos < content.size() && isRestOfLetter());
    GetNode().Get<Text>()->SetText(content.substr(0, currentPos));
    if (currentPos >= content.size()) FinishTyperEffect();
}

void TyperTest::FinishTyperEffect() {
    if (isActive) GetNode().Get<Text>()->SetText(content);
    isActive = false;
}
