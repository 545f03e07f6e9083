#include "engine/LineRenderer.h"

#include <cmath>

#include "engine/draw/ScenePainter.h"

void LineRenderer::AddAll(ScenePainter& painter, Vec3 towardsEye) {
    constexpr float edge = 1.8f, above = 12;  // the edge is so much wider; nothing is as high
    const auto lifted = [&](Vec3 point) { return point + towardsEye * ((above - point.y) / towardsEye.y); };
    // All edges lie below all lines: where lines cross, they run into one another as streets do on a map.
    for (const bool isEdge : {true, false})
        for (const LineRenderer* line : shown)
            for (size_t i = 1; i < line->positions.size(); i++) {
                const Vec3 from = lifted(line->positions[i - 1]), way = lifted(line->positions[i]) - from;
                const float halfWidth = line->width * (isEdge ? edge : 1);
                SoftQuad quad{SoftQuad::Kind::Shadow, from + way * 0.5f};
                quad.halfSize = {halfWidth, glm::length(way) / 2 + halfWidth};
                quad.colour = Vec4(isEdge ? Vec3(1) : line->colour, 1);
                quad.turn = std::atan2(way.x, way.z);
                painter.AddQuad(quad);
            }
}
