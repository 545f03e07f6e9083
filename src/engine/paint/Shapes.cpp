/*
 * Computes small pictures on the processor: corners of rounded boxes and polygons, in white
 * multiplied by the share of each pixel that is covered, as well as smaller and grey versions of
 * given pictures. The drawing functions measure the distance from each pixel's centre to the
 * shape's edge and turn it into coverage over a ramp one pixel wide; shadows bring in a blurred
 * corner. Distances are in pixels of the screen, and no state outlives a call.
 */
#include "engine/paint/Shapes.h"

#include <algorithm>
#include <cmath>

namespace {
// Pixels hold colour multiplied by alpha: white of some coverage is the same byte four times.
uint32_t White(float coverage) { return uint32_t(std::lround(std::clamp(coverage, 0.0f, 1.0f) * 255)) * 0x01010101u; }

// Signed distance to a box that has its corner at 0, 0 and goes on without end to the right and
// down; negative is inside. With radius 10, the point 0, 0 gives 14.14 - 10 = 4.14 and the point
// 20, 5 gives 5 - 10 = -5.
float DistanceToCorner(Vec2 point, float radius) {
    const Vec2 q = Vec2(radius) - point;
    return std::min(std::max(q.x, q.y), 0.0f) + glm::length(glm::max(q, Vec2(0))) - radius;
}

// The same corner behind a Gaussian blur: exact along the rows, summed over them.
float Blurred(Vec2 point, float radius, float sigma) {
    constexpr int taps = 9;
    float sum = 0, weights = 0;
    for (int i = -taps; i <= taps; i++) {
        const float away = 3.0f * float(i) / taps;
        const float weight = std::exp(-0.5f * away * away), y = point.y + away * sigma;
        weights += weight;
        // Rows above the box add nothing, but their weight is already counted, so the shadow fades
        // across the upper edge.
        if (y < 0) continue;
        // The rounding makes a row start `edge` pixels further right: with radius 10, y = 2 gives
        // rise 8 and edge 10 - 6 = 4.
        const float rise = std::max(radius - y, 0.0f),
                    edge = radius - std::sqrt(std::max(radius * radius - rise * rise, 0.0f));
        sum += weight * 0.5f * std::erfc((edge - point.x) / (sigma * 1.41421356f));
    }
    return sum / weights;
}

// Negative inside. Each edge joins point `i` with the one before it, the first with the last;
// squares are compared, so one root at the end is enough.
float DistanceToPolygon(Vec2 point, const std::vector<Vec2>& points) {
    float nearest = 1e9f;
    bool inside = false;
    for (size_t i = 0, j = points.size() - 1; i < points.size(); j = i++) {
        const Vec2 a = points[i], b = points[j], edge = b - a, way = point - a;
        const Vec2 off =
            way - edge * std::clamp(glm::dot(way, edge) / std::max(glm::dot(edge, edge), 1e-9f), 0.0f, 1.0f);
        nearest = std::min(nearest, glm::dot(off, off));
        // Counts the edges that a ray to the right crosses; an odd number means inside. The first
        // test holds only if the ends differ in y, so edge.y isn't 0 in the division.
        if ((a.y > point.y) != (b.y > point.y) && point.x < edge.x * (point.y - a.y) / edge.y + a.x) inside = !inside;
    }
    return inside ? -std::sqrt(nearest) : std::sqrt(nearest);
}
}  // namespace

ShapePicture DrawCorner(CornerShape shape, float radius, float extent, float detail, float down) {
    ShapePicture picture;
    const bool soft = shape == CornerShape::Shadow;
    // A shadow gets a margin of its whole blur, which is two sigmas; the other shapes need one
    // pixel for their soft edge.
    const float outside = soft ? std::ceil(detail) : 1;
    picture.origin = Vec2(-outside);
    // A blur needs few pixels.
    if (soft) picture.density = 1 / std::max(1.0f, std::floor(detail / 6));
    // With a blur of 24 and an extent of 30 the density is 1 / 4, and each side gets ceil(54 / 4)
    // + 1 = 15 pixels.
    picture.width = picture.height = int(std::ceil((outside + extent) * picture.density)) + 1;
    for (int row = 0; row < picture.height; row++)
        for (int column = 0; column < picture.width; column++) {
            const Vec2 point = Vec2(float(column) + 0.5f, float(row) + 0.5f) / picture.density + picture.origin;
            const float covered = std::clamp(0.5f - DistanceToCorner(point, radius), 0.0f, 1.0f);
            float coverage = covered;
            switch (shape) {
                case CornerShape::Filled:
                    break;
                case CornerShape::Ring:
                    // Takes away the same box moved in by `detail`. With 2, a point 1 inside keeps
                    // 1 - 0 = 1, and one 3 inside gets 1 - 1 = 0.
                    coverage -= std::clamp(0.5f - detail - DistanceToCorner(point, radius), 0.0f, 1.0f);
                    break;
                case CornerShape::Shadow:
                    coverage = Blurred(point, radius, detail / 2);
                    break;
                case CornerShape::Inner:
                    // What the blurred box leaves free within the sharp one; moving the point up
                    // moves the shadow down.
                    coverage *= 1 - Blurred(point - Vec2(0, down), radius, detail / 2);
                    break;
                case CornerShape::Outside:
                    coverage = 1 - covered;
                    break;
            }
            picture.pixels.push_back(White(coverage));
        }
    return picture;
}

ShapePicture DrawPolygon(const std::vector<Vec2>& shares, Vec2 size, float round) {
    std::vector<Vec2> points;
    for (const Vec2 share : shares) points.push_back(share * size);
    ShapePicture picture;
    // Growing the polygon by `round` is what rounds its corners; one more pixel holds the soft
    // edge. A size of 20 with round 3 takes 20 + 2 * 4 = 28 pixels.
    const float edge = std::ceil(round) + 1;
    picture.origin = Vec2(-edge);
    picture.width = int(std::ceil(size.x + 2 * edge)), picture.height = int(std::ceil(size.y + 2 * edge));
    for (int row = 0; row < picture.height; row++)
        for (int column = 0; column < picture.width; column++)
            picture.pixels.push_back(
                White(0.5f + round - DistanceToPolygon(Vec2(float(column) + 0.5f, float(row) + 0.5f) - edge, points)));
    return picture;
}

std::vector<uint32_t> Shrink(const std::vector<uint32_t>& pixels, int width, int height, int newWidth, int newHeight) {
    // First along the rows, then along the columns; each pass writes its result turned, so that two turn it back.
    const auto pass = [](const std::vector<Vec4>& from, int length, int rows, int newLength) {
        std::vector<Vec4> to(size_t(newLength) * rows);
        const float step = float(length) / float(newLength);
        for (int i = 0; i < newLength; i++) {
            // From 5 pixels to 2 the step is 2.5: the first takes pixels 0 and 1 whole and half of
            // pixel 2, divided by 2.5. The bound on `end` keeps a rounding error from reading past
            // the row.
            const float begin = float(i) * step, end = std::min(begin + step, float(length));
            for (int row = 0; row < rows; row++) {
                Vec4 sum(0);
                for (int at = int(begin); float(at) < end; at++)
                    sum +=
                        from[size_t(row) * length + at] * (std::min(float(at + 1), end) - std::max(float(at), begin));
                to[size_t(i) * rows + row] = sum / (end - begin);
            }
        }
        return to;
    };
    std::vector<Vec4> colours;
    colours.reserve(pixels.size());
    for (const uint32_t pixel : pixels)
        colours.emplace_back(pixel & 255, pixel >> 8 & 255, pixel >> 16 & 255, pixel >> 24);
    std::vector<uint32_t> result;
    result.reserve(size_t(newWidth) * newHeight);
    for (const Vec4& colour : pass(pass(colours, width, height, newWidth), height, newWidth, newHeight)) {
        const glm::uvec4 bytes(colour + 0.5f);
        result.push_back(bytes.x | bytes.y << 8 | bytes.z << 16 | bytes.w << 24);
    }
    return result;
}

void MakeGrey(std::vector<uint32_t>& pixels) {
    for (uint32_t& pixel : pixels) {
        // The weights add up to 256, so white stays 255. Being a mean rounded down, grey can't
        // exceed the largest channel, so a colour multiplied by alpha stays within its alpha.
        const uint32_t grey = ((pixel & 255) * 54 + (pixel >> 8 & 255) * 183 + (pixel >> 16 & 255) * 19) >> 8;
        pixel = (pixel & 0xFF000000) | grey * 0x010101;
    }
}
