#pragma once
#include "engine/ui/Graphic.h"

// A sprite, whole or filled up to an amount.
class Image final : public Graphic {
public:
    template <class V>
    static void Fields(V& v) {
        Graphic::Fields(v);
        v("sprite", &Image::sprite);
        v("override", &Image::overrideSprite);
        v("fill", &Image::fill);
        v("amount", &Image::amount);
    }

    const std::string& GetSprite() const { return Shown().Text(); }  // the path of what is shown
    void SetSprite(const std::string& path);
    void SetOverrideSprite(const std::string& path);  // empty: the own one again
    void SetNativeSize();
    float FillAmount() const { return amount; }
    void SetFillAmount(float newAmount);  // clamped to 0..1

protected:
    void Paint(Painter& painter, PaintMesh& out, const Rect& box) override;

private:
    const Value& Shown() const { return overrideSprite ? overrideSprite : sprite; }

    Value sprite, overrideSprite;  // a path or a table
    std::string fill;              // where to: right, left, up, down, ring; empty: always whole
    float amount = 1;
};
