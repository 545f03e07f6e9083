#pragma once
#include <array>

#include "ui/UIPage.h"

class BigInt;
class WheelRotate;

// Six prizes, each to be won once a day, by a spin for an advert. Whoever leaves during a turn has its prize at once.
class UILuckyWheelPanel_Bath final : public UIPage {
public:
    UILuckyWheelPanel_Bath() : UIPage("UIPrefab/Bath/UILuckyWheelPanel_Bath", UIType::Fixed, UITickedMode::Update) {}
    void Attach() override;
    void Active() override;
    void Hide() override;
    void Tick(int deltaTimeMS) override;

    bool IsTurning() const;
    void EndTurn();

private:
    void FullChances();
    static int GetRandomAngles(int sector);
    static BigInt GetWheelReward(int sector);
    void InitCompent();
    void RefreshData();
    void OnClickStart();
    void OnClickAD();
    void ADRewardBack();
    void Win(int sector);

    struct Sector {
        Text* prize;
        Node* black;  // won
    };
    std::array<Sector, 6> sectors{};
    std::vector<float> chances;  // of the sectors; what was won today has none
    WheelRotate* wheel = nullptr;
    Button *YesBtn = nullptr, *ADBtn = nullptr;
    Text *TxtTimes = nullptr, *TxtCDTime = nullptr;
    std::string cdTime_translate;
    int remainCDTime = 0;  // until the next advert, in milliseconds
    bool isOffering = false;
};
