#include "ui/GraphicTweens.h"

#include <algorithm>

#include "engine/ui/Text.h"

namespace {
// Where the character of that number begins, or the end.
size_t CharacterAt(const std::string& text, int number) {
    size_t at = 0;
    while (number-- > 0 && at < text.size()) {
        at++;
        while (at < text.size() && (text[at] & 0xC0) == 0x80) at++;
    }
    return at;
}

int Characters(const std::string& text) {
    int count = 0;
    for (const char c : text) count += (c & 0xC0) != 0x80;
    return count;
}
}  // namespace

Tween& TweenText(Text& label, std::string to, float seconds) {
    const int length = std::max(Characters(label.GetText()), Characters(to));
    return Tween::Start(seconds,
                        [&label, from = label.GetText(), to = std::move(to), length](float part) {
                            const int changed = int(float(length) * part);
                            label.SetText(part == 1 ? to
                                                    : to.substr(0, CharacterAt(to, changed)) +
                                                          from.substr(CharacterAt(from, changed)));
                        })
        .SetEase(Ease::Linear)
        .SetTarget(label.GetNode());
}

Tween& TweenAlpha(Graphic& graphic, float to, float seconds) {
    return Tween::Value([&graphic] { return graphic.Alpha(); }, [&graphic](float alpha) { graphic.SetAlpha(alpha); },
                        to, seconds)
        .SetTarget(graphic.GetNode());
}
