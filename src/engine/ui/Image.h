#pragma once
#include "engine/ui/Graphic.h"

// A sprite, whole or filled up to an amount.
class Image : public Graphic {
public:
    std::string sprite;  // path of the asset
    int fill = 0;        // Fill::Kind
    float amount = 1;
    bool keepAspect = true;
    template <class V>
    static void Fields(V& v) {
        Graphic::Fields(v);
        v("sprite", &Image::sprite);
        v("fill", &Image::fill);
        v("amount", &Image::amount);
        v("keepAspect", &Image::keepAspect);
    }

    const std::string& GetSprite() const { return overrideSprite.empty() ? sprite : overrideSprite; }
    void SetSprite(std::string path);
    void SetOverrideSprite(std::string path);  // empty: the own one again
    void SetNativeSize();
    float FillAmount() const { return amount; }
    void SetFillAmount(float newAmount);  // clamped to 0..1

protected:
    void Paint(Painter& painter, PaintMesh& out, const Rect& box, Vec4 tint) override;

private:
    std::string overrideSprite;
};
