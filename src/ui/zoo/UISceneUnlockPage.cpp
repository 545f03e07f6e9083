/*
 * Announces a newly unlocked scene, whose id is the page's data, with its factor, name and money
 * icon. Its button leads on to that scene on the map.
 */
#include "ui/zoo/UISceneUnlockPage.h"

#include "config/zoo/moneyConfig.h"
#include "config/zoo/sceneConfig.h"
#include "ui/PageMgr.h"
#include "ui/zoo/UIMapPage.h"
#include "zoo/WorldMapModel.h"

void UISceneUnlockPage::Attach() {
    UIPage::Attach();
    GetTransTemplateAllTextShow(*pageObject);
    RegistBtnAndClick("ReceiveBg/SortCanvas/CloseButton", [this] { OnConfirmButtonClick(); });
}

void UISceneUnlockPage::Active() {
    UIPage::Active();
    const sceneCell& scene = sceneConfig::getInstace().GetRow(Data<int>());
    const Node& group = *pageObject->Find("ReceiveBg/SortCanvas");
    SetText(group, "NumText", fmt::format("X{}", scene.doublenum));
    SetText(group, "NameText", UIMapPage::NameOf(scene));
    SetSprite(group, "GoldIcon", moneyConfig::getInstace().GetRow(scene.moneyid).bigmoneyicon);
}

void UISceneUnlockPage::OnConfirmButtonClick() {
    // The scene is chosen first, so that the map draws its pieces with the new choice. Without a
    // map page only the choice is made.
    WorldMapModel::BrowseScene(Data<int>());
    if (auto* map = PageMgr::GetPage<UIMapPage>()) map->UpdatePieceStatesDisplay();
    PageMgr::ClosePage(this);
}
