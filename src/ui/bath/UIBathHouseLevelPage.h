#pragma once
#include "framework/messages/BathMessages.h"
#include "ui/bath/UpgradeParts.h"
#include "ui/UIPage.h"

class ModelBathHouse;

// The two pages of the changing room have one shape: a level, what it brings, and the price of the next one.
class UIBathHouseLevelPage : public UIPage {
public:
    void Attach() override;
    void Active() override;
    void Refresh() override { InitCompent(false); }

protected:
    struct Levels {
        const char* button;  // the group of the upgrade button
        MessageId<SetDetailValueOfPlayerData> request, reply;
    };
    UIBathHouseLevelPage(std::string uiPath, Levels levels)
        : UIPage(std::move(uiPath), UIType::Fixed), levels(levels) {}
    virtual int Level(const ModelBathHouse& house) const = 0;
    virtual int MaxLevel() const = 0;
    virtual BathCoin Fee(const ModelBathHouse& house) const = 0;
    virtual void ShowMore(const ModelBathHouse&) {}
    void OnUpgrade(const Message& message) { InitCompent(message.messageID == levels.reply); }

private:
    void InitCompent(bool isPlaySp);

    const Levels levels;
    PriceButton upgrade;
    LevelBar process;
    Text* txtCD = nullptr;
    std::string transTxtCD;
};
