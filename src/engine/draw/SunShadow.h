#pragma once
#include <functional>
#include <optional>
#include <vector>

#include "engine/draw/GlObjects.h"
#include "engine/draw/ViewPlane.h"

// What the sun sees of the still scene: a depth picture, kept and mended where something changed. Owned by StillScene.
class SunShadow {
public:
    SunShadow();
    // Makes room for everything in the bounds; all of it must be drawn anew.
    void Fit(const Bounds& bounds);
    // Something came or went inside the bounds: its shadow must be drawn anew.
    void Update(const Bounds& changed);
    // Draws a strip of what the sun sees of the bounds and is not known yet; false when all is. `drawInside` draws all
    // stills that meet an area of the sun's view.
    bool Provide(const Bounds& seen, const std::function<void(GlProgram&, const Rect&)>& drawInside);

    const ViewPlane& Plane() const { return plane; }
    void BindFor(GlProgram& program, int unit) const;  // sets its shadow uniforms

private:
    struct Blocks {
        glm::ivec2 first, last;  // the last one included
    };
    Blocks BlocksOf(const Bounds& bounds) const;
    std::optional<Blocks> TakeMissing(const Blocks& wanted);  // in the first row that has some

    GlProgram program;
    ViewPlane plane;  // faces the sun
    Rect area;
    glm::ivec2 size{0};
    glm::ivec2 blockCount{0};
    std::vector<bool> isDrawn;  // by block
    std::optional<GlTexture> depths;
    std::optional<GlFramebuffer> target;
};
