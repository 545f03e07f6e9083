/*
 * Sends the current game into the stage loader and, after the last run, takes down the singletons
 * that served it.
 */
#include "shell/Game.h"

#include "framework/AutoPoolManager.h"
#include "framework/EntityManager.h"
#include "framework/messages/MessageManager.h"
#include "framework/PoolManager.h"
#include "shell/GameModuleManager.h"
#include "shell/GlobalDataManager.h"
#include "shell/ZooGameLoader.h"
#include "ui/PageMgr.h"
#include "ui/UILoading.h"

void Game::Start() { ZooGameLoader::GetInstance().LoadStage(Stage()); }
void Game::ShowLoadingPage() { PageMgr::ShowPage<UILoading>(); }

// The game object goes first, so its destructor still finds the managers below standing, and the
// message manager goes last.
void Game::Forget() {
    current.reset();
    ZooGameLoader::DestroyInstance();
    GameModuleManager::DestroyInstance();
    EntityManager::DestroyInstance();
    PoolManager::DestroyInstance();
    AutoPoolManager::DestroyInstance();
    GlobalDataManager::DestroyInstance();
    MessageManager::DestroyInstance();
}
