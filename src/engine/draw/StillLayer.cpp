/*
 * Keeps a wrapped picture of the still scene, colours and depths, with a record for each tile. A
 * tile's slot follows from its position modulo the layer's size, and the record holds the true
 * position, so a slot that now belongs to another tile reads as None. Improve paints one piece per
 * call, which lets the caller watch the clock. A change marks tiles as wrong; they can be
 * repainted in place or taken from another layer. Areas are in pixels of the view plane at the
 * layer's own pixel size, with exclusive upper ends.
 */
#include "engine/draw/StillLayer.h"

#include <algorithm>

namespace {
// C++ keeps the sign of the dividend: -1 % 8 is -1, and the second step makes it 7.
int Modulo(int number, int size) { return (number % size + size) % size; }
}  // namespace

StillLayer::StillLayer(glm::ivec2 size)
    : size(size),
      across(size.x / tileSize),
      down(size.y / tileSize),
      tiles(size_t(across * down)),
      colours(GlTexture::Kind::Colour, size.x, size.y, GL_LINEAR, GL_REPEAT),
      depths(GlTexture::Kind::Depth, size.x, size.y, GL_NEAREST, GL_REPEAT),
      target(&colours, depths) {}

size_t StillLayer::Slot(int tileX, int tileY) const {
    return size_t(Modulo(tileY, down) * across + Modulo(tileX, across));
}

glm::ivec2 StillLayer::Wrapped(glm::ivec2 pixel) const { return {Modulo(pixel.x, size.x), Modulo(pixel.y, size.y)}; }

void StillLayer::Begin(float newPixelSize, int newMood) {
    pixelSize = newPixelSize;
    mood = newMood;
    // The textures keep their old pixels, but no record vouches for them any more.
    std::fill(tiles.begin(), tiles.end(), Tile{});
}

void StillLayer::SetMood(int newMood) {
    mood = newMood;
    // None is the lowest quality, so the minimum leaves empty tiles empty and only lowers the
    // painted ones.
    for (Tile& tile : tiles) tile.quality = std::min(tile.quality, Quality::Outdated);
}

StillLayer::Quality StillLayer::At(int tileX, int tileY) const {
    const Tile& tile = tiles[Slot(tileX, tileY)];
    return tile.x == tileX && tile.y == tileY ? tile.quality : Quality::None;
}

bool StillLayer::Has(const PixelRect& area, Quality least) const {
    // Upper ends are exclusive: pixels 0 to 128 touch tile 0 alone, 0 to 129 tiles 0 and 1.
    for (int y = TileOf(area.y0); y <= TileOf(area.y1 - 1); y++)
        for (int x = TileOf(area.x0); x <= TileOf(area.x1 - 1); x++)
            if (At(x, y) < least) return false;
    return true;
}

Rect StillLayer::TilesOf(const PixelRect& area) const {
    const float side = float(tileSize) * pixelSize;
    return {Vec2(TileOf(area.x0), TileOf(area.y0)) * side,
            Vec2(TileOf(area.x1 - 1) + 1, TileOf(area.y1 - 1) + 1) * side};
}

void StillLayer::MarkWrong(const Rect& changed) {
    for (Tile& tile : tiles) {
        const Vec2 corner = Vec2(tile.x, tile.y) * float(tileSize) * pixelSize;
        if (tile.quality == Quality::None || !changed.Meets({corner, corner + float(tileSize) * pixelSize})) continue;
        // Outdated makes Improve paint the whole tile again, which also clears the flag with a new
        // record.
        tile.quality = Quality::Outdated;
        tile.isWrong = true;
    }
}

void StillLayer::DropWrong(const PixelRect& seen) {
    // The flag outlives the drop, and Dropped finds the tile by it. The area 0 to 0 holds no tile,
    // as its last one is TileOf(-1) = -1, so with it all wrong tiles go.
    for (Tile& tile : tiles)
        if (tile.isWrong && !tile.IsIn(seen)) tile.quality = Quality::None;
}

std::optional<PixelRect> StillLayer::Dropped() const {
    for (const Tile& tile : tiles)
        if (tile.isWrong && tile.quality == Quality::None)
            return PixelRect{tile.x * tileSize, tile.y * tileSize, (tile.x + 1) * tileSize, (tile.y + 1) * tileSize};
    return {};
}

std::vector<PixelRect> StillLayer::Wrong(const PixelRect& area) const {
    std::vector<PixelRect> wrong;
    for (int y = TileOf(area.y0) * tileSize; y < area.y1; y += tileSize) {
        for (int x = TileOf(area.x0) * tileSize; x < area.x1; x += tileSize) {
            const Tile& tile = tiles[Slot(TileOf(x), TileOf(y))];
            // The slot may hold the record of some other tile that is wrong; At compares the
            // position and rules that out.
            if (!tile.isWrong || At(TileOf(x), TileOf(y)) == Quality::None) continue;
            // Joins neighbours of one row only: wrong tiles 2, 3 and 5 give 256 to 512 and 640 to
            // 768.
            if (!wrong.empty() && wrong.back().x1 == x && wrong.back().y0 == y)
                wrong.back().x1 += tileSize;
            else
                wrong.push_back({x, y, x + tileSize, y + tileSize});
        }
    }
    return wrong;
}

void StillLayer::Take(const StillLayer& other, const PixelRect& area) {
    glBindFramebuffer(GL_READ_FRAMEBUFFER, other.target);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, target);
    for (int y = TileOf(area.y0); y <= TileOf(area.y1 - 1); y++) {
        for (int x = TileOf(area.x0); x <= TileOf(area.x1 - 1); x++) {
            // Both layers have one size, so a tile has the same slot and the same pixels in each.
            // It can't cross the texture's edge, as the size is in whole tiles.
            const glm::ivec2 from = Wrapped({x * tileSize, y * tileSize}), to = from + tileSize;
            glBlitFramebuffer(from.x, from.y, to.x, to.y, from.x, from.y, to.x, to.y,
                              GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT, GL_NEAREST);
            tiles[Slot(x, y)] = other.tiles[Slot(x, y)];
        }
    }
}

bool StillLayer::Improve(const PixelRect& area, Quality wanted, int most, TilePainter& painter) {
    const int lastX = TileOf(area.x1 - 1);
    for (int y = TileOf(area.y0); y <= TileOf(area.y1 - 1); y++) {
        for (int x = TileOf(area.x0); x <= lastX; x++) {
            if (At(x, y) >= wanted) continue;
            // Sharpening goes by halves, over a tile that is already Quick. Tile row 1 gets pixels
            // 128 to 192 first, then 192 to 256. A tile below Quick is painted quickly first, even
            // if Sharp is wanted.
            if (wanted == Quality::Sharp && At(x, y) >= Quality::Quick) {
                Quality& quality = tiles[Slot(x, y)].quality;
                const int half = tileSize / 2, y0 = y * tileSize + (quality == Quality::HalfSharp ? half : 0);
                painter.Paint(target, Wrapped({x * tileSize, y0}), {x * tileSize, y0, (x + 1) * tileSize, y0 + half},
                              pixelSize, Mood::Numbered(mood), true);
                quality = quality == Quality::HalfSharp ? Quality::Sharp : Quality::HalfSharp;
                return true;
            }
            int count = 1;
            // The run ends where the texture wraps, because the painter gets one unbroken
            // rectangle, and at the first tile that is good enough.
            while (count < most && x + count <= lastX && Modulo(x + count, across) && At(x + count, y) < wanted)
                count++;
            const PixelRect rect{x * tileSize, y * tileSize, (x + count) * tileSize, (y + 1) * tileSize};
            painter.Paint(target, Wrapped({rect.x0, rect.y0}), rect, pixelSize, Mood::Numbered(mood), false);
            for (int i = 0; i < count; i++) tiles[Slot(x + i, y)] = {x + i, y, Quality::Quick};
            return true;
        }
    }
    return false;
}

void StillLayer::Copy(const PixelRect& area) const {
    glBindFramebuffer(GL_READ_FRAMEBUFFER, target);
    const glm::ivec2 corner = Wrapped({area.x0, area.y0}), whole(area.x1 - area.x0, area.y1 - area.y0);
    // The layer wraps around: at most four pieces.
    for (glm::ivec2 to(0), from, piece; to.y < whole.y; to.y += piece.y) {
        // A layer 1024 wide, read from 900 on for 720 pixels, gives a piece of 124 up to its edge
        // and one of 596 from 0.
        from.y = (corner.y + to.y) % size.y;
        piece.y = std::min(whole.y - to.y, size.y - from.y);
        for (to.x = 0; to.x < whole.x; to.x += piece.x) {
            from.x = (corner.x + to.x) % size.x;
            piece.x = std::min(whole.x - to.x, size.x - from.x);
            glBlitFramebuffer(from.x, from.y, from.x + piece.x, from.y + piece.y, to.x, to.y, to.x + piece.x,
                              to.y + piece.y, GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT, GL_NEAREST);
        }
    }
}
