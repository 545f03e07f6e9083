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
    explicit GroundMap(const std::vector<Lamp>& lamps) : lamps(lamps) {}

    // Makes room for everything in the bounds and forgets what was known.
    void Fit(const Bounds& bounds);
    // Something came or went inside the bounds: what is known there must be found anew.
    void Update(const Bounds& changed);
    // Finds heights or light inside the bounds where they are not known yet; false when all are.
    bool Provide(const std::vector<Still>& stills, const Bounds& seen);
    // Finds the heights of one more strip, for bathers that nobody sees; false when all are known.
    bool ProvideHeights(const std::vector<Still>& stills);

    // 0.5 above the ground: 1 in the sun, 0 in the shade. What stands higher is in none.
    float SunReach(Vec3 point) const;
    float LampLight(Vec3 point) const;  // 0..1
    float Height(Vec3 point) const;

    void Bind(int unit) const;
    Vec4 Placement() const;  // corner, 1 / size

private:
    static constexpr int blockSize = 32;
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
    struct Block {
        float highest;
        bool isOpen;   // nothing near that could darken the ground
        bool isSunny;  // nothing near that could shade a bather
        bool isRaised, isLit;
    };
    Patch PatchOf(const Bounds& bounds, float margin) const;
    template <class Visit>
    void ForEachBlock(const Patch& rect, const Visit& visit);
    Patch Missing(const Patch& wanted, bool Block::*known);      // whole blocks
    Patch TakeMissing(const Patch& wanted, bool Block::*known);  // known from now on
    void RaiseHeights(const std::vector<Still>& stills, const Patch& rect);
    void Raise(const std::array<Vec3, 3>& triangle, const Patch& rect);
    void FindQuietBlocks(const Patch& raised);
    void Light(const Patch& rect);
    void Upload(const std::vector<Texel>& texels, const Patch& rect);
    glm::ivec2 TexelAt(Vec3 point) const;
    bool IsInBorder(glm::ivec2 texel) const;
    const Block& BlockAt(int x, int z) const { return blocks[size_t(z / blockSize * blocksAcross + x / blockSize)]; }
    // All lamps that may reach the texel are among these.
    uint8_t LampLightAt(int x, int z, const std::vector<Lamp>& near) const;

    const std::vector<Lamp>& lamps;
    Vec2 corner{0};
    float cell = 1;  // world units a texel
    int width = 0, depth = 0;
    struct Freed {
        void operator()(uint16_t* memory) const { std::free(memory); }
    };
    std::unique_ptr<uint16_t[], Freed> heights;  // in thousandths
    struct SunStep {
        int offset;
        uint16_t height;
    };
    std::vector<SunStep> towardsSun;  // from 0.5 above the ground up
    int blocksAcross = 0, blocksDeep = 0;
    std::vector<Block> blocks;
    std::optional<GlTexture> texture;
};
