#include "ui/bath/UIRank_Bath.h"

#include "config/bath/bath_globalConfig.h"
#include "engine/Platform.h"
#include "engine/ui/Text.h"
#include "shell/GlobalDataManager.h"
#include "ui/bath/UIMain_Bath.h"
#include "ui/PageMgr.h"

namespace {
constexpr const char* strRankURL = "";  // where players rate the game: no store has it yet
int RewardDiamond() { return bath_globalConfig::getInstace().comment_reward; }
}  // namespace

void UIRank_Bath::Attach() {
    UIPage::Attach();
    GetTransTemplateAllTextShow(*pageObject);
    info = RegistCompent<Node>("info_group");
    reward = RegistCompent<Node>("diamondreward");
    RegistCompent<Text>("diamondreward/diamond/number")->SetText(fmt::format("+{}", RewardDiamond()));
    RegistBtnAndClick("info_group/2xButton", [this] { OnClickOK(); });
    RegistBtnAndClick("info_group/close", [this] { OnClickClose(); });
    RegistBtnAndClick("info_group/Button", [this] { OnClickClose(); });
    RegistBtnAndClick("diamondreward/close", [this] { PageMgr::ClosePage(this); });
    RegistBtnAndClick("diamondreward/2xButton", [this] { OnClickRewardOK(); });
}

void UIRank_Bath::Refresh() {
    info->SetActive(true);
    reward->SetActive(false);
}

void UIRank_Bath::OnClickOK() {
    BathPlayer().rankData.isRank = true;
    BathPlayer().WarpAddDiamond(RewardDiamond(), false);
    info->SetActive(false);
    reward->SetActive(true);
}

// Who says no is asked again after a later task, if there is one.
void UIRank_Bath::OnClickClose() {
    const std::vector<int>& tasks = bath_globalConfig::getInstace().TaskTrigerRank;
    if (tasks.size() < 2 || Data<int>() == tasks.back()) BathPlayer().rankData.isRank = true;
    PageMgr::ClosePage(this);
}

void UIRank_Bath::OnClickRewardOK() {
    Platform::OpenPage(strRankURL);
    PageMgr::ClosePage(this);
}

// The diamonds are in the save already: this only shows them arrive.
void UIRank_Bath::Hide() {
    UIPage::Hide();
    if (reward->ActiveSelf()) UIMain_Bath::OnMoneyEffect(RewardDiamond(), MoneyType::Diamond, false);
}
