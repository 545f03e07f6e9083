/*
 * Takes a page from its prefab to the screen and off it again, and holds the helpers that pages
 * share for texts, sprites and buttons. The first show builds the nodes and calls Attach; every
 * show then runs Active, Refresh and PageMgr::PopNode, in that order. Hide plays the closing
 * movement, if there is one, and ends in Disappear, which clears the state before it tells the
 * listeners. The nodes stay, so a later show skips the building.
 */
#include "ui/UIPage.h"

#include <cmath>

#include "camera/TraceCamera.h"
#include "config/text/translateConfig.h"
#include "engine/NodeBuilder.h"
#include "engine/Time.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "framework/messages/BathMessages.h"
#include "framework/ResourceManager.h"
#include "framework/RunRoutine.h"
#include "framework/SimpleParticle.h"
#include "shell/Game.h"
#include "shell/GlobalDataManager.h"
#include "shell/I18N.h"
#include "ui/GraphicTweens.h"
#include "ui/PageMgr.h"
#include "ui/UIRoot.h"

namespace {
constexpr float longestLoad = 10;  // seconds

// The names stand in the order of the enum, whose value is the index: a new enumerator needs its
// name at the same place.
constexpr const char* NameOf(UIType type) {
    constexpr const char* names[]{"Normal", "Fixed", "PopUp", "Mask", "None"};
    return names[int(type)];
}
constexpr const char* NameOf(UICollider collider) {
    constexpr const char* names[]{"None", "Normal", "WithBg"};
    return names[int(collider)];
}
}  // namespace

UIPage::UIPage(std::string uiPath, UIType type, UITickedMode tickedMode)
    : type(type), tickedMode(tickedMode), uiPath(std::move(uiPath)) {}

Node* UIPage::Layer() const {
    const UIRoot& root = UIRoot::Instance();
    switch (type) {
        case UIType::Normal:
            return root.normalRoot;
        case UIType::Fixed:
            return root.fixedRoot;
        case UIType::PopUp:
            return root.popupRoot;
        case UIType::Mask:
            return root.maskRoot;
        case UIType::None:
            break;
    }
    return nullptr;
}

// A missing seed leaves pageObject empty, so the next show tries to load again. Attach comes last
// because overrides look for their parts under pageObject.
bool UIPage::Build(const Value* seed) {
    if (!seed) {
        Log::Error("[UI] Cant sync load your ui prefab.uiPath = {}", uiPath);
        return false;
    }
    pageObject = NodeBuilder::Build(*seed, name, Layer());
    if (Node* background = pageObject->Find("bg")) bgImg = background->Get<Image>();
    content = pageObject->Find("Content");
    // A page without a "Content" node grows and shrinks as a whole.
    if (!content) content = pageObject;
    Attach();
    return true;
}

void UIPage::Attach() {
    if (topmode == UITopMode::AddTop)
        ResourceManager::GetInstance().LoadSceneObject("UIPrefab/UICurrency")->SetParent(pageObject, Node::Keep::Local);
    // Sent once, and hiding does not take it back: a Tick that should rest while the page is
    // hidden has to ask isActive, as the one of UILoading does.
    if (tickedMode == UITickedMode::Update) Send(GameMessageDefine::UIMessage_AddToTick, {this});
}

void UIPage::Appear() {
    Active();
    Refresh();
    PageMgr::PopNode(*this);
}

void UIPage::Show() {
    // A page that has its nodes, or has no path to load from, goes straight to Appear. If the
    // building fails, nothing is shown.
    if (pageObject || uiPath.empty() || Build(PageMgr::delegateSyncLoadUI(uiPath))) Appear();
}

void UIPage::AsyncShow(std::function<void()> callback) { RunRoutine::Run(LoadAndShow(std::move(callback))); }

Routine UIPage::LoadAndShow(std::function<void()> callback) {
    const auto show = [this, callback = std::move(callback)] {
        Appear();
        if (callback) callback();
    };
    if (pageObject || uiPath.empty()) {
        show();
        co_return;
    }
    isLoading = true;
    const std::function<void(const Value*)> done = [this, show](const Value* seed) {
        isLoading = false;
        // Another show may have built the page while this load was under way; then it only
        // appears, and Attach does not run twice.
        if (pageObject || Build(seed)) show();
    };
    PageMgr::delegateAsyncLoadUI(uiPath, done);
    const double begin = Time::Real();
    // The loop only watches the time; it is done that builds and shows the page.
    while (isLoading) {
        if (Time::Real() - begin >= longestLoad) {
            Log::Error("[UI] WTF async load your ui prefab timeout!");
            co_return;
        }
        co_await NextFrame();
    }
}

void UIPage::Active() {
    isActived = true;
    if (pageObject) {
        // The last sibling lies in front of the others in its layer.
        pageObject->SetAsLastSibling();
        pageObject->SetActive(true);
        if (alphaBackground == UIAlphaBackground::DoAlpha) Fade(0, 1, 0.28f);
        // 0.12 s up to 1.15 and 0.16 s back to 1 make 0.28 s, as long as the fade.
        if (mode == UIMode::DoTween) Scale(Vec3(0), {1.15f, 1.15f, 1}, 0.12f, Ease::InOutSine, Vec3(1), 0.16f, nullptr);
    }
    PageMgr::RefreshUIEffectOrder(name, true);
}

void UIPage::Refresh() {}

void UIPage::Hide() {
    // A page that is already closed must not call its listeners or save again.
    if (!isActive()) return;
    if (pageObject && alphaBackground == UIAlphaBackground::DoAlpha) Fade(1, 0, 0.25f);
    // Disappear waits for the end of the shrinking, 0.08 + 0.17 = 0.25 s, as long as the fade.
    // Until then the page still counts as active.
    if (pageObject && mode == UIMode::DoTween)
        Scale(Vec3(1), {1.15f, 1.15f, 1}, 0.08f, Ease::InSine, {0, 0, 1}, 0.17f, [this] { Disappear(); });
    else
        Disappear();
}

// Clears both things that isActive looks at, the node and the flag, and drops the data, so the
// next show does not find the old request.
void UIPage::Vanish() {
    if (pageObject) pageObject->SetActive(false);
    data.reset();
    isActived = false;
}

void UIPage::Disappear() {
    Vanish();
    StopListening();
    // The list is taken out first: a listener that is added while these run waits for the next
    // hide. The page's data is already gone here.
    for (const auto& listener : std::exchange(onClose, {}))
        Guarded("a listener to a closed page", [&] { listener(closeDetail); });
    PageMgr::RefreshUIEffectOrder(name, false);
    // Saved last, so that what the listeners have changed is saved too.
    if (isSavePlayerData) Game::Current().Save();
}

void UIPage::Fade(float from, float to, float seconds) {
    if (!bgImg) return;
    // Stops a fade that still runs, or a quick hide after a show would have two tweens pulling at
    // one alpha.
    tweenColor.Stop();
    bgImg->SetAlpha(from);
    tweenColor = TweenAlpha(*bgImg, to, seconds).SetEase(Ease::Linear);
}

void UIPage::Scale(Vec3 from, Vec3 middle, float toMiddle, Ease ease, Vec3 to, float toEnd,
                   std::function<void()> then) {
    tweenScale.Stop();
    content->SetLocalScale(from);
    tweenScale =
        Tween::Scale(*content, middle, toMiddle).SetEase(ease).OnComplete([this, to, toEnd, then = std::move(then)] {
            // The second leg takes the first one's place in tweenScale, so that a later Stop
            // reaches whichever is running.
            tweenScale = Tween::Scale(*content, to, toEnd).SetEase(Ease::InOutSine).OnComplete(then);
        });
}

void UIPage::RefreshParticalSystemsOrder(bool isShow) {
    for (const auto& effect : particleSystems)
        if (effect) effect->SetActive(isShow);
}

std::string UIPage::ToString() const {
    return fmt::format(">Name:{},ID:{},Type:{},ShowMode:{},Collider:{}", name, id, NameOf(type),
                       mode == UIMode::DoNothing ? "DoNothing" : "DoTween", NameOf(collider));
}

// Gives null if there is no node or it has no Button, and then nothing is bound. A press runs the
// page's own action first, then the movement, the sound and, where the button has one, its click
// effect.
Button* UIPage::BindClick(Node* node, std::function<void(const std::string&)> onClick, bool isScaleAnim) {
    Button* button = node ? node->Get<Button>() : nullptr;
    if (!button) return nullptr;
    button->SetClick([node, onClick = std::move(onClick), isScaleAnim] {
        onClick(node->Name());
        if (isScaleAnim) BtnScaleAnim(*node);
        PageMgr::PlayButtonSound();
        if (Node* effect = node->Find("fx_ui_click")) {
            SimpleParticle particles;
            particles.Init(effect);
            particles.Play();
        }
    });
    return button;
}

std::string UIPage::GetL10NString(const std::string& key) { return GlobalData().i18n->GetL10N(key); }

std::string UIPage::TAGetL10NString(const std::string& key) {
    const translateCell* cell = translateConfig::getInstace().getCell(key);
    return cell ? cell->zh_CN : "";
}

void UIPage::GetTransTemplateAllTextShow(const Node& node, bool includeInactive) {
    for (Text* text : node.GetAllInChildren<Text>(includeInactive))
        if (text->GetText().starts_with('#')) GetTransTemplateText(*text);
}

// The text must not be empty, and the "#" must have been checked for: the first character is cut
// off whatever it is, and the rest is the key. "#abc" looks up "abc".
std::string UIPage::GetTransTemplateText(Text& text) {
    text.SetText(GetL10NString(text.GetText().substr(1)));
    return text.GetText();
}

// The path must lead to a node with a Text, as neither is tested here.
void UIPage::SetText(const Node& part, std::string_view path, std::string text) {
    part.Find(path)->Get<Text>()->SetText(std::move(text));
}

void UIPage::SetSprite(const Node& part, std::string_view path, const std::string& sprite) {
    part.Find(path)->Get<Image>()->SetSprite(sprite);
}

void UIPage::BtnScaleAnim(Node& node, float bigScale, float smallScale) {
    constexpr float seconds = 0.1f;
    // Starting from 1 each time keeps quick presses from adding up. The button swells for 0.1 s,
    // shrinks for 0.1 s and then jumps back to 1.
    node.SetLocalScale(Vec3(1));
    Tween::Scale(node, Vec3(bigScale), seconds).SetEase(Ease::InSine).OnComplete([&node, smallScale] {
        Tween::Scale(node, Vec3(smallScale), seconds).SetEase(Ease::InSine).OnComplete([&node] {
            node.SetLocalScale(Vec3(1));
        });
    });
}

// True means that the button can be pressed, whatever the method's name suggests.
void UIPage::SwitchButtonUnClickable(Button& button, bool isBool) {
    if (Node* open = button.GetNode().Find("ButtonBg_1")) open->SetActive(isBool);
    if (Node* closed = button.GetNode().Find("ButtonBg_2")) closed->SetActive(!isBool);
    button.SetInteractable(isBool);
}

void UIPage::DestroyEffectChild(Node* node) {
    for (int i = 0; node && i < node->ChildCount(); i++) node->Child(i)->Destroy();
}

// Rises by 50 while it fades in, until 0.5 s, stands for 1 s, then rises by another 50 and is gone
// at 2 s. Both targets are reckoned from the place at the start.
void UIPage::FlyTo(Graphic& graphic) {
    constexpr float seconds = 0.5f, pause = 1, step = 50;
    const Vec3 low = graphic.GetNode().LocalPosition();
    const auto fly = [&graphic](Vec3 to, float alpha, float delay) {
        Tween::MoveLocal(graphic.GetNode(), to, seconds).SetDelay(delay);
        TweenAlpha(graphic, alpha, seconds).SetDelay(delay);
    };
    graphic.SetAlpha(0);
    fly(low + Vec3(0, step, 0), 1, 0);
    fly(low + Vec3(0, 2 * step, 0), 0, seconds + pause);
}

void UIPage::SetMoveCamera(Node* node, float time) {
    if (TraceCamera* trace = TraceCamera::GetInstance()) trace->GlideTo(node, time);
}

// Gives a fraction, not a percentage: 2 of 3 is 666.67 thousandths, rounded to 667, so 0.667. A
// total of 0 gives 0, and working in double keeps the product from overflowing an int.
float UIPage::AddPercentage(int number, int number1) {
    if (number1 == 0) return 0;
    const double thousandths = std::round(double(number) * 1000 / number1);
    return float(thousandths / 1000);
}

bool UIPage::IsActivePage() {
    const std::vector<UIPage*> open = PageMgr::GetActivePages();
    return open.empty() || open[0]->name == "UINewIdleUIMainPage";
}
