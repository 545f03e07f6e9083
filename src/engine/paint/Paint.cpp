/*
 * Clips the quads at the end of a mesh against a line and writes what is left of each back as
 * quads, in the same order.
 */
#include "engine/paint/Paint.h"

#include <algorithm>

void Cut(PaintMesh& mesh, size_t first, Vec2 point, Vec2 normal) {
    const PaintMesh whole(mesh.begin() + std::ptrdiff_t(first), mesh.end());
    mesh.resize(first);
    for (size_t quad = 0; quad + 3 < whole.size(); quad += 4) {
        // Each side of the quad adds at most two corners, hence room for eight.
        PaintVertex kept[8];
        int count = 0;
        for (size_t i = 0; i < 4; i++) {
            const PaintVertex &a = whole[quad + i], &b = whole[quad + (i + 1) % 4];
            const float aSide = glm::dot(Vec2(a.position) - point, normal);
            const float bSide = glm::dot(Vec2(b.position) - point, normal);
            if (aSide >= 0) kept[count++] = a;
            if ((aSide >= 0) != (bSide >= 0)) {
                // One side is negative here and the other isn't, so the divisor can't be 0;
                // distances of 3 and -1 give t = 0.75.
                const float t = aSide / (aSide - bSide);
                kept[count++] = {glm::mix(a.position, b.position, t), glm::mix(a.texel, b.texel, t),
                                 glm::mix(a.colour, b.colour, t)};
            }
        }
        // A fan of quads; the last one may have two equal corners.
        for (int i = 1; i + 1 < count; i += 2)
            mesh.insert(mesh.end(), {kept[0], kept[i], kept[i + 1], kept[std::min(i + 2, count - 1)]});
    }
}
