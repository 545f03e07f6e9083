/*
 * Chooses between the override and the own sprite and paints the result. The setters ignore a
 * value that is already in place; otherwise they void the mesh through Repaint, and the next Paint
 * looks up the sprite, fits it into the box and applies grey and fill.
 */
#include "engine/ui/Image.h"

#include <algorithm>
#include <stdexcept>

#include "engine/paint/Painter.h"

namespace {
constexpr double greyedAlpha = 0.65;

Fill::Kind FillNamed(const std::string& name) {
    if (name.empty()) return Fill::Kind::All;
    constexpr std::pair<const char*, Fill::Kind> kinds[]{
        {"right", Fill::Kind::LeftToRight}, {"left", Fill::Kind::RightToLeft}, {"up", Fill::Kind::Upwards},
        {"down", Fill::Kind::Downwards},    {"ring", Fill::Kind::Ring},
    };
    for (const auto& [known, kind] : kinds)
        if (name == known) return kind;
    // The name is only checked here, while painting, not when the field is read.
    throw std::invalid_argument("a picture can't fill to the " + name);
}

Value Greyed(const Value& sprite) {
    std::vector<Value::Named> named = sprite.Names();
    // The sprite's own two values go first, so that neither name occurs twice.
    std::erase_if(named, [](const Value::Named& field) { return field.first == "grey" || field.first == "alpha"; });
    named.emplace_back("grey", Value(true));
    named.emplace_back("alpha", Value(greyedAlpha));
    return Value::Table(sprite.List(), std::move(named));
}
}  // namespace

void Image::SetSprite(const std::string& path) {
    if (sprite.IsText() && path == sprite.Text()) return;
    sprite = Value(path);
    Repaint();
}

void Image::SetOverrideSprite(const std::string& path) {
    if (path == overrideSprite.Text()) return;
    // An empty Value counts as false in Shown, which then falls back to the own sprite.
    overrideSprite = path.empty() ? Value() : Value(path);
    Repaint();
}

void Image::SetNativeSize() {
    if (RectTransform* rect = GetNode().Rect()) rect->SetSize(Painter::NativeSize(Find(Shown())));
}

void Image::SetFillAmount(float newAmount) {
    // Written so that NaN becomes 0 as well; 1.7 becomes 1.
    newAmount = newAmount > 0 ? std::min(newAmount, 1.0f) : 0;
    if (newAmount == amount) return;
    amount = newAmount;
    Repaint();
}

void Image::Paint(Painter& painter, PaintMesh& out, const Rect& box) {
    const Value& picture = Find(Shown());
    if (!picture) return;
    Rect place = box;
    if (picture["size"]) {  // keeps its proportions
        const Vec2 native = Painter::NativeSize(picture);
        // The smaller ratio counts: 200 x 100 in a box of 100 x 100 is scaled by 0.5 to 100 x 50,
        // in the middle.
        const Vec2 half = native * std::min(box.Size().x / native.x, box.Size().y / native.y) / 2.0f;
        place = {box.Centre() - half, box.Centre() + half};
    }
    painter.Sprite(out, place, state.greyed ? Greyed(picture) : picture, Vec4(1), {FillNamed(fill), amount});
}
