// Reads the tables. Each is compiled here alone, not in every file that looks something up.
#include "config/bath/bath_buffConfig.h"
#include "config/bath/bath_buildinfoConfig.h"
#include "config/bath/bath_buildupConfig.h"
#include "config/bath/bath_casherConfig.h"
#include "config/bath/bath_chestConfig.h"
#include "config/bath/bath_decorateConfig.h"
#include "config/bath/bath_globalConfig.h"
#include "config/bath/bath_guideConfig.h"
#include "config/bath/bath_houseConfig.h"
#include "config/bath/bath_noticeConfig.h"
#include "config/bath/bath_passengersConfig.h"
#include "config/bath/bath_publish_globalConfig.h"
#include "config/bath/bath_quickmoneyConfig.h"
#include "config/bath/bath_rechargeConfig.h"
#include "config/bath/bath_scenebuildConfig.h"
#include "config/bath/bath_sceneConfig.h"
#include "config/bath/bath_spinConfig.h"
#include "config/bath/bath_superupgradeConfig.h"
#include "config/bath/bath_taskConfig.h"
#include "config/bath/buffConfig.h"
#include "config/bath/changeclothConfig.h"
#include "config/bath/globalConfig.h"
#include "config/bath/resourceConfig.h"
#include "config/bath/serviceConfig.h"
#include "config/bath/TAEventConfig.h"
#include "config/text/bath_translateConfig.h"
#include "config/text/own_translateConfig.h"
#include "config/text/translateConfig.h"
#include "config/text/zoo_translateConfig.h"
#include "config/zoo/animalatlasConfig.h"
#include "config/zoo/animalupConfig.h"
#include "config/zoo/BubbleConfig.h"
#include "config/zoo/buildupConfig.h"
#include "config/zoo/crossroadroadConfig.h"
#include "config/zoo/crossroadstageConfig.h"
#include "config/zoo/exitgateConfig.h"
#include "config/zoo/gamechapterConfig.h"
#include "config/zoo/gameranksConfig.h"
#include "config/zoo/groupConfig.h"
#include "config/zoo/guideConfig.h"
#include "config/zoo/itemConfig.h"
#include "config/zoo/missionConfig.h"
#include "config/zoo/moneyConfig.h"
#include "config/zoo/monitorConfig.h"
#include "config/zoo/npcactionConfig.h"
#include "config/zoo/parkingConfig.h"
#include "config/zoo/pathConfig.h"
#include "config/zoo/sceneaddvisitorConfig.h"
#include "config/zoo/sceneConfig.h"
#include "config/zoo/shopConfig.h"
#include "config/zoo/skillConfig.h"
#include "config/zoo/stagecoefficientConfig.h"
#include "config/zoo/studyConfig.h"
#include "config/zoo/studyexplainConfig.h"
#include "config/zoo/taskConfig.h"
#include "config/zoo/ticketConfig.h"
#include "engine/Csv.h"
#include "engine/Embedded.h"

// The header only declares this function, so callers in other files link to the copies that the
// explicit instantiations below produce.
template <class Config, class Cell>
const Config& ConfigTable<Config, Cell>::getInstace() {
    // Built in the first call, and by one thread only, while others wait. If the constructor
    // throws, for instance on a key that occurs twice, the instance doesn't count as built and the
    // next call tries again.
    static const Config instance;
    return instance;
}

// Members are initialised in the order of their declaration, AllData, RowNum, keys, whatever the
// order here. The last two take their size from AllData, so it has to stay declared first. For
// bath_houseConfig the file is bath_houseConfig.csv.
template <class Config, class Cell>
ConfigTable<Config, Cell>::ConfigTable()
    : AllData(ReadCsvRows<Cell>(Config::Name, EmbeddedFile(std::string(Config::Name) + ".csv"))),
      RowNum(int(AllData.size())),
      keys(Config::Name, AllData.size()) {
    // Add numbers the keys from 0, so the third row gets 2, which is also its index in AllData; At
    // relies on that. TableKeys keeps only views of the keys: the loop has to go by reference, as
    // a view of a copied row would dangle. The views stay valid because AllData is const and the
    // table can't be copied.
    for (const auto& row : AllData) keys.Add(row.first);
}

template <class Config>
const Config& ConfigSettings<Config>::getInstace() {
    // The instance is const, so the lambda fills a local object that can still be changed and
    // hands it over finished. It runs once, in the first call.
    static const Config instance = [] {
        // Starts with the defaults of the struct's members, which remain wherever nothing is read
        // into them.
        Config settings;
        ReadCsvRecord(Config::Name, EmbeddedFile(std::string(Config::Name) + ".csv"), settings);
        return settings;
    }();
    return instance;
}

// An explicit instantiation covers only members that are defined by then, so this list has to stay
// below the templates. A new table needs its include above and a line here, or calls of its
// getInstace don't link. Nothing is read at this point; the order of the lines doesn't matter.
template class ConfigTable<bath_buffConfig, bath_buffCell>;
template class ConfigTable<bath_buildinfoConfig, bath_buildinfoCell>;
template class ConfigTable<bath_buildupConfig, bath_buildupCell>;
template class ConfigTable<bath_casherConfig, bath_casherCell>;
template class ConfigTable<bath_chestConfig, bath_chestCell>;
template class ConfigTable<bath_decorateConfig, bath_decorateCell>;
template class ConfigTable<bath_guideConfig, bath_guideCell>;
template class ConfigTable<bath_houseConfig, bath_houseCell>;
template class ConfigTable<bath_noticeConfig, bath_noticeCell>;
template class ConfigTable<bath_passengersConfig, bath_passengersCell>;
template class ConfigTable<bath_quickmoneyConfig, bath_quickmoneyCell>;
template class ConfigTable<bath_rechargeConfig, bath_rechargeCell>;
template class ConfigTable<bath_scenebuildConfig, bath_scenebuildCell>;
template class ConfigTable<bath_sceneConfig, bath_sceneCell>;
template class ConfigTable<bath_spinConfig, bath_spinCell>;
template class ConfigTable<bath_superupgradeConfig, bath_superupgradeCell>;
template class ConfigTable<bath_taskConfig, bath_taskCell>;
// Not the same as bath_buffConfig: each Config type has an instance of its own, even where the
// names are alike.
template class ConfigTable<buffConfig, buffCell>;
template class ConfigTable<changeclothConfig, changeclothCell>;
template class ConfigTable<resourceConfig, resourceCell>;
template class ConfigTable<TAEventConfig, TAEventCell>;
template class ConfigTable<bath_translateConfig, bath_translateCell>;
// Both arguments have to match the base that the struct names. This table, translateConfig and
// zoo_translateConfig share translateCell and still remain three separate tables, because Config
// differs.
template class ConfigTable<own_translateConfig, translateCell>;
template class ConfigTable<translateConfig, translateCell>;
template class ConfigTable<zoo_translateConfig, translateCell>;
template class ConfigTable<animalatlasConfig, animalatlasCell>;
template class ConfigTable<animalupConfig, animalupCell>;
template class ConfigTable<BubbleConfig, BubbleCell>;
template class ConfigTable<buildupConfig, buildupCell>;
template class ConfigTable<crossroadroadConfig, crossroadroadCell>;
template class ConfigTable<crossroadstageConfig, crossroadstageCell>;
template class ConfigTable<exitgateConfig, exitgateCell>;
template class ConfigTable<gamechapterConfig, gamechapterCell>;
template class ConfigTable<gameranksConfig, gameranksCell>;
template class ConfigTable<groupConfig, groupCell>;
template class ConfigTable<guideConfig, guideCell>;
template class ConfigTable<itemConfig, itemCell>;
template class ConfigTable<missionConfig, missionCell>;
template class ConfigTable<moneyConfig, moneyCell>;
template class ConfigTable<monitorConfig, monitorCell>;
template class ConfigTable<npcactionConfig, npcactionCell>;
template class ConfigTable<parkingConfig, parkingCell>;
template class ConfigTable<pathConfig, pathCell>;
template class ConfigTable<sceneaddvisitorConfig, sceneaddvisitorCell>;
template class ConfigTable<sceneConfig, sceneCell>;
template class ConfigTable<shopConfig, shopCell>;
template class ConfigTable<skillConfig, skillCell>;
template class ConfigTable<stagecoefficientConfig, stagecoefficientCell>;
template class ConfigTable<studyConfig, studyCell>;
template class ConfigTable<studyexplainConfig, studyexplainCell>;
template class ConfigTable<taskConfig, taskCell>;
template class ConfigTable<ticketConfig, ticketCell>;

// Settings have no cell type and no keys: the Config object is itself the one record that is
// filled. As with the tables, each type needs its line here for getInstace to link.
template class ConfigSettings<bath_globalConfig>;
template class ConfigSettings<bath_publish_globalConfig>;
template class ConfigSettings<globalConfig>;
template class ConfigSettings<serviceConfig>;
