/*
 * Hands the scene to the painter for each picture, called by the app through drawScene. Shapes
 * that stand still are given once and kept by id, while moving shapes and figures are given anew
 * in every picture. `frame` counts the pictures and stamps what was seen, so what has gone is
 * found by its old stamp. Mood, curtain and completeness belong to the whole program and can be
 * used without a drawer.
 */
#include "engine/SceneDrawer.h"

#include <algorithm>
#include <cmath>

#include "engine/Animation.h"
#include "engine/App.h"
#include "engine/Camera.h"
#include "engine/Crowd.h"
#include "engine/Figure.h"
#include "engine/LineRenderer.h"
#include "engine/Log.h"
#include "engine/Node.h"
#include "engine/Particles.h"
#include "engine/Shape.h"
#include "engine/Time.h"

namespace {
int wantedMood = 0;
float moodSeconds = 0;
SceneDrawer::Curtain curtain = SceneDrawer::Curtain::Open;
bool isComplete = true;  // without a window nobody sees it

// Whatever doesn't look solid is treated as moving, even when it stands.
bool IsMoving(const Shape& shape) { return shape.moving || shape.Look() != SurfaceLook::Solid; }
bool IsParked(const Shape& shape) { return shape.GetNode().Position().y < Node::parkedBelow; }
}  // namespace

SceneDrawer::SceneDrawer(App& newApp) : app(newApp) {
    app.drawScene = [this](int, int) { Draw(); };
}
// The function holds this drawer, so the app must not keep it any longer.
SceneDrawer::~SceneDrawer() { app.drawScene = nullptr; }

void SceneDrawer::SetMood(int newMood, float seconds) {
    wantedMood = newMood;
    moodSeconds = seconds;
}

void SceneDrawer::SetCurtain(Curtain newCurtain) { curtain = newCurtain; }

bool SceneDrawer::IsComplete() { return isComplete; }

void SceneDrawer::Draw() {
    // Stays false on each early return below; only the end of a full picture can set it.
    if (!app.IsHeadless()) isComplete = false;
    const Camera* camera = Camera::Main();
    if (curtain == Curtain::Building) ForgetStills();
    // Behind a stage that is being built, a window gets a single picture, the one that makes the
    // painter. Later ones stop here.
    if (!camera || (curtain == Curtain::Building && (painter || app.IsHeadless()))) return;
    if (!painter) painter = std::make_unique<ScenePainter>();
    painter->SetWorld(camera->unit, camera->front);
    painter->SetCovered(curtain != Curtain::Open && !app.IsHeadless());
    // The shaders get ready while the first stage is put together.
    if (curtain == Curtain::Building) return painter->Draw(camera->View(), Time::Exact(), 0);
    // After a cut, as when the curtain opens, all that is in view is painted at once, and nothing may be missing there.
    const Camera* seenFrom = curtain == Curtain::Open ? camera : nullptr;
    // While the curtain isn't open the last camera is null, so opening it counts as a cut, just as
    // a change of cameras does.
    const bool isCut = std::exchange(lastCamera, seenFrom) != seenFrom && seenFrom;
    const bool areMade = models.Provide(app.IsHeadless() || isCut);
    if (isCut) moving.clear();  // what has gone leaves with the old view
    frame++;
    // The painter hears only of a change; the same mood with other seconds does nothing.
    if (std::exchange(mood, wantedMood) != wantedMood) painter->SetMood(mood, moodSeconds);
    AddShapes();
    if (app.IsHeadless()) {  // the walls are known before anybody steps aside
        painter->Finish();
        painter->Draw(camera->View(), Time::Exact(), 0);
        AddShapes();
    }
    // Reaches back to the last picture that came this far, so the time behind a building stage
    // counts in the next one.
    const float seconds = float(Time::Exact() - std::exchange(lastDrawn, Time::Exact()));
    PartCrowd(seconds);
    AddFigures();
    Particles::AddAll(*painter, -camera->GetNode().Forward());
    LineRenderer::AddAll(*painter, -camera->GetNode().Forward());
    if (app.IsHeadless()) painter->Finish();  // a single picture is sharp at once
    painter->Draw(camera->View(), Time::Exact(), seconds);
    if (!app.IsHeadless()) isComplete = areMade && painter->IsComplete();
}

void SceneDrawer::PartCrowd(float seconds) {
    // Before the first picture there is no painter, and the ground is flat at 0.
    Crowd::Step(seconds, [this](Vec3 point) { return painter ? painter->GroundHeight(point) : 0; });
}

// The last stage makes room for the next.
void SceneDrawer::ForgetStills() {
    // Also covers the time before there is a painter, as only a painter brings stills.
    if (stills.empty()) return;
    for (const auto& [shape, still] : stills) painter->RemoveStill(still.id);
    stills.clear();
    moving.clear();
    painter->ForgetPicture();
}

// While models of what stands are still being made, all of it stays as it is: else there would be gaps in the picture.
// What moves appears together with what came with it and stands, and leaves together with the picture without it.
void SceneDrawer::AddShapes() {
    const bool areStillsMade = std::ranges::all_of(
        Shape::Shown(), [](const Shape* shape) { return IsMoving(*shape) || shape->HasModel() || IsParked(*shape); });
    // The order matters: UpdateStills asks for each model, which would make a missing one on the
    // spot, so it runs only when none is missing. A picture in which a still has changed doesn't
    // count as painted.
    const bool isPainted = areStillsMade && !UpdateStills() && !painter->IsMending(Camera::Main()->View());
    if (isPainted) paintedUntil = Time::Exact();
    for (Shape* shape : Shape::Shown()) {
        // A door shown at 10.0 together with its wall waits while the wall is painted. If that is
        // done at 10.3, paintedUntil becomes 10.3 and the door appears.
        if (!IsMoving(*shape) || shape->ShownSince() > paintedUntil || !shape->HasModel()) continue;
        const Mat4 place = shape->GetNode().WorldMatrix();
        if (place[3].y < Node::parkedBelow) {
            // Forgotten at once, or the loop below would go on drawing it at its last place.
            moving.erase(shape);
            continue;
        }
        const ModelRef& model = shape->GetModel();
        const Moving& thing = moving[shape] = {{model, place, shape->Look(), painter->LightOn(model, place)}, frame};
        painter->AddMoving(thing.drawn);
    }
    // Draws what has gone from its stored model and place until the picture without it is ready,
    // then drops it. The shape may no longer exist, so its pointer serves only as a key.
    std::erase_if(moving, [&](const auto& entry) {
        const Moving& thing = entry.second;
        if (thing.seen != frame && !isPainted) painter->AddMoving(thing.drawn);
        return thing.seen != frame && isPainted;
    });
}

bool SceneDrawer::UpdateStills() {
    bool isChanged = false;
    for (Shape* shape : Shape::Shown()) {
        if (IsMoving(*shape)) continue;
        const Mat4 place = shape->GetNode().WorldMatrix();
        if (place[3].y < Node::parkedBelow) continue;
        auto [still, isNew] = stills.try_emplace(shape);
        const ModelRef& model = shape->GetModel();
        // A still can't be changed in the painter: a new place or model means removing it and
        // adding it under a new id.
        if (isNew || still->second.place != place || still->second.model != model) {
            if (!isNew) painter->RemoveStill(still->second.id);
            still->second = {painter->AddStill(model, place), model, place, frame};
            isChanged = true;
        }
        still->second.seen = frame;
    }
    // Unseen are shapes that were hidden or parked, or that now move.
    const size_t gone = std::erase_if(stills, [&](const auto& still) {
        if (still.second.seen == frame) return false;
        painter->RemoveStill(still.second.id);
        return true;
    });
    return isChanged || gone > 0;
}

const FigureSet* SceneDrawer::FiguresOf(const std::string& kind) {
    // The entry stays even when the kind is unknown or its description fails, so each kind is
    // tried only once.
    const auto [entry, isNew] = figures.try_emplace(kind);
    if (const Value* description = isNew ? app.Assets().Find(kind) : nullptr)
        Guarded(kind, [&] { entry->second = std::make_unique<FigureSet>(*description); });
    return entry->second.get();
}

namespace {
std::string_view JoyfulPose(std::string_view pose) {
    return pose == "idle" ? "cheer" : pose == "walk" ? "walk_cheer" : pose == "soak" ? "soak_wave" : pose;
}

Mat4 TurnedTo(const Mat4& place, Vec3 target, float share) {
    const Vec3 feet(place[3]), way = target - feet;
    const float own = std::atan2(place[2].x, place[2].z), turn = std::atan2(way.x, way.z) - own;
    // Turns about the feet, so the figure stays where it stands. The remainder picks the shorter
    // way: from 170 to -170 degrees is 20 degrees, not -340, and a share of 0.5 turns it by 10.
    return glm::translate(Mat4(1), feet) *
           glm::rotate(Mat4(1), share * std::remainder(turn, 2 * glm::pi<float>()), Vec3(0, 1, 0)) *
           glm::translate(Mat4(1), -feet) * place;
}
}  // namespace

void SceneDrawer::AddFigures() {
    for (Figure* figure : Figure::Shown()) {
        const Node& node = figure->GetNode();
        FigureDraw draw;
        draw.place = node.WorldMatrix();
        if (draw.place[3].y < Node::parkedBelow) continue;
        // Stepping aside moves only what is drawn; the node keeps its place.
        draw.place[3] += Vec4(figure->aside, 0);
        const FigureSet* set = FiguresOf(figure->kind);
        if (!set) continue;
        // Made at the first drawing and kept with the figure.
        if (!figure->made) {
            const Value look = figure->OwnLook();
            figure->made = std::make_shared<FigureLook>(set->MakeLook(look));
            figure->ownSize = look["size"].Float(1);
        }
        const std::string& ownPose = figure->Pose();
        const float joy = figure->Joy();
        const std::string_view pose = joy > 0 ? JoyfulPose(ownPose) : ownPose;
        // Only one that stands idle turns to what it cheers; a walking one keeps its direction.
        if (joy > 0 && ownPose == "idle") draw.place = TurnedTo(draw.place, figure->cheeredPlace, joy);
        const Animation* animation = figure->animation;
        draw.look = figure->made.get();
        draw.clip = set->Clip(pose);
        if (!draw.clip) draw.clip = set->Clip("idle");
        // Counted in rounds of the clip: 3 seconds and 0.5 ahead in a clip of 2 seconds give 1.75.
        draw.phase = ((animation ? animation->PoseTime() : 0) + figure->ahead) / draw.clip->seconds;
        draw.alpha = figure->alpha;
        draw.scale = figure->size * figure->ownSize;
        // Asked of the pose that is shown; "soak_wave" still counts as soaking.
        draw.soaking = pose.starts_with("soak");
        draw.lying = pose.starts_with("lie");
        painter->AddFigure(draw);
    }
}
