/*
 * Sends cars into the zoo at an interval and settles which car a leaving visitor takes. Tick
 * counts a car as soon as it is sent, whereas the sign changes when the car arrives or departs, so
 * the two differ while cars are on the road. A ground space goes from Free to BeLocked to Parking,
 * then back through BeLocked to Free, moved on by messages from the cars. The number of spaces and
 * the interval are read anew whenever a level or a pen changes.
 */
#include "zoo/ParkingCenter.h"

#include <algorithm>

#include "config/bath/globalConfig.h"
#include "config/bath/resourceConfig.h"
#include "engine/Chance.h"
#include "engine/Scene.h"
#include "framework/EntityManager.h"
#include "framework/ResourceManager.h"
#include "framework/SimpleParticle.h"
#include "shell/GlobalDataManager.h"
#include "zoo/PathManager.h"
#include "zoo/PlayerData.h"
#include "zoo/SceneSigns.h"
#include "zoo/ZooRunData.h"
#include "zoo/ZooTables.h"

void ParkingCenter::Init() {
    using namespace GameMessageDefine;
    Listen(&ParkingCenter::OnLetGroundParingCarLeave, {LetGroundParingCarLeave});
    Listen(&ParkingCenter::OnVisitorWhereLeaveFromApply, {GameMessageDefine::VisitorWhereLeaveFromApply});
    Listen(&ParkingCenter::OnParkingCarInGroundParking, {ParkingCarInGroundParking});
    Listen(&ParkingCenter::OnArrivedRightAngle, {VOvuviBuildinMessage::ArrivedRightAngle});
    Listen(&ParkingCenter::OnSpawnVisitorCarLeaveZoo, {SpawnVisitorCarLeaveZoo});
    Listen(&ParkingCenter::OnDirectMinusOneUnderParkingNum, {DirectMinusOneUnderParkingNum});
    Listen(&ParkingCenter::OnBroadcastParkingSpaceLevelOfPlayerData, {BroadcastParkingSpaceLevelOfPlayerData});
    Listen(&ParkingCenter::FollowPens,
           {BroadcastParkingEnterCarSpawnLevelOfPlayerData, GameMessageDefine::BroadcastOpenNewLittleZoo});
    // Fills in the interval and the spaces before the first Tick, and gives the sign its first
    // number.
    FollowPens();
}

// Cars and spaces go by the number of open pens.
void ParkingCenter::FollowPens() {
    // The sign gets just the difference, so cars already parked stay deducted: from 20 to 25
    // spaces adds 5 to whatever it shows. At the start the old number is 0, and all spaces are
    // added.
    const int sceneID = SavedZoo().currSceneID, before = numMaxParking;
    enterCarSpawnInterval = PenguinParkingCenter::GetEnterCarSpawnInterval(sceneID);
    numMaxParking = PenguinParkingCenter::GetParkingSpace(sceneID);
    ShowLeftParkingNum(numMaxParking - before);
}

void ParkingCenter::ShowLeftParkingNum(int change) {
    const globalConfig& settings = globalConfig::getInstace();
    numShowParking += change;
    // Only the shown number is held within range; numShowParking itself may run past it, so later
    // changes still add up. 37 shows 7 on the first digit and 3 on the second.
    const int shown = std::clamp(numShowParking, 0, settings.MaxParkingNumber);
    SceneSigns::ShowDigit(Scene::Get().Find(settings.ParkingNumber0), shown % 10);
    SceneSigns::ShowDigit(Scene::Get().Find(settings.ParkingNumber1), shown / 10);
}

// Cars come.

void ParkingCenter::Tick(int deltaTimeMS) {
    if (CouldRun()) TickEnterCar(deltaTimeMS);
}

void ParkingCenter::TickEnterCar(int deltaTimeMS) {
    // The clock doesn't run while the park is full, so no cars pile up for later.
    if (numGroundParkingCar + numUnderParkingCar >= numMaxParking) return;
    enterCarAccumulativeTime += deltaTimeMS;
    if (enterCarAccumulativeTime < enterCarSpawnInterval && isSpawnEnterCar) return;
    enterCarAccumulativeTime -= enterCarSpawnInterval;
    if (ParkingSpace* space = groundParking.Find(ParkingSpaceState::Free)) {
        SpawnInGroundParkingCar(*space);
        // Counted on sending, not on arrival, so that cars still on the road can't overfill the
        // park.
        numGroundParkingCar++;
    } else if (numMaxParking > GetGroundParkingNumber(Const::Invalid_Int)) {
        // Reached only when no ground space is free and the park has more spaces than the ground
        // holds.
        SpawnVisitorCar(EntityFuncType::VisitorCar_EnterZoo);
        numUnderParkingCar++;
    } else {
        return;
    }
    isSpawnEnterCar = true;
}

void ParkingCenter::SpawnInGroundParkingCar(ParkingSpace& space) {
    EntityManager& entities = EntityManager::GetInstance();
    auto& car =
        static_cast<EntityGroundParkingCar&>(*entities.GetRandomEntity(ResType::Car, EntityFuncType::GroundParkingCar));
    entities.AddToEntityMovables(&car);
    car.moveSpeed = globalConfig::getInstace().ZooCarSpeed;
    car.DriveTo(space);
    // Locked while the car is still on its way, or the next car would be sent to the same space.
    space.spaceState = ParkingSpaceState::BeLocked;
}

void ParkingCenter::SpawnVisitorCar(EntityFuncType entityFuncType) {
    const globalConfig& settings = globalConfig::getInstace();
    const std::string& road = entityFuncType == EntityFuncType::VisitorCar_LeaveZoo ? settings.NaturalVisitorOut_2
                                                                                    : settings.NaturalVisitorInto;
    EntityManager& entities = EntityManager::GetInstance();
    auto& car = static_cast<EntityVisitorCar&>(*entities.GetRandomEntity(ResType::Car, entityFuncType));
    entities.AddToEntityMovables(&car);
    car.moveSpeed = settings.ZooCarSpeed;
    car.followPath.Init(&car, road, PathManager::GetInstance().GetPath(road), car.moveSpeed);
    car.Active();
}

void ParkingCenter::OnArrivedRightAngle(const MessageArrivedEx& message) {
    EntityMovable* car = message.followPath->ownerEntity;
    EntityManager::GetInstance().RemoveFromEntityMovables(car);
    // Cars that leave end their road here too. Only one that came in takes a space off the sign
    // and brings a visitor.
    if (EntityFuncType(car->entityFuncType) != EntityFuncType::VisitorCar_EnterZoo) return;
    ShowLeftParkingNum(-1);
    Send(GameMessageDefine::SpawnVisitorFromCar, {VisitorStage::GotoZoo, EntityFuncType::Visitor_From_Car});
}

void ParkingCenter::OnParkingCarInGroundParking(const MessageGroundParkingSpace& space) {
    // From now on a leaving visitor can be given this car.
    groundParking.GetSpace(space.groupID, space.idx).spaceState = ParkingSpaceState::Parking;
    ShowLeftParkingNum(-1);
}

// Visitors leave.

void ParkingCenter::OnVisitorWhereLeaveFromApply(const VisitorWhereLeaveFromApply& visitor) {
    // Draws the car in proportion to where cars stand: with 3 on the ground and 9 below, the
    // chance of the ground is 3/12. The count below can fall under 0, hence the max; with no
    // ground cars the draw is skipped, which also avoids 0/0.
    const int ground = numGroundParkingCar, all = ground + std::max(0, numUnderParkingCar);
    const bool isGround = ground > 0 && Chance::Rules().Float() <= float(ground) / float(all);
    ParkingSpace* space = isGround ? groundParking.Find(ParkingSpaceState::Parking) : nullptr;
    // Also taken when the ground was drawn but its cars are all still arriving or already
    // promised.
    if (!space) {
        numUnderParkingCar--;
        Send(GameMessageDefine::VisitorWhereLeaveFromReply, {visitor.entityID});
        return;
    }
    numGroundParkingCar--;
    // Keeps the space from new cars and from other visitors until the car has gone and
    // OnLetGroundParingCarLeave frees it.
    space->spaceState = ParkingSpaceState::BeLocked;
    Send(GameMessageDefine::VisitorWhereLeaveFromReply, {visitor.entityID, true, space->groupID, space->idx});
}

void ParkingCenter::OnSpawnVisitorCarLeaveZoo() {
    // Just the sign changes; the count already fell when the visitor applied.
    ShowLeftParkingNum(1);
    SpawnVisitorCar(EntityFuncType::VisitorCar_LeaveZoo);
}

void ParkingCenter::OnDirectMinusOneUnderParkingNum() { numUnderParkingCar--; }

void ParkingCenter::OnLetGroundParingCarLeave(const MessageGroundParkingSpace& space) {
    groundParking.GetSpace(space.groupID, space.idx).spaceState = ParkingSpaceState::Free;
    ShowLeftParkingNum(1);
}

// The park grows.

int ParkingCenter::FindLevelRangIndex(int level) {
    const std::vector<int>& levels = LogicTableParkingData::GetParkingCell(SavedZoo().currSceneID)->openlv;
    // Each entry of openlv is the last level of its scenery. With {10, 20}, level 10 gives 0,
    // level 11 gives 1, and level 99 stays at 1.
    const auto found = std::ranges::lower_bound(levels, level);
    return int(std::min(found, levels.end() - 1) - levels.begin());
}

void ParkingCenter::OnBroadcastParkingSpaceLevelOfPlayerData(const BroadcastValueOfPlayerData& message) {
    const int idx = FindLevelRangIndex(message.currVal);
    // The scenery is loaded again only when the level crosses into another range; the spaces are
    // refreshed either way.
    if (idx != FindLevelRangIndex(message.currVal - message.deltaVal)) LoadParkingScene(idx, true);
    FollowPens();
}

void ParkingCenter::LoadParkingScene(int idx, bool isCelebrated) {
    Node* anchor = GlobalData().zoo->zooGameSceneData.ParckingSencePos;
    if (!anchor) throw std::runtime_error("报错：停车场挂点资源对象为  null");
    for (int i = 0; i < anchor->ChildCount(); i++) anchor->Child(i)->Destroy();
    // The table holds the resource ID as text; text that isn't a number throws.
    const int scenery =
        std::stoi(LogicTableParkingData::GetParkingCell(SavedZoo().currSceneID)->openggroup.at(size_t(idx)));
    ResourceManager& resources = ResourceManager::GetInstance();
    resources.LoadSceneObject(resourceConfig::getInstace().GetRow(scenery).templatepath)
        ->SetParent(anchor, Node::Keep::Local);
    if (!isCelebrated) return;
    // Hangs below the anchor like the scenery, so the next change of scenery clears it as well.
    resources.LoadSceneObject(globalConfig::getInstace().ParkingUpEffect)->SetParent(anchor, Node::Keep::Local);
    SimpleParticle effect;
    effect.Init(anchor);
    effect.Play();
}
