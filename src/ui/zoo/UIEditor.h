#pragma once
#include "framework/messages/BuildinMessages.h"
#include "ui/UIPage.h"

class InputField;

// For those who tune the zoo's camera: its settings, and what CameraDebug tells. Nothing in the game opens it.
class UIEditor final : public UIPage {
public:
    UIEditor() : UIPage("uiprefab/UIEditor", UIType::Fixed) {}
    void Attach() override;
    void Active() override;

private:
    void OnClick_BtnOK() const;
    void OnCameraDebug(const MessageString& message);

    InputField *ipt_dragSensitivity = nullptr, *ipt_CrossSensitivity = nullptr, *ipt_dragSmoothDurationMS = nullptr,
               *ipt_minPinch = nullptr, *ipt_maxPinch = nullptr;
    Text* txt_Log = nullptr;
};
