#pragma once
#include "engine/Routine.h"
#include "ui/UIPage.h"

class Button;
class ScrollRect;
class Text;

// The seven bath houses. The next one can be bought: the game moves there with all that was built.
class UICreateScene_Bath final : public UIPage {
public:
    UICreateScene_Bath() : UIPage("UIPrefab/Bath/UINewcity_Bath", UIType::Fixed) {}
    void Attach() override;
    void Active() override;
    void Refresh() override { InitCompent(); }
    void Hide() override;

private:
    struct CreateSceneUIData {
        int scene;
        Text* txtCreateFee;
        Button* btnCreate;
        Node *txtAlreadyCreate, *txtCurrScene;
        Text* txtProfit;
    };
    void InitCompent();
    void Show(const CreateSceneUIData& entry);
    void ScrollViewTop();
    void OnClickCreateScene(const std::string& buttonName);
    Routine CoAddScene(int scene);
    void OnCreateSceneReply(const MessageInt& message);
    Routine CoEnterScene(int scene);
    void EndPurchase();

    std::vector<CreateSceneUIData> entries;  // in the order of the table
    ScrollRect* SRGrid = nullptr;
    Node* goMask = nullptr;  // covers everything while a purchase runs
};
