/*
 * Turns the visible figures into triangles, three corners for each ellipsoid, and draws them
 * blended from one buffer. Draw drops what can't be seen, sorts by distance, puts animals before
 * people and lets Add append the corners; DrawCorners then runs once per group with that group's
 * shader program. The corner list is refilled at each call that has something to draw.
 */
#include "engine/draw/FigurePainter.h"

#include <algorithm>
#include <cstddef>

#include "engine/draw/SceneShaders.h"

namespace {
constexpr float detailViewWidth = 11;  // wider views leave out feet and second tufts
constexpr float leastExtent = 4.6f;    // in pixels: smaller balls are left out, for each costs the same
constexpr float largestReach = 2.6f;   // of a figure, around its feet

// Bathers darken when they walk into shade; at night the lamps take the place of the sun.
float LightAt(const FigureDraw& figure, const Mood& mood, const GroundMap& ground) {
    const Vec3 feet(figure.place[3]);
    const float sun = figure.lying ? 1 : ground.SunReach(feet);
    if (mood.night == 0) return sun;
    const float lamps = ground.LampLight(feet);
    // Two blends that meet at night = 0.5. With sun 1 and lamps 0.4, a figure that is not soaking
    // gets 0.95 at 0.25, 0.9 at 0.5, 0.65 at 0.75 and 0.4 at 1.
    if (mood.night <= 0.5f) return glm::mix(sun, std::max(0.9f * sun, lamps), 2 * mood.night);
    // Soaking figures never fall below 0.75 in the darker half.
    const float atNight = figure.soaking ? std::max(0.75f, lamps) : lamps;
    return glm::mix(std::max(0.9f * sun, atNight), atNight, 2 * mood.night - 1);
}
}  // namespace

FigurePainter::FigurePainter() : people(shaders::figureVertex, shaders::personPaint + shaders::figureFragment) {
    glBindVertexArray(layout);
    glBindBuffer(GL_ARRAY_BUFFER, buffer);
    // Each pointer refers to the buffer bound at this moment, so the buffer is bound before. Bytes
    // are normalised: 255 reaches the shader as 1.
    const auto attribute = [](GLuint index, int count, GLenum type, size_t offset) {
        glEnableVertexAttribArray(index);
        glVertexAttribPointer(index, count, type, type == GL_UNSIGNED_BYTE, sizeof(Corner),
                              reinterpret_cast<const void*>(offset));
    };
    for (GLuint row = 0; row < 3; row++) attribute(row, 4, GL_FLOAT, offsetof(Corner, rows) + row * sizeof(Vec4));
    attribute(3, 3, GL_FLOAT, offsetof(Corner, cutAndPaint));
    attribute(4, 4, GL_UNSIGNED_BYTE, offsetof(Corner, colourAndLight));
    attribute(5, 4, GL_UNSIGNED_BYTE, offsetof(Corner, opacityAndSecond));
}

void FigurePainter::Add(const FigureDraw& figure, const Mood& mood, const GroundMap& ground, bool withDetails,
                        float pixelSize) {
    const Mat4 root = glm::scale(figure.place, Vec3(figure.scale));
    const std::vector<Mat4>& pose = figure.clip->At(figure.phase);
    const uint8_t light = ByteOf(LightAt(figure, mood, ground)), opacity = ByteOf(figure.alpha);
    // The length of the first column is the scale within place, taken as the same along all axes.
    // A pixelSize of 0.02 at a scale of 2 gives 0.01 here.
    const float pixel = pixelSize / (figure.scale * glm::length(Vec3(figure.place[0])));  // in the figure
    // The pixel is squared, so extent is compared as an area: twice the pixel size leaves out
    // ellipsoids up to four times as large. With details nothing is too small.
    const float least = withDetails ? 0 : leastExtent * pixel * pixel;
    for (const auto& [index, partColour] : figure.look->parts) {
        const Mat4 part = root * pose[index];
        for (const FigureSet::Ellipsoid& ellipsoid : figure.look->set->Parts()[index].ellipsoids) {
            if ((ellipsoid.isDetail && !withDetails) || ellipsoid.extent < least) continue;
            // After transposing, the first three columns hold the rows of the matrix; the fourth
            // row of an affine one is always 0, 0, 0, 1 and needs no space.
            const Mat4 rows = glm::transpose(part * ellipsoid.place);
            const Vec3 colour = ellipsoid.hasOwnColour ? ellipsoid.colour : partColour;
            const Corner corner{
                {rows[0], rows[1], rows[2]},
                {ellipsoid.low, ellipsoid.high, ellipsoid.paint},
                {ByteOf(colour.x), ByteOf(colour.y), ByteOf(colour.z), light},
                {opacity, ByteOf(ellipsoid.second.x), ByteOf(ellipsoid.second.y), ByteOf(ellipsoid.second.z)}};
            // All three corners are equal, so the attributes can't tell them apart; the vertex
            // shader has to spread the triangle.
            corners.insert(corners.end(), 3, corner);
        }
    }
}

void FigurePainter::Draw(std::vector<FigureDraw>& figures, const ViewPlane& plane, const Rect& seen, float pixelSize,
                         const Mood& mood, const GroundMap& ground) {
    // Removes from the caller's own list. It must come first, because the steps below follow look
    // and clip without a check.
    std::erase_if(figures, [&](const FigureDraw& figure) {
        const Vec2 feet = plane.Of(Vec3(figure.place[3]));
        return !figure.look || !figure.clip || figure.alpha <= 0 ||
               !seen.Meets({feet - largestReach, feet + largestReach});
    });
    if (figures.empty()) return;
    const Vec3 forward = plane.Forward();
    // Blending needs the far ones first: a positive product means that a lies further along the
    // view than b. Figures at the same distance keep their order.
    std::stable_sort(figures.begin(), figures.end(), [&](const FigureDraw& a, const FigureDraw& b) {
        return glm::dot(Vec3(a.place[3] - b.place[3]), forward) > 0;
    });
    const auto isAnimal = [](const FigureDraw& figure) { return figure.look->set->HasCoats(); };
    // A stable partition keeps the far-first order within both groups.
    const auto firstPerson = std::stable_partition(figures.begin(), figures.end(), isAnimal);
    corners.clear();
    const bool withDetails = seen.max.x - seen.min.x < detailViewWidth;
    const auto add = [&](auto first, auto last) {
        for (; first != last; ++first) Add(*first, mood, ground, withDetails, pixelSize);
    };
    add(figures.begin(), firstPerson);
    // Marks the border in the shared buffer: animals take the corners before it, people those from
    // it on.
    const size_t animalCorners = corners.size();
    add(firstPerson, figures.end());

    glBindVertexArray(layout);
    glBindBuffer(GL_ARRAY_BUFFER, buffer);
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(corners.size() * sizeof(Corner)), corners.data(), GL_STREAM_DRAW);
    glEnable(GL_BLEND);
    glBlendFunc(GL_SRC_ALPHA, GL_ONE_MINUS_SRC_ALPHA);
    if (animalCorners) {
        if (!animals) animals.emplace(shaders::figureVertex, shaders::animalPaint + shaders::figureFragment);
        DrawCorners(*animals, 0, animalCorners, plane, seen, pixelSize, mood);
    }
    // With animals alone the range is empty and nothing is drawn.
    DrawCorners(people, animalCorners, corners.size(), plane, seen, pixelSize, mood);
    glDisable(GL_BLEND);
}

void FigurePainter::DrawCorners(GlProgram& program, size_t first, size_t end, const ViewPlane& plane, const Rect& seen,
                                float pixelSize, const Mood& mood) {
    program.Use();
    program.Set("toClip", plane.ToClip(seen));
    program.Set("right", plane.right);
    program.Set("up", plane.up);
    program.Set("forward", plane.Forward());
    program.Set("pixel", pixelSize);
    program.Set("depthScale", 1 / ViewPlane::depthRange);
    program.Set("sky", mood.sky);
    program.Set("ground", mood.ground);
    // Stays the sun's colour up to night = 0.5, is an even mix with the dimmed lamp at 0.75, and
    // is the lamp's alone at 1.
    program.Set("key", glm::mix(mood.sun, 0.9f * mood.lamp, glm::clamp(2 * mood.night - 1, 0.f, 1.f)));
    program.Set("sunDirection", SunDirection());
    // Takes a count, not an end, so the start is subtracted.
    glDrawArrays(GL_TRIANGLES, GLint(first), GLsizei(end - first));
}
