#pragma once
#include <optional>
#include <vector>

#include "engine/draw/GlObjects.h"
#include "engine/draw/TilePainter.h"

// The still scene as drawn for one zoom and one mood, in tiles. The texture wraps around: when the camera pans, a tile
// that left at one side makes room for the one that enters at the other. Owned by StillPicture.
class StillLayer {
public:
    enum class Quality : char { None, Outdated, Quick, HalfSharp, Sharp };  // the lower half first: each takes a while
    static constexpr int tileSize = TilePainter::tileSize;
    static int TileOf(int pixel) { return pixel >> 7; }  // rounds down, for negative pixels too
    static_assert(tileSize == 1 << 7);

    explicit StillLayer(glm::ivec2 size);  // whole tiles

    void Begin(float pixelSize, int mood);  // forgets all tiles
    void SetMood(int newMood);              // all tiles are outdated
    float PixelSize() const { return pixelSize; }
    int MoodNumber() const { return mood; }

    bool Has(const PixelRect& area, Quality least) const;
    Rect TilesOf(const PixelRect& area) const;  // whole ones, on the view plane
    void MarkWrong(const Rect& changed);        // what stands there, in world units of the view plane
    // A wrong tile stays in view until it is painted again, but never comes into view: out of it there is none.
    void DropWrong(const PixelRect& seen);
    std::optional<PixelRect> Dropped() const;                   // one of them, until it is painted
    std::vector<PixelRect> Wrong(const PixelRect& area) const;  // neighbours together
    void Take(const StillLayer& other, const PixelRect& area);  // its tiles; both have one size, zoom and mood
    // Draws some neighbouring tiles of the area that are worse than wanted; false when there are none.
    bool Improve(const PixelRect& area, Quality wanted, int most, TilePainter& painter);

    // Colours and depths of an area that it has, into the lower left corner of the bound framebuffer, which has
    // textures of the same kinds.
    void Copy(const PixelRect& area) const;
    void Bind(int colourUnit, int depthUnit) const { colours.Bind(colourUnit), depths.Bind(depthUnit); }
    glm::ivec2 Size() const { return size; }
    glm::ivec2 Wrapped(glm::ivec2 pixel) const;  // where it lies in the texture
    Quality At(int tileX, int tileY) const;

private:
    struct Tile {
        int x = 0, y = 0;
        Quality quality = Quality::None;
        bool isWrong = false;  // something has come or gone since
        bool IsIn(const PixelRect& area) const {
            return x >= TileOf(area.x0) && x <= TileOf(area.x1 - 1) && y >= TileOf(area.y0) && y <= TileOf(area.y1 - 1);
        }
    };
    size_t Slot(int tileX, int tileY) const;

    glm::ivec2 size;
    int across, down;
    std::vector<Tile> tiles;
    GlTexture colours, depths;
    GlFramebuffer target;
    float pixelSize = 1;
    int mood = 0;
};
