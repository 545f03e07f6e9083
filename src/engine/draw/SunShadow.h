#pragma once
#include <functional>
#include <optional>

#include "engine/draw/GlObjects.h"
#include "engine/draw/ViewPlane.h"

// What the sun sees of the still scene: a depth picture, kept and mended where something changed. Owned by StillScene.
class SunShadow {
public:
    SunShadow();
    // Makes room for everything in the bounds; all of it must be drawn anew.
    void Fit(const Bounds& bounds);
    // Draws what the sun sees of the changed bounds. `drawInside` draws all stills that meet an area of the sun's view.
    void Update(const Bounds& changed, const std::function<void(GlProgram&, const Area&)>& drawInside);

    const ViewPlane& Plane() const { return plane; }
    void BindFor(GlProgram& program, int unit) const;  // sets its shadow uniforms

private:
    GlProgram program;
    ViewPlane plane;  // faces the sun
    Area area;
    glm::ivec2 size{0};
    std::optional<GlTexture> depths;
    std::optional<GlFramebuffer> target;
};
