/*
 * Packs pictures onto shelves, rows of similar height, and keeps their pixels until Bind hands
 * them to GL. Add needs no GL, while Bind first enlarges the texture if the shelves have outgrown
 * it, then empties it after a Clear, and uploads what is waiting last. Places given out before a
 * Clear are void after it.
 */
#include "engine/paint/Atlas.h"

#include <utility>

#include "engine/draw/GlObjects.h"

Atlas::Atlas() { Clear(); }
Atlas::~Atlas() = default;

void Atlas::Clear() {
    shelves.clear();
    places.clear();
    pixels.clear();
    top = 0;
    mustEmpty = true;
    // The first picture always lands at the top left corner. WhiteTexel points to its middle,
    // where the filter meets nothing but white.
    const std::vector<uint32_t> white(16, 0xFFFFFFFF);
    Add(4, 4, white.data());
}

Atlas::Place Atlas::Add(int pictureWidth, int pictureHeight, const uint32_t* picture) {
    // One empty texel on the right and below keeps neighbours out of the filter.
    const int w = pictureWidth + 1, h = pictureHeight + 1;
    if (pictureWidth <= 0 || pictureHeight <= 0 || w > width) return {};
    Shelf* best = nullptr;
    // Takes the lowest shelf that fits without wasting much: a height of 20 goes on shelves from
    // 20 to 27, otherwise a new shelf is opened.
    for (Shelf& shelf : shelves)
        if (shelf.height >= h && shelf.height <= h + h / 4 + 2 && shelf.used + w <= width &&
            (!best || shelf.height < best->height))
            best = &shelf;
    if (!best) {
        if (top + h > height) return {};
        best = &shelves.emplace_back(Shelf{top, h, 0});
        top += h;
    }
    const Place place{best->used, best->y, pictureWidth, pictureHeight};
    best->used += w;
    // Bind walks through both lists together, so they must grow in the same order.
    places.push_back(place);
    pixels.insert(pixels.end(), picture, picture + size_t(pictureWidth) * size_t(pictureHeight));
    return place;
}

static void Upload(const Atlas::Place& place, const uint32_t* from) {
    glTexSubImage2D(GL_TEXTURE_2D, 0, place.x, place.y, place.width, place.height, GL_RGBA, GL_UNSIGNED_BYTE, from);
}

static void Empty(int fromRow, int toRow) {
    // Whole strips are written, so the range must be a multiple of 64 rows, as the steps of Grow
    // are.
    constexpr int some = 64;
    const std::vector<uint32_t> nothing(size_t(Atlas::width * some));
    for (int y = fromRow; y < toRow; y += some) Upload({0, y, Atlas::width, some}, nothing.data());
}

void Atlas::Grow() {
    constexpr int step = 1024;  // enough for the first hour: growing is felt
    const int known = rows;
    rows = (top + step - 1) / step * step;
    auto larger = std::make_unique<GlTexture>(GlTexture::Kind::Colour, width, rows, GL_LINEAR, GL_CLAMP_TO_EDGE);
    if (texture) {
        // Emptying and copying both write into the bound texture, which must be the larger one
        // here; the old one is only read, through a framebuffer.
        Empty(known, rows);
        GLint bound = 0;
        glGetIntegerv(GL_READ_FRAMEBUFFER_BINDING, &bound);
        GLuint source = 0;
        glGenFramebuffers(1, &source);
        glBindFramebuffer(GL_READ_FRAMEBUFFER, source);
        glFramebufferTexture2D(GL_READ_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, *texture, 0);
        glCopyTexSubImage2D(GL_TEXTURE_2D, 0, 0, 0, 0, 0, width, known);
        glBindFramebuffer(GL_READ_FRAMEBUFFER, GLuint(bound));
        glDeleteFramebuffers(1, &source);
    }
    texture = std::move(larger);
}

void Atlas::Bind() {
    glActiveTexture(GL_TEXTURE0);
    if (rows < top) Grow();
    texture->Bind(0);
    // The gaps between pictures are never uploaded and are clear only because of this. It must
    // come before the uploads, or it would erase them.
    if (std::exchange(mustEmpty, false)) Empty(0, rows);
    const uint32_t* from = pixels.data();
    for (const Place& place : places) {
        Upload(place, from);
        from += size_t(place.width) * size_t(place.height);
    }
    places.clear();
    pixels.clear();
}
