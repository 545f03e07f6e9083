#include "engine/ui/Image.h"

#include <algorithm>

#include "engine/App.h"
#include "engine/Log.h"

void Image::SetSprite(std::string path) {
    if (path == sprite) return;
    sprite = std::move(path);
    Repaint();
}

void Image::SetOverrideSprite(std::string path) {
    if (path == overrideSprite) return;
    overrideSprite = std::move(path);
    Repaint();
}

void Image::SetNativeSize() {
    if (const Value* picture = App::Get().Assets().Find(GetSprite()); picture && GetNode().Rect())
        GetNode().Rect()->SetSize(Painter::NativeSize(*picture));
}

void Image::SetFillAmount(float newAmount) {
    newAmount = std::clamp(newAmount, 0.0f, 1.0f);
    if (newAmount == amount) return;
    amount = newAmount;
    Repaint();
}

void Image::Paint(Painter& painter, PaintMesh& out, const Rect& box, Vec4 tint) {
    if (GetSprite().empty()) return;
    const Value* picture = App::Get().Assets().Find(GetSprite());
    if (!picture) {
        Log::Error("{}: there is no sprite {}", GetNode().Path(), GetSprite());
        return;
    }
    Rect place = box;
    if (keepAspect) {
        const Vec2 native = Painter::NativeSize(*picture);
        const float scale = std::min(box.Size().x / native.x, box.Size().y / native.y);
        place = {box.Centre() - native * scale / 2.0f, box.Centre() + native * scale / 2.0f};
    }
    if (greyed) tint.w *= 0.65f;
    painter.Sprite(out, place, *picture, tint, {Fill::Kind(fill), amount});
}
