#pragma once
#include <optional>

#include "engine/draw/SceneView.h"
#include "engine/draw/StillLayer.h"

// The picture of the still scene that every frame begins with. It is drawn in tiles over many frames, at most a few
// milliseconds in each: first what is missing in view, then what changed, then sharper. What came or went in view
// appears at once, when all of it is painted; out of view the old picture of it is dropped. A new zoom or mood grows in
// a second layer beside the shown one; until it is there, the old one is shown stretched. Owned by ScenePainter.
class StillPicture {
public:
    explicit StillPicture(StillScene& scene);

    void SetMood(int mood, float seconds);
    Mood CurrentMood() const;

    // Spends a part of the frame on the picture: most of it while a page covers the screen. The view is snapped to
    // whole pixels.
    void Work(const SceneView& view, float frameSeconds, bool isCovered);
    void Copy(const SceneView& view);     // colours and depths, into the bound framebuffer
    void Finish() { mustFinish = true; }  // the next Work goes on until all is sharp
    void Forget();                        // else the old scene is seen where the next isn't drawn yet
    bool IsComplete() const;              // all that the last view saw is as the scene stands now
    // Something has come or gone that the next picture, of this view, won't show yet.
    bool IsMending(const SceneView& view) const;
    // Of what the last copy shows.
    const std::vector<Lamp>& Lamps() const { return lamps; }
    const std::vector<Water>& Waters() const { return waters; }
    const ViewPlane& Plane() const { return painter.plane; }

private:
    using Quality = StillLayer::Quality;
    void Fit(const SceneView& view);
    void Prepare(const SceneView& view);
    void TakeChanges();
    bool HasWrong(const std::optional<StillLayer>& layer) const;  // in view
    bool IsFadingToWrong() const;
    bool MendsAtOnce(const SceneView& view) const;
    void ChooseNextLayer(const SceneView& view);
    bool Improve(StillLayer& layer, const SceneView& view, int margin, Quality wanted);  // false when time is up
    bool Improve(StillLayer& layer, const PixelRect& area, int most, Quality wanted);
    bool Mend(const SceneView& view);
    bool LookAhead(const SceneView& view);
    void Show(StillLayer& layer, const SceneView& view, float opacity);
    PixelRect Seen(const StillLayer& layer, const SceneView& view, int margin = 0) const;

    StillScene& scene;
    TilePainter painter;
    GlProgram copy, stretch;
    GlVertexArray nothing;
    std::optional<StillLayer> shown, next, overview;  // the coarse overview fills gaps
    std::optional<StillLayer> mended;                 // what was bought in view, until all of it is painted
    bool isMended = false;                            // the next picture shows it
    std::vector<Lamp> lamps;
    std::vector<Water> waters;
    struct Kept {
        ViewPlane plane;
        std::optional<StillLayer> shown, overview;
    };
    std::optional<Kept> kept;  // of the stage, while another camera shows something else
    glm::ivec2 screen{0};      // and as far as the camera steps
    SceneView lastView;
    float restSeconds = 0;
    float zoomRestSeconds = 0;
    int mood = 0;
    float fadeSeconds = 0;
    float fade = 0;  // from shown to next
    bool mustFinish = false;
    double deadline = 0;
};
