#include "ui/bath/UIOffer_Bath.h"

#include <cmath>

#include "engine/ui/Text.h"
#include "framework/messages/BathMessages.h"
#include "ui/PageMgr.h"

void UIOffer_Bath::Attach() {
    UIPage::Attach();
    GetTransTemplateAllTextShow(*pageObject);
    RegistBtnAndClick("info_group/2xButton", [this] { OnWatchAD(); });
    RegistBtnAndClick("info_group/Button", [this] { PageMgr::ClosePage(this); });
}

void UIOffer_Bath::Active() {
    UIPage::Active();
    RewardAD::ReportOffer();
}

void UIOffer_Bath::Hide() {
    UIPage::Hide();
    Over();
}

void UIOffer_Bath::Over() const { Send(GameMessageDefine::ADPlayEnd, {int(type)}); }

void UIOffer_Bath::OnWatchAD() {
    const auto onReward = [this] {
        PageMgr::ClosePage(this);
        Grant();
    };
    RewardAD::Play(type, onReward, [this] {
        Log::Error("Play ad error");
        Over();
    });
}

void UIOffer_Bath::ShowTips(const std::string& textID, double seconds) {
    const double minutes = seconds / 60;
    const std::string text = FormatValue(minutes).ToText(minutes == std::floor(minutes) ? "" : "f2");
    RegistCompent<Text>("info_group/txt")->SetText(GetL10NString(textID, text));
}
