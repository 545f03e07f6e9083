/*
 * Reads a track's table into plain numbers once, with defaults for what it leaves out, so that
 * voices need not look anything up.
 */
#include "engine/sound/Timbre.h"

// The noise gain defaults to 1 only if the track has a `noise` entry; otherwise it is 0, and Voice
// skips the noise.
Timbre::Timbre(const Value& track)
    : noise{track["noise"][0].Float(1000), track["noise"][1].Float(1), track["noise"][2].Float(track["noise"] ? 1 : 0),
            track["noise"][3].Float(0.1f)},
      attack(track["attack"].Float()),
      release(track["release"].Float()),
      bend(track["bend"][0].Float()),
      bendTime(track["bend"][1].Float(0.05f)),
      vibrato(track["vibrato"][0].Float()),
      vibratoRate(track["vibrato"][1].Float(5)),
      gain(track["gain"].Float(1)),
      pan(track["pan"].Float()),
      room(track["room"].Float(1)) {
    for (const Value& partial : track["partials"].List())
        partials.push_back({partial[0].Float(1), partial[1].Float(1), partial[2].Float(1), partial[3].Float()});
}
