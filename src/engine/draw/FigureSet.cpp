/*
 * Builds figures out of ellipsoids from a table and works out their movements in advance. The
 * constructor reads the parts first, then turns each clip's keys into one matrix per part for 32
 * moments of a round. A part's index ties everything together: parents, clip frames and looks all
 * refer to it. MakeLook picks the parts one figure wears and gives each a colour, leaving the set
 * as it is.
 */
#include "engine/draw/FigureSet.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "engine/Colour.h"
#include "engine/draw/Model.h"

namespace {
// The course of one part over a clip: keys joined by smooth steps, the last one with the first.
class Track {
public:
    // Keys stay in the order they come, and At counts on rising times.
    void Add(float time, Vec3 value) { keys.push_back({time, value}); }

    Vec3 At(float time) const {
        if (keys.empty()) return Vec3(0);
        // A time before the first key belongs to the stretch from the last key round to the first.
        // With keys at 0.2 and 0.7, time 0.1 counts as 1.1 between 0.7 and 1.2: t is 0.8, smoothed
        // to 0.896.
        size_t before = keys.size() - 1;
        for (size_t i = 0; i < keys.size(); i++)
            if (keys[i].time <= time + 1e-6f) before = i;
        const Key &from = keys[before], &to = keys[(before + 1) % keys.size()];
        const float end = to.time <= from.time ? to.time + 1 : to.time;
        const float now = time < from.time ? time + 1 : time;
        const float t = (now - from.time) / (end - from.time);
        return glm::mix(from.value, to.value, t * t * (3 - 2 * t));
    }

private:
    struct Key {
        float time;
        Vec3 value;
    };
    std::vector<Key> keys;
};

// One number for the shader: 1 is a person's face, 2 to 3 an animal's eyes with their distance; each coat adds 4.
float PaintOf(const Value& ball) {
    // A coat's number is its place in this list, so a new order changes what the shader gets.
    // Spots are 3 and add 12; with eyes of 0.5 that makes 14.5.
    static constexpr std::array<std::string_view, 9> coats{"",       "stripes", "bands", "spots", "patches",
                                                           "saddle", "mask",    "fan",   "scales"};
    const auto coat = std::find(coats.begin(), coats.end(), ball["coat"].Text());
    if (coat == coats.end()) throw std::runtime_error("no coat " + ball["coat"].Text());
    const float eyes = ball["eyes"].Float();
    return 4 * float(coat - coats.begin()) + (eyes > 0 ? 2 + eyes : bool(ball["face"]) ? 1.f : 0.f);
}
}  // namespace

const std::vector<Mat4>& FigureClip::At(double phase) const {
    // This also works for negative phases: -0.25 becomes 0.75, frame 24. The remainder catches a
    // tiny negative phase whose share rounds up to 1, which would be frame 32.
    return frames[size_t((phase - std::floor(phase)) * frameCount) % frameCount];
}

FigureSet::FigureSet(const Value& description) : body(description["body"].ToVec3({0.25f, 0.20f, 0.62f})) {
    for (const Value& part : description["figure"].List()) AddPart(part);
    for (const auto& [name, clip] : description["clips"].Names()) clips.emplace(name, MakeClip(clip));
    if (!Clip("idle")) throw std::runtime_error("figures need a clip idle");
}

void FigureSet::AddPart(const Value& description) {
    Part part;
    part.name = description[0].Text();
    part.slot = description["slot"].Text("skin");
    part.when = description["when"].Text();
    part.bare = bool(description["bare"]);
    part.pivot = description["at"].ToVec3();
    // Only parts already added can be found, so a parent must be listed before its children;
    // without a match the part hangs on the root.
    const auto parent = std::find_if(parts.begin(), parts.end(),
                                     [&](const Part& other) { return other.name == description[1].Text(); });
    part.parent = parent == parts.end() ? -1 : int(parent - parts.begin());
    for (const Value& ball : description.List()) {
        if (!ball.IsTable()) continue;
        const Vec3 radii = ball.ToVec3();
        Ellipsoid ellipsoid;
        // The given place is the ball's lowest point before it is turned: at height 0.1 with a
        // radius of 0.2 the centre lies at 0.3, and the turn goes around that centre.
        ellipsoid.place = glm::translate(Mat4(1), ball["at"].ToVec3() + Vec3(0, radii.y, 0)) *
                          glm::mat4_cast(RotationOf(ball["rot"].ToVec3())) * glm::scale(Mat4(1), radii);
        ellipsoid.hasOwnColour = ball["col"].IsText();
        ellipsoid.colour = ellipsoid.hasOwnColour ? SolidColour(ball["col"].Text()) : Vec3(1);
        ellipsoid.low = ball["lo"].Float(-2);
        ellipsoid.high = ball["hi"].Float(2);
        ellipsoid.paint = PaintOf(ball);
        // Eyes without a coat pass 1 as well; a person's face does not.
        hasCoats |= ellipsoid.paint > 1;
        ellipsoid.second = ball["col2"] ? SolidColour(ball["col2"].Text()) : Vec3(0);
        ellipsoid.isDetail = bool(ball["near"]);
        ellipsoid.extent = std::max({radii.x * radii.y, radii.y * radii.z, radii.z * radii.x});
        part.ellipsoids.push_back(ellipsoid);
    }
    parts.push_back(std::move(part));
}

FigureClip FigureSet::MakeClip(const Value& description) const {
    std::map<std::string, Track, std::less<>> tracks;
    for (const Value& key : description.List())
        for (const auto& [part, value] : key.Names()) tracks[part].Add(key[0].Float(), value.ToVec3());

    FigureClip clip{description["len"].Float(1), {}};
    for (int frame = 0; frame < FigureClip::frameCount; frame++) {
        const float time = float(frame) / FigureClip::frameCount;
        const Mat4 root =
            glm::translate(Mat4(1), tracks["move"].At(time)) * glm::mat4_cast(RotationOf(tracks["lean"].At(time)));
        std::vector<Mat4>& places = clip.frames[size_t(frame)];
        // Each part adds one matrix, so a parent's is there before its child asks. The product is
        // finished before push_back can move the storage that parent refers to.
        for (const Part& part : parts) {
            const Mat4& parent = part.parent < 0 ? root : places[size_t(part.parent)];
            // A part without keys gets an empty track here, which means no turn.
            places.push_back(glm::translate(parent, part.pivot) *
                             glm::mat4_cast(RotationOf(tracks[part.name].At(time))));
        }
    }
    return clip;
}

const FigureClip* FigureSet::Clip(std::string_view name) const {
    const auto found = clips.find(name);
    return found == clips.end() ? nullptr : &found->second;
}

FigureLook FigureSet::MakeLook(const Value& description) const {
    const Vec3 skin = SolidColour(description["skin"].Text("#ffd9b8"));
    const auto colour = [&](const char* name, Vec3 fallback) {
        return description[name] ? SolidColour(description[name].Text()) : fallback;
    };
    const std::map<std::string, Vec3, std::less<>> slots{
        {"skin", skin},
        {"hair", colour("hairColour", Vec3(0.35f, 0.23f, 0.18f))},
        {"top", colour("top", skin)},
        {"cloth", colour("cloth", Vec3(1))},
        {"cloth2", colour("cloth2", Vec3(1))},
    };
    FigureLook look;
    // The look only points to this set, which must outlive it.
    look.set = this;
    for (size_t i = 0; i < parts.size(); i++) {
        const Part& part = parts[i];
        const bool isWorn = part.when.empty() || part.when == description["hair"].Text() ||
                            part.when == description["wear"].Text() || part.when == description["hat"].Text();
        // Parts without ellipsoids serve only as joints for others.
        if (part.ellipsoids.empty() || !isWorn || (part.bare && !description["hat"].Text().empty())) continue;
        const auto slot = slots.find(part.slot);
        look.parts.push_back({i, slot == slots.end() ? skin : slot->second});
    }
    return look;
}
