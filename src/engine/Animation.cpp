/*
 * Reads clips from templates and writes their values onto nodes frame by frame. A ClipSet is
 * parsed once from its table and shared; an Animation holds what is its own: the current clip, its
 * clock, its changes of speed and looping, and the nodes its tracks write to. Play leads through
 * Restart to Begin, or just leaves a name for OnEnable while the component isn't running. StepAll
 * then turns each clock into seconds within the clip and writes the tracks. A clip without tracks
 * writes nothing and only shows through Pose and PoseTime.
 */
#include "engine/Animation.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>
#include <utility>

#include "engine/Camera.h"
#include "engine/Colour.h"
#include "engine/Figure.h"
#include "engine/Log.h"
#include "engine/Node.h"
#include "engine/SceneDrawer.h"
#include "engine/Time.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/EventSystem.h"
#include "engine/ui/Image.h"

namespace {
// Throws for an unknown name, so a misspelt easing shows when the clips are read and not in the
// middle of playing.
Ease EaseNamed(const std::string& name) {
    static const std::map<std::string, Ease> eases = {{"Linear", Ease::Linear},   {"InSine", Ease::InSine},
                                                      {"OutSine", Ease::OutSine}, {"InOutSine", Ease::InOutSine},
                                                      {"InBack", Ease::InBack},   {"OutBack", Ease::OutBack},
                                                      {"OutQuad", Ease::OutQuad}};
    const auto found = eases.find(name);
    if (found == eases.end()) throw std::invalid_argument("there is no easing " + name);
    return found->second;
}

// A CanvasGroup goes before a Graphic on the same node; with neither, nothing happens.
void SetAlpha(Node& node, float alpha) {
    if (CanvasGroup* group = node.Get<CanvasGroup>())
        group->SetAlpha(alpha);
    else if (Graphic* graphic = node.Get<Graphic>())
        graphic->SetAlpha(alpha);
}

using Writer = void (*)(Node& node, const Vec4& value, Vec3 home);
// Only "move" uses home. "anchored", "colour" and "fill" need a node that has the Rect, Graphic or
// Image they write to.
Writer WriterOf(const std::string& property) {
    static const std::map<std::string, Writer> writers = {
        {"position", [](Node& node, const Vec4& value, Vec3) { node.SetLocalPosition(Vec3(value)); }},
        {"move", [](Node& node, const Vec4& value, Vec3 home) { node.SetLocalPosition(home + Vec3(value)); }},
        {"anchored", [](Node& node, const Vec4& value, Vec3) { node.Rect()->SetAnchoredPosition(Vec2(value)); }},
        {"scale", [](Node& node, const Vec4& value, Vec3) { node.SetLocalScale(Vec3(value)); }},
        {"turn",
         [](Node& node, const Vec4& value, Vec3) {
             node.SetLocalEulers({0, 0, value.x});
         }},
        {"alpha", [](Node& node, const Vec4& value, Vec3) { SetAlpha(node, value.x); }},
        {"colour", [](Node& node, const Vec4& value, Vec3) { node.Get<Graphic>()->SetColour(value); }},
        {"fill", [](Node& node, const Vec4& value, Vec3) { node.Get<Image>()->SetFillAmount(value.x); }},
        {"active", [](Node& node, const Vec4& value, Vec3) { node.SetActive(value.x != 0); }},
    };
    const auto found = writers.find(property);
    if (found == writers.end()) throw std::invalid_argument("a clip can't change " + property);
    return found->second;
}

constexpr double patience = 60;  // seconds; then others have seen it

// Compares with the place at the previous call, so it has to be called once a frame: at 1/60 s the
// camera may have moved 0.05 and still counts as resting.
bool IsCameraAtRest() {
    constexpr float slow = 3;  // a second
    static Vec3 last(0);
    const Camera* camera = Camera::Main();
    if (!camera) return false;
    const Vec3 place = camera->GetNode().Position(), before = std::exchange(last, place);
    return glm::distance(before, place) <= slow * Time::Delta();
}

// Uses the main camera untested; StepAll asks only once IsCameraAtRest has found one.
bool IsInSight(const Node& node) {
    const Vec2 pixel = Camera::Main()->WorldToScreenPoint(node.Position()), screen = Camera::ScreenSize();
    return pixel.x > 0 && pixel.y > 0 && pixel.x < screen.x && pixel.y < screen.y &&
           !EventSystem::IsOverInterface(pixel);
}

// A single number fills x, y and z: .9 becomes (.9, .9, .9, 0), which scales evenly, while turn,
// alpha and fill read just x. For "active", true becomes 1.
Vec4 NumbersOf(const Value& value) {
    Vec4 colour;
    if (ParseColour(value.Text(), colour)) return colour;
    if (value.IsTable()) return value.ToVec4(Vec4(0));
    const float number = value.IsNumber() ? value.Float() : float(value.Bool());
    return {Vec3(number), 0};
}

struct Key {
    float time;
    Vec4 value;
    Ease ease;
};
struct Track {
    std::string path;
    Writer write;
    std::vector<Key> keys;

    // Written as path, property, then keys of time, value and easing; a key without an easing gets
    // Linear.
    explicit Track(const Value& written) : path(written[0].Text()), write(WriterOf(written[1].Text())) {
        for (size_t i = 2; i < written.Size(); i++)
            keys.push_back({written[i][0].Float(), NumbersOf(written[i][1]), EaseNamed(written[i][2].Text("Linear"))});
        // At and the length of a clip both rely on there being at least one key.
        if (keys.empty()) throw std::invalid_argument("a track has no values");
    }
    // Looks for the first key later than time. Before the first key its value holds, after the
    // last one the last value does. With .9 at 0 and 1 at .18, time .09 is half the way, bent by
    // the easing of the later key. Of two keys at the same time the second wins, which makes a
    // jump without dividing by zero.
    Vec4 At(float time) const {
        const auto next = std::find_if(keys.begin(), keys.end(), [&](const Key& key) { return key.time > time; });
        if (next == keys.begin()) return next->value;
        if (next == keys.end()) return next[-1].value;
        return glm::mix(next[-1].value, next->value,
                        Eased(next->ease, (time - next[-1].time) / (next->time - next[-1].time)));
    }
};
}  // namespace

struct Animation::Clip {
    std::string pose;
    float length = 0;
    bool loops = false;
    std::vector<Track> tracks;

    explicit Clip(const Value& written) : pose(written["pose"].Text()) {
        for (const Value& track : written.List())
            length = std::max(length, tracks.emplace_back(track).keys.back().time);
        // Without a written length a pose gets 1 second. The last key of a track is taken as its
        // latest, so keys have to be in order of time.
        length = written["length"].Float(tracks.empty() ? 1 : length);
        loops = tracks.empty() ? !written["once"].Bool() : written["loop"].Bool();
    }
};

// The clips of a template, read once for all its copies.
struct Animation::ClipSet {
    Value written;
    std::map<std::string, Clip, std::less<>> clips;

    static std::shared_ptr<const ClipSet> Of(const Value& written) {
        // Weak, so that a set goes when the last Animation holding it does; the expired entries
        // are swept at the next call.
        static std::vector<std::weak_ptr<const ClipSet>> known;
        std::erase_if(known, [](const auto& set) { return set.expired(); });
        for (const auto& set : known)
            if (const auto alive = set.lock(); alive->written.IsSameTable(written)) return alive;
        auto made = std::make_shared<ClipSet>();
        // Kept for later calls to compare with: the same table means the same set.
        made->written = written;
        for (const auto& [name, clip] : written.Names()) made->clips.emplace(name, Clip(clip));
        known.push_back(made);
        return made;
    }
};

bool Animation::Has(std::string_view name) const {
    if (!set) set = ClipSet::Of(clips);
    return set->clips.contains(name);
}

const Animation::Clip& Animation::Find(std::string_view name) const {
    if (!set) set = ClipSet::Of(clips);
    const auto found = set->clips.find(name);
    if (found == set->clips.end())
        throw std::out_of_range(GetNode().Path() + ": there is no clip " + std::string(name));
    return found->second;
}

float Animation::Length(std::string_view name) const { return Find(name).length; }

// Starts over if another clip is current, if this one has ended, or if the component isn't
// running; then the name has to be kept for OnEnable.
void Animation::Play(std::string_view name) {
    const Clip& clip = Find(name);
    if (!IsRunning() || current != &clip || !IsPlaying()) Restart(name);
}

// An unknown name throws even while switched off. Of several names asked for in that time, the
// last one counts.
void Animation::Restart(std::string_view name) {
    const Clip& clip = Find(name);
    if (IsRunning())
        Begin(clip);
    else
        asked = name;
}

// The first values are written at once instead of at the next StepAll, so the node doesn't keep
// its old look until then.
void Animation::Begin(const Clip& clip) {
    current = &clip;
    ended = false;
    KeepSeconds(0);
    if (!clip.tracks.empty()) Write(clip, 0);
}

// Puts the nodes at the start of the clip without making it the current one.
void Animation::Rewind(std::string_view name) {
    const Clip& clip = Find(name);
    if (current == &clip) KeepSeconds(0);
    Write(clip, 0);
}

bool Animation::Loops(const Clip& clip) const {
    const auto change = changes.find(&clip);
    return clip.loops || (change != changes.end() && change->second.loops);
}

// Both speeds multiply: 2 overall and .5 for the clip give 1.
float Animation::Speed() const {
    const auto change = changes.find(current);
    return overallSpeed * (change == changes.end() ? 1 : change->second.speed);
}

// The clock isn't counted up but worked out: .4 kept, then half a second at speed 2, gives 1.4.
double Animation::Seconds() const { return from + (Time::Exact() - since) * Speed(); }
void Animation::KeepSeconds(double seconds) {
    from = seconds;
    since = Time::Exact();
}

void Animation::SetSpeed(std::string_view name, float speed) {
    const Clip& clip = Find(name);
    // Settles the time so far at the old speed. Otherwise a clip 1 second in would jump to 2 when
    // its speed is doubled.
    if (current == &clip) KeepSeconds(Seconds());
    changes[&clip].speed = speed;
}

void Animation::SetOverallSpeed(float speed) {
    KeepSeconds(Seconds());
    overallSpeed = speed;
}

void Animation::SetLoop(std::string_view name) { changes[&Find(name)].loops = true; }

// Goes by the clock and not by ended, so it can turn false before StepAll has written the last
// values.
bool Animation::IsPlaying() const { return current && (Loops(*current) || Seconds() < current->length); }

const std::string& Animation::Pose() const {
    static const std::string none;
    return current ? current->pose : none;
}

// Goes on growing for a loop, without wrapping at the length; a clip that runs once stays at its
// end.
double Animation::PoseTime() const {
    if (!current) return 0;
    return Loops(*current) ? Seconds() : std::min<double>(Seconds(), current->length);
}

void Animation::OnEnable() {
    running.push_back(this);
    // A clip asked for while off goes before the default one. With neither, the current clip goes
    // on from where OnDisable left it, and the time in between doesn't count.
    if (!asked.empty())
        Begin(Find(std::exchange(asked, {})));
    else if ((playAutomatically || (festive && celebrates)) && !defaultClip.empty())
        Begin(Find(defaultClip));
    else
        since = Time::Exact();
    waits = festive && celebrates;
    newSince = Time::Exact();
}

void Animation::OnDisable() {
    std::erase(running, this);
    // Saved here because the clock would otherwise run on while the component is off.
    if (current) from = Seconds();
}

// A track finds its node at the first write and remembers it, together with the place it had then.
// "move" adds to that home each time, so its values don't pile up. A child that isn't found is
// skipped and looked for again at the next write.
void Animation::Write(const Clip& clip, float seconds) {
    for (const Track& track : clip.tracks) {
        // The address of a track can serve as key because this Animation holds the shared set and
        // so keeps its tracks alive.
        Target& target = targets[&track];
        if (!target.node) {
            target.node = track.path.empty() ? &GetNode() : GetNode().Find(track.path);
            if (!target.node) continue;
            target.home = target.node->LocalPosition();
        }
        track.write(*target.node, track.At(seconds), target.home);
    }
}

bool Animation::IsCelebrating() {
    return std::ranges::any_of(running, [](const Animation* animation) {
        // StepAll doesn't set ended for a loop or for a clip without tracks, so a festive one of
        // these counts as long as it is current and running.
        return animation->festive && animation->current && !animation->ended;
    });
}

void Animation::StepAll() {
    // The camera is asked first, so its last place is updated each frame, even while the scene
    // isn't complete.
    const bool isReady = IsCameraAtRest() && SceneDrawer::IsComplete();
    // By index, with the size read anew each time, which stays valid if the list changes during a
    // write.
    for (size_t i = 0; i < running.size(); i++) {
        Animation& animation = *running[i];
        const Clip* clip = animation.current;
        if (!clip || clip->tracks.empty() || animation.ended) continue;
        if (animation.waits) {
            if (Time::Exact() <= animation.newSince) continue;  // not drawn yet
            const bool isOld =
                Time::Exact() - animation.newSince > patience || animation.GetNode().Position().y < Node::parkedBelow;
            // While it waits the clock is held at 0, so it starts from its first moment once seen.
            // An old one is set to its end, and the next frame writes its last values.
            animation.KeepSeconds(isOld ? clip->length : 0);
            animation.waits = !isOld && (!isReady || !IsInSight(animation.GetNode()));
            // Cheered for only when it was really seen, not when it was too old or parked.
            if (!isOld && !animation.waits) Figure::CheerFor(animation.GetNode().Position());
            continue;
        }
        // A loop wraps: 2.5 seconds into a clip of length 1 are written as .5. Other clips are
        // written once more at or past their end, where At gives the last values, and are then
        // skipped.
        double seconds = animation.Seconds();
        if (animation.Loops(*clip))
            seconds = std::fmod(seconds, clip->length);
        else
            animation.ended = seconds >= clip->length;
        Guarded([&] { return animation.GetNode().Path() + ": a clip"; },
                [&] { animation.Write(*clip, float(seconds)); });
    }
}
