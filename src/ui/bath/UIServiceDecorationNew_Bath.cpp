/*
 * Shows the decorations of one room in the scene itself and lets the player raise the chosen one.
 * Refresh leads through the base page to ShowService, which fills the cards and then picks slot 0.
 * OnClickDecoration alone changes the choice: it redraws the highlights, the looks in the room,
 * the info panel and the camera. These steps share currService and currDecoration. Hide undoes
 * what the page did to the room, the main buttons and the zoom, and has to reset the room while
 * currService still names it.
 */
#include "ui/bath/UIServiceDecorationNew_Bath.h"

#include "bath/ModelServiceS.h"
#include "bath/ShaderHelper.h"
#include "camera/EasyCameraMove.h"
#include "camera/EasyCameraZoom.h"
#include "config/bath/bath_decorateConfig.h"
#include "config/bath/globalConfig.h"
#include "engine/Camera.h"
#include "engine/Shape.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/SoundManager.h"
#include "shell/GlobalDataManager.h"
#include "ui/bath/UIMain_Bath.h"

namespace {
// Null when there is no EasyCameraMove, so callers test the result first.
EasyCameraZoom* Zoom() {
    const EasyCameraMove* camera = EasyCameraMove::GetInstance();
    return camera ? camera->CurrentCamera()->GetNode().Get<EasyCameraZoom>() : nullptr;
}
}  // namespace

void UIServiceDecorationNew_Bath::Attach() {
    UIServiceDecorationPage::Attach();
    for (int slot = 0; slot < slots; slot++) {
        const std::string card = fmt::format("decorate/zswcard_{}/", slot);
        // The order follows the fields of Mark: lvup becomes imgCompose, choose becomes
        // goHighLight.
        marks[size_t(slot)] = {RegistCompent<Node>(card + "lvup"), RegistCompent<Node>(card + "choose")};
        RegistBtnAndClick(fmt::format("{}Button_{}", card, slot), [this, slot] { OnClickDecoration(slot); });
    }
    const std::string info = "decorate/infobg/";
    // One button serves the slots, as currDecoration is read at the click.
    btnCompose = RegistBtnAndClick(info + "okButton", [this] { OnClickCompose(currDecoration); });
    txtCompose = RegistCompent<Text>(info + "okButton/tips");
    imgComposeIcon = RegistCompent<Image>(info + "iconbg/icon");
    txtComposeLv = RegistCompent<Text>(info + "levelbg/levenumber");
    txtComposeName = RegistCompent<Text>(info + "title");
    txtComposeInfo = RegistCompent<Text>(info + "info");
    goComposeMax = RegistCompent<Node>(info + "lvmax");
}

void UIServiceDecorationNew_Bath::Active() {
    UIServiceDecorationPage::Active();
    UIMain_Bath::SetMainUIBtnActive(false);  // they would stand in the room
}

void UIServiceDecorationNew_Bath::Refresh() {
    // Set before the base call, since that call already runs CameraFocus, which uses the flag up.
    isFirstClick = true;
    UIServiceDecorationPage::Refresh();
}

void UIServiceDecorationNew_Bath::Hide() {
    // Asked before the base call can change the answer: hiding a page that was not shown must
    // leave the main buttons and the zoom alone.
    const bool wasShown = isActive();
    UIServiceDecorationPage::Hide();
    if (!wasShown) return;
    HideAllEff();
    currService = 0;
    UIMain_Bath::SetMainUIBtnActive(true);
    if (EasyCameraZoom* zoom = Zoom()) zoom->SetMaxZoomAnimated(1);
}

void UIServiceDecorationNew_Bath::ShowService(int building) {
    // currService still names the room being left, so its looks are reset before the base call
    // moves on.
    HideAllEff();
    UIServiceDecorationPage::ShowService(building);
    OnClickDecoration(0);
}

// The base page calls this for a new room and after an upgrade, so the marks keep step with the
// cards.
void UIServiceDecorationNew_Bath::InitCompent() {
    UIServiceDecorationPage::InitCompent();
    for (int slot = 0; slot < slots; slot++) marks[size_t(slot)].imgCompose->SetActive(NextStep(slot) == Step::Compose);
}

void UIServiceDecorationNew_Bath::OnClickDecoration(int slot) {
    currDecoration = slot;
    for (int i = 0; i < slots; i++) {
        marks[size_t(i)].goHighLight->SetActive(i == slot);
        ShowEff(i, i == slot, false);
    }
    RefreshComposeInfo();
    CameraFocus();
    Log::Error("装饰物合成 {}, {}", currService, currDecoration);
}

void UIServiceDecorationNew_Bath::RefreshComposeInfo() {
    const ModelService& service = Service();
    const bath_decorateCell& row = service.DecorationRow(currDecoration);
    // In Step::Collect neither this button nor the max mark shows.
    btnCompose->GetNode().SetActive(NextStep(currDecoration) == Step::Compose);
    goComposeMax->SetActive(NextStep(currDecoration) == Step::Max);
    txtCompose->SetText(ComposeText(currDecoration));
    imgComposeIcon->SetSprite(service.GetDecorationIconPath(currDecoration));
    txtComposeLv->SetText(std::to_string(service.Decoration(currDecoration).Lv));
    txtComposeName->SetText(GetL10NString(row.decoratename));
    txtComposeInfo->SetText(GetL10NString(row.decorateinfo));
}

// Into the part of the screen that the page leaves free, as it will be seen from near.
void UIServiceDecorationNew_Bath::CameraFocus() {
    // The first focus after Refresh uses 0.6, later ones 0.75. The flag is used up even if the
    // method returns early below.
    const float height = std::exchange(isFirstClick, false) ? 0.6f : 0.75f;
    const Node* root = GlobalData().modelServiceS->GetDecorationRoot(currService, currDecoration);
    EasyCameraZoom* zoom = Zoom();
    if (!root || !zoom) return;
    // The focus is worked out with the near zoom in place; then the present value is put back, so
    // that the zoom can glide from where it is.
    const float now = std::exchange(zoom->camera->halfHeight, zoom->MinZoom());
    EasyCameraMove::GetInstance()->FocusOnWorldPointAnimatedFree(root->Position(), 0.5f, height, 0.5f);
    zoom->camera->halfHeight = now;
    zoom->SetMinZoomAnimated(0.5f);
}

// Selection and ownership pick one of four looks: a chosen slot not yet owned takes looks[1][0],
// USE_Pure_ON; an owned one that is not chosen takes looks[0][1], USE_Normal_ON. With neither, the
// object stays active but is moved to Invisible_Postion.
void UIServiceDecorationNew_Bath::ShowEff(int slot, bool isSelected, bool isParticle) const {
    const bool isOwned = Service().Decoration(slot).Lv >= 1;
    constexpr const char* looks[2][2] = {{"USE_Trans_ON", "USE_Normal_ON"}, {"USE_Pure_ON", "USE_Emissive_ON"}};
    for (const Node* place : GlobalData().modelServiceS->DecorationPlaces(currService, slot))
        for (int i = 0; i < place->ChildCount(); i++) {
            Node* object = place->Child(i);
            if (!object->ActiveSelf()) continue;
            ShaderHelper::ShowAs(*object, looks[isSelected][isOwned]);
            object->SetLocalPosition(isSelected || isOwned ? Vec3(0) : Const::Invisible_Postion);
            object->Find("spot")->SetActive(isSelected);
            if (!isParticle) continue;
            SimpleParticle burst;
            burst.Init(object);
            burst.SetMesh(*object->Get<Shape>());
            burst.Play();
        }
}

void UIServiceDecorationNew_Bath::HideAllEff() const {
    // The model is tested first because ShowEff goes through Service(), which dereferences it;
    // without a model the loop does nothing.
    for (int slot = 0; slot < slots && GlobalData().modelServiceS->GetModel(currService); slot++)
        ShowEff(slot, false, false);
}

void UIServiceDecorationNew_Bath::OnUpgrade(const SetDetailValueOfPlayerData& message) {
    UIServiceDecorationPage::OnUpgrade(message);
    RefreshComposeInfo();
    ShowEff(currDecoration, true, true);
    // The sound is kept for decorations that name a scene change.
    const bool isNewLook = !Service().GetChangeDecorationScene(currDecoration).empty();
    if (SoundManager* sound = SoundManager::GetInstance(); sound && isNewLook)
        sound->PlaySound(globalConfig::getInstace().BuildOpenMusic);
}
