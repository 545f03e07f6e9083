/*
 * Puts a toast from a prefab under the prompt root and starts four tweens on it at once. Their
 * delays alone put them in order, so a changed duration must also go into the delays after it.
 */
#include "ui/PromptText.h"

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "framework/ResourceManager.h"
#include "shell/GlobalDataManager.h"
#include "shell/I18N.h"
#include "ui/GraphicTweens.h"
#include "ui/UIRoot.h"

void PromptText::CreatePromptText(const std::string& langeKey) {
    const std::string& text = GlobalData().i18n->GetL10N(langeKey);
    CreateText(text.empty() ? langeKey : text);
}

void PromptText::CreateText(const std::string& message) {
    constexpr float fade = 0.1f, rise = 1, pause = 1, leave = 0.5f;  // seconds
    Node* toast = ResourceManager::GetInstance().LoadSceneObject("uiprefab/TitleText");
    toast->SetParent(UIRoot::Instance().promptRoot, Node::Keep::Local);
    toast->SetLocalScale(Vec3(1));
    RectTransform& rect = *toast->Rect();
    rect.SetAnchoredPosition(Vec2(0));
    toast->GetInChildren<Text>()->SetText(message);

    CanvasGroup& whole = *toast->Get<CanvasGroup>();
    TweenAlpha(whole, 1, fade).SetEase(Ease::Linear);
    Tween::MoveAnchored(rect, {0, 150}, rise).SetEase(Ease::OutSine).SetDelay(fade);
    // Waits 0.1 + 1 + 1 = 2.1 seconds, which leaves the text resting at 150 for a second.
    Tween::MoveAnchored(rect, {0, 250}, leave).SetEase(Ease::InSine).SetDelay(fade + rise + pause);
    // Begins at 2.6 seconds, when the climb is over, and destroys the toast at 2.7.
    TweenAlpha(whole, 0, fade).SetEase(Ease::Linear).SetDelay(fade + rise + pause + leave).OnComplete([toast] {
        toast->Destroy();
    });
}
