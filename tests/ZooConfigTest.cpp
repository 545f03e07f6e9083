/*
 * Checks the zoo's data tables: that none has lost rows, that chosen rows read exactly as
 * expected, that ids, list lengths and resource kinds agree between tables, and that the texts and
 * models they name exist. The tests share no state of their own; they read the tables' single
 * instances, while KnownRows searches the raw csv text. Many failures print the key of the row or
 * the missing name, which leads to the bad value.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <set>

#include "config/bath/resourceConfig.h"
#include "config/text/zoo_translateConfig.h"
#include "config/zoo/animalatlasConfig.h"
#include "config/zoo/animalupConfig.h"
#include "config/zoo/BubbleConfig.h"
#include "config/zoo/buildupConfig.h"
#include "config/zoo/exitgateConfig.h"
#include "config/zoo/gamechapterConfig.h"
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
#include "engine/AssetFiles.h"
#include "engine/Embedded.h"

namespace {
// Turns a table's type into a plain function, so that tables of unrelated types fit into one array
// of function pointers.
template <class Config>
int Rows() {
    return Config::getInstace().RowNum;
}
}  // namespace

TEST(ZooConfig, EveryTableIsWhole) {
    struct {
        int (*rows)();
        int expected;
    } cases[] = {
        {Rows<animalatlasConfig>, 38}, {Rows<animalupConfig>, 95},
        {Rows<BubbleConfig>, 6},       {Rows<buildupConfig>, 22},
        {Rows<exitgateConfig>, 8},     {Rows<gamechapterConfig>, 5},
        {Rows<groupConfig>, 8},        {Rows<guideConfig>, 10},
        {Rows<itemConfig>, 215},       {Rows<missionConfig>, 10},
        {Rows<moneyConfig>, 5},        {Rows<monitorConfig>, 38},
        {Rows<npcactionConfig>, 4},    {Rows<parkingConfig>, 20},
        {Rows<pathConfig>, 106},       {Rows<sceneaddvisitorConfig>, 2},
        {Rows<sceneConfig>, 25},       {Rows<shopConfig>, 5},
        {Rows<skillConfig>, 20},       {Rows<stagecoefficientConfig>, 61},
        {Rows<studyConfig>, 105},      {Rows<studyexplainConfig>, 10},
        {Rows<taskConfig>, 537},       {Rows<ticketConfig>, 160},
    };
    for (const auto& c : cases) EXPECT_GE(c.rows(), c.expected);  // they may grow
}

// Rows that were checked by hand against what the zoo was balanced with.
TEST(ZooConfig, KnownRows) {
    struct {
        std::string_view table, row;
    } cases[] = {
        {"ticketConfig.csv",
         "0,1号售票口,0,1,0,3,10,2,13,8,5,0.1,50,2,9,1.6,path_touristwalk_into1,8,1,9,8,350,TestDaMen/1,"
         "damen_02/1,damen_02,0;25;50;75;100;150;200;300;350,1;1;1;1;1;1;1;1;1,"
         "3004;3004;3004;3004;3005;3006;3007;3010;3011,8,8,0;1;1;1;1;1;1;1;1,8,1.06,"
         "1;2;3;4;5;4;5;12;80"},
        {"animalupConfig.csv",
         "51001,Elephant_1,普通非洲象,9,0,Elephant_1_desc,100,2,1,5,1;1;1;1;1,1;2;3;4;5,5,12,"
         "UIAtlas/UIAnimalImage/animal_002b,3601,3,-1,9201,path_animal_10701,900,10,4,0,0.3,0.3,8"},
        {"studyConfig.csv", "22,5,2,4,7,3,2,0.2,0.83616,0.5904"},
        {"studyConfig.csv", "101,21,8,6,7,1,1,30,210,180"},
        {"studyConfig.csv", "105,21,5,80,85,5,3,500,5987556337,1710730381000"},
        {"taskConfig.csv",
         "5,6,Ui_Text_184,UIAtlas/NewIdleUIMain/PhysicalIcon,9,1002,花田等级到达1级,1,6,0,1,0,2,Ui_Text_89"},
        {"taskConfig.csv",
         "94,95,Ui_Text_179,UIAtlas/NewIdleUIMain/PhysicalIcon,2,-1,创造普通企鹅48次,48,6,0,-1,-1,-1,"},
        {"taskConfig.csv", "207,208,Ui_Text_181,UIAtlas/NewIdleUIMain/PhysicalIcon,4,-1,抽取生命体4次,4,6,1,-1,-1,-1,"},
        {"taskConfig.csv",
         "537,-1,Ui_Text_183,UIAtlas/NewIdleUIMain/PhysicalIcon,6,-1,完成拍照任务90次,18,6,1,-1,-1,-1,"},
        {"stagecoefficientConfig.csv", "35,10,926971435546875000000000"},
        {"stagecoefficientConfig.csv", "36,5,4634857177734380000000000"},
        {"stagecoefficientConfig.csv", "48,5,4526227712631220000000000000000000"},
        {"stagecoefficientConfig.csv", "60,10,8840288501232860000000000000000000000000000"},
        {"exitgateConfig.csv",
         "7,8号售票口,8,500,5,10,5,8,path_positive_8,path_negative_8,10,8,9,2000,"
         "end/ggchezhan/ggchezhan_01 (7),10,14"},
        {"itemConfig.csv", "4,4,Star,星星,UIAtlas/UIItemIcon/Star,,4,Gold_desc,1,1"},
        {"pathConfig.csv", "62,1015,1014,path_1015_1014"},
    };
    // The line breaks on both sides make the match cover a whole line: the row that starts with
    // 62,1015 isn't found inside one that starts with 162,1015, nor in one with more columns. It
    // also means that a listed row has to be followed by a line break, even at the end of its
    // file.
    for (const auto& [table, row] : cases)
        EXPECT_NE(EmbeddedFile(table).find("\n" + std::string(row) + "\n"), std::string_view::npos) << row;
}

// What one table says of another must hold whenever somebody tunes a value.
TEST(ZooConfig, TablesAgree) {
    const auto& animals = animalupConfig::getInstace();
    const auto& items = itemConfig::getInstace();
    const auto& resources = resourceConfig::getInstace();
    // Shared by pens, ticket windows and parking, whose cells have the same three lists: entry i
    // of lvreward and lvrewardtype belongs to the level in lvshage[i].
    const auto expectBands = [&](const std::string& key, const auto& cell) {
        EXPECT_EQ(cell.lvshage.size(), cell.lvreward.size()) << key;
        EXPECT_EQ(cell.lvshage.size(), cell.lvrewardtype.size()) << key;
        // The band of a level is found by where it falls among these, so they must not go down.
        // Equal neighbours pass.
        EXPECT_TRUE(std::ranges::is_sorted(cell.lvshage)) << key;
        // Only rewards of type 1 are looked up among the items; the numbers of other types are
        // left alone.
        for (size_t i = 0; i < cell.lvreward.size(); i++)
            EXPECT_TRUE(cell.lvrewardtype[i] != 1 || items.getCell(cell.lvreward[i])) << key;
    };
    // Both lists keep the order in which the tables give their rows, because that order is
    // compared too, further down.
    std::vector<int> pens, grouped;
    std::set<std::pair<int, int>> kinds;
    for (const auto& [key, pen] : buildupConfig::getInstace().AllData) {
        // The table holds other buildings as well, for which the columns of a pen aren't checked.
        if (pen.buildtype != BuildingType::LittleZoo) continue;
        pens.push_back(std::stoi(key));
        expectBands(key, pen);
        EXPECT_EQ(pen.lvshage.size(), pen.lvshagecoefficient.size()) << key;
        EXPECT_EQ(pen.lvmodel.size(), pen.loadresource.size()) << key;
        EXPECT_EQ(resources.getCell(pen.lowresource)->restype, ResType::LittleZoo) << key;
        for (const int model : pen.loadresource)
            EXPECT_EQ(resources.getCell(model)->restype, ResType::LittleZoo) << key;
        // The two animals that a pen names singly must also be in its own list.
        EXPECT_NE(std::ranges::find(pen.animalid, pen.ReserveAnimal), pen.animalid.end()) << key;
        EXPECT_NE(std::ranges::find(pen.animalid, pen.NormalAnimal), pen.animalid.end()) << key;
        for (size_t i = 0; i < pen.animalid.size(); i++) {
            const animalupCell* animal = animals.getCell(pen.animalid[i]);
            // ASSERT leaves the test here, because the lines after it read through the pointer.
            ASSERT_TRUE(animal) << key;
            // An animal's smalltype is its place in the pen's list, so the third id must have
            // smalltype 2. Reordering animalid without the animals' rows and the paths breaks
            // this.
            EXPECT_EQ(animal->smalltype, int(i)) << key;
            EXPECT_EQ(animal->walkingpath, pen.path[i]) << key;
            EXPECT_EQ(resources.getCell(animal->resourceload)->restype, ResType::Animal) << key;
            // emplace refuses a pair that is already there, so this reports an animal that stands
            // in two pens, and also two animals that share both types.
            EXPECT_TRUE(kinds.emplace(animal->bigtype, animal->smalltype).second) << pen.animalid[i];
        }
    }
    // As no pair came twice, having as many pairs as rows means that no animal is left without a
    // pen.
    EXPECT_EQ(int(kinds.size()), animals.RowNum);
    for (const auto& [key, group] : groupConfig::getInstace().AllData) {
        EXPECT_EQ(group.startid.size(), group.groupweight.size()) << key;
        EXPECT_EQ(resources.getCell(group.zoopartresID)->restype, ResType::ZooPart) << key;
        grouped.insert(grouped.end(), group.startid.begin(), group.startid.end());
    }
    // The order counts as well as the ids: the groups, joined one after another, must list the
    // pens just as buildupConfig does.
    EXPECT_EQ(grouped, pens) << "pages pair the pens of the table with those of the save";
    for (const auto& [key, window] : ticketConfig::getInstace().AllData) {
        expectBands(key, window);
        // The last band begins exactly at the highest level, so raising lvmax alone fails here.
        EXPECT_EQ(window.lvshage.back(), window.lvmax) << key;
    }
    for (const auto& [key, parking] : parkingConfig::getInstace().AllData) {
        expectBands(key, parking);
        for (const std::string& look : parking.openggroup)
            EXPECT_EQ(resources.getCell(look)->restype, ResType::GroundParking) << key;
    }
    const auto& tasks = taskConfig::getInstace();
    for (const auto& [key, task] : tasks.AllData) {
        // The tasks form one chain: 94 leads to 95, and 537 ends it with -1. Adding tasks at the
        // end means changing that key here as well.
        EXPECT_EQ(task.nextid, key == "537" ? -1 : std::stoi(key) + 1);
        EXPECT_TRUE(items.getCell(task.reward)) << key;
        // -1 passes as a task that is tied to no building; any other number must be a row of
        // buildupConfig.
        EXPECT_TRUE(task.taskparam1 == -1 || buildupConfig::getInstace().getCell(task.taskparam1)) << key;
    }
}

TEST(ZooConfig, TablesNameTextsThatExist) {
    // Prints the missing text's name, not the row that uses it.
    const auto expectText = [](const std::string& text) {
        EXPECT_TRUE(zoo_translateConfig::getInstace().getCell(text)) << text;
    };
    for (const auto& [key, pen] : buildupConfig::getInstace().AllData)
        if (pen.buildtype == BuildingType::LittleZoo) expectText(pen.buildname);
    for (const auto& [key, animal] : animalupConfig::getInstace().AllData) {
        expectText(animal.nametranslate);
        expectText(animal.desctranslate);
    }
    for (const auto& [key, scene] : sceneConfig::getInstace().AllData) {
        expectText(scene.scenename);
        expectText(scene.scenetips);
    }
    for (const auto& [key, skill] : studyexplainConfig::getInstace().AllData) {
        expectText(skill.title);
        expectText(skill.explain);
    }
    for (const auto& [key, task] : taskConfig::getInstace().AllData) expectText(task.description);
    for (const auto& [key, step] : guideConfig::getInstace().AllData) expectText(step.guidetext);
}

TEST(ZooConfig, TablesNameModelsThatExist) {
    // The models are looked for in the game's folder, so this test needs the assets at hand.
    AssetFiles assets(AssetFiles::GameFolder());
    const auto expectModel = [&](int resource) {
        const auto* cell = resourceConfig::getInstace().getCell(resource);
        // An id without a row fails just as a path without a file does, and the && keeps the path
        // from being read through null.
        EXPECT_TRUE(cell && assets.Find(cell->templatepath)) << resource;
    };
    for (const auto& [key, animal] : animalupConfig::getInstace().AllData) expectModel(animal.resourceload);
    for (const auto& [key, group] : groupConfig::getInstace().AllData)
        if (group.zoopartresID > 0) expectModel(group.zoopartresID);
    for (const auto& [key, pen] : buildupConfig::getInstace().AllData) {
        expectModel(pen.lowresource);
        for (const int model : pen.loadresource) expectModel(model);
    }
    // Goes over the resources themselves, used or not. Kinds from Bather on are left out, and so
    // are the paths of animals, which were checked above as far as animalupConfig uses them.
    for (const auto& [key, cell] : resourceConfig::getInstace().AllData)
        if (cell.restype < ResType::Bather && !cell.templatepath.starts_with("prefabs/Animal/"))
            expectModel(std::stoi(key));
}
