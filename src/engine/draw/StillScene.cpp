/*
 * Keeps the standing things in a list, highest first, and tracks where light and picture are
 * spoiled when one comes or goes. Add and Remove only note such areas. TakeChanges hands them out,
 * after renewing the lamps and waters and marking the ground and shadow maps. ProvideLight then
 * fills these maps piece by piece until the deadline, and Draw reads both while it draws the
 * stills that meet one rectangle.
 */
#include "engine/draw/StillScene.h"

#include <algorithm>
#include <limits>

#include "engine/draw/SceneShaders.h"
#include "engine/Time.h"

namespace {
constexpr float tall = 0.05f;        // what is lower casts no shadow worth a map
constexpr float farAway = 500;       // pooled things are parked out there
constexpr float cornerReach = 1.3f;  // contact darkness around things
constexpr Vec2 lightStep(10, 5);     // of the view plane at once
constexpr float lookAround = 0.2f;   // surfaces read the light maps so far beside themselves

// A box that is empty, or has a coordinate 500 or more from the origin, counts as away: it is not
// drawn, and its coming or going changes nothing.
bool IsInScene(const Bounds& bounds) {
    return !bounds.IsEmpty() && glm::all(glm::lessThan(glm::abs(bounds.min), Vec3(farAway))) &&
           glm::all(glm::lessThan(glm::abs(bounds.max), Vec3(farAway)));
}

// Where light or shade can change when this comes or goes.
Bounds Influence(const Still& still) {
    Bounds influence = still.bounds;
    if (still.bounds.max.y > tall) {
        influence = influence.Grown(cornerReach);
        const Vec3 sun = SunDirection();
        // The way along the light from the top down to height zero: with a sun of (1, 2, 1) and a
        // top at 4 it is (-2, -4, -2), of which x and z are used.
        const Vec3 shadow = -sun / sun.y * still.bounds.max.y;
        influence.Add(still.bounds.min + Vec3(shadow.x, 0, shadow.z));
    }
    for (const Lamp& lamp : still.model->lamps) {
        const Vec3 position(still.place * Vec4(lamp.position, 1));
        // The length of the first column is the scale of the placing: a lamp of radius 3 in a
        // model placed at double size reaches 6.
        const Vec3 reach(lamp.radius * glm::length(Vec3(still.place[0])));
        influence.Add({position - reach, position + reach});
    }
    return influence;
}

// Changes that touch each other as one; what happens far apart leaves the ground between alone.
std::vector<Bounds> Joined(const std::vector<Bounds>& changes) {
    std::vector<Bounds> joined;
    for (Bounds area : changes) {
        const auto touches = [&](const Bounds& other) {
            return area.min.x <= other.max.x && area.max.x >= other.min.x && area.min.z <= other.max.z &&
                   area.max.z >= other.min.z;
        };
        // Each merge enlarges the area, which may then touch one that was passed over before, so
        // the search starts again from the front. With 0 to 1 and 4 to 5 in the list, 1 to 4 takes
        // in both and leaves 0 to 5. Heights are not compared.
        for (auto other = joined.begin();
             (other = std::find_if(joined.begin(), joined.end(), touches)) != joined.end();) {
            area.Add(*other);
            joined.erase(other);
        }
        joined.push_back(area);
    }
    return joined;
}
}  // namespace

StillScene::StillScene(ModelBuffers& buffers)
    : buffers(buffers), program(shaders::surfaceVertex, shaders::stillFragment) {}

int StillScene::Add(ModelRef model, const Mat4& place) {
    Still still{++lastId, std::move(model), place, {}};
    still.bounds = still.model->bounds.Placed(place);
    Changed(still);
    // Keeps the tops in falling order, the newest last among equals.
    const auto later = std::upper_bound(stills.begin(), stills.end(), still,
                                        [](const Still& a, const Still& b) { return a.bounds.max.y > b.bounds.max.y; });
    stills.insert(later, std::move(still));
    return lastId;
}

void StillScene::Remove(int id) {
    const auto found = std::find_if(stills.begin(), stills.end(), [id](const Still& still) { return still.id == id; });
    if (found == stills.end()) return;
    Changed(*found);
    stills.erase(found);
}

void StillScene::Changed(const Still& still) {
    if (IsInScene(still.bounds)) changes.push_back(Influence(still));
}

void StillScene::CollectLampsAndWaters() {
    lamps.clear();
    waters.clear();
    for (const Still& still : stills) {
        if (!IsInScene(still.bounds)) continue;
        for (const Lamp& lamp : still.model->lamps)
            lamps.push_back(
                {Vec3(still.place * Vec4(lamp.position, 1)), lamp.radius * glm::length(Vec3(still.place[0]))});
        // A basin joined to nowhere is passed on unplaced, or it would no longer equal that
        // marker.
        for (const Water& water : still.model->waters)
            waters.push_back({Placed(water.basin, still.place), (still.place * Vec4(0, water.height, 0, 1)).y,
                              water.corner,
                              water.joined == Water::nowhere ? water.joined : Placed(water.joined, still.place)});
    }
}

std::vector<Bounds> StillScene::TakeChanges() {
    if (changes.empty()) return {};
    CollectLampsAndWaters();
    // Measured by piece, so that a wide flat floor does not stretch the maps even when something
    // high stands on it in the same model.
    Bounds standing;
    for (const Still& still : stills)
        if (IsInScene(still.bounds))
            for (const Model::Piece& piece : still.model->pieces)
                if (const Bounds bounds = piece.bounds.Placed(still.place); bounds.max.y > tall) standing.Add(bounds);
    for (const Lamp& lamp : lamps) standing.Add({lamp.position - lamp.radius, lamp.position + lamp.radius});
    if (standing.IsEmpty()) standing = {Vec3(0), Vec3(1)};

    // The maps are laid out anew only when something reaches outside them, with one unit to spare.
    // All they held is then out of date, so one area around everything replaces the noted changes.
    if (!mapped.Holds(standing)) {
        mapped = standing.Grown(1);
        ground.Fit(mapped);
        shadow.Fit(mapped);
        changes = {standing.Grown(3)};
        for (const Still& still : stills)
            if (IsInScene(still.bounds)) changes[0].Add(still.bounds);
    }
    for (const Bounds& area : Joined(changes)) {
        ground.Update(area);
        shadow.Update(area);
    }
    return std::exchange(changes, {});
}

bool StillScene::ProvideLight(const ViewPlane& plane, const Rect& area, double deadline) {
    const auto drawInside = [&](GlProgram& shadowProgram, const Rect& sunArea) {
        DrawInside(shadowProgram, shadow.Plane(), sunArea, tall);
    };
    for (float y = area.min.y; y < area.max.y; y += lightStep.y) {
        for (float x = area.min.x; x < area.max.x; x += lightStep.x) {
            const Rect part{{x, y}, glm::min(Vec2(x, y) + lightStep, area.max)};
            const Bounds seen = plane.SeenIn(part, 0, mapped.max.y).Grown(lookAround);
            // The clock is read after each piece of work, so a call that comes too late still gets
            // one piece further.
            while (ground.Provide(stills, seen))
                if (Time::Real() > deadline) return false;
            while (shadow.Provide(seen, drawInside))
                if (Time::Real() > deadline) return false;
        }
    }
    return true;
}

void StillScene::DrawInside(GlProgram& with, const ViewPlane& plane, const Rect& area, float lowest) {
    for (const Still& still : stills) {
        if (!IsInScene(still.bounds) || !area.Meets(plane.Of(still.bounds))) continue;
        buffers.Draw(still.model, still.place, with, [&](const Bounds& piece) {
            const Bounds bounds = piece.Placed(still.place);
            return bounds.max.y >= lowest && area.Meets(plane.Of(bounds));
        });
    }
}

void StillScene::Draw(const ViewPlane& plane, const Rect& area, const Mood& mood, int shadowTaps) {
    program.Use();
    program.Set("toClip", plane.ToClip(area));
    mood.SetLight(program);
    program.Set("night", mood.night);
    program.Set("shadowTaps", shadowTaps);
    program.Set("groundMap", 1);
    program.Set("groundPlace", ground.Placement());
    shadow.BindFor(program, 0);
    ground.Bind(1);
    // The most negative float, so that no piece is too low. The similar min() is a tiny positive
    // number and would drop all that ends at height zero or below.
    DrawInside(program, plane, area, std::numeric_limits<float>::lowest());
}
