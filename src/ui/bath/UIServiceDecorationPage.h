#pragma once
#include <array>

#include "framework/messages/BathMessages.h"
#include "framework/SimpleParticle.h"
#include "shell/GameConst.h"
#include "ui/bath/DecorationCard.h"
#include "ui/bath/ServiceTurn.h"
#include "ui/UIPage.h"

class ModelService;

// The two decoration pages have one shape: the four decorations of a room as cards, and the way to the next room.
class UIServiceDecorationPage : public UIPage {
public:
    void Attach() override;
    void Active() override;
    void Refresh() override { ShowService(Data<int>(int(GameConst::firstServiceBuilding))); }
    void Hide() override;

protected:
    explicit UIServiceDecorationPage(std::string uiPath) : UIPage(std::move(uiPath), UIType::Fixed) {
        isSavePlayerData = true;
    }
    static constexpr int slots = GameConst::maxDecorationPerService;
    virtual void ShowService(int building);
    virtual void InitCompent();
    virtual void OnUpgrade(const SetDetailValueOfPlayerData& message);
    void OnClickCompose(int slot);

    ModelService& Service() const;
    // What a slot can do now, and how its button says it.
    enum class Step { Collect, Compose, Max };
    Step NextStep(int slot) const;
    std::string ComposeText(int slot) const;

    int currService = 0;
    ServiceTurn turn;

private:
    struct UICellData {
        DecorationCard card;
        Node* goMask;  // not owned yet
        SimpleParticle sp;
    };
    void OnClickService(int building);

    std::array<UICellData, slots> uiCellList;
    Text* txtZoneName = nullptr;
};
