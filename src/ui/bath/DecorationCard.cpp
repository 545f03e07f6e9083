/*
 * Finds the texts and images of a decoration card by their paths and fills them from the model of
 * a room. Show uses the pointers unchecked, so the card must come from Find.
 */
#include "ui/bath/DecorationCard.h"

#include "bath/ModelServiceS.h"
#include "config/bath/bath_decorateConfig.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "shell/GlobalDataManager.h"
#include "ui/UIPage.h"

DecorationCard DecorationCard::Find(const Node& card) {
    const auto text = [&](std::string_view path) { return card.Find(path)->Get<Text>(); };
    // The order is that of the members in DecorationCard, the icon before the bar.
    return {text("Imagetitle/title"),
            text("Imagelevel/leveltxt"),
            text("content/Text"),
            text("jindutiaobg/profitnumber"),
            card.Find("Imagezsw")->Get<Image>(),
            card.Find("jindutiaobg/bar")->Get<Image>()};
}

void DecorationCard::Show(int building, int slot, int fragment) const {
    const ModelService& service = *GlobalData().modelServiceS->GetModel(building);
    const int need = service.GetComposeDecorationConsume(slot);
    txtName->SetText(UIPage::GetL10NString(service.DecorationRow(slot).decoratename));
    txtLv->SetText(std::to_string(service.Decoration(slot).Lv));
    txtProfit->SetText(FormatText("X{0}", {service.GetDecorationProfit(slot)}));
    txtProcess->SetText(fmt::format("{}/{}", fragment, need));
    // 3 fragments of 12 fill a quarter; without the casts the integer division would give 0.
    imgProcess->SetFillAmount(float(fragment) / float(need));
    imgIcon->SetSprite(service.GetDecorationIconPath(slot));
}
