/*
 * Takes bathers from the entity manager, fits them with a look, a speed and their states, and
 * starts their walks along the named paths of the scene. A path name is built from building
 * numbers, looked up, checked and handed to the bather's Walk. All names share one buffer, so a
 * name has to be used up or copied before the next one is built.
 */
#include "bath/BatherHelper.h"

#include <fmt/format.h>

#include <algorithm>

#include "bath/BatherStates.h"
#include "bath/ModelPermanentBuff.h"
#include "framework/EntityManager.h"
#include "geometry/ScenePathManager.h"
#include "shell/GlobalDataManager.h"

namespace {
// The text is cut at 48 characters and has no closing zero; the view carries its length.
std::string_view Name(int building, std::string_view link, int other) {
    static char text[48];
    return {text, size_t(fmt::format_to_n(text, sizeof text, "{}{}{}", building, link, other).out - text)};
}

EntityBather& SpawnBy(BatherState defaultState, std::string_view spEnterPathName) {
    EntityManager& manager = EntityManager::GetInstance();
    EntityBather& entity =
        *static_cast<EntityBather*>(manager.GetRandomEntity(ResType::Bather, EntityFuncType::Bather_Normal));
    manager.AddToEntityMovables(&entity);
    entity.InitAnim();
    entity.BecomeSomebody();
    entity.moveSpeed = BatherHelper::MoveSpeed();
    entity.spEnterPathName = spEnterPathName;
    // A pooled bather keeps its machine, so the states are added on its first visit and merely
    // entered on later ones.
    if (entity.fsmMachine.numState()) {  // it has been here before
        entity.fsmMachine.GotoState(int(defaultState));
    } else {
        AddArrivalStates(entity);
        AddServiceStates(entity);
        AddDepartureStates(entity);
        entity.fsmMachine.SetDefaultState(int(defaultState));
    }
    entity.Active();
    return entity;
}
}  // namespace

float BatherHelper::MoveSpeed() {
    return GlobalData().modelPermanentBuff->GetBuffVal(TypePermanentBuff::BatherMoveSpeed) * GameConst::moveSpeed;
}
EntityBather& BatherHelper::Spawn(BatherState defaultState) { return SpawnBy(defaultState, {}); }
EntityBather& BatherHelper::SpawnSpEnter() { return SpawnBy(BatherState::EnterBathCenter, "1000_1001_sp"); }

BatherHelper::Way BatherHelper::FindPath(int currBuildingID, int nextBuildingID) {
    // Each pair of buildings has one name, lower number first: from 5 to 3 gives "3_5" walked in
    // reverse, from 3 to 5 the same name forwards.
    return {Name(std::min(currBuildingID, nextBuildingID), "_", std::max(currBuildingID, nextBuildingID)),
            nextBuildingID < currBuildingID};
}
std::string_view BatherHelper::FindServiceInPath(int currBuildingID, int idx) {
    return Name(currBuildingID, "_in_", idx);
}
std::string_view BatherHelper::FindServiceOutPath(int currBuildingID, int idx) {
    return Name(currBuildingID, "_out_", idx);
}

void BatherHelper::GodownPath(EntityBather& entity, Way way, bool isMoveToBegin) {
    const std::vector<Vec3>* path = ScenePathManager::GetInstance().GetPath(way.name, way.isReverse);
    // An unknown or empty path throws here, where its name can still be told.
    if (!path || path->empty()) throw std::out_of_range(fmt::format("路 {} 数据异常", way.name));
    GodownPath(entity, *path, isMoveToBegin);
}

void BatherHelper::GodownPath(EntityBather& entity, std::string_view pathName, bool isMoveToBegin) {
    GodownPath(entity, Way{pathName, false}, isMoveToBegin);
}

void BatherHelper::GodownPath(EntityBather& entity, const std::vector<Vec3>& path, bool isMoveToBegin) {
    if (path.empty()) throw std::out_of_range("路数据异常");
    if (isMoveToBegin) entity.SetPosition(path[0]);
    entity.Walk(path);
}

void BatherHelper::ClearEntityBather(EntityBather& entity) {
    entity.stayBuildingID = int(BathBuilding::Gate);
    entity.holdBuildingList.clear();
    entity.typeQueue = TypeQueue::NA;
    // Seat and counter numbers of this visit must not pass to the next, since the object is used
    // again.
    entity.serviceIdx = entity.serviceWaitIdx = entity.checkOutIdx = entity.checkOutWaitIdx = Const::Invalid_Int;
}
