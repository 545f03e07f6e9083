#pragma once
#include <vector>

#include "engine/draw/GlObjects.h"
#include "engine/draw/ViewPlane.h"

// A spot of colour, most of them soft: particles, shadows and halos.
struct SoftQuad {
    enum class Kind {
        Shadow,  // lies on the ground, round ends along its height
        Ring,    // lies on the water; the phase drives its wave
        Puff,    // faces the camera: steam, sparks
        Glow,    // as a puff, but adds light
        Streak,  // as a puff, but thin: falling water
        Star,    // as a puff, but with five points and a white edge
        Paper,   // as a puff, but a flat piece
    };
    Kind kind = Kind::Puff;
    Vec3 position{0};
    Vec2 halfSize{0.1f};
    Vec4 colour{1};
    float turn = 0;  // of what lies on the ground, in radians about y
    float phase = 0;
};

// Draws soft quads in one batch. Owned by ScenePainter.
class SoftQuadPainter {
public:
    SoftQuadPainter();
    void Draw(const std::vector<SoftQuad>& quads, const ViewPlane& plane, const Rect& seen);

private:
    struct Instance {
        Vec4 positionAndKind;
        Vec4 shape;
        uint8_t colour[4];
    };
    GlProgram program;
    GlVertexArray layout;
    GlBuffer buffer;
    std::vector<Instance> instances;
};
