#pragma once
#include <set>

#include "framework/messages/ZooMessages.h"
#include "ui/UIPage.h"

enum class MoneyType;
class RepeatButton;

// The main page of the zoo: what the player owns, the pen whose next level is the cheapest, and the way to the others.
class UINewIdleUIMainPage final : public UIPage {
public:
    UINewIdleUIMainPage() : UIPage("UIPrefab/NewIdleUIMain", UIType::Fixed, UITickedMode::Update) {}
    void Attach() override;
    void Active() override;
    void Tick(int) override;

    // A reward flies to its counter. The player has it already.
    static void OnMoneyEffect();
    static void OnHeardEffect();

private:
    void InitCompent();          // the counters
    void InitCompent_Upgrade();  // the pen
    void RegistAllCompent_TestButton();
    void OnLongPressLvUpButton();
    void SetAndroidQuit();
    void FlyTo(const Text& counter, MoneyType type) const;

    void OnChange() { isStale = true; }
    void OnUIMessage_ActiveButHidePart() { SetMainShow->SetActive(false); }
    void OnUIMessage_ActiveButShowPart() { SetMainShow->SetActive(true); }
    void OnGuidaPageEvent_Step(const MessageInt& step);
    void OnBroadcastCoinReward() { OnMoneyEffect(); }
    void OnOpenOfflineUIPage();
    void OnGetUpDataUI_BuyPenguinNormalAnimal(const MessageInt& littleZooID);
    void OnGetAnimalAtlasDataMessage(const MessageInt& animal);
    void OnBroadcastOpenNewLittleZoo(const BroadcastOpenNewLittleZoo& message);
    void OnGetShowPenguinAnimalRedPoint(const MessageString& isShown);
    void OnGetShowPenguinBuildRedPoint(const MessageString& isShown);
    void OnGetShowPenguinGeniusRedPoin(const MessageString& isShown);

    Node* SetMainShow = nullptr;
    Node *StudyButton_TipsRed = nullptr, *TaskButton_TipsRed = nullptr, *AnimalBuyButton_TipsRed = nullptr,
         *BuildUpButton_TipsRed = nullptr;
    Text *AnimalNumber_Text = nullptr, *LoveNumber_Text = nullptr, *MoneyNumber_SText = nullptr,
         *MoneyNumber_GoldText = nullptr, *StudyNumber_Text = nullptr, *RmbNumber_Text = nullptr;
    Image* TaskButton_Slider = nullptr;
    Node* TaskButton_effectNode = nullptr;
    Node* LvUpGroup = nullptr;
    Button* LvUpButton = nullptr;
    RepeatButton* heldLvUpButton = nullptr;

    bool isStale = true;  // something has changed since the last frame
    int Upgrade_littleZooID = 0;
    std::set<int> offeredPens;    // since the button was pressed
    bool Upgrade_IsBool = false;  // the player can pay for its next level
    static constexpr float firstInterval = 0.2f;
    float oldTim = 0, interval = firstInterval;  // of the levels while the button is held, seconds
};
