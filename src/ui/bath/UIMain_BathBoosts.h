/*
 * Declares the part of the main page that times its offers: advert buttons with a countdown each,
 * the running boosts, the free diamonds and the wheel's next advert. The page makes it in Attach,
 * calls Active when shown and Tick with the milliseconds passed.
 */
#pragma once
#include <array>

#include "ui/bath/RewardAD.h"
#include "ui/bath/UIMain_Bath.h"

class Animator;

// What offers itself on the page from time to time, and how long the boosts still run.
class UIMain_Bath::Boosts final : public Part {
public:
    explicit Boosts(UIMain_Bath& page);
    void Active();
    void Tick(int deltaTimeMS);

private:
    // An advert that offers itself after a countdown.
    struct ADButton {
        // Play counts down to the next offer, Show is on the page, Hide has been pressed and waits
        // for ADPlayEnd.
        enum class State { Show = 1, Hide, Play };
        ADType_Enum type;
        int time;  // between two offers, in milliseconds
        void (*openPage)();
        // Starts from time, which therefore has to be declared before it.
        int currTime = time;
        State state = State::Play;
        Node* box = nullptr;
        Animator* ani = nullptr;
        // The delayed second animation, kept so that hiding the button can stop it.
        RoutineRef routine{};
    };
    void RegistADButton(ADButton& button, const std::string& path, const std::string& child);
    void ShowADButton(ADButton& button, bool isShow);
    Routine DelayPlayADBtnTipsAni(Animator* ani);
    void RefreshADBtnState(int deltaTimeMS);
    static bool CouldOfferPassengers();
    void OnADPlayEnd(const MessageInt& message);
    void SetDoubleInComeRemainTimeText();
    void SetSpeedAdBuffRemainTimeText();
    void SetPassengerMulBuffRemaindTime();
    void InitSpeedBuffEffect();
    void SetLootDiamondActive();
    void InitLootDiamondRT();
    void SetLootDiamondRemaindTime(int deltaTimeMS);
    void SetSpinWheelADRemainTime(int deltaTimeMS);
    void SetWheelRemianNum();
    void OnRewardADFinishReply(const MessageInt& message);

    std::array<ADButton, 3> adButtons;
    Text *TexDbInComeRT = nullptr, *TetSpeedBuff = nullptr, *TxtPassengerBuff = nullptr;
    Node *speedbuffBox = nullptr, *passengersbuffBox = nullptr, *BtnLootDiamond = nullptr;
    Text *TxtLootDiamondRT = nullptr, *TxtSpinWheelADRT = nullptr, *TxtWheelRemainNum = nullptr;
    std::string lootDiamondName;
    // Milliseconds until the wheel's next advert; below zero it is over and no longer counted.
    int spinWheelCDTime = 0;
};
