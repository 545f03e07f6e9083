#include "engine/paint/Atlas.h"

#include <epoxy/gl.h>

#include <algorithm>

Atlas::~Atlas() {
    if (texture) glDeleteTextures(1, &texture);
}

void Atlas::Clear() {
    shelves.clear();
    std::fill(pixels.begin(), pixels.end(), 0);
    top = 0;
    dirtyFrom = 0, dirtyTo = height;
    const std::vector<uint32_t> white(16, 0xFFFFFFFF);
    Add(4, 4, white.data());
}

void Atlas::Grow(int atLeast) {
    while (height < atLeast) height = height ? height * 2 : 512;
    pixels.resize(size_t(height) * width);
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
        if (top + h > mostHeight) return {};
        if (top + h > height) Grow(top + h);
        best = &shelves.emplace_back(Shelf{top, h, 0});
        top += h;
    }
    const Place place{best->used, best->y, pictureWidth, pictureHeight};
    best->used += w;
    for (int row = 0; row < pictureHeight; row++)
        std::copy_n(picture + size_t(row) * pictureWidth, pictureWidth,
                    &pixels[size_t(place.y + row) * width + place.x]);
    if (dirtyTo <= dirtyFrom) dirtyFrom = place.y, dirtyTo = place.y;
    dirtyFrom = std::min(dirtyFrom, place.y);
    dirtyTo = std::max(dirtyTo, place.y + pictureHeight);
    return place;
}

void Atlas::Bind() {
    glActiveTexture(GL_TEXTURE0);
    if (!texture) glGenTextures(1, &texture);
    glBindTexture(GL_TEXTURE_2D, texture);
    if (textureHeight != height) {
        glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
        textureHeight = height;
    } else if (dirtyTo > dirtyFrom) {
        glTexSubImage2D(GL_TEXTURE_2D, 0, 0, dirtyFrom, width, dirtyTo - dirtyFrom, GL_RGBA, GL_UNSIGNED_BYTE,
                        &pixels[size_t(dirtyFrom) * width]);
    }
    dirtyFrom = dirtyTo = 0;
}
