#pragma once
#include <array>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/Value.h"

// One movement of a figure, as part places for each of its frames.
struct FigureClip {
    static constexpr int frameCount = 32;
    float seconds;
    std::array<std::vector<Mat4>, frameCount> frames;

    const std::vector<Mat4>& At(double phase) const;  // a phase of 1 is one round
};

// What one figure is made of: which parts it wears, in which colours.
struct FigureLook {
    struct Part {
        size_t index;
        Vec3 colour;
    };
    const class FigureSet* set = nullptr;
    std::vector<Part> parts;
};

// The parts and clips that all figures of one kind share (assets/figures.lua, assets/catalog/animals.lua).
class FigureSet {
public:
    struct Ellipsoid {
        Mat4 place;  // of the unit sphere, in its part
        Vec3 colour;
        bool hasOwnColour;
        float low, high;  // cut off below and above, in its own height of -1..1
        float paint;      // what is painted on it: eyes and coat, see FigurePainter's shader
        Vec3 second;      // colour of the coat's pattern
        bool isDetail;    // left out when seen from afar
        float extent;     // its two largest radii multiplied
    };
    struct Part {
        std::string name, slot, when;
        bool bare;   // not under a hat
        int parent;  // -1: the root
        Vec3 pivot;
        std::vector<Ellipsoid> ellipsoids;
    };

    explicit FigureSet(const Value& description);

    const FigureClip* Clip(std::string_view name) const;  // null when unknown

    // { hair=, wear=, hat= } choose the optional parts, { skin=, hairColour=, top=, cloth=, cloth2= } the colours.
    FigureLook MakeLook(const Value& description) const;

    const std::vector<Part>& Parts() const { return parts; }
    bool HasCoats() const { return hasCoats; }  // animals: painted with another shader
    Vec3 Body() const { return body; }          // half its width, half its length, its height: for the shadow

private:
    void AddPart(const Value& description);
    FigureClip MakeClip(const Value& description) const;

    std::vector<Part> parts;
    Vec3 body;
    bool hasCoats = false;
    std::map<std::string, FigureClip, std::less<>> clips;
};
