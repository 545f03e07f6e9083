/*
 * Keeps who sits in which pool slot and fills the pool with soaking bathers at the start of a
 * stage. A slot holds an entity id or one of two markers, free or reserved. The slot number is
 * also the index of the bather's place in the scene, so the lists of positions must be as long as
 * the pool.
 */
#include "bath/ModelBathPoolS.h"

#include <algorithm>

#include "bath/BatherHelper.h"
#include "bath/ModelCommond.h"
#include "bath/ModelServiceS.h"
#include "config/bath/changeclothConfig.h"
#include "engine/Chance.h"
#include "framework/EntityManager.h"
#include "geometry/SceneBuildinPosManager.h"
#include "shell/GlobalDataManager.h"

void ModelBathPool::Init(int maxServiceQueue) { serviceQueue.assign(size_t(maxServiceQueue), Const::Invalid_Int); }
int ModelBathPool::FreeSlots() const { return int(std::ranges::count(serviceQueue, Const::Invalid_Int)); }

int ModelBathPool::AddService(int entityID) {
    int skip = Chance::Rules().Int(0, 1000);
    const int free = FreeSlots();
    if (!free) return Const::Invalid_Int;
    // With 3 slots free and a draw of 500, skip becomes 2: two free slots are passed and the third
    // is taken. As skip is below the free count, the endless loop below must find its slot.
    skip %= free;
    for (size_t slot = 0;; slot++)
        if (serviceQueue[slot] == Const::Invalid_Int && skip-- == 0) {
            serviceQueue[slot] = entityID;
            return int(slot);
        }
}

// The first unreserved slot wins even if it is taken and a later one is free. The marker stays
// until HoldToService writes the newcomer's id over it.
int ModelBathPool::AddHold(int& outEntityID) {
    outEntityID = Const::Invalid_Int;
    const auto slot = std::ranges::find_if(serviceQueue, [](int value) { return value != GameConst::Place_Holder_ID; });
    if (slot == serviceQueue.end()) return Const::Invalid_Int;
    outEntityID = *slot;
    *slot = GameConst::Place_Holder_ID;
    return int(slot - serviceQueue.begin());
}

void ModelBathPoolS::Init() {
    model.Init(GameConst::maxBathPoolService);
    if (BathPlayer().guideStage > 1) FullBatherInBathPool();
}

void ModelBathPoolS::FullBatherInBathPool() {
    const LittleZooBuildinPos& pos =
        *SceneBuildinPosManager::GetInstance().GetLittleZooBuildinPos(int(BathBuilding::BathPool));
    // The count is read once and each turn fills one slot, so AddService finds room every time.
    for (int n = model.FreeSlots(); n > 0; n--) {
        EntityBather& bather = BatherHelper::Spawn(BatherState::InBathPool);
        bather.ChangeMainSceneObject(changeclothConfig::getInstace().getCell(bather.entityResType)->swimsuit);
        const size_t slot = size_t(model.AddService(bather.entityID));
        bather.stayBuildingID = int(BathBuilding::BathPool);
        bather.SetPosition(pos.visitPosList.at(slot));
        bather.LookAt(pos.animalPosList.at(slot));
        bather.PlaySoaking();
    }
}

// The rooms that bring most of the income everybody still sits through: paid for at once, they would bring in the first
// minute what takes them several.
void ModelBathPoolS::AddEarlierRooms() {
    constexpr int firstLongVisitSceneID = 2;  // the houses before it pay within minutes anyway
    if (BathPlayer().sceneID < firstLongVisitSceneID) return;
    std::vector<int> rooms;
    for (const auto& room : GlobalData().modelServiceS->GetAllModel())
        if (room->inCome.GetBigInt() < GlobalData().modelCommond->inCome.GetBigInt()) rooms.push_back(room->buildingID);
    // Free and reserved slots hold no bather's id; a lookup that finds nothing is skipped. The
    // list replaces what the bather held before. The rooms were picked by the stage's income a
    // second, so RefreshIncomes has to run before this.
    for (const int entityID : model.Slots())
        if (EntityMovable* bather = EntityManager::GetInstance().GetEntityMovable(entityID))
            static_cast<EntityBather*>(bather)->holdBuildingList = rooms;
}
