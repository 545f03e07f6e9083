#pragma once
#include <memory>

#include "framework/Const.h"
#include "framework/Singleton.h"
#include "shell/BathLogicToGuide.h"
#include "shell/BathPlayerData.h"

class I18N;
class LogicTableBathBuildUp;
class LogicTableBathBuildUpInfo;
class LogicTableBathCasher;
class LogicTableResource;
class ModelBathChest;
class ModelBathHouseS;
class ModelBathPoolS;
class ModelCheckOutS;
class ModelCommond;
class ModelExpress;
class ModelPermanentBuff;
class ModelServiceS;
class PlayerData;
class SceneStaticData;
struct ZooRunData;

// What the house earned without its player: it is in the save already, until the player has seen it.
struct OfflineInCome {
    BigInt coins;
    int64_t secondsAway = 0;
    int secondsPaid = 0;
};

// Owns the save, the texts, the table views and the models of the stage, for the whole run. A stage change empties the
// models; the modules of the next stage set them up again. Its .cpp stands beside Games.cpp: both know all games.
class GlobalDataManager : public Singleton<GlobalDataManager> {
public:
    GlobalDataManager();
    ~GlobalDataManager();
    void Init();
    void Release();

    std::unique_ptr<I18N> i18n;
    std::unique_ptr<LogicTableResource> logicTableResource;
    std::unique_ptr<LogicTableBathBuildUp> logicTableBathBuildUp;
    std::unique_ptr<LogicTableBathBuildUpInfo> logicTableBathBuildUpInfo;
    std::unique_ptr<LogicTableBathCasher> logicTableBathCasher;

    std::unique_ptr<ModelCommond> modelCommond;
    std::unique_ptr<ModelBathPoolS> modelBathPoolS;
    std::unique_ptr<ModelServiceS> modelServiceS;
    std::unique_ptr<ModelCheckOutS> modelCheckOutS;
    std::unique_ptr<ModelBathHouseS> modelBathHouseS;
    std::unique_ptr<ModelExpress> modelExpress;
    std::unique_ptr<ModelPermanentBuff> modelPermanentBuff;
    std::unique_ptr<ModelBathChest> modelBathChest;
    std::unique_ptr<SceneStaticData> sceneStaticData;

    std::unique_ptr<PlayerData> playerData;  // the zoo's save
    std::unique_ptr<ZooRunData> zoo;
    std::unique_ptr<BathPlayerData> bathPlayerData;
    BathLogicToGuide bathLogicToGuide;
    Ref<Node> camera;  // of the loaded stage

    bool isTestOfflineRewardPage = false;  // the time away is isTestOfflineRewardTime seconds
    int isTestOfflineRewardTime = Const::Invalid_Int;
    bool isLoginLoadScene = true;  // until the first stage change
    bool isLoadingScene = true;
    BuffList currBuffs;
    double offlineSeconds = 0;  // that pay
    int64_t realOfflineSeconds = 0;
    OfflineInCome offlineInCome;
};

inline GlobalDataManager& GlobalData() { return GlobalDataManager::GetInstance(); }
inline BathPlayerData& BathPlayer() { return *GlobalData().bathPlayerData; }
inline PlayerData& ZooPlayer() { return *GlobalData().playerData; }
