/*
 * Counts frames until more than the interval of real time has passed, then divides them by the
 * seconds really gone and starts afresh.
 */
#include "ui/FPS.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/Node.h"
#include "engine/Time.h"
#include "engine/ui/Text.h"

void FPS::Start() { f_LastInterval = Time::Real(); }

void FPS::Update() {
    i_Frames++;
    const double now = Time::Real(), seconds = now - f_LastInterval;
    if (seconds <= double(f_UpdateInterval)) return;
    GetNode().Get<Text>()->SetText(Clock::Text(Clock::Now()) + "\n" + Describe(float(i_Frames / seconds)));
    i_Frames = 0;
    f_LastInterval = now;
}

std::string FPS::Describe(float fps) {
    const char* colour = fps < 30 ? "red" : fps < 50 ? "yellow" : "#00ff00";
    // The lower bound keeps the division finite at 0 frames; 40 fps gives 25.00.
    return fmt::format("<color={}>FPS:{:.2f}\nM S:{:.2f}</color>", colour, fps, 1000 / std::max(fps, 0.00001f));
}
