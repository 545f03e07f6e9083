/*
 * Sells chests for money or diamonds, turns their cards over one at a time and lists them together
 * if there were several. Buying is left to ModelBathChest, whose list of decorates is shared by
 * all steps here and has to be filled before the opening message arrives. That message resets the
 * timer in OpenChest_Open; from then on Tick calls PlayChestAni for each card and finally
 * OnAllOpened. An advert makes the model draw again.
 */
#include "ui/bath/UIChest_Bath.h"

#include <algorithm>

#include "bath/ModelBathChest.h"
#include "config/bath/bath_decorateConfig.h"
#include "config/bath/bath_globalConfig.h"
#include "config/bath/globalConfig.h"
#include "engine/ui/Animator.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/messages/BathMessages.h"
#include "framework/SoundManager.h"
#include "platform/GDTAndroidADManager.h"
#include "shell/GlobalDataManager.h"
#include "ui/bath/DecorationCard.h"
#include "ui/bath/RewardAD.h"
#include "ui/PageMgr.h"

namespace {
constexpr int interverTime = 1500, endTime = 1000;  // between two cards, after the last one
constexpr int rare = 2;                             // a decoration that is heard, too

ModelBathChest& Chest() { return *GlobalData().modelBathChest; }

// Shows one child and hides its siblings. An index that no child has hides them all.
void ShowOnly(const Node& group, int child) {
    for (int i = 0; i < group.ChildCount(); i++) group.Child(i)->SetActive(i == child);
}
}  // namespace

void UIChest_Bath::Attach() {
    UIPage::Attach();
    GetTransTemplateAllTextShow(*pageObject);
    buying = RegistCompent<Node>("diamondreward");
    title = RegistCompent<Text>("diamondreward/Image/title");
    remainNum = RegistCompent<Text>("diamondreward/tips1");
    RegistBtnAndClick("diamondreward/close", [this] { PageMgr::ClosePage(this); });
    AddOffer("m1xButton", 1, MoneyType::Money);
    AddOffer("m10xButton", 10, MoneyType::Money);
    AddOffer("d1xButton", 1, MoneyType::Diamond);
    AddOffer("d10xButton", 10, MoneyType::Diamond);

    opening = RegistCompent<Node>("chestopen");
    openAni = RegistCompent<Animator>("chestopen");
    openNum = RegistCompent<Text>("chestopen/chestbg/chest/numberbg/number");
    openCard = RegistCompent<Node>("chestopen/zswcard");
    feasts = RegistCompent<Node>("chestopen/feast");
    btnOpen = RegistCompent<Node>("chestopen/Button");
    btnOpenAD = RegistCompent<Node>("chestopen/Button_re");
    RegistBtnAndClick(btnOpen, [this] { OnColseChest_Open(); });
    RegistBtnAndClick(btnOpenAD, [this] { OnClickAD(); });

    finish = RegistCompent<Node>("chestfinish");
    // The first card is the pattern that ShowChestDecorates clones, so it has to stay at index 0.
    finishCards.push_back(RegistCompent<Node>("chestfinish/Scroll View/Viewport/Content")->Child(0));
    RegistBtnAndClick("chestfinish/okButton", [this] { CloseChest_Finish(); });
    RegistBtnAndClick("chestfinish/Button_re", [this] { OnClickAD(); });
}

void UIChest_Bath::AddOffer(const char* button, int num, MoneyType payment) {
    const std::string path = fmt::format("diamondreward/{}", button);
    // The handler captures num and payment by value, since it runs after this call has ended.
    offers.push_back({num, payment, RegistBtnAndClick(path, [num, payment] { Chest().Buy(num, payment); }),
                      RegistCompent<Text>(path + "/content/Text")});
}

void UIChest_Bath::Active() {
    UIPage::Active();
    using namespace GameMessageDefine;
    Listen(&UIChest_Bath::OpenChest_Open, {OpenChest, OpenChestWithOutLimitChestNum});
    Listen(&UIChest_Bath::RefreshChestCostState, {OpenChestReply, RefreshChestRemainNum});  // or a new day has begun
    Listen(&UIChest_Bath::RefreshChestBtnState, {BroadcastFinishModifyCoin, BroadcastFinishModifyDiamond});
    // Both calls bring back the purchase panel, so the page starts there whatever was open when it
    // was left.
    SetActive_Open(false);
    SetActive_Finish(false);
    title->SetText(GetL10NString(ModelBathChest::chestCell()->chestname));
    // Stages count from 1 and children from 0: in stage 3, child 2 is shown for body and lid, on
    // the offer and on the chest being opened.
    for (const char* gift : {"diamondreward/offer/gift/", "chestopen/chestbg/chest/"})
        for (const char* part : {"body", "lid"})
            ShowOnly(*RegistCompent<Node>(gift + std::string(part)), BathPlayer().sceneID - 1);
    RefreshChestCostState();
}

void UIChest_Bath::Hide() {
    // Leaving in the middle of an opening ends it properly, including the message that refreshes
    // the remaining number. The pointer is null until Attach has run.
    if (opening && opening->ActiveSelf()) CloseChest_Open();
    UIPage::Hide();
}

void UIChest_Bath::SetActive_Open(bool isShown) {
    opening->SetActive(isShown);
    buying->SetActive(!isShown);
}
void UIChest_Bath::SetActive_Finish(bool isShown) {
    finish->SetActive(isShown);
    buying->SetActive(!isShown);
}

// ---- Buying

void UIChest_Bath::RefreshChestCostState() {
    remainNum->SetText(GetL10NString("chest_number", ModelBathChest::RemainNum()));
    for (const Offer& offer : offers)
        offer.cost->SetText(MinerBigInt::ToDisplay(Chest().GetCost(offer.num, offer.payment)));
    RefreshChestBtnState();
}

void UIChest_Bath::RefreshChestBtnState() {
    for (const Offer& offer : offers) offer.button->SetInteractable(Chest().CouldBuy(offer.num, offer.payment));
}

// ---- Opening

void UIChest_Bath::OpenChest_Open() {
    const bool isOne = Chest().decorates.size() == 1;
    // With no time left to wait, the first card is turned over at the next Tick that gets past its
    // checks.
    currTime = playNum_Open = 0;
    // Several cards can be skipped from the start. A single card has no button until OnAllOpened
    // shows it as a claim, next to the advert.
    btnOpen->SetActive(!isOne);
    btnOpen->Find("claim")->SetActive(isOne);
    btnOpen->Find("skip")->SetActive(!isOne);
    btnOpenAD->SetActive(false);
    SetActive_Open(true);
}

void UIChest_Bath::Tick(int deltaTimeMS) {
    const int count = int(Chest().decorates.size());
    // The counter runs one past the cards: with ten, the values 0 to 9 each play a card, 10 calls
    // OnAllOpened, and 11 ends the work here.
    if (GlobalData().isLoadingScene || !opening || !opening->ActiveSelf() || playNum_Open > count) return;
    currTime -= deltaTimeMS;
    if (currTime > 0) return;
    if (playNum_Open < count)
        PlayChestAni();
    else
        OnAllOpened();
    // Raised after the call, because PlayChestAni uses the old value as the index of its card.
    playNum_Open++;
}

void UIChest_Bath::PlayChestAni() {
    const int count = int(Chest().decorates.size()), decorate = Chest().decorates[size_t(playNum_Open)];
    const int rarity = bath_decorateConfig::getInstace().getCell(decorate)->ID;
    openNum->SetText(std::to_string(count - playNum_Open));
    SetDecorateContent(*openCard, decorate);
    ShowOnly(*feasts, rarity);
    openAni->Play(playNum_Open == 0 ? "UIchest_1" : "UIchest_2");
    // Ten cards take nine waits of 1500 ms and a last one of 1000 ms, at least 14.5 seconds in
    // all.
    currTime = playNum_Open + 1 < count ? interverTime : endTime;
    if (SoundManager* sound = SoundManager::GetInstance(); sound && rarity >= rare)
        sound->PlaySound(globalConfig::getInstace().BuildOpenMusic);
}

void UIChest_Bath::OnAllOpened() {
    // The counter equals the number of cards here, so several cards go straight on to the list,
    // while a single one waits for the player.
    if (playNum_Open > 1) return OnColseChest_Open();
    openNum->SetText("0");
    btnOpen->SetActive(true);
    btnOpenAD->SetActive(true);
    RewardAD::ReportOffer();
}

void UIChest_Bath::CloseChest_Open() {
    SetActive_Open(false);
    Send(GameMessageDefine::RefreshChestRemainNum);
}

// Serves the button, as claim or skip, and the automatic end. Hiding the opening panel is also
// what stops Tick after a skip.
void UIChest_Bath::OnColseChest_Open() {
    // This has to come first: it shows the purchase panel, which the list then hides again.
    CloseChest_Open();
    if (Chest().decorates.size() > 1) ShowChestDecorates();
}

// ---- What ten of them held

void UIChest_Bath::ShowChestDecorates() {
    const std::vector<int>& decorates = Chest().decorates;
    while (finishCards.size() < decorates.size())
        finishCards.push_back(finishCards[0]->Clone(finishCards[0]->Parent()));
    for (size_t i = 0; i < finishCards.size(); i++) {
        // Clones are kept for later draws. After a draw of ten, one of four hides the cards 4 to
        // 9.
        finishCards[i]->SetActive(i < decorates.size());
        if (i < decorates.size()) SetDecorateContent(*finishCards[i], decorates[i]);
    }
    SetActive_Finish(true);
}

void UIChest_Bath::CloseChest_Finish() { SetActive_Finish(false); }

void UIChest_Bath::SetDecorateContent(Node& card, int decorate) {
    const bath_decorateCell& row = *bath_decorateConfig::getInstace().getCell(decorate);
    const bath_globalConfig& settings = bath_globalConfig::getInstace();
    // Indexed by the row's ID, which therefore has to lie between 0 and 3.
    const std::string* grounds[] = {&settings.chest_bg1, &settings.chest_bg2, &settings.chest_bg3, &settings.chest_bg4};
    const int owned = BathPlayer().GetBathStageData().GetDecoration(row.BuildID, row.ID).fragment;
    // The fragments of this draw are already credited and are taken off again: with 7 owned and 2
    // just drawn, both cards start from 5.
    const int drawn = int(std::ranges::count(Chest().decorates, decorate));
    card.Get<Image>()->SetSprite(*grounds[row.ID]);
    DecorationCard::Find(card).Show(row.BuildID, row.ID, owned - drawn);
}

// ---- Another draw for an advert

void UIChest_Bath::OnClickAD() {
    ADProxyManager::PlayAD([this](int result) { ADReward(result); });
}

// The cards are exchanged while the player still sees them.
void UIChest_Bath::ADReward(int result) {
    if (result != 1) return Log::Error("Play ad error");
    if (!opening->IsActive() && !finish->IsActive()) return;
    if (finish->IsActive()) CloseChest_Finish();
    // Asks for as many as the last draw held: one for one, ten for ten.
    Chest().CatchDecorate(int(Chest().decorates.size()), false);
}
