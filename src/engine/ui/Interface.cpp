#include "engine/ui/Interface.h"

#include <algorithm>

#include "engine/Animation.h"
#include "engine/App.h"
#include "engine/Camera.h"
#include "engine/Log.h"
#include "engine/Particles.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/HitFilter.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"

namespace {
constexpr Vec2 reference{720, 1280};
constexpr float dragAfter = 12;  // reference units

Mat4 PlaneToPixels() {
    const Vec2 screen = Camera::ScreenSize();
    const float scale = screen.y / Canvas::worldHeight;
    return glm::scale(glm::translate(Mat4(1), Vec3(screen / 2.0f, 0)), Vec3(scale, scale, 1));
}

Rect BoxOf(const RectTransform& rect, const Mat4& toPixels) {
    const Vec2 lower = rect.LocalMin(), upper = lower + rect.Size();
    const Vec2 a(toPixels * Vec4(lower, 0, 1)), b(toPixels * Vec4(upper, 0, 1));
    return {glm::min(a, b), glm::max(a, b)};
}

Rect Common(const Rect& a, const Rect& b) { return {glm::max(a.min, b.min), glm::min(a.max, b.max)}; }

// The last graphic below the node, in drawing order, that takes a touch at the pixel.
Graphic* HitBelow(const Node& node, const Mat4& toPixels, Vec2 pixel, const Rect& clip) {
    if (!node.IsActive()) return nullptr;
    const RectTransform* rect = node.Rect();
    Rect inner = clip;
    if (rect && node.Get<Mask>()) inner = Common(clip, BoxOf(*rect, toPixels));
    for (int i = node.ChildCount() - 1; i >= 0; i--) {
        const Node& child = *node.Child(i);
        if (child.Get<Canvas>()) continue;
        if (Graphic* found = HitBelow(child, toPixels * child.LocalMatrix(), pixel, inner)) return found;
    }
    if (!rect || !clip.Contains(pixel) || !BoxOf(*rect, toPixels).Contains(pixel)) return nullptr;
    const HitFilter* filter = node.Get<HitFilter>();
    if (filter && filter->accepts && !filter->accepts(pixel)) return nullptr;
    for (auto part = node.Components().rbegin(); part != node.Components().rend(); ++part)
        if (auto* graphic = dynamic_cast<Graphic*>(part->get()); graphic && graphic->raycast && graphic->Enabled())
            return graphic;
    return nullptr;
}

template <class Handler>
Component* HandlerAbove(const Node* node) {
    for (; node; node = node->Parent())
        for (const auto& component : node->Components())
            if (component->IsRunning() && dynamic_cast<Handler*>(component.get())) return component.get();
    return nullptr;
}
}  // namespace

Interface::Interface(App& app) : app(app) {
    Input::hitsInterface = [](Vec2 pixel) { return IsOver(pixel); };
    Input::interfaceStep = [this](const std::vector<Touch>& touches) { StepTouches(touches); };
    app.OnStep(App::Step::Layout, {this, &Interface::Layout});
    app.drawInterface = [this](int width, int height) { Draw(width, height); };
}

Interface::~Interface() {
    Input::hitsInterface = nullptr;
    Input::interfaceStep = nullptr;
    app.drawInterface = nullptr;
    app.LeaveStep(App::Step::Layout, {this, &Interface::Layout});
}

float Interface::PixelsPerUnit() {
    const Vec2 screen = Camera::ScreenSize();
    return std::min(screen.x / reference.x, screen.y / reference.y);
}
Vec2 Interface::Size() { return Camera::ScreenSize() / PixelsPerUnit(); }
Vec2 Interface::PixelToWorld(Vec2 pixel) {
    return (pixel - Camera::ScreenSize() / 2.0f) * Canvas::worldHeight / Camera::ScreenSize().y;
}
Vec2 Interface::WorldToPixel(Vec2 point) {
    return point * Camera::ScreenSize().y / Canvas::worldHeight + Camera::ScreenSize() / 2.0f;
}

void Interface::Layout() {
    for (Canvas* canvas : Canvas::All())
        if (canvas->IsLayer()) canvas->FillScreen();
}

Graphic* Interface::GraphicAt(Vec2 pixel) {
    const auto& canvases = Canvas::All();
    for (auto canvas = canvases.rbegin(); canvas != canvases.rend(); ++canvas) {
        if ((*canvas)->world || !(*canvas)->touches) continue;
        const Node& node = (*canvas)->GetNode();
        const Rect everything{Vec2(-1e6f), Vec2(1e6f)};
        if (Graphic* found = HitBelow(node, PlaneToPixels() * node.WorldMatrix(), pixel, everything)) return found;
    }
    return nullptr;
}

Node* Interface::NodeAt(Vec2 pixel) {
    const Graphic* graphic = GraphicAt(pixel);
    if (!graphic) return nullptr;
    const Component* control = HandlerAbove<PointerHandler>(&graphic->GetNode());
    return control ? &control->GetNode() : &graphic->GetNode();
}

void Interface::Release(Press& press, Vec2 point, bool clicks) {
    Component* control = press.control;
    if (!control) return;
    auto& handler = dynamic_cast<PointerHandler&>(*control);
    const Ref<Component> still = control;
    handler.OnPointerUp(point);
    if (clicks && still && still->IsRunning()) handler.OnPointerClick();
}

void Interface::StepTouches(const std::vector<Touch>& touches) {
    for (const Touch& touch : touches) {
        const Vec2 point = touch.position / PixelsPerUnit();
        if (touch.phase == TouchPhase::Began) {
            const Graphic* graphic = GraphicAt(touch.position);
            if (!graphic) continue;
            Press press{touch.finger,
                        point,
                        point,
                        HandlerAbove<PointerHandler>(&graphic->GetNode()),
                        HandlerAbove<DragHandler>(&graphic->GetNode()),
                        false,
                        true};
            if (Component* control = press.control)
                Guarded("a press", [&] { dynamic_cast<PointerHandler&>(*control).OnPointerDown(point); });
            presses.push_back(press);
            continue;
        }
        const auto press = std::find_if(presses.begin(), presses.end(),
                                        [&](const Press& press) { return press.finger == touch.finger; });
        if (press == presses.end()) continue;
        if (!press->dragging && press->list && glm::length(point - press->start) > dragAfter) {
            press->dragging = true;
            if (Component* control = press->control)
                Guarded("a drag", [&] { dynamic_cast<PointerHandler&>(*control).OnPointerExit(); });
            Guarded("a drag", [&] { dynamic_cast<DragHandler&>(*press->list).OnDragBegin(point); });
        }
        if (press->dragging && press->list && point != press->last)
            Guarded("a drag", [&] { dynamic_cast<DragHandler&>(*press->list).OnDrag(point - press->last); });
        press->last = point;
        const Component* control = press->control;
        const Node* below = control && !press->dragging ? NodeAt(touch.position) : nullptr;
        const bool inside = below && below == &control->GetNode();
        if (press->inside && !inside && control && !press->dragging)
            Guarded("a press", [&] { dynamic_cast<PointerHandler&>(*press->control).OnPointerExit(); });
        press->inside = inside;
        if (touch.phase != TouchPhase::Ended) continue;
        Press ended = *press;
        presses.erase(press);
        Guarded("a release", [&] {
            if (ended.dragging && ended.list) dynamic_cast<DragHandler&>(*ended.list).OnDragEnd();
            Release(ended, point, ended.inside && !ended.dragging);
        });
    }
}

void Interface::Add(const PaintMesh& mesh, const Mat4& toPixels, float alpha, const Rect& clip) {
    if (mesh.empty()) return;
    if (batches.empty() || batches.back().clip.min != clip.min || batches.back().clip.max != clip.max)
        batches.push_back({vertices.size(), 0, clip});
    for (PaintVertex vertex : mesh) {
        vertex.position = Vec3(toPixels * Vec4(vertex.position, 1));
        vertex.colour.w *= alpha;
        vertices.push_back(vertex);
    }
    batches.back().count += mesh.size();
}

void Interface::AddNode(const Node& node, const Mat4& toPixels, float alpha, const Rect& clip) {
    if (!node.IsActive()) return;
    for (const auto& component : node.Components()) {
        if (!component->IsRunning()) continue;
        if (auto* graphic = dynamic_cast<Graphic*>(component.get()))
            Add(graphic->Mesh(painter, painting), toPixels, alpha, clip);
        else if (auto* particles = dynamic_cast<Particles*>(component.get()))
            Add(particles->Flat(painter), toPixels, alpha, clip);
    }
    Rect inner = clip;
    if (node.Rect() && node.Get<Mask>()) inner = Common(clip, BoxOf(*node.Rect(), toPixels));
    if (inner.IsEmpty()) return;
    for (int i = 0; i < node.ChildCount(); i++) {
        const Node& child = *node.Child(i);
        if (!child.Get<Canvas>()) AddNode(child, toPixels * child.LocalMatrix(), alpha, inner);
    }
}

void Interface::AddCanvas(Canvas& canvas) {
    const Node& node = canvas.GetNode();
    const Rect screen{Vec2(0), Camera::ScreenSize()};
    if (!canvas.world) {
        AddNode(node, PlaneToPixels() * node.WorldMatrix(), 1, screen);
        return;
    }
    hasSigns = true;
    const Camera* stage = Camera::Main();
    const Vec3 place = node.Position();
    if (!stage || place.y < -5000) return;
    const SceneView view = stage->View();
    const Vec3 scale = node.Scale() * canvas.unit / view.PixelSize();
    AddNode(node, glm::scale(glm::translate(Mat4(1), Vec3(view.WorldToScreen(place), 0)), Vec3(Vec2(scale), 1)), 1,
            screen);
}

void Interface::Build() {
    vertices.clear();
    batches.clear();
    hasSigns = false;
    for (Canvas* canvas : Canvas::All()) AddCanvas(*canvas);
}

void Interface::Draw(int width, int height) {
    if (painter.Begin(PixelsPerUnit())) painting++, built = -1;
    if (built != RectTransform::Pictures() || hasSigns || Particles::AnyFlat()) {
        Build();
        built = RectTransform::Pictures();
    }
    const Mat4 toClip = glm::ortho(0.0f, float(width), 0.0f, float(height), -1000.0f, 1000.0f);
    for (const Batch& batch : batches) painter.Draw({vertices.data() + batch.first, batch.count}, toClip, &batch.clip);
}

void RegisterInterface() {
    ComponentType::Register<RectTransform>("Rect");
    ComponentType::Register<LayoutGroup>("Layout");
    ComponentType::Register<Canvas>("Canvas");
    ComponentType::Register<Panel>("Panel");
    ComponentType::Register<TouchArea>("TouchArea");
    ComponentType::Register<Image>("Image");
    ComponentType::Register<Text>("Text");
    ComponentType::Register<Button>("Button");
    ComponentType::Register<Toggle>("Toggle");
    ComponentType::Register<InputField>("InputField");
    ComponentType::Register<ScrollRect>("ScrollRect");
    ComponentType::Register<Mask>("Mask");
    ComponentType::Register<Animation>("Animation");
    ComponentType::Register<Animator>("Animator");
    ComponentType::Register<Particles>("Particles");
}
