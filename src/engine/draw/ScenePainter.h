#pragma once
#include <vector>

#include "engine/draw/FigurePainter.h"
#include "engine/draw/ModelBuffers.h"
#include "engine/draw/SceneView.h"
#include "engine/draw/SoftQuads.h"
#include "engine/draw/StillPicture.h"

// Draws the 3D scene. What stands still is told once and kept as a picture; what moves is told anew for each frame.
// Owned by the app; needs an OpenGL ES 3.0 context from its making to its end.
class ScenePainter {
public:
    using StillId = int;

    ScenePainter();

    // Light, shadows and patterns are made for people of height 1 and a player at +z. A game with other measures says
    // so before it adds anything; see Camera.
    void SetWorld(float unit, float front);

    StillId AddStill(ModelRef model, const Mat4& place) { return scene.Add(std::move(model), toLook * place); }
    void RemoveStill(StillId id) { scene.Remove(id); }

    // For the next frame only.
    struct Moving {
        ModelRef model;
        Mat4 place;
        SurfaceLook look;
        Vec2 light;  // how much of the sun and of the lamps reaches it: see LightOn
    };
    void AddMoving(const Moving& thing);
    void AddFigure(const FigureDraw& figure);
    void AddQuad(const SoftQuad& quad);

    void SetMood(int mood, float seconds) { picture.SetMood(mood, seconds); }  // 0 day, 1 evening, 2 night

    Vec2 LightOn(const ModelRef& model, const Mat4& place) const;
    // Of what stood there in the last picture.
    float GroundHeight(Vec3 point) const { return scene.Ground().Height(Vec3(toLook * Vec4(point, 1))); }

    // Into the bound framebuffer, from its lower left corner. `time` moves the water.
    void Draw(const SceneView& view, double time, float frameSeconds);

    // The next Draw leaves nothing of the still scene to later frames: for pictures.
    void Finish() { picture.Finish(); }
    // A page hides what Draw shows: it only gets the picture ready.
    void SetCovered(bool covered) { isCovered = covered; }
    bool IsComplete() const { return picture.IsComplete(); }
    bool IsMending(const SceneView& view) const { return picture.IsMending(InLook(view)); }
    void ForgetPicture() { picture.Forget(); }  // before another scene

private:
    SceneView InLook(const SceneView& gameView) const;
    void Compose(const SceneView& view, double time, GLuint target);
    void AddShadowsAndRings(const Mood& mood, double time);
    void AddRing(const FigureDraw& figure, double time);
    void AddShadow(const Moving& thing, const Mood& mood);
    void AddShadows(const FigureDraw& figure, const Mood& mood);
    void AddHalos(const Mood& mood);
    void DrawMoving(const ViewPlane& plane, const Rect& seen, const Mood& mood, bool seeThrough);
    void DrawMoving(GlProgram& program, const ViewPlane& plane, const Rect& seen, const Mood& mood, bool seeThrough);
    void DrawWater(const ViewPlane& plane, const Rect& seen, const Mood& mood, double time);

    // The picture is put together here: the still one is copied into it fastest when both are of one kind.
    struct Canvas {
        glm::ivec2 size;
        GlTexture colours{GlTexture::Kind::Colour, size.x, size.y, GL_NEAREST, GL_CLAMP_TO_EDGE};
        GlTexture depths{GlTexture::Kind::Depth, size.x, size.y, GL_NEAREST, GL_CLAMP_TO_EDGE};
        GlFramebuffer target{&colours, depths};
    };
    std::optional<Canvas> canvas;
    Mat4 toLook{1};  // from the world of the game
    ModelBuffers buffers;
    StillScene scene;
    StillPicture picture;
    FigurePainter figurePainter;
    SoftQuadPainter quadPainter;
    GlProgram plainMoving, patternedMoving, waterProgram;
    GlVertexArray nothing;
    bool isCovered = false;
    std::vector<Moving> moving;
    std::vector<FigureDraw> figures;
    std::vector<SoftQuad> quads, shadows;
};
