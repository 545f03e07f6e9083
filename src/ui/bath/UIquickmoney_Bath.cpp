/*
 * Draws an offer of money or diamonds, shows it and pays it once the advert has played. Refresh
 * picks a config row by its chance, then one of that row's three amounts by their probabilities.
 * The result stays in quickType and quickMoney, so Grant pays what was shown without a new draw.
 */
#include "ui/bath/UIquickmoney_Bath.h"

#include "bath/ModelCommond.h"
#include "bath/ModelPermanentBuff.h"
#include "config/bath/bath_quickmoneyConfig.h"
#include "engine/ui/Text.h"
#include "framework/Math_F.h"
#include "shell/GlobalDataManager.h"
#include "ui/bath/UIMain_Bath.h"

namespace {
float Generosity() { return GlobalData().modelPermanentBuff->GetBuffVal(TypePermanentBuff::QuickMoney); }
}  // namespace

void UIquickmoney_Bath::Refresh() {
    std::vector<float> chances;
    for (const auto& [key, row] : bath_quickmoneyConfig::getInstace().AllData) chances.push_back(row.chance);
    const int quickIndex = Math_F::PickWeighted(chances);
    const bath_quickmoneyCell& row = bath_quickmoneyConfig::getInstace().GetRow(quickIndex);
    const float weights[]{row.quickmoney1_probability, row.quickmoney2_probability, row.quickmoney3_probability};
    const int times[]{row.quickmoney1_time, row.quickmoney2_time, row.quickmoney3_time};
    const int time = times[Math_F::PickWeighted(weights)];
    // Index 0 pays money, and its time counts minutes of income. In the other rows the same column
    // is a number of diamonds.
    quickType = quickIndex == 0 ? MoneyType::Money : MoneyType::Diamond;
    quickMoney = quickIndex == 0 ? GetCurrServiceInComePerMin(time) : GetCurrServiceInComeDiamondPerMin(time);

    const std::string content = "info_group/jindutiaobg/content/";
    RegistCompent<Text>(content + "Text")->SetText(MinerBigInt::ToDisplay(quickMoney));
    RegistCompent<Node>(content + "money")->SetActive(quickType == MoneyType::Money);
    RegistCompent<Node>(content + "diamond")->SetActive(quickType == MoneyType::Diamond);
}

// The factor is carried in thousandths to keep the product in whole numbers: 10 minutes at factor
// 1.5 with 200 per minute give 10 * 1500 * 200 / 1000 = 3000.
BigInt UIquickmoney_Bath::GetCurrServiceInComePerMin(int minutes) {
    return minutes * Math_F::FloatToInt1000(Generosity()) * GlobalData().modelCommond->inComePerMin.GetBigInt() / 1000;
}
// The fraction is dropped: 3 diamonds at factor 1.5 give 4.
BigInt UIquickmoney_Bath::GetCurrServiceInComeDiamondPerMin(int diamonds) {
    return int(Generosity() * float(diamonds));
}

// What was promised, even if the income has changed during the advert.
void UIquickmoney_Bath::Grant() {
    Log::Message("天使投资广告播放成功");
    UIMain_Bath::OnMoneyEffect(quickMoney, quickType, true);
}
