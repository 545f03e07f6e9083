#include "ui/bath/UIPermanentBuff_Bath.h"

#include <cmath>

#include "bath/ModelServiceS.h"
#include "engine/Colour.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Text.h"
#include "framework/messages/BathMessages.h"
#include "platform/TAManager.h"
#include "shell/GlobalDataManager.h"
#include "ui/PageMgr.h"

void UIPermanentBuff_Bath::Attach() {
    UIPage::Attach();
    GetTransTemplateAllTextShow(*pageObject);
    RegistBtnAndClick("Button_close", [this] { PageMgr::ClosePage(this); });
    gridCellSeedGo = RegistCompent<Node>("Scroll View/Viewport/Content/city_0");
    gridCellSeedGo->SetActive(false);
    gridCellRoot = gridCellSeedGo->Parent();
    sceneID = BathPlayer().sceneID;
}

void UIPermanentBuff_Bath::Active() {
    UIPage::Active();
    Listen(&UIPermanentBuff_Bath::OnUpgrade, {GameMessageDefine::UpgradePermanentBuffReply});
    ScrollViewTo(0);
}

void UIPermanentBuff_Bath::ScrollViewTo(int row) {
    const LayoutGroup& grid = *gridCellRoot->Get<LayoutGroup>();
    gridCellRoot->SetLocalPosition({0, float(row) * std::ceil(grid.cellSize.y + grid.spacing.y), 0});
}

void UIPermanentBuff_Bath::InitCompent() {
    if (std::exchange(sceneID, BathPlayer().sceneID) != BathPlayer().sceneID) {
        for (const auto& [row, card] : uiModelDict) card.go->Destroy();
        uiModelDict.clear();
    }
    LoadCell(false);
    LoadCell(true);
}

void UIPermanentBuff_Bath::LoadCell(bool isByBuilding) {
    for (const auto& [key, row] : bath_superupgradeConfig::getInstace().AllData) {
        if (row.active != 1 || (row.buildid != Const::Invalid_Int) != isByBuilding) continue;
        if (isByBuilding && !GlobalData().modelServiceS->GetModel(row.buildid)) continue;
        const int id = std::stoi(key);
        auto card = uiModelDict.find(id);
        if (card == uiModelDict.end()) card = uiModelDict.emplace(id, CreateGridCell(key, row)).first;
        RefreshGridCell(card->second, row, *BathPlayer().permanentBuff.GetBuff(row.buildtype, row.buildid));
    }
}

UIPermanentBuff_Bath::UIModel UIPermanentBuff_Bath::CreateGridCell(const std::string& key,
                                                                   const bath_superupgradeCell& row) {
    Node* go = gridCellSeedGo->Clone(gridCellRoot);
    go->SetActive(true);
    go->SetName(key);
    Node* button = go->Find("Button_0");
    button->SetName(key);
    RegistBtnAndClick(button, OnClickUpgrade);
    const auto text = [go](std::string_view path) { return go->Find(path)->Get<Text>(); };
    text("name")->SetText(GetL10NString(row.name));
    go->Find("icon")->Get<Image>()->SetSprite(row.icon);
    return {go,
            text("name"),
            text("txt"),
            text("xiaoguo"),
            text("lvtxt/lvnumber"),
            button->Find("content/Text")->Get<Text>(),
            button->Get<Button>(),
            go->Find("lvtxt/Image")->Get<Graphic>(),
            go->Find("jindutiaobg/bar")->Get<Image>(),
            go->Find("lvmax")};
}

void UIPermanentBuff_Bath::RefreshGridCell(const UIModel& card, const bath_superupgradeCell& row,
                                           const PermanentBuffData& buff) {
    const bool isMax = buff.LV >= row.levelmax;
    const auto now = row.GetLevel(buff.LV), next = isMax ? now : row.GetLevel(buff.LV + 1);
    card.txtEffctive->SetText(FormatBuffVal(row.buildtype, now.effect));
    card.txtDesc->SetText(GetL10NString(row.tips, FormatBuffVal(row.buildtype, next.effect)));
    card.txtLV->SetText(std::to_string(buff.LV));
    card.imgLvProcess->SetFillAmount(float(buff.LV) / float(row.levelmax));
    card.goMaxLv->SetActive(isMax);
    card.btn->GetNode().SetActive(!isMax);
    if (!isMax) {
        card.txtFee->SetText(std::to_string(next.cost));
        card.btn->SetInteractable(BathPlayer().GetDiamond().GetInt() >= next.cost);
    }
    if (buff.LV < 1) return;
    const auto colour = [](Graphic& graphic, std::string_view name) { graphic.SetColour({SolidColour(name), 1}); };
    colour(*card.txtLV, "#40130a");
    colour(*card.imgLVBG, "#ffc24b");
    colour(*card.txtName, "#fec750");
    colour(*card.txtEffctive, "#fec750");
}

std::string UIPermanentBuff_Bath::FormatBuffVal(TypePermanentBuff buffType, float val) {
    switch (buffType) {
        case TypePermanentBuff::CDSpeedBuff:
        case TypePermanentBuff::OfflineRewardDuration:
        case TypePermanentBuff::AddBathHouseMaxService:
            return FormatText("+{0}", {val});
        case TypePermanentBuff::ServiceUpgradeInComeFee:
            return FormatText("-{0}%", {val * 100});
        default:
            return FormatText("+{0}%", {val * 100});
    }
}

// Buttons are named after their row.
void UIPermanentBuff_Bath::OnClickUpgrade(const std::string& buttonName) {
    const bath_superupgradeCell& row = *bath_superupgradeConfig::getInstace().getCell(std::stoi(buttonName));
    Send(GameMessageDefine::UpgradePermanentBuff, {int(row.buildtype), row.buildid, BigInt(-1), BigInt(-1)});
}

void UIPermanentBuff_Bath::OnUpgrade(const BroadcastValueOfPlayerData& message) {
    InitCompent();
    const PermanentBuffData& buff =
        *BathPlayer().permanentBuff.GetBuff(TypePermanentBuff(message.currVal), message.deltaVal);
    TAManager::TADot(Bath_TaEventNameEnumConfig::PermanentBuffEvent, {{"buffId", buff.ID}, {"buffLevel", buff.LV}});
}
