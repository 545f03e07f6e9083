#pragma once
#include <fmt/format.h>

#include <functional>
#include <string>

#include "config/bath/bath_buildupConfig.h"
#include "config/zoo/buildupConfig.h"
#include "config/zoo/groupConfig.h"
#include "engine/App.h"
#include "engine/Chance.h"
#include "engine/Log.h"
#include "engine/Platform.h"
#include "engine/Prefs.h"
#include "engine/Scene.h"
#include "engine/SceneDrawer.h"
#include "engine/Time.h"
#include "engine/ui/Interface.h"
#include "Folders.h"
#include "framework/AutoPoolManager.h"
#include "framework/EntityManager.h"
#include "framework/PoolManager.h"
#include "Games.h"
#include "platform/LocalAdverts.h"
#include "shell/Game.h"
#include "shell/GameModuleManager.h"
#include "shell/GlobalDataManager.h"
#include "shell/LogicTables.h"
#include "shell/ZooGameLoader.h"
#include "ui/PageMgr.h"
#include "zoo/PlayerData.h"

// The whole game on a saved game that the test writes, without a window: as many frames as it asks for, at once. The
// same save and seed play the same game. One at a time; closing it saves as a player does.
class House {
public:
    // A house with everything that a stage offers, at these levels, and room for about a hundred bathers.
    static BathPlayerData Full(int stage, int cdLv = 50) {
        BathPlayerData save;
        save.sceneID = stage;
        save.guideStage = 100;
        BathStageData& data = save.AddBathStageData(stage);
        for (const auto& [key, cell] : bath_buildupConfig::getInstace().AllData)
            if (cell.scene <= stage) {
                BathServiceData service;
                service.buildingID = std::stoi(key);
                service.numServiceLv = cell.seatnumber;
                service.cdLv = cdLv;
                data.AddService(service);
            }
        for (int i = 0; i < LogicTableBathCasher().GetNumCheckOut(stage); i++) data.AddCheckOut({i, cdLv});
        data.bathHouse = {0, 11, cdLv};
        return save;
    }
    static BathPlayerData New(int stage = 0) {
        BathPlayerData save;
        save.SetDefault();
        save.guideStage = 100;
        if (stage > 0) {
            save.AddBathStageData(stage);
            save.SetStageFromSceneID(stage, 0);
            save.sceneID = stage;
        }
        return save;
    }

    // A zoo with so many open pens, each full of animals.
    static PlayerData Zoo(int openPens) {
        PlayerData save;
        save.playerZoo.SetDefault();
        save.playerZoo.playerCoin.AddCoinByScene(0, BigInt(std::string(300, '9')));
        auto& pens = save.playerZoo.penguinLittleZooModuleDatas;
        for (const auto& [key, group] : groupConfig::getInstace().AllData) {
            if (int(pens.size()) > openPens) break;
            for (const int id : group.startid) {
                const bool isOpen = int(pens.size()) < openPens;
                pens.push_back(
                    {group.scene, id, isOpen, 0, isOpen ? buildupConfig::getInstace().GetRow(id).maxanimal : 0});
            }
        }
        return save;
    }

    explicit House(const BathPlayerData& save, uint64_t seed = 1, const AppSettings& settings = {.headless = true})
        : House(save.ToText(), seed, settings) {}
    // On what the last one has saved.
    explicit House(uint64_t seed = 1) : House(std::string(), seed, {.headless = true}) {}
    // The zoo in its place.
    explicit House(const PlayerData& save, uint64_t seed = 1) : House(save.ToText(), seed, {.headless = true}, "zoo") {}
    ~House() {
        ZooGameLoader::GetInstance().UnLoad();
        app.Close();
        PageMgr::Clear();
    }

    static inline std::string opensAt = "2026-01-01 10:00:00";

    void Run(double seconds) {
        for (int frames = int(seconds * 60 + 0.5); frames > 0; frames--) Frame();
    }
    void Frame(float seconds = App::frameSeconds) { app.Frame(seconds); }
    void SeenFrame() {  // but for the picture
        Frame();
        scene.PartCrowd(App::frameSeconds);
    }

    void Listen(std::function<void(const Message&)> listener) {
        MessageManager::GetInstance().SetObserver(std::move(listener));
    }
    // The exceptions since the start: there should be none.
    static std::string Faults() {
        std::string faults;
        for (const LogEntry& entry : Log::Entries())
            if (entry.kind == LogKind::Exception)
                faults += fmt::format("{} x {}\n    in {}\n", entry.count, entry.text, entry.trace);
        return faults;
    }

private:
    struct Preparation {
        Preparation(const std::string& save, uint64_t seed, std::string_view game) {
            Game::Forget();
            Prefs::Open(Scratch("house"));
            if (!save.empty()) Prefs::Set(game.empty() ? BathPlayerData::prefsName : PlayerData::prefsName, save);
            Time::Restart();
            SetClock();
            Chance::Rules().Seed(seed);
            Chance::Looks().Seed(seed + 1);
            Log::Clear();
            Log::SetQuiet(true);
            RegisterInterface();
            RegisterGames(game);
            UseLocalAdverts("ok");
        }
        ~Preparation() {
            Log::SetQuiet(false);
            Game::Forget();
            SetClock();  // the save for the next house may be made before it opens
        }
        static void SetClock() {
            int64_t now = 0;
            Clock::TryParse(opensAt, now);
            Clock::Set(now);
        }
    };

protected:
    House(const std::string& save, uint64_t seed, const AppSettings& settings, std::string_view game = {})
        : preparation(save, seed, game), app(WithAssets(settings)) {
        app.LoadScene("boot");
        // Until the stage has loaded and its modules run.
        const auto isOpen = [&] {
            return game.empty() ? PageMgr::GetPage("UIMain_Bath") != nullptr
                                : GameModuleManager::GetInstance().Find<GameModule>() != nullptr;
        };
        for (int frames = 0; frames < 600 && !isOpen(); frames++) app.NextFrame();
    }

private:
    static AppSettings WithAssets(AppSettings settings) {
        settings.soon = ZooGameLoader::FirstAssets;
        return settings;
    }
    Preparation preparation;
    App app;
    SceneDrawer scene{app};
    Interface screen{app};
};
