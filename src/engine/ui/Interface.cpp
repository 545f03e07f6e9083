/*
 * Names the interface components for asset files, and ties the interface to the app for as long as
 * an Interface lives. The constructor enters touches and clips in the app's steps and sets the
 * callbacks for hit tests and drawing; the destructor undoes each of these. `current` leads
 * GetPainter to the living object.
 */
#include "engine/ui/Interface.h"

#include "engine/Animation.h"
#include "engine/App.h"
#include "engine/Input.h"
#include "engine/Log.h"
#include "engine/Particles.h"
#include "engine/ui/Animator.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/EventSystem.h"
#include "engine/ui/HitFilter.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Panel.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"

namespace {
Interface* current = nullptr;

void TakeTouches() {
    // Comes first, so that touches are tested against canvases that fit the present window.
    Canvas::FillScreen();
    EventSystem::Step(Input::Touches());
}
}  // namespace

void RegisterInterface() {
    ComponentType::Register<RectTransform>("Rect");
    ComponentType::Register<LayoutGroup>("Layout");
    ComponentType::Register<Canvas>("Canvas");
    ComponentType::Register<CanvasGroup>("CanvasGroup");
    ComponentType::Register<Graphic>("Graphic");
    ComponentType::Register<Panel>("Panel");
    ComponentType::Register<Image>("Image");
    ComponentType::Register<Text>("Text");
    ComponentType::Register<Button>("Button");
    ComponentType::Register<Toggle>("Toggle");
    ComponentType::Register<InputField>("InputField");
    ComponentType::Register<Mask>("Mask");
    ComponentType::Register<ScrollRect>("ScrollRect");
    ComponentType::Register<HitFilter>("HitFilter");
    ComponentType::Register<Animation>("Animation");
    ComponentType::Register<Animator>("Animator");
    ComponentType::Register<Particles>("Particles");
}

Interface::Interface(App& app) : app(app) {
    current = this;
    painter.Begin(Canvas::PixelsPerUnit());
    Input::hitsInterface = [](Vec2 pixel) { return EventSystem::IsOverInterface(pixel); };
    // The destructor must name the same step and function again to leave.
    app.OnStep(App::Step::Touches, Handler<>(&TakeTouches));
    app.OnStep(App::Step::Clips, Handler<>(&Animation::StepAll));
    // Holds `this`, so the callback has to be cleared before the object goes.
    app.drawInterface = [this](int, int) { Draw(); };
}

Interface::~Interface() {
    Input::hitsInterface = nullptr;
    EventSystem::Clear();
    app.LeaveStep(App::Step::Touches, Handler<>(&TakeTouches));
    app.LeaveStep(App::Step::Clips, Handler<>(&Animation::StepAll));
    app.drawInterface = nullptr;
    current = nullptr;
}

Painter* Interface::GetPainter() { return current ? &current->painter : nullptr; }

void Interface::Draw() {
    // When Begin returns true the old pictures are void. The higher count differs from the one
    // each graphic has stored, so Graphic::Mesh paints again.
    if (painter.Begin(Canvas::PixelsPerUnit())) painting++;
    // By index, with the size read anew each time, so a list that changes during drawing leaves no
    // stale iterator.
    for (size_t i = 0; i < Canvas::All().size(); i++) Canvas::All()[i]->Draw(painter, painting);
}
