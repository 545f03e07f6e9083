#pragma once
#include <cstddef>
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <thread>

// The system's sound card. A sound server may come late, end and come back, or hang: a thread of the card's own deals
// with it, so that nobody else waits, and looks for a lost one every few seconds.
class SoundCard {
public:
    // Writes the next frames of two samples, on yet another thread; false: all is silent, and the card may sleep.
    using Fill = std::function<bool(int16_t* samples, size_t frames)>;
    SoundCard(int rate, Fill fill);
    ~SoundCard();  // lets it end in silence, for a second at most
    SoundCard(const SoundCard&) = delete;

    void SetAwake(bool awake);  // it goes to sleep when it is silent
    std::string Fault() const;  // why nothing can be heard; empty: it can

private:
    struct Line;
    std::shared_ptr<Line> line;  // the thread has it, too: one that hangs is left behind
    std::thread thread;
};
