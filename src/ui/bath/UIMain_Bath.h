#pragma once
#include <memory>

#include "engine/BigInt.h"
#include "ui/MoneyType.h"
#include "ui/UIPage.h"

// The page that is always there: coins, income and diamonds, the task, and the buttons to all other pages. Each of its
// concerns is a part of its own, in a file of its own.
class UIMain_Bath final : public UIPage {
public:
    UIMain_Bath();
    ~UIMain_Bath();
    void Attach() override;
    void Active() override;
    void Hide() override;
    void Tick(int deltaTimeMS) override;

    // Grants a reward: it is the player's at once, and flies to its counter if the page is there. The counter goes up,
    // and the change is broadcast, when its first icon lands. Without isAdd the caller has credited it already.
    static void OnMoneyEffect(const BigInt& val, MoneyType type, bool isAdd);

    static void SetMainUIBtnActive(bool isShown);  // all buttons: a page that leaves the game in sight hides them

private:
    // A part finds its nodes when it is made, and listens while the page is shown.
    class Part : public MessageListener {
    public:
        explicit Part(UIMain_Bath& page) : page(page) {}
        using MessageListener::StopListening;

    protected:
        UIMain_Bath& page;
    };
    class Boosts;
    class Buttons;
    class Money;
    class Tasks;
    class TestControls;

    static bool IsGuideGateOpen();  // the tutorial holds back most buttons

    std::unique_ptr<Buttons> buttons;
    std::unique_ptr<Tasks> tasks;
    std::unique_ptr<Money> money;
    std::unique_ptr<Boosts> boosts;
    std::unique_ptr<TestControls> testControls;
};
