/*
 * Gathers the moving models, figures and quads of one frame and paints them over the kept picture
 * of the still scene. The Add methods turn places by toLook as they store them, so SetWorld has to
 * come first, and Draw brings the view into the same space. Compose then works on its own canvas:
 * still picture, solid models, shadows, figures, water, see-through models, and last the quads
 * with rings and halos. The finished colours are blitted to the framebuffer that was bound when
 * Draw began. Draw empties the lists even when the scene is covered, so callers add everything
 * again for each frame.
 */
#include "engine/draw/ScenePainter.h"

#include <cmath>

#include "engine/draw/SceneShaders.h"

namespace {
// The angle of the figure's own z axis, from +z towards +x: an axis of (1, 0, 0) gives a quarter
// turn. Scale cancels out in atan2.
float TurnOf(const FigureDraw& figure) { return std::atan2(figure.place[2].x, figure.place[2].z); }
}  // namespace

// Members are made in the order of their declaration, not of this list: buffers must stay declared
// before scene, and scene before picture, as each is handed to the next.
ScenePainter::ScenePainter()
    : scene(buffers),
      picture(scene),
      plainMoving(shaders::surfaceVertex, shaders::noPatterns + shaders::movingFragment),
      patternedMoving(shaders::surfaceVertex, shaders::patterns + shaders::movingFragment),
      waterProgram(shaders::waterVertex, shaders::waterFragment) {}

void ScenePainter::AddMoving(const Moving& thing) {
    moving.push_back(thing);
    moving.back().place = toLook * thing.place;
}

// Takes a place in the game's world. The light is read at the middle of the model's underside; x
// is sun and y is lamps, as `reach` in movingFragment expects.
Vec2 ScenePainter::LightOn(const ModelRef& model, const Mat4& place) const {
    const Bounds bounds = model->bounds.Placed(toLook * place);
    const Vec3 middle = (bounds.min + bounds.max) * 0.5f, foot(middle.x, bounds.min.y, middle.z);
    return {scene.Ground().SunReach(foot), scene.Ground().LampLight(foot)};
}

void ScenePainter::AddFigure(const FigureDraw& figure) {
    figures.push_back(figure);
    figures.back().place = toLook * figure.place;
}

void ScenePainter::AddQuad(const SoftQuad& quad) {
    quads.push_back(quad);
    quads.back().position = Vec3(toLook * Vec4(quad.position, 1));
    // The length of a column is the scale: with a unit of 2 it is 0.5, and a half size of 0.4
    // becomes 0.2.
    quads.back().halfSize *= glm::length(Vec3(toLook[0]));
}

void ScenePainter::SetWorld(float unit, float front) {
    // With unit 1.8, a person 1.8 high becomes 1 high; with front 90, what lay at +x comes to +z.
    // Things added earlier keep their old places.
    toLook = glm::rotate(glm::scale(Mat4(1), Vec3(1 / unit)), glm::radians(-front), Vec3(0, 1, 0));
}

SceneView ScenePainter::InLook(const SceneView& gameView) const {
    const float unit = 1 / glm::length(Vec3(toLook[0]));
    SceneView view = gameView;
    view.position = Vec3(toLook * Vec4(view.position, 1));
    // A quaternion can only be read from a pure rotation, so the scale is taken out of the matrix
    // first.
    view.rotation = glm::normalize(glm::quat_cast(glm::mat3(toLook) * unit) * view.rotation);
    view.halfHeight /= unit;
    view.ahead = Vec3(toLook * Vec4(view.ahead, 0));
    return view.Snapped();
}

void ScenePainter::Draw(const SceneView& gameView, double time, float frameSeconds) {
    const SceneView view = InLook(gameView);
    GLint target = 0;
    // Asked before any other work, because Compose binds its canvas and the result must still
    // reach the caller's framebuffer.
    glGetIntegerv(GL_DRAW_FRAMEBUFFER_BINDING, &target);
    buffers.DropUnused();  // before a new stage takes its place
    picture.Work(view, frameSeconds, isCovered);

    // Before there is something to paint behind the page, the shaders get ready.
    if (!isCovered || scene.IsEmpty()) Compose(view, time, GLuint(target));
    glBindFramebuffer(GL_FRAMEBUFFER, GLuint(target));
    glViewport(0, 0, view.width, view.height);  // the interface comes next
    glDisable(GL_DEPTH_TEST);
    // Compose also appends rings and halos to quads, so without this they would pile up from frame
    // to frame.
    moving.clear();
    figures.clear();
    quads.clear();
    shadows.clear();
}

void ScenePainter::Compose(const SceneView& view, double time, GLuint target) {
    const glm::ivec2 size(view.width, view.height);
    if (!canvas || canvas->size != size) canvas.emplace(Canvas{size});
    glBindFramebuffer(GL_FRAMEBUFFER, canvas->target);
    glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
    picture.Copy(view);
    glFlush();  // software GL copies while the bathers are posed here
    // Blending would make the window see-through on some systems.
    glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_FALSE);

    const ViewPlane& plane = picture.Plane();
    const Rect seen = plane.SeenBy(view);
    const Mood mood = picture.CurrentMood();
    DrawMoving(plane, seen, mood, false);
    // Fills shadows for the next line, but puts rings into quads, which are drawn after the water
    // they float on.
    AddShadowsAndRings(mood, time);
    quadPainter.Draw(shadows, plane, seen);
    figurePainter.Draw(figures, plane, seen, view.PixelSize(), mood, scene.Ground());
    DrawWater(plane, seen, mood, time);
    DrawMoving(plane, seen, mood, true);
    AddHalos(mood);
    quadPainter.Draw(quads, plane, seen);

    glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
    glBindFramebuffer(GL_READ_FRAMEBUFFER, canvas->target);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, target);
    glBlitFramebuffer(0, 0, size.x, size.y, 0, 0, size.x, size.y, GL_COLOR_BUFFER_BIT, GL_NEAREST);
}

void ScenePainter::AddShadowsAndRings(const Mood& mood, double time) {
    for (const Moving& thing : moving) AddShadow(thing, mood);
    for (const FigureDraw& figure : figures) {
        if (figure.soaking)
            AddRing(figure, time);
        else
            AddShadows(figure, mood);
    }
}

void ScenePainter::AddRing(const FigureDraw& figure, double time) {
    const Vec3 feet(figure.place[3]);
    // A guess for a bather outside every basin; if basins overlap, the last one that holds the
    // feet decides.
    float surface = feet.y + 0.25f;
    for (const Water& water : picture.Waters())
        if (const auto area = water.Bounds(); feet.x > area.x && feet.x < area.z && feet.z > area.y && feet.z < area.w)
            surface = water.height;
    // The remainder is taken in double, so that a long running time keeps its fraction as a float.
    // Dropping whole thousands leaves fract(phase) in the shader unbroken, and the place puts
    // bathers out of step.
    const float phase = float(std::fmod(time * 0.45, 1000.0)) + std::abs(feet.x * 3.7f + feet.z * 1.3f);
    quads.push_back({SoftQuad::Kind::Ring,
                     {feet.x, surface + 0.012f, feet.z},
                     {0.40f, 0.36f},
                     Vec4(1, 1, 1, 0.75f * figure.alpha),
                     TurnOf(figure),
                     phase});
}

// Cars and whatever else moves over the ground.
void ScenePainter::AddShadow(const Moving& thing, const Mood& mood) {
    const Bounds& bounds = thing.model->bounds;
    const Vec3 at(thing.place[3]);
    if (thing.look != SurfaceLook::Solid || bounds.min.y > 0.05f || at.y > 0.1f) return;
    const Vec3 half = (bounds.max - bounds.min) * 0.5f * glm::length(Vec3(thing.place[0]));
    // Slides the shadow away from the sun by half of the half height: with half.y 1 and a sun at
    // (0.6, 0.8, 0), x moves by -0.375.
    const Vec3 middle = Vec3(thing.place * Vec4((bounds.min + bounds.max) * 0.5f, 1)) -
                        SunDirection() * (0.5f * half.y / SunDirection().y);
    shadows.push_back({SoftQuad::Kind::Shadow,
                       {middle.x, at.y + 0.02f, middle.z},
                       Vec2(half.x, half.z) * 1.2f,
                       Vec4(mood.shade, 0.45f),
                       std::atan2(thing.place[2].x, thing.place[2].z),
                       0});
}

void ScenePainter::AddShadows(const FigureDraw& figure, const Mood& mood) {
    const GroundMap& ground = scene.Ground();
    const Vec3 feet(figure.place[3]);
    const auto add = [&](Vec3 middle, Vec2 halfSize, float opacity, float turn) {
        shadows.push_back(
            {SoftQuad::Kind::Shadow, middle, halfSize, Vec4(mood.shade, opacity * figure.alpha), turn, 0});
    };
    if (figure.lying) return add({feet.x, ground.Height(feet) + 0.02f, feet.z}, {0.30f, 0.62f}, 0.3f, TurnOf(figure));

    const Vec3 sun = SunDirection();
    const Vec3 body = figure.look->set->Body() * figure.scale * glm::length(Vec3(figure.place[0]));
    const Vec2 away = -glm::normalize(Vec2(sun.x, sun.z));
    // Height times the slope of the sunlight: a body 1 high under a sun at (0.6, 0.8, 0) throws a
    // shadow 0.75 long.
    const float length = body.z * glm::length(Vec2(sun.x, sun.z)) / sun.y;
    // On the ground, or at the feet of one who sits on something.
    const Vec3 below(feet.x, std::min(ground.Height(feet), feet.y + 0.05f), feet.z);
    // By day from 0.13 in full shade to 0.40 in full sun. Above night 0.5 it moves towards 0.30,
    // halfway there at 0.75.
    const float opacity =
        glm::mix(0.13f + 0.27f * ground.SunReach(feet), 0.30f, glm::clamp(2 * mood.night - 1, 0.f, 1.f));
    const Vec3 middle = below + Vec3(away.x, 0, away.y) * length * 0.5f;
    if (body.y > body.x)  // an animal's shadow is as long as its back
        add(middle + Vec3(0, 0.02f, 0), {body.x * 1.1f, body.y}, opacity, TurnOf(figure));
    else
        add(middle + Vec3(0, 0.02f, 0), {0.23f, 0.23f + length * 0.5f}, opacity, std::atan2(away.x, away.y));
    add(below + Vec3(0, 0.022f, 0), {body.x, body.y}, 0.28f, TurnOf(figure));
}

void ScenePainter::AddHalos(const Mood& mood) {
    if (mood.night <= 0.2f) return;
    for (const Lamp& lamp : picture.Lamps())
        quads.push_back({SoftQuad::Kind::Glow,
                         lamp.position,
                         Vec2(lamp.radius * 0.34f),
                         {1, 0.72f, 0.35f, 0.55f * mood.night},
                         0,
                         0});
}

void ScenePainter::DrawMoving(const ViewPlane& plane, const Rect& seen, const Mood& mood, bool seeThrough) {
    DrawMoving(plainMoving, plane, seen, mood, seeThrough);
    DrawMoving(patternedMoving, plane, seen, mood, seeThrough);
}

void ScenePainter::DrawMoving(GlProgram& program, const ViewPlane& plane, const Rect& seen, const Mood& mood,
                              bool seeThrough) {
    bool isReady = false;
    for (const Moving& thing : moving) {
        // The program is recognised by its address, so callers must pass one of the two members,
        // never a copy.
        if ((thing.look == SurfaceLook::SeeThrough) != seeThrough ||
            thing.model->isPatterned != (&program == &patternedMoving) ||
            !seen.Meets(plane.Of(thing.model->bounds.Placed(thing.place))))
            continue;
        // Uniforms and GL state wait for the first thing that passes the tests; a pass without any
        // costs no program switch.
        if (!isReady) {
            isReady = true;
            program.Use();
            program.Set("toClip", plane.ToClip(seen));
            mood.SetLight(program);
            program.Set("viewDirection", plane.Forward());
            glEnable(GL_CULL_FACE);
            if (seeThrough) {
                glEnable(GL_BLEND);
                glBlendFunc(GL_SRC_ALPHA, GL_ONE_MINUS_SRC_ALPHA);
            }
        }
        program.Set("look", int(thing.look));
        program.Set("reach", thing.light);
        buffers.Draw(thing.model, thing.place, program, [](const Bounds&) { return true; });
    }
    glDisable(GL_CULL_FACE);
    glDisable(GL_BLEND);
}

void ScenePainter::DrawWater(const ViewPlane& plane, const Rect& seen, const Mood& mood, double time) {
    if (picture.Waters().empty()) return;
    waterProgram.Use();
    waterProgram.Set("toClip", plane.ToClip(seen));
    waterProgram.Set("time", float(std::fmod(time, 3600.0)));
    waterProgram.Set("night", mood.night);
    waterProgram.Set("sky", mood.sky);
    waterProgram.Set("lamp", mood.lamp);
    glEnable(GL_BLEND);
    glBlendFunc(GL_SRC_ALPHA, GL_ONE_MINUS_SRC_ALPHA);
    // Water is tested against depth but leaves none, or it would cut off see-through models and
    // quads drawn later below its surface.
    glDepthMask(GL_FALSE);
    glBindVertexArray(nothing);
    for (const Water& water : picture.Waters()) {
        waterProgram.Set("bounds", water.Bounds());
        waterProgram.Set("basin", water.basin);
        waterProgram.Set("joined", water.joined);
        waterProgram.Set("corner", water.corner);
        waterProgram.Set("height", water.height);
        glDrawArrays(GL_TRIANGLE_STRIP, 0, 4);
    }
    glDepthMask(GL_TRUE);
    glDisable(GL_BLEND);
}
