/*
 * Finds and updates the widgets that upgrade pages have in common. Find collects the nodes under a
 * group by fixed names, and the other methods work on those pointers, so Find has to come first.
 */
#include "ui/bath/UpgradeParts.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "shell/GlobalDataManager.h"
#include "ui/bath/GuideManager.h"
#include "ui/LongClickButton.h"

PriceButton PriceButton::Find(const Node& group, std::string_view buttonName) {
    const Node* node = group.Find(buttonName);
    return {node->Get<Button>(), node->Find("content/Text")->Get<Text>(), group.Find("lvmax")};
}

// Also undoes ShowMax, as the button and lvmax are switched in opposite ways.
void PriceButton::ShowPrice(const BathCoin& fee) const {
    button->GetNode().SetActive(true);
    button->SetInteractable(BathPlayer().GetCoin().GetBigInt() >= fee.GetBigInt());
    lvmax->SetActive(false);
    price->SetText(fee.GetDisPlay());
}

void PriceButton::ShowMax() const {
    button->GetNode().SetActive(false);
    lvmax->SetActive(true);
}

void PriceButton::RepeatWhileHeld(std::function<void(const std::string&)> onClick) const {
    button->GetNode().Get<LongClickButton>()->AddListener(
        [onClick = std::move(onClick)](const std::string& buttonName) {
            // Asked at every call and not when the listener is added, so the button starts to work
            // as soon as the guide is finished.
            if (GuideManager::Instance().ForceGuideFinished()) onClick(buttonName);
        });
}

LevelBar LevelBar::Find(const Node& group) {
    LevelBar level;
    level.bar = group.Find("bar")->Get<Image>();
    level.nowlv = group.Find("nowlv")->Get<Text>();
    level.nextlv = group.Find("nextlv")->Get<Text>();
    level.effect.Init(group.Find("bar/fx_ui_jindutiao"));
    return level;
}

void LevelBar::Show(float fill, int now, int next) const {
    bar->SetFillAmount(fill);
    nowlv->SetText(std::to_string(now));
    nextlv->SetText(std::to_string(next));
}

void LevelBar::PlayProcessEff() {
    Vec3 place = effect.owner->LocalPosition();
    // Puts the flash where the fill ends: a bar 400 wide filled to 0.75 gives x = 400 * 0.25 =
    // 100, and half filled gives 0.
    place.x = bar->GetNode().Rect()->Size().x * (bar->FillAmount() - 0.5f);
    effect.owner->SetLocalPosition(place);
    effect.Play();
}
