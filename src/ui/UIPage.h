#pragma once
#include <any>
#include <functional>
#include <string>
#include <vector>

#include "engine/Format.h"
#include "engine/Log.h"
#include "engine/Node.h"
#include "engine/Routine.h"
#include "engine/Tween.h"
#include "framework/messages/MessageListener.h"
#include "framework/TickBase.h"

class Button;
class Graphic;
class Image;
class Text;

enum class UIType { Normal, Fixed, PopUp, Mask, None };  // the layer that a page hangs in; None: the scene
enum class UITickedMode { None, Update };                // Update: ticked in every frame from its first show on
enum class UIMode { DoNothing, DoTween };        // DoTween: grows when it is shown and shrinks when it is hidden
enum class UIAlphaBackground { None, DoAlpha };  // DoAlpha: its background fades in and out
enum class UICollider { None, Normal, WithBg };
enum class UITopMode { None, AddTop };  // AddTop: with the currency bar

// A page of the interface. PageMgr makes it on its first show and owns it; hidden pages keep their nodes and hear no
// messages. How to write one: docs/pages.md.
class UIPage : public TickBase, public MessageListener {
public:
    explicit UIPage(std::string uiPath, UIType type, UITickedMode tickedMode = UITickedMode::None);

    // The steps of its life. An override calls the one of its base class first.
    virtual void Attach();   // once, when the nodes have been made: finds its parts
    virtual void Active();   // at every show: fills itself and listens
    virtual void Refresh();  // after Active, and when the open page gets new data
    virtual void Hide();
    void Tick(int) override {}
    virtual void RefreshParticalSystemsOrder(bool isShow);

    void Show();

    bool isActive() const { return isActived || (pageObject && pageObject->ActiveSelf()); }
    bool CheckIfNeedBack() const { return type == UIType::Normal && mode != UIMode::DoNothing; }

    std::string name;  // that PageMgr knows it by: the name of its class
    const UIType type;
    const UITickedMode tickedMode;
    const std::string uiPath;
    Ref<Node> pageObject;  // none before the first show
    std::any data;         // of this show; none once the page is hidden

    // Called at the next hide, and forgotten.
    std::vector<std::function<void(int closeDetail)>> onClose;

    static std::string GetL10NString(const std::string& key);
    template <class... Values>
    requires(sizeof...(Values) > 0) static std::string GetL10NString(const std::string& key, const Values&... values) {
        return FormatText(GetL10NString(key), {FormatValue(values)...});
    }
    static void GetTransTemplateAllTextShow(const Node& node,
                                            bool includeInactive = true);  // those that begin with "#"
    static std::string GetTransTemplateText(Text& text);

    static void SetText(const Node& part, std::string_view path, std::string text);
    static void SetSprite(const Node& part, std::string_view path, const std::string& sprite);
    static void BtnScaleAnim(Node& node, float bigScale = 1.1f, float smallScale = 0.95f);
    static void SwitchButtonUnClickable(Button& button, bool isBool);
    static void SetMoveCamera(Node* node, float time);    // the zoo's glides there and follows
    static float AddPercentage(int number, int number1);  // to three decimals

    // Nobody calls these yet.
    void AsyncShow(std::function<void()> callback);
    std::string ToString() const;
    static std::string TAGetL10NString(const std::string& key);  // in simplified Chinese, for the statistics
    static void DestroyEffectChild(Node* node);
    static void FlyTo(Graphic& graphic);
    static bool IsActivePage();

protected:
    // Fixed before the first show.
    int id = -1;
    UIMode mode = UIMode::DoNothing;
    UICollider collider = UICollider::None;
    UIAlphaBackground alphaBackground = UIAlphaBackground::None;
    UITopMode topmode = UITopMode::None;
    bool isSavePlayerData = false;  // at every hide

    std::vector<Ref<Node>> particleSystems;  // and sprite masks: shown while no other page covers this one

    template <class T>
    T Data(T fallback = {}) const {
        const T* given = std::any_cast<T>(&data);
        return given ? *given : fallback;
    }

    void Vanish();  // what remains of a hide without its fade, its listeners and its save

    // The part at a path of the page; a Node, too. None is logged.
    template <class T>
    T* RegistCompent(std::string_view path) const {
        Node* node = pageObject ? pageObject->Find(path) : nullptr;
        if (pageObject && !node) Log::Warning("{}", path);
        return node_builder::PartOf<T>(node);
    }
    template <class T>
    T* AddCompentInChildren(std::string_view path) const {
        Node* node = pageObject ? pageObject->Find(path) : nullptr;
        return node ? node->Add<T>() : nullptr;
    }

    // Calls onClick(), or onClick(name of the button's node), with the sound and the movement of a press.
    template <class F>
    Button* RegistBtnAndClick(std::string_view path, F onClick, bool isScaleAnim = true) {
        return RegistBtnAndClick(RegistCompent<Node>(path), std::move(onClick), isScaleAnim);
    }
    template <class F>
    Button* RegistBtnAndClick(Node* node, F onClick, bool isScaleAnim = true) {
        if constexpr (std::is_invocable_v<F&>)
            return BindClick(
                node, [onClick = std::move(onClick)](const std::string&) mutable { onClick(); }, isScaleAnim);
        else
            return BindClick(node, std::move(onClick), isScaleAnim);
    }

private:
    bool Build(const Value* seed);
    Node* Layer() const;
    void Appear();
    void Disappear();
    Routine LoadAndShow(std::function<void()> callback);
    void Fade(float from, float to, float seconds);
    void Scale(Vec3 from, Vec3 middle, float toMiddle, Ease ease, Vec3 to, float toEnd, std::function<void()> then);
    static Button* BindClick(Node* node, std::function<void(const std::string&)> onClick, bool isScaleAnim);

    static constexpr int closeDetail = -1;
    bool isActived = false, isLoading = false;
    Ref<Image> bgImg;
    Ref<Node> content;  // what grows and shrinks
    TweenRef tweenColor, tweenScale;
};
