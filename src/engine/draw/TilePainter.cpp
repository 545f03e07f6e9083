/*
 * Paints one rectangle of the scene into a target texture. A quick one is drawn straight into its
 * place; a sharp one is drawn at double size into a buffer of its own and then shrunk into the
 * target. The plane must be set, and the light provided for the rectangle, before Paint is called.
 */
#include "engine/draw/TilePainter.h"

#include "engine/draw/SceneShaders.h"

TilePainter::TilePainter(StillScene& scene)
    : scene(scene),
      shrink(shaders::fullScreenVertex, shaders::shrinkFragment),
      colours(GlTexture::Kind::Colour, tileSize * 2, tileSize * 2, GL_NEAREST, GL_CLAMP_TO_EDGE),
      depths(GlTexture::Kind::Depth, tileSize * 2, tileSize * 2, GL_NEAREST, GL_CLAMP_TO_EDGE),
      samples(&colours, depths) {}

void TilePainter::Paint(GLuint target, glm::ivec2 corner, const PixelRect& rect, float pixelSize, const Mood& mood,
                        bool isSharp) {
    const Rect area{Vec2(rect.x0, rect.y0) * pixelSize, Vec2(rect.x1, rect.y1) * pixelSize};
    const glm::ivec2 size(rect.x1 - rect.x0, rect.y1 - rect.y0);
    // A sharp rectangle of 128 by 128 fills the buffer of 256 by 256 exactly, so a sharp one can't
    // be larger than one tile.
    const glm::ivec2 drawnCorner = isSharp ? glm::ivec2(0) : corner, drawnSize = isSharp ? size * 2 : size;
    glBindFramebuffer(GL_FRAMEBUFFER, isSharp ? GLuint(samples) : target);
    glViewport(drawnCorner.x, drawnCorner.y, drawnSize.x, drawnSize.y);
    // Clearing ignores the viewport: without the scissor it would wipe the neighbouring tiles. It
    // also obeys the masks, which are therefore set first.
    glEnable(GL_SCISSOR_TEST);
    glScissor(drawnCorner.x, drawnCorner.y, drawnSize.x, drawnSize.y);
    glEnable(GL_DEPTH_TEST);
    glDepthMask(GL_TRUE);
    glDepthFunc(GL_LESS);
    glEnable(GL_CULL_FACE);
    glDisable(GL_BLEND);
    glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
    glClearColor(0.6f, 0.8f, 0.5f, 1);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);
    scene.Draw(plane, area, mood, isSharp ? 2 : 1);
    if (isSharp) {
        glBindFramebuffer(GL_FRAMEBUFFER, target);
        glViewport(corner.x, corner.y, size.x, size.y);
        glScissor(corner.x, corner.y, size.x, size.y);
        // The target still holds the depths of its old picture, which must not reject the new one.
        // The test itself stays on, as GL writes no depth without it.
        glDepthFunc(GL_ALWAYS);
        shrink.Use();
        colours.Bind(0);
        depths.Bind(1);
        shrink.Set("colours", 0);
        shrink.Set("depths", 1);
        shrink.Set("corner", corner);
        glBindVertexArray(nothing);
        glDrawArrays(GL_TRIANGLES, 0, 3);
        glDepthFunc(GL_LESS);
    }
    glDisable(GL_SCISSOR_TEST);
}
