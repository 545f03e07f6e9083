/*
 * Edits the settings of the zoo's FingerCamera while it runs and collects debug messages. Active
 * copies the camera's values into the input fields, and OK copies the sensitivities and the
 * smoothing time back. The two zoom limits are taken from the current view by their own buttons.
 * All of it needs a live FingerCamera, as its instance is dereferenced unchecked.
 */
#include "ui/zoo/UIEditor.h"

#include <charconv>

#include "camera/FingerCamera.h"
#include "engine/Camera.h"
#include "engine/ui/InputField.h"
#include "ui/PageMgr.h"

namespace {
// What is no number changes nothing.
template <class Number>
void Read(const InputField& field, Number& setting) {
    const std::string text = field.GetText();
    Number number{};
    // The whole text has to be a number: "12" is taken, while "12a" stops early at the letter and
    // an empty text is an error, so both leave the setting as it was.
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error == std::errc() && end == text.data() + text.size()) setting = number;
}
}  // namespace

void UIEditor::Attach() {
    UIPage::Attach();
    ipt_dragSensitivity = RegistCompent<InputField>("Editor/ipt_DragSensitivity");
    ipt_CrossSensitivity = RegistCompent<InputField>("Editor/ipt_CrossSensitivity");
    ipt_dragSmoothDurationMS = RegistCompent<InputField>("Editor/ipt_dragSmoothDurationMS");
    ipt_minPinch = RegistCompent<InputField>("Editor/ipt_minPinch");
    ipt_maxPinch = RegistCompent<InputField>("Editor/ipt_maxPinch");
    txt_Log = RegistCompent<Text>("Editor/txt_Log");
    // Makes a click handler for one limit. The member pointer says which limit to write, so Min
    // and Max share the code.
    const auto takeSize = [](InputField* field, float FingerCamera::*limit) {
        return [field, limit] {
            FingerCamera& camera = *FingerCamera::GetInstance();
            // Takes the present zoom as the limit, at once and without waiting for OK.
            camera.*limit = camera.GetNode().Get<Camera>()->halfHeight;
            field->SetText(fmt::format("{}", camera.*limit));
        };
    };
    RegistBtnAndClick("CloseButton", [this] { PageMgr::ClosePage(this); });
    RegistBtnAndClick("Editor/btn_OK", [this] { OnClick_BtnOK(); });
    RegistBtnAndClick("Editor/btn_Clean", [this] { txt_Log->SetText(""); });
    RegistBtnAndClick("Editor/btn_Min", takeSize(ipt_minPinch, &FingerCamera::minOrthographicSize));
    RegistBtnAndClick("Editor/btn_Max", takeSize(ipt_maxPinch, &FingerCamera::maxOrthographicSize));
}

void UIEditor::Active() {
    UIPage::Active();
    Listen(&UIEditor::OnCameraDebug, {VOvuviBuildinMessage::CameraDebug});
    const FingerCamera& camera = *FingerCamera::GetInstance();
    ipt_dragSensitivity->SetText(fmt::format("{}", camera.dragSensitivity));
    ipt_CrossSensitivity->SetText(fmt::format("{}", camera.crossSensitivity));
    ipt_dragSmoothDurationMS->SetText(fmt::format("{}", camera.dragSmoothDurationMS));
    ipt_minPinch->SetText(fmt::format("{}", camera.minOrthographicSize));
    ipt_maxPinch->SetText(fmt::format("{}", camera.maxOrthographicSize));
}

// Reads only these three fields; the limits were already stored by btn_Min and btn_Max.
void UIEditor::OnClick_BtnOK() const {
    FingerCamera& camera = *FingerCamera::GetInstance();
    Read(*ipt_dragSensitivity, camera.dragSensitivity);
    Read(*ipt_CrossSensitivity, camera.crossSensitivity);
    Read(*ipt_dragSmoothDurationMS, camera.dragSmoothDurationMS);
}

// Each message goes on a new line below the older ones, and the text grows until btn_Clean empties
// it.
void UIEditor::OnCameraDebug(const MessageString& message) {
    txt_Log->SetText(txt_Log->GetText() + "\n" + message.str);
}
