#pragma once
#include "engine/draw/StillScene.h"

// A rectangle of pixels of the view plane, counted from the origin of the world.
struct PixelRect {
    int x0, y0, x1, y1;
};

// Draws tiles of the still scene: quickly with one sample a pixel, or sharply with four and softer shadows. Owned by
// StillPicture.
class TilePainter {
public:
    explicit TilePainter(StillScene& scene);

    static constexpr int tileSize = 128;
    static constexpr int mostTiles = 4;  // at a time, side by side; a sharp one comes alone

    ViewPlane plane;

    // Into the target, from its corner on.
    void Paint(GLuint target, glm::ivec2 corner, const PixelRect& rect, float pixelSize, const Mood& mood,
               bool isSharp);

private:
    StillScene& scene;
    GlProgram shrink;
    GlVertexArray nothing;
    GlTexture colours, depths;
    GlFramebuffer samples;
};
