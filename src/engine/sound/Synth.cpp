/*
 * Turns a description into samples, one block of 32 frames at a time. The constructor flattens the
 * notes of the tracks into one list in order of time; RenderBlock starts a Voice for each note
 * that is due, sums the voices, adds the reverb and leaves the result in `ready`. The member
 * Render hands that out in whatever portions are asked for, and the static one collects a whole
 * sound.
 */
#include "engine/sound/Synth.h"

#include <algorithm>
#include <cmath>

namespace {
constexpr float blocksPerSecond = float(SoundBlock::rate) / SoundBlock::frames;
constexpr int stillAfter = 60;   // blocks: longer than the longest way through the reverb
constexpr int mostSeconds = 30;  // of a sound that plays once

int16_t Sample(float value) { return int16_t(std::lrint(std::clamp(value, -1.f, 1.f) * 32767)); }
}  // namespace

Synth::Synth(const Value& description)
    : reverb(description["reverb"][0].Float(1)),
      gain(description["gain"].Float(1)),
      reverbGain(description["reverb"][1].Float()),
      loopBlocks(int(description["loop"].Float() * blocksPerSecond)) {
    for (const Value& track : description["tracks"].List()) {
        // Notes and voices keep pointers to these timbres, and a deque does not move its elements
        // when it grows at the end.
        const Timbre& timbre = timbres.emplace_back(track);
        for (const Value& note : track["notes"].List())
            notes.push_back({int(std::lrint(note[0].Float() * blocksPerSecond)), &timbre, note[1].Float(69),
                             note[2].Float(), note[3].Float(1)});
    }
    std::stable_sort(notes.begin(), notes.end(), [](const Note& a, const Note& b) { return a.block < b.block; });
}

void Synth::RenderBlock() {
    // Voices are left alone here, so they ring on over the seam. A loop of 2 seconds has blocks 0
    // to 1999, and a note set at 2000 or later does not start.
    if (loopBlocks > 0 && block == loopBlocks) {
        block = 0;
        nextNote = 0;
    }
    for (; nextNote < notes.size() && notes[nextNote].block <= block; nextNote++) {
        const Note& note = notes[nextNote];
        voices.emplace_back(*note.timbre, note.pitch, note.length, note.loudness, started++ * 2654435761u);
    }
    SoundBlock sound, room;
    // The predicate does the rendering, too: it is applied once to each voice, which adds its
    // block and is dropped when it reports its end.
    std::erase_if(voices, [&](Voice& voice) { return !voice.Render(sound, room); });
    if (reverbGain > 0) {
        for (auto* side : {room.left, room.right})
            for (int i = 0; i < SoundBlock::frames / SoundBlock::lanes; i++) side[i] *= reverbGain;
        reverb.Render(room, sound);
    }
    bool quiet = true;
    for (int i = 0; i < SoundBlock::frames; i++) {
        ready[i * 2] = Sample(sound.left[i / SoundBlock::lanes][i % SoundBlock::lanes] * gain);
        ready[i * 2 + 1] = Sample(sound.right[i / SoundBlock::lanes][i % SoundBlock::lanes] * gain);
        quiet = quiet && std::abs(ready[i * 2]) < 4 && std::abs(ready[i * 2 + 1]) < 4;
    }
    // Counts quiet blocks in a row, and only after the last note has started and the voices are
    // gone; one louder block sets it back to 0.
    quietBlocks = quiet && voices.empty() && nextNote == notes.size() ? quietBlocks + 1 : 0;
    block++;
    taken = 0;
}

void Synth::Render(int16_t* samples, size_t frames) {
    while (frames > 0) {
        if (taken == SoundBlock::frames) RenderBlock();
        const size_t count = std::min(frames, SoundBlock::frames - taken);
        samples = std::copy_n(ready + taken * 2, count * 2, samples);
        taken += count;
        frames -= count;
    }
}

bool Synth::IsStill() const { return loopBlocks <= 0 && quietBlocks > stillAfter; }

std::vector<int16_t> Synth::Render(const Value& description) {
    Synth synth(description);
    const int blocks = synth.loopBlocks > 0 ? synth.loopBlocks : int(mostSeconds * blocksPerSecond);
    std::vector<int16_t> samples;
    for (int i = 0; i < blocks && !synth.IsStill(); i++) {
        samples.resize(samples.size() + SoundBlock::frames * 2);
        synth.Render(&samples[samples.size() - SoundBlock::frames * 2], SoundBlock::frames);
    }
    // Cuts off the quiet tail: 61 quiet blocks are 61 * 32 * 2 = 3904 samples.
    if (synth.IsStill()) samples.resize(samples.size() - size_t(synth.quietBlocks) * SoundBlock::frames * 2);
    return samples;
}
