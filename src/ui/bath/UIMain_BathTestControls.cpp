#include "ui/bath/UIMain_BathTestControls.h"

#include <algorithm>
#include <cctype>
#include <sstream>

#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "framework/messages/BathMessages.h"
#include "platform/PublishManager.h"
#include "shell/GlobalDataManager.h"
#include "ui/bath/UIMain_BathButtons.h"

namespace {
void AddCoins() {
    const BigInt owned = BathPlayer().GetCoin().GetBigInt();
    BathPlayer().WarpAddCoin((owned.Sign() > 0 ? owned : 1000) * 2, true);
}
void ClearCoins() {
    BathPlayer().SetCoin(0);
    Send(GameMessageDefine::BroadcastFinishModifyCoin);
}
void AddDiamonds() {
    const int owned = BathPlayer().GetDiamond().GetInt();
    BathPlayer().WarpAddDiamond(owned > 0 ? owned * 2 : 20, true);
}
void ClearDiamonds() {
    BathPlayer().SetDiamond(0);
    Send(GameMessageDefine::BroadcastFinishModifyDiamond);
}

// The numbers behind the command; none when one of them is no number.
std::vector<int> ReadNumbers(std::istream& line) {
    std::vector<int> numbers;
    for (int number; line >> number;) numbers.push_back(number);
    if (!line.eof()) numbers.clear();
    return numbers;
}
bool IsSlot(int slot) { return slot >= 0 && slot < GameConst::maxDecorationPerService; }
}  // namespace

UIMain_Bath::TestControls::TestControls(UIMain_Bath& page, Buttons& buttons) : Part(page) {
    const std::string debug = "SetMainShow/Debug";
    const bool isTester = PublishManager::GetInstance().isTestModel;
    ObjDebug = page.RegistCompent<Node>(debug);
    ObjDebug->SetActive(false);
    page.RegistBtnAndClick("MoneyGroup/MoneyNumber/Icon", [&buttons] { buttons.OnHideMainUIBtn(); })
        ->SetEnabled(isTester);
    page.RegistBtnAndClick("MoneyGroup/MoneyST/Icon", [this] { ObjDebug->SetActive(!ObjDebug->ActiveSelf()); })
        ->SetEnabled(isTester);
    page.RegistBtnAndClick(debug + "/Btn_moneyx2", AddCoins);
    page.RegistBtnAndClick(debug + "/Btn_money0", ClearCoins);
    page.RegistBtnAndClick(debug + "/Btn_diamondx2", AddDiamonds);
    page.RegistBtnAndClick(debug + "/Btn_diamond0", ClearDiamonds);
    page.RegistBtnAndClick(debug + "/GM/Button", [this] { OnClickGM(); });
    txtGM = page.RegistCompent<Text>(debug + "/GM/InputField/Text");
}

// ADDDC building slot fragments | ADDDCALL fragments | ZERODCALL: the decoration fragments of the stage.
void UIMain_Bath::TestControls::OnClickGM() const {
    if (BathPlayer().sceneID < GameConst::firstDecorationSceneID) return;
    std::istringstream line(txtGM->GetText());
    std::string command;
    line >> command;
    std::ranges::transform(command, command.begin(), [](unsigned char c) { return char(std::toupper(c)); });
    const std::vector<int> numbers = ReadNumbers(line);
    BathStageData& stage = BathPlayer().GetBathStageData();
    if (command == "ADDDC" && numbers.size() == 3) {
        if (stage.GetService(numbers[0]) && IsSlot(numbers[1])) stage.AddDecoration(numbers[0], numbers[1], numbers[2]);
    } else if ((command == "ADDDCALL" && numbers.size() == 1) || command == "ZERODCALL") {
        for (BathServiceData& service : stage.GetServiceList())
            for (BathServiceDecoration& decoration : service.decorationList)
                decoration.fragment = command == "ZERODCALL" ? 0 : decoration.fragment + numbers[0];
    }
}
