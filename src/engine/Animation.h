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
//     open={ length=.18, tracks={ { "", "scale", {0, .9}, {.18, 1, "OutBack"} }, { "dim", "alpha", {0, 0}, {.15, 1} } }
//     }, walk={ pose="walk" } } }                      -- a pose of the figure on this node
//
// A track names a child, a property and its values at times: position, anchored, scale, turn (degrees), alpha, fill,
// active. A clip loops unless it says once=true; one with tracks and a length plays once unless it says loop=true.
class Animation : public Component {
public:
    Value clips;
    std::string defaultClip;
    bool playAutomatically = false;
    template <class V>
    static void Fields(V& v) {
        v("clips", &Animation::clips);
        v("default", &Animation::defaultClip);
        v("playAutomatically", &Animation::playAutomatically);
    }

    // One that is running runs on; an ended one starts over; another one is replaced. Throws for an unknown clip.
    void Play(std::string_view name);
    void Stop() { current = nullptr; }
    void Rewind(std::string_view name);
    bool IsPlaying() const;
    float Length(std::string_view name) const { return Find(name).length; }
    void SetSpeed(std::string_view name, float speed);
    void SetLoop(std::string_view name) { Find(name).loops = true; }

    const std::string& Pose() const;  // of the figure; empty: none
    float PoseTime() const;           // seconds into it

    void OnEnable() override;
    void OnDisable() override;
    static void StepAll();  // the frame's: writes what the clips say

protected:
    struct Key {
        float time;
        Vec3 value;
        Ease ease;
    };
    struct Track {
        std::string path, property;
        std::vector<Key> keys;
        Ref<Node> node;
    };
    struct Clip {
        std::string name, pose;
        float length = 1, speed = 1;
        bool loops = true;
        std::vector<Track> tracks;
    };
    Clip& Find(std::string_view name) const;
    void Begin(Clip& clip);
    void Write(Clip& clip, float time) const;
    float TimeIn(const Clip& clip) const;

    Clip* current = nullptr;
    double started = 0;
    std::string asked;  // while switched off

private:
    void Read() const;
    static void Apply(Track& track, Vec3 value);
    mutable std::map<std::string, std::unique_ptr<Clip>, std::less<>> known;
    static inline std::vector<Animation*> running;
};

// Plays states: asked for the one it is in, it starts it over. Disabled, it writes nothing and keeps the pose reached.
class Animator : public Animation {
public:
    template <class V>
    static void Fields(V& v) {
        Animation::Fields(v);
    }
    void Play(std::string_view state);
    void SetSpeed(float speed);
};
