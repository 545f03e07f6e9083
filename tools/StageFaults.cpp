// What StagePreview finds wrong with a stage.
#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <map>

#include "config/bath/bath_buildupConfig.h"
#include "engine/draw/ViewPlane.h"
#include "geometry/SceneBuildinPosManager.h"
#include "geometry/ScenePathManager.h"
#include "StagePreview.h"

// The obstacles are gathered once and shared by both checks. Names that were not found are printed
// for any scene, the rest only for a numbered stage.
void StagePreview::PrintFaults() const {
    // The set prints a name once, in sorted order, however often it was looked up in vain.
    for (const std::string& name : std::set<std::string>(missing.begin(), missing.end()))
        fmt::print("missing: {}\n", name);
    if (stage < 0) return;
    const Obstacles obstacles = Standing();
    CheckWays(obstacles);
    CheckDecorations(obstacles);
}

// Each obstacle gets the index of its part as owner, by which the checks later find its path and
// whether it belongs to a decoration. Decorations count even while switched off, so that their
// place stays taken.
Obstacles StagePreview::Standing() const {
    Obstacles obstacles;
    for (int i = 0; i < int(parts.size()); i++) {
        const Part& part = parts[size_t(i)];
        const Value& shape = (*part.value)["Shape"];
        if (part.model && !shape["moving"] && (IsShown(i) || IsDecoration(i)))
            obstacles.Add(shape["shape"], part.place, i);
    }
    return obstacles;
}

// Points on the ground, at most 0.2 apart, along the ways in use. Height is dropped, as RoomAround
// measures in the plane.
std::vector<Vec2> StagePreview::Trodden() const {
    std::vector<Vec2> points;
    const auto& ways = ScenePathManager::GetInstance();
    for (const std::string& name : ways.PathNames(stage)) {
        if (!IsWalked(name)) continue;
        const std::vector<Vec3>& way = *ways.GetPath(stage, name, false);
        for (size_t i = 1; i < way.size(); i++) {
            // A stretch of 0.9 gives int(4.5) + 1 = 5 steps of 0.18. The added one also keeps the
            // division below from dividing by zero where two corners coincide.
            const int steps = int(glm::distance(way[i - 1], way[i]) / 0.2f) + 1;
            for (int step = 0; step <= steps; step++) {
                const Vec3 point = glm::mix(way[i - 1], way[i], float(step) / float(steps));
                points.emplace_back(point.x, point.z);
            }
        }
    }
    return points;
}

// For each point, the radius that stays free, at most 2. First the ways limit it, then rings of
// growing radius are tested against the obstacles. The result can be negative where the point
// itself is taken, so callers must compare and not just test for zero.
std::vector<float> StagePreview::RoomAround(const std::vector<Vec2>& points) const {
    constexpr float most = 2, step = 0.2f;
    const Obstacles obstacles = Standing();
    const std::vector<Vec2> trodden = Trodden();
    std::vector<float> rooms;
    for (const Vec2 point : points) {
        float room = most;
        for (const Vec2 foot : trodden) room = std::min(room, glm::distance(foot, point) - 2 * Obstacles::bodyRadius);
        for (float radius = 0; radius < room; radius += step) {
            // Keeps the samples on a ring about 0.2 apart: radius 0.4 gives 1 + 12 = 13 of them,
            // and radius 0 gives one, the point itself.
            const int around = 1 + int(radius * 6.28f / step);
            for (int i = 0; i < around && radius < room; i++) {
                const float turn = 6.28f * float(i) / float(around);
                const Vec2 at = point + radius * Vec2(std::cos(turn), std::sin(turn));
                // Falls back to the last ring that was free, so a hit at 0.6 leaves 0.4. As room
                // is now below radius, both loops end.
                if (!obstacles.MetBy({at.x, 0, at.y}).empty()) room = radius - step;
            }
        }
        rooms.push_back(room);
    }
    return rooms;
}

std::string StagePreview::PathOf(int part) const {
    const auto& [name, parent, active, place, value, model] = parts[size_t(part)];
    return parent < 0 ? name : PathOf(parent) + "/" + name;
}

bool StagePreview::IsDecoration(int part) const {
    return std::ranges::any_of(decorations, [part](const Range& range) { return range.Has(part); });
}

// Hits are gathered by obstacle, so each thing in the way gets one line with all whom it hinders,
// however many samples touch it.
void StagePreview::CheckWays(const Obstacles& obstacles) const {
    std::map<int, std::string> hits;
    const auto check = [&](Vec3 point, const std::string& who, bool isSeat = false) {
        for (const Obstacles::Hit& hit : obstacles.MetBy(point)) {
            // A seat lies in its own furniture, so only decorations count as being in its way.
            if (isSeat && !IsDecoration(obstacles[hit.thing].owner)) continue;
            std::string& text = hits[hit.thing];
            // Only the first point of contact is noted for each way or place; the samples that
            // follow would repeat it.
            if (text.find(who) == text.npos) text += fmt::format(" {} ({:.1f}, {:.1f})", who, point.x, point.z);
        }
    };
    const auto& ways = ScenePathManager::GetInstance();
    for (const std::string& name : ways.PathNames(stage)) {
        if (!IsWalked(name)) continue;
        const std::vector<Vec3>& way = *ways.GetPath(stage, name, false);
        // The last step towards a seat ends in its furniture.
        constexpr float seatReach = 0.75f;
        // A way in is not checked near its last corner, nor a way out near its first. Other ways
        // are checked over their whole length.
        const bool in = name.find("_in_") != name.npos, out = name.find("_out_") != name.npos;
        for (size_t i = 1; i < way.size(); i++) {
            const int steps = int(glm::distance(way[i - 1], way[i]) / 0.05f) + 1;
            for (int step = 0; step <= steps; step++) {
                const Vec3 point = glm::mix(way[i - 1], way[i], float(step) / float(steps));
                if ((!in || glm::distance(point, way.back()) > seatReach) &&
                    (!out || glm::distance(point, way.front()) > seatReach))
                    check(point, name);
            }
        }
    }
    const auto& places = SceneBuildinPosManager::GetInstance();
    for (const int id : built) {
        const auto* room = places.GetLittleZooBuildinPos(stage, id);
        if (!room) continue;
        for (const Vec3 spot : room->waitPosList) check(spot, fmt::format("queue {}", id));
        // The first five entries are the seats. A room needs at least that many, as at() throws
        // otherwise.
        for (size_t seat = 0; seat < 5; seat++) check(room->visitPosList.at(seat), fmt::format("seat {}", id), true);
    }
    // 1001 and 1080 are used without a test, so every numbered stage must have positions for them.
    for (const Vec3 spot : places.GetLittleZooBuildinPos(stage, 1001)->waitPosList) check(spot, "queue 1001");
    for (const Vec3 spot : places.GetLittleZooBuildinPos(stage, 1080)->visitPosList) check(spot, "counter");
    for (const auto& [thing, who] : hits)
        fmt::print("in the way: {}: {}:{}\n", PathOf(obstacles[thing].owner), obstacles[thing].name, who);
}

// Calls it with the corners of each triangle of the piece.
template <class F>
void StagePreview::ForEachTriangle(const Part& part, const Model::Piece& piece, F&& call) {
    const auto& [vertices, indices] = part.model->mesh;
    // The place of the piece within the model applies first, then that of the part in the scene.
    const Mat4 place = part.place * piece.place;
    const auto corner = [&](uint32_t i) { return Vec3(place * Vec4(vertices[indices[i]].position, 1)); };
    for (uint32_t i = piece.firstIndex; i < piece.firstIndex + piece.indexCount; i += 3)
        call(corner(i), corner(i + 1), corner(i + 2));
}

void StagePreview::CheckDecorations(const Obstacles& obstacles) const {
    // Obstacles are tested in a slice this much above and below the middle of each triangle, so a
    // thing merely over or under it does not count.
    constexpr float skin = 0.02f;
    // The same angles as ViewAt in the scene gallery uses while front is 0.
    const Quat eye = RotationOf({47, 170, 0});
    const ViewPlane plane{eye * Vec3(-1, 0, 0), eye * Vec3(0, 1, 0)};
    for (const Range& decoration : decorations) {
        std::set<int> things;      // that it stands in
        std::vector<Vec3> points;  // of what the player should see
        for (int i = decoration.first; i < decoration.last; i++) {
            const Part& part = parts[size_t(i)];
            if (!part.model || (*part.value)["Shape"]["moving"]) continue;
            for (const Model::Piece& piece : part.model->pieces)
                ForEachTriangle(part, piece, [&](Vec3 a, Vec3 b, Vec3 c) {
                    const Vec3 middle = (a + b + c) / 3.f;
                    for (const Obstacles::Hit& hit : obstacles.MetBy(middle, middle.y - skin, middle.y + skin, skin))
                        if (!decoration.Has(obstacles[hit.thing].owner)) things.insert(hit.thing);
                    // Only triangles turned against the line of sight can be seen, so only their
                    // middles are kept for the test of hiding.
                    if (glm::dot(glm::cross(b - a, c - a), plane.Forward()) < 0) points.push_back(middle);
                });
        }
        const std::string name = PathOf(parts[size_t(decoration.first)].parent);
        for (const int thing : things)
            fmt::print("stands in something: {} in {}: {}\n", name, PathOf(obstacles[thing].owner),
                       obstacles[thing].name);
        const size_t all = points.size();
        for (int i = 0; i < int(parts.size()); i++) {
            const size_t before = points.size();
            if (parts[size_t(i)].model && IsShown(i) && !decoration.Has(i))
                RemoveHidden(points, parts[size_t(i)], plane);
            // Names the part that brings the visible points below two thirds: of 90, the one that
            // takes them from 65 to 55. Points are only ever removed, so this happens at most once
            // for a decoration, and never for one without points.
            if (points.size() * 3 < all * 2 && before * 3 >= all * 2)
                fmt::print("hidden from the player: {} by {}\n", name, PathOf(i));
        }
    }
}

void StagePreview::RemoveHidden(std::vector<Vec3>& points, const Part& part, const ViewPlane& plane) {
    constexpr float apart = 0.05f;
    Bounds bounds;
    for (const Vec3 point : points) bounds.Add(point);
    for (const Model::Piece& piece : part.model->pieces) {
        // Pieces that don't overlap the points as the player sees them are skipped before the
        // costly test of each triangle.
        if (!plane.Of(piece.bounds.Placed(part.place)).Meets(plane.Of(bounds))) continue;
        ForEachTriangle(part, piece, [&](Vec3 a, Vec3 b, Vec3 c) {
            const Vec3 normal = glm::cross(b - a, c - a);
            const float facing = glm::dot(normal, plane.Forward());
            // Leaves out triangles seen from behind or edge on; the latter would also make the
            // division by facing fail.
            if (facing >= 0) return;
            std::erase_if(points, [&](Vec3 point) {
                // How far from the point, along the line of sight, the plane of the triangle is
                // met. Negative is towards the player, and anything nearer than 0.05 is ignored,
                // so that a surface does not hide points lying on it.
                const float ahead = glm::dot(normal, a - point) / facing;
                const Vec3 at = point + plane.Forward() * ahead;
                // The spot is inside if it lies on the inner side of all three edges. The normal
                // comes from the same corners, so their order doesn't matter.
                const auto isInside = [&](Vec3 from, Vec3 to) {
                    return glm::dot(glm::cross(to - from, at - from), normal) >= 0;
                };
                return ahead < -apart && isInside(a, b) && isInside(b, c) && isInside(c, a);
            });
        });
    }
}
