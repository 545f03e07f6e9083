/*
 * Plays flights of icons from a burst to a counter. Refresh takes the request out of the page's
 * data, clones the hidden template and starts a Fly routine, which sends the icons off one after
 * another. Refresh, Fly and Hide share the list of flights: a flight leaves it when it is done or
 * when the page is hidden, and the last one to finish closes the page.
 */
#include "ui/UIMoneyEffect.h"

#include "config/bath/globalConfig.h"
#include "engine/Routine.h"
#include "engine/ui/Animator.h"
#include "engine/ui/Image.h"
#include "framework/ResourceManager.h"
#include "framework/SoundManager.h"
#include "shell/GameConst.h"
#include "ui/PageMgr.h"

namespace {
constexpr float burstTime = 0.6f, intervalTime = 0.05f, moveTime = 0.18f, arrivalTime = 0.54f;  // seconds
constexpr float flyingScale = 0.5f;
}  // namespace

std::string UIMoneyEffect::SpriteOf(MoneyType type) const {
    switch (type) {
        case MoneyType::Money:
        case MoneyType::Physic:
            return "UIAtlas/Bath_Main/lobby_icon1";
        case MoneyType::Diamond:
            return "UIAtlas/Bath_qh/qh_img9";
        case MoneyType::Heart:
            return "UIAtlas/NewIdleBuild/LoveIcon";
    }
    return "";
}

void UIMoneyEffect::Attach() {
    UIPage::Attach();
    burst = RegistCompent<Node>("UIHuoBi");
    burst->SetActive(false);
    arrival = ResourceManager::GetInstance().LoadSceneObject(globalConfig::getInstace().ScreenGoldEffect);
    arrival->SetParent(pageObject, Node::Keep::Local);
    arrival->SetActive(false);
}

void UIMoneyEffect::Refresh() {
    const auto* request = std::any_cast<UIMoneyEffectData>(&data);
    if (!request) return;
    Node* icons = burst->Clone(pageObject);
    for (Image* icon : icons->GetAllInChildren<Image>(true)) icon->SetOverrideSprite(SpriteOf(request->type));
    icons->SetActive(true);
    icons->Get<Animator>()->Play("UIHuoBi");
    flights.push_back(std::make_shared<Flight>(Flight{*request, icons}));
    Routines::Start(*icons, Fly(flights.back()));
}

Routine UIMoneyEffect::Fly(std::shared_ptr<Flight> flight) {
    Node& icons = *flight->icons;
    co_await Seconds(burstTime);
    // An animator left running could go on setting places and scales against the tweens.
    icons.Get<Animator>()->SetEnabled(false);
    for (int i = 0; i < icons.ChildCount(); i++) {
        Node& icon = *icons.Child(i);
        icon.SetLocalScale(Vec3(flyingScale));
        Tween::Move(icon, Vec3(flight->request.v, 0), moveTime).SetEase(Ease::InSine).OnComplete([&icon, flight] {
            icon.SetLocalScale(Vec3(0));
            flight->Land();
        });
        co_await Seconds(intervalTime);
    }
    // The loop has already waited 0.05 s of the last icon's 0.18 s, so 0.13 s remain. With four
    // icons the last one starts at 0.75 s and lands at 0.93 s.
    co_await Seconds(moveTime - intervalTime);
    Arrive(*flight);
    co_await Seconds(arrivalTime);
    icons.Destroy();
    std::erase(flights, flight);
    if (flights.empty()) PageMgr::ClosePage(this);
}

void UIMoneyEffect::Arrive(const Flight& flight) {
    if (flight.request.type == MoneyType::Heart) return;
    Node* effect = arrival->Clone(flight.icons);
    effect->SetPosition(Vec3(flight.request.v, 0));
    effect->SetActive(true);
    SoundManager* sound = SoundManager::GetInstance();
    if (sound && flight.request.type == MoneyType::Money) sound->PlaySound(GameConst::soundSceneMoney);
}

void UIMoneyEffect::Flight::Land() {
    // Each icon that lands calls this, and Hide does too; taking the callback out lets only the
    // first call reach it.
    const auto land = std::exchange(request.callback, nullptr);
    if (land) Guarded("the landing of a reward", [&] { land(request.val, request.type); });
}

// Whoever closes the page early, as a change of the stage does, lets everything land at once.
void UIMoneyEffect::Hide() {
    // The list is emptied before the callbacks run, so that one which changes the flights cannot
    // upset this loop.
    for (const auto& flight : std::exchange(flights, {})) {
        flight->Land();
        if (flight->icons) flight->icons->Destroy();
    }
    UIPage::Hide();
}
