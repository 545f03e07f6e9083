/*
 * Works out particles afresh from the elapsed time and a seed, so nothing is stored for a particle
 * between frames. Play sets the start and the seed, and Collect fills the shared list found with
 * whatever is alive now. AddAll turns that list into quads for the scene, Flat into a mesh for the
 * interface. Both must use the list before the next Collect, which clears it.
 */
#include "engine/Particles.h"

#include <algorithm>
#include <cmath>

#include "engine/App.h"
#include "engine/Chance.h"
#include "engine/Colour.h"
#include "engine/draw/Model.h"
#include "engine/draw/ScenePainter.h"
#include "engine/Figure.h"
#include "engine/Log.h"
#include "engine/Node.h"
#include "engine/paint/Painter.h"
#include "engine/Time.h"

namespace {
constexpr float inFront = 0.7f;                          // a cloud hides whoever stands in it, stars are seen
constexpr float sceneGravity = 3.2f, pageGravity = 320;  // units a second, each second

// The same number for the same particle, 0..1.
float Chance01(int particle, int purpose) {
    uint32_t x = uint32_t(particle) * 747796405u + uint32_t(purpose) * 2891336453u + 1;
    // The top four bits choose a shift of 4 to 19, within the width of x; unsigned products may
    // overflow and simply wrap.
    x = ((x >> ((x >> 28) + 4)) ^ x) * 277803737u;
    return float((x >> 22 ^ x) & 0xFFFF) / 65535.0f;
}

SoftQuad::Kind QuadOf(std::string_view kind) {
    using enum SoftQuad::Kind;
    static constexpr std::pair<std::string_view, SoftQuad::Kind> quads[] = {
        {"water", Streak}, {"glow", Glow}, {"stars", Star}, {"paper", Paper}};
    const auto own = std::ranges::find(quads, kind, &std::pair<std::string_view, SoftQuad::Kind>::first);
    // Kinds without a row, such as "cloud", "steam" or "sparks", are drawn as puffs.
    return own == std::end(quads) ? Puff : own->second;
}
}  // namespace

void Particles::OnEnable() {
    running.push_back(this);
    if (playOnAwake) Play();
}

void Particles::Play() {
    playing = true;
    paused = false;
    started = Time::Exact();
    // A new seed makes each start look different. It stays near a million at most, which leaves
    // ample room in an int for seed + number.
    seed = Chance::Looks().Int(0, 1 << 20);
}

void Particles::Pause() {
    // Must come before paused is set, since Elapsed answers with held from then on. A second Pause
    // therefore changes nothing.
    held = Elapsed();
    paused = true;
}

double Particles::Elapsed() const { return paused ? held : Time::Exact() - started; }
// A burst is over after one life. With a rate, particles are born for one life and the last of
// them needs another: life 2 ends at 4 seconds.
bool Particles::IsPlaying() const { return playing && (loop || Elapsed() < life * (rate > 0 ? 2 : 1)); }

void Particles::Collect(float gravity) {
    found.clear();
    if (!IsPlaying() || life <= 0) return;
    // The colours are parsed once and kept; a single text counts as a list of one.
    if (colours.empty()) {
        for (const Value& entry : colour.IsText() ? std::vector{colour} : colour.List())
            ParseColour(entry.Text(), colours.emplace_back(1));
        if (colours.empty()) colours.emplace_back(1);
    }
    const double elapsed = Elapsed();
    const auto add = [&](int number, float seconds) {
        const float age = seconds / life;
        // Drops particles not yet born or already over, which the rounded bounds below can let
        // through.
        if (age < 0 || age >= 1) return;
        // Depends on seed and number alone, so a particle keeps its place and path from frame to
        // frame. Each use has its own purpose number, or the values would move together.
        const auto chance = [&](int purpose) { return Chance01(seed + number, purpose); };
        const Vec3 around(chance(1) * 2 - 1, chance(2) * 2 - 1, chance(3) * 2 - 1);
        // Fades in over the first quarter of its life and out over the last: age 0.1 gives 0.4,
        // the middle half gives 1.
        Particle one{spread * around, age, size, std::min(1.0f, 4 * std::min(age, 1 - age)),
                     colours[size_t(number) % colours.size()]};
        if (source && !source->relief.corners.empty()) {
            const std::vector<Vec3>& corners = source->relief.corners;
            // The chance can be exactly 1, hence the size less one: 8 corners give indexes 0 to 7.
            one.place += GetNode().Rotation() * corners[size_t(chance(7) * float(corners.size() - 1))];
        }
        if (kind == "water") {
            one.place.y -= speed * seconds;
        } else if (kind == "sparks" || kind == "stars" || kind == "paper") {
            const float turn = 6.283f * chance(4), out = speed * (0.25f + 0.35f * chance(5));
            one.place += Vec3(std::cos(turn) * out, speed * (0.6f + 0.4f * chance(6)), std::sin(turn) * out) * seconds;
            one.place.y -= gravity * seconds * seconds;
            // Replaces the fade above: full from the start, fading over the last third.
            one.alpha = std::min(1.0f, 3 * (1 - age));
        } else {
            // The number shifts the sway, so neighbours don't swing in step.
            one.place += Vec3(0.12f * std::sin(2 * seconds + float(number)), speed * seconds, 0);
            one.size *= kind == "steam" ? 0.6f + age : 1;
        }
        found.push_back(one);
    };
    // Later rounds get new numbers and so new places. With burst 5, life 2 and 4.5 seconds gone,
    // two rounds are over: numbers 10 to 14 are 0.5 seconds old.
    const int rounds = burst > 0 && loop ? int(elapsed / life) : 0;
    for (int i = 0; i < burst; i++) add(rounds * burst + i, float(elapsed - rounds * double(life)));
    if (rate <= 0) return;
    // Particle n is born at n / rate. With rate 10, life 2 and 5 seconds gone, a loop tries 30 to
    // 50, and 30 is dropped at age 1. Without a loop births stop at life * rate, here 20.
    const int last = int((loop ? elapsed : std::min(elapsed, double(life))) * rate),
              first = std::max(0, int((elapsed - life) * rate));
    for (int number = first; number <= last; number++) add(number, float(elapsed - number / double(rate)));
}

void Particles::AddAll(ScenePainter& painter, Vec3 towardsEye) {
    for (Particles* particles : running) {
        // Interface nodes are left out here; Flat serves them.
        if (particles->GetNode().Rect()) continue;
        Vec3 place = particles->GetNode().Position();
        if (place.y < Node::parkedBelow) continue;
        if (const Figure* figure = particles->GetNode().GetInParents<Figure>()) place += figure->aside;
        const std::string& kind = particles->kind;
        if (kind == "cloud" || kind == "stars") place += towardsEye * inFront;
        // The x scale stands for all axes, for both distance and size.
        const float scale = particles->GetNode().Scale().x;
        particles->Collect(sceneGravity);
        for (const Particle& one : found) {
            SoftQuad quad;
            const bool water = kind == "water", steam = kind == "steam";
            quad.kind = QuadOf(kind);
            quad.position = place + one.place * scale;
            quad.halfSize = (water ? Vec2(0.012f, one.size) : Vec2(one.size)) * scale;
            if (kind == "paper")
                quad.halfSize.y *= std::cos(one.place.x * 9 + one.age * 20);  // it turns over as it falls
            quad.colour = Vec4(Vec3(one.colour), one.colour.w * one.alpha * (steam ? 0.3f : water ? 0.8f : 0.9f));
            painter.AddQuad(quad);
        }
    }
}

const PaintMesh& Particles::Flat(Painter& painter, int64_t painting) {
    mesh.clear();
    if (!IsPlaying()) return mesh;
    // The picture is laid out again only when painting changes, so a missing one is also logged
    // once for each painting; single then stays empty and nothing is drawn.
    if (std::exchange(painted, painting) != painting) {
        single.clear();
        if (const Value* sprite = App::Get().Assets().Find(picture))
            painter.Sprite(single, {Vec2(-size), Vec2(size)}, *sprite);
        else
            Log::Exception("{}: there is no picture {}", GetNode().Path(), picture);
    }
    Collect(pageGravity);
    for (const Particle& particle : found) {
        const Vec4 tint(Vec3(particle.colour), particle.colour.w * particle.alpha);
        // The single picture was laid out at size, so it is rescaled by the ratio: steam runs from
        // 0.6 to 1.6, other kinds stay at 1.
        for (const PaintVertex& vertex : single)
            mesh.push_back(
                {vertex.position * (particle.size / size) + particle.place, vertex.texel, vertex.colour * tint});
    }
    return mesh;
}
