/*
 * Keeps pictures of the still scene in layers of tiles and puts each frame together from them.
 * Work goes first: it fits the layers to the window, takes the scene's changes and spends a
 * limited time on painting, the most needed tiles first. The shown layer is the main picture; a
 * change of zoom or mood grows in the next one, which takes over once it covers the view, while
 * the coarse overview fills holes. Copy then draws the result and relies on the layer that Work
 * has made.
 */
#include "engine/draw/StillPicture.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <utility>

#include "engine/draw/SceneShaders.h"
#include "engine/Time.h"

namespace {
// A frame of 0.1 s allows 0.02 s of work; one of 0.016 s would allow 0.0032 s and gets the least,
// 0.004 s.
constexpr double workSeconds = 0.004, mostWorkSeconds = 0.05;  // in a frame
constexpr float workShare = 0.2f;                              // of a long one
constexpr double coveredSeconds = 0.016;
constexpr float restBeforeZoom = 0.1f;  // a pinch is over
constexpr float restBeforeSharp = 0.15f;
constexpr float widestHalfHeight = 18;
constexpr float overviewCoarseness = 2, leastCoarseness = 1.8f;

// Room for the pixels wherever they begin, and half a tile on each side.
int LayerSide(int pixels) {
    // Adds two tiles and rounds up: 720 pixels give 1024. In a smaller layer two tiles of one view
    // could share a slot and push each other out again and again.
    constexpr int side = StillLayer::tileSize;
    return (pixels + 3 * side - 1) / side * side;
}
}  // namespace

StillPicture::StillPicture(StillScene& scene)
    : scene(scene),
      painter(scene),
      copy(shaders::fullScreenVertex, shaders::copyFragment),
      stretch(shaders::fullScreenVertex, shaders::stretchFragment) {}

void StillPicture::SetMood(int newMood, float seconds) {
    mood = newMood;
    fadeSeconds = seconds;
}

Mood StillPicture::CurrentMood() const {
    // The mood of the picture on screen, which lags behind the wanted one until the next layer
    // takes over.
    if (!shown) return Mood::Numbered(mood);
    return fade > 0 ? Mood::Between(Mood::Numbered(shown->MoodNumber()), Mood::Numbered(next->MoodNumber()), fade)
                    : Mood::Numbered(shown->MoodNumber());
}

// Layers belong to one window size and one direction of view.
void StillPicture::Fit(const SceneView& view) {
    const ViewPlane plane{view.Right(), view.Up()};
    // The camera's next step widens the layers, so that the view there fits in beside the present
    // one: 3 units across at 0.02 a pixel add 150 pixels.
    const glm::ivec2 newScreen =
        glm::ivec2(view.width, view.height) + glm::ivec2(glm::ceil(glm::abs(plane.Of(view.ahead)) / view.PixelSize()));
    if (shown && screen == newScreen && plane == painter.plane) return;
    // Kept layers are of the old size, so a new size ends them. Otherwise the direction being left
    // is put aside, unless one is already kept, and coming back to it finds its tiles again.
    if (screen != newScreen)
        kept.reset();
    else if (shown && !kept)
        kept = Kept{painter.plane, std::move(shown), std::move(overview)};
    // A moved-from optional still holds a value, so the layers put aside must be reset here too.
    next.reset(), shown.reset(), overview.reset(), mended.reset();
    fade = 0;
    screen = newScreen;
    painter.plane = plane;
    if (kept && kept->plane == plane) {
        shown = std::move(kept->shown);
        overview = std::move(kept->overview);
        kept.reset();
        return;
    }
    shown.emplace(glm::ivec2(LayerSide(screen.x), LayerSide(screen.y)));
    shown->Begin(view.PixelSize(), mood);
}

void StillPicture::Forget() {
    next.reset(), shown.reset(), overview.reset(), mended.reset(), kept.reset();
    fade = 0;
}

void StillPicture::TakeChanges() {
    for (const Bounds& change : scene.TakeChanges()) {
        for (std::optional<StillLayer>* layer : {&shown, &next, &overview, &mended})
            if (*layer) (*layer)->MarkWrong(painter.plane.Of(change));
        if (!kept) continue;
        // Kept layers are out of view: their wrong tiles can go at once.
        for (std::optional<StillLayer>* layer : {&kept->shown, &kept->overview})
            if (*layer) (*layer)->MarkWrong(kept->plane.Of(change)), (*layer)->DropWrong({});
    }
    // Work calls this while lastView is still the view of the frame before: a wrong tile that was
    // on screen may stay, one that only now comes in is dropped. It runs without new changes too,
    // since panning alone takes wrong tiles out of view.
    for (std::optional<StillLayer>* layer : {&shown, &next, &overview, &mended})
        if (*layer) (*layer)->DropWrong(Seen(**layer, lastView));
}

void StillPicture::ChooseNextLayer(const SceneView& view) {
    if (fade > 0) return;
    // While a pinch lasts, the zoom of the shown layer stays the goal; a new layer for each step
    // of it would be thrown away at once.
    const float pixelSize = zoomRestSeconds >= restBeforeZoom || mustFinish ? view.PixelSize() : shown->PixelSize();
    if (pixelSize == shown->PixelSize() && mood == shown->MoodNumber()) {
        next.reset();
    } else if (!next || next->PixelSize() != pixelSize || next->MoodNumber() != mood) {
        if (!next) next.emplace(shown->Size());
        // A new goal starts the next layer over. If the goal is what is shown already, as when a
        // mood is taken back, the layer is given up above.
        next->Begin(pixelSize, mood);
    }
}

// Nobody sees how it grows: at once in the right zoom and mood.
void StillPicture::Prepare(const SceneView& view) {
    kept.reset();  // the last stage was seen from elsewhere
    if (scene.IsEmpty()) return;
    if (shown->PixelSize() != view.PixelSize() || shown->MoodNumber() != mood) {
        next.reset();
        fade = 0;
        shown->Begin(view.PixelSize(), mood);
        if (overview) overview->SetMood(mood);
    }
    if (Time::Real() > deadline) return;  // the maps were made
    if (Improve(*shown, view, 0, Quality::Quick)) Improve(*shown, view, 0, Quality::Sharp);
}

void StillPicture::Work(const SceneView& view, float frameSeconds, bool isCovered) {
    deadline = Time::Real() + coveredSeconds;
    Fit(view);
    TakeChanges();
    zoomRestSeconds = view.halfHeight == lastView.halfHeight ? zoomRestSeconds + frameSeconds : 0;
    restSeconds =
        view.halfHeight == lastView.halfHeight && view.position == lastView.position ? restSeconds + frameSeconds : 0;
    // Only now: the rest times and TakeChanges need the view before.
    lastView = view;
    if (isCovered) return Prepare(view);
    if (!overview) {
        overview.emplace(glm::ivec2(LayerSide(int(std::ceil(float(screen.x) / leastCoarseness))),
                                    LayerSide(int(std::ceil(float(screen.y) / leastCoarseness)))));
        // For 1280 rows this is 0.05625 units a pixel, enough up to a half height of 20. A wider
        // view doubles it below and starts the layer over; a finer one would not fit into the size
        // chosen above.
        overview->Begin(2 * widestHalfHeight / float(view.height) * overviewCoarseness, mood);
    }
    while (overview->PixelSize() < view.PixelSize() * leastCoarseness) overview->Begin(overview->PixelSize() * 2, mood);

    // At slow frames it takes as long as ever, and not as many frames.
    const double work = std::clamp(double(frameSeconds * workShare), workSeconds, mostWorkSeconds);
    deadline = mustFinish ? std::numeric_limits<double>::max() : Time::Real() + work;
    if (MendsAtOnce(view)) {
        deadline = std::numeric_limits<double>::max();
        Mend(view);
        // The time is used up: with a deadline of 0 the steps below only check what is there and
        // paint nothing.
        deadline = mustFinish ? deadline : 0;
    }
    const bool isNew = !overview->Has(Seen(*overview, view), Quality::Outdated);
    if (isNew && !shown->Has(Seen(*shown, view), Quality::Outdated)) {
        // Something in view has no picture at all, as at the start of a scene: that is drawn at once.
        deadline = std::numeric_limits<double>::max();
        if (shown->PixelSize() != view.PixelSize()) {
            next.reset();
            fade = 0;
            shown->Begin(view.PixelSize(), mood);
        }
        Improve(*shown, view, 0, Quality::Outdated);
        deadline = mustFinish ? deadline : 0;
    }
    // Comes after the block above, which may have given the shown layer the right zoom and mood,
    // so that no next one is needed.
    ChooseNextLayer(view);

    const bool isAtZoom = shown->PixelSize() == view.PixelSize();
    // Each step starts only when those before it are complete. Holes come first, for which any old
    // tile will do, then quick tiles in view, then what lies just outside, and sharpness once the
    // camera rests.
    const auto improveAll = [&] {
        if (isAtZoom && !Improve(*shown, view, 0, Quality::Outdated)) return;
        if (fade > 0 && !Improve(*next, view, 0, Quality::Outdated)) return;
        if (!Improve(*overview, view, 0, Quality::Outdated)) return;
        // Mend must be through first. Wrong tiles count as Outdated, and Improve would otherwise
        // repaint them in the shown layer piece by piece, in plain view.
        if (isAtZoom && !(Mend(view) && Improve(*shown, view, 0, Quality::Quick))) return;
        if (next && !Improve(*next, view, 0, Quality::Quick)) return;
        // The camera may be about to fly to what was bought.
        while (const std::optional<PixelRect> dropped = overview->Dropped())
            if (!Improve(*overview, *dropped, 1, Quality::Quick)) return;
        if (isAtZoom && !Improve(*shown, view, StillLayer::tileSize / 2, Quality::Quick)) return;
        if (!Improve(*overview, view, 0, Quality::Quick)) return;
        if (restSeconds < restBeforeSharp && !mustFinish) return;
        if (next && !Improve(*next, view, 0, Quality::Sharp)) return;
        if (isAtZoom && !Improve(*shown, view, 0, Quality::Sharp)) return;
        if (!Improve(*overview, view, StillLayer::tileSize / 2, Quality::Quick)) return;
        if (isAtZoom && !mustFinish && !LookAhead(view)) return;
        // Heights get only the time that is left over.
        while (Time::Real() < deadline && scene.ProvideHeights()) {
        }
    };
    improveAll();

    if (next && next->Has(Seen(*next, view), Quality::Quick)) {
        // Only a change of mood alone fades; a new zoom appears at once. With 0.5 s for the fade
        // and frames of 0.02 s it grows by 0.04 a frame, and it stands still while the next layer
        // lacks a quick tile in view.
        const bool isFading = next->MoodNumber() != shown->MoodNumber() && next->PixelSize() == shown->PixelSize();
        fade = isFading && !mustFinish && fadeSeconds > 0 ? std::min(1.f, fade + frameSeconds / fadeSeconds) : 1;
    }
    if (fade >= 1) {
        std::swap(shown, next);
        // There is one overview for both moods, so it changes with the swap and serves as Outdated
        // until it is repainted.
        if (overview->MoodNumber() != shown->MoodNumber()) overview->SetMood(shown->MoodNumber());
        next.reset();
        fade = 0;
    }
    mustFinish = false;
}

// What has changed in view is painted beside the picture, and appears at once: no half rooms.
bool StillPicture::Mend(const SceneView& view) {
    const std::vector<PixelRect> wrong = shown->Wrong(Seen(*shown, view));
    if (!wrong.empty()) {
        if (!mended) mended.emplace(shown->Size());
        // A new layer has default zoom and mood, and Take needs both to match. Begun once, it
        // keeps its tiles from frame to frame until all are painted.
        if (mended->PixelSize() != shown->PixelSize() || mended->MoodNumber() != shown->MoodNumber())
            mended->Begin(shown->PixelSize(), shown->MoodNumber());
        for (const PixelRect& area : wrong)
            if (!Improve(*mended, area, TilePainter::mostTiles, Quality::Quick)) return isMended = false;
        // What moves there comes with it: that is told before the next picture.
        if (!std::exchange(isMended, true) && deadline < std::numeric_limits<double>::max()) return false;
        // With a limited deadline this comes a call after the painting was finished. In between
        // isMended is set, so IsMending no longer counts these tiles before they appear.
        for (const PixelRect& area : wrong) shown->Take(*mended, area);
    }
    mended.reset();
    isMended = false;
    return true;
}

// Where the camera goes next, and halfway there: no step sees more.
bool StillPicture::LookAhead(const SceneView& view) {
    // Quick everywhere before sharp anywhere; for the overview the second round is only a check.
    for (const Quality wanted : {Quality::Quick, Quality::Sharp}) {
        for (const float part : {0.5f, 1.0f}) {
            SceneView there = view;
            there.position += view.ahead * part;
            if (!Improve(*shown, there, StillLayer::tileSize / 2, wanted) ||
                !Improve(*overview, there, StillLayer::tileSize / 2, Quality::Quick))
                return false;
        }
    }
    return true;
}

bool StillPicture::IsComplete() const {
    // Wrong tiles are Outdated and so fail this test. A mood still to come does not count.
    return shown && shown->PixelSize() == lastView.PixelSize() && shown->Has(Seen(*shown, lastView), Quality::Quick) &&
           !IsFadingToWrong();
}

bool StillPicture::HasWrong(const std::optional<StillLayer>& layer) const {
    return layer && !layer->Wrong(Seen(*layer, lastView)).empty();
}

bool StillPicture::IsFadingToWrong() const { return fade > 0 && HasWrong(next); }

// What comes into view is painted as it is now: beside it nothing may stay as it was.
bool StillPicture::MendsAtOnce(const SceneView& view) const {
    if (!shown || shown->PixelSize() != view.PixelSize()) return false;
    const PixelRect seen = Seen(*shown, view);
    return !shown->Has(seen, Quality::Outdated) && !shown->Wrong(seen).empty();
}

bool StillPicture::IsMending(const SceneView& view) const {
    return (!isMended && HasWrong(shown) && !MendsAtOnce(view)) || IsFadingToWrong();
}

bool StillPicture::Improve(StillLayer& layer, const SceneView& view, int margin, Quality wanted) {
    // Nobody waits for what can't be seen yet.
    return Improve(layer, Seen(layer, view, margin), margin ? 1 : TilePainter::mostTiles, wanted);
}

bool StillPicture::Improve(StillLayer& layer, const PixelRect& area, int most, Quality wanted) {
    if (layer.Has(area, wanted)) return true;
    // Light is asked for whole tiles, since painting reaches beyond the area to their edges.
    if (!scene.ProvideLight(painter.plane, layer.TilesOf(area), deadline)) return false;
    while (Time::Real() < deadline) {
        if (!layer.Improve(area, wanted, most, painter)) return true;
        glFinish();  // or the time spent would not show
    }
    // The last piece may have completed the area just as the time ran out.
    return layer.Has(area, wanted);
}

PixelRect StillPicture::Seen(const StillLayer& layer, const SceneView& view, int margin) const {
    const Rect seen = painter.plane.SeenBy(view);
    const Vec2 low = seen.min / layer.PixelSize(), high = seen.max / layer.PixelSize();
    constexpr float rounding = 0.02f;
    // Absorbs float errors of a view on the pixel grid: 99.999 begins at 100, not 99, and 820.001
    // ends at 820, not 821. Copy starts at this corner and would be off by a pixel.
    return {int(std::floor(low.x + rounding)) - margin, int(std::floor(low.y + rounding)) - margin,
            int(std::ceil(high.x - rounding)) + margin, int(std::ceil(high.y - rounding)) + margin};
}

void StillPicture::Copy(const SceneView& view) {
    // Lamps and waters stay as they were while wrong tiles are on screen, to match the old picture
    // there.
    if (!HasWrong(shown) && !IsFadingToWrong()) {
        lamps = scene.Lamps();
        waters = scene.Waters();
    }
    glViewport(0, 0, view.width, view.height);
    glDisable(GL_CULL_FACE);
    glEnable(GL_DEPTH_TEST);
    glDepthMask(GL_TRUE);
    const PixelRect seen = Seen(*shown, view);
    if (fade == 0 && shown->PixelSize() == view.PixelSize() && shown->Has(seen, Quality::Outdated))
        return shown->Copy({seen.x0, seen.y0, seen.x0 + view.width, seen.y0 + view.height});
    // OpenGL writes no depth with the test off, so it stays on and lets everything pass: each
    // layer replaces the depths of the one below it, from coarse to fine.
    glDepthFunc(GL_ALWAYS);
    if (overview && (shown->PixelSize() != view.PixelSize() || !shown->Has(Seen(*shown, view), Quality::Outdated)))
        Show(*overview, view, 1);
    Show(*shown, view, 1);
    if (fade > 0) Show(*next, view, fade);
    glDepthFunc(GL_LESS);
}

void StillPicture::Show(StillLayer& layer, const SceneView& view, float opacity) {
    const PixelRect seen = Seen(layer, view);
    // Layer pixels per screen pixel: 0.02 on a layer of 0.05 is 0.4.
    const float scale = view.PixelSize() / layer.PixelSize();
    const Vec2 corner =
        painter.plane.Of(view.position) / layer.PixelSize() - Vec2(view.width, view.height) * 0.5f * scale;
    GlProgram& program = scale == 1 ? copy : stretch;
    program.Use();
    layer.Bind(0, 1);
    program.Set("colours", 0);
    program.Set("depths", 1);
    if (scale == 1) {
        program.Set("corner", layer.Wrapped({seen.x0, seen.y0}));
        program.Set("size", layer.Size());
    } else {
        program.Set("corner", corner);
        program.Set("scale", scale);
    }
    if (opacity < 1) {
        glEnable(GL_BLEND);
        // The mix follows the constant, not the alpha of the picture: 0.25 takes a quarter of this
        // layer and three quarters of what is there.
        glBlendColor(0, 0, 0, opacity);
        glBlendFunc(GL_CONSTANT_ALPHA, GL_ONE_MINUS_CONSTANT_ALPHA);
    }
    glBindVertexArray(nothing);
    if (layer.Has(seen, Quality::Outdated)) {
        glDrawArrays(GL_TRIANGLES, 0, 3);
    } else {
        constexpr int side = StillLayer::tileSize;
        glEnable(GL_SCISSOR_TEST);
        // A tile's right edge comes from the same formula as its neighbour's left one, so rounding
        // leaves no gap and no overlap. With the corner at 100 and a scale of 0.5, tile 1 covers
        // 56 to 312.
        const auto onScreen = [&](int tile, float from) {
            return int(std::lround((float(tile * side) - from) / scale));
        };
        for (int y = StillLayer::TileOf(seen.y0); y <= StillLayer::TileOf(seen.y1 - 1); y++) {
            for (int x = StillLayer::TileOf(seen.x0); x <= StillLayer::TileOf(seen.x1 - 1); x++) {
                // What was drawn before stays visible through the hole.
                if (layer.At(x, y) == Quality::None) continue;
                const int left = onScreen(x, corner.x), bottom = onScreen(y, corner.y);
                glScissor(left, bottom, onScreen(x + 1, corner.x) - left, onScreen(y + 1, corner.y) - bottom);
                glDrawArrays(GL_TRIANGLES, 0, 3);
            }
        }
        glDisable(GL_SCISSOR_TEST);
    }
    glDisable(GL_BLEND);
}
