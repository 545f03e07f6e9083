#pragma once
#include <array>
#include <cstdlib>
#include <memory>
#include <optional>
#include <vector>

#include "engine/draw/GlObjects.h"
#include "engine/draw/Still.h"

// The scene from above, in texels of 0.05 units or a little more: how open to the sky each place is, how much lamp
// light it gets, and how high things stand there. Surfaces read it as a texture, bathers on the CPU. Owned by
// StillScene.
class GroundMap {
public:
    // Makes room for everything in the bounds and forgets what was known.
    void Fit(const Bounds& bounds);
    // Something came or went inside the bounds: what is known there must be found anew.
    void Update(const Bounds& changed);
    // Finds heights and light inside the bounds where they are not known yet.
    void Provide(const std::vector<Still>& stills, const std::vector<Lamp>& lamps, const Bounds& seen);
    // Finds the heights of one more strip, for bathers that nobody sees; false when all are known.
    bool ProvideHeights(const std::vector<Still>& stills);

    float SunReach(Vec3 point) const;   // 0.5 above the ground: 1 in the sun, 0 in the shade
    float LampLight(Vec3 point) const;  // 0..1
    float Height(Vec3 point) const;

    void Bind(int unit) const;
    Vec4 Placement() const;  // corner, 1 / size

private:
    struct Patch {
        int x0, z0, x1, z1;
        bool IsEmpty() const { return x0 >= x1 || z0 >= z1; }
    };
    struct Texel {          // as surfaces read it
        uint8_t openFloor;  // seen from the floor
        uint8_t lamps;
        uint8_t openTop;  // seen from the top of what stands there
        uint8_t unused;
    };
    struct Place {        // as bathers read it; open ground is all zero
        uint16_t height;  // in thousandths
        uint8_t shade;
        uint8_t lamps;
    };
    struct Block {
        float highest;
        bool isOpen;   // nothing near that could darken the ground
        bool isSunny;  // nothing near that could shade a bather
        bool isRaised, isLit;
    };
    Patch PatchOf(const Bounds& bounds, float margin) const;
    template <class Visit>
    void ForEachBlock(const Patch& rect, const Visit& visit);
    Patch TakeMissing(const Patch& wanted, bool Block::*known);  // whole blocks, known from now on
    void RaiseHeights(const std::vector<Still>& stills, const Patch& rect);
    void Raise(const std::array<Vec3, 3>& triangle, const Patch& rect);
    void FindQuietBlocks(const Patch& raised);
    void Light(const std::vector<Lamp>& lamps, const Patch& rect);
    void Upload(const std::vector<Texel>& texels, const Patch& rect);
    const Place& At(Vec3 point) const;

    Vec2 corner{0};
    float cell = 1;  // world units a texel
    int width = 0, depth = 0;
    struct Freed {
        void operator()(Place* memory) const { std::free(memory); }
    };
    std::unique_ptr<Place[], Freed> places;
    int blocksAcross = 0, blocksDeep = 0;
    std::vector<Block> blocks;
    std::optional<GlTexture> texture;
};
