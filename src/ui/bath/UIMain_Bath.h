#pragma once
#include <array>

#include "engine/BigInt.h"
#include "shell/BathCoin.h"
#include "ui/bath/RewardAD.h"
#include "ui/MoneyType.h"
#include "ui/UIPage.h"

class Animator;

// The page that is always there: coins, income and diamonds, the task, and the buttons to all other pages. Each of its
// concerns has a file: money, boosts, tasks and red dots, test controls.
class UIMain_Bath final : public UIPage {
public:
    UIMain_Bath();
    void Attach() override;
    void Active() override;
    void Tick(int deltaTimeMS) override;

    // Lets a reward fly to its counter. With isAdd it is credited on arrival; otherwise the caller has done that.
    void OnMoneyEffect(const BigInt& val, MoneyType type, bool isAdd);

private:
    void RegistAllCompent();
    void SetAndroidQuit();
    void OnUpgrade(const Message& message);
    void OnLoadMoudleFinish(const Message&);
    void OnOpenOfflinePage(const Message&);
    void OnOpenMainUIBtn(const Message&);
    void OnHideMainUIBtn();
    void OnClickCreateService();
    static bool IsGuideGateOpen();
    Node* mainUIBtnBox = nullptr;

    // Money
    struct Counter {
        Text* amount = nullptr;
        Text* wave = nullptr;  // the change, which rises and fades
        Animator* waveAni = nullptr;
        const char* waveState = "";
        Image* icon = nullptr;
    };
    void InitMoney();
    Counter FindCounter(const std::string& path, const char* waveState) const;
    void UpdateCoin();
    std::string InComeText() const;
    void PlayWaveText(const Counter& counter, const BigInt& change) const;
    void PlayAmount(const Counter& counter, std::string amount, std::function<void()> then);
    void OnModifyCoin(const BigInt& change);
    void OnBroadcastFinishModifyDiamond(const BroadcastValueOfPlayerData& message);
    void PlayDiamond();
    static void OnMoneyEffectBack(const BigInt& val, MoneyType type);
    Counter coin, diamond;
    Text* TxtST = nullptr;

    // Boosts: adverts that offer themselves after a countdown, and what runs
    struct ADButton {
        enum class State { Show = 1, Hide, Play };
        ADType_Enum type;
        int time;            // between two offers, in milliseconds
        void (*openPage)();  // none: the offer is never made
        int currTime = time;
        State state = State::Play;
        Node* box = nullptr;
        Animator* ani = nullptr;
        RoutineRef routine{};
    };
    void InitAdInfo();
    void RegistADButton(ADButton& button, const std::string& path, const std::string& child);
    void ShowADButton(ADButton& button, bool isShow);
    Routine DelayPlayADBtnTipsAni(Animator* ani);
    void RefreshADBtnState(int deltaTimeMS);
    static bool CouldOfferPassengers();
    void OnADPlayEnd(const MessageInt& message);
    void SetDoubleInComeRemainTimeText();
    void SetSpeedAdBuffRemainTimeText();
    void SetPassengerMulBuffRemaindTime();
    static void InitSpeedBuffEffect();
    void SetLootDiamondActive();
    void InitLootDiamondRT();
    void SetLootDiamondRemaindTime(int deltaTimeMS);
    void SetSpinWheelADRemainTime(int deltaTimeMS);
    void OnRewardADFinishReply(const MessageInt& message);
    std::array<ADButton, 3> adButtons;
    Text *TexDbInComeRT = nullptr, *TetSpeedBuff = nullptr, *TxtPassengerBuff = nullptr;
    Node *speedbuffBox = nullptr, *passengersbuffBox = nullptr, *BtnLootDiamond = nullptr;
    Text *TxtLootDiamondRT = nullptr, *TxtSpinWheelADRT = nullptr;
    std::string lootDiamondName;
    int spinWheelCDTime = 0;

    // Tasks, counts and red dots
    void RegistFunCompent();
    void InitMain_Fun();
    void RefreshTaskBar();
    void RefreshImageFinishObj(bool active);
    void OnRefreshTaskBack(const Message&) { RefreshTaskBar(); }
    void OnFinishTaskBack();
    void OnFinishTask(const Message&) { OnFinishTaskBack(); }
    void OnReceiveTask(const Message&) { isPlayTaskFinishAni = false; }
    Routine DelayPlayTaskFinishAni();
    void PlayTaskFinishAni();
    void RefreshRedPoint();
    void RefreshRedPointAfterGuide();
    void RefreshRedPoint_CreateService();
    void RefreshRedPoint_CreateScene();
    void RefreshRedPoint_PermanentBuff();
    void OnRefreshRedDotTips(const Message&) { RefreshRedPoint(); }
    void OnCreateSceneReply(const Message&);
    void OnRefreshChestRemainNum(const Message&);
    void SetStageButtons();
    void SetChestRemainNum();
    void SetWheelRemianNum();
    Node *redPointCreateService = nullptr, *redPointCreateScene = nullptr, *redPointTask = nullptr;
    Node *redPointPermanentBuff = nullptr, *redPointDecoration = nullptr;
    Node *BtnChest = nullptr, *BtnDecorate = nullptr;
    Text *TxtChestRemainNum = nullptr, *TxtWheelRemainNum = nullptr;
    Text *TexTaskTitle = nullptr, *TexTaskTarget = nullptr;
    Image* ImgTaskBar = nullptr;
    Node* ImgTaskFinish = nullptr;
    RoutineRef taskRoutine;
    bool isPlayTaskFinishAni = false;

    // Test controls
    void RegistTestComponent();
    void OnClickGM() const;
    Node* ObjDebug = nullptr;
    Text* txtGM = nullptr;
};
