#include "engine/paint/Painter.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace {
constexpr const char* vertexShader = R"(#version 300 es
uniform mat4 toClip;
uniform vec2 texelSize;
layout(location = 0) in vec3 position;
layout(location = 1) in vec2 texel;
layout(location = 2) in vec4 colour;
out vec2 at;
out vec4 tint;
void main() {
    gl_Position = toClip * vec4(position, 1.0);
    at = texel * texelSize;
    tint = vec4(colour.rgb * colour.a, colour.w);
})";
constexpr const char* pixelShader = R"(#version 300 es
precision mediump float;
uniform sampler2D atlas;
in vec2 at;
in vec4 tint;
out vec4 result;
void main() { result = texture(atlas, at) * tint; })";

// A length up to 1 is a share of the box around it.
float Length(const Value& length, float whole, float unit, float fallback) {
    const float value = length.Float(fallback);
    return value > 0 && value <= 1 ? value * whole : length.IsNumber() ? value * unit : value;
}

Rect BoxOf(const Rect& around, const Value& look, float unit) {
    Rect box = around;
    if (const Value& inset = look["inset"]; inset) {
        const Vec2 whole = around.Size();
        const auto side = [&](int i, float length) {
            return Length(inset.IsTable() ? inset[i] : inset, length, unit, 0);
        };
        box.min += Vec2(side(0, whole.x), side(3, whole.y));
        box.max -= Vec2(side(2, whole.x), side(1, whole.y));
    }
    const Vec2 room = box.Size();
    const Vec2 size(Length(look["width"], room.x, unit, room.x), Length(look["height"], room.y, unit, room.y));
    const Vec2 at = look["at"].ToVec2(Vec2(0.5f)), move = look["move"].ToVec2() * unit;
    box.min += (room - size) * Vec2(at.x, 1 - at.y) + Vec2(move.x, -move.y);
    box.max = box.min + size;
    return box;
}

Vec4 ReadColour(const Value& colour, Vec4 tint) {
    Vec4 parsed(1);
    ParseColour(colour.Text(), parsed);
    return parsed * tint;
}

uint64_t GlyphKey(FontFace face, uint16_t glyph, float size, float outline, int quarter) {
    return uint64_t(glyph) | uint64_t(face) << 16 | uint64_t(quarter) << 20 | uint64_t(std::lround(size * 8)) << 24 |
           uint64_t(std::lround(outline * 8)) << 44;
}
}  // namespace

Painter::~Painter() {
    if (!program) return;
    glDeleteProgram(program);
    glDeleteVertexArrays(1, &vertexArray);
    glDeleteBuffers(1, &vertexBuffer);
    glDeleteBuffers(1, &indexBuffer);
}

bool Painter::Begin(float pixelsPerUnit) {
    if (pixelsPerUnit == pixels && !atlas.IsNearlyFull()) return false;
    pixels = pixelsPerUnit;
    atlas.Clear();
    corners.clear(), polygons.clear(), glyphs.clear();
    return true;
}

void Painter::Panel(PaintMesh& out, const Rect& box, const Value& look, Vec4 tint) { Look(out, box, look, tint, 1); }

void Painter::Sprite(PaintMesh& out, const Rect& box, const Value& sprite, Vec4 tint, const Fill& fill) {
    const size_t first = out.size();
    const float unit = box.Size().x / std::max(NativeSize(sprite).x, 1e-3f);
    const float amount = std::clamp(fill.amount, 0.0f, 1.0f);
    if (fill.kind == Fill::Kind::All || amount == 1) return Look(out, box, sprite, tint, unit);
    if (amount == 0) return;

    const bool across = fill.kind == Fill::Kind::LeftToRight || fill.kind == Fill::Kind::RightToLeft;
    const bool fromMin = fill.kind == Fill::Kind::LeftToRight || fill.kind == Fill::Kind::Upwards;
    if (fill.kind == Fill::Kind::Ring) {
        Look(out, box, sprite, tint, unit);
        const Vec2 centre = box.Centre();
        const float angle = amount * 6.2831853f;
        const Vec2 hand(std::sin(angle), std::cos(angle)), behind(hand.y, -hand.x);
        if (amount <= 0.5f) {
            Cut(out, first, centre, Vec2(1, 0));
            Cut(out, first, centre, -behind);
        } else {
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
        const float length = std::max(size[axis] * amount, std::min(size[axis], size[1 - axis]));
        if (fromMin)
            part.max[axis] = part.min[axis] + length;
        else
            part.min[axis] = part.max[axis] - length;
        return Look(out, part, sprite, tint, unit);
    }
    Look(out, box, sprite, tint, unit);
    Vec2 point = box.min, normal(0);
    point[axis] = fromMin ? box.min[axis] + size[axis] * amount : box.max[axis] - size[axis] * amount;
    normal[axis] = fromMin ? -1 : 1;
    Cut(out, first, point, normal);
}

void Painter::Look(PaintMesh& out, const Rect& around, const Value& look, Vec4 tint, float unit) {
    const size_t first = out.size();
    const Rect box = BoxOf(around, look, unit);
    const Vec2 size = box.Size();
    tint.w *= look["alpha"].Float(1);
    const auto gradient = [&](const Value& fill) {
        if (!fill.IsTable()) return Gradient{ReadColour(fill, tint), ReadColour(fill, tint)};
        return Gradient{ReadColour(fill[0], tint), ReadColour(fill[1], tint)};
    };
    const Value &fill = look["fill"], &border = look["border"], &points = look["points"];
    const float borderWidth = border[0].Float() * unit;
    const Rect inner{box.min + borderWidth, box.max - borderWidth};

    if (points) {
        const float round = look["round"].Float() * unit;
        if (border) Polygon(out, box, points, round + borderWidth, gradient(border[1]));
        if (fill) Polygon(out, box, points, round, gradient(fill));
    } else if (const int rays = look["rays"].Int(); rays > 0) {
        const Gradient colour = gradient(fill);
        const Vec2 white = atlas.WhiteTexel();
        for (int i = 0; i < rays; i++) {
            const auto edge = [&](float turn) {
                const float angle = (float(i) + turn) / float(rays) * 6.2831853f;
                return PaintVertex{Vec3(box.Centre() + Vec2(std::sin(angle), std::cos(angle)) * size * 0.5f, 0), white,
                                   colour.bottom};
            };
            const PaintVertex middle{Vec3(box.Centre(), 0), white, colour.top};
            out.insert(out.end(), {middle, edge(-0.25f), edge(0.25f), middle});
        }
    } else {
        const Value& corner = look["corners"];
        const auto radius = [&](int i) { return Length(corner.IsTable() ? corner[i] : corner, size.x, unit, 0); };
        const Vec4 radii =
            glm::min(Vec4(radius(0), radius(1), radius(2), radius(3)), Vec4(std::min(size.x, size.y) / 2));
        if (const Value& shadow = look["shadow"]; shadow) {
            const Vec2 down(0, shadow[0].Float() * unit);
            Rounded(out, {box.min - down, box.max - down}, CornerShape::Shadow, radii, shadow[1].Float() * unit,
                    gradient(shadow[2]));
        }
        if (border && fill) Rounded(out, box, CornerShape::Filled, radii, 0, gradient(border[1]));
        if (border && !fill) Rounded(out, box, CornerShape::Ring, radii, borderWidth, gradient(border[1]));
        if (const Value& width = look["around"]; width)
            Rounded(out, box, CornerShape::Outside, radii, width.Float() * unit, gradient(fill));
        else if (fill)
            Rounded(out, inner, CornerShape::Filled, glm::max(radii - borderWidth, Vec4(0)), 0, gradient(fill));
        if (const Value& shade = look["inner"]; shade)
            Rounded(out, inner, CornerShape::Inner, glm::max(radii - borderWidth, Vec4(0)), shade[0].Float() * unit,
                    gradient(shade[1]));
    }
    if (const std::string& glyph = look["glyph"].Text(); !glyph.empty())
        Picture(out, box, glyph, look["grey"].Bool(), tint);
    if (const std::string& text = look["text"].Text(); !text.empty()) {
        TextStyle style = TextStyle().With(look["type"]);
        style.size *= unit, style.outline *= unit;
        Text(out, box, Layout(text, style, size), style, tint);
    }
    for (const Value& part : look.List()) Look(out, box, part, tint, unit);

    if (const float turn = look["turn"].Float(); turn != 0) {
        const float cosine = std::cos(glm::radians(turn)), sine = std::sin(glm::radians(turn));
        const Vec2 centre = box.Centre();
        for (size_t i = first; i < out.size(); i++) {
            const Vec2 arm = Vec2(out[i].position) - centre;
            out[i].position = Vec3(centre + Vec2(arm.x * cosine - arm.y * sine, arm.x * sine + arm.y * cosine), 0);
        }
    }
}

// Nine pieces: corners from the atlas, edges from a corner's last texels, and a plain middle.
void Painter::Rounded(PaintMesh& out, const Rect& box, CornerShape shape, Vec4 radii, float detail,
                      const Gradient& colour) {
    if (box.IsEmpty()) return;
    const bool soft = shape == CornerShape::Shadow || shape == CornerShape::Inner;
    const float most = std::max({radii.x, radii.y, radii.z, radii.w}) * pixels;
    const float wide = shape == CornerShape::Outside ? 0 : detail * pixels;
    const float extent = std::ceil(soft ? most + wide : std::max(most, wide)) + 1;
    const Tile* tiles[4];  // upper left, upper right, lower right, lower left
    for (int i = 0; i < 4; i++) tiles[i] = &CornerTile(shape, radii[i] * pixels, extent, wide);

    const float outside = -tiles[0]->origin.x / pixels;
    const Vec2 size = box.Size(), corner = glm::min(Vec2(extent / pixels), size / 2.0f);
    // Distances from the nearer side of the box, at the four lines that divide it.
    const float x[4] = {box.min.x - outside, box.min.x + corner.x, box.max.x - corner.x, box.max.x + outside};
    const float y[4] = {box.max.y + outside, box.max.y - corner.y, box.min.y + corner.y, box.min.y - outside};
    const Vec2 ends[2] = {Vec2(0), (corner + outside) * pixels * tiles[0]->density};
    const float straight =
        (extent - tiles[0]->origin.x) * tiles[0]->density;  // where a corner's edge has become straight
    const auto colourAt = [&](float height) {
        return glm::mix(colour.bottom, colour.top, std::clamp((height - box.min.y) / size.y, 0.0f, 1.0f));
    };
    const Vec4 colours[4] = {colourAt(y[0]), colourAt(y[1]), colourAt(y[2]), colourAt(y[3])};

    for (int row = 0; row < 3; row++)
        for (int column = 0; column < 3; column++) {
            const bool middle = row == 1 && column == 1;
            if (x[column + 1] - x[column] < 1e-3f || y[row] - y[row + 1] < 1e-3f ||
                (middle && shape != CornerShape::Filled))
                continue;
            const Tile& tile = *tiles[row == 2 ? (column == 2 ? 2 : 3) : (column == 2 ? 1 : 0)];
            const Vec2 at(tile.place.x, tile.place.y);
            const auto texel = [&](int right, int lower) {
                if (middle) return atlas.WhiteTexel();
                return at + Vec2(column == 1 ? straight : ends[column == 0 ? right : 1 - right].x,
                                 row == 1 ? straight : ends[row == 0 ? lower : 1 - lower].y);
            };
            out.insert(out.end(), {{Vec3(x[column], y[row], 0), texel(0, 0), colours[row]},
                                   {Vec3(x[column + 1], y[row], 0), texel(1, 0), colours[row]},
                                   {Vec3(x[column + 1], y[row + 1], 0), texel(1, 1), colours[row + 1]},
                                   {Vec3(x[column], y[row + 1], 0), texel(0, 1), colours[row + 1]}});
        }
    if (shape != CornerShape::Outside) return;
    const auto plain = [&](float left, float upper, float right, float lower) {
        const Vec2 white = atlas.WhiteTexel();
        out.insert(out.end(), {{Vec3(left, upper, 0), white, colour.top},
                               {Vec3(right, upper, 0), white, colour.top},
                               {Vec3(right, lower, 0), white, colour.bottom},
                               {Vec3(left, lower, 0), white, colour.bottom}});
    };
    plain(x[0] - detail, y[0] + detail, x[3] + detail, y[0]);
    plain(x[0] - detail, y[0], x[0], y[3]);
    plain(x[3], y[0], x[3] + detail, y[3]);
    plain(x[0] - detail, y[3], x[3] + detail, y[3] - detail);
}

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

void Painter::Picture(PaintMesh& out, const Rect& box, const std::string& emoji, bool grey, Vec4 colour) {
    auto known = emojis.find(emoji);
    if (known == emojis.end()) {
        std::vector<ShapedGlyph> shaped;
        fonts.Shape(emoji, false, shaped);
        known = emojis.emplace(emoji, shaped.empty() ? uint16_t(0) : shaped[0].index).first;
    }
    const Tile& tile = PictureTile(known->second, int(std::lround(box.Size().x * pixels)), grey);
    if (!tile.place.width) return;
    const Vec2 size(box.Size().x, box.Size().x * float(tile.place.height) / float(tile.place.width));
    const Vec2 corner = box.min + Vec2(0, std::round((box.Size().y + size.y) / 2 * pixels) / pixels);
    Place(out, tile, corner, {colour, colour});
}

void Painter::Text(PaintMesh& out, const Rect& box, const TextBlock& block, const TextStyle& style, Vec4 tint) {
    const Vec2 room = box.Size();
    const float top = room.y * style.align.y + block.size.y * (1 - style.align.y);
    const Vec4 outlineColour = style.outlineColour * tint;
    for (const bool outlines : {true, false}) {
        if (outlines && style.outline <= 0) continue;
        for (const TextBlock::Line& line : block.lines) {
            // Glyphs lie on whole pixels from the corner of the box, or they would blur; a quarter of a pixel is drawn
            // into them.
            const float height = std::round((top - line.baseLine) * pixels) / pixels;
            const float left = (room.x - line.width) * style.align.x;
            for (size_t i = line.first; i < line.first + line.count; i++) {
                const TextBlock::Glyph& glyph = block.glyphs[i];
                const int quarters = int(std::lround((left + glyph.place.x) * pixels * 4));
                const Vec2 pen = box.min + Vec2(float(quarters >> 2) / pixels, height + glyph.place.y);
                const Vec4 colour = outlines ? outlineColour : (glyph.hasColour ? glyph.colour : style.colour) * tint;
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

Painter::Tile Painter::Store(int width, int height, const std::vector<uint32_t>& picture) {
    return {atlas.Add(width, height, picture.data())};
}

const Painter::Tile& Painter::CornerTile(CornerShape shape, float radius, float extent, float detail) {
    const std::array<float, 4> key{float(shape), radius, extent, detail};
    if (const auto found = corners.find(key); found != corners.end()) return found->second;
    const ShapePicture picture = DrawCorner(shape, radius, extent, detail);
    Tile tile = Store(picture.width, picture.height, picture.pixels);
    tile.origin = picture.origin, tile.density = picture.density;
    return corners.emplace(key, tile).first->second;
}

const Painter::Tile& Painter::GlyphTile(FontFace face, uint16_t glyph, float size, float outline, int quarter) {
    const uint64_t key = GlyphKey(face, glyph, size, outline, quarter);
    if (const auto found = glyphs.find(key); found != glyphs.end()) return found->second;
    const GlyphPicture picture = fonts.Draw(face, glyph, size, outline, float(quarter) / 4);
    Tile tile = Store(picture.width, picture.height, picture.pixels);
    tile.origin = Vec2(picture.left, -picture.top);
    return glyphs.emplace(key, tile).first->second;
}

const Painter::Tile& Painter::PictureTile(uint16_t glyph, int width, bool grey) {
    const uint64_t key = GlyphKey(FontFace::Emoji, glyph, float(width), 0, grey);
    if (const auto found = glyphs.find(key); found != glyphs.end()) return found->second;
    GlyphPicture picture = fonts.Picture(glyph);
    Tile tile;
    if (picture.width > 0 && width > 0) {
        if (grey) MakeGrey(picture.pixels);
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

void Painter::PrepareGl(size_t quads) {
    if (!program) {
        program = glCreateProgram();
        for (const auto& [kind, text] :
             {std::pair{GL_VERTEX_SHADER, vertexShader}, std::pair{GL_FRAGMENT_SHADER, pixelShader}}) {
            const GLuint shader = glCreateShader(GLenum(kind));
            glShaderSource(shader, 1, &text, nullptr);
            glCompileShader(shader);
            glAttachShader(program, shader);
            glDeleteShader(shader);
        }
        glLinkProgram(program);
        GLint linked = 0;
        glGetProgramiv(program, GL_LINK_STATUS, &linked);
        if (!linked) {
            char message[1000] = "";
            glGetProgramInfoLog(program, sizeof message, nullptr, message);
            throw std::runtime_error(std::string("the painter's shader: ") + message);
        }
        toClipAt = glGetUniformLocation(program, "toClip");
        texelAt = glGetUniformLocation(program, "texelSize");
        glGenVertexArrays(1, &vertexArray);
        glGenBuffers(1, &vertexBuffer);
        glGenBuffers(1, &indexBuffer);
        glBindVertexArray(vertexArray);
        glBindBuffer(GL_ARRAY_BUFFER, vertexBuffer);
        glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indexBuffer);
        const auto attribute = [](GLuint number, GLint size, size_t offset) {
            glEnableVertexAttribArray(number);
            glVertexAttribPointer(number, size, GL_FLOAT, GL_FALSE, sizeof(PaintVertex),
                                  reinterpret_cast<const void*>(offset));
        };
        attribute(0, 3, offsetof(PaintVertex, position));
        attribute(1, 2, offsetof(PaintVertex, texel));
        attribute(2, 4, offsetof(PaintVertex, colour));
    }
    glBindVertexArray(vertexArray);
    if (quads > indexedQuads) {
        indexedQuads = std::max<size_t>(quads * 2, 1024);
        std::vector<uint32_t> indices;
        indices.reserve(indexedQuads * 6);
        for (uint32_t i = 0; i < indexedQuads * 4; i += 4)
            indices.insert(indices.end(), {i, i + 1, i + 2, i, i + 2, i + 3});
        glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(indices.size() * sizeof(uint32_t)), indices.data(),
                     GL_STATIC_DRAW);
    }
}

void Painter::Draw(std::span<const PaintVertex> mesh, const Mat4& toClip, const Rect* clip) {
    const size_t quads = mesh.size() / 4;
    if (!quads) return;
    PrepareGl(quads);
    atlas.Bind();
    glUseProgram(program);
    glUniformMatrix4fv(toClipAt, 1, GL_FALSE, &toClip[0][0]);
    glUniform2f(texelAt, 1 / atlas.Size().x, 1 / atlas.Size().y);
    glBindBuffer(GL_ARRAY_BUFFER, vertexBuffer);
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(mesh.size_bytes()), mesh.data(), GL_STREAM_DRAW);
    glDisable(GL_DEPTH_TEST);
    glDisable(GL_CULL_FACE);
    glEnable(GL_BLEND);
    glBlendFuncSeparate(GL_ONE, GL_ONE_MINUS_SRC_ALPHA, GL_ZERO, GL_ONE);
    if (clip) {
        const Vec2 size = glm::max(clip->Size(), Vec2(0));
        glEnable(GL_SCISSOR_TEST);
        glScissor(int(std::lround(clip->min.x)), int(std::lround(clip->min.y)), int(std::lround(size.x)),
                  int(std::lround(size.y)));
    }
    glDrawElements(GL_TRIANGLES, GLsizei(quads * 6), GL_UNSIGNED_INT, nullptr);
    if (clip) glDisable(GL_SCISSOR_TEST);
    glBindVertexArray(0);
}
