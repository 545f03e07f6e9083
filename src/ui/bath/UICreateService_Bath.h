#pragma once
#include "ui/UIPage.h"

class Button;
class ScrollRect;
class Text;

// Lists all service areas and builds the next one of the stage. It doesn't look at new coins while it is open.
class UICreateService_Bath final : public UIPage {
public:
    UICreateService_Bath();
    void Attach() override;
    void Active() override;
    void Refresh() override { InitCompent(); }

private:
    struct CreateServiceUIData {
        int building;
        Text* txtCreateFee;
        Button* btnCreate;
        Node* imgAlreadyCreate;
        Text* txtInfo;
        std::string orgInfo;
        Node *next, *locked;  // how the entry looks
    };
    void InitCompent();
    void Show(const CreateServiceUIData& entry);
    void ScrollViewTop();
    void OnClickClose();
    void OnClickCreateService(const std::string& buttonName);
    void OnCreateServiceReply(const SetDetailValueOfPlayerData& message);

    std::vector<CreateServiceUIData> entries;  // in the order of the table
    ScrollRect* SRGrid = nullptr;
    int createBuildingId = 0;  // tapped last
};
