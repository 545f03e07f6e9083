#pragma once
#include <optional>
#include <vector>

#include "engine/draw/FigureSet.h"
#include "engine/draw/GlObjects.h"
#include "engine/draw/GroundMap.h"
#include "engine/draw/Mood.h"
#include "engine/draw/ViewPlane.h"

// One bather in one frame. The place is that of the feet, facing local +z; a lying one has its head towards -z.
struct FigureDraw {
    const FigureLook* look = nullptr;
    const FigureClip* clip = nullptr;
    double phase = 0;
    Mat4 place{1};
    float scale = 1;
    bool soaking = false;  // stands in water: a foam ring instead of a shadow
    bool lying = false;
    float alpha = 1;
};

// Draws all animals in one batch and all people in another, far ones first; each part is a triangle on which the shader
// finds an ellipsoid. Owned by ScenePainter.
class FigurePainter {
public:
    FigurePainter();
    void Draw(std::vector<FigureDraw>& figures, const ViewPlane& plane, const Rect& seen, float pixelSize,
              const Mood& mood, const GroundMap& ground);

private:
    struct Corner {
        Vec4 rows[3];
        float cutAndPaint[3];
        uint8_t colourAndLight[4];
        uint8_t opacityAndSecond[4];
    };
    void Add(const FigureDraw& figure, const Mood& mood, const GroundMap& ground, bool withDetails, float pixelSize);
    void DrawCorners(GlProgram& program, size_t first, size_t end, const ViewPlane& plane, const Rect& seen,
                     float pixelSize, const Mood& mood);

    GlProgram people;
    std::optional<GlProgram> animals;  // made for the first one
    GlVertexArray layout;
    GlBuffer buffer;
    std::vector<Corner> corners;
};
