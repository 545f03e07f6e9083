#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/Component.h"
#include "engine/Fields.h"
#include "engine/paint/Paint.h"
#include "engine/Vec.h"

struct Model;
class Painter;
class ScenePainter;

// Steam, falling water, sparks and lights, in the scene or on a page (assets/lib/25-effects.lua tells the fields; on a
// page lengths are those of the page).
// Where a particle is follows from its number and the time alone: nothing runs while nobody looks.
class Particles : public Component {
public:
    std::string kind = "steam";
    float rate = 0;  // new ones a second
    int burst = 0;   // so many at once, at the start
    float life = 1, speed = 1, size = 0.1f;
    Value colour;
    Vec3 spread{0};
    bool loop = true, playOnAwake = true;
    std::string picture = "looks/puff";  // on a page
    FIELDS(Particles, kind, rate, burst, life, speed, size, colour, spread, loop, playOnAwake, picture)

    void Play();  // from the start
    void Pause();
    void GoOnFrom(const Particles& other) { playing = other.playing, started = other.started, seed = other.seed; }
    void Stop() { playing = false; }
    bool IsPlaying() const;
    void SetMesh(std::shared_ptr<const Model> model) { source = std::move(model); }  // they start on its surface

    void OnEnable() override;
    void OnDisable() override { std::erase(running, this); }

    static const std::vector<Particles*>& Running() { return running; }
    static void AddAll(ScenePainter& painter, Vec3 towardsEye);  // those of the scene
    // On a page: in the node's own space. `painting` changes when all pictures must be painted anew.
    const PaintMesh& Flat(Painter& painter, int64_t painting);

private:
    struct Particle {
        Vec3 place;
        float age, size, alpha;  // age 0..1
        Vec4 colour;
    };
    double Elapsed() const;
    void Collect(float gravity);  // into `found`

    bool playing = false, paused = false;
    double started = 0, held = 0;
    int seed = 0;  // another one for every start
    std::vector<Vec4> colours;
    std::shared_ptr<const Model> source;
    PaintMesh single, mesh;  // the picture of one particle, that of all
    int64_t painted = -1;
    static inline std::vector<Particles*> running;
    static inline std::vector<Particle> found;
};
