#pragma once
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/Component.h"
#include "engine/Tween.h"

// Plays clips on a node and what lies below it. In a template:
//
//   Animation={ default="open", playAutomatically=true, clips={
//     open={ { "", "scale", {0, .9}, {.18, 1, "OutBack"} }, { "dim", "alpha", {0, 0}, {.15, 1} } },
//     walk={ pose="walk" } } }                                    -- a pose of the figure on this node
//
// A clip is a list of tracks: child ("" is the node itself, "../x" a neighbour), property, and its values at times,
// each with the easing of the way to it. Properties: position, anchored, move (from where the template has it), scale,
// turn (degrees), alpha, colour, fill, active. `length` is that of the longest track unless it is given. Tracks run
// once unless loop=true, poses are repeated unless once=true.
//
// With festive=true the default clip celebrates something new: it shows its first moment until the player can see the
// node, with no page over it, the camera at rest and all that stands there drawn. It never plays for what a stage opens
// with, for what is put away, or after a minute.
class Animation : public Component {
public:
    template <class V>
    static void Fields(V& v) {
        v("clips", &Animation::clips);
        v("default", &Animation::defaultClip);
        v("playAutomatically", &Animation::playAutomatically);
        v("festive", &Animation::festive);
    }

    // One that is running runs on; an ended one starts over; another one is replaced. Throws for an unknown clip.
    void Play(std::string_view name);
    void Stop() { current = nullptr; }
    void Rewind(std::string_view name);
    bool IsPlaying() const;
    bool Has(std::string_view name) const;
    float Length(std::string_view name) const;
    void SetSpeed(std::string_view name, float speed);
    void SetOverallSpeed(float speed);  // on top of that
    void SetLoop(std::string_view name);

    const std::string& DefaultClip() const { return defaultClip; }
    bool PlaysAutomatically() const { return playAutomatically; }
    void SetPlaysAutomatically(bool on) { playAutomatically = on; }

    const std::string& Pose() const;  // of the figure; empty: none
    double PoseTime() const;          // seconds into it

    void OnEnable() override;
    void OnDisable() override;
    static void StepAll();  // the frame's: writes what the clips say

    static void Celebrate(bool on) { celebrates = on; }  // off while a stage opens: nothing there is new
    static bool IsCelebrating();                         // or something new waits to be seen

protected:
    struct Clip;
    const Clip& Find(std::string_view name) const;
    void Begin(const Clip& clip);
    void Restart(std::string_view name);  // at once, or when it is switched on
    bool playAutomatically = false, festive = false;

private:
    struct ClipSet;
    struct Change {  // of one clip, on this node only
        float speed = 1;
        bool loops = false;
    };
    bool Loops(const Clip& clip) const;
    float Speed() const;
    double Seconds() const;  // into the current clip
    void KeepSeconds(double seconds);
    void Write(const Clip& clip, float seconds);

    Value clips;
    std::string defaultClip;
    mutable std::shared_ptr<const ClipSet> set;
    std::map<const Clip*, Change> changes;
    const Clip* current = nullptr;
    bool ended = false;  // its last values are written
    bool waits = false;  // to be seen
    double newSince = 0;
    double from = 0, since = 0;  // seconds into the clip, and when
    float overallSpeed = 1;
    std::string asked;  // while switched off
    struct Target {
        Ref<Node> node;
        Vec3 home;
    };
    std::map<const void*, Target> targets;  // by track
    static inline std::vector<Animation*> running;
    static inline bool celebrates = true;
};
