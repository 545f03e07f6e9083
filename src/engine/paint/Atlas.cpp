#include "engine/paint/Atlas.h"

#include "engine/draw/GlObjects.h"

Atlas::Atlas() { Clear(); }
Atlas::~Atlas() = default;

void Atlas::Clear() {
    shelves.clear();
    places.clear();
    pixels.clear();
    top = 0;
    mustEmpty = true;
    const std::vector<uint32_t> white(16, 0xFFFFFFFF);
    Add(4, 4, white.data());
}

Atlas::Place Atlas::Add(int pictureWidth, int pictureHeight, const uint32_t* picture) {
    // One empty texel on the right and below keeps neighbours out of the filter.
    const int w = pictureWidth + 1, h = pictureHeight + 1;
    if (pictureWidth <= 0 || pictureHeight <= 0 || w > width) return {};
    Shelf* best = nullptr;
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
    places.push_back(place);
    pixels.insert(pixels.end(), picture, picture + size_t(pictureWidth) * size_t(pictureHeight));
    return place;
}

void Atlas::Bind() {
    if (!texture)
        texture = std::make_unique<GlTexture>(GlTexture::Kind::Colour, width, height, GL_LINEAR, GL_CLAMP_TO_EDGE);
    texture->Bind(0);
    const auto upload = [](const Place& place, const uint32_t* from) {
        glTexSubImage2D(GL_TEXTURE_2D, 0, place.x, place.y, place.width, place.height, GL_RGBA, GL_UNSIGNED_BYTE, from);
    };
    if (mustEmpty) {
        constexpr int rows = 64;
        const std::vector<uint32_t> nothing(size_t(width * rows));
        for (int y = 0; y < height; y += rows) upload({0, y, width, rows}, nothing.data());
        mustEmpty = false;
    }
    const uint32_t* from = pixels.data();
    for (const Place& place : places) {
        upload(place, from);
        from += size_t(place.width) * size_t(place.height);
    }
    places.clear();
    pixels.clear();
}
