#pragma once
#include <array>
#include <map>
#include <span>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/paint/Atlas.h"
#include "engine/paint/Fonts.h"
#include "engine/paint/Paint.h"
#include "engine/paint/QuadRenderer.h"
#include "engine/paint/Shapes.h"
#include "engine/paint/TextLayout.h"
#include "engine/Value.h"

// How much of a sprite is shown.
struct Fill {
    enum class Kind { All, LeftToRight, RightToLeft, Upwards, Downwards, Ring };  // a ring goes clockwise from the top
    Kind kind = Kind::All;
    float amount = 1;
};

// Turns looks (Lua tables), sprites and texts into quads and draws them. Owned by App. Everything but Draw works
// without a GL context; without one, only texts are worth measuring.
//
// A look is a table of a shape and, in its list part, more looks that are painted over it. Lengths are reference units,
// y counts down; a length up to 1 is a share of the box around it.
//
//   place     inset = 6 or { left, top, right, bottom }; width, height, at = { 0.5, 0.5 } (where in the box around it,
//             default: the middle), move = { x, y }, turn = degrees counter-clockwise
//   panel     fill = "#colour" or { top, bottom }, corners = radius or { upper left, upper right, lower right, lower
//             left }, border = { width, colour or { top, bottom } }, shadow = { down, blur, colour },
//             inner = { down, blur, colour } (a shadow inside), around = width (everything but the box, so far out)
//   polygon   points = { x, y, ... } in shares of the box, round = radius, fill, border
//   rays      rays = count, fill: from the middle to the edges, fading
//   glyph     glyph = "💎", grey = true
//   text      text = "MAX", type = { a TextStyle }
//   all       alpha = 0..1
//
// A sprite is a look with `size = { width, height }`: it is drawn for that box and scaled to the one it gets. With
// `grows = true` a fill amount makes it shorter in place of cutting it, so that its ends stay round.
class Painter {
public:
    Painter() : texts(fonts) {}

    // Before the meshes of a frame are made. True when those of earlier frames must be made again: the scale of the
    // screen has changed or the atlas was full.
    bool Begin(float pixelsPerUnit);

    void Panel(PaintMesh& out, const Rect& box, const Value& look, Vec4 tint = Vec4(1));
    void Sprite(PaintMesh& out, const Rect& box, const Value& sprite, Vec4 tint = Vec4(1), const Fill& fill = {});
    static Vec2 NativeSize(const Value& sprite) { return sprite["size"].ToVec2(Vec2(100)); }

    // A side of the box that is 0 has no bound.
    TextBlock Layout(std::string_view text, const TextStyle& style, Vec2 box) {
        return texts.Layout(text, style, box, pixels);
    }
    void Text(PaintMesh& out, const Rect& box, const TextBlock& block, const TextStyle& style, Vec4 tint = Vec4(1));

    // Blends over the bound framebuffer; an opaque one stays opaque. It is fastest, in software several times, on one
    // without a depth buffer.
    void Draw(std::span<const PaintVertex> mesh, const Mat4& toClip) { renderer.Draw(mesh, atlas, pixels, toClip); }

private:
    struct Tile {  // a picture in the atlas, with its place around the thing it shows
        Atlas::Place place;
        Vec2 origin{0};     // of its upper left corner, in pixels of the screen, y down
        float density = 1;  // texels a pixel
    };
    struct Gradient {
        Vec4 top{0}, bottom{0};
    };
    struct RoundedBox;

    // `unit` is how large a unit of the look is painted: sprites are scaled.
    void Look(PaintMesh& out, const Rect& around, const Value& look, Vec4 tint, float unit);
    void PaintPolygon(PaintMesh& out, const Rect& box, const Value& look, Vec4 tint, float unit);
    void PaintRays(PaintMesh& out, const Rect& box, int rays, const Gradient& colour) const;
    void PaintPanel(PaintMesh& out, const Rect& box, const Value& look, Vec4 tint, float unit);
    static Gradient ReadGradient(const Value& fill, Vec4 tint);  // "#colour" or { top, bottom }

    void Rounded(PaintMesh& out, const Rect& box, CornerShape shape, Vec4 radii, float detail, const Gradient& colour,
                 float down = 0);
    void Polygon(PaintMesh& out, const Rect& box, const Value& points, float round, const Gradient& colour);
    void Picture(PaintMesh& out, const Rect& box, const std::string& emoji, bool grey, Vec4 colour);
    Rect Snap(const Rect& box) const;
    void Place(PaintMesh& out, const Tile& tile, Vec2 upperLeft, const Gradient& colour) const;

    Tile Store(int width, int height, const std::vector<uint32_t>& picture);
    const Tile& CornerTile(CornerShape shape, float radius, float extent, float detail, float down);
    const Tile& GlyphTile(FontFace face, uint16_t glyph, float size, float outline, int quarter);
    const Tile& PictureTile(uint16_t glyph, int width, bool grey);

    Fonts fonts;
    TextLayout texts;
    Atlas atlas;
    float pixels = 1;  // of the screen, for a reference unit
    Vec2 grid{0};      // a corner of the panel or sprite being painted: its parts lie on whole pixels from there
    std::map<std::array<float, 5>, Tile> corners;
    std::map<std::vector<float>, Tile> polygons;
    std::unordered_map<uint64_t, Tile> glyphs;
    std::unordered_map<std::string, uint16_t> emojis;

    QuadRenderer renderer;
};
