/*
 * Opens scenes at the start and after every star change; the states are updated first, so that a
 * map page on show draws the new ones.
 */
#include "zoo/WordlMapModule.h"

#include "ui/PageMgr.h"
#include "ui/zoo/UIMapPage.h"
#include "zoo/WorldMapModel.h"

void WordlMapModule::Init() {
    WorldMapModel::Init();
    Listen(&WordlMapModule::OnPlayerStarCountChanged, {GameMessageDefine::BroadcastStarOfPlayerData});
}

void WordlMapModule::OnPlayerStarCountChanged() {
    WorldMapModel::HandlePlayerStarCountChange();
    if (auto* map = PageMgr::GetPage<UIMapPage>()) map->UpdatePieceStatesDisplay();
}
