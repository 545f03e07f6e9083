/*
 * Checks the game's tables from several sides: that they load whole, that they agree with one
 * another, that the assets and scene objects they name exist, and that the CSV reader accepts or
 * refuses text as intended. The tables are singletons reached through getInstace() and read either
 * row by row through AllData or by key through getCell(). The test that loads sprites needs a
 * headless App, while those that only inspect node trees read them straight from AssetFiles. The
 * reader itself is tried on a small struct of its own, so those cases don't depend on the game's
 * data.
 */
#include <gtest/gtest.h>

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
#include "engine/App.h"
#include "engine/Csv.h"
#include "engine/Embedded.h"
#include "framework/ResourceManager.h"
#include "Games.h"
#include "geometry/Stage.h"
#include "shell/GameConst.h"

namespace {
// Gives unrelated table types one plain function signature, so that they fit into one array of
// function pointers. A table isn't touched before the loop calls its function.
template <class Config>
int Rows() {
    return Config::getInstace().RowNum;
}
}  // namespace

TEST(Config, EveryTableIsWhole) {
    struct {
        int (*rows)();
        int expected;
    } cases[] = {
        {Rows<bath_buffConfig>, 4},          {Rows<bath_buildinfoConfig>, 264}, {Rows<bath_buildupConfig>, 11},
        {Rows<bath_casherConfig>, 8},        {Rows<bath_chestConfig>, 6},       {Rows<bath_decorateConfig>, 44},
        {Rows<bath_guideConfig>, 51},        {Rows<bath_houseConfig>, 50},      {Rows<bath_noticeConfig>, 8},
        {Rows<bath_passengersConfig>, 1},    {Rows<bath_quickmoneyConfig>, 2},  {Rows<bath_rechargeConfig>, 7},
        {Rows<bath_sceneConfig>, 7},         {Rows<bath_scenebuildConfig>, 57}, {Rows<bath_spinConfig>, 6},
        {Rows<bath_superupgradeConfig>, 30}, {Rows<bath_taskConfig>, 65},       {Rows<buffConfig>, 15},
        {Rows<changeclothConfig>, 24},       {Rows<resourceConfig>, 443},       {Rows<TAEventConfig>, 18},
        {Rows<bath_translateConfig>, 569},
    };
    for (const auto& c : cases) EXPECT_GE(c.rows(), c.expected);  // they may grow
    // The settings records are probed by one known field each instead of a row count. Between them
    // these fields cover a list of int, a number, a list of float and a text.
    EXPECT_EQ(bath_globalConfig::getInstace().TaskTrigerRank, (std::vector<int>{5, 32, 43}));
    EXPECT_EQ(bath_publish_globalConfig::getInstace().AD_TDUNION_ON, 1);
    EXPECT_EQ(globalConfig::getInstace().SceneForward, (std::vector<float>{-1, 0, 0}));
    EXPECT_EQ(serviceConfig::getInstace().TD_UNION_Android_Noraml_REWARD, "7310925146398257");
}

TEST(Config, RowsAreFoundByExactKey) {
    const auto& table = changeclothConfig::getInstace();
    // This has to be an assertion, because the row is dereferenced further down.
    ASSERT_TRUE(table.getCell(30003));
    // Keys are compared as text. The number 30003 must lead to the very same row as "30003", yet
    // "030003" below finds nothing although its numeric value is equal.
    EXPECT_EQ(table.getCell(30003), table.getCell("30003"));
    EXPECT_EQ(table.getCell(30003)->normal, 30001);
    // A key without a row gives null, not a neighbour or a default row, so callers can test for
    // it.
    EXPECT_FALSE(table.getCell(30025));
    EXPECT_FALSE(table.getCell(-1));
    EXPECT_FALSE(table.getCell("030003"));
}

// What one table says of another must hold whenever somebody tunes a value.
TEST(Config, TablesAgree) {
    const auto& rooms = bath_buildupConfig::getInstace();
    for (const auto& [key, room] : rooms.AllData) {
        // The state carried from band to band of one room: the highest level covered so far and,
        // below, the product of the profit factors.
        int id = std::stoi(key), last = 0;
        BigInt profit = 1;
        // The bands of all rooms share this table, so those of other rooms are skipped. The order
        // of the rows matters, since each band is measured against the one before it.
        for (const auto& [_, band] : bath_buildinfoConfig::getInstace().AllData) {
            if (band.ID != id) continue;
            EXPECT_GT(band.lvmax, last) << key;
            // The comparison also advances the running product: factors 2 and 3 demand profits of
            // 2 and then 6. The macro evaluates its arguments once, so each band multiplies once.
            // The message needs the old value of last, which is why last moves on only afterwards:
            // a band that follows level 25 is reported from level 26.
            EXPECT_EQ(band.profit, profit *= band.profitnext) << key << " from level " << last + 1;
            last = band.lvmax;
        }
        // The bands must reach exactly the room's highest level. A room without bands leaves last
        // at 0 and fails here too, unless its pricelvmax is 0.
        EXPECT_EQ(last, room.pricelvmax) << key;
        for (int slot = 0; slot < 4; slot++) {
            // A decoration's key is the room's number followed by two digits for the slot: room
            // 1014 and slot 3 give 101403.
            const bath_decorateCell* decoration = bath_decorateConfig::getInstace().getCell(id * 100 + slot);
            ASSERT_TRUE(decoration) << key;
            EXPECT_EQ(decoration->BuildID, id);
            // These lists run in parallel, with one icon and one model for each level range, so a
            // range added alone fails.
            EXPECT_EQ(decoration->icon.size(), decoration->levelrange.size());
            EXPECT_EQ(decoration->resources.size(), decoration->levelrange.size());
        }
    }
    for (const auto& [key, counter] : bath_casherConfig::getInstace().AllData)
        EXPECT_TRUE(rooms.getCell(counter.open)) << key;
    for (const auto& [key, chest] : bath_chestConfig::getInstace().AllData)
        for (int decoration : chest.dropgroup) {
            ASSERT_TRUE(bath_decorateConfig::getInstace().getCell(decoration)) << key;
            // Dividing by 100 cuts the slot off again, 101403 / 100 = 1014. A chest may not drop a
            // decoration whose room belongs to a later scene than the chest.
            EXPECT_LE(rooms.getCell(decoration / 100)->scene, chest.sceneID) << decoration;
        }
    for (const auto& [key, change] : bath_scenebuildConfig::getInstace().AllData) {
        EXPECT_TRUE(bath_sceneConfig::getInstace().getCell(change.scene)) << key;
        // Neither list may be empty, so a row that fills only one of them fails as well.
        EXPECT_FALSE(change.show.empty() || change.hide.empty()) << key;
    }
    for (const auto& [key, look] : changeclothConfig::getInstace().AllData) {
        // With the two columns swapped both resources would still be found, so their types are
        // compared and not just their presence.
        EXPECT_EQ(resourceConfig::getInstace().getCell(look.normal)->restype, ResType::Bather) << key;
        EXPECT_EQ(resourceConfig::getInstace().getCell(look.naked)->restype, ResType::BatherNaked) << key;
    }
    // The guide has to advance without gaps: after stage 1, step 3 only stage 1, step 4 or stage
    // 2, step 1 will pass. Starting from step 0 lets a first row of stage 1, step 1 count as an
    // ordinary continuation.
    int stage = 1, step = 0;
    for (const auto& [key, row] : bath_guideConfig::getInstace().AllData) {
        bool next = row.stage == stage + 1;
        EXPECT_EQ(row.step, next ? 1 : step + 1) << key;
        EXPECT_TRUE(next || row.stage == stage) << key;
        stage = row.stage, step = row.step;
    }
}

TEST(Config, TablesNameAssetsThatExist) {
    RegisterGames();
    App app({.headless = true});
    // A sprite counts as present when loading it doesn't throw; other assets are looked up by path
    // and must give a result.
    const auto expectSprite = [](const std::string& path) {
        EXPECT_NO_THROW(ResourceManager::LoadSpriteFromTemplate(path)) << path;
    };
    const auto expectAsset = [&](std::string_view path) { EXPECT_TRUE(app.Assets().Find(path)) << path; };
    for (const auto& [key, cell] : bath_buildinfoConfig::getInstace().AllData) expectSprite(cell.icon);
    for (const auto& [key, cell] : bath_superupgradeConfig::getInstace().AllData) expectSprite(cell.icon);
    for (const auto& [key, cell] : bath_decorateConfig::getInstace().AllData) {
        for (const std::string& icon : cell.icon) expectSprite(icon);
        for (const std::string& model : cell.resources) expectAsset(model);
    }
    // This depends on the order of the enum: types that sort before Bather are skipped, so the
    // position of a new value in ResType decides whether its paths are checked.
    for (const auto& [key, cell] : resourceConfig::getInstace().AllData)
        if (cell.restype >= ResType::Bather) expectAsset(cell.templatepath);
    for (const auto& [key, cell] : bath_sceneConfig::getInstace().AllData) {
        SetStage(std::stoi(key));  // scenes ask for its places
        expectAsset("scenes/" + cell.resname);
    }
    const auto& settings = bath_globalConfig::getInstace();
    // The list holds pointers so that the strings aren't copied.
    for (const std::string* ground :
         {&settings.chest_bg1, &settings.chest_bg2, &settings.chest_bg3, &settings.chest_bg4})
        expectSprite(*ground);
    const auto& shared = globalConfig::getInstace();
    for (const std::string* icon : {&shared.AddTicketIcon, &shared.AdvertAddFreeItem, &shared.AdvertAddLoveItem})
        expectSprite(*icon);
    expectAsset(shared.ScreenGoldEffect);
    for (const std::string_view path :
         {GameConst::soundButton, GameConst::soundSceneMoney, GameConst::BGM, GameConst::flutterTxtRes,
          GameConst::fxGoldRes, GameConst::cycleProRes, GameConst::sceneArrowRes, GameConst::worldUIRes})
        expectAsset(path);
}

namespace {
// "a/b" is a direct child b of a node a at any depth.
bool Holds(const Value& nodes, std::string_view path, bool anyDepth = true) {
    // Without a slash find() returns npos, which min() cuts to the length, so the whole path is
    // one name. For "Camera/main_camera" end is 6.
    const size_t end = std::min(path.find('/'), path.size());
    // A node that matches the first name but lacks the rest doesn't end the search, as another
    // node of that name may hold it. The rest is sought with anyDepth off, which ties it to the
    // direct children. The second recursion carries the unshortened path further down, and only
    // while anyDepth is on.
    for (const Value& node : nodes.List())
        if ((node["name"].Text() == path.substr(0, end) &&
             (end == path.size() || Holds(node, path.substr(end + 1), false))) ||
            (anyDepth && Holds(node, path)))
            return true;
    return false;
}
}  // namespace

// A stage without one of these objects can't be set up.
TEST(Config, StagesHoldTheObjectsThatTablesName) {
    RegisterGames();
    AssetFiles assets(AssetFiles::GameFolder());
    for (const auto& [key, stage] : bath_sceneConfig::getInstace().AllData) {
        const int id = std::stoi(key);
        SetStage(id);
        const Value& scene = *assets.Find("scenes/" + stage.resname);
        // A name equal to GameConst::nullStr stands for no object and passes without a search.
        const auto expectObject = [&](const std::string& name) {
            EXPECT_TRUE(name == GameConst::nullStr || Holds(scene, name)) << stage.resname << ": " << name;
        };
        // The tables hold only the prefix of numbered objects: "a" with a count of 3 asks for a0,
        // a1 and a2. An empty prefix asks for nothing.
        const auto expectEach = [&](const std::string& prefix, int count) {
            for (int i = 0; i < count && !prefix.empty(); i++) expectObject(prefix + std::to_string(i));
        };
        for (const auto& [building, room] : bath_buildupConfig::getInstace().AllData) {
            // A room stays in the later stages, so one of scene 2 is sought in stage 2 and in
            // those with a higher number, but not in stage 1.
            if (room.scene > id) continue;
            expectEach(room.service_npc, GameConst::maxServiceQueue);
            expectEach(room.create_npc, GameConst::maxServiceQueue);
            // Scenes with a lower number needn't have places for decorations.
            if (id >= GameConst::firstDecorationSceneID)
                expectEach(room.create_zsw, GameConst::maxDecorationPerService);
        }
        for (const auto& [row, change] : bath_scenebuildConfig::getInstace().AllData)
            if (change.scene == id)
                for (const auto* names : {&change.show, &change.hide})
                    for (const std::string& name : *names) expectObject(name);
        expectObject(bath_globalConfig::getInstace().Vendingmachine_money);
        for (const std::string& digit : bath_globalConfig::getInstace().BathHouse_Digit) expectObject(digit);
    }
}

TEST(Config, AmountsOfAnyLength) {
    // This amount has 62 digits. A detour through a double while reading would keep only about 16
    // of them, so the exact comparison would fail.
    EXPECT_EQ(bath_buildupConfig::getInstace().getCell(1014)->seat5, BigInt(432) * BigInt(10).Pow(59));
    EXPECT_EQ(bath_houseConfig::getInstace().getCell(35)->cost, BigInt(5) * BigInt(10).Pow(41));
    EXPECT_EQ(bath_houseConfig::getInstace().getCell(34)->cost, BigInt(5) * BigInt(10).Pow(39));
    EXPECT_EQ(bath_sceneConfig::getInstace().getCell(1)->openprice, BigInt("28000000000"));
    // Callers of GetLevel() must expect -1 as an effect: level 5 of this row gives 40, level 11
    // gives -1.
    EXPECT_EQ(bath_superupgradeConfig::getInstace().getCell(29)->GetLevel(5).effect, 40);
    EXPECT_EQ(bath_superupgradeConfig::getInstace().getCell(29)->GetLevel(11).effect, -1);
}

namespace {
// A row with one field of each kind that the reader tests need. The default of 7 lets a setting
// that was left out be told from one that was read as 0.
struct Sample {
    std::string text;
    int number = 7;
    std::vector<float> list;

    // Ties column names to members for the reader. The order of the calls is also the order of
    // columns that a table's header must follow after the key.
    template <class V>
    static void Fields(V& v) {
        v("text", &Sample::text);
        v("number", &Sample::number);
        v("list", &Sample::list);
    }
};

// Returns the message of the fault, or an empty text if the rows were read. Exceptions other than
// std::runtime_error pass through and fail the test.
std::string Fault(std::string_view text) {
    try {
        ReadCsvRows<Sample>("sample", text);
    } catch (const std::runtime_error& error) {
        return error.what();
    }
    return "";
}
}  // namespace

TEST(Csv, QuotedCellsAreExact) {
    // In a quoted cell a comma and a line break are plain text and a doubled quote stands for one.
    // The semicolon divides list items, so "0.5;-1" gives two. The last row deliberately does
    // without a closing line break and ends in an empty cell.
    auto rows = ReadCsvRows<Sample>("sample", "key,text,number,list\n1,\"a, \"\"b\"\"\nc\",-3,0.5;-1\n2, d ,0,");
    ASSERT_EQ(rows.size(), 2u);
    EXPECT_EQ(rows[0].second.text, "a, \"b\"\nc");
    EXPECT_EQ(rows[0].second.number, -3);
    EXPECT_EQ(rows[0].second.list, (std::vector<float>{0.5f, -1}));
    // Spaces around unquoted text belong to the value.
    EXPECT_EQ(rows[1].second.text, " d ");
    EXPECT_TRUE(rows[1].second.list.empty());
}

TEST(Csv, FaultsNameTheirPlace) {
    // An embedded file that doesn't exist is reported like an empty table, under the name passed
    // to the reader.
    EXPECT_EQ(Fault(EmbeddedFile("nowhere.csv")), "sample: no such table, or an empty one");
    // The same columns in another order are refused too.
    EXPECT_EQ(Fault("key,number,text,list\n"), "sample: the columns must be key,text,number,list");
    // A number must fill its cell, so digits followed by a letter don't pass as 1. The next case
    // has digits only but exceeds the range of a 32-bit int.
    EXPECT_EQ(Fault("key,text,number,list\n5,a,1x,\n"), "sample, row 5, column number: bad value \"1x\"");
    EXPECT_EQ(Fault("key,text,number,list\n5,a,99999999999,\n"),
              "sample, row 5, column number: bad value \"99999999999\"");
    // An empty cell is an empty list, but an empty item between two semicolons is a fault, and the
    // message quotes the whole cell.
    EXPECT_EQ(Fault("key,text,number,list\n5,a,1,2;;3\n"), "sample, row 5, column list: bad value \"2;;3\"");
    // The open quote swallows the commas after it, so the fault has to be reported for its own
    // column and not as a wrong number of cells.
    EXPECT_EQ(Fault("key,text,number,list\n5,\"a,1,\n"), "sample, row 5, column text: a quote is not closed");
    // The key counts as a cell. An empty last cell still needs its comma: "5,a,1," would have four
    // cells, and one more comma makes five.
    EXPECT_EQ(Fault("key,text,number,list\n5,a,1\n"), "sample, row 5: 3 cells instead of 4");
    EXPECT_EQ(Fault("key,text,number,list\n5,a,1,,\n"), "sample, row 5: 5 cells instead of 4");
}

TEST(Csv, SettingsLeftOutKeepTheirValue) {
    Sample sample;
    // A record has one line per field, matched by name, so unlike the columns of a table its
    // fields may be absent.
    ReadCsvRecord("sample", "setting,value\ntext,a\nlist,1\n", sample);
    EXPECT_EQ(sample.text, "a");
    EXPECT_EQ(sample.number, 7);
    EXPECT_EQ(sample.list, std::vector<float>{1});
    // A misspelt name must throw; if it were ignored, the field would silently keep its default.
    EXPECT_THROW(ReadCsvRecord("sample", "setting,value\ntexd,a\n", sample), std::runtime_error);
}

// The zoo finds these below its templates by name; without one a pen, a queue or a crossing can't be set up.
TEST(Config, ZooTemplatesHoldWhatTheGameLooksUp) {
    AssetFiles assets(AssetFiles::GameFolder());
    const std::pair<const char*, std::vector<const char*>> templates[]{
        {"scenes/dwy_9",
         {"Camera/main_camera", "Camera/AnimalShowCamera/Plane", "camer_range/game_pos_range/leftdown", "SceneClick",
          "start/liwu03", "SceneUIMountPoint/MountPointGameObject/TicketMountPoint", "damen/parking_01/shiwei/9",
          "entry_gate_7/damen_shoufei/gewei/8", "entry_gate_0/jinzhitongxing", "end/ggchezhan/ggchezhan_01/gewei/0",
          "end/ggchezhan/ggchezhan_01 (7)/shiwei/1"}},
        {"prefabs/Probe/xweilan_1002_0", {"animation/close", "effect_node/Fx_Ui_Hand"}},
        {"prefabs/Probe/xweilan_1019_5", {"effect_node/Fx_BuildUp", "effect_node/Fx_WeiLan_Up_01"}},
        {"prefabs/Animal/animal_028c", {"Collider", "Effect/MoveEffect", "Effect/ColliderEffect"}},
        {"prefabs/Probe/Car_bus_024", {"Collider"}},
        {"prefabs/Little_scene_prefabs/Little_end",
         {"EndEffectNodeName", "AnimalGatherSpot", "AnimalStopSpot/stop_14"}},
        {"prefabs/SceneClickPrefabs/SceneUI_GiftBox_Coin_Slider",
         {"Fx_jinbi_Modle/effectNode", "SceneButton/FlutterText", "SceneButton/moneyeffect", "SceneButton/Slider"}},
        {"prefabs/SceneClickPrefabs/SceneUI_GiftBox_Heart", {"Fx_aixin_Modle/effectNode", "SceneButton/FlutterText"}},
    };
    for (const auto& [path, children] : templates) {
        // Stops the whole test at the first absent template, since its nodes are searched next.
        const Value* made = assets.Find(path);
        ASSERT_TRUE(made) << path;
        // Only the path that begins with "scenes/" starts with an s. There the first name may lie
        // at any depth, while in a prefab it has to be at the top of the node list.
        for (const char* child : children) EXPECT_TRUE(Holds(*made, child, path[0] == 's')) << path << ": " << child;
    }
}
