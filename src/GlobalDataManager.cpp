/*
 * Builds and holds the data that the whole game shares. Init makes the language, the tables, the
 * models and the saves in that order; Release passes the call on to the zoo data and models, whose
 * objects stay in place.
 */
#include "shell/GlobalDataManager.h"

#include "bath/ModelBathChest.h"
#include "bath/ModelBathHouseS.h"
#include "bath/ModelBathPoolS.h"
#include "bath/ModelCheckOutS.h"
#include "bath/ModelCommond.h"
#include "bath/ModelExpress.h"
#include "bath/ModelPermanentBuff.h"
#include "bath/ModelServiceS.h"
#include "bath/SceneStaticData.h"
#include "engine/Platform.h"
#include "framework/PoolManager.h"
#include "geometry/Stage.h"
#include "shell/I18N.h"
#include "shell/LogicTables.h"
#include "zoo/PlayerData.h"
#include "zoo/ZooRunData.h"

// Defined here, where the includes complete the types that the unique_ptr members delete; forward
// declarations in a header wouldn't be enough.
GlobalDataManager::GlobalDataManager() = default;
GlobalDataManager::~GlobalDataManager() = default;

void GlobalDataManager::Init() {
    i18n = std::make_unique<I18N>(I18N::ChooseLanguage({}, Platform::SystemLanguage()));
    logicTableResource = std::make_unique<LogicTableResource>();
    // The pool manager gets a plain pointer: the table stays owned here and has to live as long as
    // the catalogue is used.
    PoolManager::SetCatalogue(logicTableResource.get());
    logicTableBathCasher = std::make_unique<LogicTableBathCasher>();
    logicTableBathBuildUp = std::make_unique<LogicTableBathBuildUp>();
    logicTableBathBuildUpInfo = std::make_unique<LogicTableBathBuildUpInfo>();

    modelCommond = std::make_unique<ModelCommond>();
    modelBathPoolS = std::make_unique<ModelBathPoolS>();
    modelServiceS = std::make_unique<ModelServiceS>();
    modelCheckOutS = std::make_unique<ModelCheckOutS>();
    modelBathHouseS = std::make_unique<ModelBathHouseS>();
    modelExpress = std::make_unique<ModelExpress>();
    modelPermanentBuff = std::make_unique<ModelPermanentBuff>();
    modelBathChest = std::make_unique<ModelBathChest>();
    sceneStaticData = std::make_unique<SceneStaticData>();

    zoo = std::make_unique<ZooRunData>();
    playerData = std::make_unique<PlayerData>(PlayerData::Load());
    bathPlayerData = std::make_unique<BathPlayerData>(BathPlayerData::LoadFromPlayerPrefs());
    // The refresh works on the save just loaded and comes before the stage is set from it.
    bathPlayerData->RefreshEveryDay();
    SetStage(bathPlayerData->sceneID);
}

// Needs Init to have run, since the pointers are empty before it.
void GlobalDataManager::Release() {
    zoo->Release();
    modelServiceS->Release();
    sceneStaticData->Release();
    modelCheckOutS->Release();
    modelBathHouseS->Release();
    modelCommond->Release();
    modelExpress->Release();
    modelPermanentBuff->Release();
    modelBathChest->Release();
}
