#pragma once
#include "ui/MoneyType.h"
#include "ui/UIPage.h"

class Animator;

// Sells chests and opens them: one card after the other, at the end all ten. The fragments belong to the player from
// the moment of the purchase; the cards only tell of them.
class UIChest_Bath final : public UIPage {
public:
    UIChest_Bath() : UIPage("UIPrefab/Bath/UIchest_Bath", UIType::Fixed, UITickedMode::Update) {}
    void Attach() override;
    void Active() override;
    void Hide() override;
    void Tick(int deltaTimeMS) override;

private:
    struct Offer {
        int num;
        MoneyType payment;
        Button* button;
        Text* cost;
    };
    void AddOffer(const char* button, int num, MoneyType payment);
    void RefreshChestCostState();
    void RefreshChestBtnState();

    void OpenChest_Open();
    void PlayChestAni();
    void OnAllOpened();
    void CloseChest_Open();
    void OnColseChest_Open();
    void ShowChestDecorates();
    void CloseChest_Finish();
    void OnClickAD();
    void ADReward(int result);
    void SetActive_Open(bool isShown);
    void SetActive_Finish(bool isShown);
    // A card: its ground tells how rare the decoration is, its figures are those from before the draw.
    static void SetDecorateContent(Node& card, int decorate);

    std::vector<Offer> offers;
    Node *buying = nullptr, *opening = nullptr, *finish = nullptr;
    Text *title = nullptr, *remainNum = nullptr, *openNum = nullptr;
    Node *openCard = nullptr, *feasts = nullptr, *btnOpen = nullptr, *btnOpenAD = nullptr;
    Animator* openAni = nullptr;
    std::vector<Node*> finishCards;
    int currTime = 0;      // milliseconds until something happens
    int playNum_Open = 0;  // cards that were turned over
};
