/*
 * Brings a group of visitors by ship or train, depending on the current scene, and takes the
 * vehicle away again. GetoffVisitor fetches a vehicle, sets its load and speed and activates it.
 * The first state drives in and sends a message for each visitor; when the last is out, the second
 * waits, drives off and removes the vehicle. Paths and speed come from the table row of the
 * scene's kind of way.
 */
#include "zoo/EntityShip.h"

#include "config/bath/globalConfig.h"
#include "config/zoo/sceneaddvisitorConfig.h"
#include "config/zoo/sceneConfig.h"
#include "framework/EntityManager.h"
#include "framework/EntityState.h"
#include "framework/Math_F.h"
#include "framework/messages/ZooMessages.h"
#include "zoo/PathManager.h"
#include "zoo/PlayerData.h"

ObjectPool<EntityShip> EntityShip::pool;

namespace {
enum ShipState { Goto, Goback };
enum VisitorPath { BySea, ByRail };  // keys of sceneaddvisitorConfig

VisitorPath PathOfScene() { return VisitorPath(sceneConfig::getInstace().GetRow(SavedZoo().currSceneID).visitorpath); }
const sceneaddvisitorCell& Row() { return sceneaddvisitorConfig::getInstace().GetRow(PathOfScene()); }

// Comes in and lets its visitors off one after another.
class StateShipGoto : public EntityState {
public:
    explicit StateShipGoto(EntityShip& ship) : EntityState(Goto, &ship.fsmMachine, ship), ship(ship) {}
    void AddAllConvertCond() override { Exit(Goback, isToStateGoback); }
    void Tick(int deltaTimeMS) override {
        // Time counts only from the arrival, so the first visitor gets off one full interval
        // later.
        if (!isArrivedZoo) return;
        getOffAccumulativeTime += deltaTimeMS;
        const int getOffInterval = Math_F::FloatToInt1000(globalConfig::getInstace().ShipVisitorGetOffInterval);
        if (getOffAccumulativeTime < getOffInterval) return;
        // The surplus is kept. With an interval of 500 and ticks of 300, the second tick lets one
        // off and carries 100 over. A long tick still lets off just one.
        getOffAccumulativeTime -= getOffInterval;
        if (spawnVisitorNum < ship.maxSpawnVisitorNum) {
            Send(GameMessageDefine::SpawnVisitorFromCar, {VisitorStage::GotoZoo, EntityFuncType::Visitor_From_Ship});
            spawnVisitorNum++;
        }
        // Set in the same tick as the last visitor. A ship with nobody aboard leaves after one
        // interval.
        isToStateGoback = spawnVisitorNum >= ship.maxSpawnVisitorNum;
    }

protected:
    void OnEnter() override {
        // The states live as long as the ship and serve each of its trips, so everything from the
        // last one is reset.
        isToStateGoback = isArrivedZoo = false;
        spawnVisitorNum = getOffAccumulativeTime = 0;
        ListenToArrival();
        const std::vector<Vec3>& path = PathManager::GetInstance().GetPath(Row().intopath);
        ship.SetPosition(path.front());
        ship.Walk(path);
    }
    void OnArrive() override { isArrivedZoo = true; }

private:
    EntityShip& ship;
    bool isToStateGoback = false, isArrivedZoo = false;
    int spawnVisitorNum = 0, getOffAccumulativeTime = 0;
};

class StateShipGoback : public EntityState {
public:
    explicit StateShipGoback(EntityShip& ship) : EntityState(Goback, &ship.fsmMachine, ship), ship(ship) {}
    void Tick(int deltaTimeMS) override {
        waitCD.Tick(deltaTimeMS);
        // Once the wait of 5000 ms is over the timer is stopped, so later ticks return here and
        // don't start the drive again.
        if (!waitCD.IsRunning() || !waitCD.IsFinish()) return;
        waitCD.Stop();
        ship.WalkAlong(PathManager::GetInstance().GetPath(Row().outpath, true));
    }

protected:
    void OnEnter() override {
        constexpr int waitInterval = 5000;
        waitCD.ResetOrg(waitInterval);
        waitCD.Run();
        ListenToArrival();
    }
    void OnArrive() override { EntityManager::GetInstance().RemoveFromEntityMovables(&ship); }

private:
    EntityShip& ship;
    IntCD waitCD;
};
}  // namespace

EntityShip::EntityShip() {
    fsmMachine.AddState(std::make_unique<StateShipGoto>(*this));
    fsmMachine.AddState(std::make_unique<StateShipGoback>(*this));
    fsmMachine.SetDefaultState(Goto);
}

void EntityShip::GetoffVisitor(int maxSpawnVisitorNum) {
    EntityManager& entities = EntityManager::GetInstance();
    const bool isTrain = PathOfScene() == ByRail;
    // Trains are EntityShip objects too; the cast relies on both kinds of resource giving that
    // type.
    auto& ship = static_cast<EntityShip&>(*entities.GetRandomEntity(
        isTrain ? ResType::Train : ResType::Ship, isTrain ? EntityFuncType::Train : EntityFuncType::Ship));
    entities.AddToEntityMovables(&ship);
    // Speed and load are set before Active, so they are there from the first moment the ship runs.
    ship.moveSpeed = Row().movespeed;
    ship.maxSpawnVisitorNum = maxSpawnVisitorNum;
    ship.Active();
}
