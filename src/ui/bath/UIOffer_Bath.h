#pragma once
#include "ui/bath/RewardAD.h"
#include "ui/UIPage.h"

// Something for an advert that the main page offers from time to time. However the page is left, the time until the
// next offer begins then.
class UIOffer_Bath : public UIPage {
public:
    UIOffer_Bath(std::string uiPath, ADType_Enum type) : UIPage(std::move(uiPath), UIType::Fixed), type(type) {}
    void Attach() override;
    void Active() override;
    void Hide() override;

protected:
    virtual void Grant() = 0;
    void ShowTips(const std::string& textID, double seconds);  // what it is about and how many minutes it lasts

private:
    void OnWatchAD();
    void Over() const;
    const ADType_Enum type;
};
