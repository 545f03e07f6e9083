#pragma once
#include "engine/BigInt.h"
#include "ui/MoneyType.h"
#include "ui/UIPage.h"

// A reward that is to fly to its counter. Its player has it already.
struct UIMoneyEffectData {
    Vec2 v{0};  // where the counter's icon is, in the world
    MoneyType type = MoneyType::Money;
    BigInt val = 0;
    std::function<void(const BigInt& val, MoneyType type)> callback;  // once: the first icon has landed
};

// Rewards that burst out of the middle of the screen and fly to their counter. Every request has icons of its own, so
// that several may fly at once. The page closes itself behind the last one.
class UIMoneyEffect : public UIPage {
public:
    explicit UIMoneyEffect(std::string uiPath = "prefabs/Effect/UIMoneyEffect")
        : UIPage(std::move(uiPath), UIType::PopUp) {}
    void Attach() override;
    void Refresh() override;
    void Hide() override;

protected:
    virtual std::string SpriteOf(MoneyType type) const;

private:
    struct Flight {
        UIMoneyEffectData request;
        Ref<Node> icons;
        void Land();
    };
    Routine Fly(std::shared_ptr<Flight> flight);
    void Arrive(const Flight& flight);

    Ref<Node> burst, arrival;  // copied for each flight
    std::vector<std::shared_ptr<Flight>> flights;
};
