/*
 * Turns tables that describe panels and sprites, and laid out texts, into quads that take their
 * texels from one atlas. Begin comes first in a frame, since it sets the scale and may empty the
 * atlas. Panel and Sprite then fix the pixel grid and hand over to Look, which paints the shape,
 * glyph and text of a table and calls itself for the nested ones. Pictures are drawn into the
 * atlas once and found again in maps by their measures in pixels, while meshes stay in reference
 * units with y up.
 */
#include "engine/paint/Painter.h"

#include <algorithm>
#include <cmath>

#include "engine/Colour.h"

namespace {
// A length up to 1 is a share of the box around it.
float Length(const Value& length, float whole, float unit, float fallback) {
    // Because 1 still counts as a share, it means the whole length and not one unit. Other numbers
    // are scaled by `unit`: with a unit of 2, 0.5 of a box of 80 is 40 and 6 is 12. A fallback
    // above 1 comes back unscaled, as callers give it in final units already.
    const float value = length.Float(fallback);
    return value > 0 && value <= 1 ? value * whole : length.IsNumber() ? value * unit : value;
}

// Works in two steps: the inset shrinks the box around, then width, height and `at` place the look
// in the room that is left. Shares in `width` and `height` thus refer to the room after the inset.
Rect BoxOf(const Rect& around, const Value& look, float unit) {
    Rect box = around;
    if (const Value& inset = look["inset"]; inset) {
        const Vec2 whole = around.Size();
        const auto side = [&](int i, float length) {
            return Length(inset.IsTable() ? inset[i] : inset, length, unit, 0);
        };
        // The table's order is left, top, right, bottom, but y points up in the box, so the bottom
        // (3) is added to the minimum and the top (1) taken from the maximum.
        box.min += Vec2(side(0, whole.x), side(3, whole.y));
        box.max -= Vec2(side(2, whole.x), side(1, whole.y));
    }
    const Vec2 room = box.Size();
    const Vec2 size(Length(look["width"], room.x, unit, room.x), Length(look["height"], room.y, unit, room.y));
    const Vec2 at = look["at"].ToVec2(Vec2(0.5f)), move = look["move"].ToVec2() * unit;
    // `at` and `move` count down from the top and are turned over here. In a room 100 high, a look
    // 40 high with at.y = 0.25 starts 60 * 0.75 = 45 above the lower side, which leaves 15 above
    // it.
    box.min += (room - size) * Vec2(at.x, 1 - at.y) + Vec2(move.x, -move.y);
    box.max = box.min + size;
    return box;
}

Vec4 ReadColour(const Value& colour, Vec4 tint) {
    Vec4 parsed(1);
    ParseColour(colour.Text(), parsed);
    return parsed * tint;
}

// Packs a glyph's measures into separate bit fields: glyph from bit 0, face from 16, quarter from
// 20, size from 24, outline from 44. Size and outline are kept in eighths of a pixel, so 20.0 and
// 20.05 both give 160 and share a picture. Size has 20 bits, so it must stay below 131072 pixels
// or it runs into the outline.
uint64_t GlyphKey(FontFace face, uint16_t glyph, float size, float outline, int quarter) {
    return uint64_t(glyph) | uint64_t(face) << 16 | uint64_t(quarter) << 20 | uint64_t(std::lround(size * 8)) << 24 |
           uint64_t(std::lround(outline * 8)) << 44;
}
}  // namespace

// The three maps must be emptied along with the atlas, since their tiles hold places in it; meshes
// made earlier hold such places too, hence the result. `emojis` may stay, as it holds only glyph
// indices, which depend on neither scale nor atlas.
bool Painter::Begin(float pixelsPerUnit) {
    if (pixelsPerUnit == pixels && !atlas.IsNearlyFull()) return false;
    pixels = pixelsPerUnit;
    atlas.Clear();
    corners.clear(), polygons.clear(), glyphs.clear();
    return true;
}

Painter::Gradient Painter::ReadGradient(const Value& fill, Vec4 tint) {
    if (!fill.IsTable()) return {ReadColour(fill, tint), ReadColour(fill, tint)};
    return {ReadColour(fill[0], tint), ReadColour(fill[1], tint)};
}

// The grid has to be set before Look, which snaps each nested box to it.
void Painter::Panel(PaintMesh& out, const Rect& box, const Value& look, Vec4 tint) {
    grid = box.min;
    Look(out, box, look, tint, 1);
}

// Rounds corners and not sizes, so that two boxes with a common edge still share it afterwards.
// With 2 pixels a unit, a corner 3.3 units from the grid's origin moves to 3.5, which is 7 pixels.
Rect Painter::Snap(const Rect& box) const {
    const auto snap = [&](Vec2 corner) { return grid + glm::round((corner - grid) * pixels) / pixels; };
    return {snap(box.min), snap(box.max)};
}

// Look always gets a unit derived from the full box, so that borders and corners keep their
// thickness whatever the amount is.
void Painter::Sprite(PaintMesh& out, const Rect& box, const Value& sprite, Vec4 tint, const Fill& fill) {
    const size_t first = out.size();
    grid = box.min;
    // A sprite made for a width of 100 and painted 50 wide has a unit of 0.5. Only the width
    // counts, and the lower bound keeps a width of 0 from being divided by.
    const float unit = sprite["size"] ? box.Size().x / std::max(NativeSize(sprite).x, 1e-3f) : 1;
    const float amount = std::clamp(fill.amount, 0.0f, 1.0f);
    if (fill.kind == Fill::Kind::All || amount == 1) return Look(out, box, sprite, tint, unit);
    if (amount == 0) return;

    const bool across = fill.kind == Fill::Kind::LeftToRight || fill.kind == Fill::Kind::RightToLeft;
    const bool fromMin = fill.kind == Fill::Kind::LeftToRight || fill.kind == Fill::Kind::Upwards;
    if (fill.kind == Fill::Kind::Ring) {
        Look(out, box, sprite, tint, unit);
        const Vec2 centre = box.Centre();
        const float angle = amount * 6.2831853f;
        // `hand` points to the end of the filled part, clockwise from the top. `behind` is the
        // hand turned a quarter further clockwise, so its negative points back into the part
        // already passed. For an amount of 0.25 the hand is (1, 0) and the cut keeps the upper
        // half, of which the right half is the wanted quarter.
        const Vec2 hand(std::sin(angle), std::cos(angle)), behind(hand.y, -hand.x);
        if (amount <= 0.5f) {
            Cut(out, first, centre, Vec2(1, 0));
            Cut(out, first, centre, -behind);
        } else {
            // More than half a ring can't be had by cutting twice, as each cut keeps one side of a
            // line. So the right half is kept whole and a copy of the left half is cut by the
            // hand; the copy has to be taken before the first cut removes that half.
            PaintMesh left(out.begin() + std::ptrdiff_t(first), out.end());
            Cut(out, first, centre, Vec2(1, 0));
            Cut(left, 0, centre, Vec2(-1, 0));
            Cut(left, 0, centre, -behind);
            out.insert(out.end(), left.begin(), left.end());
        }
        return;
    }
    const int axis = across ? 0 : 1;
    const Vec2 size = box.Size();
    if (sprite["grows"]) {
        Rect part = box;
        // The part never gets shorter than the bar is thick, unless the bar itself is, so the
        // round ends keep their shape: a bar of 200 x 20 at 0.05 is 20 long and not 10.
        const float length = std::max(size[axis] * amount, std::min(size[axis], size[1 - axis]));
        if (fromMin)
            part.max[axis] = part.min[axis] + length;
        else
            part.min[axis] = part.max[axis] - length;
        return Look(out, part, sprite, tint, unit);
    }
    Look(out, box, sprite, tint, unit);
    Vec2 point = box.min, normal(0);
    // The normal points to the end where the fill starts. From left to right in a box from 0 to
    // 100, an amount of 0.3 puts the line at 30 and keeps what is left of it.
    point[axis] = fromMin ? box.min[axis] + size[axis] * amount : box.max[axis] - size[axis] * amount;
    normal[axis] = fromMin ? -1 : 1;
    Cut(out, first, point, normal);
}

// Paints from back to front: shape, glyph, text, then the nested looks in the order of the list.
// The box already snapped is what nested looks measure themselves against, and alpha goes down to
// them multiplied into the tint.
void Painter::Look(PaintMesh& out, const Rect& around, const Value& look, Vec4 tint, float unit) {
    const size_t first = out.size();
    const Rect box = Snap(BoxOf(around, look, unit));
    tint.w *= look["alpha"].Float(1);
    if (look["points"])
        PaintPolygon(out, box, look, tint, unit);
    else if (look["rays"].Int() > 0)
        PaintRays(out, box, look["rays"].Int(), ReadGradient(look["fill"], tint));
    else
        PaintPanel(out, box, look, tint, unit);
    if (const std::string& glyph = look["glyph"].Text(); !glyph.empty())
        Picture(out, box, glyph, look["grey"].Bool(), tint);
    if (const std::string& text = look["text"].Text(); !text.empty()) {
        TextStyle style = TextStyle().With(look["type"]);
        // The style is scaled before the layout, so that lines are broken for the size that is
        // really painted.
        style.size *= unit, style.outline *= unit;
        Text(out, box, Layout(text, style, box.Size()), style, tint);
    }
    for (const Value& part : look.List()) Look(out, box, part, tint, unit);

    // Turning comes last and covers everything added since `first`, nested looks included, so a
    // nested look's own turn is applied before that of its parent. Boxes are snapped before they
    // are turned.
    if (const float turn = look["turn"].Float(); turn != 0) {
        const float cosine = std::cos(glm::radians(turn)), sine = std::sin(glm::radians(turn));
        const Vec2 centre = box.Centre();
        for (size_t i = first; i < out.size(); i++) {
            const Vec2 arm = Vec2(out[i].position) - centre;
            out[i].position = Vec3(centre + Vec2(arm.x * cosine - arm.y * sine, arm.x * sine + arm.y * cosine), 0);
        }
    }
}

// The border is the same polygon with a larger rounding, painted first; the fill then covers its
// middle and leaves a rim.
void Painter::PaintPolygon(PaintMesh& out, const Rect& box, const Value& look, Vec4 tint, float unit) {
    const Value &points = look["points"], &border = look["border"], &fill = look["fill"];
    const float round = look["round"].Float() * unit;
    if (border) Polygon(out, box, points, round + border[0].Float() * unit, ReadGradient(border[1], tint));
    if (fill) Polygon(out, box, points, round, ReadGradient(fill, tint));
}

// Each ray is a triangle, written as a quad with the middle twice. It covers a quarter step to
// either side of its direction, so rays and gaps are equally wide: with 8 rays the first goes from
// -11.25 to 11.25 degrees. In a box that isn't square the tips lie on an ellipse.
void Painter::PaintRays(PaintMesh& out, const Rect& box, int rays, const Gradient& colour) const {
    const Vec2 white = atlas.WhiteTexel();
    for (int i = 0; i < rays; i++) {
        const auto edge = [&](float turn) {
            const float angle = (float(i) + turn) / float(rays) * 6.2831853f;
            return PaintVertex{Vec3(box.Centre() + Vec2(std::sin(angle), std::cos(angle)) * box.Size() * 0.5f, 0),
                               white, colour.bottom};
        };
        const PaintVertex middle{Vec3(box.Centre(), 0), white, colour.top};
        out.insert(out.end(), {middle, edge(-0.25f), edge(0.25f), middle});
    }
}

// Layers go from the shadow over the border to the fill and the inner shadow, each covering part
// of the one before.
void Painter::PaintPanel(PaintMesh& out, const Rect& box, const Value& look, Vec4 tint, float unit) {
    const Value &fill = look["fill"], &border = look["border"], &corner = look["corners"];
    const Vec2 size = box.Size();
    const auto radius = [&](int i) { return Length(corner.IsTable() ? corner[i] : corner, size.x, unit, 0); };
    // Radii given as shares refer to the width. The limit of half the shorter side keeps
    // neighbouring corners from overlapping.
    const Vec4 radii = glm::min(Vec4(radius(0), radius(1), radius(2), radius(3)), Vec4(std::min(size.x, size.y) / 2));
    const float borderWidth = border[0].Float() * unit;
    const Rect inner{box.min + borderWidth, box.max - borderWidth};
    // The inner curve shares its centre with the outer one, so the rim is equally wide all round:
    // a radius of 12 with a border of 3 leaves 9 inside.
    const Vec4 innerRadii = glm::max(radii - borderWidth, Vec4(0));

    if (const Value& shadow = look["shadow"]) {
        const Vec2 down(0, shadow[0].Float() * unit);
        // y points up, so moving the shadow down means subtracting. The offset is also handed on,
        // because Rounded has to paint as much more of the shadow's inside as the panel no longer
        // covers.
        Rounded(out, {box.min - down, box.max - down}, CornerShape::Shadow, radii, shadow[1].Float() * unit,
                ReadGradient(shadow[2], tint), down.y);
    }
    // Under a fill the border can be a full box, as the fill hides its middle; without one it must
    // be a ring, or the middle would show the border's colour.
    if (border)
        Rounded(out, box, fill ? CornerShape::Filled : CornerShape::Ring, radii, fill ? 0 : borderWidth,
                ReadGradient(border[1], tint));
    if (const Value& width = look["around"])
        Rounded(out, box, CornerShape::Outside, radii, width.Float() * unit, ReadGradient(fill, tint));
    else if (fill)
        Rounded(out, inner, CornerShape::Filled, innerRadii, 0, ReadGradient(fill, tint));
    if (const Value& shade = look["inner"])
        Rounded(out, inner, CornerShape::Inner, innerRadii, shade[1].Float() * unit, ReadGradient(shade[2], tint),
                shade[0].Float() * unit);
}

// A rounded box, put together from parts of the pictures of its corners.
struct Painter::RoundedBox {
    // A part of the box along one axis, from its left or upper side; parts at the far side mirror the near one.
    struct Span {
        // In reference units; values below 0 or beyond the box's size lie outside it, where
        // shadows and soft edges are.
        float from, to;
        enum { Near, Middle, Far } side;
    };
    PaintMesh& out;
    // Box and colour are references to the caller's, so a RoundedBox must not live longer than the
    // call that makes it.
    const Rect& box;
    const Gradient& colour;
    std::array<const Tile*, 4> tiles;  // upper left, upper right, lower right, lower left
    float extent;                      // of the corners inside the box, in pixels
    float pixels;                      // for a reference unit
    Vec2 white;                        // a texel

    // Adds one quad where two spans cross. `plain` takes the white texel in place of the corner's
    // picture, so that only the colour is seen. Spans without width are normal, for example
    // between corners that meet in the middle, and are dropped.
    void Add(const Span& x, const Span& y, bool plain = false) const {
        if (x.to - x.from < 1e-3f || y.to - y.from < 1e-3f) return;
        const Atlas::Place& place =
            tiles[y.side == Span::Far ? (x.side == Span::Far ? 2 : 3) : (x.side == Span::Far ? 1 : 0)]->place;
        const Vec2 size = box.Size();
        const Vec2 u = plain ? Vec2(white.x) : float(place.x) + Texels(x, size.x),
                   v = plain ? Vec2(white.y) : float(place.y) + Texels(y, size.y);
        const float left = box.min.x + x.from, right = box.min.x + x.to, upper = box.max.y - y.from,
                    lower = box.max.y - y.to;
        // Each part works out its colours from its own height in the box, so the gradient runs on
        // over the seams between parts.
        const Vec4 top = ColourAt(y.from / size.y), bottom = ColourAt(y.to / size.y);
        out.insert(out.end(), {{Vec3(left, upper, 0), Vec2(u.x, v.x), top},
                               {Vec3(right, upper, 0), Vec2(u.y, v.x), top},
                               {Vec3(right, lower, 0), Vec2(u.y, v.y), bottom},
                               {Vec3(left, lower, 0), Vec2(u.x, v.y), bottom}});
    }

private:
    // Turns distances from the nearest side into texels. At the far side they shrink from `from`
    // to `to`, which mirrors the picture: in a length of 100, a span from 90 to 102 gives 10 to
    // -2, and with an origin of -2 and a density of 1 the texels 12 to 0. A middle span stays on
    // one texel, the innermost, stretched over its length. Density and origin are read from the
    // first tile, so all four must agree in them.
    Vec2 Texels(const Span& span, float length) const {
        const float density = tiles[0]->density, origin = tiles[0]->origin.x;
        if (span.side == Span::Middle) return Vec2((extent - origin) * density);
        const Vec2 away = span.side == Span::Near ? Vec2(span.from, span.to) : length - Vec2(span.from, span.to);
        return (away * pixels - origin) * density;
    }
    Vec4 ColourAt(float share) const { return glm::mix(colour.top, colour.bottom, std::clamp(share, 0.0f, 1.0f)); }
};

// Corners and thin edges come from the atlas; all between them is plain, which costs a fifth a pixel.
void Painter::Rounded(PaintMesh& out, const Rect& box, CornerShape shape, Vec4 radii, float detail,
                      const Gradient& colour, float down) {
    if (box.IsEmpty()) return;
    using Span = RoundedBox::Span;
    // For Outside, `detail` is how far the plain surroundings reach and not a blur, so it must not
    // enlarge the corners.
    const float pixel = 1 / pixels, most = std::max({radii.x, radii.y, radii.z, radii.w}),
                blur = shape == CornerShape::Outside ? 0 : detail;
    const bool soft = shape == CornerShape::Shadow || shape == CornerShape::Inner;
    // One extent, made for the largest radius, serves all four corners, so their pictures fit the
    // same spans. A filled box with a radius of 10 at 2 pixels a unit gets 20 + 1 = 21 pixels.
    const float extent = std::ceil((soft ? most + blur + std::abs(down) : std::max(most, blur)) * pixels) + 1;
    RoundedBox parts{out, box, colour, {}, extent, pixels, atlas.WhiteTexel()};
    // The pointers stay valid while further corners are added, as a std::map doesn't move its
    // entries. The lower corners are painted upside down, so an inner shadow's offset changes its
    // sign for them.
    for (int i = 0; i < 4; i++)
        parts.tiles[size_t(i)] = &CornerTile(shape, radii[i] * pixels, extent, blur * pixels,
                                             shape == CornerShape::Inner ? (i < 2 ? down : -down) * pixels : 0);
    const float outside = -parts.tiles[0]->origin.x * pixel;
    // In a small box the corners are cut off at half its size, so that opposite ones meet and
    // don't overlap.
    const Vec2 size = box.Size(), corner = glm::min(Vec2(extent * pixel), size / 2.0f);

    // How far inside the edge anything but the plain middle is seen. The panel hides the rest of its own shadow, in the
    // corners from three tenths of the radius on.
    float edge = pixel;
    if (shape == CornerShape::Ring) edge = blur + pixel;
    if (shape == CornerShape::Inner) edge = extent * pixel;
    if (shape == CornerShape::Shadow) edge = std::abs(down) + pixel;
    const Vec2 thin = glm::min(Vec2(edge), corner);
    const Span left{-outside, corner.x, Span::Near}, across{corner.x, size.x - corner.x, Span::Middle},
        right{size.x - corner.x, size.x + outside, Span::Far};
    // Vertical spans count down from the upper side; Add turns them into heights.
    const Span upper{-outside, corner.y, Span::Near}, along{corner.y, size.y - corner.y, Span::Middle},
        lower{size.y - corner.y, size.y + outside, Span::Far};
    const Span leftEdge{-outside, thin.x, Span::Near}, rightEdge{size.x - thin.x, size.x + outside, Span::Far};
    const Span upperEdge{-outside, thin.y, Span::Near}, lowerEdge{size.y - thin.y, size.y + outside, Span::Far};
    if (shape == CornerShape::Shadow) {
        // A rounded corner's arc is deepest on the diagonal, r * (1 - 0.707) = 0.293 r from both
        // sides, so strips of 0.3 r cover all that shows beyond it. They form an L: first along
        // the upper or lower side, then down the rest of the corner, without overlap, since a
        // translucent shadow would be darker where painted twice.
        const Vec2 seen = glm::min(Vec2(edge + 0.3f * most), corner);
        for (const Span& x : {left, right}) {
            parts.Add(x, {-outside, seen.y, Span::Near});
            parts.Add(x, {size.y - seen.y, size.y + outside, Span::Far});
        }
        for (const Span& x : {Span{-outside, seen.x, Span::Near}, Span{size.x - seen.x, size.x + outside, Span::Far}}) {
            parts.Add(x, {seen.y, corner.y, Span::Near});
            parts.Add(x, {size.y - corner.y, size.y - seen.y, Span::Far});
        }
    } else {
        for (const Span& x : {left, right}) parts.Add(x, upper), parts.Add(x, lower);
    }
    // Between the corners, a single column or row of the picture is stretched along each edge.
    parts.Add(across, upperEdge), parts.Add(across, lowerEdge);
    parts.Add(leftEdge, along), parts.Add(rightEdge, along);
    // The plain inside is a column between the corners and a strip at either side, which only
    // fills the height that the corners leave free.
    if (shape == CornerShape::Filled) {
        parts.Add(across, {thin.y, size.y - thin.y, Span::Middle}, true);
        parts.Add({thin.x, corner.x, Span::Near}, along, true);
        parts.Add({size.x - corner.x, size.x - thin.x, Span::Far}, along, true);
    } else if (shape == CornerShape::Outside) {
        // The strips above and below take the whole width with the outer corners, those at the
        // sides just the height between them, so nothing is painted twice.
        const Span whole{-outside - detail, size.x + outside + detail, Span::Middle},
            height{-outside, size.y + outside, Span::Middle};
        parts.Add(whole, {-outside - detail, -outside, Span::Near}, true);
        parts.Add(whole, {size.y + outside, size.y + outside + detail, Span::Far}, true);
        parts.Add({-outside - detail, -outside, Span::Near}, height, true);
        parts.Add({size.x + outside, size.x + outside + detail, Span::Far}, height, true);
    }
}

// The key holds the size in pixels and the points but neither place nor colour, so equal shapes
// share a picture wherever they lie. A last number without a partner is left out of the corners.
void Painter::Polygon(PaintMesh& out, const Rect& box, const Value& points, float round, const Gradient& colour) {
    const Vec2 size = box.Size() * pixels;
    std::vector<float> key{size.x, size.y, round * pixels};
    for (const Value& number : points.List()) key.push_back(number.Float());
    auto found = polygons.find(key);
    if (found == polygons.end()) {
        std::vector<Vec2> corners;
        for (size_t i = 0; i + 1 < points.Size(); i += 2)
            corners.emplace_back(points[i].Float(), points[i + 1].Float());
        if (corners.empty()) return;
        const ShapePicture picture = DrawPolygon(corners, size, round * pixels);
        Tile tile = Store(picture.width, picture.height, picture.pixels);
        tile.origin = picture.origin;
        found = polygons.emplace(std::move(key), tile).first;
    }
    Place(out, found->second, Vec2(box.min.x, box.max.y), colour);
}

// Only the first glyph of the string is painted. It is as wide as the box, keeps its proportions
// and is centred in height, with its upper edge snapped to the grid.
void Painter::Picture(PaintMesh& out, const Rect& box, const std::string& emoji, bool grey, Vec4 colour) {
    auto known = emojis.find(emoji);
    if (known == emojis.end()) {
        std::vector<ShapedGlyph> shaped;
        fonts.Shape(emoji, false, shaped);
        known = emojis.emplace(emoji, shaped.empty() ? uint16_t(0) : shaped[0].index).first;
    }
    const Tile& tile = PictureTile(known->second, int(std::lround(box.Size().x * pixels)), grey);
    // A tile without a picture has a width of 0, by which the next line would divide.
    if (!tile.place.width) return;
    const Vec2 size(box.Size().x, box.Size().x * float(tile.place.height) / float(tile.place.width));
    const Vec2 corner(box.min.x, Snap({box.min, box.Centre() + size / 2.0f}).max.y);
    Place(out, tile, corner, {colour, colour});
}

void Painter::Text(PaintMesh& out, const Rect& box, const TextBlock& block, const TextStyle& style, Vec4 tint) {
    const Vec2 room = box.Size();
    // Measured up from the lower side of the box: align.y = 1 puts the block at the top, 0 at the
    // bottom. With a room of 100, a block of 20 and 0.5 it starts at 60 and ends at 40.
    const float top = room.y * style.align.y + block.size.y * (1 - style.align.y);
    const Vec4 outlineColour = style.outlineColour * tint;
    // All outlines come before all letters, or the outline of one letter would cover the one
    // before it.
    for (const bool outlines : {true, false}) {
        if (outlines && style.outline <= 0) continue;
        for (const TextBlock::Line& line : block.lines) {
            // Glyphs lie on whole pixels from the corner of the box, or they would blur; a quarter of a pixel is drawn
            // into them.
            const float height = std::round((top - line.baseLine) * pixels) / pixels;
            const float left = (room.x - line.width) * style.align.x;
            for (size_t i = line.first; i < line.first + line.count; i++) {
                const TextBlock::Glyph& glyph = block.glyphs[i];
                // Splits the place into whole pixels and quarters: 10.3 pixels become 41 quarters,
                // so the pen is at 10 and the glyph is drawn shifted by 0.25. It holds left of the
                // box too: -1 gives pixel -1 and quarter 3.
                const int quarters = int(std::lround((left + glyph.place.x) * pixels * 4));
                const Vec2 pen = box.min + Vec2(float(quarters >> 2) / pixels, height + glyph.place.y);
                const Vec4 colour = outlines ? outlineColour : (glyph.hasColour ? glyph.colour : style.colour) * tint;
                // Emojis get no outline and keep their own colours, taking only the alpha. Their
                // tile hangs from its upper left corner while the pen is on the base line, so it
                // is raised: a letter size of 100 pixels gives a picture 125 wide whose top is 93
                // above the line.
                if (glyph.face != FontFace::Emoji)
                    Place(out,
                          GlyphTile(glyph.face, glyph.index, block.letterSize * pixels,
                                    outlines ? style.outline * pixels : 0, quarters & 3),
                          pen, {colour, colour});
                else if (!outlines)
                    Place(out, PictureTile(glyph.index, int(std::lround(block.letterSize * 1.248f * pixels)), false),
                          pen + Vec2(0, block.letterSize * 0.93f), {Vec4(1, 1, 1, colour.w), Vec4(1, 1, 1, colour.w)});
            }
        }
    }
}

// Density is in texels a pixel, so 30 texels at a density of 0.5 and 2 pixels a unit are 30 units
// wide. The origin counts down and is turned over for y.
void Painter::Place(PaintMesh& out, const Tile& tile, Vec2 upperLeft, const Gradient& colour) const {
    if (!tile.place.width) return;
    const Vec2 from = upperLeft + Vec2(tile.origin.x, -tile.origin.y) / pixels;
    const Vec2 texel(tile.place.x, tile.place.y), texels(tile.place.width, tile.place.height);
    const Vec2 to = from + Vec2(texels.x, -texels.y) / (pixels * tile.density);
    out.insert(out.end(), {{Vec3(from, 0), texel, colour.top},
                           {Vec3(to.x, from.y, 0), texel + Vec2(texels.x, 0), colour.top},
                           {Vec3(to, 0), texel + texels, colour.bottom},
                           {Vec3(from.x, to.y, 0), texel + Vec2(0, texels.y), colour.bottom}});
}

// Sets only the place; callers fill in origin and density where the defaults don't fit.
Painter::Tile Painter::Store(int width, int height, const std::vector<uint32_t>& picture) {
    return {atlas.Add(width, height, picture.data())};
}

// The measures are compared exactly, so the slightest difference draws a new picture. The
// reference holds until Begin empties the map.
const Painter::Tile& Painter::CornerTile(CornerShape shape, float radius, float extent, float detail, float down) {
    const std::array<float, 5> key{float(shape), radius, extent, detail, down};
    if (const auto found = corners.find(key); found != corners.end()) return found->second;
    const ShapePicture picture = DrawCorner(shape, radius, extent, detail, down);
    Tile tile = Store(picture.width, picture.height, picture.pixels);
    tile.origin = picture.origin, tile.density = picture.density;
    return corners.emplace(key, tile).first->second;
}

const Painter::Tile& Painter::GlyphTile(FontFace face, uint16_t glyph, float size, float outline, int quarter) {
    const uint64_t key = GlyphKey(face, glyph, size, outline, quarter);
    if (const auto found = glyphs.find(key); found != glyphs.end()) return found->second;
    const GlyphPicture picture = fonts.Draw(face, glyph, size, outline, float(quarter) / 4);
    Tile tile = Store(picture.width, picture.height, picture.pixels);
    // The font counts `top` upwards from the base line, a tile's origin downwards.
    tile.origin = Vec2(picture.left, -picture.top);
    return glyphs.emplace(key, tile).first->second;
}

// Shares the map of the letters: the face keeps the keys apart, the width stands in for the size,
// and `grey` takes the place of the quarter. An empty result is stored as well, so it isn't asked
// for again, and Place skips it.
const Painter::Tile& Painter::PictureTile(uint16_t glyph, int width, bool grey) {
    const uint64_t key = GlyphKey(FontFace::Emoji, glyph, float(width), 0, grey);
    if (const auto found = glyphs.find(key); found != glyphs.end()) return found->second;
    GlyphPicture picture = fonts.Picture(glyph);
    Tile tile;
    if (picture.width > 0 && width > 0) {
        if (grey) MakeGrey(picture.pixels);
        // Pictures are only ever shrunk. One of 136 x 128 wanted 68 wide becomes 68 x 64 with a
        // density of 1; wanted 272 wide it is stored as it is with a density of 0.5, and Place
        // stretches it.
        if (width < picture.width) {
            const int height = std::max(1, int(std::lround(float(picture.height * width) / float(picture.width))));
            picture.pixels = Shrink(picture.pixels, picture.width, picture.height, width, height);
            picture.width = width, picture.height = height;
        }
        tile = Store(picture.width, picture.height, picture.pixels);
        tile.density = float(picture.width) / float(width);
    }
    return glyphs.emplace(key, tile).first->second;
}
